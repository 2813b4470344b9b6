import { isRecord } from '#/framework/core/values/record';
import { JIMMsgType } from '#/framework/jim/packets';
import type { JIMRecentChat } from '#/framework/jim/store/chats';

const others: Record<number, (content: unknown) => string> = {
  [JIMMsgType.IMAGE]: () => '[图片]',
  [JIMMsgType.VIDEO]: () => '[视频]',
  [JIMMsgType.VOICE]: (seconds) => `[语音]${seconds}"`,
  [JIMMsgType.LOCATION]: (place) => `[位置]${place}`,
  [JIMMsgType.WEBPAGE]: (title) => `[网页]${title}`,
};

/** What was said last in a chat, in a line. A text that was begun and not sent takes the place of the one before. */
export function lastWords({ msgType, content }: Pick<JIMRecentChat, 'msgType' | 'content'>, draft?: string) {
  if (draft && msgType === JIMMsgType.TEXT) return `[草稿]${draft}`;
  const words = content ?? '';
  return others[msgType]?.(words) ?? (isRecord(words) ? '[消息]' : String(words));
}
