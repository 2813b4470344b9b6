/*
 * Runs the user and group requests against a local HTTP server and checks what arrives there and
 * what comes back. The server answers by path from `replies` and logs requests in `asked`. Both it
 * and the shared configuration live for the whole suite, so a test that changes the configuration
 * has to put it back.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import { JIMGroup } from '#/framework/jim/requests/JIMGroup';
import { JIMRequest } from '#/framework/jim/requests/JIMRequest';
import { JIMUser } from '#/framework/jim/requests/JIMUser';

describe('requests', () => {
  let server: Awaited<ReturnType<typeof startServer>>;
  beforeAll(async () => {
    server = await startServer();
    Object.assign(uriconfig, { serverUrl: server.origin, projectName: 'pelv/1', jim: { mainUrl: server.origin } });
    UsUtils.lgToken = 'app';
    hooks.showMessage = vi.fn();
  });
  afterAll(() => server.close());
  // Emptied in place, so counts start at zero for each test. The entries in `replies` stay.
  beforeEach(() => void (server.asked.length = 0));

  it('speak for the session of the chat, and without one for the member', async () => {
    server.replies['/im/user/loadFriends'] = { body: { success: true, data: { list: [] } } };
    JIMRequest.setToken('chat');
    await new JIMUser().loadFriends();
    // Without a chat token the request falls back to `UsUtils.lgToken`, hence `Bearer app` below.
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
    // The group was given as the text '7' but travels as a number.
    expect(JSON.parse(server.asked[0].body)).toMatchObject({ groupId: 7 });
  });

  it('go nowhere without a configured chat server', async () => {
    const { jim } = uriconfig;
    uriconfig.jim = undefined;
    await expect(new JIMUser().loadFriends()).rejects.toThrow('聊天功能暂未开通');
    uriconfig.jim = jim;
    expect(server.asked).toEqual([]);
  });

  it.each<[string, (group: JIMGroup) => Promise<unknown>]>([
    ['found', (group) => group.create({ name: '群', members: ['u2'] })],
    ['leave', (group) => group.quit(8)],
  ])('%s one group, however often the answer gets lost', async (_, ask) => {
    let attempts = 0;
    // The first request gets a 502 and the second succeeds, so one call has to send two requests.
    server.replies['/im/group/create'] = server.replies['/im/group/quit'] = () =>
      (attempts += 1) < 2 ? { status: 502 } : { body: { success: true, data: { id: 8 } } };
    expect(await ask(new JIMGroup())).toMatchObject({ data: { id: 8 } });
    const marks = server.asked.map(({ body }) => JSON.parse(body).mark);
    // The repeat must carry the mark of the first request. A fresh mark would make it look like a
    // second order.
    expect(marks).toEqual([expect.any(String), marks[0]]);
  });
});
