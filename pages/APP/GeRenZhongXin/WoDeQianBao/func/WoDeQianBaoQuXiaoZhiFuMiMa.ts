import { confirmColor } from '#/app/colors';
import { showModal } from '#/framework/function/dialogs/showModal';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import { canProve, changePassword } from './changePassword';

export default handlers({
  __initPage_WoDeQianBaoQuXiaoZhiFuMiMa() {
    Object.assign(this.state, { code: '' });
  },

  /** "确认" */
  async onPress_Jtbdbudy() {
    const { MbDataSet_FiMuiqRc: passwords } = this;
    const [{ FtradePwd, fmbphone_6R }] = passwords.data;
    if (!FtradePwd) return MessageManager.error('您还未设置密码，不能取消支付密码！');
    if (!canProve(this, fmbphone_6R)) return;
    const { confirm } = await showModal({ title: '提示', content: '确认取消支付密码', confirmColor });
    const says = { done: '密码取消成功！', failed: '密码取消失败！' };
    if (confirm) return this.whileBusy(() => changePassword(this, passwords, '', says));
  },

  /** The page says it in its own words. */
  aftersave_FiMuiqRc() {},
});
