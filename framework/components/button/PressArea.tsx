import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface PressAreaProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** While it is pressed. */
  activeOpacity?: number;
  children?: ReactNode;
}

/** How everything that can be pressed feels. */
export const PressArea = ({ style, activeOpacity = 0.7, ...rest }: PressAreaProps) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
