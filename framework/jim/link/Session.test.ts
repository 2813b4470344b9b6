/*
 * Plays whole sessions of JIMService against a chat server whose part the fixture takes, from
 * login through silence and lost lines to logout. Each attempt to connect adds an entry to
 * `lines`, so their number tells how often the session has tried, and `line()` is the latest one,
 * which a test accepts, refuses or drops. The clock is faked. All tests share one JIMService,
 * which is why it is signed out before each.
 */
import { beforeEach, afterEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { UsUtils } from '#/framework/core/session';
import { JIMService } from '#/framework/jim/JIMService';
import { line, lines } from '#/framework/jim/line.fixture';
import { JIMStore } from '#/framework/jim/store/JIMStore';

vi.mock('#/platform/chatSocket', () => import('#/framework/jim/line.fixture'));
vi.mock('#/framework/runtime/navigation/navigation', () => ({ navigate: vi.fn(), isRoute: () => true }));
vi.mock('#/framework/core/request', async (original) => ({ ...(await original<object>()), request: async () => ({}) }));

/**
 * Hoisted, because the mock's factory runs before ordinary constants of this module are set.
 * JIMReconnect's listener takes the place of `change`, so calling it reports a network state.
 */
const network = vi.hoisted(() => ({ change: (_state: { isConnected: boolean }) => {} }));
vi.mock('#/platform/network', () => ({ network: { watch: (hear: typeof network.change) => (network.change = hear) } }));

const option = { host: 'http://app', token: 'mine', extra: '{}' };
/**
 * The login comes first: [2, 2] is signed in with a line, [2, -1] signed in without one.
 */
const status = () => [JIMService.loginStatus, JIMService.connectStatus];
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  uriconfig.jim = { server: 'im' };
  UsUtils.userInfo = { fuserid: 'u1' };
  network.change({ isConnected: true });
  JIMService.logout();
  // Emptied in place, since the fixture pushes into this same array.
  lines.length = 0;
});
afterEach(() => vi.useRealTimers());

it('signs in, tells it once, and has all in place by then', () => {
  const seen: any[] = [];
  const hearing = deviceEvents.on('JIMLoginStatusChanged', (event) => seen.push(event.status));
  JIMService.login(option, (ok, answer) => seen.push(ok, answer.token, JIMService.jimUserId, ...status()));
  line().accept();
  hearing.remove();
  expect(line().sent).toEqual([{ cmd: 1, ...option }]);
  // The status event brings 1 and 2, and the callback the rest: it runs last, when the id and both
  // statuses are set.
  expect(seen).toEqual([1, 2, true, 'chat', 'u1', 2, 2]);
});

it.each<[string, () => void]>([
  ['is refused', () => (line().open(), line().say({ command: 1, data: { code: 500, message: 'no' } }))],
  ['comes to nothing', () => line().drop()],
  ['gets no answer', () => (line().open(), vi.advanceTimersByTime(15_000))],
])('a login that %s says so once, and another may begin in the answer', (_, end) => {
  const answer = vi.fn((ok: boolean) => ok || lines.length > 1 || JIMService.login(option, answer));
  JIMService.login(option, answer);
  end();
  // A refused line must not report a `disconnect` as well once the callback has opened the next
  // one: that would end the new login.
  expect(answer.mock.calls).toEqual([[false, { code: -2, message: expect.anything() }]]);
  expect(lines[0].isClosed).toBe(true);
  line().accept();
  expect(answer).toHaveBeenCalledTimes(2);
  expect(status()).toEqual([2, 2]);
});

it.each<[string, () => void]>([
  ['does not answer', () => line().drop()],
  ['opens the line and lets nobody in', () => (line().open(), line().say({ command: 1, data: { code: 500 } }))],
])('tries six times in a row while the server %s, then waits for a reason', (_, refuse) => {
  JIMService.login(option);
  line().accept();
  line().drop();
  for (let times = 0; times < 20; times += 1) refuse();
  // The drop above opens the second line, and five refusals open the third to the seventh. The
  // sixth refusal meets the limit and sets the count back to 0; the other fourteen hit a closed
  // line.
  expect(lines).toHaveLength(1 + 6);
  network.change({ isConnected: false });
  network.change({ isConnected: true });
  expect(lines).toHaveLength(1 + 7);
  line().accept();
  expect(status()).toEqual([2, 2]);
});

