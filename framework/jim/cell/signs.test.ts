/*
 * Checks how the direction, type and status of a message decide its sign, and how its file name
 * tells whether it was sent from this phone. Each case builds a small message through one helper
 * and passes it to the functions of signs.ts.
 */
import { expect, it } from 'vitest';
import { hasFile, isFromHere, signOf } from '#/framework/jim/cell/signs';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMMsgStatus, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';

const { TEXT, IMAGE } = JIMMsgType;
const { failed, sending, success, downloading, notDownload } = JIMMsgStatus;

/**
 * The cast lets the cases leave out fields of JIMMessage.
 */
const message = (outgoing: boolean, msgType: number, msgStatus: number, extras = {}) =>
  ({ msgId: 'm1', from: 'u1', to: 'u2', chatType: 2, createTime: 1, outgoing, msgType, msgStatus, extras }) as JIMMessage;

it.each([
  ['an own text on its way', message(true, TEXT, sending), 'busy'],
  ['an own text that did not go out', message(true, TEXT, failed), 'failed'],
  ['an own text that is there', message(true, TEXT, success), undefined],
  ['a received text, whatever is stored of it', message(false, TEXT, failed), undefined],
  ['a picture that is being fetched', message(false, IMAGE, downloading), 'busy'],
  ['a picture that waits at the server', message(false, IMAGE, notDownload), 'waiting'],
])('%s has its sign', (_what, given, sign) => expect(signOf(given)).toBe(sign));

it('knows what the member has sent from another phone: that is fetched, and not sent again', () => {
  const url = 'key-of-the-file';
  // The name comes from the same function, type and url that isFromHere compares, so the two
  // match. The status is `failed` because `success` alone would make hasFile true.
  const elsewhere = message(true, IMAGE, failed, { url, fileName: JIMFileHelper.getReceivedName(IMAGE, url) });
  expect([isFromHere(elsewhere), hasFile(elsewhere)]).toEqual([false, false]);
  const here = message(true, IMAGE, failed, { url, fileName: 'photo.jpg' });
  expect([isFromHere(here), hasFile(here)]).toEqual([true, true]);
});
