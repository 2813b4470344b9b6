import { untilThere } from '#/start/screens';
import { watchErrors } from '#/start/watchErrors';
import { uriconfig } from '#/framework/core/config';
import { readSwitches } from '#/framework/core/developerSwitches';
import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { t } from '#/framework/core/i18n';
import { UsUtils } from '#/framework/core/session';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { device } from '#/platform/device';
import { configure as configurePayment } from '#/platform/payment';
import { permissions } from '#/platform/permissions';
import { splash } from '#/platform/splash';
import { wechat } from '#/platform/wechat';

/** The services around the app, one after the other; none of them keeps the next from starting. */
export async function afterStart() {
  watchErrors();
  splash.hide();
  configurePayment({ notifyUrl: `${uriconfig.serverUrl}/pay/notify` });
  await readSwitches();
  // Tests look at the app without the developers' tools.
  if (__DEV__ && !('TEST' in globalThis)) void import('#/framework/debug/offerTools').then(({ offerTools }) => offerTools());
  await wechat.registerApp(process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? 'wx0000000000000000', 'universalLink').catch(console.warn);
  PublicUtils.registerIosBaiduMap(device.OS === 'ios' ? uriconfig.iOSMapAK : uriconfig.androidMapAK);
  if (device.OS === 'ios') await permissions.request('notifications').catch(console.warn);
  if (!device.isBrowser) await rescuePictures().catch(console.warn);
  if (uriconfig.jim?.server) setTimeout(offerChat, 500);
}

/** Loads the chat's code when somebody is signed in. Guests need none of it. */
function offerChat() {
  const join = async () => {
    if (!UsUtils.lgToken) return;
    const openChat = await untilThere(() => import('#/framework/jim/openChat'));
    openChat();
  };
  deviceEvents.on(signInEvent, join);
  void join();
}

async function rescuePictures() {
  const { pictures } = await import('#/platform/pictures');
  if (await pictures.rescue()) hooks.showMessage(t('Media_photoRescued'), 'info');
}
