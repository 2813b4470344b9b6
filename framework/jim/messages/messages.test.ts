/*
 * Runs the chat service from login to store, with the test playing the server: line().say delivers
 * a packet, and sent() and texts() show what went out. Before each test a fresh member logs in and
 * the line is accepted. The clock is fake, so whatever waits for a timer stands still until pass()
 * moves it. Packets are told apart by number, among them 11 for a message, 12 for the answer to
 * one and 22 for a receipt. In the store, msgStatus 0 means on its way, 1 done, -1 failed, 2
 * downloading and 3 not downloaded.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { UsUtils } from '#/framework/core/session';
import { JIMService } from '#/framework/jim/JIMService';
import { line, lines } from '#/framework/jim/line.fixture';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { standIns } from '#/platform/standIns';

vi.mock('#/platform/chatSocket', () => import('#/framework/jim/line.fixture'));
vi.mock('#/framework/runtime/navigation/navigation', () => ({ navigate: vi.fn(), isRoute: () => true }));
// Only request is replaced; the rest of the module stays real. Its message, 'rtc', is the token
// that the call test expects to reach the screen.
vi.mock('#/framework/core/request', async (original) => ({
  ...(await original<object>()),
  request: async () => ({ success: true, message: 'rtc' }),
}));

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
/**
 * Looks through the packets of all lines since the test began, while texts() sees the current line
 * alone.
 */
const sent = (cmd: number) => lines.flatMap((each) => each.sent).filter((packet) => packet.cmd === cmd);
/**
 * The first second lets pending writes finish. The read is started but not awaited until the clock
 * has moved again, because a timer inside it could not fire while the test waits.
 */
const stored = async (chatId: string) => {
  await pass(1);
  const read = JIMStore.fetchChatData(chatId, null, 1, 50) as Promise<any[]>;
  await pass(0.1);
  return read;
};
const unread = async (chatId: string) => {
  await pass(1);
  const read = JIMStore.getUnreadCount(chatId);
  await pass(0.1);
  return read;
};

let count = 0;
/**
 * msgId and id differ on purpose: the store goes by msgId, while receipts and page requests name
 * the server's id. The counter also numbers the members, so it has gaps but never repeats.
 */
const fromFriend = (more: object = {}) => {
  const msgId = `m${(count += 1)}`;
  return { msgId, id: `s${count}`, from: 'u2', to: 'u1', chatType: 2, msgType: 0, content: msgId, createTime: Date.now(), ...more };
};

beforeEach(async () => {
  // The fake clock must be in place before the login, or pass() could not move the timers that the
  // login starts.
  vi.useFakeTimers();
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  uriconfig.jim = { server: 'im', mainUrl: 'http://im', fileMainUrl: 'http://im', upload: '/up', download: '/down' };
  // Each test has a member of its own, and so an empty store.
  UsUtils.userInfo = { fuserid: `u1-${(count += 1)}`, fusername: '张三' };
  // Emptied in place, since the fixture holds the same array and an imported binding cannot be
  // assigned.
  lines.length = 0;
  standIns.reset();
  vi.mocked(navigate).mockClear();
  JIMService.isUnreadMessage = undefined;
  JIMService.appState = undefined;
  JIMService.login({ host: 'http://app', token: 'mine' });
  line().accept();
  await pass(1);
});
afterEach(() => {
  JIMService.logout();
  vi.useRealTimers();
});

/** The texts that have gone out over the line. */
const texts = () => line().sent.flatMap(({ cmd, content }) => (cmd === 11 ? content : []));
/**
 * The texts are not awaited one by one, so they set out at the same moment and still have to keep
 * their order.
 */
const write = async (...texts: string[]) => {
  for (const text of texts) void JIMService.sendText(text, 'u2', '李四');
  await pass(1);
};
const login = async (userId?: string) => {
  line().accept(userId);
  await pass(1);
};

it('what is written without a line goes out with the next login, in its order, and again until it is answered', async () => {
  line().drop();
  await write('one', 'two');
  line().open();
  // An open line is not enough: nothing may go out before the server has accepted the login.
  expect(texts()).toEqual([]);
  await login();
  expect(texts()).toEqual(['one', 'two']);
  const [{ msgId: one, createTime }, { msgId: two }] = sent(11);
  // The server gives a late message a new time.
  line().say({ command: 12, msgId: one, code: 10000, createTime: createTime + 9000 });
  await pass(1);
  line().drop();
  await login();
  expect(texts()).toEqual(['two']);
  line().say({ command: 12, msgId: two, code: 403 });
  // The newest message comes first. With nine seconds added, 'one' now stands before 'two',
  // although it was written earlier.
  expect(await stored('u2')).toMatchObject([
    { content: 'one', msgStatus: 1, outgoing: true, createTime: createTime + 9000 }, { content: 'two', msgStatus: -1 },
  ]);
  // The list of chats follows the server's time too, so its entry shows 'one' as the latest
  // message.
  expect(await JIMStore.fetRecentData()).toMatchObject([{ content: 'one', msgStatus: 1, saveTime: createTime + 9000 }]);
  expect(sent(11)[0]).toMatchObject({ from: UsUtils.userInfo!.fuserid, to: 'u2', extras: { fromName: '张三', toName: '李四' } });
});

