import { useState } from 'react';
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

/** The page that the developer looks at. Where a page has tabs, it is the one in the chosen tab. */
function pageOnTop(page: MbComponent | undefined = cm.getPageRef(getCurrentRoute()?.name ?? '')): MbComponent | undefined {
  const shown = page?.tabPages.find(({ isFocused }) => isFocused);
  return shown ? pageOnTop(shown) : page;
}

/** Opens the tools on the page on top, from above sheets as well. It can be dragged out of the way. */
function Handle() {
  const [isOpen, setOpen] = useState(false);
  const open = () => SiblingModal.show(<DebugPanel ref={(panel) => setOpen(!!panel)} context={pageOnTop()} />);
  return (
    <MbDraggableView y={globals.gHeight * 0.6} accessibilityLabel="调试" onPress={open}>
      {!isOpen && (
        <View style={styles.handle}>
          <Icon5 type="feather" name="command" size={16} color="white" />
        </View>
      )}
    </MbDraggableView>
  );
}

/** Lays a handle at the edge of the screen. */
export const offerTools = () => showOverlay(<Handle />, { onTop: true });

const styles = StyleSheet.create({
  handle: {
    width: 26, height: 44, alignItems: 'center', justifyContent: 'center',
    borderTopRightRadius: 12, borderBottomRightRadius: 12, backgroundColor: '#0008',
  },
});
