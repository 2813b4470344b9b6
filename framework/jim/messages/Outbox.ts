import { groupNumber, type JIMMessage } from '#/framework/jim/packets';
import { whenOverdue } from '#/platform/whenOverdue';

/** How long the server may take to answer a message, in milliseconds. A dead line is noticed sooner. */
const patience = 60_000;

/** The message as it travels: without what only the phone keeps of it. */
function packetOf({ _id, chatId: _chatId, outgoing: _outgoing, msgStatus: _msgStatus, groupId, ...packet }: JIMMessage) {
  return groupId == null ? packet : { ...packet, groupId: groupNumber(groupId) };
}

/**
 * Sends stored messages over the line. A message that gets lost, or finds no line, goes out again after the next login. The
 * server takes each message only once.
 */
export class Outbox {
  /** The messages without an answer, each with a function that ends the waiting. */
  private readonly waiting = new Map<string, () => void>();

  constructor(
    /** Sends a packet. Answers whether there is a line for it. */
    private readonly send: (packet: object) => boolean,
    private readonly giveUp: (msgId: string) => unknown,
  ) {}

  add(message: JIMMessage) {
    const { msgId } = message;
    if (!this.send(packetOf(message))) return;
    // A message that is sent again has the whole time for its answer again.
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
