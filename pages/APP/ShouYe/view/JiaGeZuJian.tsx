import { StyleSheet, View } from 'react-native';
import { priceColor } from '#/app/colors';
import { Icon5, Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { glyphsOf, type GlyphLook, type PriceGlyph } from '../func/JiaGeZuJian';

interface PriceGlyphsProps extends GlyphLook {
  money?: number | string;
  preText?: string;
  /** With the currency sign. */
  isShow?: boolean;
  /** At the left, else in the middle or at the right. */
  isLeft?: boolean;
  isCenter?: boolean;
  unitText?: string;
  isShowUnit?: boolean;
  /** Struck through. */
  isShowDel?: boolean;
  delLineColor?: string;
}

/** A number in the shop's own digits, glyph by glyph. */
export default page<PageWith<{ props: PriceGlyphsProps }>>({
  render() {
    const { money, preText = '', isShow = true, isLeft = true, isCenter, unitText = '', isShowUnit, isShowDel, delLineColor } = this.props;
    const { integer_fontColor: color = priceColor, integer_fontSize = 20 } = this.props;
    // Digits grow with the member's font step, and so do the margins that pull them together.
    const scale = DefaultTheme.grown(integer_fontSize) / integer_fontSize;
    const sign: PriceGlyph = { name: 'icon-a-jiage', size: 12, color, marginRight: 5, marginBottom: 1 };
    const glyphs = [...(isShow ? [sign] : []), ...glyphsOf(money, { ...this.props, integer_fontColor: color })];
    // The first digit's negative margin would pull the price out of its place.
    const paddingLeft = isLeft ? 0 : -Math.min(0, glyphs[0]?.marginLeft ?? 0) * scale;
    const unit = isShowUnit ? `/${unitText} ` : '';
    return (
      <View style={{ alignItems: isLeft ? 'flex-start' : isCenter ? 'center' : 'flex-end' }}>
        <View accessible role="img" aria-label={`${preText}${isShow ? '￥' : ''}${money ?? ''}${unit}`} style={[styles.row, { paddingLeft }]}>
          {!!preText && (
            <Words size={10} color={color}>
              {preText}
            </Words>
          )}
          {glyphs.map(({ name, size, color, marginLeft = 0, marginRight = 0, marginBottom = 0 }, place) => (
            <View
              key={place}
              style={{ marginLeft: marginLeft * scale, marginRight: marginRight * scale, marginBottom: marginBottom * scale }}
            >
              <Icon5 type="iconfont_pelv" name={name} size={size * scale} color={color} />
            </View>
          ))}
          {!!unit && (
            <Words size="small" color={color} style={styles.unit}>
              {unit}
            </Words>
          )}
          {isShowDel && <View style={[styles.line, { backgroundColor: delLineColor || color }]} />}
        </View>
      </View>
    );
  },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  unit: { marginBottom: -1 },
  line: { position: 'absolute', top: '50%', right: 0, left: 0, height: 1 },
});
