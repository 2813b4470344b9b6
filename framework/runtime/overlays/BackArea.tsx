import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tapBack } from '#/framework/runtime/navigation/navigation';

/** Over a page that is busy: the arrow in its bar works on, as the back button does. */
export function BackArea({ close }: { close?: () => void }) {
  const { top } = useSafeAreaInsets();
  const press = () => {
    close?.();
    tapBack();
  };
  return <Pressable aria-hidden focusable={false} onPress={press} style={[styles.area, { top }]} />;
}

const styles = StyleSheet.create({ area: { position: 'absolute', left: 0, width: 56, height: 44 } });
