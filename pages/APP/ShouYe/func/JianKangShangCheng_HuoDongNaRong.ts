import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { miniPage, shareToWeChat } from '#/pages/shared/member/shareToWeChat';
import type { Nh6D43A8 } from '../dataset/JianKangShangCheng_HuoDongGuanLi';

export type Activity = RowOf<typeof Nh6D43A8, 'FGUID'>;

export default handlers({
  /** "分享" */
  onPress_IRZTK3U1() {
    const [activity] = this.MbDataSet_yhN5cWBn.data;
    if (!activity) return;
    return shareToWeChat({
      title: activity.FshareText,
      path: `/${miniPage('ShouYe/view/JianKangShangCheng_HuoDongNaRong', { FGUID: activity.FGUID })}`,
      thumbImageUrl: pictureUrl(activity.Fimg3),
    });
  },
});

/** Where an activity leads: to a shop, to goods or nowhere. */
export const leadsSomewhere = ({ Ftype }: Activity) => Ftype === '店铺' || Ftype === '商品';

/** "立即查看" */
export function follow(page: MbComponent, { Ftype, FshopId, FgoodsId }: Activity) {
  if (Ftype === '店铺') return page.MbPushData_JvMQTBGd.push({ shopId: FshopId });
  return page.MbPushData_AhuqMSLH.push({ FshopId, FgoodsId });
}
