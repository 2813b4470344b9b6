/*
 * Checks, row by row, the two texts made from one message: its line in the list of chats and its
 * notification.
 */
import { expect, test } from 'vitest';
import { notify } from '#/framework/jim/messages/notify';
import { JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { lastWords } from '#/framework/jim/recent/lastWords';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { standIns } from '#/platform/standIns';

const newerPhones = 99;

test.each([
  [{ msgType: JIMMsgType.TEXT, content: '在吗' }, '在吗', '在吗'],
  [{ msgType: JIMMsgType.VOICE, content: '语音5.mp4', extras: { duration: 5 } }, '[语音]5"', '你收到一条语音'],
  [{ msgType: JIMMsgType.MUSIC, content: '歌.mp3' }, '歌.mp3', '你收到一条音乐'],
  [{ msgType: JIMMsgType.LOCATION, content: '健康路1号', extras: { name: '公园' } }, '[位置]公园', '健康路1号'],
  [{ msgType: JIMMsgType.WEBPAGE, content: '{"title":"茶"}' }, '[网页]茶', '茶'],
  [{ msgType: newerPhones, content: '新年好' }, '新年好', '新年好'],
  [{ msgType: newerPhones, content: undefined }, '[消息]', '[消息]'],
])('of %o the list says %s, and a notification %s', async (given, line, text) => {
  const { msgType } = given;
  // The voice row shows why both are tested: the list takes the 5 from `extras`, the notification
  // leaves it out.
  expect(lastWords({ msgType, content: JIMStore.getRecentContent(given) })).toBe(line);
  await notify({ chatId: 'u2', from: 'u2', ...given } as JIMMessage, 1);
  expect(standIns.calls.at(-1)).toMatchObject({ name: 'notifications.show', arguments: [{ text }] });
});
