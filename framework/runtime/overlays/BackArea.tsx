import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '#/framework/runtime/navigation/navigation';
import { isStrayTap } from '#/framework/runtime/navigation/strayTaps';

/** Lies over the back arrow of a busy page, so that the arrow goes on working, as the phone's back button does. */
export function BackArea({ close }: { close?: () => void }) {
  const { top } = useSafeAreaInsets();
  const press = () => {
    if (isStrayTap()) return;
    close?.();
    goBack();
  };
  return <Pressable aria-hidden focusable={false} onPress={press} style={[styles.area, { top }]} />;
}

const styles = StyleSheet.create({ area: { position: 'absolute', left: 0, width: 56, height: 44 } });
