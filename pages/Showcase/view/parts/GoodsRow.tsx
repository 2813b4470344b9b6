/*
 * Draws goods as photo, words and price, from left to right. It takes no props and names no data
 * set, so it works just inside a list's row, as in GoodsList, GoodsGroups and GoodsMenu.
 */
import { StyleSheet, View } from 'react-native';
import { priceColor } from '#/app/colors';
import { MbImage, MbText } from '#/framework/components';

/** In a row `field` alone means the row's own value. */
export const GoodsRow = () => (
  <View style={styles.row}>
    <MbImage id="MbImage_thePhoto" field="Fimg" style={styles.photo} />
    <View style={styles.words}>
      <MbText id="MbText_itsNames" field="Fname" numberOfLines={2} size="medium" />
      <MbText id="MbText_subtitle" field="FsubName" numberOfLines={2} size="small" quiet />
    </View>
    <MbText id="MbText_thePrice" field="Fmoney" exps={(money) => `￥${money}`} size="medium" color={priceColor} />
  </View>
);

/**
 * The words take all spare width, which pushes the price to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, backgroundColor: 'white' },
  photo: { width: 56, height: 56, borderRadius: 8 },
  words: { flex: 1, gap: 4 },
});
