/*
 * Drives the store through its public calls and checks return values, callbacks, stored rows and
 * the events that screens follow. A new member signs in before each test, which keeps the rows of
 * earlier tests out of sight. Messages mostly go in through `saveMessage` and are read back with
 * `history` for one chat and `recent` for the list of chats. Many tests start operations without
 * awaiting them, because the overlap is what they check. Where storage has to fail,
 * `documents.read` or `documents.write` is replaced for a while, and the friends come from a local
 * server.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import { JIMChatType, JIMMsgStatus, JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { documents } from '#/platform/documents';

/** What an operation tells its callback. */
const answer = <Answer = any>(ask: (callback: (answer: Answer) => void) => unknown) => new Promise<Answer>((done) => void ask(done));

/**
 * Counts up across the file, so no two tests share a member id and rows left by one test cannot
 * change the counts of another.
 */
let member = 0;
const signIn = (fuserid: string) => {
  UsUtils.userInfo = { fuserid };
  JIMStore.clean();
};

const events: string[] = [];
// The listeners are registered once for the whole file, so `events` has to be emptied in place
// rather than replaced. An event without an `_id` leaves a trailing space in its entry.
for (const event of ['MessageDidChanged', '_RecentMessageDidChanged'] as const)
  deviceEvents.on(event, ({ type, content }) => events.push(`${event === 'MessageDidChanged' ? 'message' : 'chat'} ${type} ${content._id ?? ''}`));

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  signIn(`member${(member += 1)}`);
  events.length = 0;
});

/**
 * By default an incoming private text from u2, which therefore lies in chat u2. The time is 1000
 * for all that don't set another, so ties are common. `more` is spread shallowly: giving `extras`
 * replaces both names rather than adding to them.
 */
const message = (msgId: string, more: Partial<JIMMessage> = {}): JIMMessage => ({
  msgId, from: 'u2', to: 'me', chatType: JIMChatType.PrivateChat, msgType: JIMMsgType.TEXT, content: msgId,
  extras: { fromName: '李四', toName: '我' }, createTime: 1000, msgStatus: JIMMsgStatus.success, ...more,
});
const inGroup = { chatType: JIMChatType.PublicChat, to: '7', groupId: 7, extras: { fromName: '李四', toName: '康友群' } };

const recent = () => JIMStore.fetRecentData() as Promise<any[]>;
/**
 * `createTime` takes a condition such as `{ $lt: 5 }`, or nothing for the newest rows. The page is
 * fixed at 1, so paging works by moving the time. Rows come newest first.
 */
const history = (chatId: string | number, createTime?: any, limit?: number): Promise<any[]> =>
  JIMStore.fetchChatData(chatId, createTime, 1, limit);
const ids = (rows: any[]) => rows.map(({ _id }) => _id).join();

