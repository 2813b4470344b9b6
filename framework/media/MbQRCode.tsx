import { create } from 'qrcode';
import { createRef, useId, useMemo, type ComponentRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { saveView } from '#/framework/function/files/saveView';
import { Control } from '#/framework/runtime/page/Control';

interface CodeLook {
  color?: string;
  /** A gradient from corner to corner takes the place of the one colour. */
  enableLinearGradient?: boolean;
  linearGradient?: string[];
  /** A picture in the middle of the code, on a ground of its own. */
  logo?: PictureSource;
  logoSize?: number;
  logoBackgroundColor?: string;
}

interface MbQRCodeProps extends CodeLook {
  value?: string;
  size?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A text as a QR code, which can be saved to the phone's album. */
export class MbQRCode extends Control<MbQRCodeProps, { value?: string }> {
  state = { value: '' };

  private code = createRef<ComponentRef<typeof View>>();

  /** Shows another text. An empty one brings back the control's own `value`. */
  setValue(value: string) {
    this.setState({ value });
  }

  saveQrToDisk() {
    return saveView(this.code);
  }

  render() {
    const { value, size = 100, backgroundColor = 'white', style, ...look } = this.props;
    const frame = [styles.middle, { width: size, height: size, backgroundColor }, style];
    return (
      <View ref={this.code} collapsable={false} role="img" accessibilityLabel="二维码" style={frame}>
        <Code {...look} text={this.state.value || value} room={size} />
      </View>
    );
  }
}

/** Squares of whole points leave no seams between them; scanners need the white that is left around. */
function Code({ text, room, color = '#000', logo, ...look }: CodeLook & { text?: string; room: number }) {
  const { enableLinearGradient, linearGradient = [], logoSize = room / 5, logoBackgroundColor = 'white' } = look;
  const modules = useMemo(() => modulesOf(text, !!logo), [text, !logo]);
  const gradient = useId().replace(/\W/g, '');
  if (!modules) return null;
  const { size, data } = modules;
  const width = Math.max(Math.floor(room / (size + 4)), 1) * size;
  const squares = Array.from(data, (isDark, at) => (isDark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : ''));
  const isGradual = enableLinearGradient && linearGradient.length > 1;
  return (
    <>
      <Svg width={width} height={width} viewBox={`0 0 ${size} ${size}`}>
        {isGradual && (
          <Defs>
            <LinearGradient id={gradient} gradientUnits="userSpaceOnUse" x1={0} y1={0} x2={size} y2={size}>
              {linearGradient.map((shade, index) => (
                <Stop key={index} offset={index / (linearGradient.length - 1)} stopColor={shade} />
              ))}
            </LinearGradient>
          </Defs>
        )}
        <Path d={squares.join('')} fill={isGradual ? `url(#${gradient})` : color} />
      </Svg>
      {!!logo && (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <View style={[styles.logo, { width: logoSize, height: logoSize, backgroundColor: logoBackgroundColor }]}>
            <View style={styles.picture}>
              <Picture captured source={logo} resizeMode="contain" ground="transparent" />
            </View>
          </View>
        </View>
      )}
    </>
  );
}

/** The squares of the code. With a picture on it the code repeats more of its text, so that the visible rest is enough. */
function modulesOf(text?: string, isCovered = false) {
  try {
    return text ? create(text, { errorCorrectionLevel: isCovered ? 'H' : 'M' }).modules : undefined;
  } catch (error) {
    // The text is longer than any code can hold.
    console.warn(error);
    return undefined;
  }
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  logo: { padding: 3, borderRadius: 6 },
  picture: { flex: 1 },
});
