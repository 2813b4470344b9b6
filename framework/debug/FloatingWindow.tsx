/*
 * Puts content into small framed windows that lie over the app as overlays. Showing one adds its
 * overlay to a list shared by the whole module, and hiding takes the last one off that list and
 * removes it. Each window keeps its own scale, which its two zoom buttons change.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { DraggableView } from '#/framework/components/box/DraggableView';
import { bounded } from '#/framework/core/values/bounded';
import { IconButton } from '#/framework/debug/IconButton';
import { Words } from '#/framework/runtime/layout/Words';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';

interface Frame extends ViewStyle {
  width?: number;
  height?: number;
}

/** The open windows, the newest last. */
const windows: Overlay[] = [];

/** Small windows above the whole app, which can be dragged about. They stay while the app goes on below. */
export const FloatingWindow = {
  show(content: ReactNode, frame: Frame = {}) {
    windows.push(showOverlay(<FloatingWindowFrame frame={frame}>{content}</FloatingWindowFrame>, { onTop: true }));
  },

  /** Closes the newest. */
  hide() {
    // With no window open, `pop` gives undefined and nothing happens.
    windows.pop()?.remove();
  },
};

function FloatingWindowFrame({ frame, children }: { frame: Frame; children: ReactNode }) {
  const screen = useWindowDimensions();
  // The scale in tenths, so 10 is the size asked for. Whole steps between 7 and 15 avoid the
  // rounding errors that adding 0.1 would gather.
  const [tenths, setTenths] = useState(10);
  const updateScale = (step: 1 | -1) => setTenths(bounded(tenths + step, 7, 15));
  // The default 300 by 200 at 15 tenths gives 450 by 300. On a screen 375 wide the width is then
  // cut to 365. This stands last in the window's styles, so it overrides the frame's own width and
  // height.
  const size = {
    width: Math.min(((frame.width ?? 300) * tenths) / 10, screen.width - 10),
    height: Math.min(((frame.height ?? 200) * tenths) / 10, 400),
  };
  return (
    <DraggableView boxStyle={[styles.window, frame, size]}>
      <View style={styles.bar}>
        <Words size={10} color="#333" style={styles.title}>
          Console
          <Words size={10} color="#999">
            {' [可拖动]'}
          </Words>
        </Words>
        <IconButton size={14} label="缩小" name="minuscircle" onPress={() => updateScale(-1)} />
        <IconButton size={14} label="放大" name="pluscircle" onPress={() => updateScale(1)} />
        <IconButton size={14} label="关闭" name="closecircle" onPress={FloatingWindow.hide} />
      </View>
      <View style={{ flex: 1 }}>{children}</View>
    </DraggableView>
  );
}

const styles = StyleSheet.create({
  window: {
    position: 'absolute', margin: 0, borderWidth: 1, borderColor: 'red', borderRadius: 4, overflow: 'hidden', backgroundColor: 'white',
  },
  bar: {
    flexDirection: 'row', alignItems: 'center', paddingHorizontal: 3, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#f3f3f3',
  },
  title: { flex: 1 },
});
