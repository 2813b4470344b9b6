import { rememberedAccount } from '#/app/login/rememberedAccount';
import { t } from '#/framework/core/i18n';
import { keptSignIn } from '#/framework/core/session';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { returnFromSignIn } from '#/framework/runtime/navigation/signInScreen';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** Fills in what the last sign-in left. */
  async __didMount_MiMaDengLu() {
    const [auto, account] = await Promise.all([keptSignIn.auto(), rememberedAccount.read()]);
    if (this.isRemoved) return;
    this.MbCheckBox_WonkRbIl.setChecked(auto === 'true');
    if (!account) return;
    this.MbCheckBox_jmNdhXuH.setChecked(true);
    this.MbCheckBox_od8de8mG.setChecked(account.hasAgreed);
    this.MbTextInput_hsq17BaR.setValue(account.phone);
    this.MbTextInput_K1moDkIM.setValue(account.password);
    if (!account.hasAgreed) MessageManager.error('请勾选协议条款');
  },

  /** "密码登录" */
  onPress_uCCUHfoP() {
    const phone = this.MbTextInput_hsq17BaR.getValue();
    const password = this.MbTextInput_K1moDkIM.getValue();
    const hasAgreed = this.MbCheckBox_od8de8mG.isChecked;
    if (!phone || !password) return MessageManager.error('手机号、密码不能为空！');
    rememberedAccount.keepAgreement(hasAgreed);
    if (!hasAgreed) return MessageManager.error('请勾选协议条款');
    keptSignIn.setAuto(this.MbCheckBox_WonkRbIl.isChecked);

    const host = this.getNodeParent();
    host.showHUD(t('Login_loggingIn'));
    LoginFunc.login(phone, password, (isSignedIn) => {
      host.dismissHUD();
      if (!isSignedIn) return;
      rememberedAccount.keep(this.MbCheckBox_jmNdhXuH.isChecked ? { phone, password } : undefined);
      if (!returnFromSignIn()) return this.MbPushData_q6rS0Byy.push();
    });
  },

  /** "忘记密码?" */
  onPress_xa9oXALE() {
    this.navigate('forgetPassword');
  },
});
