import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { NestedRowOf, RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods, type ToldGoods } from '#/pages/shared/goods/cardOf';
import type { CategoryTree } from '../dataset/ShangPinFenLei';

export type Category = RowOf<typeof CategoryTree, 'Fid' | 'Fname'> & {
  T6I8oUGA: NestedRowOf<typeof CategoryTree, 'T6I8oUGA', 'Fid' | 'Fname'>[];
};

export type CategoryPage = PageWith<{
  /** For each first-level category the one below it that was chosen last: the two come back together. */
  latest: Map<string, string>;
}>;

export default handlers<CategoryPage>({
  __initPage_ErJiFenLeiLieBiaoZuJian() {
    this.latest = new Map();
  },

  afterload_AQvT506u(_reply, [first]: Category[]) {
    if (first) return choose(this, first);
  },

  onPress_goodsOfCategory({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_I1B4DmQk.push<ToldGoods>(detailOf(data));
  },
});

/** Shows the goods of a category below this one or, where there is none, its own goods. */
export function choose(page: CategoryPage, { Fid, T6I8oUGA: [first] }: Category, below = page.latest.get(Fid) ?? first?.Fid ?? Fid) {
  page.latest.set(Fid, below);
  return page.MbDataSet_oJr3uyMj.load({ Fcategory: below });
}
