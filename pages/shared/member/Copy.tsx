/*
 * A one-word button that puts `text` on the clipboard and then tells the member so.
 */
import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { PressArea, Words } from '#/framework/components';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { clipboard } from '#/platform/clipboard';

/** Puts a number on the clipboard that people will want to write elsewhere. */
export function Copy({ text }: { text: string }) {
  const copy = () => {
    clipboard.set(text);
    // Comes as soon as `set` returns; a throw there would skip it.
    MessageManager.show('复制成功！', 'success');
  };
  return (
    <PressArea accessibilityLabel={`复制${text}`} onPress={copy} style={styles.area}>
      <Words color={accentColor}>复制</Words>
    </PressArea>
  );
}

/**
 * The word keeps to the right edge, so the spare tap room lies at its left.
 */
const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
