/*
 * Shows what buyers say about one goods item: a row of tags on top, and under it a paged list that
 * can be pulled to refresh. Both datasets are asked by the `FgoodsId` given to the page; the
 * figures feed the tags and the reviews feed the list. A pressed tag goes to `chooseTag`, and
 * `render` reads the choice back through `chosenTags`.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { MbImage, MbNavigationBar, Strip, Words } from '#/framework/components';
import { MbListView } from '#/framework/components/list/MbListView';
import { mediaUrls } from '#/framework/core/files/attachment';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { ReviewFigures } from '../dataset/ShangPinXiangQing_PingJiaTongJi';
import { GoodsReviews } from '../dataset/ShangPinXiangQing_PingLun';
import { countTags, tagOf } from '../func/countTags';
import { chooseTag, chosenTags, type Reviews } from '../func/ShangPinXiangQing_PingJiaLieBiao';
import { Review, Tags, type Reviewed } from './goodsDetail/Review';

/** All that buyers say about one goods item. */
export default page<Reviews>({
  datasets: {
    MbDataSet_MQ3Sbemd: { model: GoodsReviews, given: 'FgoodsId' },
    MbDataSet_PjNLpSTe: { model: ReviewFigures, given: 'FgoodsId' },
  },

  // The tags come from the first row of the figures. Before there is one, `countTags` gets
  // undefined, and an empty result leaves the strip out. A choice is stored and compared as
  // `tagOf(tag)`, so both callbacks must use that same form.
  render() {
    const chosen = chosenTags(this);
    const tags = countTags(this.MbDataSet_PjNLpSTe.data[0]?.Ftype);
    return (
      <>
        <MbNavigationBar title="评价" />
        {tags.length > 0 && (
          <View style={styles.tags}>
            <Tags tags={tags} chosen={(tag) => chosen.includes(tagOf(tag))} onPress={(tag) => chooseTag(this, tagOf(tag))} />
          </View>
        )}
        <MbListView
          dataset="MbDataSet_MQ3Sbemd"
          refreshable
          pagination
          hiddenFootText
          item={ReviewCard}
        />
      </>
    );
  },
});

/**
 * `Freply` is made a boolean first, since an empty string left among the children of a view would
 * count as text outside a text element.
 */
const ReviewCard = (review: Reviewed) => (
  <Card dense style={styles.card}>
    <Review review={review}>
      {review.Fimg ? (
        <Strip contentContainerStyle={styles.pictures}>
          {mediaUrls(review.Fimg).map((url) => (
            <MbImage key={url} url={url} tapViewer resizeMode="cover" style={styles.picture} />
          ))}
        </Strip>
      ) : null}
      {!!review.Freply && (
        <Words size="small" quiet style={styles.reply}>
          <Words size="small" quiet>
            商家回复：
          </Words>
          {review.Freply}
        </Words>
      )}
    </Review>
  </Card>
);

/**
 * The reply is a text, and iOS rounds its ground only with `overflow: 'hidden'`.
 */
const styles = StyleSheet.create({
  tags: { paddingHorizontal: 12, paddingBottom: 12, backgroundColor: 'white' },
  card: { marginHorizontal: 12, marginTop: 10, paddingVertical: 12 },
  pictures: { gap: 10 },
  picture: { width: 109, height: 109, borderRadius: 8 },
  reply: { padding: 10, borderRadius: 8, overflow: 'hidden', backgroundColor: paleGround },
});
