import { DateFunc } from '#/framework/core/values/DateFunc';
import { Store } from '#/framework/runtime/overlays/store';
import { files } from '#/platform/files';
import { sound, type SoundRecorder, type SoundRecording } from '#/platform/sound';

interface VoiceState {
  isRecording: boolean;
  seconds: number;
  /** The finished recording, named for the format that it has. */
  clip?: SoundRecording;
}

const nothing: VoiceState = { isRecording: false, seconds: 0 };

/** Records one voice clip after another. A new one takes the place of the last. */
export class VoiceRecorder {
  readonly state = new Store(nothing);
  /** The recorder, from the moment it is asked for: a stop that comes at once waits until it has started. */
  private running?: Promise<SoundRecorder>;

  constructor(private options: { encoding?: 'mp4' | 'amr'; onProgress?: (seconds: number) => void }) {}

  /** Fails when the phone gives no sound. */
  async start(directory: string = files.documentPath) {
    if (this.running) return;
    this.state.set({ ...nothing, isRecording: true });
    this.running = sound.record({
      encoding: this.options.encoding,
      path: `${directory}/${DateFunc.format(new Date(), 'yyyyMMddHHmmss')}`,
      onProgress: (passed) => {
        const seconds = Math.floor(passed);
        if (!this.running || seconds === this.state.get().seconds) return;
        this.state.set({ ...this.state.get(), seconds });
        this.options.onProgress?.(seconds);
      },
    });
    await this.running.catch((error) => {
      this.running = undefined;
      this.state.set(nothing);
      throw error;
    });
  }

  /** Answers the clip; nothing when it is shorter than a second. Fails when the phone could not keep it. */
  async stop() {
    const { running } = this;
    if (!running) return;
    this.running = undefined;
    const ending = running.then((recorder) => recorder.stop());
    const clip = await ending.catch(() => undefined);
    const { isRecording, seconds: heard } = this.state.get();
    // The clip has been thrown away meanwhile, or the next one has begun.
    if (this.running || !isRecording) return;
    const seconds = Math.floor(clip?.seconds ?? 0);
    this.state.set(seconds ? { isRecording: false, seconds, clip } : nothing);
    // A phone may also refuse to end a clip that has hardly begun.
    if (heard) await ending;
    return this.state.get().clip;
  }

  /** Forgets the clip. A running recording is ended and thrown away. */
  reset() {
    const { running } = this;
    this.running = undefined;
    this.state.set(nothing);
    running?.then((recorder) => recorder.stop()).catch(() => {});
  }
}