// A message that finds no line is not kept by the Outbox. It waits in the store alone, where
// sendWaiting looks after a login, so removing it there is enough to hold it back.
it.each<[string, (msgId: string) => unknown]>([
  ['deletes', (msgId) => JIMStore.removeMessage('u2', msgId)],
  ['clears away', () => JIMStore.removeAll('u2')],
])('what its writer %s before it is out stays here', async (_, remove) => {
  line().drop();
  await write('gone');
  void remove((await stored('u2'))[0]!.msgId);
  await write('wanted');
  await login();
  expect(texts()).toEqual(['wanted']);
});

it('a message goes out over its writer\'s own line alone, within a day', async () => {
  line().drop();
  await write('mine');
  // The chat's sign-in screen tries another account.
  JIMService.login({ user: 'bea', password: 'x' });
  // The session still names the owner while the line belongs to bea, so the comparison of from
  // with the session's user cannot hold these texts back. They must stay here all the same.
  await login('bea');
  await write('also mine');
  expect(texts()).toEqual([]);
  const owner = UsUtils.userInfo;
  // What is written while nobody is signed in must not go out under the name of the next member,
  // so bea's login right after it has to send nothing.
  UsUtils.userInfo = undefined;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await write('from nobody');
  UsUtils.userInfo = { fuserid: 'bea' };
  JIMService.login({ host: 'http://app', token: 'bea' });
  await login();
  expect(texts()).toEqual([]);

  UsUtils.userInfo = owner;
  JIMService.login({ host: 'http://app', token: 'mine' });
  await login();
  expect(texts()).toEqual(['mine', 'also mine']);
  // With the seconds spent before, both texts are now older than 24 hours. sendWaiting sends only
  // what is younger, and marks the rest as failed.
  await pass(24 * 3600);
  JIMService.login({ host: 'http://app', token: 'mine' });
  await login();
  expect(texts()).toEqual([]);
  expect((await stored('u2')).map(({ msgStatus }) => msgStatus)).toEqual([-1, -1]);
});

it('what was written before the first line goes out though the phone is days behind', async () => {
  line().drop();
  await write('early');
  // The server's clock is 72 hours ahead, which would make the text look three days old and thus
  // failed. sendWaiting takes the earlier of both clocks, by which it is about a second old.
  line().accept(undefined, Date.now() + 72 * 3600_000);
  await pass(1);
  expect(texts()).toEqual(['early']);
});

it('a message without an answer has failed after a minute; sent once more it is as of now, and stays delivered', async () => {
  await write('hello');
  const [{ msgId }] = sent(11);
  const status = async () => (await stored('u2'))[0]!.msgStatus;
  // The beats keep the line alive, so that only the missing answer can end the waiting. By the
  // first check 1 + 50 + 1.1 seconds have gone, which is within the 60; nine more and the second
  // inside stored() exceed them.
  for (let beats = 0; beats < 5; beats += 1) {
    await pass(10);
    line().say({ command: 13 });
  }
  expect(await status()).toBe(0);
  await pass(9);
  const [failed] = await stored('u2');
  expect([failed!.msgStatus, lines.length]).toEqual([-1, 1]);

  // The second round sends a message that is already delivered. It becomes pending again, and its
  // answer has to settle it again.
  for (let times = 0; times < 2; times += 1) {
    void JIMService.resendMessage(failed!);
    await pass(1);
    line().say({ command: 12, msgId, code: 10000 });
  }
  // Longer than the minute an answer may take: a timer left over from any of the sendings would
  // turn the message into a failed one here.
  await pass(70);
  const [delivered] = await stored('u2');
  expect(delivered).toMatchObject({ msgId, msgStatus: 1 });
  expect(delivered!.createTime).toBeGreaterThan(failed!.createTime);
  expect(sent(11).at(-1)).not.toHaveProperty('msgStatus');
});

