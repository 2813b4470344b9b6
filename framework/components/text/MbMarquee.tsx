import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

interface MbMarqueeProps {
  children?: ReactNode;
  /** Points in a second. */
  speed?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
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

  // The second one follows the first without a gap: the end of a round looks like its beginning.
  const text = (hidden: boolean) => (
    <Text
      aria-hidden={hidden}
      numberOfLines={1}
      onLayout={hidden ? undefined : ({ nativeEvent }) => setLength(nativeEvent.layout.width)}
      style={[styles.text, textStyle]}
    >
      {children}
    </Text>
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
  place: { overflow: 'hidden' },
  // As wide as its texts, not as its place.
  line: { flexDirection: 'row', alignSelf: 'flex-start', width: 'max-content' } as object,
  text: { flexShrink: 0, paddingRight: 40, color: '#444', fontSize: 14 },
});
