import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { scaled } from '#/framework/core/globals';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { gradientStyle } from '#/framework/runtime/layout/boxStyle';
import { GoodsPicture } from '#/pages/shared/GoodsPicture';
import { Price } from '#/pages/shared/Price';

export interface Offer {
  Fimg?: string;
  /** What is paid … */
  Fprice?: number;
  /** … in place of this. */
  Fmoney?: number;
}

interface OffersProps {
  title: string;
  icon: string;
  note: string;
  /** Absent while they are on their way. */
  offers?: Offer[];
  /** The price stands on a tag, in place of the market price below it. */
  tagged?: boolean;
  id: string;
  push: string;
}

const rowHeight = scaled(47) + 38;
/** Of the whole block, with its heads. */
export const offersHeight = rowHeight + 48;

/** One half of the offer block: its newest offers, and the way to all of them. */
export function Offers({ title, icon, note, offers, tagged, id, push }: OffersProps) {
  const head = (
    <View style={styles.head}>
      <Icon5 type="ionicon" name={icon} size={16} color={accentColor} />
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={1} style={styles.note}>{note}</Text>
    </View>
  );
  if (!offers?.length) {
    return (
      <View style={styles.half}>
        {head}
        <View style={styles.row}>{offers ? <Awaited /> : [0, 1].map((key) => <GoodsPicture key={key} style={styles.picture} />)}</View>
      </View>
    );
  }
  return (
    <Touchable id={id} accessibilityLabel={title} push={push} style={styles.half}>
      {head}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {offers.map(({ Fimg, Fprice = 0, Fmoney = 0 }, index) => (
          <View key={index} style={styles.offer}>
            <GoodsPicture picture={Fimg} style={styles.picture} />
            <Price money={Fprice} size={15} signSize={10} style={tagged && styles.tag} />
            {!tagged && Fmoney > Fprice && <Price money={Fmoney} size={10} decimalSize={10} struck />}
          </View>
        ))}
      </ScrollView>
    </Touchable>
  );
}

const Awaited = () => (
  <View style={styles.awaited}>
    <Icon5 type="ionicon" name="gift-outline" size={24} color="#C9B2D6" />
    <Text style={styles.note}>好物正在路上</Text>
  </View>
);

const styles = StyleSheet.create({
  half: { flex: 1, padding: 10, gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 20 },
  title: { flexShrink: 0, color: '#222', fontSize: 15, fontWeight: '600' },
  note: { flexShrink: 1, color: '#999', fontSize: 11 },
  row: { flexDirection: 'row', gap: 8, height: rowHeight },
  // Two fit, and a third shows that there are more. A long price makes room for itself.
  offer: { minWidth: scaled(62) },
  picture: { width: scaled(62), borderRadius: 6 },
  tag: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingLeft: 3,
    paddingRight: 6,
    borderTopRightRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: '#F3E8FA',
  },
  awaited: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 8,
    ...gradientStyle({ colors: ['#F8F2FC', '#FFFFFF'] }),
  },
});
