import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { MapView, type MapViewProps } from '#/platform/MapView';

interface MapWithMeProps extends Omit<MapViewProps, 'style'> {
  findMe: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** A map, and on it a button that finds the user. */
export const MapWithMe = ({ findMe, style, ...map }: MapWithMeProps) => (
  <View style={style}>
    <MapView {...map} />
    <PressArea accessibilityLabel="我的位置" onPress={findMe} style={styles.me}>
      <Icon5 type="mi" name="my-location" size={22} color="#555" />
    </PressArea>
  </View>
);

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
