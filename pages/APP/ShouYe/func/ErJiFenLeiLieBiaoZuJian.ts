import { ordersOf, type Sort } from '#/framework/components/bar/SortBar';
import type { NestedRowOf, Row, RowOf } from '#/framework/data/entity';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf } from '#/pages/shared/goods/cardOf';
import type { JmBx3SUC } from '../dataset/ShangPinFenLei';

export type Category = RowOf<typeof JmBx3SUC, 'Fid' | 'Fname'> & {
  T6I8oUGA: NestedRowOf<typeof JmBx3SUC, 'T6I8oUGA', 'Fid' | 'Fname'>[];
};

/** What the member has chosen: a category, the one below it, and the order of its goods. */
export interface Choice {
  category: Category;
  below?: string;
  sort?: Sort;
}

export default handlers({
  afterload_AQvT506u(_reply, categories: Category[]) {
    this.categories = categories;
    if (categories.length) return choose(this, categories[0]);
    this.forceUpdate();
  },

  loaderror_AQvT506u() {
    this.setState({ hasFailed: true });
  },

  afterload_oJr3uyMj() {
    this.answered = this.state.choice;
  },

  /** The goods of before stay, and so does what was chosen for them. */
  loaderror_oJr3uyMj() {
    if (this.MbDataSet_oJr3uyMj.data.length) this.setState({ choice: this.answered });
  },

  onRefresh_goodsOfCategory() {
    return load(this, this.state.choice);
  },

  /** What the goods lines say of the cart, after it may have changed elsewhere. */
  async countGoods() {
    const goods = this.MbDataSet_oJr3uyMj;
    const param = goods.lastParam?.copy();
    if (!param || !goods.data.length) return;
    param.where.setPage(1, goods.data.length);
    const { dataPack } = await goods._query(param, { showError: false });
    const units = new Map(dataPack.rows.map(({ Fid, SQ_Famount }: Row) => [Fid, SQ_Famount]));
    for (const row of goods.data) if (units.has(row.Fid)) row.SQ_Famount = units.get(row.Fid);
  },

  onPress_goodsOfCategory({ data }) {
    return this.MbPushData_I1B4DmQk.push(detailOf(data));
  },
});

export function loadCategories(page: MbComponent) {
  page.setState({ hasFailed: false });
  return page.MbDataSet_AQvT506u.load();
}

/** A category comes back with the one below it that was chosen last. */
export function choose(page: MbComponent, category: Category, below?: string) {
  const latest: Map<string, string | undefined> = (page.latest ??= new Map());
  const chosen = below ?? latest.get(category.Fid) ?? category.T6I8oUGA[0]?.Fid;
  latest.set(category.Fid, chosen);
  return load(page, { category, below: chosen });
}

export const sort = (page: MbComponent, order?: Sort) => load(page, { ...page.state.choice, sort: order });

function load(page: MbComponent, choice: Choice) {
  page.setState({ choice });
  // A category without others below it has no goods.
  const where = Where.of({ Fcategory: choice.below ?? '' });
  return page.MbDataSet_oJr3uyMj.load(new Params({ where, orders: ordersOf(choice.sort) }));
}
