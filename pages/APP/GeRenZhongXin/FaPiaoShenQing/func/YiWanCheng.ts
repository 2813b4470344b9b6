/*
 * Reloads the invoices when the tab is told to load again, and passes an invoice's number on when
 * it is pressed.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import { reloadShown } from '#/pages/shared/server/reloadShown';

export default handlers({
  /** The other tab has made a new invoice. */
  loadPageData() {
    return reloadShown(this.MbDataSet_OVsV7RUM);
  },

  onPress_NRHLl6QW({ data }) {
    return this.MbPushData_R2qnZLLj.push({ FNUMBER: data.FNUMBER });
  },

  onPress_rDCCdKYl() {
    return this.MbPushData_M46HghNG.push();
  },
});
