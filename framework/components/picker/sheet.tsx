/*
 * Shows a panel in an overlay of its own and moves it with one animated value, where 0 is hidden
 * and 1 is fully up. That value drives both the dimming and the panel's offset. The slide up waits
 * until layout has reported the panel's height. Closing runs the value back to 0, then the
 * caller's function, then the removal of the overlay. The panel's content gets the closing
 * function as the argument of `draw` and through the context.
 */
import { createContext, useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';
import { keyboard } from '#/platform/keyboard';

/** Slides the panel away, and then runs the given function. */
type Close = (then?: () => void) => void;

const Around = createContext<Close>((then) => {
  SiblingModal.hide();
  then?.();
});

/** The function with which a panel closes the sheet around it or, without one, the newest view of `SiblingModal`. */
export const useClose = () => useContext(Around);

/** Slides a panel up over every screen. A tap beside it slides it away; the back button removes it at once. */
export function showSheet(draw: (close: Close) => ReactNode): Overlay {
  void keyboard.dismiss();
  const overlay = showOverlay(null);
  // The overlay opens empty and is filled afterwards, since the sheet needs the `remove` that only
  // the opened overlay has.
  overlay.update(<Sheet draw={draw} remove={overlay.remove} />);
  return overlay;
}

function Sheet({ draw, remove }: { draw: (close: Close) => ReactNode; remove: () => void }) {
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const [shown] = useState(() => new Animated.Value(0));
  // A ref changes at once, without waiting for a new drawing, so a second close in the same moment
  // is ignored and its `then` never runs.
  const isClosing = useRef(false);
  const slide = (toValue: 0 | 1) =>
    Animated.timing(shown, { toValue, duration: 200, useNativeDriver: Platform.OS !== 'web' });

  const close: Close = (then) => {
    if (isClosing.current) return;
    isClosing.current = true;
    slide(0).start(() => {
      then?.();
      remove();
    });
  };

  useBackButton(remove);

  // The dependency is a boolean, so the slide starts when the height is first known and not again
  // when the content grows. A close that came before the measuring is not undone.
  useEffect(() => {
    if (height && !isClosing.current) slide(1).start();
  }, [height > 0]);

  // With a height of 400, a value of 0.25 puts the panel 300 below its place.
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: shown }]} />
      <Mask onPress={() => close()} style={styles.place}>
        <Animated.View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.panel, { paddingBottom: bottom, opacity: height ? 1 : 0, transform: [{ translateY }] }]}
        >
          <Around value={close}>{draw(close)}</Around>
        </Animated.View>
      </Mask>
    </>
  );
}

const styles = StyleSheet.create({
  dim: { backgroundColor: '#00000030' },
  place: { justifyContent: 'flex-end' },
  panel: {
    maxHeight: '85%',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
});
