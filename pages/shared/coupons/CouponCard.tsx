/*
 * Draws one claimed coupon as two parts side by side: texts with terms that fold out, and a
 * coloured panel with the worth, the limit and a button. The caller hands over the coupon and
 * decides what the button says and does, while the last day and the limit fall back to the
 * coupon's own values. The panel's width follows the grown font size, and the two notches are
 * placed by that same width. The only state is whether the terms are open, and each card keeps its
 * own.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentGround, faintColor, lineColor, paleGround, quietColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { Icon5, PressArea, Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { digitFont } from '#/framework/runtime/icons/fonts';
import { discountInDigits, limitText, type Coupon } from '#/pages/shared/coupons/couponTexts';
import { Price } from '#/pages/shared/goods/Price';

type Text = string | null;

/** A coupon that the member has claimed. */
export interface ClaimedCoupon extends Coupon {
  Fname?: Text;
  /**
   * Left out when empty, and cut after two lines.
   */
  Frule?: Text;
  FInstructions?: Text;
  /**
   * Stands in for `lastDay` only when that is undefined. A `lastDay` of null counts as given,
   * because a default does not replace it.
   */
  sql_YXQ?: Text;
  Fsued?: boolean | null;
}

interface CouponCardProps {
  coupon: ClaimedCoupon;
  /** The last day on which the coupon can be used, if it is not in `sql_YXQ`. */
  lastDay?: Text;
  /** The least purchase for the coupon, in the page's own words. */
  limit?: string;
  /** The title of the coupon's button. */
  action: string;
  onPress?: () => void;
  /**
   * Greys the title, the panel and the button, and adds the expired icon. `onPress` still reaches
   * the button, so the caller decides what a press does then.
   */
  isExpired?: boolean;
}

/** A coupon: what it is at the left, with its terms when they are asked for, and what it gives at the right. */
export function CouponCard({ coupon, lastDay = coupon.sql_YXQ, limit = limitText(coupon), action, onPress, isExpired }: CouponCardProps) {
  // The terms are rendered only while this is true, so a closed card takes no room for them.
  const [isOpen, setOpen] = useState(false);
  // The right part is wide enough for the button and the limit to take one line each.
  const width = 42 + 5 * DefaultTheme.grown(14);
  // A circle of 14 whose centre lies on the seam between the two parts. If `grown(14)` gives 14,
  // `width` is 42 + 70 = 112 and `right` is 105, so the circle reaches from 105 to 119, around
  // 112. Half of it also lies beyond the card's upper or lower edge.
  const notch = [styles.notch, { right: width - 7 }];
  // The worth depends on `Ftype`: an amount, with null shown as 0, or a rate. With another type
  // the panel holds just the limit and the button. The notches come last so that they are painted
  // over both parts.
  return (
    <View style={styles.card}>
      <View style={styles.text}>
        <Words size="medium" strong quiet={isExpired} numberOfLines={2}>
          {coupon.Fname}
        </Words>
        <View style={styles.facts}>
          <View style={[styles.lines, { flexBasis: 8 * DefaultTheme.grown(12) }]}>
            <Words size="small" quiet>
              有效期至 {lastDay}
            </Words>
            {!!coupon.Frule && (
              <Words size="small" quiet numberOfLines={2}>
                {coupon.Frule}
              </Words>
            )}
          </View>
          {isExpired && <Icon5 type="iconfont_dreva" name="icon-yiguoqi" size={36} color={faintColor} />}
        </View>
        <PressArea aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.more}>
          <Words size="small" quiet>
            详细信息
          </Words>
          <Icon5 type="iconfont_dreva" name={isOpen ? 'icon-xiangxia-copy' : 'icon-xiangxia'} size={16} color={quietColor} />
        </PressArea>
        {isOpen && (
          <Words size="small" quiet style={styles.terms}>
            {coupon.FInstructions}
          </Words>
        )}
      </View>
      <View style={[styles.worth, { width }, isExpired ? styles.expired : accentGround]}>
        {coupon.Ftype === '代金券' && <Price money={String(coupon.Famount ?? 0)} size={24} color="white" />}
        {coupon.Ftype === '折扣券' && (
          <Words size={24} color="white" style={styles.discount}>
            {discountInDigits(coupon.Fdiscount)}
          </Words>
        )}
        <Words size="small" color="white" style={styles.limit}>
          {limit}
        </Words>
        <SmallButton title={action} color={isExpired ? quietColor : undefined} onPress={onPress} />
      </View>
      <View style={[notch, { top: -7 }]} />
      <View style={[notch, { bottom: -7 }]} />
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the circles to half rounds. The 7 in the notch's offsets
 * is half of its 14, so these change together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: 12,
    marginTop: 12,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  text: { flex: 1, gap: 4, paddingTop: 14, paddingHorizontal: 14 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  lines: { flexGrow: 1, flexShrink: 1, gap: 4 },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: 'auto',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lineColor,
  },
  terms: { paddingBottom: 12 },
  worth: { alignItems: 'center', justifyContent: 'center', padding: 8 },
  expired: { backgroundColor: quietColor },
  discount: { fontFamily: digitFont },
  limit: { textAlign: 'center' },
  notch: { position: 'absolute', width: 14, height: 14, borderRadius: 7, backgroundColor: paleGround },
});
