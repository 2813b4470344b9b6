import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { PressArea, Words } from '#/framework/components';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { clipboard } from '#/platform/clipboard';

/** Puts a text on the clipboard, and says so. */
export async function copy(text: string) {
  await clipboard.set(text);
  MessageManager.show('复制成功！', 'success');
}

/** The button behind a number that copies it. */
export const Copy = ({ text }: { text: string }) => (
  <PressArea accessibilityLabel={`复制${text}`} onPress={() => copy(text)} style={styles.area}>
    <Words color={accentColor}>复制</Words>
  </PressArea>
);

const styles = StyleSheet.create({
  area: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
