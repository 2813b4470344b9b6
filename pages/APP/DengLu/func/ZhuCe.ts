import { validators } from '#/framework/components/input/validators';
import { randomId } from '#/framework/core/values/randomId';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Told as ToldSuccess } from './ZhuCeChengGong';

/** What is filled in already. */
export type Told = { filled: { phone: string; captcha: string } };
export type Registration = PageWith<{ told: Told; usernameid?: string }>;

export default handlers<Registration>({
  /** Fills in phone and code: the sign-in by code has asked for both already. */
  __didMount_ZhuCe() {
    const { phone = '', captcha = '' } = this.getPushCustomData()?.filled ?? {};
    this.MbTextInput_EVjZB387.setValue(phone);
    this.MbTextInput_Z3mw14NY.setValue(captcha);
  },

  /** Empties the box if no mobile phone can have this number. */
  onEndEditing_EVjZB387(phone: string) {
    if (phone && !validators.mobile.test(phone)) this.MbTextInput_EVjZB387.refuse('请输入正确的手机号!');
  },

  /** "注册" */
  async onPress_tERtInWi() {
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
    if (problem) return refuse(problem[1]);

    // A second try registers the same member, not another one.
    const usernameid = (this.usernameid ??= `用户${randomId(6)}`);
    const { succeed } = await this.whileBusy(
      () => new Promise<{ succeed?: boolean }>((callback) => LoginFunc.registerUser({ phone, captcha, password, usernameid, callback })),
    );
    // The message bar has said why not.
    if (succeed) return this.MbPushData_v1xJNJyH.push<ToldSuccess>({ phone });
  },
});
