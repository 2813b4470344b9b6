/*
 * Keeps an input at the foot of the screen above the keyboard. Keyboard events animate the height
 * of an empty view below the input, and as the column is aligned to its end, the growing view
 * pushes the input up.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbButton } from '#/framework/components/button/MbButton';
import { TextInput } from '#/framework/components/input/TextInput';
import { GestureBar } from '#/framework/runtime/layout/SafeArea';
import { page } from '#/framework/runtime/page/MbComponent';
import { keyboard } from '#/platform/keyboard';

export default page({
  // The page makes room for the keyboard itself.
  look: { useSafeArea: false },

  render: () => (
    <>
      <MbNavigationBar title="KeyboardAnimate" />
      <Foot />
    </>
  ),
});

/** An input that moves up and down with the keyboard. */
function Foot() {
  const [text, setText] = useState('');
  // Held in state so that all renders share one value, and the running animation stays tied to the
  // view.
  const [height] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver cannot animate `height`, which is a layout property, so this runs in
    // JavaScript.
    const run = (toValue: number) => Animated.timing(height, { toValue, duration: 250, useNativeDriver: false }).start();
    // `run` takes what onShow reports as its target height; hiding goes back to 0.
    const listening = [keyboard.onShow(run), keyboard.onHide(() => run(0))];
    return () => listening.forEach((subscription) => subscription.remove());
  }, []);
  return (
    <View style={styles.foot}>
      <TextInput aria-label="输入框" value={text} onChangeText={setText} style={styles.input} />
      {/* As every button does, it puts the keyboard away. */}
      <MbButton title="测试按钮" />
      <Animated.View style={{ height }} />
      <GestureBar />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  input: { width: 200, height: 50, paddingHorizontal: 8, fontSize: 16, backgroundColor: 'white' },
});
