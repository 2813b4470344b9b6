/*
 * Writes the orders of the everyday member and of other customers, in the states that order pages
 * and after-sales show. Table rows go through `place` into `buy`, which prices and settles each
 * order. Where a case follows, `openCase` reads the order back, and `refund` then returns the
 * money if the story ends that way. The days count backwards from now, so a later step has a
 * smaller number. Wallet payments depend on money that was paid in before them.
 */
import { later } from '#/server/core/clock';
import { payIn } from '#/server/sample/members';
import { buy, refund, type Purchase } from '#/server/sample/purchases';
import type { Scribe } from '#/server/sample/scribe';

/**
 * `special` is laid over the purchase last, so it can set the way of paying, the parcels or
 * further order columns.
 */
type Row = [days: number, time: string, goods: string, state: number, special?: Partial<Purchase>];

/** The everyday member's orders, oldest first, but for those received and those in after-sales. */
const own: Row[] = [
  [26, '21:14', 'SP1108 SP1110', 0, { more: { cancel_reason: '不想要了' } }],
  [20, '20:40', 'SP1109', 5, { more: { cancel_reason: '仓库漏货，无法发出' } }],
  [18, '08:31', 'SP3402', 0, { giftSpan: 999, more: { cancel_reason: '地址填错了' } }],
  [5, '10:12', 'SP1102 SP1116 SP1117 SP3113 SP3110', 3, { parcels: 2, way: '支付宝', more: { remark: '放门口鞋柜上就好' } }],
  [4, '13:25', 'SP1107', 3],
  [3, '09:48', 'SP3103', 3, { parcels: 0 }],
  [3, '20:05', 'SP2110 SP2111', 2, { way: '余额和微信' }],
  [2, '09:05', 'SP1114*3 SP1208 SP3112 SP3108*2', 2, { way: '余额' }],
];

/** A received order whose three lines wait for their reviews. Those with reviews are in `reviews.ts`. */
const toReview: Row = [8, '19:22', 'SP1103 SP3104 SP1206', 4];

/** One after-sales case for each open state. */
const cases: [days: number, goods: string, stateBefore: number, state: string, reason: string, text: string][] = [
  [3, 'SP2108', 2, '退款中', '拍错了', '想换成软胶囊，先退掉重新拍。'],
  [13, 'SP3104', 4, '待审核', '与描述不符', '收到的颗粒偏小，照片发给您看看。'],
  [16, 'SP2113', 4, '待寄件', '不想要了', '家里已经有一罐，没拆封。'],
  [17, 'SP3107', 4, '待收件', '包装破损', '罐口压变形了，密封不好。'],
  [19, 'SP3101', 4, '寄件中', '与描述不符', '少了两袋，一起退回去。'],
];

/** Other customers of the same shops, so that their owner sees every state. */
const others: [owner: string, ...Row][] = [
  ['u3', 52, '10:30', 'SP1103*2 SP1111', 4, { way: '余额' }],
  ['u4', 44, '11:05', 'SP1129 SP1126', 4, { way: '余额' }],
  ['u2', 41, '09:10', 'SP3201', 4],
  ['u2', 36, '12:44', 'SP2101', 5, { more: { cancel_reason: '收货地址无法配送' } }],
  ['u3', 31, '15:20', 'SP1108', 0, { more: { cancel_reason: '重复下单' } }],
  ['u8', 12, '18:20', 'SP3209 SP3203 SP3210 SP3204', 4, { way: '余额和微信' }],
  ['u2', 6, '21:02', 'SP3402*10 SP3401*6 SP3101*2', 3, { way: '余额和微信', parcels: 2, more: { remark: '婚礼伴手礼，请包结实些' } }],
  ['u4', 5, '07:55', 'SP1203 SP1204', 3, { way: '余额' }],
];

/** Twenty different goods of one shop, and nothing else there on that day. */
const yesterday: [owner: string, time: string, goods: string, state: number][] = [
  ['u2', '09:12', 'SP1101 SP1102 SP1105', 2],
  ['u3', '10:05', 'SP1201 SP1203 SP1208*2', 3],
  ['u4', '11:30', 'SP2101 SP2102 SP2112', 2],
  ['u2', '14:20', 'SP3101 SP3104 SP3105 SP3106', 3],
  ['u3', '15:45', 'SP2110 SP2113', 2],
  ['u4', '16:10', 'SP1112 SP1113 SP1114*3', 2],
  ['u4', '20:30', 'SP3109 SP3111 SP3101', 2],
];

