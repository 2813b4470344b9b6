/*
 * Plays one video and draws its own controls over it. `status` decides whether the video runs,
 * `hasControls` whether the close button and the bar are there, and `position` and `duration` feed
 * the bar. Progress reports from the player move the bar, and the bar's drags and seeks go back to
 * the player through `jump`. At the end the video is rewound and waits behind a large play button.
 */
import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { PlayBar } from '#/framework/components/picture/PlayBar';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { useLeave } from '#/framework/screens/useLeave';
import { VideoView, type VideoViewHandle } from '#/platform/VideoView';

/**
 * Milliseconds that the controls stay while the video plays.
 */
const patience = 5000;

interface VideoPlayerProps {
  route: { params?: { playSource?: { uri: string } } };
}

/** One video over the whole screen. It plays at once; a tap shows and hides its controls. */
export default function VideoPlayer({ route }: VideoPlayerProps) {
  const insets = useSafeAreaInsets();
  const leave = useLeave();
  const player = useRef<VideoViewHandle>(null);
  const [status, setStatus] = useState<'playing' | 'paused' | 'ended'>('playing');
  const [hasControls, showControls] = useState(false);
  const [position, setPosition] = useState(0);
  const [duration, setDuration] = useState(0);
  /** The position of the last jump. Reports of earlier positions come late, and would throw the bar back. */
  const earliest = useRef(0);
  // Paused and ended both count as not playing, so the video is held in either state and `toggle`
  // starts it from either.
  const isPlaying = status === 'playing';

  useEffect(() => {
    // The controls go away by themselves just while the video plays; a paused video keeps them.
    // Each change of the two values clears the old timer, so playing on after a pause or a drag
    // gives the full five seconds again.
    if (!hasControls || !isPlaying) return;
    const timer = setTimeout(() => showControls(false), patience);
    return () => clearTimeout(timer);
  }, [hasControls, isPlaying]);

  const jump = (to: number) => {
    // Set before the seek, so that reports which follow are already measured against the new
    // position.
    earliest.current = to;
    player.current?.seek(to);
    setPosition(to);
  };
  const toggle = () => {
    // Pausing also brings up the controls, which matters when the pause comes while they are
    // hidden.
    setStatus(isPlaying ? 'paused' : 'playing');
    if (isPlaying) showControls(true);
  };

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <VideoView
        ref={player}
        source={route.params?.playSource}
        paused={!isPlaying}
        progressUpdateInterval={500}
        onLoad={(video) => setDuration(Math.max(Math.round(video.duration), 1))}
        onProgress={({ currentTime }) => {
          // After a jump from 10 to 40, a late report of 10.5 is below 40 and is dropped. The
          // upper limit is needed because the duration is rounded: a video of 12.4 seconds has the
          // duration 12, and a report of 12.3 is shown as 12.
          if (isPlaying && currentTime >= earliest.current) setPosition(Math.min(currentTime, duration));
        }}
        onEnd={() => {
          // The rewind also sets `earliest` back to 0; otherwise the reports of a second run would
          // be dropped up to the last jump.
          setStatus('ended');
          jump(0);
        }}
        onError={() => alert(t('Media_playFailed'))}
        style={StyleSheet.absoluteFill}
      />
      <PressArea
        accessibilityLabel={hasControls ? '隐藏控件' : '显示控件'}
        activeOpacity={1}
        onPress={() => showControls(!hasControls)}
        style={styles.middle}
      >
        {status === 'ended' && (
          <PressArea accessibilityLabel="播放" onPress={toggle} style={styles.start}>
            <Icon5 type="ii" name="play" size={32} color="white" style={styles.triangle} />
          </PressArea>
        )}
      </PressArea>
      {hasControls && (
        <>
          <PressArea accessibilityLabel={t('common_close')} onPress={leave} style={[styles.close, { top: insets.top + 8 }]}>
            <Icon5 type="ii" name="close" size={28} color="white" />
          </PressArea>
          <View style={[styles.bar, { paddingBottom: insets.bottom + 12 }]}>
            <PressArea accessibilityLabel={isPlaying ? '暂停' : '播放'} onPress={toggle} style={styles.button}>
              <Icon5 type="ii" name={isPlaying ? 'pause' : 'play'} size={24} color="white" />
            </PressArea>
            <PlayBar
              position={position}
              duration={duration}
              onDrag={(to) => {
                // A drag moves just the bar and holds the video, so no progress report pulls the
                // bar from under the finger. The player itself seeks on release.
                setStatus('paused');
                setPosition(to);
              }}
              onSeek={(to) => {
                // The video plays on from the new place, even if it was paused before the drag.
                jump(to);
                setStatus('playing');
              }}
            />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Later siblings lie on top: `middle` covers the video and catches the taps, and `close` and `bar`
 * come after it, so they get their own.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  start: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 36,
    backgroundColor: '#0006',
  },
  triangle: { marginLeft: 4 },
  close: {
    position: 'absolute',
    left: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#0006',
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 16,
    backgroundColor: '#0006',
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
