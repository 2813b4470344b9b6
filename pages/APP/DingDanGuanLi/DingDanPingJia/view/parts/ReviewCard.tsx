/*
 * Draws the review of one piece of goods as a card: the goods on top, then the star score, and
 * below them a section with tags, text and pictures. The goods come from the review prop, renamed
 * to the fields that OrderLine takes. The score, tags and pictures get only a field name here, so
 * they rely on a surrounding form that is bound to the same review. The readonly flag goes to
 * these controls and also swaps the text input for plain text of at most five lines.
 */
import { StyleSheet, View } from 'react-native';
import { MbCollapse, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { MbFormField, MbTagView } from '#/framework/form';
import { MbFormAttachment, MbFormScore } from '#/framework/form/more';
import { Card } from '#/pages/shared/layout/Card';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import type { MyReviews } from '../../dataset/FaBiaoPingJia';

interface ReviewCardProps {
  review: RowOf<typeof MyReviews>;
  /**
   * Left out, it counts as false: Fcontent gets its input and the tags keep their title.
   */
  readonly?: boolean;
}

/** The member's review of one of the goods in an order. */
export const ReviewCard = ({ review, readonly }: ReviewCardProps) => (
  <Card style={styles.card}>
    <OrderLine
      line={{ Fimg: review.Fimg_JI, FgoodsName: review.FgoodsName_JI, Fprice: review.Fprice_JI, Famount: review.Famount_JI }}
      note={review.FsubName_JU ?? ''}
    />
    <MbFormScore field="Fscore" readonly={readonly} enableHalfStar={false} showScore={false} titleStyle={styles.title} />
    <View style={styles.details}>
      <MbCollapse title="评价详情" isOpen headerHeight={44} style={styles.content}>
        <MbTagView field="Ftype" hiddenTitle={readonly} direction="vertical" readonly={readonly} />
        {readonly ? (
          <Words size="medium" quiet numberOfLines={5} style={styles.text}>
            {review.Fcontent}
          </Words>
        ) : (
          <MbFormField
            field="Fcontent"
            direction="vertical"
            rowsNum={5}
            placeholder="感谢您的认可，说出您最满意的地方，我们会继续保持"
          />
        )}
        <MbFormAttachment
          field="Fimg"
          fileType="image"
          hiddenTitle
          readonly={readonly}
          fileNum={3}
          showAttachStaticis={!!review.Fimg}
        />
      </MbCollapse>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12 },
  title: { fontWeight: '600' },
  // The head that opens the details brings room at its edges, which would add to the card's.
  details: { marginHorizontal: -12 },
  content: { paddingHorizontal: 12 },
  text: { marginVertical: 10 },
});
