/*
 * Each return to the page calls countGoods on the embedded component.
 */
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  __didReturn_ShangPinFenLei() {
    return this.MbCo_cMqj0pCl.callEventFunc('countGoods');
  },
});
