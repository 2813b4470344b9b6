import { files } from './files';

/** What browsers can record, the best known to others first. */
const formats = {
  audio: ['audio/mp4', 'audio/webm', 'audio/ogg'],
  video: ['video/mp4', 'video/webm'],
};

export interface MediaRecording {
  path: string;
  /** The MIME type of what this browser made. */
  type: string;
  size: number;
}

/** Records a stream into a file. `path` has no extension: that comes with the format. */
export function recordMedia(kind: keyof typeof formats, stream: MediaStream, path?: string) {
  const mimeType = formats[kind].find((type) => MediaRecorder.isTypeSupported(type));
  const recorder = new MediaRecorder(stream, { mimeType });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);

  const done = new Promise<MediaRecording>((resolve, reject) => {
    recorder.onerror = ({ error }: ErrorEvent) => reject(error);
    recorder.onstop = async () => {
      const type = recorder.mimeType.split(';')[0]!;
      const recording = new Blob(parts, { type });
      const extension = type.split('/')[1];
      try {
        const adopted = await files.adopt(recording, `${path?.split('/').pop() ?? Date.now()}.${extension}`);
        const target = path ? `${path}.${extension}` : adopted;
        if (path) await files.move(adopted, target);
        resolve({ path: target, type, size: recording.size });
      } catch (error) {
        reject(error);
      }
    };
  });
  recorder.start();
  return { done, stop: () => recorder.state !== 'inactive' && recorder.stop() };
}
