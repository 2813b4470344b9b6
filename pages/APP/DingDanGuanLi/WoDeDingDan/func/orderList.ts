import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { reloadShown } from '#/pages/shared/server/reloadShown';

/** What the lists of orders have in common. Each has one data set. */
export default handlers({
  /** Orders go from one list to another, and by themselves. */
  __didReturn_WoDeDingDan() {
    return this.callEventFunc('loadPageData');
  },

  /** An order has changed. */
  loadPageData() {
    return reloadShown(this.datasets[0]);
  },
});

/** An order of the list has been cancelled, or goes back: whoever opened my orders hears of it, too. */
export function hearOfChange(page: MbComponent) {
  page.callEventFunc('loadPageData');
  page.hostPage?.callEventFunc('refreshPageData1');
}
