import { StyleSheet, View } from 'react-native';
import { accentGround, faintColor } from '#/app/colors';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';
import { changeCart, type Goods } from '#/pages/shared/cart/changeCart';
import { Stepper } from '#/pages/shared/cart/Stepper';
import { whenSignedIn } from '#/pages/shared/member/member';
import { Confirmed } from '#/pages/shared/server/Confirmed';

interface CartControlProps extends Goods {
  /** How many are in the cart, as the server has told. */
  amount?: number | null;
  /** The goods cannot be added. Those in the cart can still be taken out. */
  isClosed?: boolean;
  /** After each change that the server has confirmed. */
  onConfirmed?: (amount: number) => void;
}

/** Puts goods into the cart: a button while there are none in it, then their amount between minus and plus. */
export class CartControl extends Control<CartControlProps> {
  private cart = new Confirmed(
    Number(this.props.amount) || 0,
    async (amount, confirmed) => {
      await changeCart(confirmed ? 'update' : 'add', this.props, amount);
      this.props.onConfirmed?.(amount);
    },
    () => this.forceUpdate(),
  );

  componentDidUpdate({ amount }: CartControlProps) {
    if (amount === this.props.amount) return;
    this.cart.confirm(Number(this.props.amount) || 0);
    this.forceUpdate();
  }

  /** When the button was tapped. The plus then takes its place: a second tap right after the first does not count. */
  private added = -Infinity;

  private add = () =>
    whenSignedIn(this.page, () => {
      this.added = performance.now();
      return this.cart.set(1);
    });

  private change = (amount: number) => {
    if (performance.now() - this.added < 300) return;
    if (amount > 0) return this.cart.set(amount);
    askFirst('是否要删除商品?', () => this.cart.set(0));
  };

  render() {
    const { shown } = this.cart;
    if (shown > 0) return <Stepper amount={shown} onChange={this.change} />;
    if (this.props.isClosed) return <ClosedCart />;
    return (
      <PressArea accessibilityLabel="加入购物车" onPress={this.add} style={styles.area}>
        <View style={[styles.disc, accentGround]}>
          <Icon5 type="iconfont_dreva" name="icon-gouwuche2" size={16} color="white" />
        </View>
      </PressArea>
    );
  }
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
