import { md5 } from '#/framework/core/values/md5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { canProve, changePassword } from './changePassword';
import { passwordLength } from './JiaoYiMiMaJianPan';

export default handlers({
  __initPage_WoDeQianBaoSheZhiMiMa() {
    Object.assign(this.state, { digits: '', code: '', hasKeys: false });
  },

  /** "确认" */
  onPress_aQDWkjAp() {
    const { MbDataSet_a2sKuXHT: passwords } = this;
    const { digits } = this.state;
    if (digits.length < passwordLength) return MessageManager.show('请输入六位密码！', 'warn');
    if (!canProve(this, passwords.data[0].fmbphone_6R)) return;
    const says = { done: '密码设置成功！', failed: '密码设置失败！' };
    return this.whileBusy(() => changePassword(this, passwords, md5(digits), says));
  },

  /** The page says it in its own words. */
  aftersave_a2sKuXHT() {},
});

/** The phone's own keyboard would lie over these keys, and they over the stars. */
export async function toggleKeys(page: MbComponent) {
  await page.safeHandler();
  page.setState(
    ({ hasKeys }: { hasKeys: boolean }) => ({ hasKeys: !hasKeys }),
    () => setTimeout(() => page.MbScrollView_password?.scrollToEnd()),
  );
}
