import { Component, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Hud, type HudState } from '#/framework/runtime/hud';

interface PageRootProps {
  /** Where the phone does not make room for the keyboard itself, lift the content above it. */
  showKeyboardAvoidingView?: boolean;
  useSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of every page, with the page's HUD above everything else. */
export class PageRootView extends Component<PageRootProps> {
  hud: HudState | null = null;

  render() {
    const { showKeyboardAvoidingView = true, useSafeArea, style, children } = this.props;
    const Frame = useSafeArea ? SafeAreaView : View;
    const lifts = Platform.OS === 'ios' && showKeyboardAvoidingView;
    return (
      <Frame style={[{ flex: 1 }, style]}>
        {lifts ? (
          <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
            {children}
          </KeyboardAvoidingView>
        ) : (
          <View style={{ flex: 1 }}>{children}</View>
        )}
        <Hud ref={(hud) => void (this.hud = hud)} />
      </Frame>
    );
  }
}
