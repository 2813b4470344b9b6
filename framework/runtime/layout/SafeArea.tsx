import { createContext, use, useEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboard } from '#/platform/keyboard';

interface Props {
  children?: ReactNode;
}

const Ground = createContext(0);

/** How far the ground of a page goes on below its safe area: a bar at its foot reaches down there. */
export const useGround = () => use(Ground);

/** Ends above the phone's gesture bar. The ground behind goes on to the edge of the screen. */
export function SafeArea({ children }: Props) {
  const { left, right, bottom } = useSafeAreaInsets();
  const ground = useGround();
  return (
    <View style={{ flex: 1, paddingLeft: left, paddingRight: right, paddingBottom: bottom }}>
      <Ground value={bottom || ground}>
        <InSafeArea>{children}</InSafeArea>
      </Ground>
    </View>
  );
}

/** Wraps what ends above the gesture bar already, so that nothing in it makes room for that bar once more. */
export function InSafeArea({ children }: Props) {
  const { top } = useSafeAreaInsets();
  return <SafeAreaInsetsContext value={{ top, left: 0, right: 0, bottom: 0 }}>{children}</SafeAreaInsetsContext>;
}

/** Lies over a page, down to the edge of the screen: what stands at its foot has a `GestureBar` below. */
export function Cover({ style, children }: Props & { style?: StyleProp<ViewStyle> }) {
  const insets = useSafeAreaInsets();
  const ground = useGround();
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { bottom: -ground }, style]}>
      <Ground value={0}>
        <SafeAreaInsetsContext value={{ ...insets, bottom: insets.bottom + ground }}>{children}</SafeAreaInsetsContext>
      </Ground>
    </View>
  );
}

/** The room that the phone's gesture bar takes. */
export const GestureBar = () => <View style={{ height: useSafeAreaInsets().bottom }} />;

/** Ends above the phone's keyboard while there is one, and so above the gesture bar as well. */
export function AboveKeyboard({ children, ...view }: ComponentProps<typeof KeyboardAvoidingView>) {
  const isCut = useKeyboard() && view.enabled !== false;
  const insets = useSafeAreaInsets();
  const ground = useGround();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill} {...view}>
      {/* Panels that lie over the rest keep to this box: they would not heed the padding around it. */}
      <View pointerEvents="box-none" style={styles.fill}>
        <Ground value={isCut ? 0 : ground}>
          <SafeAreaInsetsContext value={isCut ? { ...insets, bottom: 0 } : insets}>{children}</SafeAreaInsetsContext>
        </Ground>
      </View>
    </KeyboardAvoidingView>
  );
}

/** Whether the phone's keyboard is open. */
function useKeyboard() {
  const [isShown, setShown] = useState(keyboard.isShown);
  useEffect(() => {
    const listening = [keyboard.onShow(() => setShown(true)), keyboard.onHide(() => setShown(false))];
    return () => listening.forEach((subscription) => subscription.remove());
  }, []);
  return isShown;
}

/** In a window of its own, such as a `Modal`, the phone's edges are measured anew. */
export const InOwnWindow = ({ children }: Props) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <Ground value={0}>
      <AboveKeyboard>{children}</AboveKeyboard>
    </Ground>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
