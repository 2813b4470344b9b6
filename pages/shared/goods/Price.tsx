import { StyleSheet } from 'react-native';
import { priceColor, quietColor, softPriceColor } from '#/app/colors';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { digitFont } from '#/framework/runtime/icons/fonts';
import { Words, type TextShape } from '#/framework/runtime/layout/Words';

interface PriceProps {
  /** A number gets two decimals, and an empty value is "0.00". A text without decimals stays as it is, such as "388". */
  money?: number | string | null;
  /** The font size of the whole part, at the usual font step. Decimals, words and sign are smaller beside a large one. */
  size?: number;
  color?: string;
  /** The colour of the smaller parts. */
  smallColor?: string;
  /** Struck through: it is no longer the price. */
  struck?: boolean;
  /** Softer, for goods that are nearly sold out. */
  soft?: boolean;
  /** Without "￥". */
  bare?: boolean;
  /** Words before and after it: "优选价", "/盒". */
  before?: string;
  after?: string;
  style?: TextShape;
}

export const priceText = (money?: number | string | null) =>
  typeof money === 'string' && money && !/^-?\d*\.\d+$/.test(money) ? money : NumberFunc.format(Number(money) || 0, '0.00');

/** What a member owns, wherever it is told: "200", but "12.50". */
export const balanceText = (money?: number | string | null) => priceText(String(money || 0));

/** An amount of money: "￥", large digits, small decimals. A line may break before the sign, and nowhere else. */
export function Price({ money, struck, soft, size = struck ? 12 : 20, before = '', after = '', bare, style, ...colors }: PriceProps) {
  const { color = struck ? quietColor : soft ? softPriceColor : priceColor, smallColor = color } = colors;
  const text = priceText(money);
  const [whole, decimals] = text.split('.');
  const sign = bare ? '' : '￥';
  const words = `${before}${sign}${text}${after}`;
  // A struck price is a single text: between several texts the line through it would break.
  if (struck) {
    return (
      <Words aria-label={`原价${words}`} size={size} color={color} style={[styles.digits, styles.struck, style]}>
        {words}
      </Words>
    );
  }
  const small = { size: Math.min(size, 12), color: smallColor };
  return (
    <Words aria-label={words} size={size} color={color} style={style}>
      {(before || sign) && <Words {...small}>{before + sign}</Words>}
      <Words size={size} color={color} style={styles.digits}>
        {whole}
      </Words>
      {decimals && (
        <Words size={size < 18 ? size : Math.round(size * 0.64)} color={smallColor} style={styles.digits}>
          {`.${decimals}`}
        </Words>
      )}
      {after && <Words {...small}>{after}</Words>}
    </Words>
  );
}

const styles = StyleSheet.create({
  digits: { fontFamily: digitFont },
  struck: { textDecorationLine: 'line-through' },
});
