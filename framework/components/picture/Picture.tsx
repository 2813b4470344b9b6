import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { smallerPictures } from '#/framework/core/files/attachment';
import { Image, type ImageProps } from '#/platform/Image';
import { network } from '#/platform/network';

export type PictureSource = ImageProps['source'];

interface PictureProps extends Pick<ImageProps, 'accessibilityLabel' | 'onLoad'> {
  source?: PictureSource;
  resizeMode?: keyof typeof fits;
  /** Stands there until the picture does, and when there is none. */
  placeholder?: ReactNode;
  ground?: string;
}

const fits = { stretch: 'fill', contain: 'contain', cover: 'cover', center: 'scale-down' } as const;

const addressOf = (source?: PictureSource) => (typeof source === 'object' ? source.uri : source);

/** Rows that scroll back into view show their pictures at once. */
const seen = new Set<string | number | undefined>();

/** A picture that fills the view around it. It fades in; one that cannot be had leaves the placeholder. */
export function Picture({ source, placeholder, ground = '#f3f3f3', resizeMode = 'cover', onLoad, ...rest }: PictureProps) {
  const address = addressOf(source);
  const [wasSeen] = useState(() => seen.has(address));
  const [isLoaded, setLoaded] = useState(wasSeen);
  const [failed, setFailed] = useFailure();
  const isMissing = !address || failed === address;
  return (
    <>
      {placeholder && (isMissing || !isLoaded) && (
        <View style={[styles.placeholder, { backgroundColor: ground }]}>{placeholder}</View>
      )}
      {!isMissing && (
        <Image
          {...rest}
          source={source!}
          // Its own size counts there, and it has only one.
          smaller={resizeMode === 'center' ? undefined : smallerPictures(address)}
          fit={fits[resizeMode]}
          transition={wasSeen ? 0 : 200}
          onLoad={(size) => {
            seen.add(address);
            setLoaded(true);
            onLoad?.(size);
          }}
          onError={() => setFailed(address)}
        />
      )}
    </>
  );
}

/** The address that could not be had. Without a network that says nothing: it is asked for again with one. */
function useFailure() {
  const failure = useState<string | number>();
  const [failed, setFailed] = failure;
  useEffect(() => {
    if (!failed) return;
    let wasAway = false;
    const watching = network.watch(({ isConnected }) => {
      if (isConnected && wasAway) setFailed(undefined);
      wasAway = !isConnected;
    });
    return () => watching.remove();
  }, [failed]);
  return failure;
}

const styles = StyleSheet.create({
  placeholder: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