/** The shop's judgement of a case and what follows, each an hour or more after the last. */
function openCase(scribe: Scribe, order: string, days: number, state: string, reason: string, text: string, more = {}) {
  const time = scribe.at(days, '14:30');
  const { owner, state_before, written, wallet_part, online_part } = scribe.hand(null).row(
    'select * from goods_order where number = :order', { order },
  );
  // Goods come back only if the order had been received before the case.
  const isReturn = state_before === 4;
  // State 3 means shipped but not received; what remains is an order not yet sent.
  const type = isReturn ? '退货退款' : state_before === 3 ? '货已发仅退款' : '货未发仅退款';
  // Asks for all that was paid, which includes freight and already lacks the coupon.
  const amount = wallet_part + online_part;
  const counter = { return_address: '上海市静安区南京西路 1266 号一层', return_consignee: '康源售后', return_phone: '13800138005' };
  // A return still waiting for judgement, or refused, gets no return address.
  const agreed = isReturn && !['待审核', '退款失败'].includes(state);
  // Of the agreed returns, only 待寄件 has no return parcel yet.
  const sentBack = agreed && state !== '待寄件';
  // A case applied for at 14:30 is judged at 17:30 and its parcel leaves at 10:30 the next day.
  // `more` comes last, so a caller can add a refusal or the dates of the refund.
  scribe.write('after_sales', owner, time, {
    order_number: order, state, type, reason, text, asked: amount, granted: amount, hidden: false,
    proofs: isReturn ? scribe.files('proofs/parcel') : null, ordered_at: written, applied_at: time,
    ...(isReturn ? { return_asked_at: time } : { refund_asked_at: state_before === 3 ? time : null }),
    ...(agreed && { return_judged_at: later(time, 3 * 3600), ...counter }),
    ...(sentBack && { returned_at: later(time, 20 * 3600), return_parcel: `TH${order.slice(4)}` }),
    ...more,
  });
}

export function addOrders(scribe: Scribe) {
  // Turns a table row into a purchase and answers the order number.
  const place = (owner: string, [days, time, goods, state, special]: Row) =>
    buy(scribe, { owner, time: scribe.at(days, time), goods, state, ...special });

  for (const row of [...own, toReview]) {
    // The order before had emptied the wallet.
    if (row[4]?.way === '余额') payIn(scribe, 'u1', scribe.at(row[0], '08:50'), 200);
    const order = place('u1', row);
    // State 5 is paid and then called off: the money goes back the next morning.
    if (row[3] === 5) refund(scribe, order, scribe.at(row[0] - 1, '09:30'));
  }

  for (const [days, goods, state_before, state, reason, text] of cases) {
    // State 6 alone does not say how far the order had come, so `state_before` tells `buy` whether
    // to ship and deliver it.
    const order = place('u1', [days, '11:40', goods, 6, { more: { state_before } }]);
    if (state === '待寄件') {
      // This order has two cases: one applied for 10 days ago and refused on the following
      // morning, and the open one from 8 days ago. The refusal brings its own judgement time,
      // since `openCase` sets none for it.
      openCase(scribe, order, days - 6, '退款失败', '不想要了', '买多了，想退一罐。', {
        refusal: '商品已拆封', refusal_text: '照片里封膜不完整，请补一张瓶口的照片再申请。', return_judged_at: scribe.at(days - 7, '10:00'),
      });
    }
    // An order of 13 days ago arrives 11 days ago and its case opens 5 days ago. Fewer than eight
    // days between could put the case before delivery. The unsent order, placed 3 days ago, has
    // its case the day after.
    openCase(scribe, order, state_before === 2 ? 2 : days - 8, state, reason, text);
  }
  // Ordered 46 days ago, received two days later, complained about at 40 and refunded at 36.
  const returned = place('u1', [46, '10:08', 'SP1205', 7, { more: { state_before: 4 } }]);
  openCase(scribe, returned, 40, '退款成功', '包装破损', '瓶盖渗蜜，盒子都粘住了。', {
    return_received_at: scribe.at(36, '15:00'), refunded_at: scribe.at(36, '15:10'),
  });
  // Same moment as `refunded_at` above, so that case and ledger agree.
  refund(scribe, returned, scribe.at(36, '15:10'));

  for (const [owner, ...row] of others) {
    const order = place(owner, row);
    if (row[3] === 5) refund(scribe, order, scribe.at(row[0] - 1, '10:30'));
  }
  const asked = place('u3', [24, '16:32', 'SP1107', 6, { more: { state_before: 4 } }]);
  openCase(scribe, asked, 15, '待审核', '与描述不符', '焙火比上次重，想退掉。');
  // Never shipped, so the case is a plain refund, without return address or parcel.
  const refunded = place('u4', [33, '08:16', 'SP1106', 7, { more: { state_before: 2 } }]);
  const judged = { refund_judged_at: scribe.at(32, '15:00'), refunded_at: scribe.at(32, '15:02') };
  openCase(scribe, refunded, 32, '退款成功', '不想要了', '家人已经买了。', judged);
  refund(scribe, refunded, scribe.at(32, '15:02'));
  // All in state 2 or 3, so none is received and none earns points.
  for (const [owner, time, goods, state] of yesterday) place(owner, [1, time, goods, state]);
  // A wallet that was used up and filled again.
  for (const owner of ['u2', 'u8']) payIn(scribe, owner, scribe.at(5, '22:10'), 200);
}

/** Orders that wait for their payment: one closes in two minutes, one holds a coupon. */
export function addUnpaidOrders(scribe: Scribe) {
  // An order closes 15 minutes after it is placed, and 13 have passed.
  buy(scribe, { owner: 'u1', time: scribe.ago(13), goods: 'SP2107', state: 1 });
  // The coupon must already have been claimed by u1; without a claim, `buy` takes nothing off.
  buy(scribe, { owner: 'u1', time: scribe.ago(4), goods: 'SP1201 SP1202', state: 1, coupon: 'YHQ015' });
  buy(scribe, { owner: 'u4', time: scribe.ago(2), goods: 'SP1110', state: 1 });
}
