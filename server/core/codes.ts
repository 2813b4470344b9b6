import { randomInt } from 'node:crypto';
import type { Call } from './call';
import { later } from './clock';
import { refuse } from './refusal';
import { countTry, uncount } from './tries';

const lifetime = 5 * 60;

export const isPhone = (text: any) => /^1[3-9]\d{9}$/.test(String(text));

/** Sends a code to a phone: here it goes to the server's console. Only the newest code counts. */
export function sendCode(call: Call, phone: string) {
  if (!isPhone(phone)) throw refuse('手机号码有误，请重填');
  const { minute, hour } = call.row(
    `select count(*) hour, sum(written > :minuteAgo) minute from sms_code where phone = :phone and written > :hourAgo`,
    { phone, minuteAgo: later(call.now, -55), hourAgo: later(call.now, -3600) },
  );
  if (minute || hour >= 20) throw refuse('验证码发送过于频繁，请稍后再试');
  countTry(call, [['短信', call.circumstances.client, 100]], 3600, '验证码发送过于频繁，请稍后再试');
  const code = String(randomInt(1e6)).padStart(6, '0');
  call.insert('sms_code', { phone, code, owner: null });
  if (!call.circumstances.test) console.log(`短信验证码 ${phone}: ${code}`);
}

export const latestCode = (call: Call, phone: string) =>
  call.row('select * from sms_code where phone = :phone order by written desc, rowid desc limit 1', { phone });

/**
 * Whether this is the phone's present code. Wrong guesses are counted: refuse by `return`, since a `throw` undoes the count.
 * One network address has few of them: a stranger elsewhere does not use up the code of the phone's owner.
 */
function judge(call: Call, phone: string, code: string, use: 'passed_at' | 'used_at', mark?: string) {
  const latest = latestCode(call, phone);
  // A request whose answer was lost comes again. It is known by the mark with which it has used the code up.
  const isRepeated = !!mark && latest?.used_by === mark;
  if (!latest || (latest.used_at && !isRepeated) || (latest.passed_at && use === 'used_at')) return false;
  if (latest.written < later(call.now, -lifetime)) return false;
  const tries = countTry(call, [
    ['验证码 一处', `${call.circumstances.client} ${latest.guid}`, 5], ['验证码', latest.guid, 20],
  ], lifetime, '验证码错误次数过多，请重新获取');
  if (latest.code !== String(code)) return false;
  uncount(call, tries);
  call.update('sms_code', latest.guid, { [use]: call.now, used_by: mark });
  return isRepeated ? 'again' : 'now';
}

/** Takes the code that came with a request: it works once. "again" says that this very request has done so before. */
export const takeCode = (call: Call, { phone, captcha, mark }: any) => judge(call, phone, captcha, 'used_at', mark);

/** Checks a code now, for a step that follows within ten minutes. */
export const passCode = (call: Call, phone: string, code: string) => judge(call, phone, code, 'passed_at');

/** Whether the phone has passed such a check. It counts for one step. */
export const takePassed = (call: Call, phone: string) =>
  call.run('update sms_code set used_at = :now where phone = :phone and used_at is null and passed_at > :since', {
    phone,
    since: later(call.now, -600),
  }) > 0;
