/*
 * Sets a payment password typed on the page's own keys. The digits and the SMS code wait in the
 * state until "确认", and `changePassword` gets only the digest.
 */
import { md5 } from '#/framework/core/values/md5';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { canProve, changePassword, type Unheard } from './changePassword';
import { passwordLength } from './JiaoYiMiMaJianPan';

export type NewPassword = PageWith<{ unheard?: Unheard; state: { code: string; digits: string; hasKeys: boolean } }>;

export default handlers<NewPassword>({
  /** "确认" */
  onPress_aQDWkjAp() {
    const { MbDataSet_a2sKuXHT: passwords } = this;
    const { digits } = this.state;
    if (digits.length < passwordLength) return refuse('请输入六位密码！');
    if (!canProve(this, passwords.data[0].fmbphone_6R)) return;
    const says = { done: '密码设置成功！', failed: '密码设置失败！' };
    // The same digits and code give the same texts again, by which `changePassword` knows a
    // repeated try.
    return changePassword(this, passwords, md5(digits), says);
  },
});

/** Closes the phone's keyboard, which would cover these keys, and scrolls to the stars, which the keys would cover. */
export async function toggleKeys(page: NewPassword) {
  await page.safeHandler();
  // The scroll waits for the render and one more turn, and the page may have gone by then.
  page.setState(
    ({ hasKeys }) => ({ hasKeys: !hasKeys }),
    () => setTimeout(() => page.MbScrollView_password?.scrollToEnd()),
  );
}
