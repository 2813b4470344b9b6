/*
 * Serves two purposes with one layout, and `isAddCart` tells them apart: it sets the least amount,
 * and the button's id, title and key. The amount belongs to the owner of the panel; the stepper
 * reports a change through `changeAmount`, and the new number comes back as a prop. The button has
 * an id and no press handler here.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Words } from '#/framework/runtime/layout/Words';
import { Stepper } from '#/pages/shared/cart/Stepper';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';

interface AmountPanelProps {
  /**
   * Gives picture, names and price. The price shown is Fmoney as it stands, not multiplied by the
   * amount.
   */
  goods: Goods;
  /** Whether the goods go into the cart, and are not bought at once. */
  isAddCart: boolean;
  /**
   * The stepper's lower limit is 1 for the cart and 0 for buying at once.
   */
  amount: number;
  changeAmount: (amount: number) => void;
}

/** Asks how many of the goods go into the cart, or are bought. */
export const AmountPanel = ({ goods, isAddCart, amount, changeAmount }: AmountPanelProps) => (
  <>
    <View style={styles.card}>
      <GoodsPicture picture={goods.SQ_Fimg} style={styles.picture} />
      <View style={styles.text}>
        <Words size="medium" strong numberOfLines={2}>
          {goods.Fname}
        </Words>
        <Words size="small" quiet numberOfLines={2}>
          {goods.FsubName}
        </Words>
        <View style={styles.foot}>
          <Price money={goods.Fmoney} size={22} />
          <Stepper amount={amount} least={isAddCart ? 1 : 0} onChange={changeAmount} style={styles.amount} />
        </View>
      </View>
    </View>
    <MainButton
      key={isAddCart ? 'cart' : 'buy'}
      id={isAddCart ? 'MbButton_QTblQ8Hj' : 'MbButton_J3XF6tGw'}
      title={isAddCart ? '加入购物车' : '立即购买'}
      style={styles.button}
    />
  </>
);

/**
 * The automatic top margin moves `foot` to the bottom of the text column. Its negative margins
 * reach into the card's padding of 12: all of it on the right, 10 of it below.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, margin: 12, padding: 12, borderRadius: 12, backgroundColor: 'white' },
  picture: { width: 100, borderRadius: 8 },
  text: { flex: 1 },
  // A long price has a line of its own.
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 'auto', marginRight: -12, marginBottom: -10 },
  amount: { marginLeft: 'auto' },
  button: { marginHorizontal: 12, marginBottom: 12 },
});
