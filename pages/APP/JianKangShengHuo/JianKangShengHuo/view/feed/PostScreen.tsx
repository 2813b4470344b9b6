import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MbFloatLayout } from '#/framework/components';
import { DarkScreen } from '#/framework/components/box/DarkScreen';
import { AboveKeyboard } from '#/framework/runtime/layout/SafeArea';
import { usePage } from '#/framework/runtime/page/holder';
import GoodsDetail from '#/pages/APP/ShouYe/view/ShangPinXiangQing_ZuJian';
import type { PostPage } from '../../func/onePost';
import Comments from '../JianKangShengHuo_PingLun';

export const wholeScreen = { statusBarStyle: 'light-content', useSafeArea: false } as const;

interface PostScreenProps {
  /** The data set with the posts. */
  dataset: `MbDataSet_${string}`;
  leave: () => void;
  /** Whether the first post is still on its way. */
  isAwaited?: boolean;
  children: ReactNode;
}

/** The frame around posts that fill the screen: the way back, and the layers with their comments and goods. */
export function PostScreen({ dataset, leave, isAwaited, children }: PostScreenProps) {
  const page = usePage<PostPage>();
  const { hasComments, hasGoods } = page.state;
  return (
    <>
      <DarkScreen leave={leave} isAwaited={isAwaited} isEmpty={!page[dataset].data.length}>
        {children}
      </DarkScreen>
      {/* The posts behind keep their size when the keyboard comes. */}
      <AboveKeyboard pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <MbFloatLayout id="MbFloatLayout_Y5dNi92u" title="商品详情" floatSize="70%" floatDuration={200}>
          {hasGoods && <GoodsDetail id="goods" isCompon style={styles.fill} />}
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

const styles = StyleSheet.create({ fill: { flex: 1 } });
