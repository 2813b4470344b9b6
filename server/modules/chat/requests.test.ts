/*
 * Checks the chat over HTTP and over open device lines: who may see whom, how friendships begin
 * and end, what a group's members hear, what closing an account leaves behind, and who can fetch a
 * file. The tests share one server and its data and run in order, so friendships, used-up search
 * tries and the clock carry over from one to the next. Most steps pair a request with the packets
 * that it must, or must not, send to the devices.
 */
import { expect, test } from 'vitest';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';
import { enter } from '#/server/modules/chat/device.fixture';

/**
 * `guest` never signs in itself. It shows what somebody without a login gets, and it sets the
 * clock and stored rows.
 */
const guest = await startTestServer();
const [one, two, three, five] = await Promise.all(
  ['13800138000', '13800138002', '13800138003', '13800138005'].map((phone) => guest.signIn(phone)),
);
/**
 * `toEqual` with this also proves that a refusal carries no data. A missing login looks different:
 * it has status 401.
 */
const refused = { success: false, status: 500, msg: expect.any(String) };
const ask = async (client: TestClient, path: string, body?: object) => (await client.post(`/im/${path}`, body)).data;

test('strangers have a name, and friends a number', async () => {
  const stranger = { fuserid: 'u3', fusernameid: '王五', fuserXmJp: 'ww', fmbphone: null, forgid: null };
  expect(await ask(one, 'user/getUserInfo', { userId: 'u3' })).toMatchObject(stranger);
  for (const search of ['u3', '13800138003']) expect(await ask(one, 'user/findUser', { search })).toMatchObject([stranger]);
  // Neither a part of a number or id nor a name finds a stranger. The search stands on both sides
  // of the comparison so that a failure shows which one it was.
  for (const search of ['1380013800', '王五', 'u', '']) expect([search, await ask(one, 'user/findUser', { search })]).toEqual([search, []]);
  expect(await ask(one, 'user/getUserInfo', { userId: 'u2' })).toMatchObject({ fmbphone: '13800138002' });
  expect(await ask(one, 'user/userInfo')).toMatchObject({ fuserid: 'u1', fmbphone: '13800138000' });

  const { list, totalCount } = await ask(one, 'user/loadFriends', { curPage: 1, limit: 500 });
  // The second letters prove that friends get initials too; the totals agree because a limit of
  // 500 puts all 21 on one page.
  expect([list.length, totalCount, list.find(({ fuserid }: any) => fuserid === 'u2').fuserXmJp]).toEqual([21, 21, 'ls']);
  const named = async (search: string) => (await ask(one, 'user/loadUser', { search })).list.map(({ fuserid }: any) => fuserid);
  // An empty search matches everybody within reach: 21 friends and the member himself make 22. The
  // stranger u3 is not found even by his whole id.
  expect([await named('u1'), await named('李'), await named('u3'), (await named('')).length]).toEqual([['u1'], ['u2'], [], 22]);

  expect(await Promise.all(['u2', 'u5', 'u3'].map((friendId) => ask(one, 'user/isFriend', { friendId })))).toEqual([true, true, false]);
  expect(await ask(five, 'user/isFriend', { friendId: 'u1' })).toBe(true);
  expect(await guest.post('/im/user/findUser', { search: 'u3' })).toMatchObject({ status: 401 });

  // After a hundred searches for strangers the member finds nobody any more.
  const tries = Array.from({ length: 100 }, (_, index) => three.post('/im/user/findUser', { search: String(13800138100 + index) }));
  // All hundred tries pass although they run at once. They are counted for this member alone, so
  // the others can go on searching.
  expect((await Promise.all(tries)).filter(({ success }) => !success)).toEqual([]);
  // Used-up tries bring a refusal instead of an empty list, so the answer does not tell whether a
  // number belongs to anybody.
  for (const search of ['13800138006', '13800138199']) expect(await three.post('/im/user/findUser', { search })).toEqual(refused);
  // `getUserInfo` draws on the same count as `findUser`, so changing the path does not help.
  expect(await three.post('/im/user/getUserInfo', { userId: 'u6' })).toEqual(refused);
});

