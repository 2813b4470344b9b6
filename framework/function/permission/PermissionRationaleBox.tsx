import { StyleSheet, View } from 'react-native';
import { globals } from '#/framework/core/globals';
import { Words } from '#/framework/runtime/layout/Words';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';

/** The titles of the open boxes. */
const open: string[] = [];

const forget = (title: string) => {
  const position = open.lastIndexOf(title);
  if (position >= 0) open.splice(position, 1);
};

/** Tells what a permission is for while the phone asks for it. */
export const PermissionRationaleBox = {
  show(title: string, message: string) {
    open.push(title);
    // A tap closes the box as well: then `hide` must not close what lies beneath.
    SiblingModal.show(
      <View style={[styles.band, { paddingTop: 18 + globals.systemInfo.statusBarHeight }]}>
        <Words size="medium" strong style={styles.title}>
          {title}
        </Words>
        <Words quiet style={styles.message}>
          {message}
        </Words>
      </View>,
      undefined,
      () => forget(title),
    );
  },

  hide() {
    if (open.pop() !== undefined) SiblingModal.hide();
  },
};

const styles = StyleSheet.create({
  band: { width: '100%', paddingBottom: 18, paddingHorizontal: 24, gap: 6, backgroundColor: 'white' },
  title: { textAlign: 'center' },
  message: { textAlign: 'center' },
});
