import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { createServer } from './server';
import { startTestServer } from './startTestServer';
import type { TestClient } from './testClient';

const guest = await startTestServer();
const member = await guest.register('15500000001');

test('an uploaded file comes back whole or in part, without headers', async () => {
  const form = new FormData();
  form.append('files', new File(['0123456789'], '单据;<b>.HTML'));
  const send = async (client: TestClient, path: string) =>
    (await client.fetch(path, { method: 'POST', body: form })).json();
  expect(await send(guest, '/file/upload')).toMatchObject({ success: false, status: 401 });

  const { success, dataPack: [{ oname, nname, size }] } = await send(member, '/file/upload');
  expect([success, oname, size]).toEqual([true, '单据;<b>.HTML', 10]);
  expect(nname).toMatch(/^[\w/-]{30,}\.html$/);

  const whole = await guest.fetch(`/file/download?path=/${nname}`);
  expect(await whole.text()).toBe('0123456789');
  // A stranger's page must not run as one of ours.
  expect(whole.headers.get('content-security-policy')).toContain('sandbox');
  const part = await guest.fetch(`/file/static/preview?relativePath=${nname}`, { headers: { range: 'bytes=2-4' } });
  expect([part.status, await part.text(), part.headers.get('content-range')]).toEqual([206, '234', 'bytes 2-4/10']);

  for (const path of [`public/static/preview?relativePath=${nname}`, 'download?path=../main.ts', 'download']) {
    expect((await guest.fetch(`/file/${path}`)).status).toBe(404);
  }
});

test('a func unit leads to its page, whatever the slashes', async () => {
  const open = (func: string, unit: string) => guest.post(`${func}?clientType=mb&viewItemId=${unit}`);
  const path = 'pelv/APP/JianKangShengHuo/JianKangShengHuo/view/JianKangShengHuo_DongTai2';
  const { dataPack } = await open('//pelv/APP/ShouYe//func/index.func', 'FuncUnit_CWI5Ww2r');
  expect(dataPack).toEqual({ path });
  for (const unit of ['FuncUnit_nowhere1', 'constructor']) {
    const refused = { success: false, status: 500, msg: expect.stringContaining(unit) };
    expect(await open('/pelv/APP/ShouYe/func/index.func', unit)).toEqual(refused);
  }
});

test('tests can delay, replace and fail the next answers', async () => {
  const path = '/login/user/token';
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
    const get = async (url: string) => (await server.inject(url)).body;
    expect((await get('/?open=x')).includes('<head><script>window.TEST = true</script>')).toBe(on);
    expect(await get('/a.js')).toBe('run()');
    expect((await server.inject({ method: 'POST', url: '/test/requests' })).statusCode).toBe(on ? 200 : 404);
    await server.close();
  }
  rmSync(app, { recursive: true });
});