test('an application is one until it is answered, and makes friends of both', async () => {
  const device = await enter(one);
  // Each application is sent twice, and the repetition succeeds without making a second one.
  for (let time = 0; time < 2; time++) {
    expect(await two.post('/im/applyFriend/addFriendSimple', { toUserId: 'u3', postscript: '我是李四' })).toMatchObject({ success: true });
    expect(await three.post('/im/applyFriend/addFriendSimple', { toUserId: 'u1', postscript: '我是王五' })).toMatchObject({ success: true });
  }
  await device.next(27);
  // After the one `changed` packet nothing more may come, although the application to u1 was sent
  // twice.
  expect(await device.settle()).toEqual([]);
  // Nobody can apply to himself or to somebody who is already his friend; u999 is refused as well.
  for (const toUserId of ['u1', 'u2', 'u999']) {
    expect(await one.post('/im/applyFriend/addFriendSimple', { toUserId })).toEqual(refused);
  }

  expect(await ask(one, 'applyFriend/unread')).toBe(2);
  await one.post('/im/applyFriend/read');
  // Reading only clears the count. Both applications still have status 0 below and can be
  // answered.
  expect(await ask(one, 'applyFriend/unread')).toBe(0);
  // The body names u2, yet the list is that of the member who asks, with the latest application
  // first.
  const { list: [application, ...others] } = await ask(one, 'applyFriend/list', { curPage: 1, limit: 15, userId: 'u2' });
  expect(application).toMatchObject({ sendUserId: 'u3', sendUserName: '王五', receiveUserId: 'u1', postscript: '我是王五', status: 0 });
  expect(Math.abs(application.createTime - Date.now())).toBeLessThan(60_000);
  expect(others).toMatchObject([{ sendUserName: '唐果', status: 0 }]);

  const agree = (client: TestClient) => client.post('/im/applyFriend/agreeFriend', { applyId: application.id, nickName: '张三' });
  // Neither an outsider nor the applicant himself can accept; that is up to the receiver.
  for (const stranger of [two, three]) expect(await agree(stranger)).toEqual(refused);
  // Accepting again succeeds too, so a phone may repeat the request.
  for (let time = 0; time < 2; time++) expect(await agree(one)).toMatchObject({ success: true });
  // The member's other phones have to know as well.
  await device.next(27);
  expect(await ask(three, 'user/isFriend', { friendId: 'u1' })).toBe(true);
  await one.post('/im/user/deleteFriend', { toUserId: 'u3' });
  await device.next(27);
  // One side ends the friendship, and it is over for the other as well.
  expect(await ask(three, 'user/isFriend', { friendId: 'u1' })).toBe(false);

  await guest.post('/test/clock', { seconds: 31 * 24 * 3600 });
  const again = await guest.signIn('13800138000');
  // The accepted application keeps status 1, while the one left unanswered has run out with status
  // 2 and can no longer be accepted.
  expect((await ask(again, 'applyFriend/list')).list.map(({ status }: any) => status)).toEqual([1, 2]);
  expect(await again.post('/im/applyFriend/agreeFriend', { applyId: 'HY000001' })).toEqual(refused);
  // The later tests share this server, so the clock has to go back.
  await guest.post('/test/clock', { seconds: -31 * 24 * 3600 });
});

