import { afterAll, beforeAll, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import type { JIMMessage } from '#/framework/jim/packets';
import { composeGroupLine } from '#/framework/jim/requests/groupLines';
import { JIMGroup } from '#/framework/jim/requests/JIMGroup';
import { JIMRequest } from '#/framework/jim/requests/JIMRequest';
import { JIMUser } from '#/framework/jim/requests/JIMUser';

describe('a group line', () => {
  const people = ['我', '甲', '乙', '丙', '丁', '戊', '己'].map((userName, index) => ({ userId: `u${index}`, userName }));
  const compose = (msgType: number, news: unknown, more: Partial<JIMMessage> = {}) =>
    composeGroupLine({ msgType, content: JSON.stringify(news), chatType: 1, groupId: 7, ...more } as JIMMessage, 'u0');
  const byMe = { pullUserId: 'u0', pullUserName: '我' };
  const byOther = { pullUserId: 'u1', pullUserName: '甲' };

  test.each([
    ['I found a group', 101, { ...byMe, members: people.slice(0, 4) }, '你邀请"甲、乙、丙"加入了群聊'],
    ['another founds one', 101, { ...byOther, members: people }, '"甲"邀请你和"乙、丙、丁、戊"加入了群聊'],
    ['another founds one with me alone', 101, { ...byOther, members: people.slice(0, 2) }, '"甲"邀请你加入了群聊'],
    ['I add somebody', 102, { ...byMe, members: [people[0], people[2]] }, '你邀请"乙"加入了群聊'],
    ['I am added', 102, { ...byOther, members: [people[0]] }, '"甲"邀请你加入了群聊'],
    ['I am added with others', 102, { ...byOther, members: [people[0], people[2]] }, '"甲"邀请你和"乙"加入了群聊'],
    ['others are added', 102, { ...byOther, members: people.slice(2, 4) }, '"甲"邀请"乙、丙"加入了群聊'],
    ['many are added', 102, { pullUserId: 'x', pullUserName: '群主', members: people }, '"群主"邀请你和"甲、乙、丙、丁、戊"...等7人加入了群聊'],
    ['I dissolve the group', 104, { groupOwnerId: 'u0', groupOwnerName: '我' }, '你解散了群聊'],
    ['another dissolves it', 104, { groupOwnerId: 'u1', groupOwnerName: '甲' }, '"甲"解散了群聊'],
  ])('when %s', (_case, msgType, news, line) => {
    const message = compose(msgType, { ...news, groupName: '康友群' });
    expect(message).toMatchObject({ content: line, extras: { fromName: '康友群' } });
    expect(!!message.extras!.isMeCreate).toBe(msgType === 101 && line.startsWith('你'));
  });

  it('of a removal belongs into the group, and leaves the notice itself alone', () => {
    const notice = { msgType: 103, chatType: 2, from: 'u1', content: '{"groupId":7,"kickUserName":"甲"}' } as JIMMessage;
    expect(composeGroupLine(notice, 'u0')).toMatchObject({ chatType: 1, groupId: 7, content: '你被"甲"移出群聊' });
    expect(notice).toMatchObject({ chatType: 2, content: expect.stringContaining('{') });
  });

  test.each([[101, '早'], [101, '{"members":[]}'], [102, 'null'], [0, '{"members":[{"userId":"u2"}]}']])(
    'of type %i with %s stays as it came',
    (msgType, content) => expect(composeGroupLine({ msgType, content } as JIMMessage, 'u0')).toEqual({ msgType, content }),
  );
});

describe('requests', () => {
  let server: Awaited<ReturnType<typeof startServer>>;
  beforeAll(async () => {
    server = await startServer();
    Object.assign(uriconfig, { serverUrl: server.origin, projectName: 'pelv/1', jim: { mainUrl: server.origin } });
    UsUtils.lgToken = 'app';
    hooks.showMessage = vi.fn();
  });
  afterAll(() => server.close());
  beforeEach(() => void (server.asked.length = 0));

  it('speak for the session of the chat, and without one for the member', async () => {
    server.replies['/im/user/loadFriends'] = { body: { success: true, data: { list: [] } } };
    JIMRequest.setToken('chat');
    await new JIMUser().loadFriends();
    JIMRequest.setToken(undefined);
    await new JIMUser().loadFriends({ limit: 3 });
    expect(server.asked.map(({ headers, body }) => [headers.authorization, body])).toEqual([
      ['Bearer chat', '{"curPage":1,"limit":500}'],
      ['Bearer app', '{"curPage":1,"limit":3}'],
    ]);
  });

  it('tell a failure to whoever gave a callback, as a text', async () => {
    server.replies['/im/group/quit'] = { body: { success: false, message: '群主不能退出' } };
    expect(await new Promise((done) => void new JIMGroup().quit('7', done))).toEqual({ success: false, message: '群主不能退出' });
    expect(JSON.parse(server.asked[0].body)).toMatchObject({ groupId: 7 });
  });

  it.each<[string, (group: JIMGroup) => Promise<unknown>]>([
    ['found', (group) => group.create({ name: '群', members: ['u2'] })],
    ['leave', (group) => group.quit(8)],
  ])('%s one group, however often the answer gets lost', async (_, ask) => {
    let attempts = 0;
    server.replies['/im/group/create'] = server.replies['/im/group/quit'] = () =>
      (attempts += 1) < 2 ? { status: 502 } : { body: { success: true, data: { id: 8 } } };
    expect(await ask(new JIMGroup())).toMatchObject({ data: { id: 8 } });
    const marks = server.asked.map(({ body }) => JSON.parse(body).mark);
    expect(marks).toEqual([expect.any(String), marks[0]]);
  });

  it('forget the own record of a member who has left before it came', async () => {
    server.replies['/im/user/userInfo'] = { body: { success: true, data: { fuserid: 'u1' } }, after: 20 };
    const user = new JIMUser();
    user.didLogin();
    await vi.waitFor(() => expect(user.userInfo).toEqual({ fuserid: 'u1' }));
    user.didLogout();
    user.didLogin();
    user.didLogout();
    await vi.waitFor(() => expect(server.asked).toHaveLength(2));
    await new Promise((next) => setTimeout(next, 60));
    expect(user.userInfo).toBeUndefined();
  });
});
