/*
 * Lets the member search for a word, either typed in the head or tapped in the list of earlier
 * ones. Both routes call the same search with the page and the word, so they behave alike. The
 * state holds what is sought, the history and whether shops may be chosen, and clearHistory and
 * seek are handed the page to act on it. Below the history, recommendations are embedded and
 * scroll along with it.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, MbScrollView, PressArea, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { SearchHead } from '#/pages/shared/layout/SearchHead';
import { open } from '#/pages/shared/server/open';
import handlers, { clearHistory, search, seek, type SearchPage } from '../func/ShangPinSouSuo';
import { SoughtChoice } from './search/SoughtChoice';
import Recommendations from './ShangPinTuiJian';

/** 商品搜索 */
export default page<SearchPage>({
  handlers,
  state: { sought: '商品', history: [] },
  pushes: {
    MbPushData_f3L54iaR: open('ShangPinSouSuoJieGuo'),
    MbPushData_XsYnMJF7: open('DianPuSouSuoJieGuo'),
  },

  // The history words use Fname as their key, so the history must not hold the same word twice. An
  // empty history shows a hint in place of the words and hides the delete button.
  render() {
    // The initial state has no offersShops, so it starts undefined and the choice between goods
    // and shops stays out of the head until it is set.
    const { sought, history, offersShops } = this.state;
    return (
      <>
        <SearchHead
          onSearch={(word) => search(this, word)}
          before={offersShops && <SoughtChoice sought={sought} onChange={(other) => seek(this, other)} />}
        />
        <MbScrollView contentContainerStyle={styles.content}>
          <View style={styles.title}>
            <Words size="medium" strong>
              搜索历史
            </Words>
            {history.length > 0 && (
              <PressArea accessibilityLabel="删除历史记录" onPress={() => clearHistory(this)} style={styles.clear}>
                <Icon5 type="qor" name="icon-shanchu" size={20} color={quietColor} />
              </PressArea>
            )}
          </View>
          <View style={styles.words}>
            {!history.length && <Words quiet>搜过的词会留在这里</Words>}
            {history.map(({ Fname }) => (
              <PressArea key={Fname} onPress={() => search(this, Fname)} style={styles.area}>
                <Words quiet numberOfLines={1} style={styles.word}>
                  {Fname}
                </Words>
              </PressArea>
            ))}
          </View>
          <Recommendations id="ShangPinTuiJian" isAutoLoadData />
        </MbScrollView>
      </>
    );
  },
});

/**
 * The title's minHeight of 52 is more than the 44 of the delete button, so the row keeps its
 * height when the history is cleared and the button goes away. The title has no right padding,
 * which lets the button's area reach the edge.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 12 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52, paddingLeft: 12 },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  words: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, paddingHorizontal: 12 },
  // The area that takes taps is larger than the word looks.
  area: { minWidth: 44, maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
  word: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 17, overflow: 'hidden', textAlign: 'center', backgroundColor: 'white' },
});
