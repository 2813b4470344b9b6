/*
 * Draws a list of choices of which at most one is taken, and holds both the list and the taken
 * index in its state. The props only supply the starting values; later changes come through the
 * `values` setter, `setSelectedIndex` or a press. Of these, only a press runs the page's handler.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Control } from '#/framework/runtime/page/Control';

type Choice = Record<string, any>;

interface MbRadioGroupProps {
  /** The choices, until others are assigned to `values`. */
  values?: Choice[];
  /**
   * The field of a choice that is drawn and read out, 'text' unless the page names another.
   */
  textField?: string;
  /**
   * Read once, at construction. Without it the index is -1, which matches no choice.
   */
  initialIndex?: number;
  direction?: 'row' | 'column';
  /** 'button' draws the text alone, in a frame. */
  radioType?: 'radio' | 'button';
  textSize?: number;
  icon?: Partial<IconOptions>;
  /**
   * Laid over the default icon while the choice is taken, as `icon` is otherwise. Its colour also
   * colours the text and, for 'button', the frame.
   */
  checkedIcon?: Partial<IconOptions>;
  style?: StyleProp<ViewStyle>;
  onChangeValue?: (choice: Choice, index: number) => void;
}

interface MbRadioGroupState {
  values: Choice[];
  selectedIndex: number;
}

export class MbRadioGroup extends Control<MbRadioGroupProps, MbRadioGroupState> {
  state = { values: this.props.values ?? [], selectedIndex: this.props.initialIndex ?? -1 };

  /** Offers other choices, none of them taken. */
  set values(values: Choice[]) {
    // The old index would point at an unrelated choice in the new list, so it goes back to -1.
    this.setState({ values, selectedIndex: -1 });
  }

  /** Takes a choice without running the page's handler. */
  setSelectedIndex(selectedIndex: number) {
    this.setState({ selectedIndex });
  }

  private pressed(index: number) {
    // The handler runs after the state is set, so a page that reads the group's state in it finds
    // the new index. Pressing the taken choice fires again.
    this.setState({ selectedIndex: index }, () => this.fire('onChangeValue', this.state.values[index], index));
  }

  render() {
    const { textField = 'text', direction = 'row', radioType, icon, checkedIcon, style } = this.props;
    const { textSize = DefaultTheme.getSize('font-size-normal') } = this.props;
    const { values, selectedIndex } = this.state;
    return (
      <View accessibilityRole="radiogroup" style={[styles.group, { flexDirection: direction }, style]}>
        {values.map((choice, index) => {
          const isChecked = index === selectedIndex;
          // The page's options are spread last and so win over these defaults one by one: giving
          // only a size keeps the name and colour.
          const drawn: Partial<IconOptions> = {
            type: 'qor',
            name: isChecked ? 'icon-danxuan' : 'icon-danxuan2',
            size: 16,
            color: isChecked ? DefaultTheme.themeColor : '#666',
            ...(isChecked ? checkedIcon : icon),
          };
          return (
            <PressArea
              key={index}
              accessibilityRole="radio"
              accessibilityLabel={choice[textField]}
              aria-checked={isChecked}
              onPress={() => this.pressed(index)}
              style={[styles.choice, radioType === 'button' && [styles.framed, { borderColor: drawn.color }]]}
            >
              {radioType !== 'button' && <Icon5 {...(drawn as IconOptions)} />}
              <Text style={{ color: drawn.color, fontSize: textSize }}>{choice[textField]}</Text>
            </PressArea>
          );
        })}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  group: { flexWrap: 'wrap' },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingRight: 24 },
  framed: { marginRight: 8, paddingHorizontal: 15, borderWidth: 1, borderRadius: 10 },
});
