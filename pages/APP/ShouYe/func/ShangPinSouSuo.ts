import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { clearSearches, rememberSearch, searchHistory, type Sought } from '#/pages/shared/goods/searchHistory';

export default handlers({
  /** The pages of results remember words, too. */
  __didShow_ShangPinSouSuo() {
    this.ShangPinTuiJian?.callEventFunc('loadSuggest');
    return seek(this, this.state.sought ?? '商品');
  },
});

/** Goods, or shops: each have their history. */
export async function seek(page: MbComponent, sought: Sought) {
  page.setState({ sought });
  page.setState({ history: await searchHistory(sought) });
}

export async function search(page: MbComponent, word: string) {
  const { sought } = page.state;
  const results = sought === '店铺' ? page.MbPushData_XsYnMJF7 : page.MbPushData_f3L54iaR;
  const opening = results.push({ param: word });
  if (word) page.setState({ history: await rememberSearch(sought, word) });
  await opening;
}

export function clearHistory(page: MbComponent) {
  askFirst('是否删除历史记录?', async () => {
    await clearSearches(page.state.sought);
    page.setState({ history: [] });
  });
}
