import { page } from '#/framework/runtime/page/MbComponent';
import { WholePosts } from '../dataset/JianKangShengHuo_XiangQing';
import type { FeedPage } from '../func/feed';
import handlers from '../func/JianKangShengHuo_XiangQing';
import { Feed } from './feed/Feed';
import { wholeScreen } from './feed/PostScreen';

/** What the mall recommends, or the posts of one category, from the one that was tapped. */
export default page<FeedPage>({
  handlers,
  look: wholeScreen,
  datasets: { MbDataSet_Au7SgCqn: { model: WholePosts } },
  render: () => <Feed />,
});
