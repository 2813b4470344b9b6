/*
 * Drives signing in, signing out, the session check, WeChat and registration against a test
 * server. The cases set what it answers through `replies` and read what it was sent from `asked`,
 * oldest first. Alerts, the loading overlay and navigation are mocks. Before each case the mocks,
 * the request log, the session and both stores are cleared; `replies` and `members` are not, so a
 * change to them lasts into the cases that follow.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { config, uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { startServer } from '#/framework/core/server.fixture';
import { keptSignIn, loginInfo, OrgFunc, UsUtils } from '#/framework/core/session';
import { checkSession } from '#/framework/function/signIn/checkSession';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { LoginRequest } from '#/framework/function/signIn/LoginRequest';
import { navigate, resetInitialRoute } from '#/framework/runtime/navigation/navigation';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { credentials } from '#/platform/credentials';
import { standIns } from '#/platform/standIns';
import { storage } from '#/platform/storage';

// Vitest lifts these calls above the imports, so the sign-in modules already receive the
// replacements when they load.
vi.mock('#/framework/runtime/overlays/Alert5');
vi.mock('#/framework/function/dialogs/toast', () => ({ showLoading: vi.fn(), hideLoading: vi.fn() }));
vi.mock('#/framework/runtime/navigation/navigation', () => ({
  getRoutes: vi.fn(() => []),
  navigate: vi.fn(),
  resetInitialRoute: vi.fn(),
}));

/**
 * The keys are the tokens that the login route gives out, so a token is enough to find its member.
 */
const members: Record<string, any> = {
  anna: { fuserid: 'anna', fmbphone: '13800000001' },
  bea: { fuserid: 'bea', fmbphone: '13900004010' },
};
/** Milliseconds until the server has found a member's record. */
let patience = 0;
let server: Awaited<ReturnType<typeof startServer>>;

// One server serves all cases, and the routes set here are the usual ones that single cases
// replace.
beforeAll(async () => {
  server = await startServer();
  const { origin, replies } = server;
  // The shared object is changed in place, so modules that have already imported it see the new
  // addresses.
  Object.assign(uriconfig, {
    projectName: 'pelv/1234567',
    serverUrl: origin,
    loginUrl: `${origin}/login`,
    login2Url: `${origin}/login`,
    logout: `${origin}/logout`,
    userDetail: `${origin}/detail`,
    register: `${origin}/register`,
    sslAuthorize: `${origin}/authorize`,
  });
  // The token names the member; "nobody" has no record.
  replies['/login'] = ({ body }) => {
    // The token is the first of these fields present: a password sign-in as anna gives "anna", one
    // by SMS for bea gives "bea", and WeChat, which sends neither name nor phone, gives "wx".
    const { username, phone, type } = JSON.parse(body);
    if (username === 'wrong') return { body: { status: 500, msg: '密码错误' } };
    return { body: { status: 200, token: username ?? phone ?? type } };
  };
  replies['/detail'] = ({ headers }) => {
    const dataPack = members[headers.token as string];
    // `patience` is read at each request, so a case can slow the answer down after the route has
    // been set.
    return { body: dataPack ? { status: 200, dataPack } : { status: 500, msg: '没有此用户' }, after: patience };
  };
});
afterAll(() => server.close());

beforeEach(async () => {
  vi.clearAllMocks();
  standIns.reset();
  // Setting the length empties the very array the server holds; a new array would cut the log off
  // from it.
  server.asked.length = 0;
  UsUtils.clean();
  await storage.clear();
  await credentials.clear();
});

type Answer = [ok: boolean, payload?: any];
/**
 * Turns a callback into a promise of all its arguments, so a callback with a single argument gives
 * a list of one.
 */
const answer = (run: (callback: (...all: any[]) => void) => void) =>
  new Promise<Answer>((resolve) => run((...all) => resolve(all as Answer)));
const signIn = (user: string) => answer((done) => LoginFunc.login(user, 'secret', done));
/**
 * In order: the wish to stay signed in, the stored member record and the stored token.
 */
const kept = async () => [
  await keptSignIn.auto(),
  await storage.get('user_info'),
  await credentials.get('login_token'),
];
const page = { showHUD: vi.fn(), dismissHUD: vi.fn() };

