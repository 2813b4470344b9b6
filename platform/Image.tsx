import { Image as PhoneImage } from 'expo-image';
import { Image as PlainImage, StyleSheet } from 'react-native';

export interface ImageProps {
  source: string | number | { uri?: string; headers?: Record<string, string> };
  /** Where the same picture is to be had in other widths. A browser takes the one that fits. */
  smaller?: Record<number, string>;
  fit?: 'fill' | 'contain' | 'cover' | 'scale-down';
  /** Milliseconds in which it appears once it is there. */
  transition?: number;
  /** Part of a view that is saved as a picture: it comes in a form that `captureView` can read, and does not fade in. */
  captured?: boolean;
  accessibilityLabel?: string;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}

/** A picture that fills the view around it. */
export const Image = ({ fit, smaller: _sizes, captured, transition, onLoad, ...rest }: ImageProps) =>
  captured ? (
    <PlainImage
      {...rest}
      source={typeof rest.source === 'string' ? { uri: rest.source } : rest.source}
      fadeDuration={0}
      onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.source)}
      style={[styles.filling, { objectFit: fit }]}
    />
  ) : (
    <PhoneImage
      {...rest}
      // By itself an Android phone reads a picture from its files each time, and the ground flashes.
      cachePolicy="memory-disk"
      transition={transition}
      contentFit={fit}
      onLoad={({ source }) => onLoad?.(source)}
      style={styles.filling}
    />
  );

/** Has it at hand for what will show it so wide. One that cannot be had keeps nobody waiting. */
export async function fetchPicture(address: string, _smaller: ImageProps['smaller'], _width: number): Promise<void> {
  await PhoneImage.prefetch(address).catch(() => {});
}

// By its edges alone the plain kind would keep the size that a picture of the app's own has.
const styles = StyleSheet.create({ filling: { position: 'absolute', width: '100%', height: '100%' } });
