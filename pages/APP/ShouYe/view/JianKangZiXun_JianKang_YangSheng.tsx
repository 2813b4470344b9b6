/*
 * Lists articles with the shared card and the shared pushes, for a category that comes in from
 * outside. The dataset is declared with neither a condition nor autoAction, unlike its neighbours.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { ArticleFeed } from '../dataset/JianKangZiXun_TuiJian';
import handlers, { type CategoryPage } from '../func/JianKangZiXun_JianKang_YangSheng';
import { ArticleCard } from './articles/ArticleCard';
import { articleWays } from './articles/articleWays';

/** The articles of one category, which the page around it names. */
export default page<CategoryPage>({
  handlers,
  datasets: { MbDataSet_S08TOEbp: { model: ArticleFeed, follows: ['articles', 'marks'] } },
  pushes: articleWays,
  // ArticleCard is handed over directly, so it gets just what the list passes to an item.
  render: () => <MbListView dataset="MbDataSet_S08TOEbp" refreshable pagination hiddenFootText item={ArticleCard} />,
});
