/*
 * Joins the whole-screen feed to the favourites. The data set has no action of its own: the feed
 * handlers fetch the posts and add them to it, and Feed draws them.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { WholeFavouritePosts } from '../dataset/JianKangShengHuo_ShouCangXiangQing';
import type { FeedPage } from '../func/feed';
import handlers from '../func/JianKangShengHuo_ShouCangXiangQing';
import { Feed } from './feed/Feed';
import { wholeScreen } from './feed/PostScreen';

/** The member's favourite posts, from the one that was tapped. */
export default page<FeedPage>({
  handlers,
  look: wholeScreen,
  datasets: { MbDataSet_Au7SgCqn: { model: WholeFavouritePosts } },
  render: () => <Feed />,
});
