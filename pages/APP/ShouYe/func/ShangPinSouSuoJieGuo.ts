import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods } from '#/pages/shared/goods/cardOf';
import { rememberSearch } from '#/pages/shared/goods/searchHistory';

export default handlers({
  __didMount_ShangPinSouSuoJieGuo() {
    return this.MbDataSet_Tn9rfGMu.load({ Fname: this.getPushCustomData()?.param });
  },

  onPress_goodsFound({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_U6lYFVVE.push(detailOf(data));
  },
});

export function search(page: MbComponent, Fname: string) {
  if (Fname) void rememberSearch('商品', Fname);
  return page.MbDataSet_Tn9rfGMu.load({ Fname });
}
