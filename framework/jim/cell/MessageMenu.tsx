/*
 * Shows a dark menu beside a message that was held, with the entries that its kind and its file
 * allow. The menu's size is worked out from the number of entries and the letter size before
 * anything is drawn, because the place beside the bubble depends on it. A chosen entry closes the
 * menu and then calls the action of the same name.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import type { MessageActions } from '#/framework/jim/cell/actions';
import { menuPlace } from '#/framework/jim/cell/measures';
import { hasFile } from '#/framework/jim/cell/signs';
import { uses } from '#/framework/jim/kinds';
import type { JIMMessage } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

interface Entry {
  title: string;
  icon: string;
  /**
   * Each step is also the name of a method in the message actions and a word in the lists of
   * `uses`, so a new one has to be known in all three places.
   */
  step: 'copy' | 'forward' | 'delete';
}

const entries: Entry[] = [
  { title: '复制', icon: 'copy-outline', step: 'copy' },
  { title: '转发', icon: 'arrow-redo-outline', step: 'forward' },
  { title: '删除', icon: 'trash-outline', step: 'delete' },
];

/** A message whose file has not come yet can only be deleted. */
function entriesFor(message: JIMMessage) {
  // A kind without a list of its own can be forwarded but not copied, which makes two entries
  // together with the deletion.
  const offered = hasFile(message) ? (uses[message.msgType] ?? ['forward']) : [];
  // Filtering the fixed list keeps the entries in the same order for every kind.
  return entries.filter(({ step }) => step === 'delete' || offered.includes(step));
}

type Frame = Parameters<typeof menuPlace>[0];

/** Shows the menu of a message beside its bubble, which lies in this frame. */
export const showMessageMenu = (message: JIMMessage, bubble: Frame, actions: MessageActions) =>
  SiblingModal.show(<MessageMenu message={message} bubble={bubble} actions={actions} />, { backgroundColor: 'transparent' });

function MessageMenu({ message, bubble, actions }: { message: JIMMessage; bubble: Frame; actions: MessageActions }) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const offered = entriesFor(message);
  const letter = DefaultTheme.grown(13);
  // Each title has two characters, so an entry is two letters and 32 of room wide. With a letter
  // of 13, three entries take 3 × 58 = 174 by 70.
  const size = { width: offered.length * (2 * letter + 32), height: 2 * letter + 44 };
  // The menu has to stay clear of the insets. In a window 800 high with insets of 50 and 34, it
  // may lie in the 716 below 50.
  const place = menuPlace(bubble, size, { x: 0, y: top, width, height: height - top - bottom });
  const choose = (step: Entry['step']) => {
    // The menu goes first, so that this call can't close something that the action itself shows.
    SiblingModal.hide();
    actions[step](message);
  };
  return (
    <View accessibilityRole="menu" style={[styles.menu, size, { left: place.left, top: place.top }]}>
      {place.side && <View style={[styles.arrow, place.side === 'above' ? styles.down : styles.up, { left: place.arrow - 6 }]} />}
      {offered.map(({ title, icon, step }) => (
        <PressArea key={step} accessibilityRole="menuitem" onPress={() => choose(step)} style={styles.entry}>
          <Icon5 type="ii" name={icon} size={22} color="white" />
          <Words size={13} color="white">
            {title}
          </Words>
        </PressArea>
      ))}
    </View>
  );
}

const ground = '#4b4b4e';

/**
 * The arrow is a box without content whose clear side borders leave a triangle, 12 wide and 6
 * high. It hangs 6 outside the menu and points down when the menu is above the bubble.
 */
const styles = StyleSheet.create({
  menu: { position: 'absolute', flexDirection: 'row', borderRadius: 10, backgroundColor: ground },
  entry: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  arrow: { position: 'absolute', borderLeftWidth: 6, borderRightWidth: 6, borderLeftColor: 'transparent', borderRightColor: 'transparent' },
  down: { bottom: -6, borderTopWidth: 6, borderTopColor: ground },
  up: { top: -6, borderBottomWidth: 6, borderBottomColor: ground },
});
