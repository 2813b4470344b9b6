import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { accentGround } from '#/app/colors';
import { Words } from '#/framework/runtime/layout/Words';
import { Price } from '#/pages/shared/goods/Price';

interface PromotionPriceProps {
  money?: number | null;
  /** The price that stands beside it. If that is the promotion's price already, the mark is enough. */
  price?: number | null;
  /** The ground under both of them. The mark alone needs none. */
  style?: StyleProp<ViewStyle>;
}

/** What goods cost while their promotion lasts, unless the member pays less anyway. */
export const PromotionPrice = ({ money, price, style }: PromotionPriceProps) =>
  !!money && money <= Number(price) && (
    <View style={[styles.promotion, money !== price && style]}>
      <View style={styles.tag}>
        <Words size={11} color="white">
          促
        </Words>
      </View>
      {money !== price && <Price money={money} size={14} />}
    </View>
  );

const styles = StyleSheet.create({
  promotion: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  // The edge is seen where the ground is as violet as the mark.
  tag: { paddingHorizontal: 2, borderWidth: 1, borderColor: 'white', borderRadius: 4, ...accentGround },
});
