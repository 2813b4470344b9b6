import { AppConfig } from '#/framework/core/config';
import { unitAddress } from '#/pages/shared/server/callUnit';
import { openAddress } from '#/platform/linking';

/** Whether the app shows this web page: only its web view has that object. */
export const isInApp = 'ReactNativeWebView' in globalThis;

/** Where a browser gets the app. */
export const downloadAddress = () => unitAddress('GeRenZhongXin/H5YaoQingHaoYou/YaoQingHaoYou', 2, { pn: AppConfig.projectName });

/** Opens the download. If that fails, the browser has said so itself. */
export const downloadApp = (address = downloadAddress()) => openAddress(address).catch(() => {});