describe('signing in', () => {
  it('sends a digest of the password, then reads the member and tells the open pages', async () => {
    // The member is read while the event is being sent, which proves that the record is set before
    // the open pages hear of it.
    const heard = vi.fn(() => OrgFunc.userId());
    const listening = deviceEvents.on(signInEvent, heard);
    expect(await signIn('anna')).toEqual([true, { data: members.anna }]);
    listening.remove();
    // The whole body is compared, so the password itself cannot have been sent along in another
    // field.
    expect(JSON.parse(server.asked[0].body)).toEqual({
      username: 'anna',
      password: '5ebe2294ecd0e0f08eab7690d2a6ee69',
    });
    // The lists must also agree in length, so the event has come exactly once.
    expect(heard.mock.results).toMatchObject([{ value: 'anna' }]);
  });

  it('is kept for the next start only when that is wanted', async () => {
    await signIn('anna');
    expect(await kept()).toEqual([null, null, null]);
    await keptSignIn.setAuto(true);
    await signIn('bea');
    expect(await kept()).toEqual(['true', JSON.stringify(members.bea), 'bea']);
  });

  it('by code leaves nothing of an earlier member, on the phone either', async () => {
    await keptSignIn.setAuto(true);
    await signIn('anna');
    expect(await answer((done) => LoginFunc.loginBySMS('bea', '123456', done))).toEqual([true, { data: members.bea }]);
    // The last request reads the member, so the sign-in is the one before it.
    expect(JSON.parse(server.asked.at(-2)!.body)).toEqual({ type: 'sms', phone: 'bea', captcha: '123456', mark: expect.any(String) });
    expect(OrgFunc.userId()).toBe('bea');
    // The wish to stay signed in outlives the change of member, while anna's record and token do
    // not.
    expect(await kept()).toEqual(['true', '', '']);
  });

  it('without a member record is none: its token goes', async () => {
    await signIn('anna');
    // The login route accepts this name and gives a token; it is the detail route that finds no
    // record, so `completeSignIn` has to undo the sign-in.
    expect(await signIn('nobody')).toEqual([false, { message: '没有此用户' }]);
    expect([UsUtils.lgToken, OrgFunc.userId()]).toEqual([undefined, undefined]);
    // Anna's phone number stays in the sign-in details; only the password is emptied.
    expect(await loginInfo.read()).toMatchObject({ user: members.anna.fmbphone, password: '' });
  });

  it('that fails changes nothing for who is signed in', async () => {
    await signIn('anna');
    expect(await signIn('wrong')).toEqual([false, { message: '密码错误' }]);
    // One more request shows which token is in use after the failure.
    await answer((done) => LoginRequest.getUserInfo(done));
    expect(server.asked.at(-1)!.headers.authorization).toBe('Bearer anna');
  });

  it('is not finished for a member who has left meanwhile', async () => {
    // The delay opens a gap between the token and the member record. `vi.waitFor` looks every 50
    // ms by default, so 100 ms leave it time to see the token and sign the member out before the
    // record arrives.
    patience = 100;
    const slow = signIn('anna');
    await vi.waitFor(() => expect(UsUtils.lgToken).toBe('anna'));
    UsUtils.clean();
    expect((await slow)[0]).toBe(false);
    // The delay is shared with the later cases, so it goes back to 0.
    patience = 0;
    expect(OrgFunc.userId()).toBeUndefined();
  });
});

describe('signing out', () => {
  // A refusal can stand in the body's status or in the HTTP status; all three replies must end in
  // the same signed-out state.
  const cases = {
    'when the server agrees': { body: { status: 200 } },
    'when the server no longer knows the token': { body: { status: 500, msg: 'token为空' } },
    'when the token has run out': { status: 401 },
  };
  it.each(Object.entries(cases))('%s forgets the member', async (_, reply) => {
    await keptSignIn.setAuto(true);
    await signIn('anna');
    server.replies['/logout'] = reply;
    await LoginRequest._logout(page);
    expect(UsUtils.lgToken).toBeUndefined();
    expect(await kept()).toEqual(['true', '', '']);
    expect(resetInitialRoute).toHaveBeenCalled();
    expect(page.dismissHUD).toHaveBeenCalled();
  });

  it('that is refused says why, once, and the member stays', async () => {
    // The message bar is watched as well, because the reason must appear in the alert alone.
    const bar = vi.spyOn(hooks, 'showMessage');
    await signIn('anna');
    server.replies['/logout'] = { body: { success: true, status: 500, msg: '请稍后再试' } };
    await LoginRequest._logout(page);
    expect(alert).toHaveBeenCalledExactlyOnceWith('提示', '请稍后再试');
    expect(bar).not.toHaveBeenCalled();
    expect(UsUtils.lgToken).toBe('anna');
  });
});

