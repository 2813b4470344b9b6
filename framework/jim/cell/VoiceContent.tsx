/*
 * Draws a voice message as a bubble with waves and its length, and follows the shared voicePlayer
 * to show whether this very recording is heard, paused or silent. It keeps no playing state of its
 * own: a change in the player's stores redraws it, and the derived isHeard starts or ends the
 * clock inside Waves. Nothing here starts or stops the sound.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { voicePlayer } from '#/framework/jim/cell/voicePlayer';
import { Words } from '#/framework/runtime/layout/Words';
import { useStore } from '#/framework/runtime/overlays/store';

interface VoiceContentProps {
  msgId: string;
  seconds: number;
  /** Whether it stands at the right, with its waves turned round. */
  isMirrored: boolean;
}

/** A recording: the longer it is, the wider. Its waves move while it is heard. */
export function VoiceContent({ msgId, seconds, isMirrored }: VoiceContentProps) {
  const isOn = useStore(voicePlayer.playing) === msgId;
  // The player has one pause flag for all recordings, so it counts only together with isOn. The
  // hook stands before the `&&` because hooks must run on each render.
  const isPaused = useStore(voicePlayer.isPaused) && isOn;
  const isHeard = isOn && !isPaused;
  return (
    <View
      accessibilityLabel={`语音，${seconds}秒${isHeard ? '，正在播放' : isPaused ? '，已暂停' : ''}`}
      style={[styles.voice, { minWidth: 64 + 2 * Math.min(seconds, 60) }, isMirrored && styles.mirrored]}
    >
      <Waves areMoving={isHeard} isMirrored={isMirrored} />
      <Words size="medium">{isPaused ? '已暂停' : `${seconds}″`}</Words>
    </View>
  );
}

const waves = ['M3.5 8.5 a2.2 2.2 0 0 1 0 3', 'M7.5 5.8 a6 6 0 0 1 0 8.4', 'M11.5 3 a10 10 0 0 1 0 14'];

function Waves({ areMoving, isMirrored }: { areMoving: boolean; isMirrored: boolean }) {
  const [last, setLast] = useState(waves.length);
  useEffect(() => {
    if (!areMoving) return setLast(waves.length);
    // From 3 the count goes to 1, 2 and 3 again, since `3 % 3 + 1` is 1: the innermost wave never
    // fades.
    const clock = setInterval(() => setLast((shown) => (shown % waves.length) + 1), 300);
    return () => clearInterval(clock);
  }, [areMoving]);
  const size = DefaultTheme.grown(20);
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20" style={isMirrored && styles.turned}>
      {waves.map((wave, index) => (
        <Path key={wave} d={wave} fill="none" stroke="#222" strokeWidth={2} strokeLinecap="round" opacity={index < last ? 1 : 0.2} />
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({
  voice: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  mirrored: { flexDirection: 'row-reverse' },
  turned: { transform: [{ scaleX: -1 }] },
});
