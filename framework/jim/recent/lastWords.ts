import { previews } from '#/framework/jim/kinds';
import { JIMMsgType } from '#/framework/jim/packets';
import type { JIMRecentChat } from '#/framework/jim/store/chats';

/** The last message of a chat, in one line. If it is a text, a draft takes its place. */
export function lastWords({ msgType, content }: Pick<JIMRecentChat, 'msgType' | 'content'>, draft?: string) {
  if (draft && msgType === JIMMsgType.TEXT) return `[草稿]${draft}`;
  // Phones can have lists from before messages were made sound on arrival.
  if (content && typeof content === 'object') return '[消息]';
  const words = content ?? '';
  return previews[msgType]?.line(words) ?? String(words);
}
