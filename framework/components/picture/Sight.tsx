import { useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { measurable, ScrollContext } from '#/framework/components/list/Scroll';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import type { NavigationHandle } from '#/framework/runtime/navigation/TabFocus';

/** Runs `onLeave` when the view around it is out of sight: scrolled away, or beneath another screen or tab. */
export function Sight({ navigation, onLeave }: { navigation?: NavigationHandle; onLeave: () => void }) {
  const scroll = useContext(ScrollContext);
  const place = useRef<ComponentRef<typeof View>>(null);
  const leave = useEffectEvent(onLeave);
  const isFocused = useFocus(navigation);

  useEffect(() => {
    if (navigation && !isFocused) leave();
  }, [isFocused]);

  // A layout effect stops following before the view is gone, while it can still be measured.
  useLayoutEffect(() => {
    const look = () => {
      const box = measurable(place.current);
      const length = scroll!.lengthOf(box);
      const start = scroll!.startOf(box) - scroll!.offset;
      // A view without a length has not been laid out yet.
      if (length && scroll!.length && (start + length <= 0 || start >= scroll!.length)) leave();
    };
    return scroll?.follow({ look });
  }, [scroll]);

  return <View ref={place} style={styles.place} />;
}

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
