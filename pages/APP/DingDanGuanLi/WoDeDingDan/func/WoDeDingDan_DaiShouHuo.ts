import { handlers } from '#/framework/runtime/page/handlers';
import orderList, { hearOfChange } from './orderList';

export default handlers({
  ...orderList,

  __initPage_DaiShouHuo() {
    this.from = '收发货';
  },

  /** The answer to a receipt on the order's own page comes after the member has come back. */
  callback_jlTo5Ytt() {
    this.callEventFunc('loadPageData');
  },

  /** Sent back … */
  callback_jPGXDIsB() {
    hearOfChange(this);
  },

  /** … or cancelled. */
  callback_XctdNLDw() {
    hearOfChange(this);
  },
});
