import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { globals } from '#/framework/core/globals';
import { Fade } from '#/framework/runtime/layout/Fade';
import { AboveKeyboard } from '#/framework/runtime/layout/SafeArea';
import { noteTouch } from '#/framework/runtime/navigation/strayTaps';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { layers, showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { PictureViewer, type Picture } from '#/framework/runtime/overlays/PictureViewer';
import { useStore } from '#/framework/runtime/overlays/store';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';
import { keyboard } from '#/platform/keyboard';

/** A browser tells its edges later: the app does not wait for them. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: globals.gWidth, height: globals.gHeight },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Holds the whole app, and above it whatever `showOverlay` has laid there. */
export function OverlayHost({ children }: { children?: ReactNode }) {
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <View onStartShouldSetResponderCapture={noteTouch} style={{ flex: 1 }}>
        {children}
        {useStore(layers).map(({ key, content }) => (
          <AboveKeyboard key={key} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
            {content}
          </AboveKeyboard>
        ))}
      </View>
    </SafeAreaProvider>
  );
}

/** The overlays opened here and not yet closed, the newest last. */
const stack: Overlay[] = [];

function open(draw: (close: () => void) => ReactNode) {
  const overlay = showOverlay(null);
  stack.push(overlay);
  overlay.update(
    draw(() => {
      const position = stack.indexOf(overlay);
      if (position >= 0) stack.splice(position, 1);
      overlay.remove();
    }),
  );
}

/** Views over every screen, one upon another, each on a dimmed ground. They stay while the screens below change. */
export const SiblingModal = {
  /** A tap beside the content closes it, and then `onClose` runs. `style` places the content and changes the ground. */
  show(content: ReactNode, style?: StyleProp<ViewStyle>, onClose?: () => void) {
    open((close) => (
      <Dimmed
        style={style}
        leave={() => {
          close();
          onClose?.();
        }}
      >
        {content}
      </Dimmed>
    ));
  },

  /** Closes the newest. */
  hide() {
    stack.pop()?.remove();
  },

  /** `onHold` gets the number of a picture on which a finger has stayed. */
  showImageViewer(pictures: Picture[], index = 0, onClose?: () => void, onHold?: (index: number) => void) {
    void keyboard.dismiss();
    open((close) => (
      <FadingViewer
        pictures={pictures}
        index={index}
        onHold={onHold}
        onHidden={() => {
          close();
          onClose?.();
        }}
      />
    ));
  },
};

function Dimmed({ leave, style, children }: { leave: () => void; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  useBackButton(leave);
  return (
    <Mask onPress={leave} style={[{ backgroundColor: '#00000030' }, style]}>
      {children}
    </Mask>
  );
}

type FadingViewerProps = Omit<ComponentProps<typeof PictureViewer>, 'close'> & { onHidden: () => void };

function FadingViewer({ onHidden, ...pictures }: FadingViewerProps) {
  const [visible, setVisible] = useState(true);
  const close = () => setVisible(false);
  useBackButton(close);
  return (
    <Fade visible={visible} onHidden={onHidden} style={{ flex: 1 }}>
      <PictureViewer {...pictures} close={close} />
    </Fade>
  );
}
