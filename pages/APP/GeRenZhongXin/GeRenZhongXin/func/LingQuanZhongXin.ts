import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { callOnce } from '#/pages/shared/server/callUnit';
import type { CouponOffers } from '../dataset/LingQuYouHuiQuan';

export type Offer = RowOf<typeof CouponOffers, 'FNUMBER'>;

/** The fields of a coupon that the server is told when the member claims it. */
const terms = [
  'FNUMBER', 'Fcategory', 'Fimg', 'Ftype', 'Fname', 'FstartTime', 'FendTime', 'Fdiscount', 'Famount', 'Frule', 'Fuselimit',
  'Flimit', 'FInstructions', 'FshopId', 'FgoodsCategory', 'FgoodsId', 'FnumberPurchase', 'FQuantity',
] as const;

/**
 * "立即领取": the coupon leaves the list when the member can claim no more of it. The page is busy until the list has
 * loaded anew: a second tap would claim the coupon that has moved up.
 */
export const claim = (page: MbComponent, offer: Offer) =>
  page.whileBusy(async () => {
    const asked = Object.fromEntries(terms.map((field) => [field, offer[field]]));
    const { success, msg } = await callOnce('GeRenZhongXin/GeRenZhongXin/WoDeYouHui', 1, asked);
    if (!success) return refuse(msg, '系统提示');
    MessageManager.show('领取成功！', 'success');
    await changed('coupons');
  });
