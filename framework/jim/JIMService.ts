import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { OrgFunc } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';
import { openChannel } from '#/framework/function/messageChannel';
import { FileTransfers } from '#/framework/jim/files/FileTransfers';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { firstPages, friend, group, nextPage, type Chat } from '#/framework/jim/link/offline';
import { Session } from '#/framework/jim/link/Session';
import { Inbox } from '#/framework/jim/messages/Inbox';
import { Outbox } from '#/framework/jim/messages/Outbox';
import {
  accepted, Command, groupNumber, JIMChatType, JIMMsgStatus, JIMMsgType, JIMNotificationType, type JIMMessage,
  type JIMPacket, type MessageStatus,
} from '#/framework/jim/packets';
import { JIMCall } from '#/framework/jim/requests/JIMCall';
import { JIMGroup } from '#/framework/jim/requests/JIMGroup';
import { JIMStore } from '#/framework/jim/store/JIMStore';

/** A message as far as its writer knows it. */
export type Draft = Pick<JIMMessage, 'to' | 'chatType' | 'msgType'> & Partial<JIMMessage>;

/** The chat, as its screens and the app know it: the session, the messages that go and come, and their files. */
export class Service extends Session {
  readonly jimGroup = new JIMGroup();
  readonly jimCall = new JIMCall();

  /** Texts not sent yet, by chat. */
  chatTemp: Record<string, string> = {};
  /** The open chat tells what nobody has seen yet. Without one that is everything. */
  isUnreadMessage?: (message: JIMMessage) => boolean;

  private readonly files = new FileTransfers(this);
  private readonly outbox = new Outbox(this.transport, (msgId) => JIMStore.updateMessageStatus(msgId, JIMMsgStatus.failed));
  private readonly inbox = new Inbox(this);

  downloadFile = this.files.downloadFile;
  isDownloadingMsgId = this.files.isDownloadingMsgId;
  /** What is stored as being sent and is not on its way any more has failed. */
  isSendingMsgId = (msgId: string) => this.outbox.has(msgId) || this.files.isSending(msgId);

  constructor() {
    super();
    // What the member takes back before it has gone out stays here.
    deviceEvents.on(JIMNotificationType.MessageDidChanged, ({ type, content }) => {
      if (type === 'delete') this.outbox.forget(content._id);
    });
  }

  /** Keeps the message and sends it, now or as soon as there is a line. */
  sendMessage(message: Draft) {
    message.createTime ??= JIMMessageUtils.getCreateTime();
    message.msgId ??= guid();
    message.cmd ??= Command.message;
    message.from = OrgFunc.userId();
    void JIMStore.saveMessage({ ...(message as JIMMessage), msgStatus: JIMMsgStatus.sending }, false, true);
    this.post(message as JIMMessage);
    return true;
  }

  /** To a friend. */
  async sendText(content: any, to: string, toName?: string, msgType: number = JIMMsgType.TEXT, extras: object = {}) {
    if (!content) return;
    const names = { fromName: this.getUserXm(), ...(toName && { toName }) };
    this.sendMessage({ chatType: JIMChatType.PrivateChat, content, to, msgType, extras: { ...extras, ...names } });
  }

  /** Once more, and as of now. */
  async resendMessage(stored: JIMMessage) {
    const message = { ...stored, createTime: JIMMessageUtils.getCreateTime() };
    const { msgId, createTime, msgType, extras } = message;
    // Before it goes out: the answer may come at once.
    await JIMStore.updateMessageExtras(msgId, { createTime, msgStatus: JIMMsgStatus.sending }, {});
    if (JIMMessageUtils.isFileMsgType(msgType) && !extras?.url) await this.files.resendFile(message);
    else this.post(message);
  }

  /** The server has answered: it has the message, or does not want it. */
  didSend(msgId: string, msgStatus: MessageStatus) {
    void JIMStore.updateMessageStatus(msgId, msgStatus);
    this.outbox.answered(msgId);
  }

  /** Receipts and questions. Whoever comes back later gives them anew. */
  tellServer(packet?: object) {
    if (packet) this.transport.send(packet);
  }

  protected resume() {
    this.outbox.sendAll();
    // Later nobody would see the phone's question.
    void openChannel();
  }

  protected drop() {
    this.files.clear();
    this.outbox.clear();
    this.chatTemp = {};
    deviceEvents.emit(JIMNotificationType.MessageIsUnderWay);
  }

  protected receive({ command, data, msgId, code }: JIMPacket) {
    switch (command) {
      case Command.message:
        return void this.inbox.receive(data);
      case Command.ownCopy:
        return void this.inbox.receive(data, 'ownCopy');
      case Command.offlineIndex:
        return firstPages(data).forEach((page) => this.tellServer(page));
      case Command.offlineMessages:
        return this.receivePage(data);
      case Command.result:
        // A friend has gone, or the group: sent once more it would be refused again.
        if (data?.message) hooks.showMessage(data.message, 'warn');
        return this.didSend(msgId!, code === accepted ? JIMMsgStatus.success : JIMMsgStatus.failed);
      case Command.heartbeat:
        return this.jimHeartbeat.didReceiveMessage();
      case Command.friendRequest:
        deviceEvents.emit('JIMContactChanged');
        return deviceEvents.emit('JIMUnreadApplyFriendChanged');
    }
  }

  /** A page is of one chat. */
  private receivePage({ friends = {}, groups = {} }: Record<'friends' | 'groups', Record<string, JIMMessage[]>>) {
    const take = (chat: Chat, messages: JIMMessage[]) => {
      for (const message of messages) void this.inbox.receive(message, 'offline');
      this.tellServer(nextPage(chat, messages));
    };
    for (const [id, messages] of Object.entries(friends ?? {}).slice(0, 1)) take(friend(id), messages);
    for (const [id, messages] of Object.entries(groups ?? {}).slice(0, 1)) take(group(id), messages);
  }

  private post(message: JIMMessage) {
    // The next one to sign in would send it as his own.
    if (!message.from || message.from !== OrgFunc.userId()) return;
    const { _id, chatId: _chatId, outgoing: _outgoing, msgStatus: _msgStatus, groupId, ...packet } = message;
    this.outbox.add(packet.msgId, groupId == null ? packet : { ...packet, groupId: groupNumber(groupId) });
    if (!this.transport.isReady) this.jimReconnect.reconnect();
  }
}

export const JIMService = new Service();
