/*
 * Draws the price on a coloured ground, with a second line for the list price and the promotion
 * price when there is either. It takes the fields of the goods as props, all optional, so it can
 * stand before they have loaded; the least height keeps its place until then.
 */
import { StyleSheet, View } from 'react-native';
import { accentGround, glass } from '#/app/colors';
import { Icon5 } from '#/framework/components';
import { Price } from '#/pages/shared/goods/Price';
import { PromotionPrice } from '#/pages/shared/goods/PromotionPrice';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';

/** The price, and the list price struck through if it is higher. The card has its place before the price is known. */
export function PriceCard({ Fmoney, Fprice, Funit, FpromotionPrice_QI: promotionPrice }: Partial<Goods>) {
  // Compared as numbers, because as strings '9' would not be less than '10'. A price that is still
  // undefined becomes NaN, and the comparison is false.
  const isReduced = Number(Fmoney) < Number(Fprice);
  return (
    <View style={styles.card}>
      <View style={styles.mark}>
        <Icon5 type="ii" name="leaf" size={96} color={glass} />
      </View>
      {Fmoney !== undefined && (
        <Price
          money={Fmoney}
          size={32}
          color="white"
          before="优选价 "
          after={Funit ? `/${Funit}` : ''}
        />
      )}
      {(isReduced || !!promotionPrice) && (
        <View style={styles.others}>
          {isReduced && <Price money={Fprice} struck color="white" />}
          <PromotionPrice money={promotionPrice} price={Fmoney} style={styles.promotion} />
        </View>
      )}
    </View>
  );
}

/**
 * `mark` hangs over the corner and is clipped there. It comes first in the card, so the prices lie
 * on top of it.
 */
const styles = StyleSheet.create({
  card: {
    ...accentGround,
    justifyContent: 'center',
    minHeight: 88,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 12,
    overflow: 'hidden',
  },
  mark: { position: 'absolute', right: -8, bottom: -16 },
  others: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 24 },
  promotion: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 6, backgroundColor: 'white' },
});
