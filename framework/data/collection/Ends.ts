import { HttpError } from '#/framework/core/http';
import { DateFunc, type Time } from '#/framework/core/values/DateFunc';
import type { Collection } from '../Collection';

/** The longest wait of a timer, in seconds: timers cannot wait for weeks. */
const day = 86_400;
/** Seconds until a lost question is asked again: a phone that has just woken up has no network yet. */
const patience = 10;

/**
 * Loads a data set anew when the time of its next row runs out, whether that row is drawn or not. For each end the server
 * is asked once, however wrong the phone's clock may be.
 */
export class Ends {
  private timer?: ReturnType<typeof setTimeout>;
  private listening: { remove(): void }[];
  /** When the server was last asked. Rows that had ended by then need no further question. */
  private asked?: Time;
  private answered?: Time;

  constructor(
    private readonly dataSet: Collection,
    private readonly endOf: (row: any) => Time,
  ) {
    this.listening = [dataSet.on('afterload', this.hear), dataSet.on('loaderror', this.fail)];
  }

  private hear = () => {
    this.answered = this.asked;
    this.look();
  };

  private fail = (error: unknown) => {
    if (!(error instanceof HttpError && error.isLost)) return this.look();
    this.asked = this.answered;
    this.wait(patience);
  };

  private wait(seconds: number) {
    clearTimeout(this.timer);
    this.timer = setTimeout(this.look, Math.min(seconds, day) * 1000);
  }

  private look = () => {
    clearTimeout(this.timer);
    const now = DateFunc.now();
    const isNew = (end: Time) => !!end && (!this.asked || DateFunc.secondsBetween(this.asked, end) > 0);
    const ends = this.dataSet.data.map((row) => this.endOf(row)).filter(isNew);
    if (!ends.length) return;
    const next = Math.min(...ends.map((end) => DateFunc.secondsBetween(now, end)));
    if (next > 0) return this.wait(next);
    this.asked = now;
    // Rows that are being edited stay. The timer goes on, for rows that end later.
    if (this.dataSet.getDirty()) this.hear();
    else void this.dataSet.refresh({ isRepeated: true });
  };

  stop() {
    clearTimeout(this.timer);
    for (const event of this.listening) event.remove();
  }
}
