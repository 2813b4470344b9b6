/*
 * Plays phones against a running chat server and checks which packets reach which line. One server
 * and three sign-ins serve all the tests, so messages, receipts and rows that one test leaves
 * behind are still there in the next. A line that has to be ready for chatting comes from `enter`,
 * while a bare `Device` shows the sign-in itself. An empty `settle()` after the expected packets
 * is the proof that nothing else has come.
 */
import { expect, test, vi } from 'vitest';
import { limits } from '#/server/core/limits';
import { startTestServer } from '#/server/core/startTestServer';
import { account, Device, enter } from '#/server/modules/chat/device.fixture';

const guest = await startTestServer();
const [one, two, three] = await Promise.all(['13800138000', '13800138002', '13800138003'].map((phone) => guest.signIn(phone)));
/**
 * The code in the last packet of a line whose sign-in no longer holds. A wrong password gives
 * 10001 instead.
 */
const signInEnded = 10008;

test('who was away reads what waits, page by page, and once', async () => {
  const device = new Device(one);
  const { data } = await device.next(1);
  expect(JSON.parse(data.message)).toMatchObject({ token: one.token, user: { userIdNum: expect.any(Number), userId: 'u1', nick: '张三' } });
  // A sign-in brings only the names of the chats where something waits. The texts are fetched
  // afterwards, page by page.
  expect((await device.next(23)).data).toEqual({ friends: ['u2', 'f1'], groups: [7] });

  const page = async (minId: string) => {
    device.say({ cmd: 19, minId, count: 10, groupId: 7 });
    return (await device.next(20)).data.groups['7'];
  };
  const first = await page('');
  // Receipts go out for the first ten messages only. The second page is read below without any.
  for (const { id } of first) device.say({ cmd: 22, msgId: id, groupId: 7 });
  const second = await page(first[9].id);
  expect([first[0].content, second[0].content, second.length]).toEqual(['早，群名我改成康友群了', '那我带山楂，配着喝', 10]);
  expect(second[0]).toMatchObject({ from: 'u2', to: '7', groupId: 7, chatType: 1, msgType: 0, extras: { fromName: '李四' } });
  expect(await page(second[9].id)).toEqual([]);
  // Fetching a page does not mark it as read: the ten messages with receipts are gone, so the list
  // now starts at the second page, which comes again.
  expect((await page(''))[0].id).toBe(second[0].id);

  // New messages stand behind the sample messages, whatever their ids.
  const friend = await enter(two);
  await friend.write({ to: 'u1', content: 'newest' });
  device.say({ cmd: 19, minId: '', count: 10, fromUserId: 'u2' });
  const { friends } = (await device.next(20)).data;
  expect(friends.u2.map(({ content }: any) => content)).toEqual([
    '礼品卡收到了吗？', '在钱包里点一下“领取”就行', '上次借你的保温杯，周六记得带', 'newest',
  ]);
});

test('a message goes out once, from whom it comes, and to all devices', async () => {
  // `sender` and `ownOther` are the same member under two sign-ins: one uses the shared token, the
  // other gives account and password and so gets a token of its own.
  const [sender, ownOther, receiver] = [await enter(one), await enter(guest, account('u1')), await enter(two)];
  // The packet claims things that the server must not believe or pass on: another sender and name,
  // a time far in the future, half an emoji and paths from the sender's phone.
  const message = {
    msgId: 'm1', from: 'u3', to: 'u2', content: '   ', createTime: 8e15,
    extras: { fromName: '王五', name: '茶\ud83d', update: { callStatus: 21 }, filePath: '/files/u1/u9/a.jpg', uri: 'file:///files/u1/u9/a.jpg' },
  };
  // The second `send` waits for the first, so the server already knows the number `m1` and repeats
  // the stored time in its answer.
  const [result, again] = [await sender.send(message), await sender.send(message)];
  const { data } = await receiver.next(11);
  expect([result, again]).toEqual(Array(2).fill({ command: 12, msgId: 'm1', code: 10000, createTime: data.createTime }));
  expect(data).toMatchObject({ msgId: 'm1', from: 'u1', to: 'u2', content: '   ', extras: { fromName: '张三', name: '茶\ufffd', update: { callStatus: 21 } } });
  // `u9` stands only in `filePath` and `uri`, so one search through the whole packet shows that
  // both are gone.
  expect(JSON.stringify(data)).not.toContain('u9');
  expect(Math.abs(data.createTime - Date.now())).toBeLessThan(100_000);
  expect((await ownOther.next(24)).data).toEqual(data);
  // Phones know a message by its number, so nobody can use the number of another member's message.
  expect(await receiver.write({ to: 'u1', msgId: 'm1' })).toBe(10001);
  for (const device of [sender, receiver, ownOther]) expect(await device.settle()).toEqual([]);
  receiver.close();

  // The receiver heard the message but never sent a receipt, so it still waits for the next line
  // that signs in.
  const later = new Device(two);
  expect((await later.next(23)).data.friends).toEqual(['u1']);
});

