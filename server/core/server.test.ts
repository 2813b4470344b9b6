/*
 * Runs the whole server in this process and checks what a client sees of it: uploads, limits,
 * proxies, sockets, the test switches and the delivery of the app. Tests speak real HTTP through
 * `guest` and `member`, who share one server, or build a server of their own where options or the
 * disk matter, and then close it. Those that need no network use `inject`. Because server and
 * tests share the `limits` object, a test can lower a limit and has to put the old value back.
 * Members are registered under a different phone number in each test, so that none meets the
 * uploads counted for another.
 */
import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { limits } from './limits';
import { createServer } from './server';
import { startTestServer } from './startTestServer';
import { md5, TestClient } from './testClient';

const guest = await startTestServer();
const member = await guest.register('15500000001');

test('an uploaded file comes back whole or in part, without headers', async () => {
  const form = new FormData();
  form.append('files', new File(['0123456789'], '单据;<b>.HTML'));
  // No content type is set here: `fetch` derives it from the form, together with the boundary.
  const send = async (client: TestClient, path: string) =>
    (await client.fetch(path, { method: 'POST', body: form })).json();
  // The refusal is read from the reply's own `status` field, not from the HTTP status.
  expect(await send(guest, '/file/upload')).toMatchObject({ success: false, status: 401 });

  const { success, dataPack: [{ oname, nname, size }] } = await send(member, '/file/upload');
  expect([success, oname, size]).toEqual([true, '单据;<b>.HTML', 10]);
  // The stored name keeps nothing of the given one but its ending, in small letters: `.HTML`
  // becomes `.html`.
  expect(nname).toMatch(/^[\w/-]{30,}\.html$/);

  // A guest may read what he could not upload. The stored name has no leading slash, and the
  // download has to accept one all the same.
  const whole = await guest.fetch(`/file/download?path=/${nname}`);
  expect(await whole.text()).toBe('0123456789');
  // A stranger's page must not stand or run as one of ours.
  expect(whole.headers.get('content-type')).toBe('text/plain; charset=utf-8');
  expect(whole.headers.get('content-security-policy')).toContain('sandbox');
  // Both ends of a range count, so 2-4 is three bytes of the ten.
  const part = await guest.fetch(`/file/static/preview?relativePath=${nname}`, { headers: { range: 'bytes=2-4' } });
  expect([part.status, await part.text(), part.headers.get('content-range')]).toEqual([206, '234', 'bytes 2-4/10']);

  // In turn: an address that does not exist, a way out of the folder, no path, and two paths. Of
  // two equal names the query parser keeps the last, so the final one asks for `b`, which nobody
  // has uploaded.
  const wrong = [`public/static/preview?relativePath=${nname}`, 'download?path=../main.ts', 'download', 'download?path=a&path=b'];
  for (const path of wrong) {
    expect((await guest.fetch(`/file/${path}`)).status).toBe(404);
  }
});

test('an upload brings files, and not much else', async () => {
  const send = async (body: FormData | string, headers = {}) =>
    (await member.fetch('/file/upload', { method: 'POST', headers, body })).json();
  const form = new FormData();
  // The 21 fields hold one character each, so it is their number that brings the 413, not their
  // size.
  for (let field = 0; field < 21; field++) form.append('text', 'x');
  form.append('files', new File(['x'], 'a.txt'));
  expect(await send(form)).toMatchObject({ success: false, status: 413 });
  // The type names no boundary, so the body cannot be taken apart. The message shows that this was
  // refused on purpose: an unexpected error would say 服务器出错了.
  expect(await send('x', { 'content-type': 'multipart/form-data' })).toMatchObject({ success: false, status: 500, msg: '提交的数据有误' });
});

