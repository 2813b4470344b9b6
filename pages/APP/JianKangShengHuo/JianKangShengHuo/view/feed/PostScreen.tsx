import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inkColor } from '#/app/colors';
import { Icon5, MbFloatLayout, PressArea } from '#/framework/components';
import { AboveKeyboard } from '#/framework/runtime/layout/SafeArea';
import { usePage } from '#/framework/runtime/page/holder';
import GoodsDetail from '#/pages/APP/ShouYe/view/ShangPinXiangQing_ZuJian';
import type { PostPage } from '../../func/onePost';
import Comments from '../JianKangShengHuo_PingLun';

export const wholeScreen = { statusBarStyle: 'light-content', useSafeArea: false } as const;

interface PostScreenProps {
  leave: () => void;
  /** A post will be there in a moment: the screen is dark already. */
  isAwaited?: boolean;
  children: ReactNode;
}

/** Around posts that fill the screen: the way back, and the layers with their comments and goods. */
export function PostScreen({ leave, isAwaited, children }: PostScreenProps) {
  const page = usePage<PostPage>();
  const { hasComments, hasGoods } = page.state;
  const { top } = useSafeAreaInsets();
  // Whatever stands there without a post looks as it does elsewhere.
  const isDark = isAwaited || page.datasets[0].data.length > 0;
  return (
    <>
      <View style={[styles.fill, isDark ? styles.dark : { paddingTop: top + 44 }]}>{children}</View>
      <PressArea accessibilityLabel="返回" onPress={leave} style={[styles.back, { top }]}>
        <Icon5 type="iconfont_dreva" name="icon-jiantou" size={24} color={isDark ? 'white' : inkColor} />
      </PressArea>
      {/* The posts behind keep their size when the keyboard comes. */}
      <AboveKeyboard pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <MbFloatLayout id="MbFloatLayout_Y5dNi92u" floatSize="70%" floatDuration={200}>
          {hasGoods && (
            <GoodsDetail id="goods" isCompon OnPress_back={() => page.MbFloatLayout_Y5dNi92u.hide()} style={styles.fill} />
          )}
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_r1MlMb3G" floatSize="60%" floatDuration={200}>
          {hasComments && (
            <Comments id="comments" OnPress_back={() => page.MbFloatLayout_r1MlMb3G.hide()} style={styles.fill} />
          )}
        </MbFloatLayout>
      </AboveKeyboard>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dark: { backgroundColor: 'black' },
  back: { position: 'absolute', left: 4, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
