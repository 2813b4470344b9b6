import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** An order in one of the lists has changed: who opened this page may show figures of it. */
  refreshPageData1() {
    this.pushDataCallback();
  },
});
