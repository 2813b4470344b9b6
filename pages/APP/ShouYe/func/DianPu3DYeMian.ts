import { AppConfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { OrgFunc, UsUtils } from '#/framework/core/session';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { messageOf } from '#/pages/shared/server/messageOf';

export default handlers({
  /** What the visitor wants done in the app. */
  onMessage_shopIn3D(event) {
    const { method } = messageOf(event, AppConfig.serverHost_3d);
    if (method === 'close') this.goBack();
    if (method === 'submitOrder') return this.MbPushData_CSoWFwFv.push({ ID: 1, FshopId: shopId(this) });
  },
});

const shopId = (page: MbComponent) => page.getPushCustomData()?.FshopId ?? '';

/**
 * The site reads there who visits which shop. The sign-in goes along: to the app's own server, and else only where
 * nobody on the way can read it.
 */
export function siteOf(page: MbComponent) {
  const site = `${AppConfig.serverHost_3d}?uid=${OrgFunc.userId() ?? ''}&shopid=${shopId(page)}&token=${UsUtils.lgToken ?? ''}`;
  return site.startsWith('https:') || isServedBy(site, [AppConfig.serverUrl]) ? site : undefined;
}
