import { StyleSheet, View } from 'react-native';
import { inkColor } from '#/app/colors';
import { Touchable, Words } from '#/framework/components';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';

interface OrderLineProps {
  /** What was ordered, as the order keeps it: the price of one unit, how many, and what one weighs in kg. */
  line: {
    Fimg?: string | null;
    FgoodsName?: string | null;
    Fprice?: number | null;
    Famount?: number | null;
    Fweight?: number | null;
  };
  /** What one unit has cost the buyer. The price is struck where it is higher. */
  paid?: number | string | null;
  /** Why it cannot be bought now. */
  veil?: string;
  /** Below the name, in place of the weight. */
  note?: string | null;
  onPress?: () => void;
}

/** One of the goods in an order: the picture, what it is, and what it costs. */
export function OrderLine({ line, paid, veil, note, onPress }: OrderLineProps) {
  const { Fimg, FgoodsName, Fprice, Famount, Fweight } = line;
  const isPaid = paid !== undefined;
  const content = (
    <>
      <GoodsPicture picture={Fimg} veil={veil} style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.text}>
          <Words numberOfLines={3}>{FgoodsName}</Words>
          <Words size="small" quiet numberOfLines={2}>
            {note ?? `重量：${Fweight ?? 0}kg`}
          </Words>
          {isPaid && <Words size="small" quiet>{`数量：${Famount ?? 0}`}</Words>}
        </View>
        <View style={styles.prices}>
          <Price money={isPaid ? Number(paid) : Fprice} size={18} color={inkColor} />
          {isPaid && Number(paid) < Number(Fprice) && <Price money={Fprice} struck />}
          {!isPaid && Famount !== undefined && <Words size="small" quiet>{`×${Famount ?? 0}`}</Words>}
        </View>
      </View>
    </>
  );
  if (!onPress) return <View style={styles.line}>{content}</View>;
  return (
    <Touchable accessibilityLabel={FgoodsName ?? undefined} onPress={onPress} style={styles.line}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  picture: { width: '27%', alignSelf: 'flex-start', borderRadius: 8 },
  // Large letters push the prices below the text, where they keep to the right.
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  text: { flexGrow: 1000, flexShrink: 1, flexBasis: 120, gap: 2 },
  prices: { flexGrow: 1, alignItems: 'flex-end' },
});
