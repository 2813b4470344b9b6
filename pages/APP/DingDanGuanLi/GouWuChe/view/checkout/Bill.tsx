/*
 * Lists the parts of the price and, at the end, what they come to. The figures are taken ready
 * from checkout.bill, and nothing is added up here. The coupon row is also a button, which calls
 * showCoupons.
 */
import { StyleSheet, View } from 'react-native';
import { lineColor, quietColor } from '#/app/colors';
import { Icon5, PressArea, Words } from '#/framework/components';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Amount, Entry } from '#/pages/shared/layout/Entry';
import type { Checkout } from '../../func/Checkout';

interface BillProps {
  checkout: Checkout;
  showCoupons: () => void;
}

/** How the amount to pay comes about. */
export function Bill({ checkout, showCoupons }: BillProps) {
  // full is struck through beside goods only when it is higher: 120 and 100 show both, 100 and 100
  // only one.
  const { full, goods, freight, coupon, points, total } = checkout.bill;
  // undefined means that the number of coupons is not known, which is not the same as 0: the hint
  // then stays blank instead of saying that there are none.
  const couponCount = checkout.coupons?.length;
  // The row can be pressed with a coupon in use, or with any count but 0. So undefined and 3 leave
  // it open, and 0 closes it, unless hasCoupon is set.
  const canChoose = checkout.hasCoupon || couponCount !== 0;
  return (
    <Card title="价格明细">
      <Entry label="订单总额">
        <View style={styles.prices}>
          {full > goods && <Price money={full} struck />}
          <Amount money={goods} />
        </View>
      </Entry>
      <Entry label="总配送费">
        <Amount money={freight} />
      </Entry>
      {points > 0 && (
        <Entry label="积分抵扣">
          <Amount off money={points} />
        </Entry>
      )}
      <PressArea accessibilityLabel="优惠券" disabled={!canChoose} onPress={showCoupons} style={styles.coupons}>
        <Entry label="优惠券">
          <View style={styles.prices}>
            {checkout.hasCoupon ? (
              <Amount off money={coupon} />
            ) : (
              <Words size="small" quiet style={styles.hint}>
                {couponCount === undefined ? '' : couponCount ? `当前有${couponCount}张优惠券可用` : '当前无优惠券可用'}
              </Words>
            )}
            {canChoose && <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={12} color={quietColor} />}
          </View>
        </Entry>
      </PressArea>
      <View style={styles.total}>
        <Words>小计：</Words>
        <Price money={total} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  prices: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  coupons: { minHeight: 44, justifyContent: 'center' },
  hint: { flexShrink: 1, textAlign: 'right' },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    marginTop: 8,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lineColor,
  },
});
