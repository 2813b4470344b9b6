import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';

/** The sign of a picture that cannot be had: small on a large place, and smaller where there is little room. */
export function MissingPicture() {
  const [size, setSize] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setSize(Math.min(28, Math.round(Math.min(layout.width, layout.height) / 2)))}
      style={styles.place}
    >
      {size > 0 && <Icon5 type="ii" name="image-outline" color="#bbb" {...DefaultTheme.MbImage?.placeholder?.icon} size={size} />}
    </View>
  );
}

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' } });
