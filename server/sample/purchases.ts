import { later } from '#/server/core/clock';
import type { Call } from '#/server/core/call';
import type { Scribe } from '#/server/sample/scribe';

/** How it was paid: from the wallet, online, or all that the wallet held and the rest online. */
export type PayWay = '余额' | '微信' | '支付宝' | '余额和微信';

export interface Purchase {
  owner: string;
  time: string;
  /** "SP1101 SP1105*2": goods of one shop, with quantities. */
  goods: string;
  state: number;
  way?: PayWay;
  /** Number of the coupon that the buyer had claimed. */
  coupon?: string;
  groupBuy?: string;
  /** Months whose boxes it claims; 999 for reward boxes. Costs nothing. */
  giftSpan?: number;
  parcels?: number;
  more?: Record<string, any>;
}

const hour = 3600;
const day = 24 * hour;

/** Settles an amount and says how it was split. */
export function payFor(call: Call, purpose: string, paidFor: string, amount: number, way: PayWay) {
  const held = call.row("select coalesce(sum(amount), 0) fen from ledger where owner = :member and unit = 'fen' and written <= :now").fen;
  const wallet_part = way === '余额' ? amount : way === '余额和微信' ? Math.min(held, amount) : 0;
  const split = { wallet_part, online_part: amount - wallet_part };
  const channel = { 余额: '', 微信: '0', 支付宝: '1', 余额和微信: '0' }[way];
  const payment = call.number('payment');
  call.insert('payment', { number: payment, purpose, paid_for: paidFor, channel, ...split, state: 'paid' });
  if (wallet_part) call.insert('ledger', { reason: '支付', source: payment, unit: 'fen', amount: -wallet_part });
  return { payment, ...split };
}

/** What the carrier reports, hours after the parcel left. */
const journey: [hours: number, text: (from: string, to: string) => string][] = [
  [0, (from) => `【${from}】快件已揽收`],
  [5, (from, to) => `【${from}】快件离开转运中心，发往${to}`],
  [28, (_, to) => `【${to}】快件到达转运中心`],
  [42, (_, to) => `【${to}】正在派送，请保持电话畅通`],
  [46, (_, to) => `【${to}】快件已签收，感谢使用`],
];

/** The shop sends in the afternoon, the buyer has it two days later. */
export function send(scribe: Scribe, order: string, shippedAt: string, parcels: number) {
  const now = scribe.at(0, '23:59');
  const { owner, city, from } = scribe.hand(null).row(
    'select it.owner, it.city, shop.city "from" from goods_order it join shop on shop.id = it.shop where it.number = :order', { order },
  );
  const lines = scribe.hand(null).rows('select guid from order_line where order_number = :order order by guid', { order });
  for (let index = 0; index < parcels; index++) {
    const call = scribe.hand(owner, later(shippedAt, index * 2 * hour));
    const number = `KD${order.slice(4)}${index + 1}`;
    call.insert('parcel', { number, order_number: order, carrier: '安达速运', logo: scribe.files('carriers/anda') });
    for (const [hours, text] of journey) {
      const time = later(call.now, hours * hour);
      if (time <= now) call.insert('parcel_event', { parcel: number, time, text: text(from, city) });
    }
    lines.filter((_, line) => line % parcels === index).forEach(({ guid }) => call.update('order_line', guid, { parcel: number }));
  }
}

