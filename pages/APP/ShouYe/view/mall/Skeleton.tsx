import { StyleSheet, View } from 'react-native';
import { awaitedGround } from '#/app/colors';
import { Picture } from '#/framework/components/picture/Picture';
import { t } from '#/framework/core/i18n';
import { AwaitedCategories } from './Categories';
import { offersHeight } from './Offers';

interface SkeletonProps {
  /** The first picture of the banner, as soon as it is known. */
  picture?: string;
}

/** Keeps the places of the parts above the goods until they are drawn. */
export const HeadSkeleton = ({ picture }: SkeletonProps) => (
  <>
    <View style={styles.banner}>
      <Picture source={picture} resizeMode="contain" />
    </View>
    <View style={[styles.offers, { height: offersHeight() }]} />
    <AwaitedCategories />
  </>
);

/** The home page before its goods are there. */
export const Skeleton = (head: SkeletonProps) => (
  <View accessibilityRole="progressbar" accessibilityLabel={t('common_loading')} style={styles.page}>
    <HeadSkeleton {...head} />
    <View style={styles.row}>
      <View style={styles.goods} />
      <View style={styles.goods} />
    </View>
  </View>
);

const backgroundColor = awaitedGround;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  banner: { aspectRatio: 1.95 },
  offers: { marginHorizontal: 12, marginTop: 12, borderRadius: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', gap: 10, marginHorizontal: 12 },
  goods: { flex: 1, height: 240, borderRadius: 12, backgroundColor },
});
