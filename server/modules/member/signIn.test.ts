/*
 * Runs the ways to register, sign in, change a password and sign out against one test server, and
 * checks what is refused on the way. The tests share a phone, a clock and the server's data, so
 * their order counts: the first one creates the account and leaves it with the password third1,
 * and the later ones sign in to that account by code, by WeChat and by password. Time passes by
 * moving the server's clock, which also lets codes and blocks lapse.
 */
import { expect, test } from 'vitest';
import { startTestServer } from '#/server/core/startTestServer';
import { md5 } from '#/server/core/testClient';

const guest = await startTestServer();

const phone = '15500000001';
/**
 * Compared with toEqual, so a refusal that carried a token or other data besides these three
 * fields would fail.
 */
const refused = { success: false, status: 500, msg: expect.any(String) };
const wait = (seconds: number) => guest.post('/test/clock', { seconds });

/**
 * The clock moves on first because a phone that has just been sent a code is refused another. The
 * code is then read through a test route, as no message reaches a real phone.
 */
async function newCode() {
  await wait(60);
  expect(await guest.post('/sms/captcha', { phone })).toMatchObject({ success: true, status: 200 });
  return (await guest.post('/test/sms', { phone })).code as string;
}

test('a member registers, signs in, changes the password and leaves', async () => {
  const captcha = await newCode();
  // A code with which no account was found can still be used to register.
  expect(await guest.post('/login/sso-login', { type: 'sms', phone, captcha })).toEqual(refused);
  const account = { type: 'phone', phone, captcha, password: md5('first1'), usernameid: '用户abc' };
  expect(await guest.post('/login/sso-reg', account)).toMatchObject({ success: true });
  expect(await guest.post('/login/sso-login', { username: phone, password: md5('wrong1') })).toEqual(refused);

  const member = await guest.signIn(phone, 'first1');
  const { dataPack } = await member.post('/sys/user/detail');
  expect(dataPack).toMatchObject({ fusername: '用户abc', fmbphone: phone });
  expect(JSON.stringify(dataPack)).not.toContain('password');

  // A second session of the same member. The password change below must end this one and keep the
  // session that asked for it.
  const elsewhere = await guest.signIn(phone, 'first1');
  const change = (oldPwd: string, newPwd = 'second') =>
    member.post('/sys/user/update-pwd', { oldPwd: md5(oldPwd), newPwd: md5(newPwd) });
  expect(await change('wrong1')).toEqual(refused);
  expect(await change('first1', '')).toEqual(refused);
  expect(await change('first1')).toEqual({ success: true, status: 200 });
  expect(await elsewhere.post('/login/user/token')).toMatchObject({ status: 401 });
  expect(await guest.post('/login/sso-login', { username: phone, password: md5('first1') })).toEqual(refused);

  expect(await member.post('/login/user/token')).toEqual({ success: true, status: 200 });
  await member.post('/login/sso-logout', { token: member.token });
  expect(await member.post('/login/user/token')).toMatchObject({ status: 401 });

  // Replacing a forgotten password ends all other sign-ins.
  const other = await guest.signIn(phone, 'second');
  // A guest asks here, so there is no session to spare. The member signs in with third1 from now
  // on, which the log test relies on.
  await guest.post('/sys/user/forgot-pwd', { phone, captcha: await newCode(), password: md5('third1') });
  expect(await other.post('/sys/user/detail')).toMatchObject({ status: 401 });
  expect((await guest.signIn(phone, 'third1')).token).toBeTruthy();
});

