/*
 * Shares the page's activity to WeChat and finds out where the activity leads. The shared path
 * carries the FGUID, the same key that Told hands to this page. Both parts work from a loaded row
 * and change nothing in it.
 */
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { miniPage, shareToWeChat } from '#/pages/shared/sharing/shareToWeChat';
import type { WholeActivities } from '../dataset/JianKangShangCheng_HuoDongGuanLi';
import type { Told as ToldShop } from './DianPuXiangQing';

export type Told = { FGUID: string };

export type Activity = RowOf<typeof WholeActivities, 'FGUID'>;

export default handlers({
  /** "分享" */
  onPress_IRZTK3U1() {
    const [activity] = this.MbDataSet_yhN5cWBn.data;
    // Until a row has loaded, a press does nothing.
    if (!activity) return;
    return shareToWeChat({
      title: activity.FshareText,
      path: `/${miniPage('ShouYe/view/JianKangShangCheng_HuoDongNaRong', { FGUID: activity.FGUID })}`,
      thumbImageUrl: pictureUrl(activity.Fimg3),
    });
  },
});

/** "立即查看" leads to a shop or to goods. Some activities lead nowhere. */
export function wayOn(page: MbComponent, { Ftype, FshopId, FgoodsId }: Activity) {
  // The kind and its id must both be there: "店铺" with an empty FshopId falls through to undefined.
  // A function is returned instead of pushing at once, so the caller can tell beforehand whether
  // there is a way on.
  if (Ftype === '店铺' && FshopId) return () => page.MbPushData_JvMQTBGd.push<ToldShop>({ shopId: FshopId });
  if (Ftype === '商品' && FgoodsId) return () => page.MbPushData_AhuqMSLH.push<ToldGoods>({ FshopId, FgoodsId });
  return undefined;
}
