import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { clearSearches, rememberSearch, searchHistory, type Searched, type Sought } from '#/pages/shared/goods/searchHistory';
import type { Told } from './ShangPinSouSuoJieGuo';
import type { Recommendations } from './ShangPinTuiJian';

export type SearchPage = PageWith<{
  ShangPinTuiJian?: Recommendations;
  state: {
    sought: Sought;
    history: Searched[];
    /** Whether shops can be searched, too. Nothing sets it: that search is not open to members yet. */
    offersShops?: boolean;
  };
}>;

export default handlers<SearchPage>({
  /** Reads the history anew: the pages of results add words to it, too. */
  __didShow_ShangPinSouSuo() {
    this.ShangPinTuiJian?.callEventFunc('loadSuggest');
    return seek(this, this.state.sought);
  },
});

/** Chooses whether goods or shops are searched, and shows the history of these. */
export async function seek(page: SearchPage, sought: Sought) {
  page.setState({ sought });
  page.setState({ history: await searchHistory(sought) });
}

export async function search(page: SearchPage, word: string) {
  const { sought } = page.state;
  const results = sought === '店铺' ? page.MbPushData_XsYnMJF7 : page.MbPushData_f3L54iaR;
  const opening = results.push<Told>({ param: word });
  if (word) page.setState({ history: await rememberSearch(sought, word) });
  await opening;
}

export function clearHistory(page: SearchPage) {
  askFirst('是否删除历史记录?', async () => {
    await clearSearches(page.state.sought);
    page.setState({ history: [] });
  });
}
