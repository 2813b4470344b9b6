import { tellOfMessage } from '#/framework/function/messageChannel';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { isGroup, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';

function words(message: JIMMessage) {
  const file = JIMMessageUtils.getTextForMsgType(message.msgType);
  if (file) return `你收到${file}`;
  // A place is announced by its address, which is the message's content.
  return String((message.msgType === JIMMsgType.LOCATION ? message.content : JIMStore.getRecentContent(message)) ?? '');
}

/** Shows a notification. Each chat has one: the newest takes the place of the one before. */
export async function notify(message: JIMMessage, unreadCount: number) {
  const { chatId, extras: { fromName, toName } = {}, from } = message;
  const name = (isGroup(message) && toName) || fromName || '聊天';
  await tellOfMessage({
    id: chatId,
    title: unreadCount ? `${name}(${unreadCount}条新消息)` : name,
    text: words(message),
    data: { from, fromName },
  });
}