test('a group is made once, lives by its rules, and its members hear of it', async () => {
  const [owner, member] = [await enter(one), await enter(two)];
  // The name has blanks around it, f2 comes twice, and the owner lists himself. The news below
  // must show a trimmed name and two members.
  const create = { name: ' 李四、白桦等群聊 ', members: ['u2', 'f2', 'f2', 'u1'], mark: 'made once' };
  const [first, second] = [await one.post('/im/group/create', create), await one.post('/im/group/create', create)];
  const groupId = first.data.id;
  // The same `mark` brings back the first group instead of making a second.
  expect([typeof groupId, second.data.id]).toEqual(['number', groupId]);
  let latest = 0;
  // Takes the next message of a device and reduces it to sender, type and content. The content is
  // JSON inside the packet's JSON, hence the second parse.
  const news = async (device: typeof owner) => {
    const { data } = await device.next(11);
    expect(data.createTime).toBeGreaterThanOrEqual(latest);
    return [data.from, data.msgType, JSON.parse(data.content)];
  };
  const members = [{ userId: 'u2', userName: '李四' }, { userId: 'f2', userName: '白桦' }];
  // The server's own lines have no writer, so the group's id stands as sender, in text form, while
  // the content carries it as a number.
  const founded = [String(groupId), 101, { groupId, groupName: '李四、白桦等群聊', pullUserId: 'u1', pullUserName: '张三', members }];
  expect([await news(owner), await news(member)]).toEqual([founded, founded]);

  expect(await ask(two, 'group/load', { groupId: String(groupId) })).toEqual({ id: groupId, groupName: '李四、白桦等群聊', memberNum: 3 });
  const photo = '照片.jpg;1;2027-01/u1.jpg;image/jpeg';
  await guest.put('member', 'u1', { photo });
  const leader = { userId: 'u1', username: '张三', photo };
  // A page of two out of three members, with the owner given once more beside the list.
  expect(await ask(two, 'group/members', { groupId, curPage: 1, limit: 2 })).toMatchObject({
    list: [leader, { userId: 'u2' }], owner: leader, totalCount: 3,
  });
  expect(await ask(two, 'group/myAllGroup')).toEqual([{ groupId: 7, groupName: '康友群' }, { groupId, groupName: '李四、白桦等群聊' }]);

  expect([await ask(one, 'group/isOwner', { groupId }), await ask(two, 'group/isOwner', { groupId })]).toEqual([true, false]);

  // The cases run from an outsider, who may do nothing, through a member who lacks the owner's
  // rights, to the owner with input that is not allowed: removing himself, a blank name, and a
  // text in place of a list.
  const forbidden: [TestClient, string, object][] = [
    ...['load', 'members', 'isOwner', 'quit'].map((what): [TestClient, string, object] => [three, what, {}]),
    [three, 'addMember', { members: ['u3'] }], [two, 'addMember', { members: ['u3'] }],
    [two, 'change', { name: 'x' }], [two, 'dissolve', {}], [two, 'kickMember', { members: ['f2'] }],
    [one, 'kickMember', { members: ['u1'] }], [one, 'change', { name: ' ' }], [one, 'addMember', { members: 'f3' }],
  ];
  for (const [client, what, body] of forbidden) {
    expect([what, await client.post(`/im/group/${what}`, { groupId, ...body })]).toEqual([what, refused]);
  }
  // u3 is no friend of the owner at this point, because the test before has ended that friendship.
  expect(await one.post('/im/group/create', { name: 'x', members: ['u3'] })).toEqual(refused);

  await two.post('/im/group/addMember', { groupId, members: ['f3', 'f2'] });
  // f2 was in the group already, so the news names f3 alone.
  expect(await news(owner)).toMatchObject([String(groupId), 102, { pullUserId: 'u2', members: [{ userId: 'f3' }] }]);
  // The one who invites gets the news too. It is taken off here so that it does not stand in for
  // the message expected further down.
  await member.next(11);
  await one.post('/im/group/change', { groupId, name: '早起\n散步' });
  // A new name comes as a `changed` packet with nothing but the id; the phone has to load the
  // rest.
  expect((await member.next(27)).data).toEqual({ groupId: String(groupId) });
  await owner.write({ chatType: 1, groupId, to: String(groupId), content: '大家好' });
  const { createTime, extras } = (await member.next(11)).data;
  expect(extras).toEqual({ fromName: '张三', fromPhoto: photo, toName: '早起 散步' });
  // From here on `news` demands a time no earlier than this message's.
  latest = createTime;
  await one.post('/im/group/kickMember', { groupId, members: ['u2'] });
  // The removed member hears it from the owner, not from the group, which he can no longer load.
  expect(await news(member)).toEqual(['u1', 103, { groupId, groupName: '早起 散步', kickUserId: 'u1', kickUserName: '张三' }]);
  expect(await two.post('/im/group/load', { groupId })).toEqual(refused);

  const next = await guest.signIn('13900000002');
  const stayer = await enter(next);
  await one.post('/im/group/quit', { groupId });
  await stayer.next(27);
  // With u1 and u2 gone, f2 has been there longest and inherits the group.
  expect(await ask(next, 'group/members', { groupId })).toMatchObject({ owner: { userId: 'f2' } });
  await next.post('/im/group/dissolve', { groupId });
  expect(await next.post('/im/group/load', { groupId })).toEqual(refused);
  const last = await enter(await guest.signIn('13900000003'));
  // The group is dissolved by now, yet what waited for this member can still be fetched.
  last.say({ cmd: 19, minId: '', count: 10, groupId });
  const { groups } = (await last.next(20)).data;
  // Older messages have the group's new name as well.
  const lines = groups[groupId].map(({ msgType, extras }: any) => [msgType, extras.toName]);
  // He gets the news of his joining, the owner's text and the end of the group. The founding came
  // before his time, and the removal went only to the one removed.
  expect(lines).toEqual([102, 0, 104].map((type) => [type, '早起 散步']));
});

