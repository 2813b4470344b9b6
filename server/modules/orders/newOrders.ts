import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { bar, code } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { homeAddress, memberPrice, onSale } from '#/server/core/rules';
import { keepPace } from '#/server/core/tries';
import { isFriend } from '#/server/modules/chat/friends';
import { timeToPay } from '#/server/modules/paying/payments';

export interface Line {
  goods: string;
  quantity: number;
}

interface Terms {
  /** Of one unit, in place of the member's price. */
  price?: number;
  /** Which goods are offered: SQL about `it`. */
  offered?: string;
  /** Further columns of the orders. */
  [column: string]: any;
}

/** Why the `wanted` number of goods cannot be had; nothing when it can. The goods say whether they are `offered`. */
export function lackOf(item: any, wanted: number): string | undefined {
  if (!item?.offered) return `"${item?.name ?? '商品'}"已下架`;
  if (item.quantity < wanted) return `"${item.name}"${item.quantity > 0 ? `库存不足，仅剩${item.quantity}件` : '已售完'}`;
  return undefined;
}

/** Takes one line off the shelf, at the price that it has today. */
function take(call: Call, { goods, quantity }: Line, { price, offered = onSale }: Terms) {
  const item = call.row(
    `select it.*, ${price ?? memberPrice} unit_paid, ${offered} offered from goods it where id = :goods`, { goods },
  );
  const lack = Number.isInteger(quantity) && quantity > 0 ? lackOf(item, quantity) : '商品数量有误';
  if (lack) throw refuse(lack);
  call.run('update goods set quantity = quantity - :quantity where id = :goods', { goods, quantity });
  return { ...item, quantity };
}

/** Makes unpaid orders to the member's home, one for each shop. Answers the number that they go by together. */
export function placeOrders(call: Call, lines: Line[], terms: Terms = {}): string {
  if (!lines.length) throw refuse('请选择商品！');
  keepPace(call, 'goods_order');
  const { price, offered, ...more } = terms;
  const taken = lines.map((line) => take(call, line, terms));
  const shops = [...Map.groupBy(taken, ({ shop }) => shop)];
  const settlement = shops.length > 1 ? call.number('goods_order', 'settlement') : null;
  const freight = Math.max(...taken.map((item) => item.freight ?? 0));
  const address = call.row(
    `select consignee, phone, province, city, county, street, tag address_tag from address where guid = ${homeAddress}`,
  );
  const level = call.row('select factor from member join level on grade = level where id = :member');

  const numbers = shops.map(([shop, items], index) => {
    const number = call.number('goods_order');
    const sum = (column: string) => items.reduce((total, item) => total + item[column] * item.quantity, 0);
    call.insert('goods_order', {
      number, settlement, shop, state: 1, ...address, factor: level?.factor ?? 1,
      goods_full: sum('price'), goods_money: sum('unit_paid'), freight: index ? 0 : freight,
      coupon_money: 0, points: 0, points_money: 0, wallet_part: 0, online_part: 0, hidden: false,
      closes_at: later(call.now, timeToPay), ...more,
    });
    for (const { id: goods, name, pictures, video, weight, quantity, price: unit_price, unit_paid, promotion_price } of items) {
      call.insert('order_line', {
        order_number: number, goods, name, pictures, video, weight, quantity, unit_price, unit_paid,
        promotion_price: promotion_price === unit_paid ? promotion_price : null,
      });
    }
    return number;
  });
  return settlement ?? numbers[0];
}

/** Places an order, unless the member has placed the same one within the last minute: then he has tapped twice. */
function placeOnce(call: Call, lines: Line[]) {
  const same = call.row(
    `select coalesce(it.settlement, it.number) number from goods_order it join order_line line on order_number = it.number
     where it.owner = :member and it.state = 1 and it.group_buy is null and it.written > :minuteAgo
     group by 1 having group_concat(goods || '*' || quantity, ',' order by goods) = :lines`,
    {
      minuteAgo: later(call.now, -60),
      lines: lines.map(({ goods, quantity }) => `${goods}*${quantity}`).sort().join(),
    },
  );
  return same?.number ?? placeOrders(call, lines);
}

export const operations = {
  'GouWuChe 2': bar((call) => {
    const ticked = 'from cart_line where owner = :member and ticked';
    const fnumber = placeOrders(call, call.rows(`select goods, quantity ${ticked} order by written, rowid`));
    call.run(`delete ${ticked}`);
    return { fnumber };
  }),

  /** Buy now. */
  'ShouYe 6': bar((call, { goodsId, amount }) => ({
    fnumber: placeOnce(call, [{ goods: goodsId, quantity: Number(amount) }]),
  })),

  /** Buy again what an old order held. */
  'WoDeDingDan 3': bar((call, { number }) => {
    const lines = call.rows(
      'select goods, quantity from order_line where owner = :member and order_number = :number order by rowid',
      { number },
    );
    return { fnumber: placeOnce(call, lines) };
  }),

  /** Buy what a friend has ticked in a cart and shows as a code. */
  '/koroute/interface/shareshopcartqrcode.do': code('shareshopcart', (call, { shareUserId, shareShopId }) => {
    if (!isFriend(call, String(shareUserId))) throw refuse('只能购买好友分享的购物车');
    const lines = call.rows(
      `select it.goods, it.quantity from cart_line it join goods on goods.id = it.goods
       where it.owner = :shareUserId and it.ticked and instr(',' || :shareShopId || ',', ',' || shop || ',')
       order by it.written, it.rowid`,
      { shareUserId, shareShopId },
    );
    if (!lines.length) throw refuse('对方的购物车中没有选中的商品');
    return { dataPack: { orderNo: placeOnce(call, lines), isRefresh: true } };
  }),
};
