/*
 * Lays the developers' panel over the app: a row of tools, a row of commands for walking through
 * objects, and a navigation stack of debug screens. The tool buttons move that stack through
 * `navigationRef`, and its state changes come back to `turned`, which shows or hides the command
 * row. Screens are recorded by route name through refs, where `back`, `home` and `selected` find
 * them. In turn they get the panel as `parent`, to navigate and to reach the inspected page.
 */
import { CommonActions, createNavigationContainerRef, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Component, type ComponentType, type Ref } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { t } from '#/framework/core/i18n';
import { DebugInputView } from '#/framework/debug/DebugInputView';
import { DebugSetting } from '#/framework/debug/DebugSetting';
import { DebugView } from '#/framework/debug/DebugView';
import { DebugViewNet } from '#/framework/debug/DebugViewNet';
import { DebugViewNetDetail } from '#/framework/debug/DebugViewNetDetail';
import { FileExplorer } from '#/framework/debug/FileExplorer';
import { FloatingWindow } from '#/framework/debug/FloatingWindow';
import { LogConsoleView } from '#/framework/debug/LogConsoleView';
import type { IconOptions } from '#/framework/runtime/icons/Icon5';
import { GestureBar } from '#/framework/runtime/layout/SafeArea';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { BackButton } from '#/framework/runtime/overlays/useBackButton';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { hotUpdate } from '#/platform/hotUpdate';

/** What the panel's screens are given. */
export interface PanelScreenProps {
  parent: DebugPanel;
  /**
   * Carries what was passed to `navigate`: debugViewNetDetail, for one, reads the chosen log entry
   * from `params.data`.
   */
  route: { params?: any };
}

/** A screen that walks through an object takes the commands of the second row of buttons. */
interface Walk {
  back(): void;
  home(): void;
}

/**
 * The ref is loosely typed because the screens are a mix of classes, whose ref is the instance,
 * and functions, which may take no ref at all.
 */
type PanelScreen = ComponentType<PanelScreenProps & { ref?: Ref<any> }>;

/**
 * The screens that answer to `back` and `home`. Being listed here is also what makes `turned` show
 * the command row. The two arrow components pass their `ref` on to the DebugView, so that the
 * panel gets hold of the instance that has those methods.
 */
const walks: Record<string, PanelScreen> = {
  debugView: ({ parent, ref }) => <DebugView ref={ref} context={parent.getContext()} />,
  debugInputView: DebugInputView,
  debugSelectView: ({ parent, ref }) => (
    <DebugView ref={ref} context={parent.getContext()} label={t('debug_labelPath')} onSelect={(path) => parent.selected(path)} />
  ),
};

/**
 * The order counts: the navigator is given no initial route, so it starts with the first screen,
 * `debugView`. The walks must therefore stay in front.
 */
const screens: Record<string, PanelScreen> = {
  ...walks,
  fileExplorer: FileExplorer,
  debugSetting: DebugSetting,
  debugViewNet: DebugViewNet,
  debugViewNetDetail: DebugViewNetDetail,
};

/** Moves the panel's own stack of screens, which knows nothing of the app's. */
export const navigationRef = createNavigationContainerRef<Record<string, any>>();

const Stack = createNativeStackNavigator<Record<string, any>>();

interface DebugPanelProps {
  /** The page to look into. */
  context?: MbComponent;
  style?: StyleProp<ViewStyle>;
}

/** The developers' tools, across the lower part of the screen. `SiblingModal` shows them. */
export class DebugPanel extends Component<DebugPanelProps, { showToolBarCode: boolean }> {
  /**
   * True from the start because the first screen, `debugView`, is one of the walks, and
   * `onStateChange` reports changes only, not the state the stack begins with.
   */
  state = { showToolBarCode: true };

  /** The open screens that others call, by route name. */
  private readonly screens: Record<string, any> = {};

  getContext() {
    return this.props.context;
  }

  getCurrentRouteName() {
    // There is no current route until the navigation container is ready. The empty name then
    // matches no recorded screen, so commands come to nothing.
    return navigationRef.getCurrentRoute()?.name ?? '';
  }

  /**
   * The result may lack the methods or be missing altogether: function screens that ignore their
   * ref are never recorded, and React sets the entry to null when a recorded screen unmounts. That
   * is why the callers use `?.` twice, once for the screen and once for the method.
   */
  getCurrentPageRef(): Partial<Walk> | null | undefined {
    return this.screens[this.getCurrentRouteName()];
  }

  back() {
    this.getCurrentPageRef()?.back?.();
  }

  home() {
    this.getCurrentPageRef()?.home?.();
  }

  /** Goes back to the screen of that name when it is open. */
  navigate(routeName: string, params?: object) {
    // `pop` drops the screens above the one returned to. With debugView, debugInputView and
    // debugSelectView open, going to debugInputView leaves the first two, and the typed text with
    // them. Without it a second input screen could be pushed on top. A screen that is not open yet
    // is pushed with `params`.
    navigationRef.dispatch(CommonActions.navigate(routeName, params, { pop: true }));
  }

