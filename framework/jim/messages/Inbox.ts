import type { Service } from '#/framework/jim/JIMService';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { receipt } from '#/framework/jim/link/offline';
import { GroupMessageType, JIMChatType, JIMMsgStatus, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { isRoute, navigate } from '#/framework/runtime/navigation/navigation';

/** Smaller files come by themselves, in bytes. */
const smallFile = 2 * 1024 * 1024;
/** A call rings that long, in milliseconds. */
const ringing = 60_000;

const callScreens: Record<number, string> = {
  [JIMMsgType.VIDEOCALL]: 'JoinChannelVideo',
  [JIMMsgType.AUDIOCALL]: 'JoinChannelAudio',
};

/** Live, from the time before the login, or written by the member on another device. */
export type Origin = 'live' | 'offline' | 'ownCopy';

const isFile = ({ msgType, extras }: JIMMessage) =>
  JIMMessageUtils.isFileMsgType(msgType) && !!extras && extras.type !== 'task';

/** Takes what arrives. The server may forget a message once the phone has it. */
export class Inbox {
  constructor(private readonly chat: Service) {}

  async receive(given: JIMMessage, origin: Origin = 'live') {
    const { msgId, from, chatType } = given;
    if (origin === 'ownCopy') return void (await this.keep(given, origin));
    // Whoever writes into a group hears it from the server, too.
    const isEcho = chatType === JIMChatType.PublicChat && from === this.chat.getUser();
    if (isEcho) this.chat.didSend(msgId, JIMMsgStatus.success);
    else if ((await this.keep(given, origin)) === 'failed') return;
    this.chat.tellServer(receipt(given));
  }

  private async keep(given: JIMMessage, origin: Origin) {
    const message = { ...this.readable(given) };
    if (message.groupId != null) message.groupId = String(message.groupId);
    const isOwn = origin === 'ownCopy';
    const isUnread = !isOwn && !message.extras?.isMeCreate && (this.chat.isUnreadMessage?.(message) ?? true);
    const comesByItself = isFile(message) && message.extras!.fileSize < smallFile;
    const { downloading, notDownload, success } = JIMMsgStatus;
    const status = comesByItself ? downloading : isFile(message) ? notDownload : success;
    const saved = await this.chat.saveMessage(message, status, isUnread, isOwn);
    if (saved !== 'new') return saved;

    if (comesByItself) this.chat.downloadFile(message, true);
    if (message.msgType in callScreens && Date.now() - message.createTime <= ringing) this.answerCall(message);
    if (origin === 'live') this.announce(message, isUnread);
    return saved;
  }

  /** With the server's news of a group in words, and files under names of our own. */
  private readable(message: JIMMessage): JIMMessage {
    const { chatType, msgType, extras } = message;
    if (isFile(message)) {
      return { ...message, extras: { ...extras, fileName: JIMFileHelper.getReceivedName(msgType, String(extras!.url)) } };
    }
    const isNews = chatType === JIMChatType.PublicChat || msgType === GroupMessageType.GroupMessageTypeKickMember;
    return isNews ? this.chat.jimGroup.didReceiveMessage(message, this.chat.getUser()) : message;
  }

  private announce(message: JIMMessage, isUnread: boolean) {
    JIMStore.getUnreadCount(message.chatId!, ({ success, unreadCount = 0 }) => {
      if (success) this.chat.localNotification(message, isUnread, false, message.chatId!, unreadCount);
    });
  }

  private answerCall({ msgType, msgId, from: chatId, extras: { fromName: chatName, channelId } = {} }: JIMMessage) {
    this.chat.jimCall.getRtcToken(channelId, ({ success, message: token }) => {
      const screen = callScreens[msgType];
      if (success && isRoute(screen)) navigate(screen, { chatId, chatName, token, channelId, msgId, isOutgoing: false });
    });
  }
}
