import { useEffect, useRef, useState } from 'react';
import { permissions } from './permissions';

type Camera = typeof import('expo-camera');

const missing = '没有可用的摄像头';

/** Loads the phone's camera and asks for what it needs. `hint` says why it shows nothing; `watch` goes to its view. */
export function useCamera({ microphone = false } = {}) {
  const [camera, setCamera] = useState<Camera>();
  const [hint, setHint] = useState<string>();
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    let mounted = true;
    (async () => {
      const loaded = await import('expo-camera');
      const answers = [await permissions.request('camera')];
      if (microphone) answers.push(await permissions.request('microphone'));
      if (!mounted) return;
      if (!answers.every(({ status }) => status === 4)) {
        return setHint(microphone ? '相机或麦克风使用权限未开启' : '相机使用权限未开启');
      }
      setCamera(loaded);
      // A camera that another app holds keeps silent, and opens as soon as it is free.
      opening.current = setTimeout(() => setHint(missing), 3000);
    })();
    return () => {
      mounted = false;
      clearTimeout(opening.current);
    };
  }, [microphone]);

  const answered = (answer?: string) => () => {
    clearTimeout(opening.current);
    setHint(answer);
  };
  return { CameraView: camera?.CameraView, hint, watch: { onCameraReady: answered(), onMountError: answered(missing) } };
}
