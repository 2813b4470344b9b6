import { lazy, Suspense, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import type { NaturalSize } from './naturalSize';

export interface VideoViewHandle {
  /** In seconds. */
  seek(time: number): void;
}

export interface VideoViewProps {
  ref?: Ref<VideoViewHandle>;
  /** A web address, or the path of a file. */
  source?: { uri?: string; headers?: Record<string, string> };
  paused?: boolean;
  muted?: boolean;
  /** From 0 to 1. */
  volume?: number;
  repeat?: boolean;
  resizeMode?: 'contain' | 'cover' | 'stretch';
  /** Shown until the first picture of the video is there. */
  poster?: string;
  /** Milliseconds between two reports of progress: 250, unless given. */
  progressUpdateInterval?: number;
  style?: StyleProp<ViewStyle>;
  onLoad?(video: { duration: number; naturalSize: NaturalSize }): void;
  onProgress?(progress: { currentTime: number }): void;
  onEnd?(): void;
  onError?(error: { message: string }): void;
}

const Player = lazy(() => import('./VideoPlayer'));

/** Plays a video, without controls of its own. */
export const VideoView = (props: VideoViewProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <Player {...props} />
  </Suspense>
);
