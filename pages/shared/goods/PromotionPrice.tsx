import { StyleSheet, View } from 'react-native';
import { accentGround } from '#/app/colors';
import { Words } from '#/framework/runtime/layout/Words';
import { Price } from '#/pages/shared/goods/Price';

/** What goods cost while their promotion lasts. */
export const PromotionPrice = ({ money }: { money: number }) => (
  <View style={styles.promotion}>
    <View style={styles.tag}>
      <Words size={11} color="white">
        促
      </Words>
    </View>
    <Price money={money} size={14} />
  </View>
);

const styles = StyleSheet.create({
  promotion: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tag: { paddingHorizontal: 2, borderRadius: 4, ...accentGround },
});
