import { callUnit } from '#/pages/shared/callUnit';
import type { Goods } from '#/pages/shared/changeCart';

/** Puts the goods among the member's favourites, or takes them out. */
export async function changeFavourite({ goodsId, shopId }: Goods, isFavourite: boolean) {
  const dotype = isFavourite ? 'add' : 'delete';
  const mark = { Fid: goodsId, FshopId: shopId, dotype, type: '商品' };
  const reply = await callUnit('GeRenZhongXin/GeRenZhongXin/WoDeShouCang', 1, mark);
  if (reply.status !== 200) throw reply;
}
