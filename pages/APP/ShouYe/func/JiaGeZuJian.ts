/** How wide the glyphs stand, and how they look. Negative margins pull neighbours together. */
export interface GlyphLook {
  integer_fontSize?: number;
  integer_fontColor?: string;
  decimal_fontSize?: number;
  /** Without a colour of their own the decimals look like the rest. */
  decimal_fontColor?: string;
  marginLeft_integer?: number;
  marginBottom_integer?: number;
  marginLeft_point?: number;
  marginRight_point?: number;
  marginLeft_decimal?: number;
  marginBottom_decimal?: number;
}

export interface PriceGlyph {
  /** The glyph's name in the icon font. */
  name: string;
  size: number;
  color: string;
  marginLeft?: number;
  marginRight?: number;
  marginBottom?: number;
}

/** One glyph for each character of the number as it is: nothing is rounded, added or grouped. */
export function glyphsOf(money: number | string | null | undefined, look: GlyphLook & { integer_fontColor: string }): PriceGlyph[] {
  const { integer_fontSize = 20, integer_fontColor, decimal_fontSize = 20, decimal_fontColor } = look;
  const { marginLeft_integer = -7, marginBottom_integer = 0, marginLeft_decimal = -5, marginBottom_decimal = 0 } = look;
  const { marginLeft_point = -9, marginRight_point = -3 } = look;
  const whole = { size: integer_fontSize, color: integer_fontColor };
  const decimal = { size: decimal_fontSize, color: decimal_fontColor || integer_fontColor, marginBottom: marginBottom_decimal };

  const characters = [...String(money ?? '')];
  if (characters.length === 1) return [{ name: `icon-jiage${characters[0]}`, ...whole }];
  const point = characters.indexOf('.');
  return characters.map((character, place) => {
    const name = `icon-jiage${character}`;
    if (character === '.') return { name: 'icon-a-jiage1', ...decimal, marginLeft: marginLeft_point, marginRight: marginRight_point };
    if (point >= 0 && place > point) return { name, ...decimal, marginLeft: marginLeft_decimal };
    return { name, ...whole, marginLeft: marginLeft_integer, marginBottom: marginBottom_integer };
  });
}
