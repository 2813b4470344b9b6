/*
 * Plays sounds through an audio element and records from the microphone, in the shape of the
 * phone's `sound`. `load` waits for the metadata and the length, then returns methods that share
 * that one element. `record` returns a `stop` that ends the recording and waits for its file.
 */
import { files } from './files';
import { lengthOf } from './mediaElement.web';
import { recordMedia } from './mediaRecording.web';
import type * as phone from './sound';

export const sound: typeof phone.sound = {
  async load(uri) {
    const audio = new Audio(files.url(uri));
    await new Promise((resolve, reject) => {
      audio.onloadedmetadata = resolve;
      audio.onerror = () => reject(new Error(audio.error?.message || '无法播放'));
    });
    const duration = await lengthOf(audio);

    const stop = () => {
      audio.pause();
      audio.currentTime = 0;
    };
    return {
      duration,
      get currentTime() {
        return audio.currentTime;
      },
      get isPlaying() {
        return !audio.paused;
      },
      play(onEnd) {
        // Makes a handler and does not run it: the events get `end(true)` and `end(false)`, while
        // the catch below calls its own at once.
        const end = (success: boolean) => () => {
          audio.onended = audio.onerror = null;
          audio.currentTime = 0;
          onEnd?.(success);
        };
        audio.onended = end(true);
        audio.onerror = end(false);
        // A pause that comes at once rejects the promise, and is no failure.
        audio.play().catch((error) => error.name !== 'AbortError' && end(false)());
      },
      pause: () => audio.pause(),
      stop,
      seek: (time) => void (audio.currentTime = time),
      release() {
        // Without its handlers, the element's later events no longer reach `onEnd`.
        audio.onended = audio.onerror = null;
        audio.pause();
        audio.removeAttribute('src');
      },
    };
  },

  async record({ path, onProgress } = {}) {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    const recording = recordMedia('audio', stream, path);
    const start = Date.now();
    const seconds = () => (Date.now() - start) / 1000;
    const timer = setInterval(() => onProgress?.(seconds()), 250);

    return {
      async stop() {
        clearInterval(timer);
        // Read before stopping, so the wait for the file is not counted.
        const length = seconds();
        recording.stop();
        // Stops the tracks after a failure too, or the microphone would stay in use.
        const made = await recording.done.finally(() => stream.getTracks().forEach((track) => track.stop()));
        return { ...made, fileName: made.path.split('/').pop()!, seconds: length };
      },
    };
  },
};
