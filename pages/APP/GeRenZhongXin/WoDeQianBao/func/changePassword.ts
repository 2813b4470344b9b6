import { AppConfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { HttpError } from '#/framework/core/http';
import { request, untilAnswered } from '#/framework/core/request';
import { guid } from '#/framework/core/values/guid';
import type { Collection } from '#/framework/data/Collection';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Whether the phone is known and its code entered. */
export function canProve(page: MbComponent, phone?: string | null) {
  if (phone && page.state.code) return true;
  page.showHUD({ title: '系统提示', message: '手机号、验证码不能为空！' }, 'alert', 5);
  return false;
}

async function isRight(phone: string, captcha: string) {
  const url = `${AppConfig.serverUrl}/sms/check`;
  const { success, status, msg } = await untilAnswered((options) =>
    request({ ...options, url, method: 'POST', data: { phone, captcha } }),
  );
  if (success && status === 200) return true;
  MessageManager.error(msg);
  return false;
}

/**
 * What a code to the member's phone allows: a new payment password, by its digest, or none any more. Then the page is
 * left. Whoever has not heard the answer asks for the same again, and the server does it once.
 */
export async function changePassword(
  page: MbComponent,
  passwords: Collection,
  FtradePwd: string,
  says: { done: string; failed: string },
) {
  const [record] = passwords.data;
  const { code } = page.state;
  const what = `${FtradePwd} ${code}`;
  if (page.unheard?.what !== what) {
    if (!(await isRight(record.fmbphone_6R, code))) return;
    page.unheard = { what, mark: guid() };
  }
  Object.assign(record, { FtradePwd, sql_code: code });
  try {
    await untilAnswered(() => passwords.save({ requestParam: { mark: page.unheard.mark, showError: false } }));
  } catch (failure) {
    // Whether there is a password the server has said before.
    passwords.reset();
    if (!(failure instanceof HttpError && failure.isLost)) page.unheard = undefined;
    return MessageManager.error(failureText(failure) ?? says.failed);
  }
  MessageManager.show(says.done, 'success');
  page.pushDataCallback({ success: true });
  page.goBack();
}
