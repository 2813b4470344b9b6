import { useState, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

/** A box that follows the finger and stays where it is let go. */
export function DraggableView({ boxStyle, children }: { boxStyle?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const [position] = useState(() => new Animated.ValueXY());
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // A tap is for what stands in the box.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.hypot(dx, dy) > 2,
      onPanResponderGrant: () => position.extractOffset(),
      onPanResponderMove: (_event, { dx, dy }) => position.setValue({ x: dx, y: dy }),
    }),
  );
  return (
    <Animated.View {...panHandlers} style={[styles.box, boxStyle, { transform: position.getTranslateTransform() }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', width: 150, height: 150, margin: 10, zIndex: 200, backgroundColor: '#72a', touchAction: 'none' } as ViewStyle,
});
