/*
 * Serves the sign-in by phone number and password, and carries the member's choices from one visit
 * to the next. Mounting restores the inputs and check boxes, and a sign-in stores them again at
 * different moments: the agreement at once, the automatic sign-in before the attempt, the account
 * only after success.
 */
import { rememberedAccount } from '#/app/login/rememberedAccount';
import { t } from '#/framework/core/i18n';
import { keptSignIn } from '#/framework/core/session';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** Fills in what the last sign-in left. */
  async __didMount_MiMaDengLu() {
    const [auto, account] = await Promise.all([keptSignIn.auto(), rememberedAccount.read()]);
    if (this.isRemoved) return;
    // The choice is kept as text, and `'false'` would count as true without the comparison.
    this.MbCheckBox_WonkRbIl.setChecked(auto === 'true');
    if (!account) return;
    // The sign-in below keeps an account only while this box is ticked, so finding one ticks it
    // again.
    this.MbCheckBox_jmNdhXuH.setChecked(true);
    this.MbCheckBox_od8de8mG.setChecked(account.hasAgreed);
    this.MbTextInput_hsq17BaR.setValue(account.phone);
    this.MbTextInput_K1moDkIM.setValue(account.password);
    if (!account.hasAgreed) refuse('请勾选协议条款');
  },

  /** "密码登录" */
  async onPress_uCCUHfoP() {
    const phone = this.MbTextInput_hsq17BaR.getValue();
    const password = this.MbTextInput_K1moDkIM.getValue();
    const hasAgreed = this.MbCheckBox_od8de8mG.isChecked;
    if (!phone || !password) return refuse('手机号、密码不能为空！');
    // Stored before the check, so that a withdrawn agreement is remembered, too.
    rememberedAccount.keepAgreement(hasAgreed);
    if (!hasAgreed) return refuse('请勾选协议条款');
    keptSignIn.setAuto(this.MbCheckBox_WonkRbIl.isChecked);
    // Read before the wait, as the page may be gone afterwards.
    const isRemembered = this.MbCheckBox_jmNdhXuH.isChecked;

    const signingIn = () => new Promise<boolean>((answer) => LoginFunc.login(phone, password, answer));
    if (!(await this.whileBusy(signingIn, t('Login_loggingIn')))) return;
    rememberedAccount.keep(isRemembered ? { phone, password } : undefined);
    // A member who has left the login screen meanwhile stays where he is.
    if (!this.isRemoved && !returnFromSignIn(this.getNodeParent().routeName)) return this.MbPushData_q6rS0Byy.push();
  },

  /** "忘记密码?" */
  onPress_xa9oXALE() {
    this.navigate('forgetPassword');
  },
});
