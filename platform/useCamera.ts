import { useEffect, useState } from 'react';

type Camera = typeof import('expo-camera');

/** Loads the phone's camera and asks for what it needs. `refused` tells that the user said no. */
export function useCamera({ microphone = false } = {}) {
  const [camera, setCamera] = useState<Camera>();
  const [refused, setRefused] = useState(false);

  useEffect(() => {
    let mounted = true;
    (async () => {
      const loaded = await import('expo-camera');
      const answers = [await loaded.Camera.requestCameraPermissionsAsync()];
      if (microphone) answers.push(await loaded.Camera.requestMicrophonePermissionsAsync());
      if (!mounted) return;
      if (answers.every(({ granted }) => granted)) setCamera(loaded);
      else setRefused(true);
    })();
    return () => {
      mounted = false;
    };
  }, [microphone]);

  return { CameraView: camera?.CameraView, refused };
}