test('the text of a message leaves the server once everybody has it, and comes to nobody empty', async () => {
  const [sender, there, away] = [await enter(one), await enter(two), await enter(three)];
  const message = { chatType: 1, groupId: 7, to: '7', msgId: 'kept', content: '周六见' };
  const result = await sender.send(message);
  const { createTime } = result;
  const { id } = (await there.next(11)).data;
  const waiting = async (device: Device, chat: object) => {
    device.say({ cmd: 19, minId: '', count: 100, ...chat });
    const { friends, groups } = (await device.next(20)).data;
    return [...(friends.u1 ?? []), ...(groups[7] ?? [])].filter((one) => one.id === id);
  };
  // Receipts of one reader and of the sender must not remove the text while another reader still
  // lacks it.
  for (const device of [there, sender]) device.say({ cmd: 22, msgId: id, groupId: 7 });
  expect(await waiting(there, { groupId: 7 })).toEqual([]);
  expect(await waiting(away, { groupId: 7 })).toMatchObject([{ content: '周六见' }]);
  away.say({ cmd: 22, msgId: id, groupId: 7 });
  expect(await waiting(away, { groupId: 7 })).toEqual([]);

  // Forgets what was heard so far, so that the `settle()` below shows only what the repeated
  // message causes.
  there.heard.length = 0;
  expect(await sender.send(message)).toEqual(result);
  expect(await there.settle()).toEqual([]);
  // The server still has the numbers, sender and time of the message.
  await guest.put('chat_waiting', { owner: 'u2', message: id }, {});
  // The row put in by hand makes the message wait again after its text has gone: `content` is then
  // null, while number, sender and time are still right.
  expect(await waiting(there, { fromUserId: 'u1' })).toMatchObject([{ msgId: 'kept', from: 'u1', content: null, createTime }]);
  there.say({ cmd: 22, msgId: id, fromUserId: 'u1' });
  await there.settle();
});

test('a message keeps its length and its place, whatever the writers\' clocks say', async () => {
  const [writers, reader] = [[await enter(one), await enter(two)], await enter(three)];
  const texts = ['字'.repeat(10_000), undefined, 'question', 'answer', 'thanks', 'late'];
  // Milliseconds by which each writer's clock is off, from an hour slow to an hour fast. Taken at
  // their word, the second message would stand behind all later ones.
  const clocks = [-3600_000, 3600_000, 5000, -4000, 5000, -61_000];
  const results = [];
  for (const [index, content] of texts.entries()) {
    const message = { chatType: 1, groupId: 7, to: '7', content, createTime: Date.now() + clocks[index]! };
    results.push(await writers[index % 2]!.send(message));
  }
  const heard = (await reader.settle()).map(({ data }) => data);
  expect(heard.map(({ content }) => content)).toEqual([texts[0], '', ...texts.slice(2)]);
  const times = heard.map(({ createTime }) => createTime);
  // Equal only if the times are all different and already ascending. `sort()` compares them as
  // text, which is right here because they have the same number of digits.
  expect([...new Set(times)].sort()).toEqual(times);
  expect(results.map(({ createTime }) => createTime)).toEqual(times);
  expect(Math.abs(times[0] - Date.now())).toBeLessThan(10_000);
});

test('strangers, groups of others and the server\'s own lines are closed to a member', async () => {
  await guest.put('chat_group', '8', { name: '别人的群', owner: 'u2' });
  await guest.put('chat_member', { chat_group: '8', owner: 'u2' }, {});
  const [sender, other, stranger] = [await enter(one), await enter(two), await enter(three)];
  const refused: [string, object][] = [
    ['a stranger', { to: 'u3' }], ['nobody', { to: 'u999' }], ['no receiver', {}],
    ['a group of others', { chatType: 1, groupId: 8, to: '8' }], ['no kind of chat', { chatType: 0, to: 'u2' }],
    ['news that only the server has', { to: 'u2', msgType: 103, content: '{}' }],
    ['a book', { to: 'u2', content: 'x'.repeat(limits.chatText + 1) }], ['no number', { to: 'u2', msgId: '' }],
    ['records where phones read texts', { to: 'u2', extras: { name: { toString: 1 } } }],
    ['records in the status of a call', { to: 'u2', extras: { update: { callStatus: [1] } } }],
  ];
  // The name of the case is compared along with the code, so that a failure tells which message
  // got through.
  for (const [what, message] of refused) expect([what, await sender.write(message)]).toEqual([what, 10001]);
  sender.say({ cmd: 19, minId: '', count: 10, groupId: 8 });
  expect((await sender.next(20)).data.groups).toEqual({ 8: [] });
  // In a group both other members get the message, and its sender, too.
  expect(await sender.write({ chatType: 1, groupId: 7, to: '7', content: 'hi' })).toBe(10000);
  // `next(11)` would meet a refused message first if one had reached somebody, so this loop also
  // checks the list above.
  for (const device of [sender, other, stranger]) {
    expect((await device.next(11)).data).toMatchObject({ from: 'u1', groupId: 7, content: 'hi' });
    expect(await device.settle()).toEqual([]);
  }
  // A member's service contact may write to him.
  expect(await (await enter(await guest.signIn('13800138005'))).write({ to: 'u1', content: '您好' })).toBe(10000);
});

