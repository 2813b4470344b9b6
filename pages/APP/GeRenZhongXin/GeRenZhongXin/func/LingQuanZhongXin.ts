import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { callOnce } from '#/pages/shared/server/callUnit';
import type { AlvcVV6P } from '../dataset/LingQuYouHuiQuan';

export type Offer = RowOf<typeof AlvcVV6P, 'FNUMBER'>;

/**
 * "立即领取": the coupon leaves the list when the member can claim no more of it. Until the list has come anew it is busy:
 * a second tap would be for the coupon that has moved up.
 */
export const claim = (page: MbComponent, { FNUMBER }: Offer) =>
  page.whileBusy(async () => {
    const { success, msg } = await callOnce('GeRenZhongXin/GeRenZhongXin/WoDeYouHui', 1, { FNUMBER });
    if (!success) return refuse(msg, '系统提示');
    MessageManager.show('领取成功！', 'success');
    await changed('coupons');
  });
