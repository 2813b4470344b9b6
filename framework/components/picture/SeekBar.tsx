import { useEffectEvent, useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { bounded } from '#/framework/core/values/bounded';

interface SeekBarProps {
  /** From 0 to 1. */
  progress: number;
  /** Runs when the finger lets go, with its place. */
  onSeek: (progress: number) => void;
  /** Runs while a finger drags the bar, with the place of the finger. */
  onDrag?: (progress: number) => void;
  /** The colour of the part that has been played. */
  color?: string;
  /** The bar's purpose for screen readers, where nothing beside it says so. */
  label?: string;
  trackColor?: string;
}

/** Shows how far something has played. The member can drag it to another place. */
export function SeekBar({ progress, onSeek, onDrag, color = 'white', trackColor = '#fff6', label = '播放进度' }: SeekBarProps) {
  const width = useRef(1);
  const start = useRef(0);
  const [dragged, setDragged] = useState<number>();
  const at = (dx = 0) => bounded(start.current + dx / width.current, 0, 1);
  const seek = useEffectEvent(onSeek);
  const drag = useEffectEvent((to: number) => {
    setDragged(to);
    onDrag?.(to);
  });
  const [{ panHandlers }] = useState(() => {
    const letGo = (_event: unknown, { dx }: { dx: number }) => {
      seek(at(dx));
      setDragged(undefined);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        start.current = nativeEvent.locationX / width.current;
        drag(at());
      },
      onPanResponderMove: (_event, { dx }) => drag(at(dx)),
      onPanResponderRelease: letGo,
      onPanResponderTerminate: letGo,
    });
  });
  const shown = `${(dragged ?? progress) * 100}%` as const;
  return (
    <View
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round((dragged ?? progress) * 100)}
      onLayout={({ nativeEvent }) => void (width.current = nativeEvent.layout.width || 1)}
      style={styles.area}
      {...panHandlers}
    >
      <View style={[styles.track, { backgroundColor: trackColor }]}>
        <View style={{ height: 3, width: shown, backgroundColor: color }} />
      </View>
      <View style={[styles.thumb, { left: shown, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // A swipe up or down scrolls the view around.
  area: { flex: 1, height: 44, justifyContent: 'center', touchAction: 'pan-y' } as object,
  track: { height: 3, borderRadius: 2, overflow: 'hidden', pointerEvents: 'none' },
  thumb: { position: 'absolute', width: 12, height: 12, marginLeft: -6, borderRadius: 6, pointerEvents: 'none' },
});
