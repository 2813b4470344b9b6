/*
 * Draws a share between 0 and 1 as a filled bar or, for any `type` other than 'line', as a ring.
 * The field's shown value is read on each render and bounded first, so the drawing and the text
 * rest on the same number. Nothing here writes a value back.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { bounded } from '#/framework/core/values/bounded';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

interface ProgressProps {
  type?: 'line' | 'circle';
  color?: string;
  trackColor?: string;
  /** The bar has a `width` and a `height`, and takes the room that there is without a width. The ring has the other two. */
  width?: number;
  height?: number;
  size?: number;
  thickness?: number;
  /** The share as a text: beside the bar, or in the ring. */
  showProgress?: boolean;
  /** The text stands in the bar, not beside it. */
  showInside?: boolean;
  textSize?: number;
  textColor?: string;
  textBackgroundColor?: string;
  formatText?: (share: number) => string;
}

/**
 * Two decimals are kept even for whole numbers: 0.256 becomes "25.60%" and 1 becomes "100.00%".
 */
const percent = (share: number) => `${(share * 100).toFixed(2)}%`;

class ProgressField extends FormField<ProgressProps> {
  protected renderContent() {
    const { type = 'line', color = DefaultTheme.themeColor, trackColor = '#e6e6e6', showProgress } = this.props;
    // A bar with its text inside needs room for a line of letters, hence 20 instead of 6 when no
    // height is given.
    const { width, height = this.props.showInside ? 20 : 6, size = 40, thickness = 3 } = this.props;
    // In a ring the text shrinks with the diameter: a size of 40 gives about 8.9, so that
    // "100.00%" has a chance to fit.
    const { showInside, textSize = type === 'line' ? DefaultTheme.getSize('font-size-small') : size / 4.5 } = this.props;
    const { textColor = '#666', textBackgroundColor, formatText = percent } = this.props;
    // An empty value or a text that is no number counts as 0, and 1.4 counts as 1. Without the
    // bounds the fill would get a width above 100% and the ring a negative offset.
    const share = bounded(Number(this.getShownValue()) || 0, 0, 1);
    const text = showProgress && (
      <Text style={[styles.text, { color: textColor, fontSize: textSize, backgroundColor: textBackgroundColor }]}>
        {formatText(share)}
      </Text>
    );
    if (type === 'line') {
      // A width of 0 counts as none, so the bar then stretches over the free room.
      const room = width ? { width } : styles.wide;
      return (
        <View style={styles.line}>
          <View style={[styles.track, room, { height, borderRadius: height / 2, backgroundColor: trackColor }]}>
            <View style={[styles.filled, { width: `${share * 100}%`, backgroundColor: color }]} />
            {showInside && text}
          </View>
          {!showInside && text}
        </View>
      );
    }
    // A stroke is centred on its circle, so half the thickness lies outside the radius. With size
    // 40 and thickness 3 the radius is 18.5, and the outer edge just touches the box at 20.
    const radius = (size - thickness) / 2;
    // The circumference serves as the length of a single dash, which the offset then shortens. For
    // radius 18.5 it is about 116.2; a share of 0.25 shifts the dash by 87.2 and leaves 29.1
    // visible, a quarter of the ring.
    const around = 2 * Math.PI * radius;
    const ring = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: thickness };
    // SVG starts a circle's stroke at three o'clock. The drawing is turned back by 90 degrees to
    // fill from the top, while the text stays outside the `Svg` and so upright.
    return (
      <View style={[styles.ring, { width: size, height: size }]}>
        <Svg width={size} height={size} style={[StyleSheet.absoluteFill, styles.fromTop]}>
          <Circle {...ring} stroke={trackColor} />
          <Circle {...ring} stroke={color} strokeDasharray={around} strokeDashoffset={around * (1 - share)} />
        </Svg>
        {text}
      </View>
    );
  }
}

/** How much of something is done, from 0 to 1. It takes no input. */
export const MbFormProgress = inForm(ProgressField);

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  track: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  wide: { flex: 1 },
  filled: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  text: { fontVariant: ['tabular-nums'] },
  ring: { alignItems: 'center', justifyContent: 'center', marginVertical: 6 },
  fromTop: { transform: [{ rotate: '-90deg' }] },
});
