/*
 * Fades its children by opacity and keeps them mounted until they are gone. `drawn` says whether
 * anything is rendered, and only a finished fade-out clears it and calls `onHidden`.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, Platform, type StyleProp, type ViewStyle } from 'react-native';

const duration = 200;

interface FadeProps {
  visible: boolean;
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows and hides its content softly. The last content stays visible while it fades, and takes no taps. */
export function Fade({ visible, onHidden, style, children }: FadeProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [drawn, setDrawn] = useState(visible);
  const content = useRef(children);
  if (visible) content.current = children;
  // Set while rendering, so React renders again before the effect runs. The effect follows
  // `visible` alone and would otherwise see `drawn` as false and never fade in.
  if (visible && !drawn) setDrawn(true);

  useEffect(() => {
    if (!drawn) return;
    const fade = Animated.timing(opacity, {
      toValue: visible ? 1 : 0,
      duration,
      useNativeDriver: Platform.OS !== 'web',
    });
    fade.start(({ finished }) => {
      // Showing again midway stops the fade unfinished, so the content stays.
      if (!finished || visible) return;
      setDrawn(false);
      onHidden?.();
    });
    return () => fade.stop();
  }, [visible]);

  if (!drawn) return null;
  return (
    <Animated.View pointerEvents={visible ? 'auto' : 'none'} style={[style, { opacity }]}>
      {content.current}
    </Animated.View>
  );
}
