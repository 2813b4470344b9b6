/*
 * Searches the article feed by title. The dataset loads on its own at first, and each search loads
 * it again with the word as Ftitle, matched by like, so part of a title is enough.
 */
import { StyleSheet, View } from 'react-native';
import { MbImage, MbListView, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { SearchHead } from '#/pages/shared/layout/SearchHead';
import { ArticleFeed } from '../dataset/JianKangZiXun_TuiJian';
import { articleWays } from './articles/articleWays';

/** The search for articles by their titles. It begins with all of them. */
export default page({
  datasets: {
    MbDataSet_HksMQEYo: { model: ArticleFeed, action: 'autoAction', fields: { Ftitle: { operate: 'like' } }, follows: 'articles' },
  },
  pushes: articleWays,

  // The word is trimmed before loading, so " 睡眠 " looks for 睡眠. The list's push,
  // MbPushData_article, has to come from articleWays, the only pushes this page has.
  render() {
    return (
      <>
        <SearchHead placeholder="请输入" onSearch={(word) => this.MbDataSet_HksMQEYo.load({ Ftitle: word.trim() })} />
        <MbListView dataset="MbDataSet_HksMQEYo" push="MbPushData_article" refreshable pagination item={Found} />
      </>
    );
  },
});

/**
 * Without an Fimg no picture is rendered at all, and the text takes the whole width of the card
 * instead of leaving a gap.
 */
const Found = ({ Ftitle, FcontentHtml, Fimg }: RowOf<typeof ArticleFeed>) => (
  <Card dense listed style={styles.card}>
    {Fimg ? <MbImage value={Fimg} resizeMode="cover" style={styles.picture} /> : null}
    <View style={styles.text}>
      <Words strong numberOfLines={2}>
        {Ftitle}
      </Words>
      <Words quiet numberOfLines={2}>
        {FcontentHtml}
      </Words>
    </View>
  </Card>
);

/**
 * The text needs flex 1 to stay within the room beside the 70 wide picture, so that long titles
 * wrap and are cut after two lines.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 70, height: 70, borderRadius: 8 },
  text: { flex: 1, gap: 4 },
});
