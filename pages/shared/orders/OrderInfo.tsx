import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { Words } from '#/framework/components';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Amount, Entry } from '#/pages/shared/layout/Entry';
import { Copy } from '#/pages/shared/sharing/Copy';

type Money = number | null;
type Text = string | null;

interface OrderInfoProps {
  order: {
    /** The order's state, if nothing else on the page says it. */
    state?: Text;
    FNUMBER: string;
    /** What the goods cost, and what they would have cost without a discount. */
    ForderMoney?: Money;
    ForderMoney1?: Money;
    Ffreight?: Money;
    FpointsDeduction?: Money;
    FpointsDeductionText?: Text;
    FcouponsMoney?: Money;
    /** The coupon's name. */
    Fname_TO?: Text;
    /** The amount to pay. */
    SQ_Fmoney?: Text;
    /** Who gets the goods, and where. */
    SQ_SHXX?: Text;
    java_payType?: Text;
    /** When the order was made, paid and sent. */
    SYS_FWRITETIME?: Text;
    FtradingTime?: Text;
    FdeliveryTimeStart?: Text;
    /** The parcel's number, for members who have no page to follow it. */
    parcel?: Text;
    Fremark?: Text;
  };
  /** Shows where the goods went, and when. */
  hasDelivery?: boolean;
}

/** The card "订单信息": all there is to know about an order besides its goods. */
export const OrderInfo = ({ order, hasDelivery }: OrderInfoProps) => (
  <Card title="订单信息">
    <Fact label="订单状态：">{order.state}</Fact>
    <Fact label="订单编号：" canCopy>
      {order.FNUMBER}
    </Fact>
    <Entry label="商品金额">
      <View style={styles.prices}>
        {Number(order.ForderMoney1) > Number(order.ForderMoney) && <Price money={order.ForderMoney1} struck />}
        <Amount money={order.ForderMoney} />
      </View>
    </Entry>
    <Entry label="配送费">
      <Amount money={order.Ffreight} />
    </Entry>
    <Reduction label="积分抵扣" reason={order.FpointsDeductionText} money={order.FpointsDeduction} />
    <Reduction label="优惠券" reason={order.Fname_TO} money={order.FcouponsMoney} />
    <Entry label="需付款">
      <Price money={Number(order.SQ_Fmoney)} />
    </Entry>
    {hasDelivery && <Fact label="收货信息：">{order.SQ_SHXX}</Fact>}
    <Fact label="支付方式：">{order.java_payType}</Fact>
    <Fact label="提交时间：">{order.SYS_FWRITETIME}</Fact>
    {hasDelivery && <Fact label="付款时间：">{order.FtradingTime}</Fact>}
    {hasDelivery && <Fact label="发货时间：">{order.FdeliveryTimeStart}</Fact>}
    <Fact label="快递号：" canCopy>
      {order.parcel}
    </Fact>
    {order.Fremark && (
      <>
        <Entry label="订单备注：">{null}</Entry>
        <View style={styles.remark}>
          <Words quiet numberOfLines={5}>
            {order.Fremark}
          </Words>
        </View>
      </>
    )}
  </Card>
);

const Reduction = ({ label, reason, money }: { label: string; reason?: Text; money?: Money }) => (
  <Entry label={label}>
    <View style={styles.value}>
      {reason && (
        <Words size="small" quiet numberOfLines={2} style={styles.text}>
          {reason}
        </Words>
      )}
      <Amount off money={money} />
    </View>
  </Entry>
);

/** A line with a fact. Without a text there is none: it has not happened yet, or was never said. */
const Fact = ({ label, canCopy, children }: { label: string; canCopy?: boolean; children?: Text }) =>
  children ? (
    <Entry label={label}>
      <View style={styles.value}>
        <Words quiet style={styles.text}>
          {children}
        </Words>
        {canCopy && <Copy text={children} />}
      </View>
    </Entry>
  ) : null;

const styles = StyleSheet.create({
  value: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  prices: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 8 },
  // Numbers too long for their place break where they have to.
  text: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
  remark: { padding: 12, borderRadius: 8, backgroundColor: paleGround },
});
