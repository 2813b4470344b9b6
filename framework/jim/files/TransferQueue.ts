/** Transfers one file after the other, in the order of asking. The file of a message is in the queue only once. */
export class TransferQueue<Job> {
  private readonly jobs = new Map<string, Job>();
  private running = new AbortController();

  constructor(private readonly transfer: (job: Job, signal: AbortSignal) => Promise<void>) {}

  has = (msgId: string) => this.jobs.has(msgId);

  /** Answers whether the job is new: one whose message is in the queue already is not added. */
  add(msgId: string, job: Job) {
    if (this.has(msgId)) return false;
    this.jobs.set(msgId, job);
    if (this.jobs.size === 1) this.next();
    return true;
  }

  /** Empties the queue, and ends the transfer under way. */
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
