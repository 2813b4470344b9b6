/*
 * Plays through the life of one order: pricing, payment, shipping, delivery and refund, each row
 * dated when it would have happened. `buy` leads: it writes the order and its lines, then calls
 * `payFor` for the money and `send` for the parcels as far as the state requires. `refund` later
 * reverses the money and points of an order that `buy` has settled. Amounts are whole fen
 * throughout, and the wallet balance is the sum of ledger entries rather than a stored number.
 */
import { later } from '#/server/core/clock';
import { memberPrice } from '#/server/core/rules';
import type { Scribe } from '#/server/sample/scribe';

/** The wallet, one of two online ways, or all that the wallet holds and the rest online. */
type PayWay = '余额' | '微信' | '支付宝' | '余额和微信';
/**
 * A mixed payment uses the channel of 微信 for its online part.
 */
const channels: Record<PayWay, string> = { 余额: '', 微信: '0', 支付宝: '1', 余额和微信: '0' };

export interface Purchase {
  owner: string;
  time: string;
  /** "SP1101 SP1105*2": goods of one shop, with quantities. */
  goods: string;
  /**
   * 0 is cancelled, 1 unpaid; from 2 on it is paid, at 3 shipped, at 4 received. For 6 and 7 the
   * progress comes from `more.state_before`.
   */
  state: number;
  way?: PayWay;
  /** Number of the coupon that the buyer had claimed. */
  coupon?: string;
  /**
   * Its price replaces the member's own price.
   */
  groupBuy?: string;
  /** Months whose boxes it claims; 999 for reward boxes. Costs nothing. */
  giftSpan?: number;
  /**
   * 1 when left out; 0 gives a shipped order without a parcel.
   */
  parcels?: number;
  /**
   * Columns written over the computed ones of the order.
   */
  more?: Record<string, any>;
}

const hour = 3600;
const day = 24 * hour;

