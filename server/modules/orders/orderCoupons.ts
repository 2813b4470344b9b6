import { OrderCoupons } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/YouHuiQuan_KeYongLieBiao';
import type { Call } from '#/server/core/call';
import { page } from '#/server/core/operation';
import { rowsOf } from '#/server/core/query';
import { refuse } from '#/server/core/refusal';
import { view } from '#/server/core/view';
import { ordersOf } from '#/server/modules/orders/orders';

/** SQL: a coupon is valid and free, or held by one of the orders `:numbers` themselves. */
const usable = `(:now between it.starts_at and it.ends_at and it.used_at is null
  and (it.order_number is null or it.order_number in (select value from json_each(:numbers))))`;

const numbersOf = (orders: any[]) => JSON.stringify(orders.map(({ number }) => number));

/** What a coupon takes off an order, in fen: nothing when it is not for these goods, or they cost too little. */
function couponMoney(call: Call, claim: any, order: any): number {
  const { money } = call.row(
    `select coalesce(sum(line.quantity * line.unit_paid), 0) money
     from order_line line join goods on goods.id = line.goods
     where order_number = :number and (:shop is null or shop = :shop) and (:only is null or id = :only)
       and (:category is null or category in (select id from category where :category in (id, parent)))`,
    { number: order.number, shop: claim.shop, only: claim.goods, category: claim.goods_category },
  );
  if (claim.has_minimum && money < claim.minimum) return 0;
  const off = claim.kind === '折扣券' ? money - Math.round(money * claim.rate) : claim.amount;
  return Math.min(off, money, order.goods_money - 1); // One fen is always left to pay.
}

/** The member's coupons that take something off one of the orders, each with the one off which it takes most. */
const couponsFor = (call: Call, orders: any[]) =>
  call
    .rows(`select * from coupon_claim it where owner = :member and ${usable} order by ends_at, rowid`, {
      numbers: numbersOf(orders),
    })
    .map((claim) => {
      const [best] = orders
        .map((order) => ({ order, money: couponMoney(call, claim, order) }))
        .sort((one, other) => other.money - one.money);
      return { ...claim, ...best };
    })
    .filter(({ money }) => money > 0);

/** Uses the coupon, if one is named. Others that the orders held are free again. */
export function chooseCoupon(call: Call, orders: any[], number?: string) {
  for (const order of orders) {
    call.run('update coupon_claim set order_number = null where order_number = :number', order);
    call.update('goods_order', order.guid, { coupon_claim: null, coupon_money: 0 });
  }
  if (!number) return;
  const coupon = couponsFor(call, orders).find((one) => one.number === number);
  if (!coupon) throw refuse('该优惠券不能用于此订单');
  const { guid, order, money: coupon_money } = coupon;
  call.update('coupon_claim', guid, { order_number: order.number });
  call.update('goods_order', order.guid, { coupon_claim: number, coupon_money });
}

export const views = [
  view(OrderCoupons, { member: 'coupon_claim' }, {
    where: usable, order: 'it.ends_at',
    columns: { Fsued: 'it.used_at is not null', SQ_couponsMoney: 'it.amount / 100.0' },
  }),
];

export const operations = {
  /** The coupons that can be used, with what each takes off all that is to pay. */
  'TiJiaoDingDan 4': page((call, { orderNo }) => {
    const orders = ordersOf(call, orderNo).filter(({ state }) => state === 1);
    const coupons = couponsFor(call, orders);
    const rows = rowsOf(call, OrderCoupons, {
      only(bindings) {
        bindings.values.numbers = numbersOf(orders);
        return '1';
      },
    });
    const rowOf = (guid: string) => rows.find(({ FGUID }) => FGUID === guid);
    return { resData: coupons.map(({ guid, money }) => ({ ...rowOf(guid), SQ_couponsMoney: money / 100 })) };
  }),
};
