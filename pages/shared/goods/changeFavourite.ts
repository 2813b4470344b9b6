import { changeMark } from '#/pages/shared/member/changeMark';

/** What members mark as a favourite. */
export interface Favourite {
  Fid: string;
  /** Of goods. */
  FshopId?: string;
  type?: '商品' | '店铺' | '文章' | '健康生活';
}

/** Puts it among the member's favourites, or takes it out. */
export const changeFavourite = ({ Fid, FshopId = '', type = '商品' }: Favourite, isFavourite: boolean) =>
  changeMark('GeRenZhongXin/GeRenZhongXin/WoDeShouCang', 1, { Fid, FshopId, type }, isFavourite);
