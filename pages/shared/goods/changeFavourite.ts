import { untilAnswered } from '#/framework/core/request';
import { changed } from '#/framework/runtime/page/changes';
import { callUnit } from '#/pages/shared/server/callUnit';

/** What members mark as a favourite. */
export interface Favourite {
  Fid: string;
  /** Of goods. */
  FshopId?: string;
  type?: '商品' | '店铺' | '文章' | '健康生活';
}

/** Puts it among the member's favourites, or takes it out. Either can be said again. */
export async function changeFavourite({ Fid, FshopId = '', type = '商品' }: Favourite, isFavourite: boolean) {
  const dotype = isFavourite ? 'add' : 'delete';
  const change = { Fid, FshopId, dotype, type };
  const reply = await untilAnswered((options) =>
    callUnit('GeRenZhongXin/GeRenZhongXin/WoDeShouCang', 1, change, {}, options),
  );
  if (reply.status !== 200) throw reply;
  changed('marks');
}
