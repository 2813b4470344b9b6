/*
 * Leads on from a shop's page: to one of its goods, to a banner's web address or to the shop in
 * 3D, and searches the shop's goods by name. The handlers answer taps, while the exported
 * functions get the page and the shop's row from their caller and work on the page's own push
 * nodes and dataset.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { isWebAddress } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods, type ToldGoods } from '#/pages/shared/goods/cardOf';
import { openAddress } from '#/platform/linking';
import type { WholeShops } from '../dataset/DianPuXiangQing';
import type { Told as ToldShopIn3D } from './DianPu3DYeMian';

export type Told = { shopId: string };

/** The shop with one of its banners: there is a row for each banner. */
export type Shop = RowOf<typeof WholeShops, 'Fid'>;

export default handlers({
  onPress_goodsOfShop({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_DuskKIDh.push<ToldGoods>(detailOf(data));
  },

  onPress_banner({ Furl_UQ }: Shop) {
    // A banner whose Furl_UQ is no web address does nothing when pressed.
    if (isWebAddress(Furl_UQ)) return openAddress(Furl_UQ);
  },
});

export const openIn3D = ({ MbPushData_YEJtP1jI: site }: MbComponent, { Fid: FshopId, F3DModelID }: Shop) =>
  site.push<ToldShopIn3D>({ FshopId, F3DModelID });

/** Loads the shop's goods with this word in their name, sorted as before. */
export function search({ MbDataSet_tC1Fd9Qb: goods }: MbComponent, { Fid: FshopId }: Shop, word: string) {
  const where = Where.of({ FshopId });
  // " tea " looks for "tea"; a word of blanks adds no condition, so the shop's goods are loaded
  // whatever their name.
  if (word.trim()) where.like('Fname', word.trim());
  return goods.load(new Params({ where, orders: goods.question?.orders }));
}
