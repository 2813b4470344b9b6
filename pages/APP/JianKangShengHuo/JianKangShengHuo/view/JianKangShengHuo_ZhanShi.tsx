/*
 * Draws the posts of a category, or the recommended ones, as cards. The data set has no action
 * here because the handlers load it on mount, when they know the category.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { ListedPosts } from '../dataset/JianKangShengHuo_LieBiao';
import handlers, { type Post, type PostsPage } from '../func/JianKangShengHuo_ZhanShi';
import { PostCard } from './posts/PostCard';
import { PostList } from './posts/PostList';

/** Posts of one category, or those that the mall recommends. */
export default page<PostsPage>({
  handlers,
  datasets: { MbDataSet_xH62rcjp: { model: ListedPosts, follows: 'marks' } },
  pushes: { MbPushData_OHf2wtAH: open('JianKangShengHuo_XiangQing') },
  render: () => <PostList item={Listed} />,
});

/**
 * `Fid_T7` holds the post's number while it is a favourite and null otherwise, so its presence
 * alone sets the star.
 */
const Listed = ({ FNUMBER, Ftitle, FcontentHtml, SQ_img, SQ_FWRITETIME, Fid_T7 }: Post) => (
  <PostCard FNUMBER={FNUMBER} title={Ftitle} text={FcontentHtml} picture={SQ_img} when={SQ_FWRITETIME} isFavourite={!!Fid_T7} />
);
