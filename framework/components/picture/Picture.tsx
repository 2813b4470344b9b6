import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MissingPicture } from '#/framework/components/picture/MissingPicture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { smallerPictures } from '#/framework/core/files/attachment';
import { Image, type ImageProps } from '#/platform/Image';
import { network } from '#/platform/network';

export type PictureSource = ImageProps['source'];

interface PictureProps extends Pick<ImageProps, 'accessibilityLabel' | 'captured' | 'onLoad'> {
  source?: PictureSource;
  resizeMode?: keyof typeof fits;
  /** Shown until the picture is there, and when there is none. */
  placeholder?: ReactNode;
  /** Shown only when there is no picture: by default a sign, if it was asked for in vain, has a ground and is not the app's own. */
  missing?: ReactNode;
  /** The colour until the picture is there, by default the theme's. The app's own pictures need none. */
  ground?: string;
}

const fits = { stretch: 'fill', contain: 'contain', cover: 'cover', center: 'scale-down' } as const;

const addressOf = (source?: PictureSource) => (typeof source === 'object' ? source.uri : source);

/** Pictures that were shown before. They come without fading, as in rows that scroll back into view. */
const seen = new Set<string | number | undefined>();

/** A picture that fills the view around it, and fades in. If it cannot be had, its placeholder stays. */
export function Picture({ source, placeholder, missing, ground, resizeMode = 'cover', onLoad, ...rest }: PictureProps) {
  const address = addressOf(source);
  const [transition] = useState(() => (seen.has(address) ? 0 : 200));
  const [isThere, setThere] = useState(false);
  const [failed, setFailed] = useFailure();
  const hasFailed = !!address && failed === address;
  const isMissing = !address || hasFailed;
  const isOwn = !!source && typeof source !== 'string';
  const colour = ground || (isOwn ? undefined : DefaultTheme.Picture?.backgroundColor);
  const sign = missing === undefined && hasFailed && !isOwn && ground !== 'transparent' ? <MissingPicture /> : missing;
  const standIn = isMissing ? (placeholder ?? sign) : !isThere && placeholder;
  return (
    <>
      {(isMissing || standIn) && <View style={[styles.ground, { backgroundColor: colour }]}>{standIn}</View>}
      {!isMissing && (
        <Image
          {...rest}
          source={source!}
          // With 'center' the picture is shown in its own size, so there is no smaller version to choose.
          smaller={resizeMode === 'center' ? undefined : smallerPictures(address)}
          fit={fits[resizeMode]}
          transition={transition}
          ground={placeholder ? undefined : colour}
          onLoad={(size) => {
            seen.add(address);
            // The placeholder shines through until the picture has faded in.
            if (placeholder) setTimeout(() => setThere(true), transition);
            onLoad?.(size);
          }}
          onError={() => setFailed(address)}
        />
      )}
    </>
  );
}

/** The address that has failed. A failure without a network does not count: the picture loads again when there is one. */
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
  ground: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
