/*
 * Fills an in-memory database with the sample data at several fixed moments and questions it in
 * SQL. Both sets of queries run through one helper that binds the moment as :now: those under
 * faults must find no row, those under situations must answer one exact value. Tables and data are
 * made once per moment, before the tests. The tests only read, so they can share that database and
 * need no order among themselves.
 */
import { DatabaseSync } from 'node:sqlite';
import { beforeAll, describe, expect, test } from 'vitest';
import { createTables } from '#/server/core/schema';
import { fillSampleData } from '#/server/sample';

/** Rows that real operations could not have left behind. */
const faults: Record<string, string> = {
  'a row names another that is missing': 'select * from pragma_foreign_key_check',
  'a wallet spent what it did not have': `
    select * from (
      select owner, sum(amount) over (partition by owner order by written, amount desc) held from ledger where unit = 'fen'
    ) where held < 0`,
  'an order costs something else than its lines': `
    select it.number from goods_order it join order_line line on line.order_number = it.number
    group by it.number
    having sum(line.unit_paid * line.quantity) <> it.goods_money or sum(line.unit_price * line.quantity) <> it.goods_full`,
  'a paid order was paid with another amount': `
    select number from goods_order where (payment is not null or (state >= 2 and gift_span is null))
      and wallet_part + online_part <> goods_money - coupon_money - points_money + freight`,
  'a payment is not the sum of what it paid for': `
    select it.number from payment it join goods_order bought on bought.payment = it.number
    group by it.number having sum(bought.wallet_part) <> it.wallet_part or sum(bought.online_part) <> it.online_part`,
  'the wallet part of a payment is not in the ledger': `
    select it.number from payment it left join ledger on ledger.source = it.number and ledger.reason = '支付'
    where it.state = 'paid' and coalesce(-ledger.amount, 0) <> it.wallet_part`,
  'points are not one for each yuan of what was received and kept': `
    select it.number from goods_order it left join ledger on ledger.source = it.number and ledger.unit = 'point'
    group by it.number having coalesce(sum(ledger.amount), 0) <>
      iif(it.state = 4 or (it.state = 6 and it.state_before = 4), (it.wallet_part + it.online_part) / 100, 0)`,
  'a step of an order lies before the one that it follows, or in the future': `
    select number from goods_order where paid_at < written or shipped_at < paid_at or received_at < shipped_at
      or max(written, coalesce(paid_at, ''), coalesce(shipped_at, ''), coalesce(received_at, '')) > :now`,
  'something was written in the future': 'ledger payment review comment article after_sales mark participation parcel task'
    .split(' ').map((table) => `select guid from ${table} where written > :now`).join(' union all '),
  'a review speaks of goods that had not arrived': `
    select it.guid from review it left join order_line line on line.order_number = it.order_number and line.goods = it.goods
      left join goods_order bought on bought.number = it.order_number
    where line.guid is null or bought.received_at is null or bought.received_at > it.written or bought.owner <> it.owner`,
  'an order is in after-sales without a case, or has one without being there': `
    select number from goods_order where state in (6, 7) <>
      exists (select 1 from after_sales where order_number = goods_order.number and state <> '退款失败')`,
  'a friend has no friend': `
    select * from friend it where not exists (select 1 from friend where owner = it.friend and friend = it.owner)`,
  'more coupons were claimed than there were': `
    select number from coupon where quantity < (select count(*) from coupon_claim where coupon = coupon.number)`,
  'goods without a picture, or an article that lost one': `
    select id from goods where pictures is null union all select number from article where pictures = ''`,
};