test('an upload that breaks off leaves nothing behind, nor does a member who closes his account', async () => {
  // With tables in memory the uploads would go to a temporary folder of random name. This test has
  // to look into the folder, so it brings its own.
  const data = mkdtempSync(join(tmpdir(), 'uploads-'));
  const server = await createServer({ data, test: true });
  const sender = await new TestClient(await server.listen({ port: 0, host: '127.0.0.1' })).register('15500000002');
  const headers = { 'content-type': 'multipart/form-data; boundary=end' };
  // A part ends without a line break and without the closing `--end--`. The body below therefore
  // stops in the middle of its second file.
  const part = (name: string, text: string) =>
    `--end\r\ncontent-disposition: form-data; name="files"; filename="${name}"\r\n\r\n${text}`;
  // The error handler logs answers from 500 up. One such line is swallowed here, and later ones
  // still appear.
  vi.spyOn(console, 'error').mockReturnValueOnce();
  const body = `${part('a.txt', 'whole')}\r\n${part('b.txt', 'x'.repeat(100_000))}`;
  expect((await sender.fetch('/file/upload', { method: 'POST', headers, body })).ok).toBe(false);
  // Folders may stay behind, so files alone are counted.
  const left = () => readdirSync(join(data, 'files'), { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
  // `a.txt` had arrived whole, but it must go with the upload it belonged to.
  expect(left()).toEqual([]);

  const form = new FormData();
  // The path is relative, so the tests have to be started from the root of the project.
  form.append('files', new File([readFileSync('server/sample/pictures/members/u1.webp')], 'me.webp'));
  const { dataPack: [{ nname }] } = await (await sender.fetch('/file/upload', { method: 'POST', body: form })).json();
  // Writes the stored name into the member's row, which ties the file to the account.
  await sender.put('member', { phone: '15500000002' }, { photo: `me.webp;1;${nname};` });
  expect((await sender.fetch(`/file/static/preview?relativePath=${nname}&width=200`)).ok).toBe(true);
  // The request for width 200 has made a second file, the smaller copy next to the original.
  // Closing the account must remove both.
  expect(left()).toHaveLength(2);
  expect(await sender.post('/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/YongHuXinXi.func?ftype=1')).toMatchObject({ success: true });
  expect(left()).toEqual([]);
  // The server deletes its upload folder itself only when the tables are in memory. Here the test
  // does it, once the database is closed.
  await server.close();
  rmSync(data, { recursive: true });
});

test('uploads side by side share the limit of the day, and what is refused does not count', async () => {
  const { uploads } = limits;
  limits.uploads = 3_000_000;
  const sender = await guest.register('15500000003');
  const send = async (size: number) => {
    const body = new FormData();
    body.append('files', new File([new Uint8Array(size)], 'a.bin'));
    return (await (await sender.fetch('/file/upload', { method: 'POST', body })).json()).success;
  };
  // Three times 900,000 make 2.7 million, and a fourth would make 3.6 million. As all five start
  // together, each has to count what the others are still sending, or more than three would pass.
  const together = await Promise.all(Array.from({ length: 5 }, () => send(900_000)));
  expect(together.filter(Boolean)).toHaveLength(3);
  // These run one after the other. From 2.7 million, 400,000 would lead to 3.1 million and is
  // refused; 200,000 leads to 2.9 million and passes; the next 200,000 would again be too much.
  // Had the refused 400,000 counted, the second would fail, too.
  expect([await send(400_000), await send(200_000), await send(200_000)]).toEqual([false, true, false]);

  // Phones hear the answer once they have sent everything: the server has to take it.
  const socket = connect(Number(new URL(guest.address).port), '127.0.0.1');
  const part = 'content-disposition: form-data; name="files"; filename="a.bin"\r\n\r\n';
  // The body is plain ASCII, so its length in characters is also the `content-length` in bytes.
  const body = `--end\r\n${part}${'x'.repeat(20_000_000)}\r\n--end--\r\n`;
  const head = ['POST /file/upload HTTP/1.1', 'host: x', `token: ${sender.token}`, `content-length: ${body.length}`];
  // Listens before anything is sent, so that an early answer is not missed.
  const answer = once(socket, 'data');
  // The callback runs when all 20 MB have been handed over. If the server stopped reading after
  // its refusal, it would never run and the test would time out.
  await new Promise((sent) => socket.write(`${head.join('\r\n')}\r\ncontent-type: multipart/form-data; boundary=end\r\n\r\n${body}`, sent));
  expect(String(await answer)).toContain('请明天再试');
  socket.destroy();
  limits.uploads = uploads;
});

test('a file of one byte counts as much as the disk needs for it', async () => {
  const { uploads } = limits;
  limits.uploads = 50_000;
  const sender = await guest.register('15500000004');
  const send = async (files: number) => {
    const body = new FormData();
    for (let file = 0; file < files; file++) body.append('files', new File(['x'], 'a.txt'));
    return (await (await sender.fetch('/file/upload', { method: 'POST', body })).json()).success;
  };
  // Twenty files hold 20 bytes, yet exceed 50,000, while ten fit once and not twice. So each must
  // count for more than 2,500 bytes and at most 5,000; blocks of 4,096, for instance, would give
  // 81,920, 40,960 and again 81,920.
  expect([await send(20), await send(10), await send(10)]).toEqual([false, true, false]);
  limits.uploads = uploads;
});

test('a proxy on this machine says who asks and how, and nobody else does', async () => {
  const server = await createServer({ data: ':memory:' });
  const headers = { host: 'mall.example', 'x-forwarded-proto': 'https' };
  // `inject` opens no connection, so the test can choose the address a request seems to come from.
  const addressFor = async (remoteAddress: string) =>
    (await server.inject({ url: '/sso/get-sso-info', headers, remoteAddress })).json().dataPack.serverUrl;
  expect([await addressFor('127.0.0.1'), await addressFor('10.0.0.2')]).toEqual(['https://mall.example', 'http://mall.example']);
  await server.close();
});

test('without sample data nobody plays WeChat or Alipay', async () => {
  const server = await createServer({ data: ':memory:', sample: false });
  const post = async (url: string, payload: object) => (await server.inject({ method: 'POST', url, payload })).json();
  // A refusal goes out with HTTP status 200; the 500 stands in the body.
  const refused = { success: false, status: 500, msg: expect.stringContaining('尚未开通') };
  expect(await post('/login/sso-login', { type: 'wx', code: 'anybody.1' })).toEqual(refused);
  expect(await post('/pay/notify', { number: 'ZF1-2', result: 'paid' })).toEqual(refused);
  // Without sample data the new tables hold regions and no members, so this sign-in has nobody to
  // find.
  expect(await post('/login/sso-login', { username: '13800138000', password: md5('abc123') })).toMatchObject({ success: false });
  await server.close();
});

test('nonsense over a socket closes it, and the server lives on', async () => {
  const address = `${guest.address.replace('http', 'ws')}/ws/qr/login/mb/p/t/u`;
  // No JSON, JSON that is no record, a type that is no text, and a message over the limit: the
  // filler alone is as long as the limit, and the rest comes on top.
  for (const text of ['nonsense', 'null', '[1]', '{"type":{}}', `{"type":"${'x'.repeat(limits.message)}"}`]) {
    // The standard constructor takes no headers, so the token travels in the list of subprotocols.
    const socket = new WebSocket(address, ['scan', member.token]);
    socket.onopen = () => socket.send(text);
    const code = await new Promise((closed) => (socket.onclose = (event) => closed(event.code)));
    // Too long a message closes with 1009, the others with 1008. The text is compared along with
    // the code so that a failure shows which one it was.
    expect([text, code]).toEqual([text, text.length > limits.message ? 1009 : 1008]);
  }
  expect(await member.post('/login/user/token')).toMatchObject({ success: true });
});

test('a func unit leads to its page, whatever the slashes', async () => {
  const open = (func: string, unit: string) => guest.post(`${func}?clientType=mb&viewItemId=${unit}`);
  const path = 'pelv/APP/JianKangShengHuo/JianKangShengHuo/view/JianKangShengHuo_DongTai2';
  const { dataPack } = await open('//pelv/APP/ShouYe//func/index.func', 'FuncUnit_CWI5Ww2r');
  expect(dataPack).toEqual({ path });
  // `constructor` is inherited by every plain object. A lookup that did not ask for own keys would
  // find it and not refuse.
  for (const unit of ['FuncUnit_nowhere1', 'constructor']) {
    const refused = { success: false, status: 500, msg: expect.stringContaining(unit) };
    expect(await open('/pelv/APP/ShouYe/func/index.func', unit)).toEqual(refused);
  }
});

test('tests can delay, replace and fail the next answers', async () => {
  const path = '/login/user/token';
  // This reply waits for requests that contain `again`, so the next two calls pass it by: the
  // first gets the 503, which serves once, and the second the usual 401. Then `again` gets the 7
  // twice before the 401 returns.
  await guest.post('/test/reply', { path, match: 'again', times: 2, body: { status: 7 } });
  await guest.post('/test/reply', { path, status: 503 });
  expect((await guest.fetch(path)).status).toBe(503);
  expect(await guest.post(path)).toMatchObject({ status: 401 });
  for (const status of [7, 7, 401]) expect(await guest.post(path, { text: 'again' })).toMatchObject({ status });
});

test('the app comes with the test mark only in test mode, and the switches with it', async () => {
  const app = mkdtempSync(join(tmpdir(), 'app-'));
  writeFileSync(join(app, 'index.html'), '<html><head><title>x</title></head></html>');
  writeFileSync(join(app, 'a.js'), 'run()');
  for (const on of [true, false]) {
    const server = await createServer({ data: ':memory:', test: on, app });
    const get = async (url: string) => {
      const { body, headers } = await server.inject(url);
      // Another site must not lay the app under its own buttons.
      expect(headers['content-security-policy']).toBe("frame-ancestors 'self'");
      return body;
    };
    // The mark has to come first in the head, before any script of the app runs, and also when the
    // address has a query.
    expect((await get('/?open=x')).includes('<head><script>window.TEST = true</script>')).toBe(on);
    expect(await get('/index.html')).toContain('<title>');
    expect(await get('/a.js')).toBe('run()');
    // Outside test mode the switches are not registered at all, hence 404 and no refusal.
    expect((await server.inject({ method: 'POST', url: '/test/requests' })).statusCode).toBe(on ? 200 : 404);
    await server.close();
  }
  rmSync(app, { recursive: true });
});

test('files go out compressed, and those with a digest in their name for good', async () => {
  const app = mkdtempSync(join(tmpdir(), 'app-'));
  // Sixteen times `0f` gives 32 hex digits, which pass for a digest.
  const script = `a-${'0f'.repeat(16)}.js`;
  writeFileSync(join(app, 'index.html'), `<html>${' '.repeat(2000)}</html>`);
  // Each file contains its own name, so the body tells which one was sent. The `.br` file is no
  // real Brotli, which does not matter, as `inject` unpacks nothing.
  for (const name of [script, 'b.js', `${script}.br`]) writeFileSync(join(app, name), name);
  const server = await createServer({ data: ':memory:', app });
  const get = async (url: string) => {
    const { body, headers } = await server.inject({ url, headers: { 'accept-encoding': 'gzip, br' } });
    return { body, encoding: headers['content-encoding'], caching: headers['cache-control'] };
  };
  const forGood = 'public, max-age=31536000, immutable';
  // The file packed beforehand is sent in place of the script. Its address changes with its
  // content, so it may be kept for a year.
  expect(await get(`/${script}`)).toEqual({ body: `${script}.br`, encoding: 'br', caching: forGood });
  // Four bytes without a packed twin go out as they are.
  expect(await get('/b.js')).toEqual({ body: 'b.js', encoding: undefined, caching: 'public, max-age=0' });
  // The page is packed on the way, its spaces making it long enough. It must be asked for anew
  // each time, since its own address stays the same when the app changes.
  expect(await get('/')).toMatchObject({ encoding: 'gzip', caching: 'no-cache' });

  const { statusCode, headers } = await server.inject('/first-banner?pn=pelv/1&width=400');
  // The redirect has to carry the rest of the query along, with the slash in `pn` left as it is.
  expect([statusCode, headers.location]).toEqual([302, expect.stringMatching(/preview\?relativePath=\S+\.webp&pn=pelv\/1&width=400$/)]);
  await server.close();
  rmSync(app, { recursive: true });
});
