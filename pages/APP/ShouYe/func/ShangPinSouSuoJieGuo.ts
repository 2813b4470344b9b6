import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods, type ToldGoods } from '#/pages/shared/goods/cardOf';
import { rememberSearch } from '#/pages/shared/goods/searchHistory';

/** `param` is the word to search for. */
export type Told = { param: string };
export type Results = PageWith<{ told: Told }>;

export default handlers<Results>({
  __didMount_ShangPinSouSuoJieGuo() {
    return find(this, this.getPushCustomData()?.param);
  },

  onPress_goodsFound({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_U6lYFVVE.push<ToldGoods>(detailOf(data));
  },
});

/** Searches for a word without the blanks around it, which it may have if it was copied. */
const find = ({ MbDataSet_Tn9rfGMu: found }: MbComponent, word = '') => found.load({ Fname: String(word).trim() });

export function search(page: MbComponent, word: string) {
  if (word) void rememberSearch('商品', word);
  return find(page, word);
}
