/*
 * Draws a switch purely from its props and keeps no state. A press only reports the opposite of
 * `value`; the knob moves when the page passes the new value back. Without that answer the switch
 * stays as it was, and each press reports the same value again.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Control } from '#/framework/runtime/page/Control';

interface MbSwitchProps {
  /** Whether it is on. The page changes it in answer to `onValueChange`. */
  value?: boolean;
  disabled?: boolean;
  thumbColor?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  onValueChange?: (value: boolean) => void;
}

/** A switch, on or off. The toolkit's own is too small for fingers. */
export class MbSwitch extends Control<MbSwitchProps> {
  render() {
    // A missing `value` counts as off, so the first press reports true.
    const { value, thumbColor: backgroundColor = 'white', disabled, accessibilityLabel, style } = this.props;
    return (
      <PressArea
        accessibilityRole="switch"
        accessibilityLabel={accessibilityLabel}
        aria-checked={!!value}
        disabled={disabled}
        onPress={() => this.fire('onValueChange', !value)}
        style={[styles.area, style]}
      >
        <View style={[styles.track, value && { backgroundColor: DefaultTheme.themeColor }]}>
          <View style={[styles.knob, { backgroundColor }, value && styles.on]} />
        </View>
      </PressArea>
    );
  }
}

/**
 * The padding leaves 26 - 4 = 22 of height, exactly the knob, and the knob travels 44 - 4 - 22 =
 * 18 sideways when `on` aligns it to the end.
 */
const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  track: { width: 44, height: 26, padding: 2, borderRadius: 13, backgroundColor: '#C5C5CE' },
  knob: { width: 22, height: 22, borderRadius: 11, boxShadow: '0 1px 3px #0003' },
  on: { alignSelf: 'flex-end' },
});
