/*
 * Shows one pressable picture for each design and keeps the chosen one in the middle of the strip.
 * The parent owns the choice: a press only reports the index, and the frame and the scroll follow
 * once `place` comes back changed. `AwaitedThumbnails` draws three empty frames with the same
 * styles, for the time before there are designs.
 */
import { useEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { PressArea, Strip } from '#/framework/components';
import { CardPicture } from '#/pages/shared/giftCards/CardPicture';
import type { Design } from '../../func/TaoXuanLiPinKa';

interface ThumbnailsProps {
  designs: Design[];
  /** The place of the design that is shown large. The strip scrolls to it. */
  place: number;
  onPress: (place: number) => void;
}

const width = 104;
const gap = 8;

/** All designs of an occasion, side by side. */
export function Thumbnails({ designs, place, onPress }: ThumbnailsProps) {
  const strip = useRef<ComponentRef<typeof Strip>>(null);
  const room = useWindowDimensions().width - 24;
  // Puts the middle of the thumbnail in the middle of the room. With a window of 400, room is 376,
  // so place 3 gives 3 * 112 - (376 - 104) / 2 = 200. The first places give a negative x. A new
  // window width alone does not scroll.
  useEffect(() => strip.current?.scrollTo({ x: place * (width + gap) - (room - width) / 2 }), [place]);
  return (
    <Strip ref={strip} contentContainerStyle={styles.strip}>
      {designs.map(({ FNUMBER, Fname, Fimg }, index) => (
        <PressArea
          key={FNUMBER}
          accessibilityRole="radio"
          accessibilityLabel={Fname ?? ''}
          aria-checked={index === place}
          onPress={() => onPress(index)}
          style={[styles.thumbnail, index === place && styles.shown]}
        >
          <CardPicture picture={Fimg} style={styles.picture} />
        </PressArea>
      ))}
    </Strip>
  );
}

export const AwaitedThumbnails = () => (
  <View style={styles.awaited}>
    {[0, 1, 2].map((key) => (
      <View key={key} style={styles.thumbnail}>
        <CardPicture style={styles.picture} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: { gap },
  awaited: { flexDirection: 'row', gap },
  thumbnail: { width, padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: 12 },
  shown: { borderColor: accentColor },
  picture: { borderRadius: 8 },
});
