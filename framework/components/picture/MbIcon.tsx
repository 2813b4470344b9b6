/*
 * Draws an icon centred in a box, which becomes pressable only when the control has something to
 * do on a press.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isPressable, press, type PressProps } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Control } from '#/framework/runtime/page/Control';

type IconProps = Pick<IconOptions, 'name' | 'type' | 'size' | 'color'>;

interface MbIconProps extends IconProps, PressProps {
  icon?: IconProps;
  style?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
}

/** One icon, given as `icon` or by its parts. */
export class MbIcon extends Control<MbIconProps> {
  render() {
    // The single parts count only when `icon` is undefined. A given `icon` is not completed from
    // them.
    const { name, type, size, color, icon = { name, type, size, color }, style, accessibilityLabel } = this.props;
    // The colour in `style` wins over the icon's own and is taken out, because the rest of the
    // style goes to the box, a view that has no text colour.
    const { color: ink = icon.color, ...box } = StyleSheet.flatten(style) ?? {};
    const drawing = <Icon5 {...icon} color={ink as string} />;
    const styled = [styles.box, box as ViewStyle];
    if (!isPressable(this)) return <View style={styled}>{drawing}</View>;
    return (
      <PressArea hitSlop={10} accessibilityLabel={accessibilityLabel} onPress={() => press(this)} style={styled}>
        {drawing}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
