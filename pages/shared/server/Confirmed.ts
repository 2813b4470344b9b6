/**
 * A value that people change and the server keeps: an amount in the cart, a favourite. A change shows at once and goes
 * back to what the server has confirmed last when it is refused. Changes never overtake each other: while one is on its
 * way, only the newest of the others waits.
 */
export class Confirmed<Value> {
  /** What people see. */
  shown: Value;
  private isSending = false;

  constructor(
    private confirmed: Value,
    private readonly send: (next: Value, confirmed: Value) => Promise<unknown>,
    private readonly changed = () => {},
  ) {
    this.shown = confirmed;
  }

  /** Takes over the value that the server has told anew, unless a change is on its way. */
  confirm(value: Value) {
    if (!this.isSending) this.shown = this.confirmed = value;
  }

  async set(value: Value) {
    this.shown = value;
    this.changed();
    if (this.isSending) return;
    this.isSending = true;
    try {
      while (this.shown !== this.confirmed) {
        const next = this.shown;
        await this.send(next, this.confirmed);
        this.confirmed = next;
      }
    } catch {
      // The message bar has told why.
      this.shown = this.confirmed;
    }
    this.isSending = false;
    this.changed();
  }
}
