import { deviceEvents } from '#/framework/core/emitter';
import { JIMNotificationType } from '#/framework/jim/packets';

/** Takes one file after the other, in the order of asking. What belongs to a message waits or runs once. */
export class TransferQueue<Job> {
  private readonly jobs = new Map<string, Job>();
  private running = new AbortController();

  constructor(private readonly transfer: (job: Job, signal: AbortSignal) => Promise<void>) {}

  has = (msgId: string) => this.jobs.has(msgId);

  /** Answers whether it is new here. */
  add(msgId: string, job: Job) {
    if (this.has(msgId)) return false;
    this.jobs.set(msgId, job);
    deviceEvents.emit(JIMNotificationType.MessageIsUnderWay);
    if (this.jobs.size === 1) this.next();
    return true;
  }

  /** The transfer under way ends, too. */
  clear() {
    this.jobs.clear();
    this.running.abort();
  }

  private async next() {
    const [first] = this.jobs;
    if (!first) return;
    const { signal } = (this.running = new AbortController());
    await this.transfer(first[1], signal).catch(console.warn);
    if (signal.aborted) return;
    this.jobs.delete(first[0]);
    this.next();
  }
}
