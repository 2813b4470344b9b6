/*
 * Plays a video in the browser's `<video>` element. Address, muting and repeating are set as
 * attributes; volume, position and play or pause have none, so they go through the ref. While the
 * film should play, a timer reports its position.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { files } from './files';
import { lengthOf, play } from './mediaElement.web';
import { naturalSize } from './naturalSize';
import type * as phone from './VideoView';

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill' } as const;

export const VideoView: typeof phone.VideoView = ({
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
}) => {
  const video = useRef<HTMLVideoElement>(null);
  const address = source?.uri && files.url(source.uri);
  // Asks the element, not the prop: a film that has ended, or that the browser did not start, is
  // paused although `paused` is false. Then nothing is reported.
  const report = useEffectEvent(() => {
    if (!video.current!.paused) onProgress?.({ currentTime: video.current!.currentTime });
  });

  useImperativeHandle(ref, () => ({
    seek(time) {
      if (video.current) video.current.currentTime = time;
    },
  }));

  useEffect(() => {
    video.current!.volume = volume;
  }, [volume]);

  useEffect(() => {
    // Without an address there is nothing to play, and no timer is needed.
    if (!address) return;
    if (paused) return video.current!.pause();
    void play(video.current!);
    const timer = setInterval(report, progressUpdateInterval);
    // Also runs before a change of address, pause or interval takes effect, so that at most one
    // timer reports.
    return () => clearInterval(timer);
  }, [address, paused, progressUpdateInterval]);

  const loaded = async (media: HTMLVideoElement) =>
    onLoad?.({ duration: await lengthOf(media), naturalSize: naturalSize(media.videoWidth, media.videoHeight) });

  return (
    <View style={style}>
      <video
        ref={video}
        src={address}
        poster={poster}
        muted={muted}
        loop={repeat}
        playsInline
        onLoadedMetadata={({ currentTarget }) => loaded(currentTarget)}
        onEnded={() => onEnd?.()}
        onError={({ currentTarget }) => onError?.({ message: currentTarget.error?.message || '无法播放' })}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fits[resizeMode] }}
      />
    </View>
  );
};
