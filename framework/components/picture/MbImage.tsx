import { Asset } from 'expo-asset';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { isPressable, press, type PressProps } from '#/framework/components/button/press';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbDataComponent, type DataProps } from '#/framework/components/MbDataComponent';
import { MissingPicture } from '#/framework/components/picture/MissingPicture';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { t } from '#/framework/core/i18n';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

export interface ImageSourceProps extends DataProps {
  /** Used when there is no value. It may have the same forms. */
  url?: string;
  /** A picture of the app's own, used when there is no address. */
  source?: PictureSource;
  /** The name of a smaller version that the server has of the picture. */
  thumbnail?: string | number;
  resizeMode?: 'stretch' | 'contain' | 'cover' | 'center';
}

/** The picture that a control shows: its value is an attachment value, a stored path or a web address. */
export function sourceOf(control: Pick<MbDataComponent, 'getShownValue'> & { readonly props: ImageSourceProps }) {
  const { url, source, thumbnail } = control.props;
  const value = control.getShownValue() || url;
  return value ? pictureUrl(value, thumbnail) : source;
}

interface MbImageProps extends ImageSourceProps, PressProps {
  style?: StyleProp<ImageStyle>;
  /** Whether a tap opens the picture over the whole screen. */
  tapViewer?: boolean;
  /** Whether a width or height that `style` leaves open follows the picture's. */
  largeMode?: boolean;
  /** Shown until the picture is there. */
  PlaceholderContent?: ReactNode;
  /** The colour until the picture is there, by default the theme's. */
  ground?: string;
  accessibilityLabel?: string;
}

export class MbImage extends MbDataComponent<MbImageProps, { ratio?: number }> {
  getSource() {
    return sourceOf(this);
  }

  private openViewer = () => {
    const source = this.getSource();
    const url = typeof source === 'number' ? Asset.fromModule(source).uri : typeof source === 'object' ? source.uri : source;
    if (url) SiblingModal.showImageViewer([{ url }]);
    else alert(t('common_hint'), t('MbImage_hintNoImage'));
  };

  render() {
    const { tapViewer, largeMode, style, PlaceholderContent, ground, resizeMode, accessibilityLabel } = this.props;
    const given = StyleSheet.flatten(style) as ViewStyle | undefined;
    const { width = given?.height ? undefined : '100%' } = given ?? {};
    const box = largeMode
      ? [styles.box, { aspectRatio: given?.width && given.height ? undefined : (this.state.ratio ?? 1) }, given, { width }]
      : [styles.box, given?.aspectRatio === undefined && styles.sized, given];
    const picture = (
      <Picture
        source={this.getSource()}
        resizeMode={resizeMode}
        accessibilityLabel={accessibilityLabel}
        onLoad={largeMode ? (own) => this.setState({ ratio: own.width / own.height }) : undefined}
        placeholder={PlaceholderContent}
        missing={<MissingPicture />}
        ground={ground}
      />
    );
    if (!tapViewer && !isPressable(this)) return <View style={box}>{picture}</View>;
    return (
      <PressArea
        accessibilityLabel={accessibilityLabel ?? t('common_image')}
        onPress={tapViewer ? this.openViewer : () => press(this)}
        style={box}
      >
        {picture}
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  sized: { width: 60, height: 60 },
});
