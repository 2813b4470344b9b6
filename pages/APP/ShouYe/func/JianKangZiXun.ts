import type { MbPagerView } from '#/framework/components';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

/** The place of a tab. */
export type Told = { tabIndex: number };
export type NewsPage = PageWith<{ told: Told; MbPagerView_U1bK269e: MbPagerView }>;

export default handlers<NewsPage>({
  /** Shows the tab at this place. The page in one tab calls it to lead to another one. */
  chageTabIndex(index: number) {
    this.MbPagerView_U1bK269e.setPage(index);
  },
});
