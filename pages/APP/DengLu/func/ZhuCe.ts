import { validators } from '#/framework/components/input/validators';
import { randomId } from '#/framework/core/values/randomId';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The sign-in by code has asked for both already. */
  __didMount_ZhuCe() {
    const { phone = '', captcha } = this.getPushCustomData() ?? {};
    this.MbTextInput_EVjZB387.setValue(phone);
    this.MbTextInput_Z3mw14NY.setValue(captcha);
    this.setState({ phone });
  },

  /** The code goes to the number that is shown … */
  onChangeText_EVjZB387(phone) {
    this.setState({ phone });
  },

  /** … and only a number that can be one stays. */
  onEndEditing_EVjZB387(phone) {
    if (phone && !validators.mobile.test(phone)) this.MbTextInput_EVjZB387.refuse('请输入正确的手机号!');
  },

  /** "注册" */
  onPress_tERtInWi() {
    const phone = this.MbTextInput_EVjZB387.getValue();
    const captcha = this.MbTextInput_Z3mw14NY.getValue();
    const password = this.MbTextInput_a4kpjYTR.getValue();
    const repeated = this.MbTextInput_WYW7ZeY3.getValue();
    const problems: [isThere: boolean, message: string][] = [
      [!phone, '手机号不能为空'],
      [!captcha, '短信验证码不能为空'],
      [!password, '密码不能为空'],
      [password.length < 6, '密码长度不能小于6位'],
      [repeated !== password, '确认密码不能为空或输入的两次密码不一致'],
      [!this.MbCheckBox_lsUIq01U.isChecked, '请勾选使用条例'],
    ];
    const problem = problems.find(([isThere]) => isThere);
    if (problem) return MessageManager.error(problem[1]);

    this.MbButton_tERtInWi.setDisabled(true);
    this.showHUD();
    LoginFunc.registerUser({
      phone,
      captcha,
      password,
      usernameid: `用户${randomId(6)}`,
      callback: ({ succeed }) => {
        this.dismissHUD();
        if (succeed) return this.MbPushData_v1xJNJyH.push({ phone });
        // The message bar has said why.
        this.MbButton_tERtInWi.setDisabled(false);
      },
    });
  },
});
