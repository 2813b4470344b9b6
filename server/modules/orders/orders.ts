import type { Call } from '#/server/core/call';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { leaveInvoice } from '#/server/modules/orders/invoices';
import { closePayments, giveBack, latestPayment, whenPaid } from '#/server/modules/paying/payments';

/**
 * What becomes of orders: 1 unpaid, 2 paid, 3 sent, 4 received, 6 in after-sales; ended by the buyer or by time 0, by
 * the platform 5, by a refund 7.
 */

export const isPaid = ({ state }: any) => [2, 3, 4, 6].includes(state);

export const isOver = ({ state }: any) => [0, 5, 7].includes(state);

/** What the buyer pays, in fen. */
export const totalOf = ({ goods_money, freight, coupon_money, points_money }: any): number =>
  goods_money + freight - coupon_money - points_money;

/** SQL: what was paid for a line's order, up to that line. In whole fen, so that the lines' shares add up to the whole. */
const paidUpTo = (line: string) => `round((select (wallet_part + online_part) * 1.0 / nullif(goods_money, 0)
  from goods_order where number = it.order_number) * (
  select coalesce(sum(unit_paid * quantity), 0) from order_line where order_number = it.order_number and rowid ${line}))`;

/** SQL: what the buyer has paid for a line, `it`, in fen. It has its share of the freight, and of what was taken off. */
export const paidForLine = `coalesce(${paidUpTo('<= it.rowid')} - ${paidUpTo('< it.rowid')}, 0)`;

/** The member's orders by their own numbers or by that of a settlement, joined by ",". */
export function ordersOf(call: Call, numbers: string): any[] {
  const orders = String(numbers).split(',').flatMap((number) => {
    const found = call.rows(
      `select * from goods_order where owner = :member and (number = :number or settlement = :number)
       order by number`, { number },
    );
    if (!found.length) throw refuse('订单不存在');
    return found;
  });
  return [...new Map(orders.map((order) => [order.number, order])).values()];
}

whenPaid('订单', (call, { number, paid_for, wallet_part }) => {
  let wallet = wallet_part;
  for (const order of ordersOf(call, paid_for)) {
    const total = totalOf(order);
    const share = Math.min(wallet, total);
    wallet -= share;
    const shares = { wallet_part: share, online_part: total - share };
    call.update('goods_order', order.guid, { state: 2, paid_at: call.now, payment: number, ...shares });
    call.run('update coupon_claim set used_at = :now where order_number = :number', order);
  }
});

/**
 * Orders that were settled together bear one freight, the highest among their goods. When the one that bears it ends,
 * the next that is unpaid takes it over, unless it is being paid already.
 */
function passFreightOn(call: Call, { settlement, freight }: any) {
  if (!settlement || !freight) return;
  const left = call.rows(
    `select it.guid, it.number, it.state, it.closes_at, max(coalesce(goods.freight, 0)) highest
     from goods_order it join order_line line on line.order_number = it.number join goods on goods.id = line.goods
     where it.settlement = :settlement and it.state not in (0, 5, 7) group by it.number order by it.number`,
    { settlement },
  );
  const next = left.find(({ number, state, closes_at }) =>
    state === 1 && closes_at > call.now && latestPayment(call, number)?.state !== 'open');
  if (next) call.update('goods_order', next.guid, { freight: Math.max(...left.map(({ highest }) => highest)) });
}

/** Everything that the order held goes back where it came from. */
function release(call: Call, order: any, state: number, more: object = {}) {
  const { guid, number, wallet_part, online_part } = order;
  const buyer = call.inNameOf(order.owner);
  buyer.update('goods_order', guid, { state, ...more });
  closePayments(buyer, number, '订单已关闭');
  passFreightOn(buyer, order);
  leaveInvoice(buyer, number, wallet_part + online_part);
  buyer.run('update coupon_claim set order_number = null, used_at = null where order_number = :number', order);
  // Goods that the buyer has and need not send back don't return to the shelf.
  buyer.run(`update goods set quantity = goods.quantity + line.quantity from order_line line
    where line.order_number = :number and line.goods = goods.id and not exists
      (select 1 from after_sales where order_number = :number and type = '货已发仅退款' and state <> '退款失败')`, order);
  if (state === 7) buyer.run(`update after_sales set state = '退款成功', refunded_at = :now
    where order_number = :number and state <> '退款失败'`, order);
  if (wallet_part) giveBack(buyer, number, wallet_part);
  const earned = buyer.row("select amount from ledger where reason = '收货' and source = :number", order);
  if (earned) buyer.insert('ledger', { reason: '退货', source: number, unit: 'point', amount: -earned.amount });
}

/**
 * Ends an order in state 0, 5 or 7. Online money has to be back first: answers whether it is still on its way. Until
 * then the order stays as it is.
 */
