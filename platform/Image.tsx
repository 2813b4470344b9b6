import { Image as PhoneImage } from 'expo-image';
import { useState } from 'react';
import { Image as PlainImage, StyleSheet, View } from 'react-native';

export interface ImageProps {
  source: string | number | { uri?: string; headers?: Record<string, string> };
  /** Addresses of the same picture in other widths, by width. A browser takes the one that fits. */
  smaller?: Record<number, string>;
  fit?: 'fill' | 'contain' | 'cover' | 'scale-down';
  /** How long the picture takes to fade in, in milliseconds. */
  transition?: number;
  /** The colour in the picture's place until it has appeared. */
  ground?: string;
  /** Part of a view that is saved as a picture: it comes in a form that `captureView` can read, and does not fade in. */
  captured?: boolean;
  accessibilityLabel?: string;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}

/** A picture that fills the view around it. */
export function Image({ fit, smaller: _sizes, captured, transition = 0, ground, onLoad, ...rest }: ImageProps) {
  const [isThere, setThere] = useState(false);
  const loaded = (size: { width: number; height: number }) => {
    if (ground) setTimeout(() => setThere(true), transition);
    onLoad?.(size);
  };
  return (
    <>
      {ground && !isThere && <View style={[styles.filling, { backgroundColor: ground }]} />}
      {captured ? (
        <PlainImage
          {...rest}
          source={typeof rest.source === 'string' ? { uri: rest.source } : rest.source}
          fadeDuration={0}
          onLoad={({ nativeEvent }) => loaded(nativeEvent.source)}
          style={[styles.filling, { objectFit: fit }]}
        />
      ) : (
        <PhoneImage
          {...rest}
          // Without this, an Android phone reads the picture from its files each time, and the ground flashes.
          cachePolicy="memory-disk"
          transition={transition}
          contentFit={fit}
          onLoad={({ source }) => loaded(source)}
          style={styles.filling}
        />
      )}
    </>
  );
}

/** Loads a picture ahead, for a view of this width. A failure keeps nobody waiting. */
export async function fetchPicture(address: string, _smaller: ImageProps['smaller'], _width: number): Promise<void> {
  await PhoneImage.prefetch(address).catch(() => {});
}

// The size is needed: placed by its edges alone, `PlainImage` keeps the size of a picture that comes with the app.
const styles = StyleSheet.create({ filling: { position: 'absolute', width: '100%', height: '100%' } });
