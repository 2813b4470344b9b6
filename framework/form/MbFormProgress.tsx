import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { bounded } from '#/framework/core/values/bounded';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { Words } from '#/framework/runtime/layout/Words';

interface ProgressProps {
  type?: 'line' | 'circle';
  color?: string;
  trackColor?: string;
  /** Of the bar, and of the ring. */
  height?: number;
  size?: number;
  thickness?: number;
  /** The share as a text: beside the bar, or in the ring. */
  showProgress?: boolean;
  formatText?: (share: number) => string;
}

const percent = (share: number) => `${(share * 100).toFixed(2)}%`;

class ProgressField extends FormField<ProgressProps> {
  protected renderContent() {
    const { type = 'line', color = DefaultTheme.themeColor, trackColor = '#e6e6e6', showProgress } = this.props;
    const { height = 6, size = 40, thickness = 3, formatText = percent } = this.props;
    const share = bounded(Number(this.getShownValue()) || 0, 0, 1);
    if (type === 'line') {
      return (
        <View style={styles.line}>
          <View style={[styles.track, { height, borderRadius: height / 2, backgroundColor: trackColor }]}>
            <View style={{ width: `${share * 100}%`, height, backgroundColor: color }} />
          </View>
          {showProgress && (
            <Words size="small" quiet style={styles.text}>
              {formatText(share)}
            </Words>
          )}
        </View>
      );
    }
    const radius = (size - thickness) / 2;
    const around = 2 * Math.PI * radius;
    const ring = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: thickness };
    return (
      <View style={[styles.ring, { width: size, height: size }]}>
        <Svg width={size} height={size} style={[StyleSheet.absoluteFill, styles.fromTop]}>
          <Circle {...ring} stroke={trackColor} />
          <Circle {...ring} stroke={color} strokeDasharray={around} strokeDashoffset={around * (1 - share)} />
        </Svg>
        {showProgress && <Text style={[styles.text, { color: '#666', fontSize: size / 4.5 }]}>{formatText(share)}</Text>}
      </View>
    );
  }
}

/** How much of something is done, from 0 to 1. It takes no input. */
export const MbFormProgress = inForm(ProgressField);

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  track: { flex: 1, overflow: 'hidden' },
  text: { fontVariant: ['tabular-nums'] },
  ring: { alignItems: 'center', justifyContent: 'center', marginVertical: 6 },
  fromTop: { transform: [{ rotate: '-90deg' }] },
});
