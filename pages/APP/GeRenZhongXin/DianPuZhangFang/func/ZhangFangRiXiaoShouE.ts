import { DateFunc } from '#/framework/core/values/DateFunc';
import type { RowOf } from '#/framework/data/entity';
import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ShopSales } from '../dataset/RiXiaoShouE';

/** One kind of goods, and what the shop has earned with it. */
export type Sale = RowOf<typeof ShopSales>;

/** A shop, and the first and last day to show. */
export type Told = { Fshopip: string; startTime: string; endTime: string };
export type SalesPage = PageWith<{ told: Told }>;

export default handlers<SalesPage>({
  __didMount_ZhangFangRiXiaoShouE() {
    return search(this);
  },
});

/** The shop and the days that the opener has named. */
export function askedOf(page: SalesPage) {
  const { Fshopip: shop = '', startTime = '', endTime = '' } = page.getPushCustomData() ?? {};
  // A link may have brought any words.
  const [first, last] = [startTime, endTime].map((day) => DateFunc.dateOf(String(day)));
  return { shop, first, last };
}

/** Loads what the shop sold on those days. With a word, only goods with that word in their name are shown. */
export function search(page: SalesPage, word = '') {
  const { shop, first, last } = askedOf(page);
  const where = Where.of({ FshopId1: shop, FTIME1: first, FTIME2: last });
  if (word) where.like('FgoodsName', word);
  return page.MbDataSet_fR6V6VpP.load(where);
}
