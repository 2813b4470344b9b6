import { afterEach, expect, it, vi } from 'vitest';
import { hasFile, isFromHere, signOf } from '#/framework/jim/cell/signs';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMMsgStatus, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';

vi.mock('#/framework/runtime/navigation/navigation', () => ({}));

const { TEXT, IMAGE } = JIMMsgType;
const { failed, sending, success, downloading, notDownload } = JIMMsgStatus;

const message = (outgoing: boolean, msgType: number, msgStatus: number, extras = {}) =>
  ({ msgId: 'm1', from: 'u1', to: 'u2', chatType: 2, createTime: 1, outgoing, msgType, msgStatus, extras }) as JIMMessage;

afterEach(() => void vi.restoreAllMocks());

it.each([
  ['an own text on its way', message(true, TEXT, sending), 'busy', 'busy'],
  ['an own text that did not go out', message(true, TEXT, failed), 'failed', 'failed'],
  ['an own text that is there', message(true, TEXT, success), undefined, undefined],
  ['a received text, whatever is stored of it', message(false, TEXT, failed), undefined, undefined],
  ['a picture that is being fetched', message(false, IMAGE, downloading), 'busy', 'failed'],
  ['a picture that waits at the server', message(false, IMAGE, notDownload), 'waiting', 'waiting'],
])('%s has its sign, and another one after a new start', (_what, given, underWay, afterStart) => {
  const isFetched = vi.spyOn(JIMService, 'isDownloadingMsgId').mockReturnValue(true);
  expect(signOf(given)).toBe(underWay);
  isFetched.mockReturnValue(false);
  expect(signOf(given)).toBe(afterStart);
});

it('knows what the member has sent from another phone: that is fetched, and not sent again', () => {
  const url = 'key-of-the-file';
  const elsewhere = message(true, IMAGE, failed, { url, fileName: JIMFileHelper.getReceivedName(IMAGE, url) });
  expect([isFromHere(elsewhere), hasFile(elsewhere)]).toEqual([false, false]);
  const here = message(true, IMAGE, failed, { url, fileName: 'photo.jpg' });
  expect([isFromHere(here), hasFile(here)]).toEqual([true, true]);
});
