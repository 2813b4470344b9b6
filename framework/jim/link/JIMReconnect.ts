import { uriconfig } from '#/framework/core/config';
import type { ImLoginOptions } from '#/framework/function/imService';
import type { JIMTransport } from '#/framework/jim/link/JIMTransport';
import { network } from '#/platform/network';

/** The number of attempts that follow each other directly. After them the next one waits until something asks for a line. */
const most = 6;

/** Signs in again at once whenever the line is gone, until the member signs out or his sign-in ends. */
export class JIMReconnect {
  /** The options of the last login. */
  option: ImLoginOptions = {};
  private shouldReconnect = false;
  /** An attempt is under way. */
  private isReconnect = false;
  private reconnectCount = 0;
  private isNetworkReachability?: boolean;

  constructor(private readonly transport: Pick<JIMTransport, 'login' | 'connect'>) {
    network.watch(({ isConnected }) => {
      if (isConnected === this.isNetworkReachability) return;
      this.isNetworkReachability = isConnected;
      this.reconnect();
    });
  }

  /** Opens a new line in the place of whatever there is. */
  signIn() {
    const { server, ...chat } = uriconfig.jim ?? {};
    if (!server) throw new Error('聊天功能暂未开通');
    const { host, token, extra, user, password, port = chat.port } = this.option;
    if (host && token) this.transport.login(host, token, server, port, extra);
    else this.transport.connect(user, password, server, port);
    this.isReconnect = true;
  }

  reconnect() {
    if (!this.isNetworkReachability || !this.shouldReconnect || this.isReconnect) return;
    if (this.reconnectCount >= most) {
      this.reconnectCount = 0;
      return console.debug('reconnect over max count');
    }
    this.reconnectCount += 1;
    this.signIn();
  }

  manualOpenShouldReconnect() {
    this.shouldReconnect = true;
  }

  stop() {
    this.shouldReconnect = false;
    this.isReconnect = false;
  }

  jimStreamDidDisconnect() {
    this.isReconnect = false;
    this.reconnect();
  }

  /** Only a login sets the count of attempts back. If an open line did, a server that lets nobody in would be asked for ever. */
  jimStreamDidAuthenticate() {
    this.isReconnect = false;
    this.shouldReconnect = true;
    this.reconnectCount = 0;
  }
}
