/*
 * Records one video with the camera and gives it to the `callback` parameter, then leaves. Asking
 * for the camera permission comes first; the camera view and the record button wait for its
 * answer. `record` starts the camera and waits for its promise, so the stop button just ends the
 * recording and the result arrives in `record`. While `isRecording` is true an effect runs the
 * clock and holds the back button, and its cleanup ends both. `isHere` tells late answers whether
 * the screen is still there.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { minutesAndSeconds } from '#/framework/components/picture/minutesAndSeconds';
import { t } from '#/framework/core/i18n';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { isPermitted } from '#/framework/function/media/ImageVideoPicker';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { useLeave } from '#/framework/screens/useLeave';
import { onBackButton } from '#/platform/backButton';
import { CameraRecorder, type CameraRecorderHandle, type VideoRecording } from '#/platform/CameraRecorder';

interface VideoRecorderProps {
  route: {
    params?: {
      quality?: string;
      /** Where the video shall lie; else the camera chooses. */
      videoDir?: string;
      /** Gets the video, and its length in seconds. */
      callback?: (video: VideoRecording, more: { duration: number }) => void;
    };
  };
}

/**
 * The longest recording, in seconds.
 */
const longest = 60;

/** Takes one video and hands it to whoever opened the screen. */
export default function VideoRecorder({ route: { params = {} } }: VideoRecorderProps) {
  const insets = useSafeAreaInsets();
  const leave = useLeave();
  const camera = useRef<CameraRecorderHandle>(null);
  // A ref and not state, because async code that began in an older render must read the value of
  // this moment.
  const isHere = useRef(true);
  const [isReady, setReady] = useState(false);
  const [facing, setFacing] = useState<'back' | 'front'>('back');
  const [isRecording, setRecording] = useState(false);
  const [seconds, setSeconds] = useState(0);

  useEffect(() => {
    // Set again here, since React may run an effect's cleanup and then the effect once more on the
    // same component, as StrictMode does in development. Without it the ref would stay false and
    // the camera would not appear.
    isHere.current = true;
    // Refused or not: the camera's own view says what is missing.
    isPermitted('camera').finally(() => isHere.current && setReady(true));
    return () => void (isHere.current = false);
  }, []);

  useEffect(() => {
    if (!isRecording) return;
    // The updater form counts on from the newest value; the effect's own `seconds` would stay at
    // the value it started with.
    const clock = setInterval(() => setSeconds((now) => now + 1), 1000);
    // A video under way is not lost to a touch of the back button.
    const listening = onBackButton(() => true);
    // Kept now for the cleanup: when the screen goes away, React has already emptied the ref by
    // the time the cleanup runs, and the camera could not be stopped through it.
    const running = camera.current;
    return () => {
      clearInterval(clock);
      listening.remove();
      running?.stop();
    };
  }, [isRecording]);

  // An effect event sees the values of the latest render. `record` was called when `seconds` was
  // still that of the button press, so reading it there would give an old number. The length is
  // counted in whole ticks: a video of 12.7 seconds is handed on as about 12.
  const finish = useEffectEvent((video: VideoRecording) => {
    params.callback?.(video, { duration: seconds });
    leave();
  });
  const record = async () => {
    // Clears the time left from an earlier attempt before the clock starts.
    setSeconds(0);
    setRecording(true);
    // Names the file after the current time, to the second. With `videoDir` missing or empty there
    // is no path to pass on.
    const path = params.videoDir && `${params.videoDir}/${DateFunc.format(new Date(), 'yyyyMMddHHmmss')}`;
    try {
      // Settles when the recording is over, whether by the stop button or by the limit.
      const video = await camera.current!.record({ maxDuration: longest, path });
      // If the screen has gone in the meantime, the video is not handed over, and `leave` is not
      // called, as it might close another page.
      if (isHere.current) finish(video);
    } catch (error: any) {
      // A failure after the screen has gone is not announced. The `finally` block still runs.
      if (!isHere.current) return;
      setSeconds(0);
      alert(t('Media_video_hintRecordFailed'), error.message);
    } finally {
      // Runs after success and failure alike. It triggers the cleanup of the effect above, which
      // stops the clock and gives the back button free.
      setRecording(false);
    }
  };

  return (
    <View style={styles.screen}>
      <StatusBar hidden />
      {isReady && <CameraRecorder ref={camera} facing={facing} quality={params.quality} />}
      <View style={[styles.top, { top: insets.top + 12 }]}>
        <Text style={[styles.time, isRecording && styles.running]}>{minutesAndSeconds(seconds)}</Text>
        {!isRecording && (
          <PressArea
            accessibilityLabel="切换摄像头"
            onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}
            style={styles.turn}
          >
            <Icon5 type="ii" name="camera-reverse-outline" size={26} color="white" />
          </PressArea>
        )}
      </View>
      <View style={[styles.bottom, { paddingBottom: insets.bottom + 28 }]}>
        <View style={styles.side}>
          {!isRecording && (
            <PressArea onPress={leave} style={styles.cancel}>
              <Words size="medium" color="white">
                {t('common_cancel')}
              </Words>
            </PressArea>
          )}
        </View>
        <PressArea
          accessibilityLabel={isRecording ? '停止录制' : '开始录制'}
          disabled={!isReady}
          onPress={() => (isRecording ? camera.current?.stop() : record())}
          style={styles.ring}
        >
          <View style={isRecording ? styles.square : styles.dot} />
        </PressArea>
        <View style={styles.side} />
      </View>
    </View>
  );
}

/**
 * `side` takes equal room left and right of the ring, so the empty one on the right keeps the ring
 * centred, with or without the cancel button. The mark inside the ring shrinks from a disc of 60
 * to a square of 30 while recording.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  top: { position: 'absolute', left: 0, right: 0, height: 44, alignItems: 'center', justifyContent: 'center' },
  time: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 6,
    overflow: 'hidden',
    color: 'white',
    fontSize: 16,
    fontVariant: ['tabular-nums'],
  },
  running: { backgroundColor: '#e5342f' },
  turn: {
    position: 'absolute',
    right: 16,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#0006',
  },
  bottom: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  side: { flex: 1, alignItems: 'center' },
  cancel: { minWidth: 64, height: 44, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: 'white',
    borderRadius: 38,
  },
  dot: { width: 60, height: 60, borderRadius: 30, backgroundColor: '#e5342f' },
  square: { width: 30, height: 30, borderRadius: 6, backgroundColor: '#e5342f' },
});
