import { validators } from '#/framework/components/input/validators';
import { AppConfig } from '#/framework/core/config';
import { untilAnswered } from '#/framework/core/request';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { downloadApp } from '#/pages/shared/invitations/getApp';
import { callUnit } from '#/pages/shared/server/callUnit';
import { openAddress } from '#/platform/linking';

/** The inviting member's id, and whatever messengers have appended to the link: the server knows where the id ends. */
const referrer = () => (globalThis.location?.search ?? '').replace('?referrer=', '');

export default handlers({
  onEndEditing_ZbaFt5Qs(phone: string) {
    if (phone && !validators.mobile.test(phone)) refuse('手机号格式不正确');
  },

  /** "提交" */
  async onPress_TJxTEYsy() {
    const phone = this.MbTextInput_ZbaFt5Qs.getValue();
    const captcha = this.MbTextInput_W8WV3hqT.getValue();
    if (!phone) return refuse('手机号不能为空');
    if (!captcha) return refuse('短信验证码不能为空');
    const friend = { phone, captcha, referrer: referrer() };
    // The server registers the friend once, however often it is asked.
    const register = (options: object) => callUnit('GeRenZhongXin/H5YaoQingHaoYou/YaoQingHaoYou', 1, friend, friend, options);
    await this.whileBusy(() => untilAnswered(register));
    return this.MbPushData_ZGOjyQBd.push();
  },

  /** "立即下载 >" */
  onPress_Sihp9udE() {
    return downloadApp(`${AppConfig.serverUrl}/pelv/APP/ShouYe/func/downloadapp.func`);
  },

  /** "立即打开" */
  onPress_pj2cliYq() {
    return openAddress(AppConfig.appLink);
  },
});
