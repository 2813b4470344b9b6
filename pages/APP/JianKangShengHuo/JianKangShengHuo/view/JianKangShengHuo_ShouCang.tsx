/*
 * Draws the member's favourites as cards in the shared list and declares the page that a card
 * opens. The data set loads by itself, and when it is empty a button leads to the recommended
 * posts.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { open } from '#/pages/shared/server/open';
import { FavouritePosts } from '../dataset/JianKangShengHuo_ShouCang';
import handlers, { type FavouritePost } from '../func/JianKangShengHuo_ShouCang';
import { PostCard } from './posts/PostCard';
import { PostList } from './posts/PostList';
import { showRecommended } from './posts/PostTabs';

/** The member's favourite posts. */
export default page({
  handlers,
  datasets: { MbDataSet_xH62rcjp: { model: FavouritePosts, action: 'autoAction', follows: 'marks' } },
  pushes: { MbPushData_OHf2wtAH: open('JianKangShengHuo_ShouCangXiangQing') },
  render: () => (
    <PostList
      item={Listed}
      renderEmptyView={() => <Nothing button={{ title: '去看看', onPress: showRecommended }}>还没有收藏</Nothing>}
    />
  ),
});

/**
 * The row's field names differ from those of the other lists, so it needs its own mapping to the
 * card. The star is set without a look at the row, since being in this list makes a post a
 * favourite.
 */
const Listed = ({ Fid, Ftitle_VX, FcontentHtml_VX, SQ_img, SQ_FWRITETIME }: FavouritePost) => (
  <PostCard FNUMBER={Fid} title={Ftitle_VX} text={FcontentHtml_VX} picture={SQ_img} when={SQ_FWRITETIME} isFavourite />
);
