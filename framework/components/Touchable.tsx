import { press, type PressProps } from '#/framework/components/press';
import { PressArea, type PressAreaProps } from '#/framework/components/PressArea';
import { Control } from '#/framework/runtime/Control';

/** A row, a column or any other area that can be pressed. */
export class Touchable extends Control<PressProps & Omit<PressAreaProps, 'id' | 'onPress'>> {
  render() {
    const { id, push, interval, onPress, ...rest } = this.props;
    return <PressArea {...rest} onPress={() => press(this)} />;
  }
}
