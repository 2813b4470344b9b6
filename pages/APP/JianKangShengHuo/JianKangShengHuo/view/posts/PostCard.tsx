import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { FavouriteStar } from '#/pages/shared/marks/FavouriteStar';

type Text = string | null;

interface PostCardProps {
  FNUMBER: string;
  title?: Text;
  text?: Text;
  picture?: Text;
  when?: Text;
  isFavourite: boolean;
}

/** A post among others, two side by side. All cards are equally high. */
export const PostCard = ({ FNUMBER, title, text, picture, when, isFavourite }: PostCardProps) => (
  <View style={styles.card}>
    {/* Posts need no picture: without one the place stays plain. */}
    <GoodsPicture picture={picture || undefined} />
    <View style={styles.words}>
      <Words size="medium" strong numberOfLines={1}>
        {title}
      </Words>
      <Words size="small" quiet numberOfLines={2} style={{ height: 2 * Math.round(1.45 * DefaultTheme.getSize('font-size-extra-small')) }}>
        {text}
      </Words>
      <View style={styles.foot}>
        <Words size="small" quiet numberOfLines={2} style={styles.when}>
          {when}
        </Words>
        <FavouriteStar Fid={FNUMBER} type="健康生活" isFavourite={isFavourite} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 5, marginTop: 10, borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  words: { gap: 2, paddingHorizontal: 10, paddingTop: 8 },
  foot: { flexDirection: 'row', alignItems: 'center', marginRight: -10 },
  // The star has a margin of its own, into which the date may reach: it fits in large letters, too.
  when: { flex: 1, marginRight: -8, paddingVertical: 8 },
});