test('whoever closes his account leaves the chat', async () => {
  const leaver = await guest.register('15500000007');
  const { fuserid } = await ask(leaver, 'user/userInfo');
  // A friendship is two rows, one for each direction.
  for (const [owner, friend] of [['u1', fuserid], [fuserid, 'u1']]) await guest.put('friend', { owner, friend }, {});
  const { id: groupId } = await ask(leaver, 'group/create', { name: '散步', members: ['u1'] });
  const device = await enter(leaver);
  expect(await leaver.post('/pelv/APP/GeRenZhongXin/func/YongHuXinXi.func?ftype=1')).toMatchObject({ success: true });
  // Closing the account also ends the open line, after a last packet that gives the reason.
  expect((await device.next(1)).data.code).toBe(10008);
  // The leaver had founded the group, so it passes to the one member who remains.
  expect(await ask(one, 'group/members', { groupId })).toMatchObject({ list: [{ userId: 'u1' }], owner: { userId: 'u1' } });
});

test('a file is for those to whom it was sent, and for its sender', async () => {
  const form = new FormData();
  form.append('file', new File(['0123456789'], '照片.jpg'));
  const send = async (client: TestClient) => (await client.fetch('/im/file/upload', { method: 'POST', body: form })).json();
  expect(await send(guest)).toMatchObject({ success: false, status: 401 });
  const { success, data: { key } } = await send(one);
  expect(success).toBe(true);
  // Gives for each client the file's text or the status of the refusal, so one comparison shows
  // who can read it.
  const readers = async () => (await Promise.all([one, two, three, guest].map(async (client) => {
    const reply = await client.fetch(`/im/file/download/${key}`);
    return reply.ok ? await reply.text() : reply.status;
  })));
  expect(await readers()).toEqual(['0123456789', 404, 404, 404]);

  // To know the key is not enough, neither to read the file nor to pass it on.
  const [sender, receiver] = [await enter(one), await enter(two)];
  // The size is wrong on purpose: the file has 10 bytes, and the server has to correct the 1.
  const message = { msgType: 1, extras: { url: key, fileName: '照片.jpg', fileSize: 1 } };
  // This member knows the key but was never sent the file, so his message opens it to nobody.
  await receiver.write({ ...message, chatType: 1, groupId: 7, to: '7' });
  expect(await readers()).toEqual(['0123456789', 404, 404, 404]);
  await sender.write({ ...message, to: 'u2' });
  expect(await readers()).toEqual(['0123456789', '0123456789', 404, 404]);
  // Phones fetch small files by themselves: they hear the true size, and none where the sender does not have the file.
  const sizes = [await receiver.next(11), await receiver.next(11)].map(({ data }) => data.extras.fileSize);
  // His own message comes back without a size, and the owner's arrives with the true one.
  expect(sizes).toEqual([undefined, 10]);
  // The same message as before now works, because he has received the file himself, and it opens
  // the file to the third member.
  await receiver.write({ ...message, chatType: 1, groupId: 7, to: '7' });
  expect(await readers()).toEqual(['0123456789', '0123456789', '0123456789', 404]);
  expect((await one.fetch(`/im/file/download/${key}`)).headers.get('cache-control')).toBe('private, no-store');
});
