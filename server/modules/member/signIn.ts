/*
 * Opens, checks and ends the sign-ins of members, and keeps their passwords and WeChat accounts. A
 * sign-in goes through a table of ways by its type, and each way that succeeds ends in openSession
 * and answers a token. Steps that need proof of a phone call takeCode before they change the
 * member. A WeChat account without a member is kept in a ticket, whose loginKey the app brings
 * back to '/login/sso-authorize' together with a phone and its code.
 */
import type { Call } from '#/server/core/call';
import { isPhone, passCode, sendCode, takeCode } from '#/server/core/codes';
import { factsOf } from '#/server/core/columns';
import { bar, guest } from '#/server/core/operation';
import { hashPassword, isPassword } from '#/server/core/passwords';
import { refuse, signInFirst } from '#/server/core/refusal';
import { closeSession, closeSessions, openSession } from '#/server/core/sessions';
import { playedHere } from '#/server/core/standIns';
import { giveTicket, readTicket, takeTicket } from '#/server/core/tickets';

/**
 * Callers return this instead of throwing it: a throw would undo what takeCode has noted, and
 * wrong guesses have to stay counted.
 */
export const wrongCode = () => refuse('验证码错误或已失效');
/** No account has this phone. Thrown, not returned, it leaves the code unused: the phone can register with it. */
const unknownPhone = () => refuse('该手机号尚未注册');

/**
 * Gives the whole row with the password hash, so callers take single values from it and never
 * answer with it.
 */
const memberByPhone = (call: Call, phone: string) => call.row('select * from member where phone = :phone', { phone });

/** A new account. Answers its id. */
export function register(call: Call, member: { phone: string; name?: string; [column: string]: any }) {
  // What remains in more goes into the insert as columns, after the defaults, and can replace
  // them. Pass chosen values here, not a whole request.
  const { phone, name, ...more } = member;
  if (!isPhone(phone)) throw refuse('手机号码有误，请重填');
  if (memberByPhone(call, phone)) throw refuse('该手机号已注册');
  if (name && name.length > 30) throw refuse('昵称过长');
  // Goes by rowid because ids are text, where u9 would sort after u10. Ids of another form are
  // passed over.
  const last = call.row("select id from member where id glob 'u[0-9]*' order by rowid desc limit 1");
  // After u41 comes u42. With no such row yet, 0 + 1 makes u1.
  const id = `u${Number(last?.id.slice(1) ?? 0) + 1}`;
  // An account without a name is called after its last four digits: 15500000001 becomes 用户0001. A
  // member owns his own row.
  call.insert('member', { id, owner: id, phone, name: name || `用户${phone.slice(-4)}`, level: 0, ...more });
  return id;
}

/** The ticket of a WeChat account that waits for its phone. */
const waiting = '微信登录';

/** The WeChat account of a code: what stands before its dot. This server stands in for WeChat. */
function wechatAccount(call: Call, { code = '', loginKey }: any) {
  playedHere(call, '微信登录');
  // The code wechat-someone.1 gives wechat-someone. A code of another form, such as 123456, leaves
  // it to the ticket of the loginKey, which is only read here, so a mistyped captcha can be tried
  // again.
  return /^([\w-]{1,100})\.\w+$/.exec(code)?.[1] ?? readTicket(call, waiting, loginKey);
}

/**
 * The keys are the types a request may name, so a function added here is open to guests at once.
 */
const signIn: Record<string, (call: Call, request: any) => object> = {
  password(call, { username, password }) {
    const member = memberByPhone(call, username);
    // An unknown phone and a wrong password get the same answer, which does not tell who is
    // registered. The check must fail when there is no member, as the next line reads his id.
    if (!isPassword(call, '登录密码', username, password, member?.password)) return refuse('手机号或密码错误');
    return { token: openSession(call, member.id) };
  },

  sms(call, request) {
    // A repeat with the same mark passes as well, and gets a session of its own.
    if (!takeCode(call, request)) return wrongCode();
    const member = memberByPhone(call, request.phone);
    if (!member) throw unknownPhone();
    return { token: openSession(call, member.id) };
  },

  wx(call, request) {
    const account = wechatAccount(call, request);
    if (!account) return refuse('微信授权已失效，请重新登录');
    const member = call.row('select id from member where wechat = :account', { account });
    if (member) {
      // Once the account is tied to a phone, the loginKey alone leads here. It is used up with
      // this sign-in.
      takeTicket(call, waiting, request.loginKey);
      return { token: openSession(call, member.id), bind: true };
    }
    // The ticket lasts 1800 seconds, half an hour to enter a phone and its code.
    return { bind: false, loginKey: giveTicket(call, waiting, account, 30 * 60) };
  },
};

