import { Store } from '#/framework/runtime/overlays/store';

/** A spinner, a text alone, a check mark, a cross, or a box with a button to confirm. */
export const HUDMode = {
  indicator: 'indicator',
  text: 'text',
  success: 'success',
  fail: 'failed',
  alert: 'alert',
} as const;

type HudTitle = string | { title?: string; message?: string };

export interface Showing {
  title?: HudTitle;
  mode?: string;
  /** Seconds until it closes by itself; with 0 or less it stays. */
  delay: number;
}

const second = 1000;

/** What one HUD shows, for how long, and what follows. */
export class HudState {
  readonly showing = new Store<Showing | undefined>(undefined);
  private callback?: () => void;
  private closing?: ReturnType<typeof setTimeout>;
  private counting?: ReturnType<typeof setTimeout>;
  private justShown = false;
  private held?: Showing;

  /** Replaces what is shown; but of two calls in the same moment the first one counts. */
  show = (title?: HudTitle, mode?: string, delay = -1, callback?: () => void) => {
    if (this.justShown) return;
    this.justShown = true;
    queueMicrotask(() => (this.justShown = false));
    this.stopTimers();
    this.callback = callback;
    this.showing.set({ title, mode, delay });
    if (delay <= 0) return;
    this.closing = setTimeout(() => this.dismiss(true), delay * second);
    if (mode === HUDMode.alert) this.startAlertTimer(delay);
  };

  dismiss = (runCallback = false) => {
    const { callback } = this;
    this.justShown = false;
    this.stopTimers();
    this.callback = undefined;
    this.showing.set(this.held);
    // The callback comes last, since it may show the next HUD.
    if (runCallback) callback?.();
  };

  /** Shows a busy sign until the returned function is called, whatever others show and dismiss meanwhile. */
  hold = (title: HudTitle) => {
    const held = { title, delay: -1 };
    this.held = held;
    this.dismiss();
    return () => {
      if (this.held === held) this.held = undefined;
      if (this.showing.get() === held) this.dismiss();
    };
  };

  /** Progress is not drawn; callers may report it all the same. */
  setProgress = (_value: number) => {};

  /** Runs when the owner has gone: no timer and no callback follows. */
  dispose() {
    this.stopTimers();
    this.callback = undefined;
  }

  private startAlertTimer(seconds: number) {
    if (seconds <= 1) return;
    this.counting = setTimeout(() => {
      this.showing.set({ ...this.showing.get()!, delay: seconds - 1 });
      this.startAlertTimer(seconds - 1);
    }, second);
  }

  private stopTimers() {
    clearTimeout(this.closing);
    clearTimeout(this.counting);
  }
}
