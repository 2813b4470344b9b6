import { keptSignIn, loginInfo, OrgFunc, UsUtils } from '#/framework/core/session';
import { completeSignIn } from '#/framework/function/signIn/completeSignIn';
import { imLoginOptions, imService, type ImLoginOptions } from '#/framework/function/imService';
import { LoginRequest, type SignInAnswer } from '#/framework/function/signIn/LoginRequest';
import { WeChatUtils, type WeChatOptions } from '#/framework/function/wechat/WeChatUtils';

interface Registration {
  phone: string;
  captcha: string;
  password: string;
  username?: string;
  usernameid?: string;
  callback: (reply: any) => void;
}

/** Signing in and out, as pages use it. */
export const LoginFunc = {
  login(user: string, password: string, callback?: SignInAnswer) {
    LoginRequest.simpleLogin(user, password, (ok, payload) => {
      if (ok) completeSignIn(() => void keptSignIn.store(), callback);
      else callback?.(false, payload);
    });
  },

  /** Connects the member with the chat, and goes on trying. */
  jimLogin() {
    imService.autoLogin(imLoginOptions({ user: OrgFunc.userId(), token: UsUtils.lgToken }));
  },

  loginIM({ autoLogin, ...options }: ImLoginOptions, callback?: (ok: boolean, info?: any) => void) {
    imService[autoLogin ? 'autoLogin' : 'login'](imLoginOptions(options), callback);
  },

  logoutJim() {
    imService.logout();
  },

  getVerificationCode(phone: string, callback: (reply: any) => void) {
    LoginRequest.getVerificationCode(phone, callback);
  },

  /** Signs in by an SMS code. The next start knows nothing of this sign-in, nor of one before it. */
  loginBySMS(phone: string, code: string, callback?: SignInAnswer) {
    LoginRequest.simpleLogin2(phone, code, 'sms', (ok, payload) => {
      if (!ok) return callback?.(false, payload);
      keptSignIn.clear();
      completeSignIn(() => {}, callback);
    });
  },

  register(phone: string, captcha: string, password: string, callback: (reply: any) => void) {
    LoginRequest.register(phone, captcha, password, callback);
  },

  registerUser({ phone, captcha, password, username, usernameid, callback }: Registration) {
    LoginRequest.registerUser(phone, captcha, password, username, usernameid, callback);
  },

  /** Does nothing: only a mini program has such a code. */
  getLoginCode() {},

  miniProgramLogin(options: WeChatOptions = {}) {
    return WeChatUtils.login(options);
  },

  getPhoneNumber: (): string | undefined => undefined,

  bind(phone: string, captcha: string, options?: WeChatOptions) {
    return WeChatUtils.bind(phone, captcha, options);
  },

  unbind(options?: WeChatOptions) {
    return WeChatUtils.unbind(options);
  },

  /** Reads the member's record anew. */
  getUserInfo(callback?: SignInAnswer) {
    const token = UsUtils.lgToken;
    LoginRequest.getUserInfo((ok, payload) => {
      if (!ok) loginInfo.reset();
      else if (UsUtils.lgToken === token) UsUtils.userInfo = payload?.data;
      callback?.(ok, payload);
    });
  },
};
