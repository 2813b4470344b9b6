/*
 * Lists the article feed with no condition set on it, loading on its own and using the same card
 * and pushes as the other article lists.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { ArticleFeed } from '../dataset/JianKangZiXun_TuiJian';
import { ArticleCard } from './articles/ArticleCard';
import { articleWays } from './articles/articleWays';

/** 热门: the articles of all categories. */
export default page({
  datasets: { MbDataSet_oD6UvGty: { model: ArticleFeed, action: 'autoAction', follows: ['articles', 'marks'] } },
  pushes: articleWays,
  render: () => <MbListView dataset="MbDataSet_oD6UvGty" refreshable pagination hiddenFootText item={ArticleCard} />,
});
