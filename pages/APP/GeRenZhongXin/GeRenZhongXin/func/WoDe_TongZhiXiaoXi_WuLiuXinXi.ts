/*
 * Leads from a press on an order in the notices to its logistics details, which are handed the
 * order's `FNUMBER` under the name `FDDH`.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { Told } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/func/WuLiuXiangQing';
import type { NoticeOrders } from '../dataset/WuLiuXinXi';

export default handlers({
  onPress_rxov3Rwk({ data }: MbListViewItem<RowOf<typeof NoticeOrders, 'FNUMBER'>>) {
    return this.MbPushData_ItNulyvA.push<Told>({ FDDH: data.FNUMBER });
  },
});
