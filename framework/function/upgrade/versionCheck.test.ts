/*
 * Runs the checks of `versionCheck` against a local server, with the dialog, the hot update and
 * the alert mocked. Each test sets `uriconfig.updateUrl`, which chooses the question: empty asks
 * the version table, an address ending in "upgrade/check" compares by itself, any other gets the
 * version as a number. What the server was asked and which mocks were called then show the way
 * taken. Server and mocks are shared, so their records are emptied before each test.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { startServer } from '#/framework/core/server.fixture';
import { codePushSync } from '#/framework/function/upgrade/CodePushManager';
import { UpdateModel } from '#/framework/function/upgrade/UpdateModel';
import { isNewer, updateAfterSignIn, updateApp, type CheckCallback } from '#/framework/function/upgrade/versionCheck';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';

vi.mock('#/framework/runtime/overlays/Alert5');
vi.mock('#/framework/function/upgrade/CodePushManager', () => ({ codePushSync: vi.fn() }));
vi.mock('#/framework/function/upgrade/UpdateModel', () => ({ UpdateModel: { show: vi.fn() } }));

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
  const { origin } = server;
  // Sent as 129 where the dots are dropped. Against "1.2.10" it also shows that parts compare as
  // numbers, since as text "10" would come before "9".
  device.version = '1.2.9';
  Object.assign(uriconfig, {
    serverUrl: origin,
    queryUrl: `${origin}/data/query`,
    download: `${origin}/file/download`,
  });
});
afterAll(() => server.close());
// Replies are not cleared here, so each test that asks the server sets its own.
beforeEach(() => {
  vi.clearAllMocks();
  server.asked.length = 0;
  Object.assign(uriconfig, { projectName: 'pelv/1234567', updateUrl: '' });
});

/**
 * Resolves only if the callback is called, which `updateApp` does when it has no upgrade to offer.
 * With an upgrade this would wait forever.
 */
const check = () => new Promise<Parameters<CheckCallback>[0]>((resolve) => void updateApp(resolve));
const rows = (...found: any[]) => ({ body: { status: 200, dataPack: { rows: found } } });
const row = { FVERSION: '1.2.10', FDOWNLOADURL: 'app.apk;9;2027/app.apk;x', FUPFORCE: '', FNOTE: '新功能' };

// In "1.x.3" the "x" parses to NaN; a NaN difference is falsy, so that place is skipped and 3
// against 2 decides.
it.each([
  ['1.2.10', '1.2.9', true],
  ['1.2', '1.2.0', false],
  ['2', '1.9.9', true],
  ['1.x.3', '1.2.2', true],
  ['1.2.9', '1.2.10', false],
])('takes %s for newer than %s: %s', (version, than, expected) => expect(isNewer(version, than)).toBe(expected));

it('offers a newer version once, however many ask', async () => {
  server.replies['/data/query'] = { ...rows(row), after: 20 };
  await Promise.all([updateApp(), updateApp()]);
  // Both calls start before a reply is there, so the second gets the promise that is still
  // running.
  expect(server.asked).toHaveLength(1);
  const { queryCdions } = JSON.parse(JSON.parse(server.asked[0].body).__body);
  expect(queryCdions.items.map(({ name, value }: any) => [name, value])).toEqual([
    ['FTYPE', 'Android'],
    ['FC1', device.bundleId],
  ]);
  // The path is the third piece of `FDOWNLOADURL` between semicolons, and an empty `FUPFORCE`
  // becomes 0.
  expect(UpdateModel.show).toHaveBeenCalledWith({
    update_must: 0,
    update_log: '新功能',
    new_download_link: `${server.origin}/file/public/download?path=2027/app.apk&pn=pelv/1234567`,
  });
  expect(codePushSync).not.toHaveBeenCalled();
});

