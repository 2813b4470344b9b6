import { StyleSheet, Text, View } from 'react-native';
import { Icon5, PressArea } from '#/framework/components';
import { Card } from '#/pages/shared/Card';
import { Price } from '#/pages/shared/Price';
import type { Checkout } from '../../func/Checkout';
import { Entry } from './Entry';

interface BillProps {
  checkout: Checkout;
  /** How many of the member's coupons fit. Absent until the server has told. */
  couponCount?: number;
  showCoupons: () => void;
}

/** How the amount to pay comes about. */
export function Bill({ checkout, couponCount, showCoupons }: BillProps) {
  const { full, goods, freight, coupon, points, total } = checkout.bill;
  const canChoose = !checkout.hasHeldCoupon && couponCount !== 0;
  return (
    <Card title="价格明细">
      <Entry label="订单总额">
        <View style={styles.prices}>
          {full > goods && <Price money={full} size={13} decimalSize={13} struck />}
          <Price money={goods} size={16} color="#222" />
        </View>
      </Entry>
      <Entry label="总配送费">
        <Price money={freight} size={16} color="#222" />
      </Entry>
      {points > 0 && (
        <Entry label="积分抵扣">
          <Price before="-" money={points} size={16} />
        </Entry>
      )}
      <PressArea accessibilityLabel="优惠券" disabled={!canChoose} onPress={showCoupons}>
        <Entry label="优惠券">
          <View style={styles.prices}>
            {checkout.hasCoupon ? (
              <Price before="-" money={coupon} size={16} />
            ) : (
              <Text style={styles.hint}>
                {couponCount === undefined ? '' : couponCount ? `当前有${couponCount}张优惠券可用` : '当前无优惠券可用'}
              </Text>
            )}
            {canChoose && <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={12} color="#999" />}
          </View>
        </Entry>
      </PressArea>
      <View style={styles.total}>
        <Text style={styles.word}>小计：</Text>
        <Price money={total} size={20} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  hint: { color: '#999', fontSize: 13 },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    marginTop: 8,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e6e6e6',
  },
  word: { color: '#222', fontSize: 14 },
});
