/*
 * Offers a search in three parts: an entry to press, a field with a cancel button, and a modal
 * that puts the field above the hits. `openSearch` shows the modal through `SiblingModal`. Each
 * change of the field sets the text kept in `Search`, which calls `draw` again with the new text.
 * Cancelling hides the modal, and `draw` gets the same function for hits that lead elsewhere.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { SafeArea } from '#/framework/runtime/layout/SafeArea';
import { Words } from '#/framework/runtime/layout/Words';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

/** The entry to a search. It looks like the field that it opens. */
export const SearchEntry = ({ title = '搜索', onPress }: { title?: string; onPress: () => void }) => (
  <PressArea accessibilityLabel={title} onPress={onPress} style={styles.entry}>
    <View style={[styles.box, styles.closed]}>
      <Icon5 type="ii" name="search" size={18} color="#666" />
      <Words quiet>{title}</Words>
    </View>
  </PressArea>
);

/**
 * The field keeps no text of its own: whoever draws it holds `text` and has to store what `change`
 * brings, or typing has no effect.
 */
interface SearchFieldProps {
  text: string;
  change: (text: string) => void;
  cancel: () => void;
}

export const SearchField = ({ text, change, cancel }: SearchFieldProps) => (
  <View style={styles.field}>
    <MbTextInput
      autoFocus
      icon={{ type: 'ii', name: 'search', size: 18 }}
      placeholder="搜索"
      returnKeyType="search"
      value={text}
      onChangeText={change}
      style={styles.box}
    />
    <PressArea onPress={cancel} style={styles.cancel}>
      <Words color={JIMConfig.ccHighlightedColor}>取消</Words>
    </PressArea>
  </View>
);

/** Opens a search over the whole screen, tabs included. `draw` shows the hits for a text. A hit that is opened closes it. */
export const openSearch = (draw: (text: string, close: () => void) => ReactNode) =>
  SiblingModal.show(<Search draw={draw} />);

/**
 * `draw` is called as a plain function, not mounted as a component. Hooks used directly in it
 * would count as hooks of `Search`, so a caller that needs state should return a component.
 */
function Search({ draw }: { draw: (text: string, close: () => void) => ReactNode }) {
  const { top } = useSafeAreaInsets();
  // The first call of `draw` comes with this empty text, before anything is typed, so the caller
  // decides what an empty search shows.
  const [text, setText] = useState('');
  return (
    <View accessibilityViewIsModal role="dialog" aria-label="搜索" onStartShouldSetResponder={() => true} style={styles.screen}>
      <SafeArea>
        <View style={{ paddingTop: top }}>
          <SearchField text={text} change={setText} cancel={SiblingModal.hide} />
        </View>
        <View style={styles.hits}>{draw(text, SiblingModal.hide)}</View>
      </SafeArea>
    </View>
  );
}

/**
 * `box` serves both the entry and the real field, which keeps the two alike. `closed` is for the
 * entry only, where icon and title stand in the middle.
 */
const styles = StyleSheet.create({
  entry: { paddingHorizontal: 12, paddingVertical: 6, backgroundColor: 'white' },
  box: { flex: 1, minHeight: 40, borderRadius: 20, backgroundColor: '#f5f5f7' },
  closed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  screen: { flex: 1, backgroundColor: 'white' },
  field: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, paddingVertical: 4 },
  cancel: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  hits: { flex: 1 },
});
