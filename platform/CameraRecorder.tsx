/*
 * Shows the camera preview and hands the parent a handle through `ref`, whose `record` and `stop`
 * drive the mounted camera view. `record` stays pending while the video is taken; `stop` returns
 * nothing and only ends the recording, whose result then comes out of the pending promise. The
 * finished file is moved if a path was asked for, then given to `keepFile`, which supplies the
 * final address and size.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { keepFile } from './album';
import { files } from './files';
import { useCamera } from './useCamera';

export interface RecordingOptions {
  /** In seconds. */
  maxDuration?: number;
  /** Where the video shall lie, with its name but without an extension: the recorder knows its format. */
  path?: string;
}

export interface VideoRecording {
  uri: string;
  type: string;
  size: number;
  isRecordingInterrupted: boolean;
}

export interface CameraRecorderHandle {
  /** Settles when the recording has ended: by `stop`, or at its longest. */
  record(options?: RecordingOptions): Promise<VideoRecording>;
  stop(): void;
}

export interface CameraRecorderProps {
  ref?: Ref<CameraRecorderHandle>;
  facing?: 'back' | 'front';
  /** '480p', unless another one that the camera has. */
  quality?: string;
}

const qualities = ['2160p', '1080p', '720p', '480p', '4:3'] as const;

/** The camera, recording videos. */
export function CameraRecorder({ ref, facing = 'back', quality }: CameraRecorderProps) {
  const { CameraView, hint, watch } = useCamera({ microphone: true });
  const camera = useRef<InstanceType<NonNullable<typeof CameraView>>>(null);

  useImperativeHandle(ref, () => ({
    async record({ maxDuration, path } = {}) {
      const video = await camera.current?.recordAsync({ maxDuration });
      // Reached when no camera view is mounted, so that the ref is null, and also when a recording
      // ends without a video.
      if (!video) throw new Error('相机不可用');
      const extension = video.uri.split('.').pop();
      // With the path 'trips/a' and a recording ending in '.mov' this is 'trips/a.mov'. Without a
      // path it stays undefined and nothing is moved.
      const target = path && `${path}.${extension}`;
      if (target) await files.move(video.uri, target);
      // Must come after the move, since the file no longer lies at `video.uri` then.
      const { path: uri, size } = await keepFile(target ?? video.uri, '');
      return { uri, size, type: extension === 'mov' ? 'video/quicktime' : 'video/mp4', isRecordingInterrupted: false };
    },
    stop: () => camera.current?.stopRecording(),
  }));

  return (
    <View style={styles.screen}>
      {CameraView && (
        <CameraView
          {...watch}
          ref={camera}
          style={StyleSheet.absoluteFill}
          mode="video"
          facing={facing}
          videoQuality={qualities.find((known) => known === quality) ?? '480p'}
        />
      )}
      {hint && <Text style={styles.hint}>{hint}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  hint: { color: '#fff' },
});
