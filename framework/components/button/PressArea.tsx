import type { ComponentRef, ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { isStrayTap } from '#/framework/runtime/navigation/strayTaps';
import { attend } from '#/framework/runtime/overlays/Alert5';

export interface PressAreaProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** While it is pressed. */
  activeOpacity?: number;
  children?: ReactNode;
}

/** Presses that follow each other at once, such as on a tick or a plus; all controls are made of it. Else a `Touchable`. */
export const PressArea = ({ style, activeOpacity = 0.7, onPress, ...rest }: PressAreaProps & { ref?: Ref<ComponentRef<typeof View>> }) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    onPress={onPress && ((event) => !isStrayTap() && attend(() => onPress(event)))}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
