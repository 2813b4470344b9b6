import { Component, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AboveGestureBar } from '#/framework/runtime/layout/AboveGestureBar';
import { Hud, type HudState } from '#/framework/runtime/overlays/hud';

interface PageRootProps {
  /** Where the phone does not make room for the keyboard itself, lift the content above it. */
  showKeyboardAvoidingView?: boolean;
  /** Ends above the phone's gesture bar. What stands at the top makes room for the status bar itself. */
  useSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of every page, with the page's HUD above everything else. */
export class PageRootView extends Component<PageRootProps> {
  hud: HudState | null = null;

  render() {
    const { showKeyboardAvoidingView = true, useSafeArea, style, children } = this.props;
    const lifts = Platform.OS === 'ios' && showKeyboardAvoidingView;
    const body = (
      <>
        {lifts ? (
          <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
            {children}
          </KeyboardAvoidingView>
        ) : (
          <View style={{ flex: 1 }}>{children}</View>
        )}
        <Hud ref={(hud) => void (this.hud = hud)} />
      </>
    );
    if (!useSafeArea) return <View style={[{ flex: 1 }, style]}>{body}</View>;
    return (
      <SafeAreaView edges={['left', 'right', 'bottom']} style={[{ flex: 1 }, style]}>
        <AboveGestureBar>{body}</AboveGestureBar>
      </SafeAreaView>
    );
  }
}
