import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentGround, faintColor } from '#/app/colors';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { changeCart, type Goods } from '#/pages/shared/cart/changeCart';
import { Stepper } from '#/pages/shared/cart/Stepper';
import { whenSignedIn } from '#/pages/shared/member/member';
import { useConfirmed } from '#/pages/shared/server/useConfirmed';

interface CartControlProps extends Goods {
  /** How many are in the cart, as the server has told. */
  amount?: number | null;
  /** The goods cannot be added. Those in the cart can still be taken out. */
  isClosed?: boolean;
  /** After each change that the server has confirmed. */
  onConfirmed?: (amount: number) => void;
}

/** Puts goods into the cart: a button while there are none in it, then their amount between minus and plus. */
export function CartControl({ amount, isClosed, onConfirmed, ...goods }: CartControlProps) {
  const page = usePage();
  const cart = useConfirmed(Number(amount) || 0, async (next, confirmed) => {
    await changeCart(confirmed ? 'update' : 'add', goods, next);
    onConfirmed?.(next);
  });
  /** When the button was tapped. The plus then takes its place: a second tap right after the first does not count. */
  const added = useRef(-Infinity);

  const add = () => {
    added.current = performance.now();
    return cart.set(1);
  };
  const change = (next: number) => {
    if (performance.now() - added.current < 300) return;
    if (next > 0) return cart.set(next);
    askFirst('是否要删除商品?', () => cart.set(0));
  };

  if (cart.shown > 0) return <Stepper amount={cart.shown} onChange={change} />;
  if (isClosed) return <ClosedCart />;
  return (
    <PressArea accessibilityLabel="加入购物车" onPress={() => whenSignedIn(page, add)} style={styles.area}>
      <View style={[styles.disc, accentGround]}>
        <Icon5 type="iconfont_dreva" name="icon-gouwuche2" size={16} color="white" />
      </View>
    </PressArea>
  );
}

/** The button for goods that cannot be added. */
export const ClosedCart = () => (
  <View style={styles.area}>
    <View style={[styles.disc, styles.closed]}>
      <Icon5 type="iconfont_dreva" name="icon-gouwuche2" size={16} color={faintColor} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  closed: { borderWidth: 1, borderColor: faintColor },
});
