import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { placeOrders } from '#/server/modules/orders/newOrders';
import { endOrder } from '#/server/modules/orders/orders';

/** How many people have joined, or how many units they take, whichever the group buy counts. */
const joined = (withoutStates: string) => `(
  select iif(it.limit_kind = '商品数量', coalesce(sum(quantity), 0), count(distinct other.owner))
  from goods_order other join order_line on order_number = other.number
  where group_buy = it.number and other.state not in (${withoutStates}))`;

export const operations = {
  /** Places an order in a group buy, as long as a place is left. An unpaid order holds one, too. */
  'ShouYe 7': bar((call, { groupId }) => {
    const groupBuy = call.row(
      `select *, ${joined('0, 5, 7')} joined from group_buy it
       where number = :groupId and state is null and starts_at <= :now and ends_at > :now`, { groupId },
    );
    if (!groupBuy) throw refuse('团购已结束');
    const own = call.row(
      `select number, state from goods_order
       where owner = :member and group_buy = :groupId and state not in (0, 5, 7)`, { groupId },
    );
    if (own?.state === 1) return { fnumber: own.number };
    if (own) throw refuse('您已参加该团购');
    if (groupBuy.joined >= groupBuy.upper_limit) throw refuse('团购人数已满');
    const { goods, price } = groupBuy;
    return { fnumber: placeOrders(call, [{ goods, quantity: 1 }], { price, group_buy: groupId }) };
  }),
};

/** Paid orders of a group that has failed. Some were in after-sales then, and some refunds fail: those are tried again. */
const toPayBack = `select * from goods_order it where state in (1, 2)
  and group_buy in (select number from group_buy where state = '未成团')
  and (refund is null or refund = 'failed' and edited <= :anHourAgo)`;

/** Settles group buys whose time is over: all who have paid get their goods, or all get their money back. */
export function due(call: Call) {
  const over = `select *, ${joined('0, 1, 5, 7')} joined from group_buy it where state is null and ends_at <= :now`;
  for (const { guid, joined, lower_limit } of call.rows(over)) {
    call.update('group_buy', guid, { state: joined >= lower_limit ? '成团' : '未成团' });
  }
  for (const order of call.rows(toPayBack, { anHourAgo: later(call.now, -3600) })) endOrder(call, order, 5, '团购未成团');
}
