/*
 * Keeps the same left side at all times and changes the right side with the goods. Until they have
 * loaded, a grey star without a press holds its place and there is nothing to buy with. After that
 * stands either the pair of buy buttons or, on grey, the reason why the goods cannot be bought.
 */
import { StyleSheet, View } from 'react-native';
import { cartColors, lineColor, quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbBadge, MbButton, Words } from '#/framework/components';
import { hindranceOf } from '#/pages/shared/goods/hindranceOf';
import type { Goods } from '../../func/ShangPinXiangQing_ZuJian';
import { BarButton, Favourite } from './BarButtons';

/**
 * At 0 the badge is left out. The comparison matters: `inCart && …` would leave a bare 0 in a
 * View, and React Native allows text only inside a text component.
 */
interface BottomBarProps {
  /** The goods, once they have loaded. */
  goods?: Goods;
  /** How many goods of all kinds are in the member's cart. */
  inCart: number;
}

/** Always in reach: favourite, cart, and the two ways to buy. */
export function BottomBar({ goods, inCart }: BottomBarProps) {
  // Undefined while there are no goods, and then `!hindrance` is true. That is why the buy buttons
  // ask for `goods` as well.
  const hindrance = goods && hindranceOf({ stock: goods.Famount, state: goods.Fstate, isStateFirst: true });
  return (
    <View style={styles.bar}>
      {goods ? (
        <Favourite key={goods.Fid} goods={goods} />
      ) : (
        <BarButton title="收藏" icon="icon-shoucang" color={quietColor} />
      )}
      <View>
        <BarButton id="MbButton_HawH6T1l" title="购物车" icon="icon-gouwuche2" />
        <View style={styles.icon}>{inCart > 0 && <MbBadge value={inCart} isAtCorner />}</View>
      </View>
      {goods && !hindrance && <Buy />}
      {hindrance && (
        <View style={[styles.buy, styles.hindrance]}>
          <Words size="medium" color="white">
            {hindrance}
          </Words>
        </View>
      )}
    </View>
  );
}

/**
 * The cart button shows an icon alone, so its label is all that a screen reader can say of it. The
 * parent rounds and clips the pair, hence the radius of 0 on both buttons. They share the width 2
 * to 3: of 250, the cart gets 100 and buying 150.
 */
const Buy = () => (
  <View style={styles.buy}>
    <MbButton
      id="MbButton_Ly5BLeXF"
      accessibilityLabel="加入购物车"
      interval={200}
      type="custom"
      icon={{ type: 'myIcon', name: 'icon-jiagouwulan', size: 26, color: 'white' }}
      useAngle
      angle={90}
      colors={cartColors}
      style={styles.add}
    />
    <MainButton id="MbButton_JSxL7vxL" title="立即购买" style={styles.buyNow} />
  </View>
);

/**
 * The 22 of `icon` is the icon size in `BarButton`; change both together. It lets presses through
 * to the button beneath.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    paddingLeft: 8,
    paddingRight: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lineColor,
    backgroundColor: 'white',
  },
  // This place for the badge lies exactly over the icon of the cart's button.
  icon: { position: 'absolute', top: 4, alignSelf: 'center', width: 22, height: 22, pointerEvents: 'none' },
  buy: { flex: 1, flexDirection: 'row', height: 48, marginLeft: 8, borderRadius: 24, overflow: 'hidden' },
  hindrance: { alignItems: 'center', justifyContent: 'center', backgroundColor: quietColor },
  add: { flex: 2, borderRadius: 0 },
  buyNow: { flex: 3, height: '100%', borderRadius: 0 },
});
