import { whenOverdue } from '#/framework/core/whenOverdue';
import { groupNumber, type JIMMessage } from '#/framework/jim/packets';

/** How long the server may take, in milliseconds. A line that is dead is noticed sooner. */
const patience = 60_000;

/** The message as it travels: without what only the phone keeps of it. */
function packetOf({ _id, chatId: _chatId, outgoing: _outgoing, msgStatus: _msgStatus, groupId, ...packet }: JIMMessage) {
  return groupId == null ? packet : { ...packet, groupId: groupNumber(groupId) };
}

/**
 * Hands stored messages to the line. What that does not take along, or takes and loses, still lies in the store and goes out
 * after the next login: the server takes it once.
 */
export class Outbox {
  /** How to end the waiting, for each message that has no answer yet. */
  private readonly waiting = new Map<string, () => void>();

  constructor(
    /** Answers whether there is a line to send it over. */
    private readonly send: (packet: object) => boolean,
    private readonly giveUp: (msgId: string) => unknown,
  ) {}

  add(message: JIMMessage) {
    const { msgId } = message;
    if (!this.send(packetOf(message))) return;
    // Sent over a new line it has its whole time anew.
    this.answered(msgId);
    const end = () => {
      this.waiting.delete(msgId);
      this.giveUp(msgId);
    };
    this.waiting.set(msgId, whenOverdue(patience, end));
  }

  answered(msgId: string) {
    this.waiting.get(msgId)?.();
    this.waiting.delete(msgId);
  }

  clear() {
    for (const msgId of this.waiting.keys()) this.answered(msgId);
  }
}
