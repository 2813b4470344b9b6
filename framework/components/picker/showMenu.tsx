/*
 * Draws a list of entries in a dark box over the screen and reports the one that is tapped. The
 * opener creates an empty overlay, then fills it with the menu, which needs the overlay's
 * `remove`. Taps on an entry, taps beside the menu and the back button all end in one closing
 * function, which reports a choice if there is one, shrinks the menu and then removes the overlay.
 */
import { useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { showOverlay } from '#/framework/runtime/overlays/overlays';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

interface MenuEntry {
  title?: string;
  icon?: Partial<IconOptions>;
}

/**
 * `left` decides the side as soon as it is given, even as 0, and `right` is then ignored. Both
 * move only the arrow: the box itself stays 10 from its side of the screen.
 */
interface MenuPlace {
  /** The distance from the status bar. */
  top?: number;
  /** The place of the arrow, counted from the menu's right edge … */
  right?: number;
  /** … or from its left one. The menu then stands at the left of the screen. */
  left?: number;
}

/** A small menu under the button that opened it, at the top of the screen. */
export function showMenu<Entry extends MenuEntry>(place: MenuPlace, entries: Entry[], onTapMenu?: (entry: Entry) => void) {
  const overlay = showOverlay(null);
  // The menu knows entries only by index, so the caller gets back its own object with its full
  // type.
  const choose = (index: number) => onTapMenu?.(entries[index]);
  overlay.update(<Menu {...place} entries={entries} choose={choose} remove={overlay.remove} />);
}

interface MenuProps extends MenuPlace {
  entries: MenuEntry[];
  choose: (index: number) => void;
  remove: () => void;
}

function Menu({ top = 50, left, right = 10, entries, choose, remove }: MenuProps) {
  const insets = useSafeAreaInsets();
  // Starts at full size, so the menu appears without an animation and only its closing is
  // animated.
  const [scale] = useState(() => new Animated.Value(1));
  const isClosing = useRef(false);
  const close = (choice?: number) => {
    // A second quick tap chooses nothing more.
    if (isClosing.current) return;
    isClosing.current = true;
    // Compared with undefined because 0 is the first entry. The choice is reported before the
    // animation, while the menu is still on the screen.
    if (choice !== undefined) choose(choice);
    Animated.timing(scale, { toValue: 0.8, duration: 100, useNativeDriver: Platform.OS !== 'web' }).start(remove);
  };
  useBackButton(close);

  // Fades along with the shrinking: at a scale of 0.9 the opacity is 0.6.
  const opacity = scale.interpolate({ inputRange: [0.8, 1], outputRange: [0.2, 1] });
  return (
    <Mask onPress={() => close()}>
      <Animated.View
        accessibilityRole="menu"
        style={[styles.menu, left === undefined ? { right: 10 } : { left: 10 }, { top: insets.top + top, opacity, transform: [{ scale }] }]}
      >
        <View style={[styles.arrow, left === undefined ? { right } : { left }]} />
        {entries.map((entry, index) => (
          <PressArea
            key={index}
            accessibilityRole="menuitem"
            onPress={() => close(index)}
            style={styles.entry}
          >
            <View style={styles.icon}>{entry.icon && <Icon5 {...entry.icon} color="white" />}</View>
            <Words size="medium" color="white" numberOfLines={1} style={styles.title}>
              {entry.title}
            </Words>
          </PressArea>
        ))}
      </Animated.View>
    </Mask>
  );
}

/**
 * The arrow is an empty view whose borders form a triangle, 14 wide and 7 high. Its top of -7 sets
 * it on the upper edge of the box, so its colour has to match the box.
 */
const styles = StyleSheet.create({
  menu: { position: 'absolute', minHeight: 20, minWidth: 140, maxWidth: 200, borderRadius: 10, backgroundColor: '#5e5d5d' },
  arrow: {
    position: 'absolute',
    top: -7,
    borderLeftWidth: 7,
    borderRightWidth: 7,
    borderBottomWidth: 7,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: '#5e5d5d',
  },
  entry: { flexDirection: 'row', alignItems: 'center', height: 44, paddingLeft: 8, paddingRight: 16 },
  icon: { width: 35, alignItems: 'center' },
  title: { flexShrink: 1 },
});