it.each([
  ['there is none', []],
  ['it is the installed one', [{ ...row, FVERSION: '1.2.9' }]],
  ['it has no package', [{ ...row, FDOWNLOADURL: '' }]],
])('looks for a hot update when %s', async (_, found) => {
  server.replies['/data/query'] = rows(...found);
  expect(await check()).toMatchObject({ success: false, data: { status: 200 } });
  // The callback is called before `offer` returns, so the hot update starts a little after `check`
  // resolves.
  await vi.waitFor(() => expect(codePushSync).toHaveBeenCalledTimes(1));
  expect(UpdateModel.show).not.toHaveBeenCalled();
});

it('asks the update address when there is one', async () => {
  uriconfig.updateUrl = `${server.origin}/upgrade`;
  server.replies['/upgrade'] = { body: { msg: 'success', data: [{ new_version_code: 129 }] } };
  expect(await check()).toMatchObject({ success: true });
  expect(server.asked[0].url).toBe('/upgrade?vcode=129');
  // 130 is greater than the installed 129, and the entry goes to the dialog unchanged.
  const newest = { new_version_code: 130, new_download_link: 'https://x/app.apk' };
  server.replies['/upgrade'] = { body: { msg: 'success', data: [newest] } };
  await updateApp();
  expect(UpdateModel.show).toHaveBeenCalledWith(newest);
});

// A refusal is still an answer without an upgrade, so the hot update follows the alert. A failed
// request makes `offer` return false, which stops it.
it.each([
  ['knows of nothing newer', { body: { msg: 'success', data: [{ new_version_code: 129 }] } }, { alerts: 0, hot: 1 }],
  ['refuses', { body: { msg: 'error' } }, { alerts: 1, hot: 1 }],
  ['fails', { status: 500 }, { alerts: 1, hot: 0 }],
  ['has a newer one', { body: { msg: 'success', data: [{ new_version_code: 130 }] } }, { alerts: 0, hot: 0 }],
])('goes on after a sign-in when the update address %s', async (_, reply, { alerts, hot }) => {
  uriconfig.updateUrl = `${server.origin}/upgrade`;
  server.replies['/upgrade'] = reply;
  await updateAfterSignIn();
  expect([vi.mocked(alert).mock.calls.length, vi.mocked(codePushSync).mock.calls.length]).toEqual([alerts, hot]);
});

it('asks an address that compares the versions itself', async () => {
  uriconfig.updateUrl = `${server.origin}/upgrade/check`;
  const answer = (dataPack: object) => (server.replies['/upgrade/check'] = { body: { status: 200, dataPack } });
  answer({ fversion: '1.3', forceupdate: true, fnote: '新功能', downloadUrl: 'https://x/app.apk' });
  await updateApp();
  expect(server.asked[0].url).toContain('?fpackagetype=android&fversion=1.2.9&fprojectname=pelv&faccount=1234567');
  const offered = { update_must: 1, update_log: '新功能', new_download_link: 'https://x/app.apk' };
  expect([vi.mocked(UpdateModel.show).mock.calls, codePushSync]).toEqual([[[offered]], expect.any(Function)]);
  expect(codePushSync).not.toHaveBeenCalled();
  // Without `fversion` there is no upgrade, so the hot update gets its turn.
  answer({});
  await updateApp();
  expect(codePushSync).toHaveBeenCalledTimes(1);
});

it('reports a failure to whoever listens', async () => {
  server.replies['/data/query'] = { status: 500 };
  expect(await check()).toMatchObject({ success: false });
  // A callback takes the failure in place of the alert; the call without one below does alert.
  expect(alert).not.toHaveBeenCalled();
  await updateApp();
  expect(alert).toHaveBeenCalledWith('提示', expect.stringContaining('升级检测出现错误，请联系管理员！'));
  expect(codePushSync).not.toHaveBeenCalled();
});

it('does nothing without a project', async () => {
  uriconfig.projectName = '';
  await updateApp(() => expect.fail('it answered'));
  expect(server.asked).toEqual([]);
});
