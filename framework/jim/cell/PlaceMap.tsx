import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { Icon5 } from '#/framework/runtime/icons/Icon5';

const streets = 'M-5 62 L90 40 L245 58 M60 -5 L78 95 M150 -5 L138 50 L160 95 M200 -5 L196 95 M-5 18 L245 12';

/** A drawing of streets with a pin, the same for every place. A tap on the message opens the real map. */
export const PlaceMap = () => (
  <View style={styles.map}>
    <Svg width="100%" height="100%" viewBox="0 0 240 90" preserveAspectRatio="xMidYMid slice">
      <Rect width={240} height={90} fill="#eef0ec" />
      <Path d="M82 20 L134 17 L130 44 L86 38 Z M4 66 L66 54 L70 90 L4 90 Z" fill="#cfe6c3" />
      <Path d="M-5 84 C60 96 120 60 245 78 L245 95 L-5 95 Z" fill="#bcdcf2" />
      <Path d={streets} fill="none" stroke="white" strokeWidth={6} />
    </Svg>
    <View style={styles.pin}>
      <Icon5 type="ii" name="location" size={30} color="#e5534b" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  map: { height: 90 },
  // The pin's point stands in the middle of the map.
  pin: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', paddingBottom: 26 },
});