/** Settles an amount and says how it was split. */
export function payFor(scribe: Scribe, owner: string, time: string, purpose: string, paid_for: string, amount: number, way: PayWay) {
  // Entries dated after this payment do not count: rows are not written in order of time, so later
  // top-ups may already be there. An empty wallet gives 0.
  const held = scribe.hand(owner, time).row(
    "select coalesce(sum(amount), 0) fen from ledger where owner = :member and unit = 'fen' and written <= :now",
  ).fen;
  // With 5000 fen held and 8000 due, a mixed payment takes 5000 from the wallet and 3000 online.
  // 余额 takes the full amount without looking at `held`, so the wallet must be filled beforehand.
  const wallet_part = way === '余额' ? amount : way === '余额和微信' ? Math.min(held, amount) : 0;
  const split = { wallet_part, online_part: amount - wallet_part };
  const payment = scribe.write('payment', owner, time, { purpose, paid_for, channel: channels[way], ...split, state: 'paid' });
  // Written after the payment, whose number it carries as its source.
  if (wallet_part) scribe.write('ledger', owner, time, { reason: '支付', source: payment, unit: 'fen', amount: -wallet_part });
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

/**
 * Needs the order lines in place, because it assigns them to parcels.
 */
function send(scribe: Scribe, order: string, shippedAt: string, parcels: number) {
  const mall = scribe.hand(null);
  const { owner, there, here } = mall.row(
    'select it.owner, it.city there, shop.city here from goods_order it join shop on shop.id = it.shop where it.number = :order',
    { order },
  );
  const lines = mall.rows('select guid from order_line where order_number = :order order by guid', { order });
  for (let index = 0; index < parcels; index++) {
    const number = `KD${order.slice(4)}${index + 1}`;
    // Each further parcel leaves two hours after the one before.
    const leaves = later(shippedAt, index * 2 * hour);
    scribe.write('parcel', owner, leaves, { number, order_number: order, carrier: '安达速运', logo: scribe.files('carriers/anda') });
    for (const [hours, text] of journey) {
      const time = later(leaves, hours * hour);
      // Steps still ahead of now are left out, so a fresh parcel shows only part of its journey.
      // Times compare as text because they share one fixed format.
      if (time <= mall.now) scribe.write('parcel_event', owner, time, { parcel: number, time, text: text(here, there) });
    }
    for (let line = index; line < lines.length; line += parcels) mall.update('order_line', lines[line].guid, { parcel: number });
  }
}

/** One order, priced and settled by the rules of the mall, as far as its state says. Answers its number. */
export function buy(scribe: Scribe, purchase: Purchase) {
  const { owner, time, goods, state, way = '微信', coupon, groupBuy, giftSpan, parcels = 1, more } = purchase;
  const call = scribe.hand(owner, time);
  // Without a matching level the factor is 1.
  const factor = call.row('select factor from member join level on grade = level where id = :member')?.factor ?? 1;
  const groupPrice = groupBuy && call.row('select price from group_buy where number = :groupBuy', { groupBuy }).price;
  const lines = goods.split(' ').map((entry) => {
    const [id, quantity = '1'] = entry.split('*');
    // `memberPrice` is a piece of SQL, so the database works out the price for the buyer and time
    // bound to `call`.
    const item = call.row(`select it.*, ${memberPrice} own_price from goods it where id = :id`, { id });
    // A gift costs nothing; otherwise the group price goes before the member's price.
    const paid = giftSpan ? 0 : groupPrice || item.own_price;
    return { item, quantity: Number(quantity), paid };
  });
  const claim = coupon && call.row('select * from coupon_claim where owner = :member and coupon = :coupon', { coupon });
  // Freight is charged once, at the highest of any line: 600 and 0 make 600, and two lines of 600
  // still make 600.
  const money = {
    goods_full: lines.reduce((sum, { item, quantity }) => sum + item.price * quantity, 0),
    goods_money: lines.reduce((sum, { paid, quantity }) => sum + paid * quantity, 0),
    freight: giftSpan ? 0 : Math.max(...lines.map(({ item }) => item.freight)),
    coupon_money: claim?.amount ?? 0,
  };
  // Goods for 9800 with a coupon of 1000 and freight of 600 come to 9400 fen.
  const total = money.goods_money - money.coupon_money + money.freight;

  // The shop sends in the afternoon, the buyer has it two days later.
  const reached = more?.state_before ?? state;
  const afternoon = `${time.slice(0, 10)} 17:00:00`;
  const paid_at = giftSpan ? time : later(time, 120);
  // Ordered at 10:12, it leaves at 17:00 that day; ordered at 20:05, at 17:00 the next.
  const shipped_at = afternoon > time ? afternoon : later(afternoon, day);
  // 51 hours after shipping, so the last carrier report, at 46 hours, comes first, even for a
  // second parcel that left two hours later.
  const received_at = later(shipped_at, 2 * day + 3 * hour);

  const home = call.row(
    'select consignee, phone, province, city, county, street, tag address_tag from address where owner = :member and is_default',
  );
  // The paid parts start at 0, since a payment needs the order number that this write answers.
  // Conditions that fail spread nothing, which leaves those dates unset. `more` stays last so that
  // it can override.
  const number = scribe.write('goods_order', owner, time, {
    shop: lines[0].item.shop, state, ...home, ...money, factor, coupon_claim: claim?.number, points: 0, points_money: 0,
    wallet_part: 0, online_part: 0, group_buy: groupBuy, gift_span: giftSpan, hidden: false, closes_at: later(time, 900),
    ...(state >= 2 && { paid_at }),
    ...((reached === 3 || reached === 4) && { shipped_at }),
    ...(reached === 4 && { received_at }),
    ...more,
  });
  for (const { item, quantity, paid: unit_paid } of lines) {
    const { id, name, pictures, video, weight, price: unit_price } = item;
    scribe.write('order_line', owner, time, {
      order_number: number, goods: id, name, pictures, video, weight, quantity, unit_price, unit_paid,
    });
  }
  // An unpaid order holds the claim without a time of use; a cancelled one leaves it free.
  if (claim && state) call.update('coupon_claim', claim.guid, { order_number: number, used_at: state === 1 ? null : paid_at });
  if (state >= 2 && !giftSpan) {
    const { guid } = call.row('select guid from goods_order where number = :number', { number });
    // Fills in the payment number and the split that were left open above.
    call.update('goods_order', guid, payFor(scribe, owner, paid_at, '订单', number, total, way));
  }
  if (reached === 3 || reached === 4) send(scribe, number, shipped_at, parcels);
  // One point for each full yuan paid: 9850 fen give 98. Below one yuan, and so for gifts, no
  // entry is written.
  if (reached === 4 && total >= 100) {
    scribe.write('ledger', owner, received_at, { reason: '收货', source: number, unit: 'point', amount: Math.floor(total / 100) });
  }
  return number;
}

/** The money goes back the way it came, and the points of what was paid go too. */
export function refund(scribe: Scribe, order: string, time: string) {
  const mall = scribe.hand(null);
  const { guid, owner, wallet_part, online_part } = mall.row('select * from goods_order where number = :order', { order });
  // Finds nothing if the order was never received, and then there are no points to take back.
  const points = mall.row("select amount from ledger where reason = '收货' and source = :order", { order });
  if (wallet_part) scribe.write('ledger', owner, time, { reason: '退款', source: order, unit: 'fen', amount: wallet_part });
  if (points) scribe.write('ledger', owner, time, { reason: '退货', source: order, unit: 'point', amount: -points.amount });
  // The online part touches no ledger; the order itself is marked as refunded.
  if (online_part) mall.update('goods_order', guid, { refund: 'done' });
}
