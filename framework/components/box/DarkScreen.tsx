import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { gradientStyle } from '#/framework/runtime/layout/boxStyle';
import { Failure } from '#/framework/runtime/layout/Failure';
import { goBack } from '#/framework/runtime/navigation/navigation';
import type { Awaited } from '#/framework/runtime/page/lazyScreen';

interface DarkScreenProps {
  leave?: () => void;
  /** The picture or film is on its way: the screen is dark already. */
  isAwaited?: boolean;
  /** There is no picture or film. The screen then is as light as any other, for the words that say so. */
  isEmpty?: boolean;
  children?: ReactNode;
}

/** A dark screen for pictures or films that fill it. The back arrow lies over them, and is there from the beginning. */
export function DarkScreen({ leave = goBack, isAwaited, isEmpty, children }: DarkScreenProps) {
  const { top } = useSafeAreaInsets();
  const isDark = isAwaited || !isEmpty;
  const light = { paddingTop: top + 44, backgroundColor: DefaultTheme.pageBackgroundColor };
  return (
    <View style={styles.fill}>
      <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />
      <View style={[styles.fill, isDark ? styles.dark : light]}>
        {isAwaited ? <Busy color="white" style={styles.fill} /> : children}
      </View>
      {!isAwaited && isDark && <View style={[styles.dusk, { height: top + 88 }]} />}
      <PressArea accessibilityLabel="返回" onPress={leave} style={[styles.back, { top }]}>
        <Icon5 type="iconfont_dreva" name="icon-jiantou" size={24} color={isDark ? 'white' : '#222'} />
      </PressArea>
    </View>
  );
}

/** Stands in the place of such a screen while its code is on its way. */
export const DarkPlace = ({ failure, retry }: Awaited) => (
  <DarkScreen isAwaited={!failure} isEmpty>
    <Failure text={failure} retry={retry} />
  </DarkScreen>
);

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'center' },
  dark: { backgroundColor: 'black' },
  // The arrow, and the phone's signs, can be seen on pale pictures, too.
  dusk: {
    ...gradientStyle({ colors: ['#0007', '#0000'] }), position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none',
  },
  back: { position: 'absolute', left: 4, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
