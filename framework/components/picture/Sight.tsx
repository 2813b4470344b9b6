import { useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { measurable, ScrollContext } from '#/framework/components/list/Scroll';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';

/** Tells when what it lies in is out of sight: scrolled away, or beneath another screen or tab. */
export function Sight({ navigation, onLeave }: { navigation?: NavigationHandle; onLeave: () => void }) {
  const scroll = useContext(ScrollContext);
  const place = useRef<ComponentRef<typeof View>>(null);
  const leave = useEffectEvent(onLeave);
  const isFocused = useFocus(navigation);

  useEffect(() => {
    if (navigation && !isFocused) leave();
  }, [isFocused]);

  // It is out of the list of followers before there is nothing left to measure.
  useLayoutEffect(() => {
    const look = () => {
      const box = measurable(place.current);
      const length = scroll!.lengthOf(box);
      const start = scroll!.startOf(box) - scroll!.offset;
      // Whatever has not been laid out yet has no length.
      if (length && scroll!.length && (start + length <= 0 || start >= scroll!.length)) leave();
    };
    return scroll?.follow({ look });
  }, [scroll]);

  return <View ref={place} style={styles.place} />;
}

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
