import { uriconfig } from '#/framework/core/config';
import { deviceEvents } from '#/framework/core/emitter';
import { OrgFunc, type UserRecord } from '#/framework/core/session';
import type { ImLoginOptions } from '#/framework/function/imService';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMHeartbeat } from '#/framework/jim/link/JIMHeartbeat';
import { JIMReconnect } from '#/framework/jim/link/JIMReconnect';
import { JIMTransport, type LoginAnswer, type Refusal } from '#/framework/jim/link/JIMTransport';
import { JIMConnectStatus, JIMLoginStatus, signInEnded, type JIMPacket } from '#/framework/jim/packets';
import { JIMRequest } from '#/framework/jim/requests/JIMRequest';
import { JIMUser } from '#/framework/jim/requests/JIMUser';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { appState } from '#/platform/appState';

const { JIMConnectNone, JIMConnectting, JIMConnected, JIMDisconnected } = JIMConnectStatus;
const { JIMLoginNone, JIMLogining, JIMLogined, JIMLoginFailed } = JIMLoginStatus;

type Callback = (ok: boolean, info?: any) => void;

/** How often the chat tries to get a lost line back while the app is in front, in milliseconds. */
const rhythm = 30_000;

/** The member's session with the chat server: signing in, staying in, and leaving. */
export abstract class Session {
  readonly jimUser = new JIMUser();

  /** "active" or "background"; nothing until it changes. */
  appState?: string;
  /** The member's id and name at the chat server. */
  jimUserId?: string;
  jimUserNick?: string;
  /** The member's name in the chat. Only the chat's own login screen asks for it. */
  userXm?: string;
  userInfo?: UserRecord;

  protected readonly transport = new JIMTransport({
    connect: () => (this.connectStatus = JIMConnected),
    login: (answer) => this.didLogin(answer),
    loginError: (refusal) => this.didLoginFailed(refusal),
    packet: (packet) => this.receive(packet),
    disconnect: (reason) => this.didDisconnect(reason),
  });
  protected readonly jimReconnect = new JIMReconnect(this.transport);
  protected readonly jimHeartbeat = new JIMHeartbeat(this.transport, () => this.transport.giveUp());

  private answerLogin?: Callback;
  private asking?: ReturnType<typeof setInterval>;
  private link: number = JIMConnectNone;
  private session: number = JIMLoginNone;

  constructor() {
    appState.watch((state) => {
      this.appState = state;
      if (state === 'active') this.manualSendHeart();
    });
  }

  protected abstract receive(packet: JIMPacket): void;
  /** Runs after each login: what has waited can go out. */
  protected abstract resume(): void;
  /** Runs when the session ends, and stops its transfers. */
  protected abstract drop(): void;

  /** A `JIMConnectStatus`. */
  get connectStatus() {
    return this.link;
  }
  set connectStatus(status) {
    this.link = status;
    deviceEvents.emit('JIMConnectStatusChanged');
  }

  /** A `JIMLoginStatus`. */
  get loginStatus() {
    return this.session;
  }
  set loginStatus(status) {
    this.session = status;
    deviceEvents.emit('JIMLoginStatusChanged', { status });
  }

  isConnected = () => this.connectStatus === JIMConnected;
  /** Whether somebody is signed in to the chat, be there a line at the moment or not. */
  isLogined = () => this.loginStatus === JIMLogined;

  getServer = () => uriconfig.jim?.server;
  getPort = () => uriconfig.jim?.port;

  /** The id of the member who is signed in. */
  currentUser = OrgFunc.userId;
  getUser = OrgFunc.userId;
  getUserXm = (): string | undefined => this.userXm ?? OrgFunc.userName();

  /** Whether there is a line, and it is the member's own: the chat's sign-in screen tries other accounts, too. */
  protected get hasLine() {
    return this.transport.isReady && this.jimUserId === OrgFunc.userId();
  }

  /** Signs in, and ends the session before. Drafts stay, and so do messages that wait to go out. */
  login(option: ImLoginOptions, callback?: Callback) {
    if (this.connectStatus !== JIMConnectNone || this.loginStatus !== JIMLoginNone) this.close();
    clearInterval(this.asking);
    this.asking = setInterval(() => {
      if (this.appState !== 'background' && !this.transport.isReady) this.manualSendHeart();
    }, rhythm);
    this.jimReconnect.option = option;
    this.answerLogin = callback;
    this.connectStatus = JIMConnectting;
    this.loginStatus = JIMLogining;
    try {
      this.jimReconnect.signIn();
    } catch (error: any) {
      this.loginStatus = JIMLoginNone;
      this.connectStatus = JIMConnectNone;
      this.tellLogin(false, { code: 0, message: error.message });
    }
  }

  /** The same: whoever signs in finds the configured port. */
  jimLogin = this.login;

  /** Signs in, and keeps trying. The member counts as signed in at once. */
  autoLogin(option: ImLoginOptions, callback?: Callback) {
    this.login(option, callback);
    if (this.loginStatus !== JIMLogining) return;
    this.loginStatus = JIMLogined;
    this.jimReconnect.manualOpenShouldReconnect();
  }

  logout() {
    this.close();
    this.userXm = this.userInfo = undefined;
  }

  /** Finds out whether the line still stands, and opens a new one if it does not. */
  manualSendHeart() {
    if (this.loginStatus !== JIMLogined) return;
    if (this.transport.isReady) this.jimHeartbeat.manualSend();
    else this.jimReconnect.reconnect();
  }

  /** Opens a new line. Over that the server sends once more what could not be stored. */
  renewLine() {
    if (this.loginStatus === JIMLogined) this.jimReconnect.signIn();
  }

  private close() {
    clearInterval(this.asking);
    this.jimReconnect.stop();
    this.jimHeartbeat.stop();
    this.transport.disconnect();
    JIMStore.clean();
    JIMRequest.setToken(undefined);
    this.connectStatus = JIMConnectNone;
    this.loginStatus = JIMLoginNone;
    this.drop();
  }

  /** The server has let the member in. Everything is ready before the screens are told. */
  private didLogin(answer: LoginAnswer) {
    this.jimUserId = answer.user.userId;
    this.jimUserNick = answer.user.nick;
    JIMMessageUtils.setTime(answer.time);
    JIMRequest.setToken(answer.token);
    JIMStore.initConfig();
    this.jimReconnect.jimStreamDidAuthenticate();
    this.jimHeartbeat.start();
    this.resume();
    const isAwaited = this.loginStatus === JIMLogining;
    this.connectStatus = JIMConnected;
    this.loginStatus = JIMLogined;
    if (isAwaited) this.tellLogin(true, answer);
  }

  private didLoginFailed(refusal: Refusal | string) {
    if (this.loginStatus === JIMLogining) {
      this.close();
      this.tellLogin(false, { code: -2, message: refusal });
    } else if (this.loginStatus === JIMLogined) {
      if (typeof refusal === 'string' || Number(refusal.code) !== signInEnded) return this.jimReconnect.reconnect();
      this.jimReconnect.stop();
      this.jimHeartbeat.stop();
      this.loginStatus = JIMLoginFailed;
    }
  }

  private didDisconnect(reason: string) {
    this.connectStatus = JIMDisconnected;
    this.jimHeartbeat.stop();
    if (this.loginStatus === JIMLogining) this.didLoginFailed(reason);
    else this.jimReconnect.jimStreamDidDisconnect();
  }

  /** Calls the login's callback, once. It is forgotten first, since it may begin the next login. */
  private tellLogin(ok: boolean, info: object) {
    const answer = this.answerLogin;
    this.answerLogin = undefined;
    answer?.(ok, info);
  }
}
