/*
 * Runs `request` against two local servers: `own`, which is entered in `uriconfig` as the
 * project's server, and `foreign`, which stands for any other. A test sets the reply for a path,
 * sends the request, and then looks at what the server was asked, what the promise gave and which
 * hooks were called. Replies, recorded requests and the member's token are shared between the
 * tests. Calls of the hooks are cleared and the token is set again before each test, while replies
 * and recorded requests stay.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { request } from '#/framework/core/request';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import { files } from '#/platform/files';

type Server = Awaited<ReturnType<typeof startServer>>;
let own: Server;
let foreign: Server;

beforeAll(async () => {
  // The origins are known only once both servers run, so the configuration has to wait for them.
  [own, foreign] = await Promise.all([startServer(), startServer()]);
  Object.assign(uriconfig, { serverUrl: own.origin, projectName: 'pelv/1234567' });
});
afterAll(() => Promise.all([own.close(), foreign.close()]));

const showMessage = vi.fn();
const signInRequired = vi.fn();
// The hooks stay replaced for the whole file; clearing the mocks forgets their calls but not the
// replacement.
Object.assign(hooks, { showMessage, signInRequired });

beforeEach(() => {
  vi.clearAllMocks();
  // Tests below log out or sign in as someone else, so each starts from the same token.
  UsUtils.lgToken = 'T1';
});

/**
 * Turns a rejection into a value that can be examined. Should the request succeed, the error from
 * `expect.fail` is thrown in the first handler, which the second does not catch, so the test
 * fails.
 */
const failure = (promise: Promise<unknown>) =>
  promise.then(
    () => expect.fail('it succeeded'),
    (error) => error,
  );

describe('what goes out', () => {
  it('names the project, the language and the member', async () => {
    own.replies['/unit.func'] = { body: { success: true } };
    await request({ url: `${own.origin}/unit.func?ftype=1`, method: 'post', data: { a: 1 }, params: { q: '健康 &' } });
    await request(`${own.origin}/unit.func`, { method: 'POST', data: 'a=1', headers: { authorization: 'mine' } });
    // Taking the requests out also empties the record for later tests.
    const [first, second] = own.asked.splice(0);
    expect(first).toMatchObject({ method: 'POST', body: '{"a":1}' });
    // The address's own query comes first, then project and language, then `params`, where the
    // blank becomes "+" and "&" becomes "%26".
    expect(first.url).toBe('/unit.func?ftype=1&pn=pelv/1234567&locale=zh-CN&q=%E5%81%A5%E5%BA%B7+%26');
    expect(first.headers).toMatchObject({
      'content-type': 'application/json',
      authorization: 'Bearer T1',
      token: 'T1',
    });
    expect(second.url).toBe('/unit.func?pn=pelv/1234567&locale=zh-CN');
    // A text body is sent as a form. The caller's own `authorization` wins, while `token` is still
    // added.
    expect(second.headers).toMatchObject({
      'content-type': 'application/x-www-form-urlencoded',
      authorization: 'mine',
      token: 'T1',
    });
  });

  it('keeps the token from other servers, and from everyone after a logout', async () => {
    foreign.replies['/'] = own.replies['/'] = { body: { success: true } };
    await request({ url: `${foreign.origin}/` });
    // The foreign request went out while T1 was still set, so there the address alone kept the
    // token back. From here on it is the logout.
    UsUtils.clean();
    await request({ url: `${own.origin}/` });
    for (const { headers } of [foreign.asked.pop()!, own.asked.pop()!]) {
      expect(headers).not.toHaveProperty('token');
      expect(headers).not.toHaveProperty('authorization');
    }
  });
});

