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

/** A request that got no answer, and the mark by which the server knows it. */
export interface Unheard {
  what: string;
  mark: string;
}

/** `code` is the one from the SMS to the member's phone. */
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
 * Sets the payment password to the one with this digest, or takes it away if the digest is empty. The code from the
 * member's phone allows it. Then the page is left. After a lost answer the next try sends the same request, and the server
 * does it once.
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
      // The record goes back to what the server has sent, which says whether there is a password.
      passwords.reset();
      if (!(failure instanceof HttpError && failure.isLost)) page.unheard = undefined;
      return refuse(failureText(failure) ?? says.failed);
    }
    changed('wallet');
    tellDone(page, says.done, { form: 'bar' });
  });
