import { previews } from '#/framework/jim/kinds';
import { isGroup, type JIMMessage } from '#/framework/jim/packets';

/** What the list of chats shows of a message. */
export function getRecentContent(message: Pick<JIMMessage, 'msgType' | 'content' | 'extras'>) {
  const gist = previews[message.msgType]?.gist;
  return gist ? gist(message) : message.content;
}

/** What a chat is called, as far as one of its messages tells. Without a name it is called by its id. */
export function chatNameOf({ chatId = '', chatType, outgoing, from, extras }: JIMMessage): string {
  const isFromName = isGroup({ chatType }) ? from === 'system' : !outgoing;
  return (isFromName ? extras?.fromName : extras?.toName) || extras?.groupName || chatId;
}
