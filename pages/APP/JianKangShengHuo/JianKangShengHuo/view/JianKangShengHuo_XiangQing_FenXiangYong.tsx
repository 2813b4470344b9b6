/*
 * Shows a single shared post in the same frame as the feeds. The data set finds it by the number
 * in the pushed data, and going back leads to the home page instead of to a list.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { goHome } from '#/pages/shared/layout/goHome';
import { open } from '#/pages/shared/server/open';
import { WholePosts } from '../dataset/JianKangShengHuo_XiangQing';
import handlers, { type Told } from '../func/JianKangShengHuo_XiangQing_FenXiangYong';
import type { PostPage } from '../func/onePost';
import { Posts } from './feed/Posts';
import { PostScreen, wholeScreen } from './feed/PostScreen';

/** The one post that a friend has shared. Behind it lies the shop. */
export default page<PostPage<Told>>({
  handlers,
  look: wholeScreen,
  datasets: { MbDataSet_ryWoHx0W: { model: WholePosts, given: { FNUMBER: 'Fid' }, follows: 'member' } },
  pushes: { MbPushData_home: open('ShouYe', { unit: 'MmPs9nJG' }) },
  render() {
    // A data set that has no standing yet counts as asked, so the wait shows from the first
    // drawing. Once there is a post, asking again does not bring the wait back.
    const { data, standing = 'asked' } = this.MbDataSet_ryWoHx0W;
    return (
      <PostScreen
        dataset="MbDataSet_ryWoHx0W"
        leave={() => goHome(this, 'MbPushData_home')}
        isAwaited={!data.length && standing === 'asked'}
      >
        <Posts dataset="MbDataSet_ryWoHx0W" />
      </PostScreen>
    );
  },
});
