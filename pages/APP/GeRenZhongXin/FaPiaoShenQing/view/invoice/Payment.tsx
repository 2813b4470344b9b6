/*
 * Shows one payment as a card with the amount that can be invoiced. PaymentToInvoice chooses by
 * Ftype: a non-empty value gives the gift card, an empty or absent one the goods order. Either
 * card receives the whole payment and picks its own fields.
 */
import { StyleSheet, View } from 'react-native';
import { GivenCard } from '#/pages/shared/giftCards/GivenCard';
import { Price } from '#/pages/shared/goods/Price';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import type { Payment } from '../../func/FaPiaoLieBiao';

/** A paid order or gift card, which an invoice can cover. The mark of a chosen one lies at its left. */
export const PaymentToInvoice = (payment: Payment) => (
  <View style={styles.besideMark}>{payment.Ftype ? <GiftCard {...payment} /> : <GoodsOrder {...payment} />}</View>
);

/**
 * NQeRNGFE must be an array; an empty one gives a card without goods lines.
 */
const GoodsOrder = ({ FNUMBER, Fmoney, NQeRNGFE: lines }: Payment) => (
  <OrderCard
    number={FNUMBER}
    goods={lines.map((line, index) => (
      <OrderLine key={index} line={line} />
    ))}
    moneyLabel="可开票金额 "
    money={Fmoney}
  />
);

const GiftCard = ({ Fimg, Fmoney, FuserName, SYS_FWRITETIME }: Payment) => (
  <GivenCard
    picture={Fimg}
    money={Fmoney}
    name={FuserName}
    time={SYS_FWRITETIME?.slice(0, 19)}
    foot={<Price before="可开票金额 " money={Fmoney} style={styles.money} />}
  />
);

const styles = StyleSheet.create({
  besideMark: { paddingLeft: 32 },
  money: { paddingHorizontal: 12, paddingBottom: 12, textAlign: 'right' },
});
