/*
 * Records from the browser's camera stream behind the same handle as the phone's component, or
 * lets the user choose a video file when there is no stream. `record` waits for the stream, starts
 * `recordMedia` and keeps the running recording in a ref, which is how `stop` reaches it. The
 * recording's `done` promise then settles `record`.
 */
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type * as phone from './CameraRecorder';
import { recordMedia } from './mediaRecording.web';
import { pictures } from './pictures';
import { useCameraStream } from './useCameraStream.web';

async function chooseVideo(): Promise<phone.VideoRecording> {
  const answer = await pictures.choose({ mediaType: 'video' });
  // An answer without `assets` brings no file: its own error message is used if it has one, else
  // the fixed text.
  if (!('assets' in answer)) throw new Error('errorMessage' in answer ? answer.errorMessage : '没有选择视频');
  const { uri, type, fileSize } = answer.assets[0]!;
  return { uri, type, size: fileSize, isRecordingInterrupted: false };
}

/** Without a camera, "recording" chooses a video file. */
export const CameraRecorder: typeof phone.CameraRecorder = ({ ref, facing }) => {
  const { video, stream, missing } = useCameraStream({ facing, microphone: true });
  const running = useRef<ReturnType<typeof recordMedia>>(undefined);

  useImperativeHandle(ref, () => ({
    async record({ maxDuration, path } = {}) {
      const live = await stream.current;
      if (!live) return chooseVideo();
      running.current = recordMedia('video', live, path);
      // Seconds become milliseconds: 15 gives 15000. Without a limit, or with 0, no timer starts.
      // `stop` is passed without its object, so it must not rely on `this`.
      const limit = maxDuration && setTimeout(running.current.stop, maxDuration * 1000);
      // The timer is cleared on success and on failure alike, so that it cannot fire after the
      // recording has ended.
      const { path: uri, type, size } = await running.current.done.finally(() => clearTimeout(limit));
      return { uri, type, size, isRecordingInterrupted: false };
    },
    stop: () => running.current?.stop(),
  }));

  return (
    <View style={styles.screen}>
      <video
        ref={video}
        muted
        playsInline
        style={{ width: '100%', height: '100%', objectFit: 'cover', transform: facing === 'front' ? 'scaleX(-1)' : '' }}
      />
      {missing && <Text style={styles.hint}>没有可用的摄像头，点击录制可选择视频文件</Text>}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#111', overflow: 'hidden' },
  hint: { position: 'absolute', top: '45%', left: 24, right: 24, color: '#ccc', textAlign: 'center' },
});
