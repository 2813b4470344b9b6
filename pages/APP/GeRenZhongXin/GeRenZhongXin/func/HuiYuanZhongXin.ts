/*
 * Leads from a press on an item of the goods list to the next page, which is handed the item's
 * `Fid` under the name `FgoodsId`.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import type { ClubGoods } from '../dataset/HuiYuanZhongXin';

export type MemberGoods = RowOf<typeof ClubGoods, 'Fid'>;

export default handlers({
  onPress_fsTCW8T9({ data }: MbListViewItem<MemberGoods>) {
    return this.MbPushData_nUClPcIa.push<ToldGoods>({ FgoodsId: data.Fid });
  },
});
