import { Switch, type SwitchProps } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Control } from '#/framework/runtime/page/Control';

interface MbSwitchProps extends Pick<SwitchProps, 'disabled' | 'thumbColor' | 'style' | 'accessibilityLabel'> {
  /** Whether it is on. The page changes it in answer to `onValueChange`. */
  value?: boolean;
  onValueChange?: (value: boolean) => void;
}

export class MbSwitch extends Control<MbSwitchProps> {
  render() {
    const { id, value, thumbColor = 'white', ...rest } = this.props;
    // A browser colours the knob of a switch that is on by itself, unless it is told.
    const knob = { thumbColor, activeThumbColor: thumbColor };
    return (
      <Switch
        {...rest}
        {...knob}
        value={!!value}
        trackColor={{ false: '#e5e5ea', true: DefaultTheme.themeColor }}
        onValueChange={(next) => this.fire('onValueChange', next)}
      />
    );
  }
}
