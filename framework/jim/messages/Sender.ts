import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { OrgFunc } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';
import type { FileTransfers } from '#/framework/jim/files/FileTransfers';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { isFile, JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import type { Outbox } from '#/framework/jim/messages/Outbox';
import {
  Command, isGroup, JIMChatType, JIMMsgStatus, JIMNotificationType, type ChatAddress, type JIMMessage, type NewMessage,
} from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

/** How long a message may wait for a line, in milliseconds. */
const longest = 24 * 3600_000;

function tellNoRoom(reason?: unknown) {
  if (reason) console.warn('send file copy failed', reason);
  hooks.showMessage('手机存储空间不足，消息未发送', 'error');
}

/** Sends whatever the member writes: texts, places, calls and files, new ones and those that he sends once more. */
export class Sender {
  /** The messages that are stored as on their way, be it that they wait for a line. */
  private readonly sending = new Set<string>();

  constructor(
    private readonly files: Pick<FileTransfers, 'uploadFile'>,
    private readonly outbox: Pick<Outbox, 'add'>,
    /** The member's name, which goes along with his messages. */
    private readonly ownName: () => string | undefined,
  ) {
    // Screens hear of a new message at the same moment, and may ask at once.
    deviceEvents.on(JIMNotificationType.MessageDidChanged, ({ content: { _id, msgStatus } }) => {
      if (msgStatus === JIMMsgStatus.sending) this.sending.add(_id);
      else if (msgStatus != null) this.sending.delete(_id);
    });
  }

  isSending = (msgId: string) => this.sending.has(msgId);

  /**
   * Stores a new message in its chat and sends it. Answers whether it is stored. A message that cannot be stored is not sent:
   * its writer would not see it in the chat. He is told instead.
   */
  send = async (given: NewMessage, to: ChatAddress) => {
    const written = isFile(given) ? await JIMFileHelper.takeFile(given, to.chatId).catch(tellNoRoom) : given;
    if (!written) return false;
    const message = this.address(written, to);
    const isStored = (await JIMStore.saveMessage(message, false, true)) !== 'failed';
    if (isStored) this.goOut(message);
    else if (message.from && message.from === OrgFunc.userId()) {
      tellNoRoom();
      if (isFile(message)) await JIMFileHelper.removeFile(to.chatId, message.extras!.fileName);
    }
    return isStored;
  };

  /** Runs after each login. Messages without an answer go out again; those that have waited for too long have failed. */
  sendWaiting = async () => {
    // What was written before this line has its time from the phone's clock, which may be days behind the server's.
    const now = Math.min(Date.now(), JIMMessageUtils.getCreateTime());
    for (const message of await JIMStore.fetchAll({ outgoing: true, msgStatus: JIMMsgStatus.sending })) {
      this.sending.add(message.msgId);
      if (now - message.createTime < longest) this.goOut(message);
      else void JIMStore.updateMessageStatus(message.msgId, JIMMsgStatus.failed);
    }
  };

  /** Sends a stored message once more, as of now. */
  resend = async (stored: JIMMessage) => {
    const news = { createTime: JIMMessageUtils.getCreateTime(), msgStatus: JIMMsgStatus.sending };
    if (await JIMStore.updateMessageExtras(stored.msgId, news, {})) this.goOut({ ...stored, ...news });
  };

  /** Brings a stored message on its way: its file first, if the server does not have it yet, and then itself. */
  goOut = (message: JIMMessage) => {
    // A message of somebody else would go out under the name of whoever is signed in now.
    if (!message.from || message.from !== OrgFunc.userId()) return;
    if (isFile(message) && !message.extras?.url) this.files.uploadFile(message);
    else this.outbox.add(message);
  };

  private address({ msgId = guid(), msgType, content, extras }: NewMessage, to: ChatAddress): JIMMessage {
    const { chatId, chatName, chatType = JIMChatType.PrivateChat } = to;
    return {
      msgId, cmd: Command.message, from: OrgFunc.userId(), to: String(chatId), chatType,
      ...(isGroup(to) && { groupId: String(chatId) }),
      msgType, content, extras: { ...extras, fromName: this.ownName(), toName: chatName },
      createTime: JIMMessageUtils.getCreateTime(), msgStatus: JIMMsgStatus.sending,
    };
  }
}
