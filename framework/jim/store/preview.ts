import { previews } from '#/framework/jim/kinds';
import { isGroup, type JIMMessage } from '#/framework/jim/packets';

/** What the list of chats shows of a message. */
export function getRecentContent(message: Pick<JIMMessage, 'msgType' | 'content' | 'extras'>) {
  const gist = previews[message.msgType]?.gist;
  return gist ? gist(message) : (message.content ?? '[消息]');
}

/** The name of a chat, as one of its messages tells it. Without a name this is the chat's id. */
export function chatNameOf({ chatId = '', chatType, outgoing, from, extras }: JIMMessage): string {
  const isFromName = isGroup({ chatType }) ? from === 'system' : !outgoing;
  return (isFromName ? extras?.fromName : extras?.toName) || extras?.groupName || chatId;
}
