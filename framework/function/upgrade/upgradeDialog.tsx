import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';

/** Of all upgrade dialogs one is open at a time; another that comes meanwhile stays away. */
let occupied = false;

const onDimmedGround = (card: ReactNode) => (
  // It takes the taps beside the card, so that nothing beneath reacts.
  <View accessibilityViewIsModal onStartShouldSetResponder={() => true} style={styles.ground}>
    {card}
  </View>
);

export class UpgradeDialogBox {
  private overlay?: Overlay;

  open(card: ReactNode) {
    if (occupied) return;
    occupied = true;
    this.overlay = showOverlay(onDimmedGround(card));
  }

  /** Shows another card in the dialog, if it is open. */
  change(card: ReactNode) {
    this.overlay?.update(onDimmedGround(card));
  }

  close() {
    if (!this.overlay) return;
    this.overlay.remove();
    this.overlay = undefined;
    occupied = false;
  }
}

const styles = StyleSheet.create({
  ground: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
