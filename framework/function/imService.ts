import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { OrgFunc } from '#/framework/core/session';
import { navigate } from '#/framework/runtime/navigation/navigation';

export interface ImLoginOptions {
  user?: string;
  /** The MD5 digest of the password. */
  password?: string;
  token?: string;
  port?: string | number;
  autoLogin?: boolean;
  host?: string;
  extra?: string;
}

type Callback = (ok: boolean, info?: any) => void;

/** A text to a friend. `msgType` and `extras` make something else of it. */
type Text = [content: any, to: string, toName?: string, msgType?: number, extras?: object];

/** Texts written while the chat's code was on its way. The chat sends them when it comes, if their writer is still signed in. */
export const earlyTexts: { from?: string; text: Text }[] = [];

const isConfigured = () => !!uriconfig.jim?.server;

/** The link to the IM server. The chat puts its own operations here when it loads. */
export const imService = {
  login(_options: ImLoginOptions, _callback?: Callback): void {},
  /** Signs in, and keeps trying. */
  autoLogin(_options: ImLoginOptions, _callback?: Callback): void {},
  logout(): void {},
  sendText: (...text: Text): unknown => isConfigured() && earlyTexts.push({ from: OrgFunc.userId(), text }),
};

/** The chat's screens bring its code along. */
function open(screen: string, params: object) {
  if (isConfigured()) navigate(screen, params);
  else hooks.showMessage('聊天功能暂未开通', 'warn');
  return isConfigured();
}

/** The chat's number for messages that are a web page. */
const webpage = 14;

/** What pages ask of the chat. */
export const IMFunc = {
  sendText: (...text: Text) => void imService.sendText(...text),
  /** Opens the talk with somebody. */
  gotoChat: (to?: { chatId: string; chatName: string }) => !!to?.chatId && open('JIMChat', to),
  /** Passes on a web page. The member chooses who gets it. */
  shareWebpage: (content: object) => void open('JIMForwardUserSelect', { message: { msgType: webpage, content } }),
};

export const imLoginOptions = (options: ImLoginOptions): ImLoginOptions => ({
  ...options,
  host: uriconfig.url,
  extra: `{"platform": "5.0", "pn": ${JSON.stringify(uriconfig.projectName)}}`,
});
