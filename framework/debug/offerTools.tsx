import { StyleSheet, View } from 'react-native';
import { MbDraggableView } from '#/framework/components/box/MbDraggableView';
import { globals } from '#/framework/core/globals';
import { DebugPanel } from '#/framework/debug/DebugPanel';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { cm } from '#/framework/runtime/navigation/cm';
import { getCurrentRoute } from '#/framework/runtime/navigation/navigation';
import { showOverlay } from '#/framework/runtime/overlays/overlays';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** The page that the developer looks at: under tabs that of the chosen one. */
function pageOnTop(page: MbComponent | undefined = cm.getPageRef(getCurrentRoute()?.name ?? '')): MbComponent | undefined {
  const shown = page?.tabPages.find(({ isFocused }) => isFocused);
  return shown ? pageOnTop(shown) : page;
}

const open = () => SiblingModal.show(<DebugPanel context={pageOnTop()} />);

/** Lays a button over the app that opens the developers' tools. It can be dragged out of the way. */
export const offerTools = () =>
  showOverlay(
    <MbDraggableView isEdging y={globals.gHeight * 0.6} accessibilityLabel="调试" onPress={open}>
      <View style={styles.button}>
        <Icon5 type="feather" name="command" size={20} color="white" />
      </View>
    </MbDraggableView>,
  );

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: '#0008' },
});
