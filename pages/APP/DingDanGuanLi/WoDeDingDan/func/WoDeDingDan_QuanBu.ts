import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import orderList, { hearOfChange } from './orderList';
import type { Order } from './orders';

export default handlers({
  ...orderList,

  __initPage_QuanBu() {
    this.from = '全部';
  },

  /** The answer to a receipt on the order's own page comes after the member has come back. */
  callback_hZ4f2VWe() {
    this.callEventFunc('loadPageData');
  },

  /** Sent back … */
  callback_iFFw6esN() {
    hearOfChange(this);
  },

  /** … or cancelled. */
  callback_UlDt9wdO() {
    hearOfChange(this);
  },
});

/** Shows an order on the page of its state. Its head leads to the after-sales case, if there is one. */
export function openOrder(page: MbComponent, order: Order, isHead: boolean) {
  const { FNUMBER, FSTATE_AK } = order;
  const state = Number(order.Fstate);
  const go = (way: string, more = {}) => page.push(way, { data: { FNUMBER, ...more } });
  const list = { FROM: page.from, ROUTENAME: page.routeName };

  if (state === 0 || state === 5) return go('MbPushData_FRLsiWjM', { orderState: '交易关闭' });
  if (state === 1) return go('MbPushData_Z82IMvVo');
  if (state === 2 || state === 3) return go('MbPushData_hZ4f2VWe');
  if (state === 4) return go('MbPushData_WIn7fvb9', list);
  if (state === 7 && !isHead) return go('MbPushData_FRLsiWjM', { orderState: '已退款' });
  if (state === 6 && FSTATE_AK === '待寄件') return go('MbPushData_fOy8QGRD', list);
  if (state === 6 || state === 7) return go('MbPushData_wUCaB3KE');
}
