/*
 * Draws the time left as cards, two digits or more for each part, and turns a card when its digit
 * changes. The count itself, its start, stop and events come from `MbCountDown`; only `render` is
 * replaced, so `format` and `textStyle` have no effect here. Each `Digit` compares the digit it is
 * given with the one it still shows, and animates from one to the other.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { MbCountDown } from '#/framework/components/time/MbCountDown';
import { Words } from '#/framework/runtime/layout/Words';

/** A count-down in hours, minutes and seconds, whose digits turn over. */
export class MbFlipCountDownTimer extends MbCountDown {
  render() {
    const { time } = this.state;
    // 3725 seconds give 1, 2 and 5, drawn as 01:02:05. Hours have no upper limit: 360000 seconds
    // give 100, with three cards.
    const parts = [Math.floor(time / 3600), Math.floor(time / 60) % 60, Math.floor(time) % 60];
    return (
      <View accessibilityRole="timer" style={[styles.line, this.props.style]}>
        {parts.map((part, index) => (
          <View key={index} style={styles.line}>
            {index > 0 && (
              <Words size={22} strong>
                :
              </Words>
            )}
            {[...String(part).padStart(2, '0')].map((digit, place) => (
              <Digit key={place} digit={digit} />
            ))}
          </View>
        ))}
      </View>
    );
  }
}

function Digit({ digit }: { digit: string }) {
  // Lags behind `digit` on purpose: the old digit has to stay on the card for the first half of
  // the turn.
  const [shown, setShown] = useState(digit);
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (digit === shown) return;
    const to = (toValue: number) => Animated.timing(turn, { toValue, duration: 120, useNativeDriver: Platform.OS !== 'web' });
    const turning = to(1);
    turning.start(({ finished }) => {
      // A stopped turn also ends up here, and must not put its outdated digit on the card.
      if (!finished) return;
      // Half way round, when the card stands on its edge, the digit changes.
      setShown(digit);
      to(0).start();
    });
    // A newer digit, or the end of the card, stops the first half of the turn.
    return () => turning.stop();
  }, [digit]);

  const rotateX = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] });
  return (
    <Animated.View style={[styles.card, { transform: [{ perspective: 400 }, { rotateX }] }]}>
      <Words size={24} color="white" strong style={styles.digit}>
        {shown}
      </Words>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  card: { width: 28, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 6, backgroundColor: '#333' },
  digit: { fontVariant: ['tabular-nums'] },
});
