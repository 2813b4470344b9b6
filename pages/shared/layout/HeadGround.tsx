import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { headGround } from '#/app/colors';

/** Lies behind a page's head and its first card, which moves over it. */
export const HeadGround = () => <View style={[styles.ground, { height: useSafeAreaInsets().top + 160 }]} />;

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, right: 0, left: 0, ...headGround },
});
