import type { JIMTransport } from '#/framework/jim/link/JIMTransport';
import { Command } from '#/framework/jim/packets';

/** The time between two beats, and the time for the answer to a manual one, in milliseconds. */
const rhythm = 10_000;
const patience = 5_000;

/** Proves that the line still carries answers. After four beats without one it is dead. */
export class JIMHeartbeat {
  /** Beats since the last answer. */
  private sendCount = -1;
  private intervalSend?: ReturnType<typeof setInterval>;
  private manualTimeout?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly transport: Pick<JIMTransport, 'send'>,
    private readonly isDead: () => void,
  ) {}

  /** Begins anew with a new line: beats that the last one has not answered don't count. */
  start() {
    this.stop();
    this.sendCount = -1;
    this.intervalSend = setInterval(() => {
      this.sendCount += 1;
      if (this.sendCount > 3) this.fail();
      else this.beat();
    }, rhythm);
  }

  stop() {
    clearInterval(this.intervalSend);
    clearTimeout(this.manualTimeout);
  }

  /** Sends a beat that must be answered at once. The line may be gone after the app was away. */
  manualSend() {
    clearTimeout(this.manualTimeout);
    this.manualTimeout = setTimeout(() => this.fail(), patience);
    this.beat();
  }

  didReceiveMessage() {
    this.sendCount = -1;
    clearTimeout(this.manualTimeout);
  }

  private beat() {
    this.transport.send({ cmd: Command.heartbeat, hbbyte: 1 });
  }

  private fail() {
    this.stop();
    this.isDead();
  }
}
