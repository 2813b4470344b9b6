/*
 * Runs `MbInterface` over real requests to a test server, whose `replies` each test sets by path
 * before it asks. Navigation and alerts are mocked, so an opened page shows up as a call of
 * `navigate`. `answered` turns the callback style into promises that the tests can await.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { answered, MbInterface } from '#/framework/function/MbInterface';
import { navigate } from '#/framework/runtime/navigation/navigation';

vi.mock('#/framework/runtime/overlays/Alert5');
vi.mock('#/framework/runtime/navigation/navigation', () => ({ navigate: vi.fn() }));

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
  const { origin } = server;
  // The server's origin is known once it has started, so the addresses are filled in here, before
  // the first test.
  Object.assign(uriconfig, {
    projectName: 'pelv/1',
    serverUrl: origin,
    getFlowInfo: `${origin}/flow/open`,
    openOrdernumber: `${origin}/flow/openOrdernumber`,
    queryTask: `${origin}/flow/queryTask`,
  });
  hooks.showMessage = vi.fn();
});
afterAll(() => server.close());

test('a workflow opens the page bound to it, and an order has its own', async () => {
  const path = '/pelv/APP/Flow/view/Approval.mbv';
  // Both replies have status 200; they differ in what `mbform` holds, and that decides between the
  // error and the page.
  server.replies['/flow/open'] = { body: { status: 200, outParameter: { task: { mbform: '' }, order: {} } } };
  const outParameter = { task: { mbform: path }, order: { n: 1 } };
  server.replies['/flow/openOrdernumber'] = { body: { status: 200, outParameter } };
  const open = (question: object) => answered((answer) => MbInterface.openFlow(question, answer));

  expect(await open({ funcPath: 'm' })).toEqual({ success: false, error: '流程未绑定手机页面！' });
  // The order number wins over `funcPath`: had the question gone to `/flow/open` again, the error
  // above would come back.
  expect(await open({ funcPath: 'm', fordernumber: 'B1' })).toEqual({
    success: true,
    page: PublicUtils.parsePagePath(path),
    flow: outParameter,
  });
});

test('a cancelled question is answered as a failed one', async () => {
  server.replies['/flow/queryTask'] = { body: { status: 200, dataPack: { rows: [] } }, after: 2000 };
  // The trailing `()` calls the cancel function that `queryTask` returns, while the reply is still
  // held back. The aborted request's failure is caught and lacks status 200, so it becomes an
  // ordinary failed answer. `pageNum` 1 is the default.
  const answer = answered((resolve) => MbInterface.queryTask({}, resolve)());
  expect(await answer).toMatchObject({ success: false, outParameter: { pageNum: 1 } });
});

test('another web system opens with a ticket, or the user learns why not', async () => {
  UsUtils.lgToken = 'anna';
  // The address ends in a slash, which `openSSO` drops before it adds `/sso`; the expected address
  // has just one.
  const info = { clientId: 'mall', serverPn: 'pelv/1', serverUrl: `${server.origin}/` };
  server.replies['/sso/get-sso-info'] = { body: { status: 200, dataPack: info } };
  server.replies['/sso/get-ticket'] = ({ body }) => ({
    body: JSON.parse(body).token ? { status: 200, dataPack: 't1' } : { status: 500, msg: '登录已失效' },
  });
  await MbInterface.openSSO({ url: 'https://h/a?b=1', name: '钱包' });
  // The target is encoded, so its own `?b=1` stays part of `service`.
  const uri = `${server.origin}/sso/remote-login?ticket=t1&service=https%3A%2F%2Fh%2Fa%3Fb%3D1`;
  expect(navigate).toHaveBeenCalledExactlyOnceWith('WebExplorer', { uri, title: '钱包' });

  // Without a token the ticket is refused, and `openSSO` shows the server's text itself. A second
  // message from `request` would break the exactly-once check.
  UsUtils.lgToken = undefined;
  await MbInterface.openSSO({ url: 'x', name: '钱包' });
  expect(hooks.showMessage).toHaveBeenCalledExactlyOnceWith('登录已失效', 'error');
});