it('the receipt goes out when a message is stored; one that comes again gets its receipt and nothing else', async () => {
  const message = fromFriend();
  line().say({ command: 11, data: message });
  // Storing is asynchronous, so right after the arrival there is no receipt yet. Sent any earlier,
  // it could let the server drop a message that the phone then fails to store.
  expect(sent(22)).toEqual([]);
  await pass(1);
  line().say({ command: 11, data: message });
  await pass(1);
  expect(sent(22)).toEqual(Array(2).fill({ cmd: 22, msgId: message.id, fromUserId: 'u2' }));
  expect(await stored('u2')).toHaveLength(1);
  expect(await unread('u2')).toBe(1);
});

it('takes a message that names its receiver, and knows that it is on its way until it has its answer', async () => {
  const heard: boolean[] = [];
  // Asks from within the event, as a screen would, so the Sender must have noted the message by
  // then.
  const listening = deviceEvents.on('MessageDidChanged', ({ content }) => heard.push(JIMService.isSendingMsgId(content._id)));
  line().drop();
  void JIMService.sendMessage({ msgId: 'one', msgType: 0, content: 'to a friend', to: 'u2', extras: { toName: '李四' } });
  void JIMService.sendMessage({ msgId: 'two', msgType: 0, content: 'to all', to: '7', chatType: 1 });
  await pass(1);
  expect(heard).toEqual([true, true]);
  await login();
  expect(sent(11)).toMatchObject([{ to: 'u2', chatType: 2, extras: { toName: '李四' } }, { to: '7', chatType: 1, groupId: 7 }]);
  line().say({ command: 12, msgId: 'one', code: 10000 });
  // How a call went is not stored as a message, and so never has an answer there.
  void JIMService.sendMessage({ msgId: 'three', msgType: 13, to: 'u2', extras: { preMsgId: 'call', update: {} } });
  await pass(1);
  listening.remove();
  expect(['one', 'two', 'three'].map(JIMService.isSendingMsgId)).toEqual([false, true, false]);
});

it('knows groups, their news and its own messages among them', async () => {
  void JIMService.sendMessage({ msgType: 0, content: 'mine' }, { chatId: '7', chatName: '康友群', chatType: 1 });
  await pass(1);
  const [mine] = sent(11);
  expect(mine.groupId).toBe(7);
  const inGroup = { to: '7', groupId: 7, chatType: 1 };
  // The echo carries the msgId of the sent message. It counts as its answer and gets a receipt,
  // but is not stored a second time.
  line().say({ command: 11, data: { ...mine, id: 'echo' } });
  line().say({ command: 11, data: fromFriend({ ...inGroup, createTime: Date.now() + 1 }) });
  const removal = { msgType: 103, from: 'system', createTime: Date.now() + 2, content: '{"groupId":7,"kickUserName":"李四"}' };
  line().say({ command: 11, data: fromFriend(removal) });
  await pass(1);
  expect((await stored('7')).map(({ content, msgStatus }) => [content, msgStatus])).toEqual([
    ['你被"李四"移出群聊', 1], [expect.stringMatching(/^m\d+$/), 1], ['mine', 1],
  ]);
  // The receipt for the removal goes to 'system', from whom the packet came, though its line is
  // stored in group 7.
  expect(sent(22).map(({ groupId, fromUserId }) => groupId ?? fromUserId).sort()).toEqual([7, 7, 'system']);
});

it('fetches what came meanwhile, chat by chat and page by page', async () => {
  line().say({ command: 23, data: { friends: ['u2', 'u3'], groups: ['7'] } });
  const first = { cmd: 19, minId: '', count: 10 };
  expect(sent(19)).toEqual([{ ...first, fromUserId: 'u2' }, { ...first, fromUserId: 'u3' }, { ...first, groupId: 7 }]);
  const page = Array.from({ length: 10 }, () => fromFriend());
  line().say({ command: 20, data: { friends: { u2: page } } });
  // A page of ten is full, so the next one is requested from the id of its last message, at once
  // and without waiting for the store.
  expect(sent(19).at(-1)).toEqual({ ...first, minId: page[9].id, fromUserId: 'u2' });
  line().say({ command: 20, data: { friends: { u2: [fromFriend()] } } });
  await pass(1);
  // Three first pages and one further page: the single message that came last is less than ten and
  // ends the asking.
  expect(sent(19)).toHaveLength(4);
  expect([(await stored('u2')).length, await unread('u2'), sent(22).length]).toEqual([11, 11, 11]);
});

it('counts what friends write, whatever they say of themselves, and goes on after odd packets', async () => {
  const own = UsUtils.userInfo!.fuserid;
  for (const packet of [{ command: 20 }, { command: 23, data: { friends: 7 } }, { command: 11, data: {} }]) line().say(packet);
  // The extras claim that the member founded a group, but a plain text is no news of members, so
  // it still counts as unread.
  line().say({ command: 11, data: fromFriend({ extras: { isMeCreate: true, groupOwnerId: own } }) });
  expect(await unread('u2')).toBe(1);
  const inGroup = { from: '7', to: '7', groupId: 7, chatType: 1 };
  line().say({ command: 11, data: fromFriend({ ...inGroup, msgType: 104, content: JSON.stringify({ groupOwnerId: own }) }) });
  expect(await unread('7')).toBe(0);
  expect((await JIMStore.fetRecentData())!.map(({ _id }) => _id).sort()).toEqual(['7', 'u2']);
});

