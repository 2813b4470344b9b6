import { device } from '#/platform/device';

/** Process-wide values. Start-up writes them once; everyone may read them. */
export const globals = {
  /** The window's size, which the phone's settings may change. Pages scale their sizes by `gWidth / 375`. */
  get gWidth() {
    return device.window().width;
  },
  get gHeight() {
    return device.window().height;
  },
  systemInfo: { statusBarHeight: device.statusBarHeight },
  /** The stored sign-in, restored before the framework loads. */
  token: undefined as string | undefined,
  userInfo: undefined as Record<string, any> | undefined,
  /** The user's font step, as stored. */
  preload_fontSize: 1 as string | number,
  /** The server's text table for the current locale, when the app is multilingual. */
  LANG_PROJECT: undefined as Record<string, any> | undefined,
};

/** A length of the 375-wide design on this screen. */
export const scaled = (size: number) => (size * globals.gWidth) / 375;

const pageValues: Record<string, any> = {};

/** Values that pages share with each other, such as `isUserLogin`. */
export const getGlobalValue = (name: string) => pageValues[name];
export const setGlobalValue = (name: string, value: any) => {
  pageValues[name] = value;
};
