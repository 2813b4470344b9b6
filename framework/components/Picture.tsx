import { Image, type ImageProps } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export type PictureSource = string | number | { uri?: string; headers?: Record<string, string> };

interface PictureProps extends Pick<ImageProps, 'resizeMode' | 'accessibilityLabel'> {
  source?: PictureSource;
  /** Stands there until the picture does, and when there is none. */
  placeholder?: ReactNode;
}

const addressOf = (source?: PictureSource) => (typeof source === 'object' ? source.uri : source);

/** A picture that fills the view around it. It fades in; one that cannot be had leaves the placeholder. */
export function Picture({ source, placeholder, ...rest }: PictureProps) {
  const [isLoaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState<string | number>();
  const address = addressOf(source);
  const isMissing = !address || failed === address;
  return (
    <>
      {placeholder && (isMissing || !isLoaded) && <View style={styles.placeholder}>{placeholder}</View>}
      {!isMissing && (
        <Image
          {...rest}
          source={source}
          transition={200}
          onLoad={() => setLoaded(true)}
          onError={() => setFailed(address)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  placeholder: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f3f3f3',
  },
});
