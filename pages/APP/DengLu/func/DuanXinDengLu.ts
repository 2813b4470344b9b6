import { t } from '#/framework/core/i18n';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The code goes to the number that is shown. */
  onChangeText_cKiLD4KK(phone) {
    this.setState({ phone });
  },

  /** "注册>": whoever has no account yet can use the same code for it. */
  onPress_xYGKZu6U() {
    const phone = this.MbTextInput_cKiLD4KK.getValue();
    const captcha = this.MbTextInput_ngXFkgJ1.getValue();
    this.MbPushData_vIwNehly.push({ phone, captcha });
  },

  /** "短信登录" */
  onPress_Y71fBi4j() {
    const phone = this.MbTextInput_cKiLD4KK.getValue();
    const code = this.MbTextInput_ngXFkgJ1.getValue();
    const host = this.getNodeParent();
    if (!phone || !code) {
      return host.showHUD({ title: '系统提示', message: '手机号、验证码不能为空！' }, 'alert', 5);
    }
    host.showHUD(t('Login_loggingIn'));
    LoginFunc.loginBySMS(phone, code, (isSignedIn) => {
      host.dismissHUD();
      if (isSignedIn && !returnFromSignIn()) return this.MbPushData_XxCaDawh.push();
    });
  },
});
