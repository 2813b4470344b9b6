import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { accentColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { searchBox } from '#/pages/shared/layout/SearchHead';
import GoodsByCategory from './ErJiFenLeiLieBiaoZuJian';

/** 分类 */
export default page({
  pushes: { MbPushData_N4cKracF: { page: 'ShangPinSouSuo' } },

  render: () => (
    <>
      <Head />
      <GoodsByCategory id="MbCo_cMqj0pCl" style={styles.fill} />
    </>
  ),
});

/** The way into the search. */
const Head = () => (
  <View style={[styles.head, { paddingTop: useSafeAreaInsets().top + 6 }]}>
    <Touchable accessibilityLabel="搜索" push="MbPushData_N4cKracF" style={[searchBox, styles.search]}>
      <Words quiet numberOfLines={1} style={styles.fill}>
        请输入搜索内容
      </Words>
      <Icon5 type="iconfont_dreva" name="icon-sousuo" size={20} color={accentColor} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 8, backgroundColor: 'white' },
  search: { paddingHorizontal: 16 },
  fill: { flex: 1 },
});
