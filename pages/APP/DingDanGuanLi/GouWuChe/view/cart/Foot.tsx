import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Price } from '#/pages/shared/Price';
import { areTicked, type CartShop, type CartTotal } from '../../func/cartLines';
import { Tick } from './Tick';

interface FootProps {
  shops: CartShop[];
  total: CartTotal;
  tickAll: (isTicked: boolean) => void;
  settle: () => void;
}

/** What is ticked comes to so much. */
export const Foot = ({ shops, total, tickAll, settle }: FootProps) => (
  <View style={styles.foot}>
    <Tick text="全选" isTicked={areTicked(shops)} onChange={tickAll} />
    <Price money={total.money} size={26} decimalSize={22} style={styles.total} />
    <MainButton title={`结算（${total.units}）`} onPress={settle} style={styles.settle} />
  </View>
);

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 66,
    paddingHorizontal: 12,
    // The picture of a tab reaches in from below.
    paddingBottom: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e6e6e6',
    backgroundColor: 'white',
  },
  total: { flex: 1, marginHorizontal: 10, textAlign: 'right' },
  settle: { height: 42, minWidth: 104, borderRadius: 21 },
});
