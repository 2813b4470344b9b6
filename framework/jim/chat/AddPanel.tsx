/*
 * Shows the attachments that a chat offers as a grid of tiles, four to a row since an entry takes
 * 25% of the width. An attachment without an `isOffered` test is shown, and one with a test is
 * asked anew on each render. A tap hands the current page and the chat to the attachment's own
 * `add`, so what happens next is decided there and not in the panel.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/framework/components/button/Touchable';
import { attachments } from '#/framework/jim/chat/attachments';
import type { ChatAddress } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';

export function AddPanel({ chat }: { chat: ChatAddress }) {
  const page = usePage();
  return (
    <View style={styles.panel}>
      {attachments
        .filter(({ isOffered }) => isOffered?.() ?? true)
        .map(({ title, icon, add }) => (
          <Touchable key={title} onPress={() => add(page, chat)} style={styles.entry}>
            <View style={styles.tile}>
              <Icon5 type="ii" name={icon} size={28} color="#444" />
            </View>
            <Words size="small" quiet>
              {title}
            </Words>
          </Touchable>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, paddingHorizontal: 12, paddingTop: 20 },
  entry: { width: '25%', alignItems: 'center', gap: 6 },
  tile: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: 14, backgroundColor: 'white' },
});
