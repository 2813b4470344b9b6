/*
 * Draws a tick box with an optional text and reports each tap through `onCheckedChange`. What it
 * shows comes either from its own state or, with `valueSource` 'props', straight from the prop,
 * and `getChecked` is the one place that decides between them.
 */
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Control } from '#/framework/runtime/page/Control';

interface MbCheckBoxProps {
  /** Whether it is ticked at first. */
  checked?: boolean;
  /** 'props': it always shows `checked`, which the page changes in answer to `onCheckedChange`. */
  valueSource?: 'props';
  text?: string;
  color?: string;
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onCheckedChange?: (checked: boolean) => void;
}

export class MbCheckBox extends Control<MbCheckBoxProps, { isChecked: boolean }> {
  /**
   * Reads the prop once. Without `valueSource` 'props', a later change of `checked` has no effect;
   * `setChecked` is the way to change the box then.
   */
  state = { isChecked: !!this.props.checked };

  /** Ticks the box without running the page's handler. */
  setChecked(isChecked: boolean) {
    this.setState({ isChecked: !!isChecked });
  }

  getChecked() {
    const { valueSource, checked } = this.props;
    return valueSource === 'props' ? !!checked : this.state.isChecked;
  }

  get isChecked() {
    return this.getChecked();
  }

  set isChecked(isChecked: boolean) {
    // Goes through `setState`, so reading `isChecked` right after the assignment may still give
    // the old value.
    this.setChecked(isChecked);
  }

  private toggle = () => {
    // Starts from the value shown, not from the state. With `valueSource` 'props' and `checked`
    // false, a tap reports true; if the page leaves the prop as it is, the box stays empty and the
    // next tap reports true again.
    const isChecked = !this.getChecked();
    this.setState({ isChecked }, () => this.fire('onCheckedChange', isChecked));
  };

  render() {
    const { text, color = '#333', enabled = true, style } = this.props;
    const isChecked = this.getChecked();
    const fontSize = DefaultTheme.getSize('font-size-normal');
    return (
      <PressArea
        accessibilityRole="checkbox"
        accessibilityLabel={text}
        aria-checked={isChecked}
        disabled={!enabled}
        onPress={this.toggle}
        style={[styles.row, !enabled && styles.disabled, style]}
      >
        <Icon5 type="fa" name={isChecked ? 'check-square-o' : 'square-o'} size={20} color={color} />
        {!!text && <Text style={[styles.text, { color, fontSize }]}>{text}</Text>}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 44 },
  disabled: { opacity: 0.6 },
  text: { flexShrink: 1 },
});
