import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods } from '#/pages/shared/goods/cardOf';
import { rememberSearch } from '#/pages/shared/goods/searchHistory';

export default handlers({
  __didMount_ShangPinSouSuoJieGuo() {
    return find(this, this.getPushCustomData()?.param);
  },

  onPress_goodsFound({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_U6lYFVVE.push(detailOf(data));
  },
});

/** Words come with the blanks of what they were copied from. */
const find = ({ MbDataSet_Tn9rfGMu: found }: MbComponent, word = '') => found.load({ Fname: word.trim() });

export function search(page: MbComponent, word: string) {
  if (word) void rememberSearch('商品', word);
  return find(page, word);
}
