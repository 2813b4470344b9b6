/** One timer for all count-downs of the same pace. The twenty in a list then change together. */
const paces = new Map<number, { ticks: Set<() => void>; timer: ReturnType<typeof setInterval> }>();

/** Runs `tick` at that pace until the returned function is called. */
function repeat(tick: () => void, interval: number) {
  if (!paces.has(interval)) {
    const ticks = new Set<() => void>();
    paces.set(interval, { ticks, timer: setInterval(() => ticks.forEach((other) => other()), interval) });
  }
  const { ticks, timer } = paces.get(interval)!;
  ticks.add(tick);
  return () => {
    ticks.delete(tick);
    if (ticks.size || paces.get(interval)?.timer !== timer) return;
    clearInterval(timer);
    paces.delete(interval);
  };
}

/** Counts down to a moment, not by ticks: a phone that slept meanwhile is not late. */
export class CountDown {
  stop = () => {};

  /** `tick` gets the seconds that are left, after every interval, and 0 at the end. */
  constructor(private readonly tick: (seconds: number) => void) {}

  start(seconds: number, interval = 1000) {
    this.stop();
    if (!(seconds > 0)) return;
    const end = Date.now() + seconds * 1000;
    const count = () => {
      // A tick may come a little early, but the end may not.
      const left = Math.max(Math.ceil((end - Date.now()) / interval - 0.1), 0);
      if (!left) this.stop();
      this.tick((left * interval) / 1000);
    };
    this.stop = repeat(count, interval);
  }
}