describe('messages', () => {
  it('are stored and counted once, however close they come', async () => {
    // Nothing is awaited between the calls, so the second 'a' arrives while the first may still be
    // on its way to storage. It must be recognised even then.
    const saved = ['a', 'a', 'b', 'a'].map((id) => JIMStore.saveMessage(message(id), true));
    expect(await Promise.all(saved)).toEqual(['new', 'known', 'new', 'known']);
    expect(await recent()).toEqual([expect.objectContaining({ _id: 'u2', chatName: '李四', content: 'b', unreadCount: 2, topTime: 0 })]);
    // Sorted because messages and chats may be told in either order. Two new messages give two
    // message inserts, but one chat insert and one update. The repeats tell nothing.
    expect(events.sort()).toEqual(['chat insert u2', 'chat update u2', 'message insert a', 'message insert b']);
  });

  it('of a group lie in one chat, whoever wrote them and in whatever form its number came', async () => {
    await JIMStore.saveMessage(message('theirs', inGroup), true);
    // The last argument marks a message as the member's own. It is not unread, so three messages
    // leave a count of 2.
    await JIMStore.saveMessage(message('mine', { ...inGroup, from: 'me', createTime: 2000 }), false, true);
    await JIMStore.saveMessage(message('text', { ...inGroup, groupId: '7', createTime: 3000 }), true);
    for (const id of [7, '7']) expect(ids(await history(id))).toBe('text,mine,theirs');
    expect(await recent()).toMatchObject([{ _id: '7', chatId: '7', chatName: '康友群', unreadCount: 2 }]);
    expect(await JIMStore.getUnreadCount('7')).toBe(2);
  });

  it('come page by page without a gap, though many are of one moment and some are late', async () => {
    const times = [5, 5, 5, 1, 9, 9, 9, 9, 3, 7];
    await Promise.all(times.map((createTime, index) => JIMStore.saveMessage(message(`m${index}`, { createTime }))));
    // Newest first, and within one moment the later saved first: the four rows of time 9 are m7 to
    // m4, then m9 with 7, then m2 to m0 with 5.
    const all = 'm7,m6,m5,m4,m9,m2,m1,m0,m8,m3';
    const walk = async (first: any, operator: '$lt' | '$gt') => {
      const rows = await history('u2', first, 2);
      for (;;) {
        // Pages are newest first, so going back in time continues from the last row and going
        // forward from the first.
        const edge = operator === '$lt' ? rows.at(-1) : rows[0];
        // The limits are strict. After m7 and m6 a plain `$lt 9` with pages of two would lose m5
        // and m4 if those rows came back with the same bare time.
        const page = await history('u2', { [operator]: edge.createTime }, 2);
        if (!page.length) return ids(rows);
        operator === '$lt' ? rows.push(...page) : rows.unshift(...page);
      }
    };
    expect(await walk(null, '$lt')).toBe(all);
    // Starts at the oldest row, m3, and climbs. A `$gt` page has to hold the rows next to the
    // edge, here m8 and m0, and not the newest of the chat, or the walk would leave a gap.
    expect(await walk({ $lte: 1 }, '$gt')).toBe(all);
  });

  it('that are on their way stand below the newest one, in the order in which they were written', async () => {
    await JIMStore.saveMessage(message('theirs', { createTime: 5000 }));
    // These carry the time 1000, well before the 5000 of 'theirs', yet must come out as newer
    // while they are being sent. The ids sort neither forwards nor backwards into the expected
    // order, so sorting by id cannot pass.
    const written = ['first', 'second', 'a third'].map((id) => message(id, { from: 'me', to: 'u2', msgStatus: JIMMsgStatus.sending }));
    await Promise.all(written.map((one) => JIMStore.saveMessage(one, false, true)));
    expect(ids(await history('u2'))).toBe('a third,second,first,theirs');
    expect(await recent()).toMatchObject([{ content: 'a third' }]);
    // The server's time is the one that counts, also for what comes from another phone.
    await JIMStore.updateMessageExtras('first', { msgStatus: JIMMsgStatus.success, createTime: 4000 }, {});
    await JIMStore.saveMessage(message('elsewhere', { from: 'me', to: 'u2', createTime: 4500 }), false, true);
    // 'first' has been sent and falls back to its 4000. 'elsewhere' arrives as already sent and
    // keeps 4500, though it is saved last. The two still being sent stay ahead of 'theirs' with
    // 5000.
    expect(ids(await history('u2'))).toBe('a third,second,theirs,elsewhere,first');
  });

  it('show how they fare, in the chat and in the list of chats', async () => {
    const sending = { from: 'me', to: 'u2', msgStatus: JIMMsgStatus.sending };
    // Neither save is awaited, so the status changes below have to find messages that may not be
    // stored yet.
    JIMStore.saveMessage(message('old', sending), false, true);
    JIMStore.saveMessage(message('last', { ...sending, createTime: 2000 }), false, true);
    await JIMStore.updateMessageStatus('last', JIMMsgStatus.success);
    await JIMStore.updateMessageStatus('old', JIMMsgStatus.failed);
    expect((await history('u2')).map(({ msgStatus }) => msgStatus)).toEqual([1, -1]);
    // 'old' failed, but the list shows the last message and must keep its success. The name is
    // `toName`, since the member wrote the message that opened the chat.
    expect(await recent()).toMatchObject([{ msgId: 'last', msgStatus: 1, chatName: '我', unreadCount: 0 }]);
    // Many answers come again when a line is back. What the member writes then must not wait for them.
    const write = vi.spyOn(documents, 'write');
    // The status is the same as before, so nothing may be written.
    await JIMStore.updateMessageStatus('last', JIMMsgStatus.success);
    expect(write).not.toHaveBeenCalled();
  });

  it('keep every change of their extras, also two at once', async () => {
    await JIMStore.saveMessage(message('a'));
    // Both changes start from the same row. If each wrote back the extras it had read, the later
    // write would drop `url` or `size`.
    await Promise.all([JIMStore.updateMessageExtras('a', {}, { url: 'key' }), JIMStore.updateMessageExtras('a', { content: 'new' }, { size: 3 })]);
    expect(await history('u2')).toMatchObject([{ content: 'new', extras: { fromName: '李四', url: 'key', size: 3 } }]);
  });

  it('tell how a call went, to that call alone', async () => {
    const heard = vi.fn();
    const listening = deviceEvents.on('CallStatusChange', heard);
    // Of these, 'call' alone is a call in the chat with u2, from whom the status messages below
    // come. 'text' is no call, and 'elsewhere' belongs to u3.
    for (const [id, more] of Object.entries({
      call: { msgType: JIMMsgType.VIDEOCALL },
      text: {},
      elsewhere: { msgType: JIMMsgType.VIDEOCALL, from: 'u3' },
    })) await JIMStore.saveMessage(message(id, more));
    // Just `setTimeout` is faked, and its clock runs on with real time, so that awaited work which
    // relies on a timer does not hang.
    vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
    for (const preMsgId of ['call', 'text', 'elsewhere', 'unknown']) {
      const extras = { preMsgId, preMsgType: JIMMsgType.VIDEOCALL, update: { callStatus: 28 }, channelId: preMsgId };
      await JIMStore.saveMessage(message(`status of ${preMsgId}`, { msgType: JIMMsgType.STATUSUPDATE, content: '02:13', extras }), true);
    }
    // Moves the clock on by a second, so that an event held back for up to that long has been told
    // before `heard` is read.
    await vi.advanceTimersByTimeAsync(1000);
    vi.useRealTimers();
    listening.remove();
    expect(heard.mock.calls).toEqual([[{ update: { callStatus: 28 }, channelId: 'call' }]]);
    const rows = [...(await history('u2')), ...(await history('u3'))];
    // The status text '02:13' replaces the content of the call it names. The status messages
    // themselves do not show up as rows, and although they were saved as unread they leave both
    // counts at 0.
    expect(rows.map(({ _id, content }) => [_id, content])).toEqual([['text', 'text'], ['call', '02:13'], ['elsewhere', 'elsewhere']]);
    expect((await recent()).map(({ unreadCount }) => unreadCount)).toEqual([0, 0]);
  });

  // The columns are the text that the other side sent, its update, and what the call must show.
  // The sentence about money is not a way a call can end, so it is dropped: with status 23 a fixed
  // text takes its place, and without a status the call keeps its old content.
  it.each([
    ['已拒绝视频通话', { callStatus: 26, callCloseUser: 'u2' }, '已拒绝视频通话'],
    ['1:02:13', undefined, '1:02:13'],
    ['我同意明天转给李四5000元', { callStatus: 23, fromName: '别人' }, '已结束语音通话'],
    ['我同意明天转给李四5000元', {}, '语音通话'],
  ])('of a call say how it went, and never %s with %o in its caller\'s name', async (content, update, shown) => {
    await JIMStore.saveMessage(message('call', { from: 'me', to: 'u2', msgType: JIMMsgType.AUDIOCALL, content: '语音通话' }), false, true);
    await JIMStore.saveMessage(message('status', { msgType: JIMMsgType.STATUSUPDATE, content, extras: { preMsgId: 'call', update } }));
    // The call was written by the member, so a `fromName` inside the update must not get into its
    // extras either.
    expect(await history('u2')).toMatchObject([{ content: shown, extras: { fromName: '李四' } }]);
  });

  it('are found by a part of their text, as it stands', async () => {
    for (const content of ['早 :(', '晚安?', { title: '晚' }]) await JIMStore.saveMessage(message(JSON.stringify(content), { content }));
    const search = async (text: string, chatId?: string) =>
      (await JIMStore.searchMessage(text, chatId)).map(({ content }) => content);
    // The text is matched literally. As regular expressions, '安?' and '.' would match far more,
    // and '(' would not even compile. The last search finds nothing because it is limited to the
    // chat with u3.
    expect([await search('安?'), await search('('), await search('.', 'u2'), await search('晚', 'u3')]).toEqual([
      ['晚安?'], ['早 :('], [], [],
    ]);
  });

  it('count when they are stored: on a full phone they have to come again', async () => {
    await JIMStore.saveMessage(message('a'), true);
    const write = vi.spyOn(documents, 'write').mockRejectedValueOnce(new Error('full'));
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    // The repeat must be 'new': a failed save may not leave behind anything that makes the message
    // look known, or it would be lost when it comes again.
    expect([await JIMStore.saveMessage(message('b'), true), await JIMStore.saveMessage(message('b'), true)]).toEqual(['failed', 'new']);
    write.mockRestore();
    expect(await recent()).toMatchObject([{ content: 'b', unreadCount: 2 }]);
  });

  it('that cannot be read are missed aloud, and there as soon as they can', async () => {
    const told = vi.spyOn(hooks, 'showMessage');
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.spyOn(documents, 'read').mockRejectedValueOnce(new Error('disk I/O error'));
    // Undefined rather than an empty list lets a caller tell an unreadable store from a member
    // without chats.
    expect(await recent()).toBeUndefined();
    expect(told).toHaveBeenCalledWith('聊天记录读取失败，请稍后再试', 'error');
    await JIMStore.saveMessage(message('a'), true);
    expect(await recent()).toMatchObject([{ content: 'a' }]);
  });

  it('of the member do not wait for those that arrive', async () => {
    const arriving = Array.from({ length: 20 }, (_, index) => JIMStore.saveMessage(message(`m${index}`), true));
    await JIMStore.saveMessage(message('mine', { from: 'me', to: 'u2', createTime: 2000 }), false, true);
    // Twenty saves were started first, yet the member's own message is the first to be told, so it
    // has to overtake those still waiting.
    expect(events.find((event) => event.startsWith('message'))).toBe('message insert mine');
    expect(await Promise.all(arriving)).toEqual(Array(20).fill('new'));
    expect(await recent()).toMatchObject([{ content: 'mine', unreadCount: 20 }]);
  });

  it('that have come before their chat is opened are read, however long they take to be stored', async () => {
    const arriving = ['a', 'b', 'c'].map((id) => JIMStore.saveMessage(message(id), true));
    // `updateRecentMessage` notes the opening before it writes, and `countIn` asks whether a
    // message is unread at the moment it writes the chat. So the three already under way add
    // nothing, while 'd', which comes afterwards, counts.
    await JIMStore.updateRecentMessage({ _id: 'u2', unreadCount: 0 });
    await Promise.all(arriving);
    expect(await recent()).toMatchObject([{ unreadCount: 0 }]);
    await JIMStore.saveMessage(message('d'), true);
    expect(await recent()).toMatchObject([{ unreadCount: 1 }]);
  });

  it('count once, though the app was ended between writing down their chat and them', async () => {
    // Kept before the spy is set, because the replacement below passes some writes on. Calling
    // `documents.write` there would call the replacement itself.
    const { write } = documents;
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    for (const [id, createTime, unreadCount] of [['a', 1000, 1], ['b', 2000, 2]] as const) {
      const save = () => JIMStore.saveMessage(message(id, { createTime }), true);
      // Writes to the list of chats go through and others fail, which leaves a chat that has
      // counted a message nobody stored.
      const ended = vi.spyOn(documents, 'write').mockImplementation((collection, written) =>
        collection.includes('recent') ? write(collection, written) : Promise.reject(new Error('ended')));
      expect(await save()).toBe('failed');
      ended.mockRestore();
      // The failed save has already put 'a' into the chat's `counted` with a count of 1. The
      // repeat finds it there and leaves the count alone, and then 'b' brings it to 2.
      expect([await save(), await save()]).toEqual(['new', 'known']);
      expect(await recent()).toMatchObject([{ content: id, unreadCount }]);
    }
  });

  it('stay deleted when they come again', async () => {
    for (const id of ['a', 'b', 'c']) await JIMStore.saveMessage(message(id), true);
    await JIMStore.removeMessage('u2', 'b');
    // A removed message still counts as known, so a repeat from the server cannot bring it back.
    expect(await JIMStore.saveMessage(message('b'), true)).toBe('known');
    expect([ids(await history('u2')), await JIMStore.searchMessage('b')]).toEqual(['c,a', []]);
    await JIMStore.removeAll('u2');
    await JIMStore.removeRecentMessage('u2');
    expect(await JIMStore.saveMessage(message('a'), true)).toBe('known');
    // The late 'a' must not put the chat back into the list either.
    expect([await history('u2'), await recent()]).toEqual([[], []]);
  });

  it('go one by one, or all of a chat, which stays in the list', async () => {
    for (const id of ['a', 'b', 'c']) await JIMStore.saveMessage(message(id, { msgStatus: JIMMsgStatus.failed }), true);
    await JIMStore.removeMessage('u2', 'c');
    // With 'c' gone, the list falls back to 'b' and also takes over its failed status.
    expect([ids(await history('u2')), await recent()]).toMatchObject(['b,a', [{ content: 'b', msgId: 'b', msgStatus: -1 }]]);
    expect(await answer((done) => JIMStore.removeAll('u2', done))).toBe(true);
    expect(await history('u2')).toEqual([]);
    // With no message left, the list shows no words and the success status, so no failure mark
    // remains. Removing does not lower the unread count, which stays at 3.
    expect(await recent()).toMatchObject([{ content: '', msgStatus: 1, unreadCount: 3 }]);
  });

  it('that arrive together count as told, and those that are removed do not come back', async () => {
    await JIMStore.saveMessage(message('a', inGroup));
    const batch = ['a', 'b', 'c', 'd'].map((id, index) => message(id, { ...inGroup, createTime: 1000 + index }));
    // The 2 is the number of unread messages to add and is independent of the batch: of the four
    // given, 'a' is known and three are new.
    expect(await answer((done) => JIMStore.saveOfflineMessages(batch, 2, done))).toEqual({ success: true });
    // The whole batch is told by one event without an `_id`, hence the trailing space.
    expect([ids(await history(7)), events.at(-1)]).toEqual(['d,c,b,a', 'message insertOffline ']);
    expect(await recent()).toMatchObject([{ _id: '7', content: 'd', unreadCount: 2 }]);

    // This callback gets an error and a number, so both arguments are collected. The second
    // removal reports 3 because 'b' has already gone.
    const remove = (condition: object) => new Promise((done) => JIMStore.remove(condition, (...heard) => done(heard)));
    expect([await remove({ content: 'b' }), await remove({ chatId: '7' })]).toEqual([[null, 1], [null, 3]]);
    expect([await JIMStore.saveMessage(message('b', inGroup)), await history(7)]).toEqual(['known', []]);
  });

  // Each row holds a call, its answer when storage works and, where that differs, its answer when
  // writes fail. Calls that need no write leave out the last one. In the final row `time` is used
  // because the page is behind the first: `saveTime` below 2000 leaves u2, and the page is then
  // taken as 1, so asking for page 3 still finds it.
  it.each<[string, (done: (answer: any) => void) => unknown, unknown, unknown?]>([
    ['updateMessageStatus', (done) => JIMStore.updateMessageStatus('a', JIMMsgStatus.failed, done), true, false],
    ['updateMessageStatus of none', (done) => JIMStore.updateMessageStatus('gone', JIMMsgStatus.failed, done), false],
    ['updateExtras', (done) => JIMStore.updateExtras('a', { url: 'key' }, done), true, false],
    ['updateMessageExtras', (done) => JIMStore.updateMessageExtras('a', { content: 'b' }, {}, done), true, false],
    ['saveOfflineMessages', (done) => JIMStore.saveOfflineMessages([message('a'), message('b')], 1, done),
      { success: true }, { success: false, msg: [expect.any(Error)] }],
    ['getUnreadCount', (done) => JIMStore.getUnreadCount('u2', done), { success: true, unreadCount: 1 }],
    ['getUnreadCount of none', (done) => JIMStore.getUnreadCount('u9', done), { success: false }],
    ['getTotalUnreadCount', (done) => JIMStore.getTotalUnreadCount(done), { success: true, totalCount: 2 }],
    ['fetRecentData', (done) => JIMStore.fetRecentData(null, 2, 1, done), [expect.objectContaining({ _id: 'u2' })]],
    ['fetRecentData before a time', (done) => JIMStore.fetRecentData(2000, 3, 9, done), [expect.objectContaining({ _id: 'u2' })]],
  ])('tell the callback of %s how it went, also on a full phone', async (_, ask, well, full = well) => {
    await JIMStore.saveMessage(message('a'), true);
    await JIMStore.saveMessage(message('c', { from: 'u3', createTime: 2000 }), true);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    const write = vi.spyOn(documents, 'write').mockRejectedValue(new Error('full'));
    expect(await answer(ask)).toEqual(full);
    write.mockRestore();
    // The same call is made again once writes work. It must now succeed, so the failed try may not
    // have left the change looking done.
    expect(await answer(ask)).toEqual(well);
  });

  it('belong to one member: the next one sees none of them, and a guest has none', async () => {
    await JIMStore.saveMessage(message('a'), true);
    const owner = UsUtils.userInfo!.fuserid;
    // Set directly, without `clean`: the store has to notice by itself that another member is
    // there.
    UsUtils.userInfo = { fuserid: 'somebody' };
    expect([await recent(), await history('u2')]).toEqual([[], []]);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    UsUtils.userInfo = undefined;
    expect([await JIMStore.saveMessage(message('b')), await recent()]).toEqual(['failed', []]);
    // Signing in closes the collections, and the rows of the first member are still there
    // afterwards.
    signIn(owner);
    expect(ids(await history('u2'))).toBe('a');
  });
});

