import { DateFunc, type Time } from '#/framework/core/values/DateFunc';
import type { Collection } from '../Collection';

/** In seconds. Timers cannot wait for weeks. */
const day = 86_400;

/**
 * Loads a data set anew when the time of its next row runs out, whether that row is drawn or not. For each end the server
 * is asked once, however wrong the phone's clock may be.
 */
export class Ends {
  private timer?: ReturnType<typeof setTimeout>;
  private listening: { remove(): void }[];
  /** When the server was asked last. What had ended by then has been answered. */
  private asked?: Time;

  constructor(
    private readonly dataSet: Collection,
    private readonly endOf: (row: any) => Time,
  ) {
    this.listening = ['afterload', 'loaderror'].map((event) => dataSet.on(event, this.look));
  }

  private look = () => {
    clearTimeout(this.timer);
    const now = DateFunc.now();
    const isNew = (end: Time) => !!end && (!this.asked || DateFunc.secondsBetween(this.asked, end) > 0);
    const ends = this.dataSet.data.map((row) => this.endOf(row)).filter(isNew);
    if (!ends.length) return;
    const next = Math.min(...ends.map((end) => DateFunc.secondsBetween(now, end)));
    if (next > 0) {
      this.timer = setTimeout(this.look, Math.min(next, day) * 1000);
      return;
    }
    this.asked = now;
    // What is being edited stays. Other rows may end later.
    if (this.dataSet.getDirty()) this.look();
    else void this.dataSet.refresh();
  };

  stop() {
    clearTimeout(this.timer);
    for (const event of this.listening) event.remove();
  }
}
