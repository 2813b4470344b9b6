import type { ComponentRef, ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';
import { isStrayTap } from '#/framework/runtime/navigation/strayTaps';
import { attend } from '#/framework/runtime/overlays/Alert5';

export interface PressAreaProps extends Omit<PressableProps, 'style' | 'children'> {
  style?: StyleProp<ViewStyle>;
  /** The opacity while the area is pressed. */
  activeOpacity?: number;
  children?: ReactNode;
}

/** An area in which every press counts, such as a tick or a plus. Controls are made of it, pages mostly take a `Touchable`. */
export const PressArea = ({ style, activeOpacity = 0.7, onPress, ...rest }: PressAreaProps & { ref?: Ref<ComponentRef<typeof View>> }) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    onPress={onPress && ((event) => !isStrayTap() && attend(() => onPress(event)))}
    style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
  />
);
