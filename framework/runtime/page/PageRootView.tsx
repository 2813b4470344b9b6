import { Component, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { AboveKeyboard, SafeArea } from '#/framework/runtime/layout/SafeArea';
import { Hud, type HudState } from '#/framework/runtime/overlays/hud';

interface PageRootProps {
  /** The content ends above the phone's gesture bar. What stands at the top makes room for the status bar itself. */
  useSafeArea?: boolean;
  /** With `useSafeArea`, the content also ends above the keyboard. */
  showKeyboardAvoidingView?: boolean;
  isInTab?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of every page, with the page's HUD above everything else. */
export class PageRootView extends Component<PageRootProps> {
  hud: HudState | null = null;

  render() {
    const { useSafeArea, showKeyboardAvoidingView, isInTab, style, children } = this.props;
    return (
      <View style={[{ flex: 1 }, style]}>
        {useSafeArea ? (
          <SafeArea>
            <AboveKeyboard enabled={showKeyboardAvoidingView}>{children}</AboveKeyboard>
          </SafeArea>
        ) : (
          children
        )}
        <Hud isInTab={isInTab} ref={(hud) => void (this.hud = hud)} />
      </View>
    );
  }
}
