import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Words, type TextShape } from '#/framework/runtime/layout/Words';

interface MbMarqueeProps {
  children?: ReactNode;
  /** The speed in points per second. */
  speed?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: TextShape;
}

/** One line of text that runs past when it is longer than its place. */
export function MbMarquee({ children, speed = 40, style, textStyle }: MbMarqueeProps) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const [way] = useState(() => new Animated.Value(0));
  const isLong = room > 0 && length > room;

  useEffect(() => {
    way.setValue(0);
    if (!isLong) return;
    const toValue = -length;
    const run = Animated.timing(way, {
      toValue,
      duration: (length / speed) * 1000,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    const running = Animated.loop(run);
    running.start();
    return () => running.stop();
  }, [isLong, length, speed]);

  // A second copy of the text follows the first, so that the end of a round looks like its beginning.
  const text = (hidden: boolean) => (
    <Words
      aria-hidden={hidden}
      numberOfLines={1}
      onLayout={hidden ? undefined : ({ nativeEvent }) => setLength(nativeEvent.layout.width)}
      style={[styles.text, textStyle]}
    >
      {children}
    </Words>
  );
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)} style={[styles.place, style]}>
      <Animated.View style={[styles.line, { transform: [{ translateX: way }] }]}>
        {text(false)}
        {isLong && text(true)}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On phones only a scrolling view lets its content be longer. In browsers it would have scroll bars.
  place: { flexDirection: 'row', overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' },
  line: { flexDirection: 'row' },
  text: { paddingRight: 40 },
});
