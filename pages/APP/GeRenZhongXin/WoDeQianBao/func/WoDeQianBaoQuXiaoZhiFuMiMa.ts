/*
 * Takes the payment password away. There must be a password, then a phone and its code, and then
 * the member's consent, before `changePassword` sends anything.
 */
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { canProve, changePassword, type ProofPage } from './changePassword';

export default handlers<ProofPage>({
  /** "确认" */
  onPress_Jtbdbudy() {
    const { MbDataSet_FiMuiqRc: passwords } = this;
    const [{ FtradePwd, fmbphone_6R }] = passwords.data;
    if (!FtradePwd) return refuse('您还未设置密码，不能取消支付密码！');
    if (!canProve(this, fmbphone_6R)) return;
    const says = { done: '密码取消成功！', failed: '密码取消失败！' };
    askFirst('确认取消支付密码', () => changePassword(this, passwords, '', says));
  },
});
