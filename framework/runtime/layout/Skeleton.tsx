/*
 * Fills its parent with white placeholder cards while content loads, under a white bar where
 * `hasBar` asks for one.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '#/framework/core/i18n';

/** The cards of a page that are on their way: as many as there is room for. */
export const Skeleton = ({ hasBar }: { hasBar?: boolean }) => (
  <View accessibilityRole="progressbar" accessibilityLabel={t('common_loading')} style={styles.room}>
    {hasBar && <Bar />}
    {[0, 1, 2, 3, 4, 5, 6, 7].map((key) => (
      <View key={key} style={styles.card}>
        <View style={[styles.line, { width: '40%' }]} />
        <View style={styles.line} />
        <View style={[styles.line, { width: '70%' }]} />
      </View>
    ))}
  </View>
);

/**
 * The top inset is added to the 44: with an inset of 47 the bar is 91 high.
 */
const Bar = () => <View style={[styles.bar, { height: 44 + useSafeAreaInsets().top }]} />;

/**
 * Eight cards are drawn whatever the height; `overflow: 'hidden'` on the room cuts off what does
 * not fit.
 */
const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  bar: { backgroundColor: 'white' },
  card: { gap: 10, marginHorizontal: 12, marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  line: { height: 12, borderRadius: 4, backgroundColor: '#EDEDF1' },
});
