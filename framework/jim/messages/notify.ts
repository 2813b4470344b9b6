import { t } from '#/framework/core/i18n';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMChatType, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { notifications } from '#/platform/notifications';

const channel = 'message';
let opening: Promise<void> | undefined;

/** Phones ask the member whether they may show anything. */
export const openChannel = () =>
  (opening ??= notifications
    .createChannel({
      id: channel,
      name: t('MessageCenter_pushChannelName'),
      description: t('MessageCenter_pushChannelDescription'),
    })
    .catch(console.warn));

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
  await openChannel();
  await notifications.show({
    channel,
    id: chatId,
    title: unreadCount ? `${name}(${unreadCount}条新消息)` : name,
    text: words(message),
    data: { from, fromName },
  });
}
