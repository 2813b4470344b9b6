import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';

export interface ImLoginOptions {
  user?: string;
  /** The MD5 of it. */
  password?: string;
  token?: string;
  port?: string | number;
  autoLogin?: boolean;
  host?: string;
  extra?: string;
}

type Callback = (ok: boolean, info?: any) => void;

const tellAbsent = () => hooks.showMessage('聊天功能暂未开通', 'warn');

/** The link to the IM server. The chat puts its own operations here when it loads. */
export const imService = {
  login(_options: ImLoginOptions, _callback?: Callback): void {},
  /** Keeps connecting again. */
  autoLogin(_options: ImLoginOptions, _callback?: Callback): void {},
  logout(): void {},
  sendText(_text: string, _to: string, _toName: string): unknown {
    return undefined;
  },
  /** Opens the talk with somebody. */
  gotoChat(_to: { chatId: string; chatName: string }): boolean {
    tellAbsent();
    return false;
  },
  shareWebpage(_page: object): void {
    tellAbsent();
  },
};

/** What pages ask of the chat. */
export const IMFunc = {
  sendText: (...message: Parameters<typeof imService.sendText>) => message[0] && imService.sendText(...message),
  gotoChat: (to: Parameters<typeof imService.gotoChat>[0]) => !!to.chatId && imService.gotoChat(to),
  shareWebpage: (page: object) => imService.shareWebpage(page),
};

export const imLoginOptions = (options: ImLoginOptions): ImLoginOptions => ({
  ...options,
  host: uriconfig.url,
  extra: `{"platform": "5.0", "pn": ${JSON.stringify(uriconfig.projectName)}}`,
});
