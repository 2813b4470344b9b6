import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** What the lists of orders have in common. Each has one data set. */
export default handlers({
  /** Orders go from one list to another, and by themselves. */
  __didReturn_WoDeDingDan() {
    return this.callEventFunc('loadPageData');
  },

  /** An order has changed. All that the member has scrolled past come anew, so that he stays where he is. */
  loadPageData() {
    const [orders] = this.datasets;
    const query = orders.lastParam?.copy();
    query?.setPage(1, orders.pageIndex * orders.pageSize);
    return orders.load(query);
  },
});

/** An order of the list has been cancelled, or goes back: whoever opened my orders hears of it, too. */
export function hearOfChange(page: MbComponent) {
  page.callEventFunc('loadPageData');
  page.hostPage?.callEventFunc('refreshPageData1');
}
