import type { AudioPlayer } from 'expo-audio';
import { keepFile } from './album';
import { files } from './files';

/** One loaded sound. Times are in seconds. */
export interface Sound {
  readonly duration: number;
  readonly currentTime: number;
  /** False also while something else has paused the sound: headphones that were pulled out, a call, other music. */
  readonly isPlaying: boolean;
  /** Plays on from where it is. `onEnd` is called once it has played to its end, with false when it broke off. */
  play(onEnd?: (success: boolean) => void): void;
  pause(): void;
  /** Pauses, and the next `play` begins at the start. */
  stop(): void;
  seek(time: number): void;
  /** Frees the sound, which is silent from then on. */
  release(): void;
}

export interface RecordOptions {
  /** What the phone shall make: AAC in an MPEG-4 file, or AMR. A browser makes what it can. */
  encoding?: 'mp4' | 'amr';
  /** Where the recording shall lie, with its name but without an extension: that comes with the format. */
  path?: string;
  /** Called with the seconds recorded so far. */
  onProgress?(seconds: number): void;
}

export interface SoundRecording {
  path: string;
  fileName: string;
  /** The MIME type of what was really made. */
  type: string;
  size: number;
  seconds: number;
}

export interface SoundRecorder {
  /** Ends the recording. */
  stop(): Promise<SoundRecording>;
}

/** The microphone's permission is asked before. */
export interface Sounds {
  /** Loads a file or a web address; fails when it cannot be played. */
  load(uri: string): Promise<Sound>;
  record(options?: RecordOptions): Promise<SoundRecorder>;
}

const formats = {
  mp4: {
    extension: '.mp4',
    type: 'audio/mp4',
    sampleRate: 8000,
    bitRate: 16_000,
    android: { outputFormat: 'mpeg4', audioEncoder: 'aac' },
    ios: { outputFormat: 'aac ', audioQuality: 32 },
  },
  amr: {
    extension: '.amr',
    type: 'audio/amr',
    sampleRate: 8000,
    bitRate: 12_200,
    android: { outputFormat: 'amrnb', audioEncoder: 'amr_nb' },
    ios: { outputFormat: 'samr', audioQuality: 32 },
  },
} as const;

/** Settles when the player has read the beginning of its sound. */
const whenLoaded = (player: AudioPlayer) =>
  new Promise<void>((resolve, reject) => {
    const subscription = player.addListener('playbackStatusUpdate', ({ isLoaded, error }) => {
      if (!isLoaded && !error) return;
      subscription.remove();
      if (error) reject(new Error(error));
      else resolve();
    });
  });

export const sound: Sounds = {
  async load(uri) {
    const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
    await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
    const created = createAudioPlayer(files.url(uri), { updateInterval: 100 });
    if (!created.isLoaded) {
      await whenLoaded(created).catch((error) => {
        created.release();
        throw error;
      });
    }

    /** Undefined once the sound is released: the phone refuses whatever is asked of its player afterwards. */
    let player: AudioPlayer | undefined = created;
    let ended: ((success: boolean) => void) | undefined;
    // The phone moves a moment later, and refuses when the sound has been released meanwhile.
    const seek = (time: number) => void player?.seekTo(time).catch(() => {});
    const stop = () => {
      player?.pause();
      seek(0);
    };
    created.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
      if (!player || (!didJustFinish && !error)) return;
      const tell = ended;
      ended = undefined;
      stop();
      tell?.(!error);
    });

    return {
      get duration() {
        return player?.duration ?? 0;
      },
      get currentTime() {
        return player?.currentTime ?? 0;
      },
      get isPlaying() {
        return !!player?.currentStatus.playing;
      },
      play(onEnd) {
        ended = onEnd;
        player?.play();
      },
      pause: () => player?.pause(),
      stop,
      seek,
      release() {
        // The phone frees a player a while later, and until then it would be heard.
        player?.pause();
        player?.release();
        player = undefined;
      },
    };
  },

  async record({ encoding = 'amr', path, onProgress } = {}) {
    const { AudioModule, setAudioModeAsync } = await import('expo-audio');
    const { type, ...format } = formats[encoding];
    await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
    const recorder = new AudioModule.AudioRecorder({ extension: format.extension });
    await recorder.prepareToRecordAsync({ ...format, numberOfChannels: 1, web: {} });
    recorder.record();
    const seconds = () => recorder.getStatus().durationMillis / 1000;
    const timer = setInterval(() => onProgress?.(seconds()), 250);

    return {
      async stop() {
        clearInterval(timer);
        const length = seconds();
        await recorder.stop();
        const target = path ? `${path}${format.extension}` : recorder.uri!;
        if (path) await files.move(recorder.uri!, target);
        recorder.release();
        const kept = await keepFile(target, '');
        return { ...kept, type, fileName: target.split('/').pop()!, seconds: length };
      },
    };
  },
};
