import { StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Touchable } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { CartControl } from '#/pages/shared/CartControl';
import { FavouriteStar } from '#/pages/shared/FavouriteStar';
import { GoodsPicture } from '#/pages/shared/GoodsPicture';
import { Price } from '#/pages/shared/Price';
import { PromotionPrice } from '#/pages/shared/PromotionPrice';
import { Words } from '#/pages/shared/Words';

interface GoodsCardProps {
  /** The picture's path or address. */
  FimgUrl?: string;
  Fname?: string;
  FsubName?: string;
  /** The price that is paid … */
  Fprice?: number;
  /** … and the list price, struck where it is higher. */
  Fmoney?: number;
  promotionPrice?: number;
  /** Words above the price. */
  preText?: string;
  /** Above 0 the goods bear the mark "臻选". */
  score?: number;
  /** How many are on the shelf. */
  Fcount?: number;
  /** How many were bought. */
  FbuyCount?: number;
  lineNum?: number;
  FgoodsId?: string;
  FshopId?: string;
  /** Without it a tap is left to the row around the card. */
  OnPress?: (card: GoodsCardProps) => void;
  OpenCart?: boolean;
  /** The row with `SQ_Famount`, how many are in the member's cart. It follows the card's changes. */
  item?: { SQ_Famount?: number; [field: string]: any };
  OpenCollect?: boolean;
  isCollected?: boolean;
  AfterCollect?: (card: GoodsCardProps) => void;
}

/** Goods in a list: the picture at the left, what there is to know at its right. */
export default page<GoodsCardProps>({
  render() {
    const { FimgUrl, Fname, FsubName, preText, score = 0, lineNum = 2, Fcount = 0, FbuyCount, item } = this.props;
    const { Fprice = 0, Fmoney = 0, promotionPrice, OnPress, OpenCart, OpenCollect, isCollected, AfterCollect } = this.props;
    const goods = { goodsId: this.props.FgoodsId ?? '', shopId: this.props.FshopId ?? '' };
    const card = (
      <>
        <GoodsPicture picture={FimgUrl} veil={!(Fcount > 0) && '补货中'} style={styles.picture} />
        <View style={styles.text}>
          <View style={styles.title}>
            <Words numberOfLines={lineNum} style={styles.name}>
              {score > 0 && <Text style={styles.curated}>臻选 </Text>}
              {Fname}
            </Words>
            {OpenCollect && (
              <View style={styles.star}>
                <FavouriteStar {...goods} isFavourite={isCollected} onConfirmed={() => AfterCollect?.(this.props)} />
              </View>
            )}
          </View>
          {FsubName ? <Note>{FsubName}</Note> : null}
          {FbuyCount ? <Note>{`数量：${FbuyCount}`}</Note> : null}
          <View style={styles.foot}>
            <View style={styles.prices}>
              {preText ? <Text style={styles.before}>{preText}</Text> : null}
              <View style={styles.line}>
                <Price money={Fprice} size={22} color={Fcount > 1 ? accentColor : '#BB66DC'} />
                {Number(Fprice) && Number(Fprice) < Number(Fmoney) ? <Price money={Fmoney} size={12} decimalSize={12} struck /> : null}
              </View>
              {promotionPrice ? <PromotionPrice money={promotionPrice} /> : null}
            </View>
            {OpenCart && (
              <View style={styles.cart}>
                <CartControl
                  {...goods}
                  amount={item?.SQ_Famount}
                  onConfirmed={(amount) => item && (item.SQ_Famount = amount)}
                />
              </View>
            )}
          </View>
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

const Note = ({ children }: { children: string }) => (
  <Words size="extra-small" color="#999" numberOfLines={1}>
    {children}
  </Words>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  picture: { width: '27%', borderRadius: 8 },
  text: { flex: 1, gap: 2 },
  title: { flexDirection: 'row' },
  name: { flex: 1 },
  curated: { color: '#B07A1E', fontSize: 12, fontWeight: '600' },
  star: { marginTop: -10, marginRight: -10, marginBottom: -10 },
  foot: { flexDirection: 'row', alignItems: 'flex-end' },
  prices: { flex: 1 },
  before: { color: accentColor, fontSize: 12 },
  line: { flexDirection: 'row', alignItems: 'baseline', flexWrap: 'wrap', columnGap: 6 },
  // As wide as the amount with its keys, which takes the button's place.
  cart: { minWidth: 100, alignItems: 'flex-end', marginRight: -6, marginBottom: -6 },
});