  leave() {
    // On the first screen a `goBack` would be an action that no navigator handles, so it is not
    // sent.
    if (navigationRef.canGoBack()) navigationRef.goBack();
  }

  /** Adds a picked path to the expression, and goes back to it. */
  selected(path: string) {
    // The cast relies on the input screen being open. Its own select button pushes debugSelectView
    // on top of it, and the screen beneath stays mounted, so its ref is still set. The path is
    // added before leaving, and is in the text when the input screen comes back into view.
    (this.screens.debugInputView as DebugInputView).selectKey(path);
    this.leave();
  }

  changeState() {
    SiblingModal.hide();
  }

  private openConsole() {
    // Hides the panel first, since the console lives in a floating window of its own and not in
    // the panel's stack.
    this.changeState();
    FloatingWindow.show(<LogConsoleView />, { width: 300, height: 200, right: 0, bottom: 30 });
  }

  /**
   * An arrow property, so that `this` holds when the container calls it. `state.index` points at
   * the focused route: with debugView and fileExplorer open the index is 1, fileExplorer is not in
   * `walks`, and the command row disappears.
   */
  private turned = (state?: NavigationState) => {
    if (state) this.setState({ showToolBarCode: state.routes[state.index]!.name in walks });
  };

  /**
   * The ref callbacks are new functions at each render, so React clears and sets the entries of
   * `this.screens` anew each time. Their `void` keeps them from returning the screen, as React
   * gives a meaning to what a ref callback returns. `debugView` gets no BackButton: it is the
   * first screen, where `leave` has nowhere to go.
   */
  render() {
    const button = (title: string, type: string, name: string, onPress: () => void) => (
      <DebugToolButton title={title} icon={{ type, name, color: 'blue' }} onPress={onPress} />
    );
    return (
      // Taps within the panel must not count as taps beside it, which close it.
      <View onStartShouldSetResponder={() => true} style={[styles.panel, this.props.style]}>
        <View style={styles.tools}>
          {button('返回', 'antdesign', 'left', () => this.leave())}
          <ScrollView horizontal style={styles.strip} contentContainerStyle={styles.spread}>
            {button('reload', 'antdesign', 'reload1', () => void hotUpdate.restartApp())}
            {button('Console', 'antdesign', 'codesquareo', () => this.openConsole())}
            {button('指令', 'feather', 'command', () => this.navigate('debugInputView'))}
            {button('文件', 'antdesign', 'folder1', () => this.navigate('fileExplorer'))}
            {button('设置', 'antdesign', 'setting', () => this.navigate('debugSetting'))}
            {button('网络', 'ionicon', 'ios-logo-electron', () => this.navigate('debugViewNet'))}
          </ScrollView>
          {button('关闭', 'antdesign', 'close', () => this.changeState())}
        </View>
        {this.state.showToolBarCode && (
          <View style={styles.commands}>
            <DebugToolButton isRow title="返回上层" icon={{ type: 'antdesign', name: 'arrowleft', color: 'green' }} onPress={() => this.back()} />
            <DebugToolButton isRow title="首页" icon={{ type: 'antdesign', name: 'home', color: 'green' }} onPress={() => this.home()} />
          </View>
        )}
        <View style={styles.screens}>
          <NavigationContainer ref={navigationRef} onStateChange={this.turned} documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={{ headerShown: false, animation: 'slide_from_right' }}>
              {Object.entries(screens).map(([name, Screen]) => (
                <Stack.Screen key={name} name={name}>
                  {({ route }) => (
                    <>
                      <Screen parent={this} route={route} ref={(screen: any) => void (this.screens[name] = screen)} />
                      {name !== 'debugView' && <BackButton onPress={() => this.leave()} />}
                    </>
                  )}
                </Stack.Screen>
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </View>
        <GestureBar />
      </View>
    );
  }
}

interface ToolButtonProps {
  title: string;
  icon: Partial<IconOptions>;
  /** The icon stands before the title, not above it. */
  isRow?: boolean;
  onPress: () => void;
}

/**
 * The title takes the colour of the icon. As `icon` is spread after the size, a caller can replace
 * the 18.
 */
const DebugToolButton = ({ title, icon, isRow, onPress }: ToolButtonProps) => (
  <MbButton
    type="custom"
    title={title}
    titleSize={10}
    titleStyle={{ color: icon.color }}
    icon={{ size: 18, ...icon }}
    iconLocation={isRow ? 'left' : 'top'}
    space={2}
    onPress={onPress}
    style={styles.button}
  />
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute', left: 0, bottom: 0, width: '100%', height: '80%', paddingVertical: 20,
    borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: 'white',
  },
  tools: { flexDirection: 'row', backgroundColor: '#f3f3f3' },
  strip: { flex: 1, backgroundColor: '#fafafa' },
  spread: { flexGrow: 1, justifyContent: 'space-around' },
  commands: { flexDirection: 'row', gap: 12, paddingHorizontal: 6 },
  button: { minWidth: 44, minHeight: 44, paddingHorizontal: 0 },
  screens: { flex: 1 },
});
