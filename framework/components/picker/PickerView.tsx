import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View, type ScrollViewInstance } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { bounded } from '#/framework/core/values/bounded';
import { Colors } from '#/framework/runtime/navigation/cm';

const rowHeight = 44;
/** As long as a row must rest in the middle to be the chosen one, in milliseconds. */
const rest = 120;

interface PickerViewProps {
  list: readonly string[];
  selectedIndex: number;
  onPickerSelected: (index: number) => void;
}

/** A wheel: the row that comes to rest in the middle is the chosen one. */
export function PickerView({ list, selectedIndex, onPickerSelected }: PickerViewProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const [middle, setMiddle] = useState(selectedIndex);
  const [choices, setChoices] = useState(0);
  const fontSize = DefaultTheme.getSize('font-size-medium');
  const turnTo = (index: number, animated = true) => scroller.current?.scrollTo({ y: index * rowHeight, animated });

  useEffect(() => {
    if (middle === selectedIndex) return;
    const choosing = setTimeout(() => {
      onPickerSelected(middle);
      setChoices(choices + 1);
    }, rest);
    return () => clearTimeout(choosing);
  }, [middle]);
  // The owner may answer a choice with another one.
  useEffect(() => {
    if (middle !== selectedIndex) turnTo(selectedIndex);
  }, [selectedIndex, choices]);

  return (
    <View style={styles.wheel}>
      <View style={styles.band} />
      <ScrollView
        ref={scroller}
        showsVerticalScrollIndicator={false}
        snapToInterval={rowHeight}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={() => turnTo(selectedIndex, false)}
        onScroll={({ nativeEvent }) => {
          const row = Math.round(nativeEvent.contentOffset.y / rowHeight);
          setMiddle(bounded(row, 0, list.length - 1));
        }}
        style={browserSnap.wheel}
        contentContainerStyle={styles.rows}
      >
        {list.map((text, index) => (
          <PressArea
            key={index}
            accessibilityRole="radio"
            aria-checked={index === middle}
            onPress={() => turnTo(index)}
            style={[styles.row, browserSnap.row, { opacity: 1 - Math.min(Math.abs(index - middle), 2) * 0.35 }]}
          >
            <Text numberOfLines={1} style={[styles.text, { fontSize }, index === middle && styles.chosen]}>
              {text}
            </Text>
          </PressArea>
        ))}
      </ScrollView>
    </View>
  );
}

/** Phones snap by themselves. */
const browserSnap: Record<'wheel' | 'row', object> = {
  wheel: { scrollSnapType: 'y mandatory' },
  row: { scrollSnapAlign: 'center' },
};

const styles = StyleSheet.create({
  wheel: { flex: 1, height: 5 * rowHeight },
  band: {
    position: 'absolute',
    top: 2 * rowHeight,
    left: 0,
    right: 0,
    height: rowHeight,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineColor,
  },
  rows: { paddingVertical: 2 * rowHeight },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  text: { color: '#222' },
  chosen: { fontWeight: '600' },
});
