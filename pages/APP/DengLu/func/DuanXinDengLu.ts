/*
 * Serves the sign-in by phone number and SMS code. Both handlers read the same two inputs: one
 * passes them on to registration, the other signs in with them.
 */
import { t } from '#/framework/core/i18n';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { Told } from './ZhuCe';

export default handlers({
  /** "注册>" hands on what is filled in: a new member can register with the same code. */
  onPress_xYGKZu6U() {
    const phone = this.MbTextInput_cKiLD4KK.getValue();
    const captcha = this.MbTextInput_ngXFkgJ1.getValue();
    this.MbPushData_vIwNehly.push<Told>({ filled: { phone, captcha } });
  },

  /** "短信登录" */
  async onPress_Y71fBi4j() {
    const phone = this.MbTextInput_cKiLD4KK.getValue();
    const code = this.MbTextInput_ngXFkgJ1.getValue();
    if (!phone || !code) return refuse('手机号、验证码不能为空！', '系统提示');
    // Turns the callback into a promise, so that `whileBusy` can wait for the answer.
    const signingIn = () => new Promise<boolean>((answer) => LoginFunc.loginBySMS(phone, code, answer));
    const isIn = await this.whileBusy(signingIn, t('Login_loggingIn'));
    // `returnFromSignIn` goes first, and the next page is pushed only if it answers with something
    // falsy.
    if (isIn && !this.isRemoved && !returnFromSignIn(this.getNodeParent().routeName)) return this.MbPushData_XxCaDawh.push();
  },
});
