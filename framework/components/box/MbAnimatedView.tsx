/*
 * Fades and shifts a box by animations that are listed in the props and started by name. Both
 * animated values live as long as the control, so `animate` moves the box without a new render.
 */
import type { ReactNode } from 'react';
import { Animated, Platform, type StyleProp, type ViewStyle } from 'react-native';
import { Control } from '#/framework/runtime/page/Control';

interface Moment {
  opacity?: number;
  translateX?: number;
}

interface MbAnimatedViewProps {
  animations: { name: string; duration: number; from: Moment; to: Moment }[];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A box that moves on command: `animate('hideIcon')`. */
export class MbAnimatedView extends Control<MbAnimatedViewProps> {
  private opacity = new Animated.Value(1);
  private translateX = new Animated.Value(0);

  animate(name: string) {
    const animation = this.props.animations.find((candidate) => candidate.name === name);
    if (!animation) return;
    const { duration, from, to } = animation;
    for (const property of ['opacity', 'translateX'] as const) {
      const [start, toValue] = [from[property], to[property]];
      // The test is for undefined because 0 is a real start: from 0 to 1 the opacity jumps to 0
      // and then fades in. Without a start the property goes on from where it is.
      if (start !== undefined) this[property].setValue(start);
      if (toValue === undefined) continue;
      Animated.timing(this[property], { toValue, duration, useNativeDriver: Platform.OS !== 'web' }).start();
    }
  }

  render() {
    const { style, children } = this.props;
    const moved = { opacity: this.opacity, transform: [{ translateX: this.translateX }] };
    // `moved` comes last and so overrides an opacity or transform in `style`.
    return <Animated.View style={[style, moved]}>{children}</Animated.View>;
  }
}
