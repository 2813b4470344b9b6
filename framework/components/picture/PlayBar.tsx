import { StyleSheet, Text } from 'react-native';
import { minutesAndSeconds } from '#/framework/components/picture/minutesAndSeconds';
import { SeekBar } from '#/framework/components/picture/SeekBar';

/** All times are seconds. */
interface PlayBarProps {
  position: number;
  /** 0 until it is known. */
  duration: number;
  hidesTimes?: boolean;
  onSeek: (to: number) => void;
  /** The finger is there now. */
  onDrag?: (to: number) => void;
}

/** How far a sound or a film has played, and how long it is. */
export const PlayBar = ({ position, duration, hidesTimes, onSeek, onDrag }: PlayBarProps) => (
  <>
    {!hidesTimes && <Text style={styles.time}>{minutesAndSeconds(position)}</Text>}
    <SeekBar
      progress={duration && position / duration}
      onDrag={(to) => onDrag?.(to * duration)}
      onSeek={(to) => onSeek(to * duration)}
    />
    {!hidesTimes && <Text style={styles.time}>{minutesAndSeconds(duration)}</Text>}
  </>
);

const styles = StyleSheet.create({
  time: { minWidth: 38, color: 'white', fontSize: 13, fontVariant: ['tabular-nums'], textAlign: 'center' },
});
