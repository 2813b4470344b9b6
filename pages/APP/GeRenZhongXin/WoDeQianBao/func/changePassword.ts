import { AppConfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { HttpError } from '#/framework/core/http';
import { request, untilAnswered } from '#/framework/core/request';
import { guid } from '#/framework/core/values/guid';
import type { Collection } from '#/framework/data/Collection';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';

/** What was asked for and not answered, and the mark by which the server knows it. */
export interface Unheard {
  what: string;
  mark: string;
}

/** `code` is what the member's phone has got. */
export type ProofPage = PageWith<{ unheard?: Unheard; state: { code: string } }>;

/** Whether the phone is known and its code entered. */
export function canProve(page: ProofPage, phone?: string | null) {
  if (phone && page.state.code) return true;
  refuse('手机号、验证码不能为空！', '系统提示');
  return false;
}

async function isRight(phone: string, captcha: string) {
  const url = `${AppConfig.serverUrl}/sms/check`;
  const { success, status, msg } = await untilAnswered((options) =>
    request({ ...options, url, method: 'POST', data: { phone, captcha } }),
  );
  if (success && status === 200) return true;
  refuse(msg);
  return false;
}

/**
 * What a code to the member's phone allows: a new payment password, by its digest, or none any more. Then the page is
 * left. Whoever has not heard the answer asks for the same again, and the server does it once.
 */
export const changePassword = (page: ProofPage, passwords: Collection, FtradePwd: string, says: { done: string; failed: string }) =>
  page.whileBusy(async () => {
    const [record] = passwords.data;
    const { code } = page.state;
    const what = `${FtradePwd} ${code}`;
    if (page.unheard?.what !== what) {
      if (!(await isRight(record.fmbphone_6R, code))) return;
      page.unheard = { what, mark: guid() };
    }
    const requestParam = { mark: page.unheard.mark, showError: false };
    Object.assign(record, { FtradePwd, sql_code: code });
    try {
      await untilAnswered(() => passwords.save({ requestParam, isFollowed: true }));
    } catch (failure) {
      // Whether there is a password the server has said before.
      passwords.reset();
      if (!(failure instanceof HttpError && failure.isLost)) page.unheard = undefined;
      return refuse(failureText(failure) ?? says.failed);
    }
    changed('wallet');
    tellDone(page, says.done, { form: 'bar' });
  });
