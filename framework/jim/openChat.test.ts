import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AppConfig, uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { acceptToken, forgetSignIn, UsUtils } from '#/framework/core/session';
import { IMFunc } from '#/framework/function/imService';
import { JIMService } from '#/framework/jim/JIMService';
import { line, lines } from '#/framework/jim/line.fixture';
import openChat from '#/framework/jim/openChat';
import { JIMCall } from '#/framework/jim/requests/JIMCall';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

vi.mock('#/platform/chatSocket', () => import('#/framework/jim/line.fixture'));
vi.mock('#/framework/runtime/navigation/navigation', () => ({ getCurrentRoute: () => undefined, navigate: () => {} }));
vi.mock('#/framework/core/request', async (original) => ({ ...(await original<object>()), request: async () => ({}) }));

/** Signs in as the app does: first comes the token, then the member's record. */
function signIn(token: string, userInfo?: object) {
  void acceptToken(token);
  if (!userInfo) return;
  // The record must be in place before the event: `join` asks for the member's id as soon as the
  // event fires, and returns without one.
  UsUtils.userInfo = userInfo;
  deviceEvents.emit(signInEvent);
}

/** Waits until anna's text has gone out: it is stored first. */
const takes = (line: (typeof lines)[number], content: string) =>
  vi.waitFor(() => expect(line.sent).toContainEqual(expect.objectContaining({ cmd: 11, from: 'anna', to: 'bea', content })));

beforeAll(async () => {
  Object.assign(uriconfig, { jim: { server: 'im' }, url: 'http://app', projectName: 'pelv/1' });
  AppConfig.loginScreen = { routeName: 'login' };
  signIn('anna', { fuserid: 'anna' });
  // `openChat` sends an early text on if its `from` is the member signed in by then, so anna signs
  // in first.
  IMFunc.sendText('在吗？', 'bea');
  openChat();
  line().accept();
  // The text was written while the chat's code was still loading.
  await takes(line(), '在吗？');
});
beforeEach(() => {
  // Signing out comes before the emptying, so that a line still open from the last test closes and
  // does not count in the next.
  forgetSignIn();
  lines.length = 0;
});

it('begins when the member is known, with his sign-in', async () => {
  signIn('anna');
  // With a token and no record the sign-in event has not fired, so no line is opened.
  expect(lines).toEqual([]);
  signIn('anna', { fuserid: 'anna' });
  line().accept();
  expect(line().sent).toEqual([{ cmd: 1, host: 'http://app', token: 'anna', extra: '{"platform": "5.0", "pn": "pelv/1"}' }]);
  IMFunc.sendText('你好', 'bea', '');
  await takes(line(), '你好');
});

it('tells a friend how a call stands', async () => {
  signIn('anna', { fuserid: 'anna' });
  line().accept();
  await new JIMCall().timeoutVideoCall({ chatId: 'bea', chatName: '' });
  await takes(line(), '视频通话超时未接通');
  // 29 is `VideoCallTypeTimeout`. The wait above has seen the text go out, so the packet is there
  // to be read.
  expect(line().sent.at(-1)).toMatchObject({ msgType: 29 });
});

it('goes on trying when the first line is lost', () => {
  signIn('anna', { fuserid: 'anna' });
  line().drop();
  line().accept();
  // Two lines, the lost one and its successor, and status 2, `JIMConnected`. Nothing is awaited,
  // so the second line must open at once.
  expect([lines.length, JIMService.connectStatus]).toEqual([2, 2]);
});

it.each<[string, () => void]>([
  ['signs out or closes the account', forgetSignIn],
  ['has run out of time', () => hooks.signInRequired()],
  ['makes room for somebody else', () => signIn('bea')],
])('ends when the member %s', (_, leave) => {
  signIn('anna', { fuserid: 'anna' });
  line().accept();
  leave();
  expect([line().isClosed, JIMService.loginStatus]).toEqual([true, 0]);
  // Still one line: unlike a lost line, a line that was left is not replaced. Bea has a token but
  // no record yet, so she opens none either.
  expect(lines).toHaveLength(1);
});

it.each([
  ['the same member goes on with', 'anna', { bea: '还没写完' }],
  ['somebody else sees nothing of', 'carl', {}],
])('after a sign-in that has ended %s what was being written', (_, next, drafts) => {
  signIn('anna', { fuserid: 'anna' });
  JIMService.chatTemp.bea = '还没写完';
  hooks.signInRequired();
  // The token differs from the first one in both rows: drafts go by the member's id, not by the
  // token.
  signIn('again', { fuserid: next });
  expect(JIMService.chatTemp).toEqual(drafts);
});
