/*
 * Lists the feed narrowed to followed authors through the cdion_fans condition, and offers 关注更多
 * when there is nothing to list. Rows are drawn by the shared ArticleCard and lead on through the
 * shared articleWays.
 */
import { MbListView, type MbListViewItem } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { ArticleFeed } from '../dataset/JianKangZiXun_TuiJian';
import handlers from '../func/JianKangZiXun_GuanZhu';
import { ArticleCard, type ListedArticle } from './articles/ArticleCard';
import { articleWays } from './articles/articleWays';

/** 关注: the articles of those whom the member follows. */
export default page({
  handlers,
  datasets: {
    MbDataSet_o47TJ8SA: {
      model: ArticleFeed,
      action: 'autoAction',
      // Any text in this field asks for the articles of followed authors.
      where: { cdion_fans: 'aaaa' },
      follows: ['articles', 'marks'],
    },
  },
  pushes: articleWays,

  // The empty view's button has an id and no press handler here, so keep MbGridRow_MDGf25Hf as it
  // is unless its other uses change too.
  render: () => (
    <MbListView
      dataset="MbDataSet_o47TJ8SA"
      refreshable
      pagination
      hiddenFootText
      item={Followed}
      renderEmptyView={() => (
        <Nothing picture={require('#/app/resource/jqqd.png')} button={{ id: 'MbGridRow_MDGf25Hf', title: '关注更多' }}>
          暂无关注的人
        </Nothing>
      )}
    />
  ),
});

/**
 * Wraps ArticleCard only to add the question as a third argument, which the list itself does not
 * pass.
 */
const Followed = (article: ListedArticle, row: MbListViewItem) => ArticleCard(article, row, '是否关注？');
