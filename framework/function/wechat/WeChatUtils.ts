import { config, uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request, requestOnce, type FuncReply } from '#/framework/core/request';
import { acceptToken, keptSignIn } from '#/framework/core/session';
import { completeSignIn } from '#/framework/function/signIn/completeSignIn';
import { hideLoading, showLoading } from '#/framework/function/dialogs/toast';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { wechat } from '#/platform/wechat';

export interface WeChatOptions {
  deployId?: string;
  /** From a sign-in that found no phone number yet. */
  loginKey?: string;
  code?: string;
  callback?: (...answer: any[]) => void;
  [serverField: string]: any;
}

const hint = (text?: string) => alert(t('common_hint'), text);

const randomCode = () => Array.from({ length: 6 }, () => Math.floor(Math.random() * 10)).join('');

const deployIdOf = (options: WeChatOptions) => config.buildId ?? options.deployId;

/** Asks for WeChat's sign-in code. Answers nothing when the user or WeChat refuses; the user knows why by then. */
async function authorize(): Promise<string | undefined> {
  try {
    const { errCode, code } = await WeChatUtils.getLoginCode();
    if (errCode === -4) hint(t('WeChat_hintRejectAuth'));
    if (errCode === -2) hint(t('WeChat_hintCancelAuth'));
    return errCode === 0 ? code : undefined;
  } catch (error) {
    hint(failureText(error));
  }
}

async function post(url: string, data: Record<string, any>, title: string): Promise<FuncReply> {
  showLoading({ title });
  try {
    const description = { url, method: 'POST', data, headers: jsonHeaders };
    // A code works once: when the answer gets lost, the server must know the repeated request by its mark.
    return await (data.captcha ? requestOnce(description) : request(description));
  } catch (error: any) {
    return { status: error.status, msg: failureText(error) };
  } finally {
    hideLoading();
  }
}

/** The server turns WeChat's code into a token, or asks for a phone number first. */
async function requestToken({ callback, ...options }: WeChatOptions) {
  const deployId = deployIdOf(options);
  const data = { ...options, type: 'wx', deployId };
  const { status, msg, bind = true, token, loginKey } = await post(uriconfig.login2Url, data, t('WeChat_loggingIn'));
  if (status !== 200) return callback?.({ success: false, msg });
  if (!bind) {
    if (callback) return callback({ success: false, msg: 'unbind' });
    return navigate('BindPhone', { deployId, loginKey });
  }
  acceptToken(token);
  completeSignIn(
    () => void keptSignIn.setAuto(true),
    (success, payload) => callback?.({ success, ...payload }),
  );
}

/** Signing in with WeChat, and tying a phone number to it. */
export const WeChatUtils = {
  getLoginCode: () => wechat.sendAuthRequest('snsapi_userinfo', randomCode()),

  async login(options: WeChatOptions) {
    if (!deployIdOf(options)) return hint(t('WeChat_missingDeployId'));
    try {
      if (!(await wechat.isWXAppInstalled())) return;
    } catch (error) {
      return hint(failureText(error));
    }
    const code = await authorize();
    if (code) await requestToken({ ...options, code });
  },

  /** A binding signs in as well: the callback gets that sign-in's record. */
  async bind(phone: string, captcha: string, options: WeChatOptions = {}) {
    const deployId = deployIdOf(options);
    if (!deployId) return hint(t('WeChat_missingDeployId'));
    if (!uriconfig.sslAuthorize) return hint(t('WeChat_missingBindUrl'));
    const { loginKey } = options;
    const code = loginKey ? randomCode() : await authorize();
    if (!code) return;
    const data = { type: 'wxApp', deployId, phone, captcha, code, loginKey };
    const { status, msg } = await post(uriconfig.sslAuthorize, data, t('WeChat_phoneBinding'));
    // The sign-in repeats the code of the binding: another one would name nobody.
    if (status === 200) await requestToken({ ...options, code });
    else hint(msg);
  },

  async unbind({ callback, ...options }: WeChatOptions = {}) {
    const deployId = deployIdOf(options);
    if (!deployId) return hint(t('WeChat_missingDeployId'));
    if (!uriconfig.sslUnauthorize) return hint(t('WeChat_missingUnbindUrl'));
    const { status, msg } = await post(
      uriconfig.sslUnauthorize,
      { type: 'wxApp', deployId },
      t('WeChat_phoneUnbinding'),
    );
    if (status === 200) callback?.(true, {});
    else callback?.(false, { msg });
  },

  pay(_options?: any) {},
};
