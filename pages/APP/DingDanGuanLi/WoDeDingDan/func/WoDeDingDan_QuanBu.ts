import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import type { Order } from './orders';

/** Opens the page for the order's state. In after-sales that is the case; of a refunded order only the head leads there. */
export const openOrder = (page: MbComponent, order: Order, isHead: boolean) =>
  page[wayTo(order, isHead)].push<ToldOrder>({ FNUMBER: order.FNUMBER });

function wayTo({ Fstate, FSTATE_AK }: Order, isHead: boolean) {
  const state = Number(Fstate);
  if (state === 1) return 'MbPushData_Z82IMvVo';
  if (state === 2 || state === 3) return 'MbPushData_hZ4f2VWe';
  if (state === 4) return 'MbPushData_WIn7fvb9';
  if (state === 6 && FSTATE_AK === '待寄件') return 'MbPushData_fOy8QGRD';
  if (state === 6 || (state === 7 && isHead)) return 'MbPushData_wUCaB3KE';
  return 'MbPushData_FRLsiWjM';
}
