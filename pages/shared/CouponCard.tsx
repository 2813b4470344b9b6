/*
 * Draws a coupon as a ticket whose terms unfold beneath it. The texts come from the row, partly by
 * way of `valueText` and `limitText`, while the button's title and effect are handed in by the
 * owner. The card itself remembers nothing but whether its terms are open.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { accentColor, accentGround } from '#/app/colors';
import { Icon5, MbButton, PressArea } from '#/framework/components';
import { limitText, valueText, type Coupon } from '#/pages/shared/couponTexts';
import { Words } from '#/pages/shared/Words';

interface CouponCardProps {
  /**
   * `sql_YXQ` is the day shown when no `lastDay` is passed. The default steps in for undefined
   * alone, so an empty `lastDay` would leave the label without a day.
   */
  coupon: Coupon & { Fname?: string; Frule?: string; FInstructions?: string; sql_YXQ?: string };
  /** The last day on which it can be used, where the row names it otherwise. */
  lastDay?: string;
  /** What its button says and does. */
  action: string;
  onPress?: () => void;
  /**
   * Changes colours and nothing else: the button can still be pressed, and the owner decides
   * through `onPress` what happens then.
   */
  isExpired?: boolean;
}

/** A coupon: what it is at the left, what it gives at the right, and its terms when they are asked for. */
export function CouponCard({ coupon, lastDay = coupon.sql_YXQ, action, onPress, isExpired }: CouponCardProps) {
  const [isOpen, setOpen] = useState(false);
  // False or undefined while the coupon is valid, which style arrays skip. It stands last in them,
  // so its grey wins over the `color` that `Words` is given.
  const pale = isExpired && styles.pale;
  // Checked before it is drawn: without a value, the limit and the button stand alone in the
  // panel.
  const value = valueText(coupon);
  // The notches come after the text and the panel, so they are painted over both. The terms lie
  // outside `upper`, which keeps the lower notch on the seam when they unfold.
  return (
    <View style={styles.card}>
      <View style={styles.upper}>
        <View style={styles.text}>
          <Words size="large" numberOfLines={1} style={[styles.name, pale]}>
            {coupon.Fname}
          </Words>
          <Words size="extra-small" color="#666" style={pale}>
            有效期至 {lastDay}
          </Words>
          <Words size="extra-small" color="#808080" numberOfLines={1} style={pale}>
            {coupon.Frule}
          </Words>
          <PressArea aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.more}>
            <Words size="extra-small" color="#666" style={pale}>
              详细信息
            </Words>
            <Icon5 type="iconfont_dreva" name={isOpen ? 'icon-xiangxia-copy' : 'icon-xiangxia'} size={16} color="#999" />
          </PressArea>
        </View>
        <View style={[styles.worth, isExpired ? styles.expired : accentGround]}>
          {value && <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>{value}</Text>}
          <Text style={styles.limit}>{limitText(coupon)}</Text>
          <MbButton
            title={action}
            type="custom"
            interval={200}
            onPress={onPress}
            style={styles.button}
            titleStyle={[styles.action, pale]}
          />
        </View>
        <View style={[styles.notch, styles.above]} />
        <View style={[styles.notch, styles.below]} />
      </View>
      {isOpen && (
        <Words size="extra-small" color="#666" style={[styles.terms, pale]}>
          {coupon.FInstructions}
        </Words>
      )}
    </View>
  );
}

/**
 * Width of the right-hand panel, which the notches share: at `right` 112 - 7 = 105 and 14 wide,
 * their centre lies 112 from the edge, just where the panel begins.
 */
const worth = 112;

/**
 * A notch is a filled disc, not a hole, so it looks cut out only on a ground of its own colour.
 * The card's `overflow` hides the half of the upper one that sticks out by 7.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  upper: { flexDirection: 'row' },
  text: { flex: 1, gap: 4, paddingTop: 14, paddingHorizontal: 14 },
  name: { fontWeight: '600' },
  pale: { color: '#A1A1B6' },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
    marginTop: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e6e6e6',
  },
  worth: { width: worth, alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 8 },
  expired: { backgroundColor: '#C9C9D6' },
  value: { color: 'white', fontSize: 24, fontWeight: 'bold' },
  limit: { color: 'white', fontSize: 12 },
  button: { height: 28, paddingHorizontal: 12, borderRadius: 14, backgroundColor: 'white' },
  action: { color: accentColor, fontSize: 12, fontWeight: 'bold' },
  notch: { position: 'absolute', right: worth - 7, width: 14, height: 14, borderRadius: 7, backgroundColor: '#f5f5f7' },
  above: { top: -7 },
  below: { bottom: -7 },
  terms: { paddingHorizontal: 14, paddingVertical: 12, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#e6e6e6' },
});
