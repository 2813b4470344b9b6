import { useEffect, useRef, useState } from 'react';
import { play } from './mediaElement.web';

export interface CameraWish {
  facing?: 'back' | 'front';
  microphone?: boolean;
}

/** Shows the browser's camera in the `video` element that gets the ref. `missing`: there is none to be had. */
export function useCameraStream({ facing = 'back', microphone = false }: CameraWish = {}) {
  const video = useRef<HTMLVideoElement>(null);
  /** The camera's stream, as soon as there is one; undefined without a camera. */
  const stream = useRef<Promise<MediaStream | undefined>>(undefined);
  const [missing, setMissing] = useState(false);

  useEffect(() => {
    let left = false;
    const start = async () => {
      try {
        const facingMode = facing === 'front' ? 'user' : 'environment';
        const live = await navigator.mediaDevices.getUserMedia({ video: { facingMode }, audio: microphone });
        if (!left) {
          video.current!.srcObject = live;
          void play(video.current!);
        }
        return live;
      } catch {
        if (!left) setMissing(true);
      }
    };
    const opened = start();
    stream.current = opened;
    return () => {
      left = true;
      void opened.then((live) => live?.getTracks().forEach((track) => track.stop()));
    };
  }, [facing, microphone]);

  return { video, stream, missing };
}
