import { Platform, type Role } from 'react-native';
import { press, type PressProps } from '#/framework/components/button/press';
import { PressArea, type PressAreaProps } from '#/framework/components/button/PressArea';
import { Control } from '#/framework/runtime/page/Control';

/** In browsers the role "button" makes an element that may hold no further buttons, which rows do. */
const role = Platform.OS === 'web' ? ('button group' as Role) : undefined;

/** An area that opens something or does it once: a second tap within a moment belongs to the first. */
export class Touchable extends Control<PressProps & Omit<PressAreaProps, 'id' | 'onPress'>> {
  render() {
    const { id, push, interval, onPress, ...rest } = this.props;
    return <PressArea role={role} {...rest} onPress={() => press(this)} />;
  }
}