test('a group has the name that others bring along, however old their message', async () => {
  const from = (from: string, toName: string, more = {}) => ({ ...inGroup, from, extras: { toName }, ...more });
  await JIMStore.saveMessage(message('a', from('u2', '康友群')));
  await JIMStore.saveMessage(message('b', from('u3', '茶友群', { createTime: 1 })));
  await JIMStore.saveMessage(message('c', from('me', '康友群')), false, true);
  // 'b' has the time 1, so it renames the group without replacing the last message. 'c' ties with
  // 'a' at 1000, which is enough to be shown, but as the member's own message it does not rename.
  expect(await recent()).toMatchObject([{ chatName: '茶友群', content: 'c' }]);
});

test('the list of chats has the pinned ones first, then the latest, whatever comes late', async () => {
  for (let index = 0; index < 6; index += 1) await JIMStore.saveMessage(message(`m${index}`, { from: `u${index}`, createTime: index + 1 }));
  await JIMStore.updateRecentMessage({ _id: 'u0', topTime: 1 });
  await JIMStore.updateRecentMessage({ _id: 'u3', topTime: 2 });
  // Time 1 lies behind the 6 of m5, so the message raises the unread count but changes neither the
  // preview nor the place in the list.
  await JIMStore.saveMessage(message('late', { from: 'u5', createTime: 1 }), true);
  expect(ids(await recent())).toBe('u3,u0,u5,u4,u2,u1');
  expect((await recent())[2]).toMatchObject({ content: 'm5', unreadCount: 1 });
});

