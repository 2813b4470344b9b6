/*
 * Builds four screens whose content appears once, on opening: by fading, growing or turning.
 * `Appearing` runs one value from 0 to 1, and a `look` function turns that value into a style.
 * Three screens come from `appearance`, which centres the content in a box; the input has a layout
 * of its own.
 */
import { useEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MbButton } from '#/framework/components/button/MbButton';
import { MbImage } from '#/framework/components/picture/MbImage';
import { page } from '#/framework/runtime/page/MbComponent';
import { TextInput } from '#/platform/TextInput';

type Look = ComponentProps<typeof Animated.View>['style'];

/** Shows its content in three seconds, while `progress` goes from 0 to 1. */
function Appearing({ look, children }: { look: (progress: Animated.Value) => Look; children: ReactNode }) {
  // The same value for all renders, so a new render does not start the animation over.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The browser has no native driver. Elsewhere it is used, so a `look` may animate opacity and
    // transforms but not layout properties such as width.
    const run = Animated.timing(progress, { toValue: 1, duration: 3000, useNativeDriver: Platform.OS !== 'web' });
    run.start();
    // Leaving before the three seconds are over ends the animation.
    return () => run.stop();
  }, []);
  return <Animated.View style={look(progress)}>{children}</Animated.View>;
}

/**
 * Scales from nothing to full size; shared by the button and the input.
 */
const growing = (scale: Animated.Value): Look => ({ transform: [{ scale }] });

/** A screen with one thing in its middle. */
const appearance = (look: (progress: Animated.Value) => Look, content: ReactNode) =>
  page({
    look: { pageBackgroundColor: 'white' },
    render: () => (
      <View style={styles.middle}>
        <Appearing look={look}>
          <View style={styles.box}>{content}</View>
        </Appearing>
      </View>
    ),
  });

/**
 * `flex: 1` lets the button fill the box of 100 by 100.
 */
export const TransparentAnimate = appearance((opacity) => ({ opacity }), <MbButton title="透明度 按钮" type="custom" style={{ flex: 1 }} />);

export const ScaleAnimate = appearance(growing, <MbButton title="缩放按钮" type="custom" style={{ flex: 1 }} />);

/**
 * Rotation needs a text with a unit, so the number is mapped to degrees: 0.5 becomes "180deg".
 */
export const RotateAnimate = appearance(
  (turn) => ({ transform: [{ rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) }] }),
  <MbImage url="sample/banners/honey.webp" style={{ width: 100, height: 100 }} />,
);

export const InputAnimate = page({ look: { pageBackgroundColor: 'white' }, render: () => <Note /> });

/**
 * A component, because reading the safe area takes a hook. The inset keeps the input below the
 * status bar.
 */
function Note() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ paddingTop: top, alignItems: 'flex-start' }}>
      <Appearing look={growing}>
        <TextInput multiline aria-label="请输入内容" defaultValue="请输入内容" style={styles.note} />
      </Appearing>
    </View>
  );
}

/**
 * `box` sets the size for the three centred screens; `note` brings its own.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 100, height: 100, justifyContent: 'center' },
  note: { width: 100, height: 200, fontSize: 16, backgroundColor: 'red' },
});
