import { StyleSheet, View } from 'react-native';
import { globals } from '#/framework/core/globals';

/** The home page before its goods are there: each part has its place already. */
export const Skeleton = () => (
  <View aria-busy accessibilityLabel="加载中" style={styles.page}>
    <View style={[styles.part, { height: globals.gWidth / 1.95 }]} />
    <View style={styles.offers} />
    <View style={styles.row}>
      <View style={styles.category} />
      <View style={styles.category} />
      <View style={styles.category} />
    </View>
    <View style={styles.row}>
      <View style={styles.goods} />
      <View style={styles.goods} />
    </View>
  </View>
);

const part = { backgroundColor: '#ECE8EF' };

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  part,
  offers: { height: 132, margin: 12, marginBottom: 0, borderRadius: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', justifyContent: 'space-evenly', gap: 10, marginHorizontal: 12 },
  category: { width: 60, height: 60, marginTop: 12, marginBottom: 40, borderRadius: 30, ...part },
  goods: { flex: 1, height: 240, borderRadius: 12, ...part },
});