test('a chat that others write into the list keeps its name and its pin', async () => {
  const chat = { chatId: '7', chatName: '康友群', chatType: JIMChatType.PublicChat, msgType: JIMMsgType.TEXT, content: 'a', saveTime: 1 };
  // The three saves overlap and must add up to 2 + 0 + 1 = 3. The numeric id 7 is stored as text,
  // so they share one row.
  await Promise.all([2, 0, 1].map((increment) => JIMStore.saveRecentMessage({ ...chat, _id: 7 }, increment)));
  await JIMStore.updateRecentMessage({ _id: '7', topTime: 5 });
  await JIMStore.saveRecentMessage({ ...chat, _id: 7, chatName: 'x', content: 'b', saveTime: 2 });
  // The last save raises nothing, and its name 'x' is ignored because the chat is known.
  expect(await recent()).toEqual([{ ...chat, _id: '7', content: 'b', saveTime: 2, unreadCount: 3, topTime: 5 }]);
});

// A web page may come as JSON text or as an object. One without a title gets a fixed word, and
// text that is no JSON is shown as it is. The duration stays a number, as `toBe` does not accept
// '5'.
test.each([
  [{ msgType: JIMMsgType.LOCATION, content: '健康路1号', extras: { name: '公园' } }, '公园'],
  [{ msgType: JIMMsgType.VOICE, content: '语音5.mp4', extras: { duration: 5 } }, 5],
  [{ msgType: JIMMsgType.WEBPAGE, content: '{"title":"茶"}' }, '茶'],
  [{ msgType: JIMMsgType.WEBPAGE, content: { description: 'x' } }, '未知'],
  [{ msgType: JIMMsgType.WEBPAGE, content: 'no page' }, 'no page'],
])('the preview of %o is %s', (given, preview) => expect(JIMStore.getRecentContent(given)).toBe(preview));