/** What pages and their tests count on, in numbers. */
const situations: [what: string, sql: string, expected: unknown][] = [
  ['balance of u1', "select balance from wallet where id = 'u1'", 1250],
  ['balances of u2 and u8', "select group_concat(balance) from wallet where id in ('u2', 'u8')", '20000,20000'],
  ['points of u1', "select points from wallet where id = 'u1'", 2350],
  ['orders of u1 by state', `
    select group_concat(state || ':' || count) from (
      select state, count(*) count from goods_order where owner = 'u1' group by state
    )`, '0:2,1:3,2:3,3:3,4:20,5:1,6:5,7:1'],
  ['states of open cases of u1', `
    select count(distinct state) from after_sales where owner = 'u1' and state not in ('退款成功', '退款失败')`, 5],
  ['reviewed lines of u1', "select count(*) from review where owner = 'u1'", 25],
  ['lines of u1 to review', `
    select count(*) from order_line line join goods_order it on it.number = line.order_number
    where it.owner = 'u1' and it.state = 4
      and not exists (select 1 from review where order_number = it.number and goods = line.goods)`, 3],
  ['goods sold yesterday in the shops of u5', `
    select count(distinct line.goods) from order_line line
      join goods_order it on it.number = line.order_number join shop on shop.id = it.shop
    where shop.owner = 'u5' and it.state in (2, 3, 4) and date(it.paid_at) = date(:now, '-1 day')`, 20],
  ['usable coupons of u1', `
    select count(*) from coupon_claim where owner = 'u1' and used_at is null and order_number is null and ends_at > :now`, 12],
  ['expired coupons of u1', `
    select count(*) from coupon_claim where owner = 'u1' and used_at is null and ends_at < :now`, 2],
  ['orders of u1 to invoice', `
    select count(*) from goods_order where owner = 'u1' and state in (2, 3, 4) and payment is not null
      and number not in (select source from invoice_line)`, 22],
  ['reviews of one goods', "select count(*) from review where goods = 'SP3101'", 21],
  ['goods with 茶 in their name', "select count(*) from goods where name like '%茶%'", 25],
  ['goods of one category', `
    select count(*) from goods join category on category.id = goods.category where category.name = '养生茶饮'`, 45],
  ['running group buys', 'select count(*) from group_buy where starts_at <= :now and ends_at > :now', 25],
  ['tasks that wait for u1', "select count(*) from task where owner = 'u1' and finished_at is null", 12],
  ['full group buys', `
    select count(*) from group_buy where limit_kind = '参团人数'
      and upper_limit = (select count(*) from goods_order where group_buy = group_buy.number and state = 2)`, 2],
];

// The moments lie at edges of the calendar: midday on the last day of a month, five minutes into a
// month, and thirty seconds before a year ends. At 00:05 the default 10:00 of Scribe.at is still
// to come, so at(0) has to fall back to 00:05 itself. The texts carry no zone, so Date reads them
// as local time, which is also what Scribe.at counts in.
describe.each(['2026-03-31T12:00:00', '2026-03-01T00:05:00', '2026-12-31T23:59:30'])('at %s', (time) => {
  // The queries compare times as text, so the separator matters. A space sorts before T: with the
  // T left in, '2026-03-31 23:00:00' would count as earlier than '2026-03-31T12:00:00', and a row
  // from later the same day would pass as written in the past.
  const now = time.replace('T', ' ');
  const database = new DatabaseSync(':memory:');
  const all = (sql: string) => {
    const statement = database.prepare(sql);
    // By default node:sqlite refuses a bound name that the statement does not contain, and many of
    // the queries have no :now. Allowing it lets them all be given the same parameters; the bare
    // key now fills :now.
    statement.setAllowUnknownNamedParameters(true);
    return statement.all({ now });
  };

  beforeAll(() => {
    createTables(database);
    // The same text gives this Date and the :now of the queries. If the two differed, rows written
    // at the very moment could count as future ones, and yesterday's sales could fall on another
    // day.
    fillSampleData(database, new Date(time));
  });

  // Comparing with an empty list instead of counting makes a failure show the offending rows
  // themselves. A new entry in faults becomes a test at each moment, with its key as the title.
  test.each(Object.entries(faults))('never: %s', (_, sql) => expect(all(sql)).toEqual([]));
  // Takes the columns of the first row, so a query must select exactly one; if there is no row,
  // Object.values throws and the test fails as well. The type counts too: count(*) gives the
  // number 25, group_concat the text '20000,20000'. The expected values are the same at each
  // moment, so sample data has to be dated relative to now.
  test.each(situations)('%s', (_, sql, expected) => expect(Object.values(all(sql)[0])).toEqual([expected]));
});
