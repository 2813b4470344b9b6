import { StyleSheet, View } from 'react-native';
import { goldInk, priceColor } from '#/app/colors';
import { Touchable, Words } from '#/framework/components';
import type { Row } from '#/framework/data/entity';
import { CartControl } from '#/pages/shared/cart/CartControl';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { hindranceOf } from '#/pages/shared/goods/hindranceOf';
import { Price } from '#/pages/shared/goods/Price';
import { PromotionPrice } from '#/pages/shared/goods/PromotionPrice';
import { FavouriteStar } from '#/pages/shared/marks/FavouriteStar';

export interface GoodsLineProps {
  /** The picture's path or address. */
  FimgUrl?: string | null;
  Fname?: string | null;
  FsubName?: string | null;
  /** What is paid. */
  price?: number | null;
  /** Shown struck through if it is higher than the price. */
  listPrice?: number | null;
  promotionPrice?: number | null;
  /** Words above the price. */
  preText?: string;
  /** Above 0 the goods bear the mark "臻选". */
  score?: number | null;
  /** How many are on the shelf. */
  Fcount?: number | null;
  /** How many were bought. */
  FbuyCount?: number | null;
  lineNum?: number;
  FgoodsId?: string;
  FshopId?: string;
  /** Without it a tap is left to the row around the line. */
  OnPress?: (goods: GoodsLineProps) => void;
  OpenCart?: boolean;
  /** The row with `SQ_Famount`, how many are in the member's cart. */
  item?: Row;
  OpenCollect?: boolean;
  isCollected?: boolean;
  AfterCollect?: (goods: GoodsLineProps) => void;
}

/** Goods in a list: the picture at the left, what there is to know at its right. `cardOf` makes its properties of a row. */
export function GoodsLine(props: GoodsLineProps) {
  const { FimgUrl, Fname, FsubName, preText, score, lineNum = 2, Fcount, FbuyCount, item } = props;
  const { price, listPrice, promotionPrice, OnPress, OpenCart, OpenCollect, isCollected, AfterCollect } = props;
  const { FgoodsId = '', FshopId = '' } = props;
  const hindrance = hindranceOf({ stock: Fcount });
  const line = (
    <>
      <GoodsPicture picture={FimgUrl} veil={hindrance} style={styles.picture} />
      <View style={styles.text}>
        <View style={styles.title}>
          <Words numberOfLines={lineNum} style={styles.name}>
            {Number(score) > 0 && (
              <Words color={goldInk} strong>
                {'臻选 '}
              </Words>
            )}
            {Fname}
          </Words>
          {OpenCollect && (
            <View style={styles.star}>
              <FavouriteStar
                Fid={FgoodsId}
                FshopId={FshopId}
                isFavourite={isCollected}
                onConfirmed={() => AfterCollect?.(props)}
              />
            </View>
          )}
        </View>
        {FsubName ? <Note>{FsubName}</Note> : null}
        {FbuyCount ? <Note>{`数量：${FbuyCount}`}</Note> : null}
        <View style={OpenCart && styles.withCart}>
          {preText ? (
            <Words size="small" color={priceColor}>
              {preText}
            </Words>
          ) : null}
          <View style={OpenCart ? styles.stack : styles.line}>
            <Price money={price} size={22} soft={Number(Fcount ?? 0) <= 1} />
            {Number(price) && Number(price) < Number(listPrice) ? <Price money={listPrice} struck /> : null}
          </View>
          <PromotionPrice money={promotionPrice} price={price} />
          {OpenCart && (
            <View style={styles.cart}>
              <CartControl goodsId={FgoodsId} shopId={FshopId} amount={item?.SQ_Famount} isClosed={!!hindrance} />
            </View>
          )}
        </View>
      </View>
    </>
  );
  if (!OnPress) return <View style={styles.goods}>{line}</View>;
  return (
    <Touchable onPress={() => OnPress(props)} style={styles.goods}>
      {line}
    </Touchable>
  );
}

const Note = ({ children }: { children: string }) => (
  <Words size="small" quiet numberOfLines={1}>
    {children}
  </Words>
);

const styles = StyleSheet.create({
  goods: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  picture: { width: '27%', borderRadius: 8 },
  text: { flex: 1, gap: 2 },
  title: { flexDirection: 'row' },
  name: { flex: 1 },
  star: { marginTop: -10, marginRight: -10, marginBottom: -10 },
  withCart: { minHeight: 48 },
  stack: { alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'baseline', flexWrap: 'wrap', columnGap: 6 },
  // The stepper takes the place of the cart's button, and moves nothing. Beside large letters it stands above the price.
  cart: { position: 'absolute', top: 4, right: -6 },
});
