import { create } from 'qrcode';
import { createRef, useMemo, type ComponentRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { t } from '#/framework/core/i18n';
import { explainRefusal, isGranted, requestPermission } from '#/framework/function/permission';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { Control } from '#/framework/runtime/page/Control';
import { pictures } from '#/platform/pictures';
import { captureView } from '#/platform/viewShot';

interface MbQRCodeProps {
  value?: string;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A text as a QR code, which can be saved to the phone's album. */
export class MbQRCode extends Control<MbQRCodeProps, { value?: string }> {
  state = { value: '' };

  private code = createRef<ComponentRef<typeof View>>();

  /** An empty text brings back the code's own. */
  setValue(value: string) {
    this.setState({ value });
  }

  async saveQrToDisk() {
    const permission = await requestPermission('photosAddOnly');
    if (!isGranted(permission)) {
      const [refused, failed] = ['hintNoPermission', 'requestPermissionException'].map((key) => t(`Media_photo_library_${key}`));
      return explainRefusal(permission, refused!, failed!);
    }
    try {
      await pictures.saveToAlbum(await captureView(this.code));
      MessageManager.show(t('File_saveSuccess'), 'success');
    } catch {
      MessageManager.error(t('File_writeFailed'));
    }
  }

  render() {
    const { value, size = 100, color = '#000', style } = this.props;
    const frame = { width: size, height: size, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' } as const;
    return (
      <View ref={this.code} collapsable={false} accessibilityLabel="二维码" style={[frame, style]}>
        <Code text={this.state.value || value} room={size} color={color} />
      </View>
    );
  }
}

/** Squares of whole points leave no seams between them; scanners need the white that is left around. */
function Code({ text, room, color }: { text?: string; room: number; color: string }) {
  const modules = useMemo(() => modulesOf(text), [text]);
  if (!modules) return null;
  const { size, data } = modules;
  const width = Math.max(Math.floor(room / (size + 4)), 1) * size;
  const squares = Array.from(data, (isDark, at) => (isDark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : ''));
  return (
    <Svg width={width} height={width} viewBox={`0 0 ${size} ${size}`}>
      <Path d={squares.join('')} fill={color} />
    </Svg>
  );
}

function modulesOf(text?: string) {
  try {
    return text ? create(text, { errorCorrectionLevel: 'M' }).modules : undefined;
  } catch (error) {
    // Longer than any code can hold.
    console.warn(error);
    return undefined;
  }
}
