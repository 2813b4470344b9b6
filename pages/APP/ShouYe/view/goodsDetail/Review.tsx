/*
 * Draws a buyer's review and the tags that go with it; `Tags` also serves by itself as a row of
 * choices. It keeps no state: `chosen` says which tags are on, and `onPress` reports the one
 * pressed. A review without text shows a standard sentence, and a score that is no number counts
 * as 0.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent, paleGround } from '#/app/colors';
import { MbAvatar, Phrases, PressArea, Words } from '#/framework/components';
import { Rating } from '#/framework/components/choice/Rating';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import type { GoodsReviews } from '../../dataset/ShangPinXiangQing_PingLun';

/**
 * Ftype holds the tags in one string: 'a,b' gives two. It is tested before the split, since an
 * empty string would split into one empty tag.
 */
export type Reviewed = RowOf<typeof GoodsReviews>;

interface TagsProps {
  /**
   * Each tag is also its key, so none may occur twice.
   */
  tags: string[];
  chosen?: (tag: string) => boolean;
  /** Without it the tags cannot be pressed. */
  onPress?: (tag: string) => void;
}

/** The tags of reviews. */
export const Tags = ({ tags, chosen, onPress }: TagsProps) => (
  <View style={[styles.tags, onPress && styles.choices]}>
    {tags.map((tag) => {
      // Undefined without `chosen`, and the tag then looks like one not chosen.
      const isChosen = chosen?.(tag);
      const chip = (
        <Words
          key={tag}
          size="small"
          color={isChosen ? accentColor : undefined}
          style={[styles.tag, isChosen && styles.chosen]}
        >
          {tag}
        </Words>
      );
      // The key on the chip counts here, where the chip itself is the list's element; otherwise
      // the `PressArea` around it carries the key.
      if (!onPress) return chip;
      const press = { accessibilityRole: 'checkbox' as const, 'aria-checked': isChosen, onPress: () => onPress(tag) };
      return (
        <PressArea key={tag} {...press} style={styles.choice}>
          {chip}
        </PressArea>
      );
    })}
  </View>
);

/** The review of one buyer. */
export const Review = ({ review, children }: { review: Reviewed; children?: ReactNode }) => (
  <View style={styles.review}>
    <View style={styles.head}>
      <MbAvatar rounded size={36} resizeMode="cover" source={pictureUrl(review.fuserphoto_6E)} />
      <View style={styles.who}>
        <Words size="small" numberOfLines={1}>
          {review.fusername_6E}
        </Words>
        <Rating value={Number(review.SQ_Fscore) || 0} iconSize={14} />
      </View>
      <Phrases phrases={[review.SQ_FTIME, review.SQ_Flocation]} size="small" quiet numberOfLines={2} style={styles.when} />
    </View>
    <Words numberOfLines={2}>
      {review.Fcontent || '用户暂未评价，系统默认好评'}
    </Words>
    {review.Ftype ? <Tags tags={review.Ftype.split(',')} /> : null}
    {children}
  </View>
);

/**
 * `choices` takes away the gap between lines, because each pressable tag is at least 44 high and
 * brings room of its own. A border in the ground's colour is there before the choice, so a tag
 * keeps its size when chosen.
 */
const styles = StyleSheet.create({
  review: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  who: { flexGrow: 1, gap: 1, maxWidth: '50%' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: paleGround,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: paleGround,
  },
  chosen: { borderColor: accentColor, backgroundColor: paleAccent },
  choices: { rowGap: 0 },
  choice: { minHeight: 44, justifyContent: 'center' },
  when: { flexShrink: 1, alignSelf: 'flex-start', justifyContent: 'flex-end' },
});
