import { Store } from '#/framework/runtime/overlays/store';
import { sound, type Sound } from '#/platform/sound';

interface PlaybackState {
  /** False also while something else has paused the sound: after a call it goes on by itself, otherwise by `play`. */
  isPlaying: boolean;
  /** In seconds, as `duration` is. */
  position: number;
  duration: number;
}

const nothing: PlaybackState = { isPlaying: false, position: 0, duration: 0 };

/** One sound and how far it has played. Another one takes its place. */
export class Playback {
  readonly state = new Store(nothing);
  private sound?: Sound;
  private clock?: ReturnType<typeof setInterval>;
  /** Marks the sound that is being loaded. An earlier one that arrives later is dropped, even if it is the same file. */
  private wanted?: object;

  constructor(private onEnd?: (success: boolean) => void) {}

  /** Fails when it cannot be played. */
  async load(path: string) {
    this.release();
    const wanted = (this.wanted = {});
    const loaded = await sound.load(path);
    if (this.wanted !== wanted) return loaded.release();
    this.sound = loaded;
    this.change({ duration: Math.max(loaded.duration, 1) });
  }

  play() {
    if (!this.sound || this.state.get().isPlaying) return;
    this.change({ isPlaying: true });
    this.stopClock();
    this.clock = setInterval(() => {
      const { currentTime: position, isPlaying } = this.sound!;
      this.change({ position, isPlaying });
    }, 100);
    this.sound.play((success) => {
      this.stopClock();
      this.change({ isPlaying: false, position: 0 });
      this.onEnd?.(success);
    });
  }

  pause() {
    this.stopClock();
    this.sound?.pause();
    this.change({ isPlaying: false });
  }

  toggle() {
    if (this.state.get().isPlaying) this.pause();
    else this.play();
  }

  seek(position: number) {
    this.sound?.seek(position);
    this.change({ position });
  }

  release() {
    this.stopClock();
    this.sound?.release();
    this.sound = undefined;
    this.wanted = undefined;
    this.state.set(nothing);
  }

  private stopClock() {
    clearInterval(this.clock);
  }

  private change(change: Partial<PlaybackState>) {
    this.state.set({ ...this.state.get(), ...change });
  }
}
