import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View, type ScrollViewInstance } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { bounded } from '#/framework/core/values/bounded';
import { Colors } from '#/framework/runtime/navigation/cm';
import { Control } from '#/framework/runtime/page/Control';

const rowHeight = 44;
/** The rows above the first entry, and those below the last one, with which these reach the middle. */
const emptyRows = 2;
/** Milliseconds for which a row must rest in the middle before it is the chosen one. */
const rest = 120;

export interface WheelLook {
  fontSize?: number;
  /** The colour of the chosen row, and that of the others. */
  itemSelectedColor?: string;
  itemTextColor?: string;
}

interface PickerViewProps<Entry> extends WheelLook {
  /** The entries, each shown by its text. */
  list?: readonly Entry[];
  /** The entry to which the wheel turns, at first and whenever this changes. */
  selectedIndex?: number;
  /** Runs when another entry has come to rest in the middle. */
  onPickerSelected?: (entry: Entry) => void;
}

/** A wheel, five rows high: the one that comes to rest in the middle is the chosen one. */
export class PickerView<Entry = string> extends Control<PickerViewProps<Entry>, { list?: readonly Entry[]; middle: number }> {
  state = { list: undefined as readonly Entry[] | undefined, middle: this.props.selectedIndex ?? 0 };

  private scroller = createRef<ScrollViewInstance>();
  private chosen = this.state.middle;
  private resting?: ReturnType<typeof setTimeout>;

  componentDidUpdate({ selectedIndex: before }: PickerViewProps<Entry>) {
    const { selectedIndex = 0 } = this.props;
    if (selectedIndex === (before ?? 0)) return;
    this.chosen = selectedIndex;
    if (selectedIndex !== this.state.middle) this.turnTo(selectedIndex);
  }

  componentWillUnmount() {
    clearTimeout(this.resting);
    super.componentWillUnmount();
  }

  /** Shows other entries. The wheel stays where it is. */
  setData(list: readonly Entry[]) {
    this.setState({ list });
  }

  private get list() {
    return this.state.list ?? this.props.list ?? [];
  }

  /** The entry in the middle. Without entries it is an empty text. */
  getValue(): Entry | '' {
    const { list } = this;
    return list[Math.min(this.state.middle, list.length - 1)] ?? '';
  }

  /** The place of the entry in the middle, counted with the two empty rows above the first one. */
  get selectedIndex() {
    return this.state.middle + emptyRows;
  }

  set selectedIndex(index: number) {
    const middle = this.placeOf(index - emptyRows);
    if (middle === this.state.middle) return;
    this.chosen = middle;
    this.setState({ middle }, () => {
      this.turnTo(middle, false);
      this.fire('onPickerSelected', this.getValue());
    });
  }

  /** The nearest place that an entry has. */
  private placeOf = (index: number) => bounded(index, 0, Math.max(0, this.list.length - 1));

  private turnTo = (index: number, animated = true) =>
    this.scroller.current?.scrollTo({ y: index * rowHeight, animated });

  private turned = (offset: number) => {
    const middle = this.placeOf(Math.round(offset / rowHeight));
    if (middle === this.state.middle) return;
    this.setState({ middle });
    clearTimeout(this.resting);
    this.resting = setTimeout(() => {
      if (this.state.middle === this.chosen) return;
      this.chosen = this.state.middle;
      this.fire('onPickerSelected', this.getValue());
    }, rest);
  };

  render() {
    const { fontSize = DefaultTheme.getSize('font-size-medium'), itemTextColor = '#222' } = this.props;
    const { itemSelectedColor = DefaultTheme.themeColor } = this.props;
    const { middle } = this.state;
    return (
      <View style={styles.wheel}>
        <View style={styles.band} />
        <ScrollView
          ref={this.scroller}
          // Without this the page around would scroll in place of the wheel.
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          snapToInterval={rowHeight}
          decelerationRate="fast"
          scrollEventThrottle={16}
          onLayout={() => this.turnTo(middle, false)}
          onScroll={({ nativeEvent }) => this.turned(nativeEvent.contentOffset.y)}
          style={browserSnap.wheel}
          contentContainerStyle={styles.rows}
        >
          {this.list.map((entry, index) => (
            <PressArea
              key={index}
              accessibilityRole="radio"
              aria-checked={index === middle}
              onPress={() => this.turnTo(index)}
              style={[styles.row, browserSnap.row, { opacity: 1 - Math.min(Math.abs(index - middle), 2) * 0.35 }]}
            >
              <Text
                numberOfLines={1}
                style={[{ fontSize, color: itemTextColor }, index === middle && [styles.chosen, { color: itemSelectedColor }]]}
              >
                {String(entry)}
              </Text>
            </PressArea>
          ))}
        </ScrollView>
      </View>
    );
  }
}

/** Browsers have to be told to snap to a row; phones do it by themselves. */
const browserSnap: Record<'wheel' | 'row', object> = {
  wheel: { scrollSnapType: 'y mandatory' },
  row: { scrollSnapAlign: 'center' },
};

const styles = StyleSheet.create({
  wheel: { height: (2 * emptyRows + 1) * rowHeight },
  band: {
    position: 'absolute',
    top: emptyRows * rowHeight,
    left: 0,
    right: 0,
    height: rowHeight,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineColor,
  },
  rows: { paddingVertical: emptyRows * rowHeight },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  chosen: { fontWeight: '600' },
});
