import { StyleSheet, View } from 'react-native';
import { accentColor, faintColor, paleAccent } from '#/app/colors';
import { Touchable } from '#/framework/components/button/Touchable';
import { Strip } from '#/framework/components/list/Strip';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { scaled } from '#/framework/core/globals';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Failure } from '#/framework/runtime/layout/Failure';
import { Words } from '#/framework/runtime/layout/Words';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';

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
  /** Undefined while the offers are on their way. */
  offers?: Offer[];
  /** Loads the offers again. It is given only when they have failed to load. */
  retry?: () => void;
  /** Shows the price on a tag, and no list price below it. */
  tagged?: boolean;
  id: string;
  push: string;
}

/** The height of a picture and two prices. */
const rowHeight = () => scaled(48) + Math.round(1.45 * (DefaultTheme.grown(15) + DefaultTheme.grown(11)));
const headHeight = () => Math.round(1.45 * DefaultTheme.grown(14));
/** The height of the whole block, with its heads. */
export const offersHeight = () => rowHeight() + headHeight() + 28;

/** One half of the offer block: its newest offers, and the way to all of them. */
export function Offers({ title, icon, note, offers, retry, tagged, id, push }: OffersProps) {
  const head = (
    <View style={[styles.head, { height: headHeight() }]}>
      <Icon5 type="ionicon" name={icon} size={16} color={accentColor} />
      <Words strong>{title}</Words>
      <Words size={11} quiet>
        {note}
      </Words>
    </View>
  );
  const row = [styles.row, { height: rowHeight() }];
  // Two offers fit, and the edge of a third shows that there are more. A long price makes its offer wider.
  const picture = [styles.picture, { width: scaled(62) }];
  if (!offers?.length) {
    return (
      <View style={styles.half}>
        {head}
        <View style={row}>
          {retry ? (
            <View style={styles.instead}>
              <Failure small retry={retry} />
            </View>
          ) : offers ? (
            <Awaited />
          ) : (
            [0, 1].map((key) => <GoodsPicture key={key} style={picture} />)
          )}
        </View>
      </View>
    );
  }
  return (
    <Touchable id={id} accessibilityLabel={title} push={push} style={styles.half}>
      {head}
      <Strip tabIndex={0} contentContainerStyle={row}>
        {offers.map(({ Fimg, Fprice = 0, Fmoney = 0 }, index) => (
          <View key={index} style={styles.offer}>
            <GoodsPicture picture={Fimg} style={picture} />
            <Price money={Fprice} size={15} style={tagged && styles.tag} />
            {!tagged && Fmoney > Fprice && <Price money={Fmoney} size={11} struck />}
          </View>
        ))}
      </Strip>
    </Touchable>
  );
}

const Awaited = () => (
  <View style={[styles.instead, styles.awaited]}>
    <Icon5 type="ionicon" name="gift-outline" size={24} color={faintColor} />
    <Words size="small" quiet style={styles.waiting}>
      好物正在路上
    </Words>
  </View>
);

const styles = StyleSheet.create({
  half: { flex: 1, padding: 10, gap: 8 },
  // Where there is no room for the note, it wraps out of sight.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 8 },
  offer: { alignItems: 'flex-start' },
  // This picture never has a veil, and needs no room for words.
  picture: { minWidth: 0, borderRadius: 6 },
  tag: {
    marginTop: 4,
    paddingLeft: 3,
    paddingRight: 6,
    borderTopRightRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: paleAccent,
  },
  instead: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  awaited: { borderRadius: 8, backgroundColor: paleAccent },
  waiting: { textAlign: 'center' },
});