it('counts what the open chat has not shown, and never what the member wrote elsewhere', async () => {
  JIMService.isUnreadMessage = ({ from }) => from !== 'u2';
  line().say({ command: 11, data: fromFriend() });
  line().say({ command: 11, data: fromFriend({ from: 'u3' }) });
  line().say({ command: 24, data: fromFriend({ from: UsUtils.userInfo!.fuserid, to: 'u4' }) });
  await pass(1);
  expect([await unread('u2'), await unread('u3'), await unread('u4')]).toEqual([0, 1, 0]);
  expect(await stored('u4')).toMatchObject([{ outgoing: true }]);
  // Three messages came, but the member's own one, written elsewhere, is stored without a receipt.
  expect(sent(22)).toHaveLength(2);
});

it('each message brings the face of its writer', async () => {
  // A null photo is not the same as a missing one: the key is there, so the stored face is
  // cleared.
  for (const fromPhoto of ['a.png;1;p/a.png;image/png', null]) {
    line().say({ command: 11, data: fromFriend({ extras: { fromPhoto } }) });
    await pass(1);
    expect(await JIMStore.getPhotoModel('u2')).toMatchObject({ photo: fromPhoto ?? '' });
  }
});

// The limit is 2 * 1024 * 1024 = 2097152 bytes, and only files below it are fetched by themselves.
// An unknown size fails that comparison too. The last two bring no file, so they are complete on
// arrival.
it.each<[string, Record<string, any> | undefined, number]>([
  ['small', { fileSize: 2097151, url: 'k' }, 2],
  ['big', { fileSize: 2097152, url: 'k' }, 3],
  ['of unknown size', { url: 'k' }, 3],
  ['a task card', { type: 'task', fileSize: 1 }, 1],
  ['without any data', undefined, 1],
])('a picture that is %s', async (_, extras, msgStatus) => {
  // Replaced so that no download changes the status before it is checked.
  const fetching = vi.spyOn(JIMService, 'downloadFile').mockResolvedValue();
  line().say({ command: 11, data: fromFriend({ msgType: 1, extras: extras && { ...extras, fileName: '../a.exe' } }) });
  await pass(1);
  const [message] = await stored('u2');
  expect(message.msgStatus).toBe(msgStatus);
  // The sender's '../a.exe' must not become a path on the phone; the name is made anew from the
  // type and the url.
  if (extras?.url) expect(message.extras.fileName).toMatch(/^\w{32}\.jpg$/);
  expect(fetching.mock.calls.map(([{ chatId }]) => chatId)).toEqual(msgStatus === 2 ? ['u2'] : []);
  fetching.mockRestore();
});

// A call rings for 60 seconds, so one that is 59 old still opens the screen and one of 61 does
// not.
it.each([[59, 1], [61, 0]])('a call that rings for %i seconds', async (age, times) => {
  const extras = { channelId: 'c', fromName: '李四' };
  line().say({ command: 11, data: fromFriend({ msgType: 11, extras, createTime: Date.now() - age * 1000 }) });
  await pass(0.5);
  expect(navigate).toHaveBeenCalledTimes(times);
  if (times) expect(navigate).toHaveBeenCalledWith('JoinChannelVideo', expect.objectContaining({ chatId: 'u2', token: 'rtc', chatName: '李四' }));
});

it('in the background it tells of each chat, with how much is new', async () => {
  line().say({ command: 11, data: fromFriend() });
  await pass(1);
  JIMService.appState = 'background';
  line().say({ command: 11, data: fromFriend({ extras: { fromName: '李四' }, content: '在吗' }) });
  await pass(1);
  line().say({ command: 11, data: fromFriend({ extras: { fromName: '李四' }, msgType: 2 }) });
  await pass(1);
  const shown = standIns.calls.filter(({ name }) => name === 'notifications.show').map(({ arguments: [notice] }) => notice);
  // The first message came in the foreground and was not shown, but it is unread, so the counts
  // begin at two. A voice message shows a fixed text in place of its content.
  expect(shown).toMatchObject([
    { channel: 'message', id: 'u2', title: '李四(2条新消息)', text: '在吗' },
    { channel: 'message', id: 'u2', title: '李四(3条新消息)', text: '你收到一条语音' },
  ]);
});
