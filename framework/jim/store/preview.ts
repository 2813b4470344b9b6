import { recordIn } from '#/framework/core/values/record';
import { isGroup, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';

/** The title of a shared page, which arrives as a record or as its text. */
function titleOf(page: any) {
  const record = recordIn(page);
  return (record ? record.title : page) || '未知';
}

/** What the list of chats shows of a message. */
export function getRecentContent({ msgType, content, extras }: Pick<JIMMessage, 'msgType' | 'content' | 'extras'>) {
  if (msgType === JIMMsgType.LOCATION) return extras?.name;
  if (msgType === JIMMsgType.VOICE) return extras?.duration;
  if (msgType === JIMMsgType.WEBPAGE) return titleOf(content);
  return content;
}

/** What a chat is called, as far as one of its messages tells. Without a name it is called by its id. */
export function chatNameOf({ chatId = '', chatType, outgoing, from, extras }: JIMMessage): string {
  const isFromName = isGroup({ chatType }) ? from === 'system' : !outgoing;
  return (isFromName ? extras?.fromName : extras?.toName) || extras?.groupName || chatId;
}
