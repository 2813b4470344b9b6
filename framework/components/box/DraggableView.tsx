import { useState, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

interface DraggableViewProps {
  /** Whether the box springs back to its place when it is let go. */
  springsBack?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A box that follows the finger and stays where it is let go. */
export function DraggableView({ springsBack, boxStyle, children }: DraggableViewProps) {
  const [position] = useState(() => new Animated.ValueXY());
  const letGo = () => {
    if (!springsBack) return;
    position.flattenOffset();
    Animated.spring(position, { toValue: { x: 0, y: 0 }, useNativeDriver: false }).start();
  };
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // Short moves are taps, and meant for the content.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > 2,
      onPanResponderGrant: () => position.extractOffset(),
      onPanResponderMove: (_event, { dx, dy }) => position.setValue({ x: dx, y: dy }),
      onPanResponderRelease: letGo,
      onPanResponderTerminate: letGo,
    }),
  );
  return (
    <Animated.View {...panHandlers} style={[styles.box, boxStyle, { transform: position.getTranslateTransform() }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center', width: 150, height: 150, margin: 10, zIndex: 200, backgroundColor: '#72a',
    // Otherwise a browser would scroll with the finger, and select text with the mouse.
    touchAction: 'none', userSelect: 'none',
  } as ViewStyle,
});
