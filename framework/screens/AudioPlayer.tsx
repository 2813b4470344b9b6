import { useEffect, useRef } from 'react';
import { AudioPlayModal } from '#/framework/media/AudioPlayModal';
import { goBack } from '#/framework/runtime/navigation/navigation';

interface AudioPlayerProps {
  route: { params?: { fileName?: string; path?: string } };
}

/** Plays one sound over the page that opened it, and goes with its panel. */
export default function AudioPlayer({ route: { params = {} } }: AudioPlayerProps) {
  const player = useRef<AudioPlayModal>(null);
  useEffect(() => {
    if (params.path) void player.current?.showAndPlay(params.fileName ?? '', params.path);
  }, []);
  return <AudioPlayModal ref={player} didClose={goBack} />;
}
