/** Counts down to a moment, not by ticks: a phone that slept meanwhile is not late. */
export class CountDown {
  private timer?: ReturnType<typeof setInterval>;

  /** Hears after every interval how many seconds are left; 0 is the last it hears. */
  constructor(private readonly tick: (seconds: number) => void) {}

  start(seconds: number, interval = 1000) {
    this.stop();
    if (!(seconds > 0)) return;
    const end = Date.now() + seconds * 1000;
    this.timer = setInterval(() => {
      const left = Math.max(Math.round((end - Date.now()) / interval), 0);
      if (!left) this.stop();
      this.tick((left * interval) / 1000);
    }, interval);
  }

  stop() {
    clearInterval(this.timer);
  }
}
