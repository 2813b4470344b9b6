/*
 * A pressed row of goods pushes the next page, which is told what detailOf makes of the row's
 * data.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { handlers } from '#/framework/runtime/page/handlers';
import { detailOf, type ListedGoods, type ToldGoods } from '#/pages/shared/goods/cardOf';

export default handlers({
  onPress_q6HAMo8T({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_Abds9GwV.push<ToldGoods>(detailOf(data));
  },
});
