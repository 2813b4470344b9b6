/*
 * Plays a film with the `expo-video` player and translates between it and the props. One effect
 * copies the settings, another starts or pauses the film, and listeners pass the player's events
 * to the callbacks. The poster covers the video until a frame of the present address has been
 * rendered.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView as NativeVideo } from 'expo-video';
import { useEffect, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { appState } from './appState';
import { files } from './files';
import { naturalSize } from './naturalSize';
import type { VideoViewProps } from './VideoView';

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

/** The phone's player behind `VideoView`. */
export default function VideoPlayer({
  ref,
  source,
  paused = false,
  muted = false,
  volume = 1,
  repeat = false,
  resizeMode = 'contain',
  poster,
  progressUpdateInterval = 250,
  style,
  onLoad,
  onProgress,
  onEnd,
  onError,
}: VideoViewProps) {
  // Without an address the player is made with null, since the hooks below must run at every
  // render.
  const film = source?.uri ? { ...source, uri: files.url(source.uri) } : null;
  const player = useVideoPlayer(film, (fresh) => {
    fresh.bufferOptions = { minBufferForPlayback: 2.5, preferredForwardBufferDuration: 50 };
  });
  /** The film whose first picture is there. */
  const [shown, setShown] = useState<string | undefined>('');

  useImperativeHandle(ref, () => ({
    seek(time) {
      player.currentTime = time;
    },
  }));

  useEffect(() => {
    // Without an interval there are no reports.
    const timeUpdateEventInterval = paused ? 0 : progressUpdateInterval / 1000;
    // The player counts in seconds: the usual 250 milliseconds become 0.25.
    Object.assign(player, { muted, volume, loop: repeat, timeUpdateEventInterval });
  }, [player, paused, muted, volume, repeat, progressUpdateInterval]);

  useEffect(() => {
    // Leaves before the watcher is set up, so a film that is meant to be paused does not start
    // when the app returns.
    if (paused) return player.pause();
    // A film that could not be loaded is asked for again.
    if (player.status === 'error') void player.replaceAsync(film);
    player.play();
    // The phone pauses a film when the app leaves the screen, and does not start it again.
    const returning = appState.watch((state) => state === 'active' && player.play());
    // Without this, a watcher from before a pause would still start the film.
    return () => returning.remove();
  }, [player, paused, source?.uri]);

  // A film may have no video track; `naturalSize` then gets undefined for both sides.
  useEventListener(player, 'sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
    onLoad?.({ duration, naturalSize: naturalSize(track?.size.width, track?.size.height) }),
  );
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress?.({ currentTime }));
  useEventListener(player, 'playToEnd', () => onEnd?.());
  // Comes at every change of status, so those without an error are passed over.
  useEventListener(player, 'statusChange', ({ error }) => error && onError?.(error));

  return (
    <View style={style}>
      <NativeVideo
        player={player}
        nativeControls={false}
        contentFit={fits[resizeMode]}
        onFirstFrameRender={() => setShown(source?.uri)}
        style={StyleSheet.absoluteFill}
      />
      {poster && shown !== source?.uri && (
        <Image source={{ uri: poster }} resizeMode={resizeMode} style={StyleSheet.absoluteFill} />
      )}
    </View>
  );
}
