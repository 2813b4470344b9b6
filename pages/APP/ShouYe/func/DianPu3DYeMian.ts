import { AppConfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { OrgFunc, UsUtils } from '#/framework/core/session';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { messageOf } from '#/pages/shared/server/messageOf';

export type Told = { FshopId: string; F3DModelID?: string | null };
export type ShopIn3D = PageWith<{ told: Told }>;

export default handlers<ShopIn3D>({
  /** The 3D site posts a message when the visitor closes it, or orders what he has put into the cart. */
  onMessage_shopIn3D(event) {
    const { method } = messageOf(event, AppConfig.serverHost_3d);
    if (method === 'close') this.goBack();
    // The push node finds the rows for the checkout by these two fields.
    const line = { ID: 1, FshopId: shopId(this) };
    if (method === 'submitOrder') return this.MbPushData_CSoWFwFv.push<typeof line>(line);
  },
});

const shopId = (page: ShopIn3D) => page.getPushCustomData()?.FshopId ?? '';

/**
 * The address of the 3D site, which reads there who visits which shop. The login token goes along: so the address has to be
 * a secure one, or lead to the app's own server.
 */
export function siteOf(page: ShopIn3D) {
  const shop = encodeURIComponent(shopId(page));
  const site = `${AppConfig.serverHost_3d}?uid=${OrgFunc.userId() ?? ''}&shopid=${shop}&token=${UsUtils.lgToken ?? ''}`;
  return site.startsWith('https:') || isServedBy(site, [AppConfig.serverUrl]) ? site : undefined;
}
