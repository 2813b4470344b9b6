/*
 * Draws four corner marks and, while `active`, a bar that sweeps up and down between them. One
 * animated value between 0 and 1 drives the sweep: the effect starts and stops its loop, and the
 * render maps the value to the bar's `top`.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

const size = 240;

/** A frame that shows where to hold the code. Its bar moves while the scanner reads. */
export function ScanFrame({ active }: { active: boolean }) {
  const way = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    // `top` is a layout property, which the native driver cannot animate, so the legs run in
    // JavaScript.
    const leg = (toValue: number) =>
      Animated.timing(way, { toValue, duration: 1800, easing: Easing.inOut(Easing.quad), useNativeDriver: false });
    // The bar's `top` goes from 12 to 240 - 14 = 226. With its height of 2 it ends at 228, so 12
    // remain free at either end.
    const movement = Animated.loop(Animated.sequence([leg(1), leg(0)]));
    if (active) movement.start();
    return () => movement.stop();
  }, [active, way]);

  return (
    <View style={styles.frame}>
      {corners.map((corner, index) => (
        <View key={index} style={[styles.corner, corner]} />
      ))}
      {active && (
        <Animated.View
          style={[styles.bar, { top: way.interpolate({ inputRange: [0, 1], outputRange: [12, size - 14] }) }]}
        />
      )}
    </View>
  );
}

const corners = [
  { top: 0, left: 0, borderTopWidth: 3, borderLeftWidth: 3, borderTopLeftRadius: 12 },
  { top: 0, right: 0, borderTopWidth: 3, borderRightWidth: 3, borderTopRightRadius: 12 },
  { bottom: 0, left: 0, borderBottomWidth: 3, borderLeftWidth: 3, borderBottomLeftRadius: 12 },
  { bottom: 0, right: 0, borderBottomWidth: 3, borderRightWidth: 3, borderBottomRightRadius: 12 },
];

const styles = StyleSheet.create({
  // The shadow dims all around, so that white texts can be read over any picture.
  frame: { width: size, height: size, borderRadius: 12, boxShadow: '0 0 0 2000px rgba(0, 0, 0, 0.5)' },
  corner: { position: 'absolute', width: 28, height: 28, borderColor: '#fff' },
  bar: { position: 'absolute', left: 16, right: 16, height: 2, borderRadius: 1, backgroundColor: '#5ad1a5' },
});