it('the automatic login goes on until it succeeds, and tries nothing without a network', () => {
  network.change({ isConnected: false });
  JIMService.autoLogin(option);
  // The first attempt needs no network, only `reconnect` does. As the member already counts as
  // signed in, the drop below is no failed login.
  expect(JIMService.loginStatus).toBe(2);
  line().drop();
  expect(lines).toHaveLength(1);
  network.change({ isConnected: true });
  // A network that comes back during an attempt begins no second one.
  JIMService.autoLogin(option);
  network.change({ isConnected: false });
  network.change({ isConnected: true });
  expect(lines).toHaveLength(3);
  line().accept();
  expect(status()).toEqual([2, 2]);
});

it('a sign-in that has ended is not tried again', async () => {
  JIMService.login(option);
  line().accept();
  line().say({ command: 1, data: { code: 10008, message: '登录已失效' } });
  JIMService.sendText('hello', 'u2');
  // Long enough for two rounds of the half-minute timer, which does nothing once the login status
  // is no longer 2.
  await pass(60);
  expect(status()).toEqual([-1, -1]);
  expect(lines).toHaveLength(1);
});

it('a line without answers is replaced after fifty seconds, and after five when the app comes to the front', async () => {
  JIMService.login(option);
  line().accept();
  const beats = () => line().sent.filter(({ cmd }) => cmd === 13).length;
  await pass(30);
  line().say({ command: 13 });
  await pass(49);
  // Three beats before the answer and four after it. The next tick, fifty seconds after the
  // answer, brings the count to 4 and gives the line up.
  expect([lines.length, beats()]).toEqual([1, 7]);
  await pass(1);
  expect([lines.length, lines[0].isClosed]).toEqual([2, true]);
  line().accept();

  JIMService.manualSendHeart();
  line().say({ command: 13 });
  await pass(6);
  expect(lines).toHaveLength(2);
  JIMService.manualSendHeart();
  await pass(5);
  expect(lines).toHaveLength(3);
});

it('a line that falls silent without a network is lost, and what was written over it goes out by itself', async () => {
  UsUtils.userInfo = { fuserid: 'writer' };
  JIMService.login(option);
  line().accept();
  network.change({ isConnected: false });
  void JIMService.sendText('hello', 'u2');
  await pass(49);
  expect(status()).toEqual([2, 2]);
  await pass(1);
  // The dead line is closed although no other can be opened yet: `reconnect` returns early until
  // the network is back.
  expect([...status(), lines.length, line().isClosed]).toEqual([2, -1, 1, true]);
  network.change({ isConnected: true });
  line().accept();
  await pass(15);
  // The text was written a minute ago, but sent only 15 seconds ago: it still waits for its answer.
  expect(line().sent).toContainEqual(expect.objectContaining({ cmd: 11, content: 'hello' }));
  const stored = JIMStore.fetchChatData('u2');
  await pass(1);
  expect(await stored).toMatchObject([{ content: 'hello', msgStatus: 0 }]);
});

it('a new line does not suffer from what the last one has left unanswered', async () => {
  JIMService.login(option);
  line().accept();
  await pass(45);
  JIMService.manualSendHeart();
  line().drop();
  line().accept();
  // Four beats stay unanswered here, which a line survives. With the old count of 3 the first tick
  // would end it, and the old manual beat's timer would do so after five seconds.
  await pass(40);
  expect(lines).toHaveLength(2);
});

it('asks for a lost line every half minute, while the app is in front', async () => {
  JIMService.login(option);
  line().accept();
  const waitWithoutServer = async (seconds: number) => {
    const before = lines.length;
    for (let second = 0; second < seconds; second += 1) {
      // Each drop opens the next line at once, until six attempts are spent and the last line
      // stays closed.
      while (!line().isClosed) line().drop();
      await pass(1);
    }
    return lines.length - before;
  };
  expect(await waitWithoutServer(29)).toBe(6);
  JIMService.appState = 'background';
  expect(await waitWithoutServer(60)).toBe(0);
  // Set directly, so the watcher of the app's state doesn't run: it is the timer's tick at 90
  // seconds that asks for the line.
  JIMService.appState = 'active';
  await pass(30);
  line().accept();
  expect(status()).toEqual([2, 2]);
});

it('another login ends the session before, and keeps what is being written', async () => {
  JIMService.login(option);
  line().accept();
  JIMService.chatTemp.u2 = 'half a';
  JIMService.login(option);
  line().accept();
  expect(JIMService.chatTemp).toEqual({ u2: 'half a' });
  expect(lines.filter(({ isClosed }) => !isClosed)).toEqual([line()]);
  JIMService.logout();
  expect(JIMService.chatTemp).toEqual({});
});