describe('what the reply means', () => {
  it.each([
    ['success with any status', { success: true, status: '500' }, { success: true, status: 500 }],
    [
      'status 200 alone',
      { status: '200', success: false, data: [1] },
      { status: 200, dataPack: [1], options: { n: 1 } },
    ],
  ])('%s completes', async (_, body, expected) => {
    own.replies['/reply'] = { body };
    expect(await request({ url: `${own.origin}/reply`, method: 'POST', data: { n: 1 } })).toMatchObject(expected);
    expect(showMessage).not.toHaveBeenCalled();
  });

  it.each([
    ['a refusal', { status: '1404', msg: '已下架', detailMsg: 'more' }, { msg: '已下架', detail: 'more' }],
    ['neither success nor status', {}, { msg: 'Error' }],
    ['a page instead of an answer', '<html>', { msg: 'Error' }],
    ['nothing', 'null', { msg: 'Error' }],
    ['an empty answer', '', { msg: 'Error' }],
    ['a list', [], { msg: 'Error' }],
  ])('%s fails, and the message bar says so once', async (_, body, message) => {
    own.replies['/reply'] = { body };
    const url = `${own.origin}/reply`;
    const reply = await failure(request({ url }));
    // Callers get an object even when the body was `null` or mere text, so they can read fields
    // from it without a check.
    expect(reply).toBeInstanceOf(Object);
    // Only the first case has a status to compare; the empty object and the list have none.
    if (typeof body === 'object' && 'status' in body) expect(reply).toMatchObject({ status: 1404, msg: '已下架' });
    expect(showMessage.mock.calls).toEqual([[expect.objectContaining(message), 'error']]);
    // With `ignoreError` the request still fails, but the count stays at the one message from
    // before.
    await failure(request({ url, ignoreError: true }));
    expect(showMessage).toHaveBeenCalledTimes(1);
  });

  it('shows the bare message of a refused export, and stays on the page', async () => {
    own.replies['/export'] = { body: { status: 401, message: '导出失败' } };
    // With this flag in the data, a 401 in the body does not lead to sign-in. The text comes from
    // `message`, and is shown as a plain string instead of an object with `msg` and `detail`.
    const data = { __isIntercept: false, title: 't' };
    const reply = await failure(request({ url: `${own.origin}/export`, method: 'POST', data }));
    expect(reply.options).toEqual(data);
    expect(showMessage.mock.calls).toEqual([['导出失败', 'error']]);
    expect(signInRequired).not.toHaveBeenCalled();
  });

  it('leaves raw bytes alone', async () => {
    // The byte 255 never occurs in UTF-8, so a detour through text would change it.
    own.replies['/bytes'] = { body: Buffer.from([0, 1, 255]), type: 'application/octet-stream' };
    const url = `${own.origin}/bytes`;
    const { data } = await request({ url, responseType: 'arraybuffer' });
    expect([...new Uint8Array(data)]).toEqual([0, 1, 255]);
    // Without a `responseType` the result is the binary object itself and not a reply with `data`.
    expect((await request({ url })).size).toBe(3);
  });
});

describe('a server that asks for a sign-in', () => {
  const refusals = {
    'in the reply': { body: { status: '401', msg: '请登录' } },
    'in its data': { body: { status: 500, data: { status: 401 } } },
    'by HTTP': { status: 401 },
  };

  it.each(Object.entries(refusals))('is heard %s', async (_, reply) => {
    own.replies['/member'] = reply;
    await failure(request({ url: `${own.origin}/member` }));
    expect(signInRequired).toHaveBeenCalledTimes(1);
    // The refusal by HTTP status has no body and stays silent; the other two show one message
    // besides asking for the sign-in.
    expect(showMessage).toHaveBeenCalledTimes('body' in reply ? 1 : 0);
  });

  it.each(Object.entries(refusals))('%s, late, does not disturb who has signed in since', async (_, reply) => {
    own.replies['/member'] = { ...reply, after: 30 };
    const late = failure(request({ url: `${own.origin}/member` }));
    // The token has to change between sending and reply: the refusal then concerns T1, which is no
    // longer in use.
    UsUtils.lgToken = 'T2';
    await late;
    expect(signInRequired).not.toHaveBeenCalled();
  });

  it('does not count when it is not ours', async () => {
    // A 401 from another server says nothing about the member's sign-in here, though its message
    // is still shown.
    foreign.replies['/wallet'] = { status: 401, body: { msg: '钱包未登录' } };
    await failure(request({ url: `${foreign.origin}/wallet` }));
    expect(signInRequired).not.toHaveBeenCalled();
    expect(showMessage.mock.calls).toEqual([['钱包未登录', 'error']]);
  });
});

describe('a request that finds no answer', () => {
  it('fails in time, with words for the user', async () => {
    own.replies['/slow'] = { after: 500 };
    const error = await failure(request({ url: `${own.origin}/slow`, timeout: 20 }));
    expect(showMessage.mock.calls).toEqual([[error.message, 'error']]);
  });

  it('may be a film on its way, and is given up when nothing moves', async () => {
    // Eight parts of 60 ms take 480 ms, longer than the timeout of 300 ms. Each report of progress
    // starts the timeout anew, so the moving upload completes. The silent one is aborted after
    // about 300 ms, and the next check of the signal throws.
    const send = (moves: boolean) => {
      vi.spyOn(files, 'upload').mockImplementationOnce(async ({ signal, onProgress }) => {
        for (let part = 1; part <= 8; part++) {
          await wait(60);
          signal!.throwIfAborted();
          if (moves) onProgress!(part / 8);
        }
        return { status: 200, text: '{"success":true}' };
      });
      return request({ url: `${own.origin}/film`, upload: { field: 'files', paths: [] }, timeout: 300 });
    };
    expect(await send(true)).toEqual({ success: true });
    // No reply came and nobody cancelled, so the server may have received the film: that is what
    // `isLost` tells.
    expect((await failure(send(false))).isLost).toBe(true);
  });

  it('can be cancelled, without a message', async () => {
    own.replies['/slow'] = { after: 500 };
    const controller = new AbortController();
    // `failure` is attached before the abort, so the rejection is already handled when it comes.
    const cancelled = failure(request({ url: `${own.origin}/slow`, signal: controller.signal }));
    controller.abort();
    expect((await cancelled).cancelled).toBe(true);
    expect(showMessage).not.toHaveBeenCalled();
  });
});
