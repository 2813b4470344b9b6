/*
 * Plays one voice file and draws a wave beside its length. A press goes to the `Playback`, whose
 * state comes back through the store and sets the label, the seconds and whether the wave moves.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lineColor, quietColor } from '#/app/colors';
import { PressArea, Words } from '#/framework/components';
import { Playback } from '#/framework/media/Playback';
import { useStore } from '#/framework/runtime/overlays/store';

/** A greeting: a press plays it, the next one pauses. */
export function VoicePlayer({ url }: { url?: string }) {
  // The function makes a single `Playback` for the life of the component, not a new one at each
  // render.
  const [playback] = useState(() => new Playback());
  const { isPlaying, duration } = useStore(playback.state);
  useEffect(() => {
    // A greeting that cannot be loaded stays silent, and shows 0 seconds.
    if (url) playback.load(url).catch(() => {});
    // Runs before another url is loaded and when the component goes, so the old sound is not held
    // on to.
    return () => playback.release();
  }, [url]);
  const length = `${Math.floor(duration)}''`;
  return (
    <PressArea accessibilityLabel={`${isPlaying ? '暂停' : '播放'}语音 ${length}`} onPress={() => playback.toggle()} style={styles.bubble}>
      <Wave isMoving={isPlaying} />
      <Words quiet>{length}</Words>
    </PressArea>
  );
}

const widest = 154;
const highest = 24;
const heights = (bars: number) => Array.from({ length: bars }, () => Math.max(3, Math.random() * highest));

/** As many bars as there is room for. They move while the greeting plays. */
function Wave({ isMoving }: { isMoving: boolean }) {
  const [bars, setBars] = useState<number[]>([]);
  useEffect(() => {
    if (!isMoving) return;
    // Takes only the number of bars from the old state, so the heights change and the count stays.
    const timer = setInterval(() => setBars(({ length }) => heights(length)), 200);
    return () => clearInterval(timer);
  }, [isMoving]);
  // A bar takes 7 points, 3 of width and 4 of margin. A width of 100 gives 14 bars, 154 or more
  // gives 21, and 0 gives none.
  const measure = (width: number) => setBars(heights(Math.max(0, Math.ceil(Math.min(width, widest) / 7 - 1))));
  return (
    <View onLayout={({ nativeEvent }) => measure(nativeEvent.layout.width)} style={styles.wave}>
      {bars.map((height, index) => (
        <View key={index} style={[styles.bar, { height }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: lineColor,
    borderRadius: 21,
    backgroundColor: 'white',
  },
  wave: { flex: 1, flexDirection: 'row', alignItems: 'center', height: highest, overflow: 'hidden' },
  bar: { width: 3, marginRight: 4, borderRadius: 2, backgroundColor: quietColor },
});
