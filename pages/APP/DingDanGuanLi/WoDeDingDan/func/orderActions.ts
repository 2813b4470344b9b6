import { showBusy } from '#/framework/function/dialogs/toast';
import { findPage } from '#/framework/runtime/navigation/cm';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';
import { refreshMember } from '#/pages/shared/member/member';
import type { Offer, Order, WholeOrder } from './orders';

const unit = 'DingDanGuanLi/WoDeDingDan/WoDeDingDan';

type Change = '确认收货' | '删除订单' | '取消订单';

/** Asks the server to change an order. It refuses by `success` false and a `message`. */
export const requestChange = (type: Change, { FNUMBER, Fstate }: { FNUMBER: string; Fstate: string }, more = {}) =>
  callUnit(unit, 1, { orderNo: FNUMBER, state: Fstate, ...more, type });

/** The same, and the member reads what has come of it. Answers whether it is done. */
export async function change(type: Change, order: Order | WholeOrder) {
  // What fails has been in the message bar already.
  const reply = await requestChange(type, order).catch(() => undefined);
  if (reply) MessageManager.show(reply.message, reply.success ? 'success' : 'error');
  if (reply?.success) refreshMember();
  return !!reply?.success;
}

/** How far the money of a cancelled order has come: "1" is back, "0" will not come. */
export const askForRefund = (FNUMBER: string) =>
  callUnit(unit, 1, { orderNo: FNUMBER, state: '', cancelNote: '', gift: '', type: '退款状态查询' }, { FNUMBER });

/** Makes a new order of what an old one held, and opens the checkout with it. */
export async function buyAgain(page: MbComponent, { FNUMBER: number }: Order | WholeOrder, way: string) {
  const { status, fnumber } = await callOnce(unit, 3, { number }).finally(showBusy('正在加载订单...'));
  if (status === 200) return page.push(way, { data: { FNUMBER: fnumber } });
}

/** Lists of orders that are open: those on screen don't show by themselves what another page has changed. */
export function refreshOrders() {
  for (const tab of ['QuanBu', 'DaiFuKuan', 'DaiShouHuo', 'YiWanCheng', 'YiQuXiao']) {
    findPage(`WoDeDingDan_${tab}`)?.callEventFunc('loadPageData');
  }
}

const ask = (question: string, type: Change) => (page: MbComponent, order: Order) =>
  askFirst(question, () =>
    page.whileBusy(async () => {
      if (await change(type, order)) await page.callEventFunc('loadPageData').catch(() => {});
    }),
  );

/** For the pages that go back to the list when they are done. */
const returnTo = (page: MbComponent) => ({ FROM: page.from, ROUTENAME: page.routeName });

/** What each button of an order in a list does. `way` is the push node of the list's page that it takes. */
export const actions: Record<Offer, (page: MbComponent, order: Order, way: string) => unknown> = {
  申请售后: (page, { FNUMBER, sqlFstate }, way) =>
    page.push(way, { data: { FNUMBER, FDDH: FNUMBER, FSTATE: sqlFstate, ...returnTo(page) } }),
  取消订单: (page, { FNUMBER, Fstate: FSTATE, Fgift: FGIFT }, way) => page.push(way, { data: { FNUMBER, FSTATE, FGIFT } }),
  查看物流: (page, { FNUMBER }, way) => page.push(way, { data: { FDDH: FNUMBER } }),
  我已寄出: (page, { FNUMBER }, way) => page.push(way, { data: { FNUMBER, ...returnTo(page) } }),
  再次购买: buyAgain,
  我要评价: (page, { FNUMBER, FshopId }, way) => page.push(way, { data: { FNUMBER, FshopId } }),
  删除订单: ask('是否删除订单?', '删除订单'),
  确认收货: ask('是否确认收货?', '确认收货'),
  立即支付: (page, { FNUMBER }, way) => page.push(way, { data: { FNUMBER } }),
};
