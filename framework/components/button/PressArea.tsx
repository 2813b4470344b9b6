import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { attend } from '#/framework/runtime/page/handlers';

export interface PressAreaProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** While it is pressed. */
  activeOpacity?: number;
  children?: ReactNode;
}

/** How everything that can be pressed feels. */
export const PressArea = ({ style, activeOpacity = 0.7, onPress, ...rest }: PressAreaProps) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    onPress={onPress && ((event) => attend(() => onPress(event)))}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