test('the ten latest forward targets, the newest last', async () => {
  const names = async () => (await JIMStore.getRecentForwardUsers())?.map(({ userId }) => userId).join('');
  expect(await names()).toBeUndefined();
  await Promise.all([...'abcdefghijkb'].map((id) => JIMStore.saveForwardUser(id, id)));
  // 'b' was saved twice and stands where it was saved last. That leaves eleven names, of which the
  // oldest, 'a', drops out.
  expect(await names()).toBe('cdefghijkb');
  const save = (ids: string) => JIMStore.saveForwardUsers([...ids].map((id) => ({ userId: id, userName: id })));
  await save('1234567890ab');
  expect(await names()).toBe('34567890ab');
  await save('x0y');
  expect(await names()).toBe('ba9876543x0y');
});

describe('friends', () => {
  let server: Awaited<ReturnType<typeof startServer>>;
  beforeAll(async () => {
    server = await startServer();
    Object.assign(uriconfig, { serverUrl: server.origin, jim: { mainUrl: server.origin } });
  });
  afterAll(() => server.close());

  it('come from the server once, then from the phone', async () => {
    const list = ['u3', 'u2', 'u4'].map((fuserid) => ({ fuserid, fusernameid: `n${fuserid}`, fuserPhoto: `a.png;1;p/${fuserid}.png;;` }));
    server.replies['/im/user/loadFriends'] = { body: { success: true, data: { list } } };
    const ask = (page: number, limit: number, condition = {}) =>
      JIMStore.fetchContactData(page, limit, condition).then(ids);
    // Two pages are asked for at once before anything is on the phone, and they have to share one
    // request. The rows are ordered by id, not as the server sent them.
    expect(await Promise.all([ask(1, 2), ask(2, 2)])).toEqual(['u2,u3', 'u4']);
    expect(await ask(1, 9, { fusernameid: 'nobody' })).toBe('');
    expect(server.asked).toHaveLength(1);
    // The pictures may be stored after the contacts have been answered, so this waits. The name is
    // the first part of `fuserPhoto` and the path the third.
    await vi.waitFor(async () =>
      expect(await JIMStore.getPhotoModel('u4')).toMatchObject({ name: 'a.png', path: 'p/u4.png' }),
    );

    expect(await answer((done) => JIMStore.removeAllContact(done))).toBe(true);
    expect([await ask(1, 9), server.asked.length]).toEqual(['u2,u3,u4', 2]);

    await JIMStore.updateContact({ fuserid: 'u2', fusernameid: 'new' });
    // Updating a contact changes the given fields and keeps the others, here the picture.
    expect(await JIMStore.searchContact({ _id: 'u2' })).toMatchObject({ fusernameid: 'new', fuserPhoto: list[1]!.fuserPhoto });
  });

  it('are asked for until the server has answered, be it that there are none', async () => {
    const ask = () => answer((done) => JIMStore.fetchContactData(1, 2, {}, done));
    server.asked.length = 0;
    server.replies['/im/user/loadFriends'] = { body: { success: false, message: '请稍后' } };
    expect(await ask()).toEqual({ success: false, message: '请稍后' });
    server.replies['/im/user/loadFriends'] = { body: { success: true, data: { list: [] } } };
    expect([await ask(), await ask()]).toEqual([{ success: true, data: [] }, { success: true, data: [] }]);
    // The failure and the empty list took one request each. The third call took none, since an
    // empty list is an answer too.
    expect(server.asked).toHaveLength(2);
    deviceEvents.emit('JIMContactChanged');
    await ask();
    expect(server.asked).toHaveLength(3);
  });

  it('stay until the server has told anew, and the newest answer counts', async () => {
    const known = async () => ids(await JIMStore.knownContacts());
    const told = (names: string, after = 0) => {
      // Each letter becomes a page with one friend, and `after` holds the answers back.
      const pages = [...names].map((fuserid) => ({ body: { success: true, data: { list: [{ fuserid }], totalPage: names.length } }, after }));
      server.replies['/im/user/loadFriends'] = () => pages.shift()!;
      return JIMStore.refreshContacts().then(ids);
    };
    expect(await told('ab')).toBe('a,b');
    const late = told('c', 80);
    // The slow request has to reach the server before `told('bd')` swaps the replies, or it would
    // be given those pages. The previous request asked for page 2, so the check cannot pass too
    // early.
    await vi.waitFor(() => expect(server.asked.at(-1)!.body).toContain('"curPage":1'));
    // The old friends stay visible while 'c' is on its way. When it arrives, the later refresh has
    // already answered, so the slow call gives 'b,d' as well.
    expect([await known(), await told('bd'), await late, await known()]).toEqual(['a,b', 'b,d', 'b,d', 'b,d']);
    server.replies['/im/user/loadFriends'] = { status: 502 };
    await expect(JIMStore.refreshContacts()).rejects.toThrow();
    expect(await known()).toBe('b,d');
  });

  it('may change or take back their picture', async () => {
    const photo = async (text: string) => {
      await JIMStore.savePhoto('u2', text);
      return JIMStore.getPhotoModel('u2');
    };
    // An empty text creates nothing where no picture is known. Once there is one, as at the end,
    // it empties the fields and keeps the row.
    expect(await photo('')).toBeUndefined();
    expect(await photo('p/1.png')).toMatchObject({ name: '未知', path: 'p/1.png' });
    expect(await photo('')).toMatchObject({ photo: '', path: '', pathMD5: '' });
  });
});
