/*
 * Widens a bar from 0 to 300 in five seconds when its button is pressed.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { page } from '#/framework/runtime/page/MbComponent';

export default page({ look: { pageBackgroundColor: 'white' }, render: () => <Bar /> });

function Bar() {
  const [width] = useState(() => new Animated.Value(0));
  // Starts from the present width, so a second press after the end shows no movement. Width is a
  // layout property, which the native driver cannot animate.
  const startAni = () => Animated.timing(width, { toValue: 300, duration: 5000, useNativeDriver: false }).start();
  return (
    <View style={styles.middle}>
      <MbButton title="Start" onPress={startAni} />
      <Animated.View style={[styles.bar, { width }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center' },
  bar: { height: 100, backgroundColor: 'cyan' },
});
