/*
 * Puts a small "促" badge before a price. Both sizes are 14, and equal sizes keep `Price` from
 * splitting the text at its point, so 12.5 appears as one even "12.50".
 */
import { StyleSheet, Text, View } from 'react-native';
import { accentGround } from '#/app/colors';
import { Price } from '#/pages/shared/Price';

/** What goods cost while their promotion lasts. */
export const PromotionPrice = ({ money }: { money: number }) => (
  <View style={styles.promotion}>
    <View style={styles.tag}>
      <Text style={styles.word}>促</Text>
    </View>
    <Price money={money} size={14} decimalSize={14} />
  </View>
);

const styles = StyleSheet.create({
  promotion: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tag: { width: 16, height: 16, borderRadius: 4, alignItems: 'center', justifyContent: 'center', ...accentGround },
  word: { color: 'white', fontSize: 11, lineHeight: 14 },
});