/**
 * Pairs such as "column field" for the select below. A column that serves two fields appears
 * twice, and one given a field in the facts joins the answer of '/sys/user/detail'.
 */
const details = Object.entries(factsOf('member')).flatMap(([column, { fields }]) =>
  fields.map((field) => `${column} ${field}`));

export const operations = {
  '/login/sso-login': guest((call, request) => {
    const { type = 'password' } = request;
    // Looks at the table's own keys, since names like constructor are inherited and would
    // otherwise be called.
    if (!Object.hasOwn(signIn, type)) throw refuse('不支持的登录方式');
    return signIn[type](call, request);
  }),

  '/login/sso-reg': guest((call, request) => {
    const { phone, password, username, usernameid } = request;
    const taken = takeCode(call, request);
    if (!taken) return wrongCode();
    // For a repeat the account exists already, and register would refuse the phone. The lost
    // answer is simply given again.
    if (taken === 'now') register(call, { phone, name: usernameid || username, password: hashPassword(call, password) });
    return { data: { succeed: true } };
  }),

  '/login/sso-logout': guest((call, { token }) => {
    if (!token) return refuse('token为空');
    closeSession(call, token);
  }),

  /** Ties a WeChat account to a phone that has proved itself by its code. A phone without a member gets a new one. */
  '/login/sso-authorize': guest((call, request) => {
    const { phone } = request;
    const account = wechatAccount(call, request);
    // Checked before the code is taken, so a lapsed WeChat ticket does not cost the member his
    // code.
    if (!account) return refuse('微信授权已失效，请重新登录');
    if (!takeCode(call, request)) return wrongCode();
    // Frees the account from its former member first, so that it leads to one member at most.
    call.run('update member set wechat = null where wechat = :account', { account });
    const id = memberByPhone(call, phone)?.id ?? register(call, { phone });
    call.run('update member set wechat = :account where id = :id', { account, id });
  }),

  '/login/sso-unauthorize': bar((call) => {
    // Open sessions stay. The next sign-in by this WeChat account answers bind: false.
    call.run('update member set wechat = null where id = :member');
  }),

  /** The app looks for "401" in the raw text of the answer, so no other values may stand there. */
  '/login/user/token': guest((call) => (call.member ? {} : signInFirst())),

  '/sys/user/detail': bar((call) => {
    const dataPack = call.row(`select ${details.join(', ')} from member where id = :member`);
    // Null means not stated and has to stay null, as Boolean would turn it into false.
    return { dataPack: { ...dataPack, fsex: dataPack.fsex === null ? null : Boolean(dataPack.fsex) } };
  }),

  '/sms/captcha': guest((call, { phone }) => {
    sendCode(call, phone);
    return { data: { succeed: true } };
  }),

  '/sms/check': guest((call, { phone, captcha }) => (passCode(call, phone, captcha) ? {} : wrongCode())),

  '/sys/user/forgot-pwd': guest((call, request) => {
    const { phone, password } = request;
    if (!takeCode(call, request)) return wrongCode();
    const member = memberByPhone(call, phone);
    if (!member) throw unknownPhone();
    call.update('member', member.guid, { password: hashPassword(call, password) });
    closeSessions(call, member.id);
  }),

  '/sys/user/update-pwd': bar((call, { oldPwd, newPwd }) => {
    const member = call.row('select * from member where id = :member');
    if (!isPassword(call, '登录密码', member.phone, oldPwd, member.password)) return refuse('旧密码错误');
    call.update('member', member.guid, { password: hashPassword(call, newPwd) });
    // The token of this request is spared, so the member stays signed in where he made the change.
    closeSessions(call, member.id, call.circumstances.token);
  }),
};
