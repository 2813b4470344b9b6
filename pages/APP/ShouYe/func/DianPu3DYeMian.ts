import { AppConfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { OrgFunc, UsUtils } from '#/framework/core/session';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { messageOf } from '#/pages/shared/server/messageOf';

export type Told = { FshopId: string; F3DModelID?: string | null };
export type ShopIn3D = PageWith<{ told: Told }>;

export default handlers<ShopIn3D>({
  /** What the visitor wants done in the app. */
  onMessage_shopIn3D(event) {
    const { method } = messageOf(event, AppConfig.serverHost_3d);
    if (method === 'close') this.goBack();
    // What goes to the checkout is found by these.
    const line = { ID: 1, FshopId: shopId(this) };
    if (method === 'submitOrder') return this.MbPushData_CSoWFwFv.push<typeof line>(line);
  },
});

const shopId = (page: ShopIn3D) => page.getPushCustomData()?.FshopId ?? '';

/**
 * The site reads there who visits which shop. The sign-in goes along: to the app's own server, and else only where
 * nobody on the way can read it.
 */
export function siteOf(page: ShopIn3D) {
  const site = `${AppConfig.serverHost_3d}?uid=${OrgFunc.userId() ?? ''}&shopid=${shopId(page)}&token=${UsUtils.lgToken ?? ''}`;
  return site.startsWith('https:') || isServedBy(site, [AppConfig.serverUrl]) ? site : undefined;
}
