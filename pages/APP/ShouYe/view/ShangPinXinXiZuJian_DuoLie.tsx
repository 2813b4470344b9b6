import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { CartControl } from '#/pages/shared/cart/CartControl';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { hindranceOf } from '#/pages/shared/goods/hindranceOf';
import { Price } from '#/pages/shared/goods/Price';
import { PromotionPrice } from '#/pages/shared/goods/PromotionPrice';

interface GridCardProps {
  /** The picture's path or address. */
  FimgUrl?: string | null;
  Fname?: string | null;
  /** What is paid. */
  price?: number | null;
  /** Shown struck through if it is higher than the price. */
  listPrice?: number | null;
  promotionPrice?: number | null;
  /** How many are on the shelf. */
  Fcount?: number | null;
  FgoodsId: string;
  FshopId: string;
  FshopName?: string | null;
  /** Without it a tap is left to the row around the card. */
  OnPress?: (card: GridCardProps) => void;
  OpenCart?: boolean;
  /** How many are in the member's cart. */
  Famount?: number;
  /** After each change that the server has confirmed. */
  CartUpdate?: (card: GridCardProps) => void;
}

/** Goods in a grid of two columns. All cards are equally high. */
export default page<PageWith<{ props: GridCardProps }>>({
  render() {
    const { FimgUrl, Fname, price, listPrice, promotionPrice, Fcount, FshopName, OnPress } = this.props;
    const { FgoodsId, FshopId, OpenCart, Famount, CartUpdate } = this.props;
    const hindrance = hindranceOf({ stock: Fcount });
    const card = (
      <>
        <GoodsPicture picture={FimgUrl} veil={hindrance} />
        <View style={styles.text}>
          <Words size="medium" numberOfLines={2}>
            {Fname}
          </Words>
          <Price money={price} size={22} before="优选价" soft={Number(Fcount ?? 0) <= 1} />
          <View style={[styles.others, { height: Math.round(1.65 * DefaultTheme.grown(12)) }]}>
            <PromotionPrice money={promotionPrice} price={price} />
            {Number(price) < Number(listPrice) ? <Price money={listPrice} struck /> : null}
          </View>
          {FshopName ? (
            <View style={styles.shop}>
              <View style={styles.badge}>
                <Icon5 type="iconfont_dreva" name="icon-shangdian" size={9} color="white" />
              </View>
              <Words size="small" quiet numberOfLines={2} style={styles.shopName}>
                {FshopName}
              </Words>
            </View>
          ) : null}
          {OpenCart && (
            <View style={styles.cart}>
              <CartControl
                goodsId={FgoodsId}
                shopId={FshopId}
                amount={Famount}
                isClosed={!!hindrance}
                onConfirmed={() => CartUpdate?.(this.props)}
              />
            </View>
          )}
        </View>
      </>
    );
    if (!OnPress) return <View style={styles.card}>{card}</View>;
    return (
      <Touchable onPress={() => OnPress(this.props)} style={styles.card}>
        {card}
      </Touchable>
    );
  },
});

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  text: { paddingHorizontal: 10, paddingTop: 8, paddingBottom: 10 },
  // Where there is no room for both, the struck price wraps out of sight.
  others: {
    flexDirection: 'row-reverse',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignContent: 'stretch',
    alignItems: 'center',
    gap: 8,
    overflow: 'hidden',
  },
  shop: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 4 },
  badge: { width: 16, height: 16, borderRadius: 8, alignItems: 'center', justifyContent: 'center', backgroundColor: quietColor },
  shopName: { flexShrink: 1 },
  cart: { alignItems: 'flex-end', height: 44, marginRight: -6, marginBottom: -6 },
});
