import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { accentColor } from '#/app/colors';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { digitFont } from '#/framework/runtime/icons/fonts';

interface PriceProps {
  /** A number is rounded to two decimals, and so is nothing at all; a text is shown as it is. */
  money?: number | string | null;
  /** Of the whole part. The decimals, the sign and the words beside it are smaller. */
  size?: number;
  decimalSize?: number;
  signSize?: number;
  color?: string;
  /** No longer the price. */
  struck?: boolean;
  /** Words before and after it: "优选价", "/盒". */
  before?: string;
  after?: string;
  style?: StyleProp<TextStyle>;
}

export const priceText = (money?: number | string | null) =>
  typeof money === 'string' && money ? money : NumberFunc.format(Number(money) || 0, '0.00');

/** An amount of money: "￥", large digits, small decimals, all on one line. */
export function Price({ money, size = 20, struck, color = struck ? '#A1A1B6' : accentColor, before, after, style, ...sizes }: PriceProps) {
  const { decimalSize = Math.round(size * 0.64), signSize = Math.min(size, 12) } = sizes;
  const text = priceText(money);
  const [whole, decimals] = decimalSize === size ? [text] : text.split('.');
  return (
    <Text
      numberOfLines={1}
      aria-label={`${before ?? ''}￥${text}${after ?? ''}`}
      style={[{ color, fontSize: signSize }, struck && styles.struck, style]}
    >
      {before}￥<Text style={[styles.digits, { fontSize: size }]}>{whole}</Text>
      {decimals && <Text style={[styles.digits, { fontSize: decimalSize }]}>{`.${decimals}`}</Text>}
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  digits: { fontFamily: digitFont },
  struck: { textDecorationLine: 'line-through' },
});
