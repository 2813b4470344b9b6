import { handlers } from '#/framework/runtime/page/handlers';

/** What the lists of orders to review have in common. Each has one data set. */
export default handlers({
  /** An order has been reviewed. */
  loadPageData() {
    return this.datasets[0].reload();
  },
});
