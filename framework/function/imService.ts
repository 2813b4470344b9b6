import { uriconfig } from '#/framework/core/config';

export interface ImLoginOptions {
  user?: string;
  /** As typed. It is never stored. */
  password?: string;
  token?: string;
  autoLogin?: boolean;
  host?: string;
  extra?: string;
}

type Callback = (ok: boolean, info?: any) => void;

/** The link to the IM server. The chat puts its own operations here when it loads. */
export const imService = {
  login(_options: ImLoginOptions, _callback?: Callback): void {},
  /** Keeps connecting again. */
  autoLogin(_options: ImLoginOptions, _callback?: Callback): void {},
  jimLogin(_options: ImLoginOptions): void {},
  logout(): void {},
};

export const hasImServer = () => !!uriconfig.jim?.server;

export const imLoginOptions = (options: ImLoginOptions): ImLoginOptions => ({
  ...options,
  host: uriconfig.url,
  extra: `{"platform": "5.0", "pn": ${JSON.stringify(uriconfig.projectName)}}`,
});