/** One order, priced and settled by the rules of the mall, as far as its state says. Answers its number. */
export function buy(scribe: Scribe, { owner, time, goods, state, way = '微信', coupon, groupBuy, giftSpan, parcels, more }: Purchase) {
  const call = scribe.hand(owner, time);
  const number = call.number('goods_order');
  const factor = call.row('select factor from member join level on level.grade = member.level where id = :member')?.factor ?? 1;
  const groupPrice = groupBuy && call.row('select price from group_buy where number = :groupBuy', { groupBuy }).price;
  const lines = goods.split(' ').map((entry) => {
    const [id, quantity = '1'] = entry.split('*');
    const item = call.row('select * from goods where id = :id', { id });
    const unitPaid = giftSpan ? 0 : groupPrice || item.promotion_price || Math.round(item.price * factor);
    return { item, quantity: Number(quantity), unitPaid };
  });
  const sum = (price: (line: (typeof lines)[number]) => number) => lines.reduce((total, line) => total + price(line) * line.quantity, 0);
  const goodsMoney = sum(({ unitPaid }) => unitPaid);
  const freight = giftSpan ? 0 : Math.max(...lines.map(({ item }) => item.freight));
  const claim = coupon && call.row('select * from coupon_claim where owner = :member and coupon = :coupon', { coupon });
  const couponMoney = claim ? claim.amount : 0;
  const total = goodsMoney - couponMoney + freight;

  const wasPaid = state >= 2;
  const wasSent = state === 3 || state === 4 || more?.state_before >= 3;
  const wasReceived = state === 4 || more?.state_before === 4;
  const paidAt = giftSpan ? time : later(time, 2 * 60);
  const shippedAt = `${time.slice(0, 10)} 17:00:00` > time ? `${time.slice(0, 10)} 17:00:00` : `${later(time, day).slice(0, 10)} 17:00:00`;
  const receivedAt = later(shippedAt, 2 * day + 3 * hour);

  const home = call.row('select consignee, phone, province, city, county, street, tag address_tag from address where owner = :member and is_default');
  call.insert('goods_order', {
    number, shop: lines[0].item.shop, state, ...home, goods_full: sum(({ item }) => item.price), goods_money: goodsMoney, factor,
    freight, coupon_claim: claim?.number, coupon_money: couponMoney, points: 0, points_money: 0, wallet_part: 0, online_part: 0,
    group_buy: groupBuy, gift_span: giftSpan, hidden: false, closes_at: later(time, 15 * 60),
    ...(wasPaid && { paid_at: paidAt }), ...(wasSent && { shipped_at: shippedAt }), ...(wasReceived && { received_at: receivedAt }), ...more,
  });
  for (const { item, quantity, unitPaid } of lines) {
    call.insert('order_line', {
      order_number: number, goods: item.id, name: item.name, pictures: item.pictures, video: item.video, weight: item.weight,
      quantity, unit_price: item.price, unit_paid: unitPaid,
    });
  }
  if (claim && state) call.run('update coupon_claim set order_number = :number where guid = :guid', { number, guid: claim.guid });
  if (wasPaid && !giftSpan) {
    const payer = scribe.hand(owner, paidAt);
    payer.run('update goods_order set payment = :payment, wallet_part = :wallet_part, online_part = :online_part where number = :number', {
      ...payFor(payer, '订单', number, total, way), number,
    });
    if (claim) payer.run('update coupon_claim set used_at = :now where guid = :guid', { guid: claim.guid });
  }
  if (wasSent && parcels !== 0) send(scribe, number, shippedAt, parcels ?? 1);
  if (wasReceived && total >= 100) {
    scribe.hand(owner, receivedAt).insert('ledger', { reason: '收货', source: number, unit: 'point', amount: Math.floor(total / 100) });
  }
  return number;
}

/** The money goes back the way it came, and the points of what was paid go too. */
export function refund(scribe: Scribe, order: string, time: string) {
  const { owner, wallet_part } = scribe.hand(null).row('select * from goods_order where number = :order', { order });
  const call = scribe.hand(owner, time);
  if (wallet_part) call.insert('ledger', { reason: '退款', source: order, unit: 'fen', amount: wallet_part });
  const points = call.row("select amount from ledger where reason = '收货' and source = :order", { order });
  if (points) call.insert('ledger', { reason: '退货', source: order, unit: 'point', amount: -points.amount });
  call.run("update goods_order set refund = 'done' where number = :order and online_part > 0", { order });
}
