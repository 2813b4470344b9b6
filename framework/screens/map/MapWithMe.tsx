/*
 * Shows a map with a button over its lower left corner that looks up the user's position. What it
 * finds goes to `onFound` and not to the map: the marker data changes only when the screen passes
 * a new `here` back in.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MapView, type MapViewProps } from '#/platform/MapView';
import type { Point } from '#/platform/places';
import type { Position } from '#/platform/position';

/**
 * `locationData` is left out because `here` takes its place, and `style` because it belongs to the
 * outer view.
 */
interface MapWithMeProps extends Omit<MapViewProps, 'locationData' | 'style'> {
  /** Where the user is, as far as the screen knows. */
  here?: Point;
  onFound: (here: Position) => void;
  style?: StyleProp<ViewStyle>;
}

/** A map, and on it a button that finds the user. */
export const MapWithMe = ({ here, onFound, style, ...map }: MapWithMeProps) => (
  <View style={style}>
    <MapView {...map} locationData={here} />
    <PressArea accessibilityLabel="我的位置" onPress={findMe(onFound)} style={styles.me}>
      <Icon5 type="mi" name="my-location" size={22} color="#555" />
    </PressArea>
  </View>
);

/**
 * The refusal is the second argument of `then`, so it answers for a failed lookup only, not for an
 * error in `onFound`.
 */
const findMe = (onFound: MapWithMeProps['onFound']) => () =>
  void GeolocationFunc.getCurrentPosition().then(onFound, () => refuse('未获取到位置信息'));

const styles = StyleSheet.create({
  me: {
    position: 'absolute',
    left: 12,
    bottom: 20,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'white',
  },
});
