/*
 * Offers the parcels of an order as a strip of radio buttons. It keeps no choice itself: a press
 * reports the parcel's number through `follow`, and the mark moves when the page passes a new
 * `followed`.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, lineColor } from '#/app/colors';
import { PressArea, Strip, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { Card } from '#/pages/shared/layout/Card';
import type { Parcel } from '../../func/WuLiuXiangQing';

interface ParcelsProps {
  /**
   * Their order gives the labels: the parcel at index 0 is 包裹1, the next 包裹2. If the order
   * changes, so do the names the member sees.
   */
  parcels: Parcel[];
  /** The number of the parcel whose journey is shown. */
  followed?: string;
  /**
   * Called on each press, also for the parcel that is already followed.
   */
  follow: (number: string) => unknown;
}

/** The parcels of an order, of which one is followed. */
export const Parcels = ({ parcels, followed, follow }: ParcelsProps) => (
  <Card>
    <Words>您的订单被分成多个包裹发出：</Words>
    <Strip contentContainerStyle={styles.parcels}>
      {parcels.map(({ FEXPRESSNUMBER }, index) => {
        // As long as `followed` is undefined, no parcel is marked.
        const isFollowed = FEXPRESSNUMBER === followed;
        // The number serves as key and as choice, so it must be unique within the order; two equal
        // ones would both be marked.
        return (
          <PressArea
            key={FEXPRESSNUMBER}
            accessibilityRole="radio"
            aria-checked={isFollowed}
            onPress={() => follow(FEXPRESSNUMBER)}
            style={[styles.parcel, isFollowed && styles.followed]}
          >
            <View style={styles.picture}>
              <Picture source={require('#/app/resource/parcel.png')} />
            </View>
            <Words size="small" color={isFollowed ? accentColor : undefined}>{`包裹${index + 1}`}</Words>
          </PressArea>
        );
      })}
    </Strip>
  </Card>
);

/**
 * Every parcel has a border of the same width and `followed` changes only its colour, so nothing
 * shifts when the choice moves.
 */
const styles = StyleSheet.create({
  parcels: { gap: 8, paddingTop: 12 },
  parcel: {
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: lineColor,
  },
  followed: { borderColor: accentColor },
  picture: { width: 40, height: 40 },
});
