/*
 * Shows one article with its action bar below. The pushed `FNUMBER` picks the record, and
 * `OwnRecord` hands it to the function that draws it, or tells that the article is missing. The
 * bar stands outside the scroll view, so it stays in place while the text moves.
 */
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { homeItem } from '#/pages/shared/layout/goHome';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { Articles } from '../dataset/TouTiao';
import { ActionBar } from './articles/ActionBar';
import { Article } from './articles/Article';
import { articleWays } from './articles/articleWays';

/**
 * What the opener has to push; the dataset is asked by this field.
 */
export type Told = { FNUMBER: string };

/** An article. */
export default page<PageWith<{ told: Told }>>({
  look: { pageBackgroundColor: 'white' },
  datasets: { MbDataSet_uHaKHlJu: { model: Articles, given: 'FNUMBER', follows: ['articles', 'marks'] } },
  pushes: articleWays,

  // When a number was pushed, `leftItems` is undefined and the bar keeps its default; otherwise
  // the home item stands there. `Fid_6D` and `Fid_L6` count by their presence: any non-empty value
  // sets the flag.
  render() {
    return (
      <>
        <MbNavigationBar title="详情" leftItems={this.getPushCustomData()?.FNUMBER ? undefined : [homeItem]} />
        <OwnRecord dataset="MbDataSet_uHaKHlJu" missing="文章不存在或已被删除">
          {(article: RowOf<typeof Articles, 'FNUMBER' | 'SYS_FOPERATOR'>) => (
            <>
              <MbScrollView>
                <Article article={article} />
              </MbScrollView>
              <ActionBar
                Fid={article.FNUMBER}
                Fauthor={article.SYS_FOPERATOR}
                FcommentCount={article.plsum_UC}
                FlikesCount={article.wzsum_LB}
                FcollectCount={article.sum_UH}
                FisLikes={!!article.Fid_6D}
                FisCollect={!!article.Fid_L6}
                style={styles.bar}
              />
            </>
          )}
        </OwnRecord>
      </>
    );
  },
});

/**
 * Matches the bar's sides to this page.
 */
const styles = StyleSheet.create({ bar: { paddingHorizontal: 16 } });