export function endOrder(call: Call, order: any, state: number, reason = order.cancel_reason): boolean {
  if (order.refund === 'open') return true;
  const isOnline = order.state !== 1 && order.online_part > 0;
  const more = { cancel_reason: reason };
  if (!isOnline) release(call, order, state, more);
  else call.update('goods_order', order.guid, { refund: 'open', refund_message: null, state_after: state, ...more });
  return isOnline;
}

/** What WeChat Pay or Alipay says about the money that goes back for an order. */
export function hearOfRefund(call: Call, order: any, result: string, message?: string) {
  if (result === 'refunded') release(call, order, order.state_after, { refund: 'done' });
  else if (result !== 'failed') call.update('goods_order', order.guid, { refund_message: message || '退款处理中' });
  else {
    const refund_message = message || '退款失败';
    call.update('goods_order', order.guid, { refund: 'failed', refund_message, cancel_reason: null });
  }
}

export function due(call: Call) {
  const late = call.rows('select * from goods_order where state = 1 and closes_at <= :now');
  for (const order of late) endOrder(call, order, 0, '超时未付款');
}

const orderOf = (call: Call, number: string) => {
  const order = call.row('select * from goods_order where owner = :member and number = :number', { number });
  if (!order) throw refuse('订单不存在');
  return order;
};

export const operations = {
  'WoDeDingDan 1 确认收货': page((call, { orderNo }) => {
    const order = orderOf(call, orderNo);
    if (order.state !== 4) {
      if (order.state !== 3) throw refuse('订单尚未发货或正在售后，不能确认收货');
      call.update('goods_order', order.guid, { state: 4, received_at: call.now });
      const points = Math.floor((order.wallet_part + order.online_part) / 100);
      if (points) call.insert('ledger', { reason: '收货', source: order.number, unit: 'point', amount: points });
    }
    return { message: '确认收货成功' };
  }),

  'WoDeDingDan 1 删除订单': page((call, { orderNo }) => {
    const order = orderOf(call, orderNo);
    if (order.state !== 4 && !isOver(order)) throw refuse('订单尚未结束，不能删除');
    call.update('goods_order', order.guid, { hidden: true });
    return { message: '订单已删除' };
  }),

  'WoDeDingDan 1 取消订单': page((call, { orderNo, state, cancelNote }) => {
    const order = orderOf(call, orderNo);
    if (order.state === 0) return { message: '订单已取消' };
    // An old page may still show the order as unpaid.
    if (!['', String(order.state)].includes(String(state ?? ''))) throw refuse('订单状态已更新，请刷新后再试');
    if (![1, 2].includes(order.state)) throw refuse('订单已发货或已关闭，不能取消');
    const checkstate = endOrder(call, order, 0, cancelNote);
    return { message: checkstate ? '退款处理中' : '订单已取消', checkstate };
  }),

  'WoDeDingDan 1 退款状态查询': page((call, { orderNo }) => {
    const { state, refund, refund_message } = orderOf(call, orderNo);
    if (refund === 'open') return { state: '2' };
    return isOver({ state }) ? { state: '1' } : { state: '0', message: refund_message ?? '订单没有退款' };
  }),
};

/** The shop gives the goods to the carrier, spread line by line over the parcels. */
function send(call: Call, { guid, number }: any, parcels: number) {
  call.update('goods_order', guid, { state: 3, shipped_at: call.now });
  const lines = call.rows('select guid from order_line where order_number = :number order by rowid', { number });
  for (let index = 0; index < parcels; index++) {
    const parcel = `KD${number.slice(4)}${index + 1}`;
    call.insert('parcel', { number: parcel, order_number: number, carrier: '安达速运' });
    call.insert('parcel_event', { parcel, time: call.now, text: '快件已揽收' });
    const inside = lines.filter((_, line) => line % parcels === index);
    for (const { guid } of inside) call.update('order_line', guid, { parcel });
  }
}

export const moves = {
  /** Sent by the shop (3) or cancelled by the back office (5). */
  goods_order(call: Call, { key, to, note, parcels = 1 }: any) {
    const order = call.row('select * from goods_order where number = :key', { key });
    const isOpen = order && order.refund !== 'open';
    // Until a group buy has succeeded its goods stay, and the money may go back.
    const hasGroup = !order?.group_buy || call.row("select 1 from group_buy where number = :group_buy and state = '成团'", order);
    if (isOpen && Number(to) === 3 && order.state === 2 && hasGroup) send(call.inNameOf(order.owner), order, parcels);
    else if (isOpen && Number(to) === 5 && [1, 2].includes(order.state)) endOrder(call, order, 5, note);
    else throw refuse('订单不能这样流转');
  },
};
