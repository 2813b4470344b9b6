import { deviceEvents } from '#/framework/core/emitter';
import { OrgFunc } from '#/framework/core/session';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { isFile, JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import type { Service } from '#/framework/jim/JIMService';
import { callScreens } from '#/framework/jim/kinds';
import { receipt } from '#/framework/jim/link/offline';
import { tellsOfMembers } from '#/framework/jim/messages/groupLines';
import { GroupMessageType, isGroup, JIMMsgStatus, JIMNotificationType, type JIMMessage } from '#/framework/jim/packets';
import { readMessage } from '#/framework/jim/readMessage';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { chatIdOf } from '#/framework/jim/store/messages';
import { isRoute, navigate } from '#/framework/runtime/navigation/navigation';
import { files } from '#/platform/files';

/** Files below this size are fetched at once, in bytes. */
const smallFile = 2 * 1024 * 1024;
/** How long a call rings, in milliseconds. */
const ringing = 60_000;

/** Whether a file comes with the message: the card of a task has none. */
const bringsFile = (message: JIMMessage) => isFile(message) && !!message.extras && message.extras.type !== 'task';

/** Copies the file of an own message that another tab of the same browser has sent. Answers whether it was there. */
async function copySent({ extras: sent }: JIMMessage, { chatId, extras }: JIMMessage) {
  const [from, to] = [sent, extras].map((file) => JIMFileHelper.getChatFilePath(chatId!, file!.fileName));
  const isThere = (await files.size(from).catch(() => -1)) === sent!.fileSize;
  return isThere && files.copy(from, to).then(() => true, () => false);
}

/** Stores the messages that arrive, and tells the server that it need not keep them any longer. */
export class Inbox {
  constructor(private readonly chat: Service) {}

  /** `isOwn`: the member has written it on another device, or in another tab. */
  async receive(arrived: JIMMessage, isOwn = false) {
    const given = readMessage(arrived);
    const { msgId, from } = given;
    if (!msgId) return; // An odd packet: without its number no message can be kept.
    if (isOwn) return void (await this.keep(given, isOwn));
    // The server sends what is written into a group to its writer as well.
    const isEcho = isGroup(given) && from === OrgFunc.userId();
    if (isEcho) this.chat.didSend(msgId, JIMMsgStatus.success, given.createTime);
    else if ((await this.keep(given)) === 'failed') return;
    this.chat.tellServer(receipt(given));
  }

  private async keep(given: JIMMessage, isOwn = false) {
    const message: JIMMessage = { ...this.readable(given), outgoing: isOwn };
    message.chatId = chatIdOf(message);
    const { isMeCreate, groupOwnerId } = message.extras ?? {};
    // News of a new or ended group is not unread for the member who has founded or ended it.
    const isOwnNews = tellsOfMembers(message) && (isMeCreate || groupOwnerId === OrgFunc.userId());
    const isUnread = !isOwn && !isOwnNews && (this.chat.isUnreadMessage?.(message) ?? true);
    const isMissing = bringsFile(message) && !(isOwn && (await copySent(given, message)));
    const comesByItself = isMissing && message.extras!.fileSize < smallFile;
    const { downloading, notDownload, success } = JIMMsgStatus;
    message.msgStatus = comesByItself ? downloading : isMissing ? notDownload : success;
    const saved = await JIMStore.saveMessage(message, isUnread);
    if (saved !== 'new') return saved;

    const { from, extras } = given;
    if (extras && 'fromPhoto' in extras) void JIMStore.savePhoto(from, extras.fromPhoto);
    if (tellsOfMembers(message)) deviceEvents.emit(JIMNotificationType.GroupMemberDidChanged);
    if (comesByItself) this.chat.downloadFile(message, true);
    if (callScreens[message.msgType] && JIMMessageUtils.getCreateTime() - message.createTime <= ringing) this.answerCall(message);
    if (isUnread) void this.announce(message);
    return saved;
  }

  /** Puts the server's news of a group into words, and gives files names of our own. */
  private readable(message: JIMMessage): JIMMessage {
    const { msgType, extras } = message;
    if (bringsFile(message)) {
      return { ...message, extras: { ...extras, fileName: JIMFileHelper.getReceivedName(msgType, String(extras!.url)) } };
    }
    const isNews = isGroup(message) || msgType === GroupMessageType.GroupMessageTypeKickMember;
    return isNews ? this.chat.jimGroup.didReceiveMessage(message, OrgFunc.userId()) : message;
  }

  /** Tells the member of a message, also of one that has waited for the line. */
  private async announce(message: JIMMessage) {
    const unreadCount = await JIMStore.getUnreadCount(message.chatId!);
    if (unreadCount !== undefined) this.chat.localNotification(message, true, false, message.chatId!, unreadCount);
  }

  private answerCall({ msgType, msgId, from: chatId, extras: { fromName: chatName, channelId } = {} }: JIMMessage) {
    const screen = callScreens[msgType];
    if (!screen || !isRoute(screen)) return;
    this.chat.jimCall.getRtcToken(channelId, ({ success, message: token }) => {
      if (success) navigate(screen, { chatId, chatName, token, channelId, msgId, isOutgoing: false });
    });
  }
}
