import { StyleSheet, Switch, View, type StyleProp, type SwitchProps, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Control } from '#/framework/runtime/page/Control';

interface MbSwitchProps extends Pick<SwitchProps, 'thumbColor' | 'accessibilityLabel'> {
  /** Whether it is on. The page changes it in answer to `onValueChange`. */
  value?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onValueChange?: (value: boolean) => void;
}

export class MbSwitch extends Control<MbSwitchProps> {
  render() {
    const { value, thumbColor = 'white', disabled, accessibilityLabel, style } = this.props;
    // A browser colours the knob of a switch that is on by itself, unless it is told.
    const knob = { thumbColor, activeThumbColor: thumbColor };
    return (
      // The toolkit's switch is smaller than a finger: what lies around it takes the taps.
      <PressArea
        accessibilityRole="switch"
        accessibilityLabel={accessibilityLabel}
        aria-checked={!!value}
        disabled={disabled}
        onPress={() => this.fire('onValueChange', !value)}
        style={[styles.area, style]}
      >
        <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.drawing}>
          <Switch {...knob} value={!!value} trackColor={{ false: '#D5D5DC', true: DefaultTheme.themeColor }} />
        </View>
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  drawing: { pointerEvents: 'none' },
});
