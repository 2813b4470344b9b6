/*
 * Builds the card of one article from its row in the feed: author with follow button, title and
 * text, pictures, action bar. It is a plain function that takes the row and the list's item, not a
 * component with props, so a hook in here would belong to whoever calls it. The page in the list's
 * item needs the node `MbPushData_article` for a press on the text, and the two that `ActionBar`
 * uses.
 */
import { StyleSheet } from 'react-native';
import { Touchable, Words, type MbListViewItem } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { ArticlePictures } from '#/pages/shared/articles/ArticlePictures';
import { Author } from '#/pages/shared/articles/Author';
import { Card } from '#/pages/shared/layout/Card';
import { changeFollow } from '#/pages/shared/marks/changeMark';
import { FollowButton } from '#/pages/shared/marks/FollowButton';
import type { ArticleFeed } from '../../dataset/JianKangZiXun_TuiJian';
import type { Told } from '../TouTiao_WenZhangXiangQing';
import { ActionBar } from './ActionBar';

/**
 * The two columns named here are handed on as the article's number and its author's id, which
 * `ActionBar` does not accept as missing.
 */
export type ListedArticle = RowOf<typeof ArticleFeed, 'FNUMBER' | 'SYS_FOPERATOR'>;

/** An article in a list, with the beginning of its text. */
export function ArticleCard(article: ListedArticle, { page }: MbListViewItem, followQuestion?: string) {
  // Ids in the row stand for yes or no. With Fauthor_LX 'u7' the author counts as followed, with
  // null or nothing he does not; Fid_I6 and Fid_1H become true or false in the same way for like
  // and favourite.
  const { FNUMBER, SYS_FOPERATOR } = article;
  return (
    <Card listed style={styles.card}>
      <Author name={article.fusername_KP} face={article.fuserphoto_KP} showsFace when={article.sql_time} place={article.Flocation}>
        <FollowButton
          who={SYS_FOPERATOR}
          isFollowed={typeof article.Fauthor_LX === 'string'}
          change={(isFollowed) => changeFollow(SYS_FOPERATOR, isFollowed)}
          followQuestion={followQuestion}
          leaveQuestion="是否取消关注？"
        />
      </Author>
      <Touchable onPress={() => page.MbPushData_article.push<Told>({ FNUMBER })} style={styles.text}>
        <Words size="medium" strong numberOfLines={4}>
          {article.Ftitle}
        </Words>
        <Words quiet numberOfLines={4}>
          {article.FcontentHtml}
        </Words>
      </Touchable>
      <ArticlePictures value={article.Fimg} />
      <ActionBar
        Fid={FNUMBER}
        Fauthor={SYS_FOPERATOR}
        FcommentCount={article.plsum_BF}
        FlikesCount={article.wzsum_WT}
        FcollectCount={article.sum_DL}
        FisLikes={!!article.Fid_I6}
        FisCollect={!!article.Fid_1H}
        style={styles.bar}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  text: { gap: 6 },
  // The bar's signs bring room of their own, which takes the place of the card's.
  bar: { marginBottom: -12 },
});
