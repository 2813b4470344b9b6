import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';
import type { Told as ToldAfterSales } from '../../DingDanShouHou/func/DingDanShouHou';
import type { Told as ToldCancellation } from './DingDanQuXiao';
import type { Offer, Order, Way, WholeOrder } from './orders';
import type { Told as ToldTracking } from './WuLiuXiangQing';

const unit = 'DingDanGuanLi/WoDeDingDan/WoDeDingDan';

type Change = '确认收货' | '删除订单' | '取消订单';

/** Has the server change an order. A refusal ends the step, and the member has read why. */
export async function requestChange(type: Change, { FNUMBER, Fstate }: { FNUMBER: string; Fstate: string }, more = {}) {
  try {
    const reply = await callUnit(unit, 1, { orderNo: FNUMBER, state: Fstate, ...more, type });
    if (reply.success) return reply;
    refuse(reply.message);
    throw reply;
  } catch (failure) {
    // After a refusal the page shows an outdated order. After a lost answer the change may have been made.
    void changed('orders');
    throw failure;
  }
}

/** Changes an order, and tells the member that it is done. Ends when the lists have loaded anew. */
export async function change(type: Change, order: Order | WholeOrder) {
  const { message } = await requestChange(type, order);
  MessageManager.show(message, 'success');
  await changed(...affected);
}

/** The subjects that change with an order: money and coupons that it has held may be free again. */
export const affected = ['orders', 'wallet', 'coupons'] as const;

/** How far the money of a cancelled order has come: "1" is back, "0" will not come. */
export const askForRefund = (FNUMBER: string) =>
  callUnit(unit, 1, { orderNo: FNUMBER, state: '', cancelNote: '', gift: '', type: '退款状态查询' }, { FNUMBER });

/** Makes a new order of what an old one held, and opens the checkout with it. */
export async function buyAgain(page: MbComponent, { FNUMBER: number }: Order | WholeOrder, way: Way) {
  const step = () => callOnce(unit, 3, { number });
  // After a refusal the page still offers goods that have sold out.
  const { status, fnumber } = await page.whileBusy(step, '正在加载订单...').finally(() => void changed('orders'));
  if (status !== 200) return;
  return page[way].push<ToldOrder>({ FNUMBER: fnumber });
}

const open = (page: MbComponent, { FNUMBER }: Order, way: Way) => page[way].push<ToldOrder>({ FNUMBER });

const ask = (type: Change) => (page: MbComponent, order: Order) =>
  askFirst(`是否${type}?`, () => page.whileBusy(() => change(type, order)));

/** Deletes the order of a page of its own, and leads back. */
export const remove = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否删除订单?', async () => {
    await page.whileBusy(() => change('删除订单', order));
    page.goBack();
  });

/** What each button of an order in a list does. */
export const actions: Record<Offer, (page: MbComponent, order: Order, way: Way) => unknown> = {
  申请售后: (page, { FNUMBER, sqlFstate }, way) => page[way].push<ToldAfterSales>({ FNUMBER, FSTATE: sqlFstate }),
  取消订单: (page, { FNUMBER, Fstate: FSTATE, Fgift: FGIFT }, way) =>
    page[way].push<ToldCancellation>({ FNUMBER, FSTATE, FGIFT }),
  查看物流: (page, { FNUMBER }, way) => page[way].push<ToldTracking>({ FDDH: FNUMBER }),
  我已寄出: open,
  再次购买: buyAgain,
  我要评价: open,
  删除订单: ask('删除订单'),
  确认收货: ask('确认收货'),
  立即支付: open,
};
