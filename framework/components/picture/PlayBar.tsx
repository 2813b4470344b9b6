import { StyleSheet } from 'react-native';
import { minutesAndSeconds } from '#/framework/components/picture/minutesAndSeconds';
import { SeekBar } from '#/framework/components/picture/SeekBar';
import { Words } from '#/framework/runtime/layout/Words';

/** All times are seconds. */
interface PlayBarProps {
  position: number;
  /** The length, 0 until it is known. */
  duration: number;
  hidesTimes?: boolean;
  onSeek: (to: number) => void;
  /** Runs while a finger drags the bar, with the place of the finger. */
  onDrag?: (to: number) => void;
}

/** How far a sound or a film has played, and how long it is. */
export const PlayBar = ({ position, duration, hidesTimes, onSeek, onDrag }: PlayBarProps) => (
  <>
    {!hidesTimes && (
      <Words size="small" color="white" style={styles.time}>
        {minutesAndSeconds(position)}
      </Words>
    )}
    <SeekBar
      progress={duration && position / duration}
      onDrag={(to) => onDrag?.(to * duration)}
      onSeek={(to) => onSeek(to * duration)}
    />
    {!hidesTimes && (
      <Words size="small" color="white" style={styles.time}>
        {minutesAndSeconds(duration)}
      </Words>
    )}
  </>
);

const styles = StyleSheet.create({
  time: { minWidth: 38, fontVariant: ['tabular-nums'], textAlign: 'center' },
});
