import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { http, jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request, requestOnce, type FuncReply, type RequestDescription } from '#/framework/core/request';
import { acceptToken, forgetSignIn, loginInfo, UsUtils, type UserRecord } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import { resetInitialRoute } from '#/framework/runtime/navigation/navigation';
import { alert, alert2 } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';

/** `message` is the token after a sign-in and the reason after a failure; `data` is the member's record. */
export type SignInAnswer = (ok: boolean, payload?: { message?: string; data?: UserRecord }) => void;

type Answer = (reply: any) => void;

/** The page that shows how far the logout is. */
interface BusyPage {
  showHUD(title: string): void;
  dismissHUD(): void;
}

const form = (fields: Record<string, string>) => new URLSearchParams(fields).toString();

const refusal = (error: any): FuncReply => ({ status: error.status, msg: failureText(error) });
const failed = (error: any) => ({ succeed: false, msg: failureText(error) });

/** Speaks to the server about the sign-in. An app can change the words of the logout, and where it leads. */
export class SignInRequests {
  protected words = {
    title: 'common_hint',
    question: 'Login_hitLogout',
    cancel: 'common_cancel',
    confirm: 'common_confirm',
  };

  /** Leads on after the logout. `wasSignedIn` is false when the server had ended the sign-in already. */
  protected leave: (wasSignedIn: boolean) => void = resetInitialRoute;

  sharedInstance() {
    return this;
  }

  /** Signs the member out, if he confirms it. */
  logout(page: BusyPage) {
    const { title, question, cancel, confirm } = this.words;
    alert2(t(title), t(question), [{ text: t(cancel) }, { text: t(confirm), onPress: () => void this._logout(page) }]);
  }

  async _logout(page: BusyPage) {
    page.showHUD(t('Login_exiting'));
    const asked = this.post(uriconfig.logout, { token: UsUtils.lgToken }, { ignoreError: true });
    const { status, msg } = await asked.catch(refusal);
    page.dismissHUD();
    // When the server no longer knows the token, the member is signed out there already.
    if (status === 200 || status === 401 || msg?.includes('token为空')) {
      forgetSignIn();
      this.leave(status === 200);
    } else alert(t(this.words.title), msg || t('Request_serverFailed'));
  }

  simpleLogin(user: string, password: string, callback: SignInAnswer) {
    return this.signIn(uriconfig.loginUrl, { username: user, password: md5(password) }, callback);
  }

  /** Signs in with a password or, in the mode "sms", with a code. Ends the present sign-in first. */
  simpleLogin2(user: string, secret: string, mode: string, callback: SignInAnswer) {
    UsUtils.signOut();
    UsUtils.lgToken = '';
    const proof: Record<string, string> =
      mode === 'sms' ? { type: 'sms', phone: user, captcha: secret } : { username: user, password: md5(secret) };
    return this.signIn(uriconfig.login2Url, proof, callback);
  }

  private async signIn(url: string, proof: Record<string, string>, callback: SignInAnswer) {
    const description = { url, method: 'POST', data: proof, headers: jsonHeaders };
    // A code works once: when the answer gets lost, the server must know the repeated request by its mark.
    const asked = proof.captcha ? requestOnce(description) : request(description);
    const { status, token: given, msg } = await asked.catch(refusal);
    if (status !== 200) return callback(false, { message: msg });
    const token = given || msg;
    if (token) acceptToken(token);
    callback(true, token ? { message: token } : undefined);
    this._afterLogin();
  }

  fetch(url: string, method = 'GET', data: unknown, callback: Answer) {
    return this.ask({ url, method, data: data || undefined }, callback);
  }

  /** Signs in at a single-sign-on server, which takes the password as typed. Mode 1 signs in with a code. */
  async singleLogin(user: string, secret: string, mode = 0, callback: SignInAnswer) {
    const { serverUrl, single_server } = uriconfig;
    const proof: Record<string, string> =
      mode === 1 ? { number: user, validateCode: secret } : { username: user, password: secret };
    const data = form({
      ...proof,
      service: `${serverUrl}/cas_client/succeed.jsp`,
      loginUrl: `${serverUrl}/cas_client/error.jsp`,
      submit1: 'true',
    });
    const url = `${single_server}/authcenter/remoteLogin`;
    const reply = await request({ url, method: 'POST', data }).catch(refusal);
    if (reply.data?.succeed === 'true') callback(true, reply.data);
    else callback(false, { message: reply.data?.errorMessage ?? reply.msg });
  }

  _afterLogin() {
    uriconfig.afterLogin?.();
  }

  async getUserInfo(callback: SignInAnswer) {
    const { status, dataPack, msg } = await this.post(uriconfig.userDetail).catch(refusal);
    if (status === 200) callback(true, { data: dataPack });
    else callback(false, { message: msg });
  }

  sendSMS(phone: string, callback: Answer) {
    const url = `${uriconfig.resourcePathWithoutLogin}/userauth/loginApi/sendsms.json`;
    return this.ask({ url, method: 'POST', data: form({ fHandset: phone }) }, callback);
  }

  sendSingleSMS(phone: string, callback: Answer) {
    return this.sendCode('/authcenter/validatecode', phone, callback);
  }

  sendAccountSMS(phone: string, callback: Answer) {
    return this.sendCode('/accountmrg/signIn/valicode.json', phone, callback, { code: -1 });
  }

  private async sendCode(path: string, phone: string, callback: Answer, more = {}) {
    const sent = http({ url: uriconfig.serverUrl + path, method: 'POST', data: form({ number: phone }) });
    const { data } = await sent.catch(({ message }) => ({ data: { succeed: false, msg: message, ...more } }));
    callback(data);
  }

  /** The callback gets the server's path of the file. */
  async upload(
    { filePath, fileName }: { filePath: string; fileName: string },
    callback: (ok: boolean, answer?: string) => void,
  ) {
    const { dsServer, projectName, upload } = uriconfig;
    const paths = [{ path: filePath, name: fileName }];
    const sent = http({ url: `${dsServer}/${projectName}${upload}`, upload: { field: 'files', paths } });
    const { success, dataPack, msg } = await sent.then(({ data }) => data, refusal);
    callback(!!success, success ? dataPack?.[0]?.nname : msg);
  }

  resetLoginInfo() {
    return loginInfo.reset();
  }

  getVersionInfo() {
    return device.version;
  }

  getVerificationCode(phone: string, callback: Answer) {
    const url = uriconfig.getVerificationCode;
    return this.ask({ url, method: 'POST', data: { phone }, headers: jsonHeaders }, callback);
  }

  register(phone: string, captcha: string, password: string, callback: Answer) {
    return this.registerUser(phone, captcha, password, undefined, undefined, callback);
  }

  async registerUser(
    phone: string,
    captcha: string,
    password: string,
    username: string | undefined,
    usernameid: string | undefined,
    callback: Answer,
  ) {
    const data = { type: 'phone', phone, captcha, password: md5(password), username, usernameid };
    const description = { url: uriconfig.register, method: 'POST', data, headers: jsonHeaders };
    callback(await requestOnce(description).then((reply) => ({ succeed: true, ...reply.data }), failed));
  }

  private post(url: string, data?: unknown, options?: Partial<RequestDescription>) {
    return request({ url, method: 'POST', data, headers: jsonHeaders, ...options });
  }

  private async ask(description: RequestDescription, callback: Answer) {
    callback(await request(description).then((reply) => reply.data, failed));
  }
}

export const LoginRequest = new SignInRequests();
