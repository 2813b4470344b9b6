import { HttpError } from '#/framework/core/http';
import { untilAnswered } from '#/framework/core/request';
import { changed } from '#/framework/runtime/page/changes';
import { isSignedIn } from '#/pages/shared/member/member';
import { callUnit } from '#/pages/shared/server/callUnit';

/** Sets or removes one of the member's marks: a favourite, a like or a follow. Asking twice does no harm. */
export async function changeMark(unit: string, operation: number, mark: object, isSet: boolean) {
  const change = { ...mark, dotype: isSet ? 'add' : 'delete' };
  try {
    const reply = await untilAnswered((options) => callUnit(unit, operation, change, {}, options));
    if (reply.status !== 200) throw reply;
  } catch (refusal) {
    // A refusal may mean that the marked thing is gone: pages that show marks load them anew, and it goes there, too.
    if (!(refusal instanceof HttpError) && isSignedIn()) changed('marks');
    throw refusal;
  }
  changed('marks');
}

/** Likes an article, or a comment on an article or a post; or takes that back. */
export const changeLike = (Fid: string, Ftype: '文章' | '评论' | '评论_健康生活', isLiked: boolean) =>
  changeMark('ShouYe/ShouYe', 4, { Fid, Ftype }, isLiked);

/** Follows an author, whose new articles the member then hears of; or leaves him. */
export const changeFollow = (Fauthor: string, isFollowed: boolean) =>
  changeMark('ShouYe/ShouYe', 3, { Fauthor, type: '文章' }, isFollowed);

/** What members mark as a favourite. */
export interface Favourite {
  Fid: string;
  /** Of goods: the shop that sells them. */
  FshopId?: string;
  type?: '商品' | '店铺' | '文章' | '健康生活';
}

/** Puts something among the member's favourites, or takes it out. */
export const changeFavourite = ({ Fid, FshopId = '', type = '商品' }: Favourite, isFavourite: boolean) =>
  changeMark('GeRenZhongXin/GeRenZhongXin/WoDeShouCang', 1, { Fid, FshopId, type }, isFavourite);
