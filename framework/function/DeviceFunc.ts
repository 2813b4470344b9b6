/*
 * Gathers what pages ask about the phone and the installed app: platform, version, updates, calls,
 * addresses and the session. The two methods that open an address report the outcome through
 * `successHandler` or `errorHandler`, with an `errMsg` that starts with the method's name.
 */
import { UsUtils } from '#/framework/core/session';
import { checkSession } from '#/framework/function/signIn/checkSession';
import { codePushSync } from '#/framework/function/upgrade/CodePushManager';
import { errorHandler, successHandler, type Callbacks } from '#/framework/function/results';
import { updateApp, type CheckCallback } from '#/framework/function/upgrade/versionCheck';
import { device } from '#/platform/device';
import { canOpen, openAddress } from '#/platform/linking';

/** The phone, and the app on it. */
export const DeviceFunc = {
  getPlatform: () => device.OS,

  /** The app's version, with the label of the running hot update once that is known. */
  getVersion() {
    // Version 2.1.0 with label v7 reads 2.1.0-v7; without a label it stays 2.1.0.
    const label = UsUtils.getValue(UsUtils.KEYS.RESOURCE_VERSION);
    return label ? `${device.version}-${label}` : device.version;
  },

  checkUpdate(callback?: CheckCallback) {
    updateApp(callback);
  },

  checkHotUpdate() {
    codePushSync();
  },

  /** Tries even when the phone thinks that it cannot call. */
  async makePhoneCall({ phoneNumber, success, fail, complete }: Callbacks & { phoneNumber: string }) {
    const address = `tel:${phoneNumber}`;
    // A check that throws counts as a no. The answer doesn't stop the call: it only picks the
    // reason told if `openAddress` fails too.
    const supported = await canOpen(address).catch(() => false);
    const reason = supported ? 'Can not open tel' : 'Do not support the makePhoneCall Api';
    return openAddress(address).then(
      () => successHandler(success, complete)({ errMsg: 'makePhoneCall:ok' }),
      () => errorHandler(fail, complete)({ errMsg: `makePhoneCall:fail. ${reason}` }),
    );
  },

  async openURL({ url, success, fail, complete }: Callbacks & { url: string }) {
    // Unlike in `makePhoneCall`, a no ends the work here and the address is never tried.
    if (!(await canOpen(url))) {
      return errorHandler(fail, complete)({ errMsg: 'openURL:fail. Do not support the openURL Api' });
    }
    await openAddress(url);
    return successHandler(success, complete)({ errMsg: 'openURL:ok' });
  },

  checkSession,
};
