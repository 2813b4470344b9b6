/*
 * Puts a small dark menu into an overlay and hands the pressed entry back to the caller. An entry,
 * the mask and the back button all close it the same way: they set `visible` to false, and the
 * overlay goes only when `Fade` calls `onHidden`. Calling `remove` directly would cut the fade
 * short.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/PressArea';
import { Fade } from '#/framework/runtime/Fade';
import { Icon5, type IconOptions } from '#/framework/runtime/Icon5';
import { Mask } from '#/framework/runtime/Mask';
import { showOverlay } from '#/framework/runtime/overlays';
import { onBackButton } from '#/platform/backButton';

interface MenuEntry {
  title?: string;
  icon?: Partial<IconOptions>;
}

interface MenuPlace {
  /** Below the status bar. */
  top?: number;
  /** Where the arrow points, from the menu's right edge. */
  right?: number;
}

/** A small menu under the button that opened it, at the top right of the screen. */
export function showMenu<Entry extends MenuEntry>(place: MenuPlace, entries: Entry[], onTapMenu?: (entry: Entry) => void) {
  // The overlay starts out empty because the menu takes `overlay.remove` as a prop, which exists
  // only once `showOverlay` has returned.
  const overlay = showOverlay(null);
  // `Menu` knows entries only by title and icon. Going back by index gives the caller its own
  // object with its full type.
  const choose = (index: number) => onTapMenu?.(entries[index]);
  overlay.update(<Menu {...place} entries={entries} choose={choose} remove={overlay.remove} />);
}

interface MenuProps extends MenuPlace {
  entries: MenuEntry[];
  choose: (index: number) => void;
  remove: () => void;
}

/**
 * `top` is added to the safe area: an inset of 24 and the default 50 put the menu at 74. `right`
 * moves only the arrow within the menu.
 */
function Menu({ top = 50, right = 10, entries, choose, remove }: MenuProps) {
  const insets = useSafeAreaInsets();
  const [visible, setVisible] = useState(true);
  const close = () => setVisible(false);

  // Registered once for the menu's life. The first render's `close` stays valid, since it uses
  // nothing but the state setter.
  useEffect(() => {
    const listening = onBackButton(() => {
      close();
      return true;
    });
    return () => listening.remove();
  }, []);

  return (
    <Fade visible={visible} onHidden={remove} style={styles.fill}>
      <Mask onPress={close}>
        <View accessibilityRole="menu" style={[styles.menu, { top: insets.top + top }]}>
          <View style={[styles.arrow, { right }]} />
          {entries.map((entry, index) => (
            <PressArea
              key={index}
              accessibilityRole="menuitem"
              onPress={() => {
                // The choice is reported at once, without waiting for the fade to end.
                close();
                choose(index);
              }}
              style={styles.entry}
            >
              <View style={styles.icon}>{entry.icon && <Icon5 {...entry.icon} color="white" />}</View>
              <Text allowFontScaling={false} numberOfLines={1} style={styles.title}>
                {entry.title}
              </Text>
            </PressArea>
          ))}
        </View>
      </Mask>
    </Fade>
  );
}

/**
 * The arrow is a box without content: its side borders of 7 are transparent, so the bottom border
 * shows as a triangle 14 wide and 7 high.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  menu: { position: 'absolute', right: 10, minWidth: 140, maxWidth: 200, borderRadius: 10, backgroundColor: '#5e5d5d' },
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
  title: { flexShrink: 1, color: 'white', fontSize: 16 },
});
