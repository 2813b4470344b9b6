import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { openChannel } from '#/framework/function/messageChannel';
import { FileTransfers } from '#/framework/jim/files/FileTransfers';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { firstPages, friend, group, nextPage, type Chat } from '#/framework/jim/link/offline';
import { Session } from '#/framework/jim/link/Session';
import { Inbox } from '#/framework/jim/messages/Inbox';
import { notify } from '#/framework/jim/messages/notify';
import { Outbox } from '#/framework/jim/messages/Outbox';
import { Sender } from '#/framework/jim/messages/Sender';
import {
  accepted, Command, JIMMsgStatus, JIMMsgType, JIMNotificationType, type AddressedMessage, type ChatAddress, type JIMMessage,
  type JIMPacket, type MessageStatus, type NewMessage,
} from '#/framework/jim/packets';
import { JIMCall } from '#/framework/jim/requests/JIMCall';
import { JIMGroup } from '#/framework/jim/requests/JIMGroup';
import { JIMStore } from '#/framework/jim/store/JIMStore';

/** The chat, as its screens and the app know it: the session, the messages that go and come, and their files. */
export class Service extends Session {
  readonly jimGroup = new JIMGroup();
  readonly jimCall = new JIMCall();

  /** Texts not sent yet, by chat. Any word may be the id of a chat: the record has only what is put into it. */
  chatTemp: Record<string, string> = Object.create(null);
  /** Whether a message that arrives is unread. The open talk sets this; while none is open, every message is unread. */
  isUnreadMessage?: (message: JIMMessage) => boolean;

  private readonly files = new FileTransfers((message) => this.sender.goOut(message), () => this.hasLine);
  private readonly outbox = new Outbox(
    (packet) => {
      if (this.hasLine) this.transport.send(packet);
      else this.jimReconnect.reconnect();
      return this.hasLine;
    },
    (msgId) => this.hasLine && JIMStore.updateMessageStatus(msgId, JIMMsgStatus.failed),
  );
  private readonly sender = new Sender(this.files, this.outbox, this.getUserXm);
  private readonly inbox = new Inbox(this);

  resendMessage = this.sender.resend;
  resendFile = this.sender.resend;
  isSendingMsgId = this.sender.isSending;
  downloadFile = this.files.downloadFile;
  isDownloadingMsgId = this.files.isDownloadingMsgId;
  getStoreFilePath = JIMFileHelper.getChatFilePath;
  updateMessageStatus = JIMStore.updateMessageStatus;

  getInstance = () => this;

  /** Sends a new message to the chat beside it, or to the receiver that it names. Answers whether it is stored. */
  sendMessage(message: AddressedMessage): Promise<boolean>;
  sendMessage(message: NewMessage, to: ChatAddress): Promise<boolean>;
  sendMessage(message: NewMessage & Partial<AddressedMessage>, to?: ChatAddress) {
    const { to: chatId = '', chatType, extras } = message;
    return this.sender.send(message, to ?? { chatId, chatType, chatName: extras?.toName });
  }

  /** Sends the file that lies at `filePath`. */
  async sendFile(file: NewMessage & { filePath?: string; chatType?: number }, chatId: string, chatName = '') {
    const { filePath, chatType, extras, ...message } = file;
    return !!filePath && this.sendMessage({ ...message, extras: { ...extras, filePath } }, { chatId, chatName, chatType });
  }

  /** Sends a text to a friend. `msgType` and `extras` make something else of it. */
  async sendText(content: any, chatId: string, chatName = '', msgType: number = JIMMsgType.TEXT, extras: object = {}) {
    if (content) void this.sendMessage({ msgType, content, extras }, { chatId, chatName });
  }

  /** Takes the server's answer to a message: it was accepted, with the time that all phones show, or refused. */
  didSend(msgId: string, msgStatus: MessageStatus, createTime?: number) {
    void JIMStore.updateMessageExtras(msgId, { msgStatus, ...(createTime && { createTime }) }, {});
    this.outbox.answered(msgId);
  }

  /** Stores a message in the chat to which it belongs. */
  saveMessage = (message: JIMMessage, msgStatus = message.msgStatus, isUnread = false, outgoing = false) =>
    JIMStore.saveMessage({ ...message, msgStatus, chatId: undefined }, isUnread, outgoing);

  /** Tells of an unread message while the member does not look at the app. */
  localNotification(message: JIMMessage, isUnread: boolean, isOutgoing: boolean, chatId: string, unreadCount: number) {
    const isNews = isUnread && !isOutgoing && this.appState === 'background';
    if (isNews) notify({ ...message, chatId }, unreadCount).catch(console.warn);
  }

  logout() {
    super.logout();
    this.chatTemp = Object.create(null);
  }

  /** Sends receipts and requests for pages. They may get lost: after the next login the server offers the same messages again. */
  tellServer(packet?: object) {
    if (packet) this.transport.send(packet);
  }

  protected resume() {
    if (this.hasLine) {
      void this.sender.sendWaiting();
      void this.files.fetchMissing();
    }
    // The phone now asks whether the app may notify. After a login the member is there to answer.
    void openChannel();
  }

  protected drop() {
    this.files.clear();
    this.outbox.clear();
  }

  protected receive({ command, data, msgId, code, createTime }: JIMPacket) {
    switch (command) {
      case Command.message:
        return void this.inbox.receive(data);
      case Command.ownCopy:
        return void this.inbox.receive(data, true);
      case Command.offlineIndex:
        return firstPages(data).forEach((page) => this.tellServer(page));
      case Command.offlineMessages:
        return this.receivePage(data);
      case Command.result:
        // The server says why it refuses a message: the receiver is no friend any more, or the group has ended.
        if (data?.message) hooks.showMessage(data.message, 'warn');
        return this.didSend(msgId!, code === accepted ? JIMMsgStatus.success : JIMMsgStatus.failed, createTime);
      case Command.heartbeat:
        return this.jimHeartbeat.didReceiveMessage();
      case Command.changed:
        if (data?.groupId) return deviceEvents.emit(JIMNotificationType.GroupMemberDidChanged);
        deviceEvents.emit('JIMContactChanged');
        return deviceEvents.emit('JIMUnreadApplyFriendChanged');
    }
  }

  /** Takes a page of what came while the member was away. Each page is of one chat. */
  private receivePage({ friends = {}, groups = {} }: Record<'friends' | 'groups', Record<string, JIMMessage[]>>) {
    const take = (chat: Chat, messages: JIMMessage[]) => {
      for (const message of messages) void this.inbox.receive(message);
      this.tellServer(nextPage(chat, messages));
    };
    for (const [id, messages] of Object.entries(friends ?? {}).slice(0, 1)) take(friend(id), messages);
    for (const [id, messages] of Object.entries(groups ?? {}).slice(0, 1)) take(group(id), messages);
  }
}

export const JIMService = new Service();