describe('checkSession', () => {
  // Each case holds a name, the server's reply and whether the sign-in should count as valid. In
  // the first, "401" is part of the phone number, but the record's status is 200, so it holds;
  // "error 401" is no record, so its text is searched.
  const cases: [string, any, boolean][] = [
    [
      'a good record with a phone number that holds 401',
      { body: { success: true, status: 200, phone: '13900004010' } },
      true,
    ],
    ['a record that refuses', { body: { success: false, status: 401 } }, false],
    ['a text that refuses', { body: 'error 401' }, false],
    ['another text', { body: 'OK' }, true],
    ['no answer', { status: 500 }, false],
  ];
  it.each(cases)('judges %s', async (_, reply, holds) => {
    server.replies['/login/user/token'] = reply;
    const calls: string[] = [];
    // The names are noted in the order of the calls, so the comparison also proves that `complete`
    // comes last.
    const note = (name: string) => () => void calls.push(name);
    await checkSession({ success: note('success'), fail: note('fail'), complete: note('complete') });
    expect(calls).toEqual([holds ? 'success' : 'fail', 'complete']);
  });
});

describe('WeChat', () => {
  beforeAll(() => void (config.buildId = 'build'));
  // Presets the answer of the WeChat app: consent, with the code that the sign-in must pass on.
  const allow = () => standIns.preset('wechat.sendAuthRequest', { errCode: 0, code: 'once' });

  it('signs in, and is kept from then on', async () => {
    allow();
    // The token of a WeChat sign-in is its type, so the record has to be filed under "wx".
    members.wx = { fuserid: 'wx' };
    const result = await new Promise((callback) => LoginFunc.miniProgramLogin({ callback }));
    expect(result).toEqual({ success: true, data: members.wx });
    expect(JSON.parse(server.asked[0].body)).toMatchObject({ type: 'wx', deployId: 'build', code: 'once' });
    // Nothing here has asked for the sign-in to be kept, so WeChat sign-in sets that wish itself.
    expect(await kept()).toEqual(['true', JSON.stringify(members.wx), 'wx']);
  });

  it('asks for a phone number when the account has none', async () => {
    allow();
    // The usual route is put back at the end, because the next case signs in through it.
    const usual = server.replies['/login'];
    server.replies['/login'] = { body: { status: 200, bind: false, loginKey: 'key' } };
    await LoginFunc.miniProgramLogin();
    expect(navigate).toHaveBeenCalledWith('BindPhone', { deployId: 'build', loginKey: 'key' });
    expect(UsUtils.lgToken).toBeUndefined();
    server.replies['/login'] = usual;
  });

  it('signs in with what proved the account when the phone number was bound', async () => {
    allow();
    server.replies['/authorize'] = { body: { status: 200 } };
    const result = await new Promise((callback) => LoginFunc.bind('13800000001', '123456', { callback }));
    expect(result).toMatchObject({ success: true });
    // Binding comes first and the sign-in second; `body &&` lets requests without a body pass
    // unparsed.
    const [binding, signIn] = server.asked.map(({ body }) => body && JSON.parse(body));
    expect(binding).toEqual({
      type: 'wxApp',
      deployId: 'build',
      phone: '13800000001',
      captcha: '123456',
      code: 'once',
      mark: expect.any(String),
    });
    // The sign-in repeats the code that was used for binding, so the user is not asked for consent
    // twice.
    expect(signIn).toEqual({ type: 'wx', deployId: 'build', code: 'once' });
  });

  it.each([
    [-4, '您已拒绝授权'],
    [-2, '您已取消授权'],
  ])('says so when the user answers %i', async (errCode, text) => {
    standIns.preset('wechat.sendAuthRequest', { errCode });
    await LoginFunc.miniProgramLogin();
    expect(alert).toHaveBeenCalledWith('提示', text);
    // Without consent there is no code, so nothing may reach the server.
    expect(server.asked).toEqual([]);
  });
});

it('registers without the fields that were not given', async () => {
  server.replies['/register'] = { body: { status: 200, data: { id: 1 } } };
  const [reply] = await answer((callback) =>
    LoginFunc.registerUser({ phone: '1', captcha: '2', password: '3', callback }),
  );
  // The fields of the reply's `data` are lifted up beside `succeed`.
  expect(reply).toEqual({ succeed: true, id: 1 });
  expect(Object.keys(JSON.parse(server.asked[0].body))).toEqual(['type', 'phone', 'captcha', 'password', 'mark']);
});
