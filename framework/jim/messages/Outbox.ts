import { deviceEvents } from '#/framework/core/emitter';
import type { JIMTransport } from '#/framework/jim/link/JIMTransport';
import { JIMNotificationType } from '#/framework/jim/packets';

/** In milliseconds: how long the server may take, and how long an answered message still counts as on its way. */
const patience = 40_000;
const afterglow = 2_500;

/**
 * What the server has not answered yet, in the order in which it was written. It goes out as soon as somebody is signed
 * in, and again after every new login: whether the last line took it along nobody knows, and the server takes it once.
 */
export class Outbox {
  private readonly unanswered = new Map<string, string>();
  /** One for each message. */
  private readonly timers = new Map<string, ReturnType<typeof setTimeout>>();

  constructor(
    private readonly transport: Pick<JIMTransport, 'send'>,
    private readonly giveUp: (msgId: string) => unknown,
  ) {}

  has = (msgId: string) => this.timers.has(msgId);

  add(msgId: string, packet: object) {
    const text = JSON.stringify(packet);
    // Written anew it comes behind the others.
    this.unanswered.delete(msgId);
    this.unanswered.set(msgId, text);
    this.time(msgId, patience, () => {
      this.unanswered.delete(msgId);
      this.giveUp(msgId);
    });
    deviceEvents.emit(JIMNotificationType.MessageIsUnderWay);
    this.transport.send(text);
  }

  sendAll() {
    for (const text of this.unanswered.values()) this.transport.send(text);
  }

  answered(msgId: string) {
    this.unanswered.delete(msgId);
    if (this.has(msgId)) this.time(msgId, afterglow);
  }

  forget(msgId: string) {
    clearTimeout(this.timers.get(msgId));
    this.timers.delete(msgId);
    this.unanswered.delete(msgId);
  }

  clear() {
    for (const msgId of this.timers.keys()) this.forget(msgId);
  }

  private time(msgId: string, milliseconds: number, end?: () => void) {
    clearTimeout(this.timers.get(msgId));
    const timer = setTimeout(() => {
      this.timers.delete(msgId);
      end?.();
    }, milliseconds);
    this.timers.set(msgId, timer);
  }
}
