import { tellOfMessage } from '#/framework/function/messageChannel';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMChatType, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

function words(message: JIMMessage) {
  const kind = JIMMessageUtils.getTextForMsgType(message.msgType);
  if (kind) return `你收到${kind}`;
  // A shared page has a title.
  return String((message.msgType === JIMMsgType.WEBPAGE ? JIMStore.getRecentContent(message) : message.content) ?? '');
}

/** One for each chat: the newest takes the place of the one before. */
export async function notify(message: JIMMessage, unreadCount: number) {
  const { chatId, chatType, extras: { fromName, toName } = {}, from } = message;
  const name = (chatType === JIMChatType.PublicChat && toName) || fromName || '聊天';
  await tellOfMessage({
    id: chatId,
    title: unreadCount ? `${name}(${unreadCount}条新消息)` : name,
    text: words(message),
    data: { from, fromName },
  });
}
