/*
 * Puts a search entry above the goods by category. The categories come from a page of their own
 * that is embedded here as a component, so this one adds just the header and the push to the
 * search.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { page } from '#/framework/runtime/page/MbComponent';
import { SearchEntry } from '#/pages/shared/layout/SearchHead';
import GoodsByCategory from './ErJiFenLeiLieBiaoZuJian';

/** 分类 */
export default page({
  pushes: { MbPushData_N4cKracF: { page: 'ShangPinSouSuo' } },

  // The fill style gives the embedded page all the height that Head leaves.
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
    <SearchEntry push="MbPushData_N4cKracF" />
  </View>
);

/**
 * The paddingTop is missing here because it depends on the device's inset and is added in Head.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 8, backgroundColor: 'white' },
  fill: { flex: 1 },
});
