/*
 * Shows and removes a loading overlay with a spinner and, if given, a title. The overlay's handle
 * is kept at module level, so any caller can end it, whoever began it.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays';

/** There is one at a time: the next takes its place. */
let shown: Overlay | undefined;

/** Covers the screen until `hideLoading`. */
export function showLoading({ title = '' }: { title?: string }) {
  // Without this the earlier handle would be overwritten, and its overlay could no longer be
  // removed from here.
  hideLoading();
  shown = showOverlay(
    <View accessibilityLiveRegion="polite" style={styles.screen}>
      <View style={styles.box}>
        <ActivityIndicator size="large" color="white" />
        {!!title && <Text style={styles.title}>{title}</Text>}
      </View>
    </View>,
  );
}

export function hideLoading() {
  // With nothing shown this does nothing, so an extra call does no harm.
  shown?.remove();
  shown = undefined;
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: {
    minWidth: 120,
    minHeight: 120,
    maxWidth: '60%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 10,
    backgroundColor: 'rgba(17,17,17,0.75)',
  },
  title: { color: 'white', fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
