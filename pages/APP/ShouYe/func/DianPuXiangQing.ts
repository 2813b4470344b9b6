import { ordersOf, type Sort } from '#/framework/components/bar/SortBar';
import { isWebAddress } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf } from '#/pages/shared/goods/cardOf';
import { openAddress } from '#/platform/linking';
import type { O6gJ8tOI } from '../dataset/DianPuXiangQing';

/** One row for each of the shop's banners. */
export type Shop = RowOf<typeof O6gJ8tOI, 'Fid'>;

/** Which of the shop's goods are shown, and how. */
export interface Asked {
  word?: string;
  sort?: Sort;
}

export default handlers({
  __didMount_DianPuXiangQing() {
    return loadShop(this);
  },

  afterload_SrFqH2mF(_reply, [shop]: Shop[]) {
    this.setState({ shop: shop ?? null });
    if (shop) return loadGoods(this, {});
  },

  loaderror_SrFqH2mF() {
    this.setState({ hasFailed: true });
  },

  afterload_tC1Fd9Qb() {
    this.answered = this.state.asked;
  },

  /** The goods of before stay, and their order. */
  loaderror_tC1Fd9Qb() {
    if (this.MbDataSet_tC1Fd9Qb.data.length) this.setState({ asked: this.answered });
  },

  onRefresh_goodsOfShop() {
    return loadGoods(this, this.state.asked);
  },

  onPress_goodsOfShop({ data }) {
    return this.MbPushData_DuskKIDh.push(detailOf(data));
  },

  onPress_banner({ Furl_UQ }: Shop) {
    if (isWebAddress(Furl_UQ)) return openAddress(Furl_UQ);
  },
});

/** The one that the opener has named. Without a name there is none. */
const shopId = (page: MbComponent) => page.getPushCustomData()?.shopId ?? null;

export function loadShop(page: MbComponent) {
  page.setState({ hasFailed: false });
  return page.MbDataSet_SrFqH2mF.load(Where.of({ Fid: shopId(page) }));
}

export function loadGoods(page: MbComponent, asked: Asked) {
  page.setState({ asked });
  const where = Where.of({ FshopId: shopId(page) });
  if (asked.word) where.like('Fname', asked.word);
  return page.MbDataSet_tC1Fd9Qb.load(new Params({ where, orders: ordersOf(asked.sort) }));
}
