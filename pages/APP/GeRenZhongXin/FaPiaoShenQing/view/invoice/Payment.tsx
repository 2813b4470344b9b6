import { StyleSheet, View } from 'react-native';
import { awaitedGround } from '#/app/colors';
import { Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Card } from '#/pages/shared/layout/Card';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { Price } from '#/pages/shared/goods/Price';
import type { Payment } from '../../func/FaPiaoLieBiao';

/** A paid order or gift card, which an invoice can cover. The mark of a chosen one lies at its left. */
export const PaymentToInvoice = (payment: Payment) => (
  <View style={styles.besideMark}>{payment.Ftype ? <GiftCard {...payment} /> : <GoodsOrder {...payment} />}</View>
);

const GoodsOrder = ({ FNUMBER, Fmoney, NQeRNGFE: lines }: Payment) => (
  <OrderCard
    title={`订单号：${FNUMBER}`}
    goods={lines.map((line, index) => (
      <OrderLine key={index} line={line} />
    ))}
    moneyLabel="可开票金额 "
    money={Fmoney}
  />
);

const GiftCard = ({ Fimg, Fmoney, FuserName, SYS_FWRITETIME }: Payment) => (
  <Card listed style={styles.card}>
    <View style={styles.picture}>
      <Picture source={pictureUrl(Fimg)} />
    </View>
    <Words>{`赠送人：${FuserName ?? ''}`}</Words>
    <Words size="small" quiet>
      {SYS_FWRITETIME?.slice(0, 19)}
    </Words>
    <Price before="可开票金额 " money={Fmoney} style={styles.money} />
  </Card>
);

const styles = StyleSheet.create({
  besideMark: { paddingLeft: 32 },
  card: { gap: 4 },
  picture: { aspectRatio: 357 / 180, borderRadius: 8, overflow: 'hidden', backgroundColor: awaitedGround },
  money: { textAlign: 'right' },
});