test('who guesses passwords has few tries, and who knows them has many', async () => {
  await wait(60);
  const enter = (username: string, password: string, more: object = {}) =>
    guest.post('/login/sso-login', { username, password: md5(password), ...more });
  const welcome = { success: true, status: 200, token: expect.any(String) };
  // Eight is more than the five wrong tries allowed below, so right passwords do not use up tries.
  for (let time = 0; time < 8; time++) expect(await enter('13800138000', 'abc123')).toEqual(welcome);

  // Guesses that come all at once are counted before they are answered.
  const guesses = await Promise.all(['1', '2', '3', '4', '5', '6', '7'].map((guess) => enter('13800138000', guess)));
  // Of seven guesses five are told that the password is wrong. The other two are turned away with
  // another message.
  expect(guesses.filter(({ msg }) => msg === '手机号或密码错误')).toHaveLength(5);
  // The block holds for the right password too, but for this phone alone: the next line enters
  // with another one.
  expect(await enter('13800138000', 'abc123')).toEqual(refused);
  expect(await enter('13800138002', 'abc123')).toEqual(welcome);
  // Each plain object inherits a constructor, so a bare lookup of the type would find a function
  // here.
  expect(await enter('13800138002', 'abc123', { type: 'constructor' })).toEqual(refused);
  await wait(61);
  expect(await enter('13800138000', 'abc123')).toEqual(welcome);

  // One network address tries the same password on many phones.
  const phones = Array.from({ length: 50 }, (_, index) => String(15600000000 + index));
  // Fifty phones get one try each, so none reaches its own limit of five. What blocks the next
  // sign-in is the count for the address.
  await Promise.all(phones.map((username) => enter(username, 'abc123')));
  expect(await enter('13800138002', 'abc123')).toEqual(refused);
  // Lets the block of the address lapse, since the following tests come from the same one.
  await wait(61);
});

test('a code works once, for five minutes, and not for those who guess', async () => {
  const enter = (captcha: string, mark?: any) => guest.post('/login/sso-login', { type: 'sms', phone, captcha, mark });
  const welcome = { success: true, token: expect.any(String) };
  const used = await newCode();
  expect(await enter(used)).toMatchObject(welcome);
  // The code was used without a mark, so no later request can pass for a repeat of the first,
  // whatever mark it sends.
  for (const mark of [undefined, null, '', 'a']) expect(await enter(used, mark)).toEqual(refused);

  // A request whose answer was lost comes again.
  const lost = await newCode();
  for (let time = 0; time < 2; time++) expect(await enter(lost, 'a')).toMatchObject(welcome);
  expect(await enter(lost, 'b')).toEqual(refused);

  const old = await newCode();
  // Five minutes are 300 seconds, so this is one second too late.
  await wait(301);
  expect(await enter(old)).toEqual(refused);

  const guessed = await newCode();
  // Picks a guess that is sure to be wrong, even if the code happens to be 000000. After five of
  // them the right code is void as well.
  for (let guess = 0; guess < 5; guess++) await enter(guessed === '000000' ? '111111' : '000000');
  expect(await enter(guessed)).toEqual(refused);

  expect(await guest.post('/sms/captcha', { phone })).toEqual(refused); // Too soon.
});

test('a WeChat account waits for a phone, then signs in by itself', async () => {
  // The account is the part before the dot, so wechat-someone.2 further down is a new code for the
  // same account.
  const code = 'wechat-someone.1';
  const enter = (request: object) => guest.post('/login/sso-login', { type: 'wx', ...request });
  const { bind, loginKey } = await enter({ code });
  expect(bind).toBe(false);
  const authorize = (captcha: string) =>
    guest.post('/login/sso-authorize', { type: 'wxApp', phone, captcha, code: '123456', loginKey });
  // The wrong captcha must not use up the loginKey, because the next line sends it again.
  expect(await authorize('0')).toEqual(refused);
  expect(await authorize(await newCode())).toMatchObject({ success: true });

  // Without a dot the code names no account, and here no loginKey helps out.
  expect(await enter({ code: '123456' })).toEqual(refused);
  expect(await enter({ code: 'wechat-someone.2' })).toMatchObject({ bind: true, token: expect.any(String) });
});

test('the log shows requests without what is secret', async () => {
  await guest.post('/login/sso-login', { username: phone, password: md5('third1') });
  // Hides secrets in two harder places: a token in the query string, and a password in JSON text
  // inside the body.
  await guest.post(`/sso/get-ticket?token=${md5('x')}`, { __body: JSON.stringify({ FtradePwd: md5('third1') }) });
  const { dataPack } = await guest.post('/test/requests');
  // The ticket request is the last entry, so the sign-in is the one before it.
  expect(dataPack.at(-2)).toMatchObject({ path: '/login/sso-login', body: { username: phone, password: '***' } });
  expect(JSON.stringify(dataPack)).not.toMatch(new RegExp(`${md5('third1')}|${md5('x')}`));
});