test('all lines of a sign-in hear what comes, until it ends', async () => {
  // Two sign-ins of one member. `older` and `newer` then share the first token, and `elsewhere`
  // has the second, which the logout below must leave alone.
  const [first, other] = await Promise.all([guest.signIn('13800138006'), guest.signIn('13800138006')]);
  const [older, newer, elsewhere] = [await enter(first), await enter(first), await enter(other)];
  await guest.post('/test/row', { table: 'friend', key: { owner: 'u2', friend: 'u6' }, values: {} });
  await (await enter(two)).write({ to: 'u6', content: 'hello' });
  // Unknown commands get no answer and do not end the line. `constructor` is a name that every
  // plain object inherits, so a careless lookup would find something to call.
  for (const cmd of ['constructor', 99, null]) older.say({ cmd });
  for (const line of [older, newer]) expect((await line.next(11)).data.content).toBe('hello');
  expect(await older.settle()).toEqual([]);

  await first.post('/login/sso-logout', { token: first.token });
  for (const line of [older, newer]) {
    expect((await line.next(1)).data.code).toBe(signInEnded);
    await line.ended;
  }
  await elsewhere.settle();

  // In turn: a token that was logged out, a wrong password, and a sign-in with neither token nor
  // account.
  const codes = [[first, undefined, signInEnded], [guest, account('u6', 'wrong'), 10001], [guest, { cmd: 1 }, 10001]] as const;
  for (const [client, login, code] of codes) {
    const device = new Device(client, login);
    expect((await device.next(1)).data).toEqual({ code, message: expect.any(String) });
    await device.ended;
  }
  // Packets that are no proper sign-in get no explaining answer; the socket closes with 1008, the
  // WebSocket code for a broken policy.
  for (const nonsense of [{ cmd: 11, to: 'u1' }, { cmd: 1, token: {} }, [1]]) expect(await new Device(guest, nonsense).ended).toBe(1008);
});

test('a phone in the pocket keeps its line, and nobody keeps one without a sign-in', async () => {
  // Only intervals are faked, so sockets and `setTimeout` go on in real time. This has to come
  // before the lines open, because an interval that already runs keeps to the real clock.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const [quiet, writer] = [await enter(one), await enter(two)];
  const nobody = new WebSocket(`${guest.address.replace('http', 'ws')}/im/socket`);
  await new Promise((open) => (nobody.onopen = open));
  const cut = new Promise((end) => (nobody.onclose = end));
  // Three single minutes instead of one jump: after each one the phones get real time to answer,
  // without which the quiet one could look dead too.
  for (let minute = 0; minute < 3; minute++) {
    vi.advanceTimersByTime(60_000);
    await writer.settle();
    await new Promise((answered) => setTimeout(answered, 20));
  }
  await cut;
  await writer.write({ to: 'u1', content: 'still there?' });
  expect((await quiet.next(11)).data.content).toBe('still there?');
  vi.useRealTimers();
});

test('tests can cut a line, hold it up and let messages come twice', async () => {
  const [sender, receiver] = [await enter(two), await enter(one)];
  await guest.post('/test/chat', { member: 'u1', repeat: 2, delay: 200 });
  const begin = Date.now();
  await sender.write({ to: 'u1', content: 'twice' });
  expect((await receiver.next(11)).data).toEqual((await receiver.next(11)).data);
  // One less than the delay, since `Date.now()` counts whole milliseconds and 200 can show as 199.
  expect(Date.now() - begin).toBeGreaterThanOrEqual(199);
  await guest.post('/test/chat', { member: 'u1', cut: true });
  // 1006 is what a WebSocket client reports when the connection breaks without a closing frame.
  expect(await receiver.ended).toBe(1006);
  await sender.settle();
});
