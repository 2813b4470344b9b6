import { Image, type ImageProps } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export type PictureSource = string | number | { uri?: string; headers?: Record<string, string> };

interface PictureProps extends Pick<ImageProps, 'resizeMode' | 'accessibilityLabel'> {
  source?: PictureSource;
  /** Tells the picture's own size. */
  onLoad?: (size: { width: number; height: number }) => void;
  /** Stands there until the picture does, and when there is none. */
  placeholder?: ReactNode;
  ground?: string;
}

const addressOf = (source?: PictureSource) => (typeof source === 'object' ? source.uri : source);

/** Rows that scroll back into view show their pictures at once. */
const seen = new Set<string | number | undefined>();

/** A picture that fills the view around it. It fades in; one that cannot be had leaves the placeholder. */
export function Picture({ source, placeholder, ground = '#f3f3f3', onLoad, ...rest }: PictureProps) {
  const address = addressOf(source);
  const [wasSeen] = useState(() => seen.has(address));
  const [isLoaded, setLoaded] = useState(wasSeen);
  const [failed, setFailed] = useState<string | number>();
  const isMissing = !address || failed === address;
  return (
    <>
      {placeholder && (isMissing || !isLoaded) && (
        <View style={[styles.placeholder, { backgroundColor: ground }]}>{placeholder}</View>
      )}
      {!isMissing && (
        <Image
          {...rest}
          source={source}
          transition={wasSeen ? 0 : 200}
          onLoad={({ source: { width, height } }) => {
            seen.add(address);
            setLoaded(true);
            onLoad?.({ width, height });
          }}
          onError={() => setFailed(address)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  placeholder: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
