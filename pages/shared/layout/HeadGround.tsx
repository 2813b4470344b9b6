import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { headGround } from '#/app/colors';

/** The violet behind a page's head and its first card. It stands still, or scrolls with the content below the bar. */
export function HeadGround({ scrolls }: { scrolls?: boolean }) {
  const { top } = useSafeAreaInsets();
  return <View style={[styles.ground, { top: scrolls ? -top - 44 : 0, height: top + 160 }]} />;
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', right: 0, left: 0, ...headGround },
});
