/*
 * Walks seeded random roads through a real server with a database file of its own: members fill
 * carts, order, pay and cancel, while payment results, refunds and the clock are played over HTTP
 * too. An action first draws its choices and then gives a function that sends them, so a step can
 * send several at once. After the replies the SQL rules in `books` run over a second, read-only
 * connection; a rule holds when it finds no rows. Server, database and members are shared by the
 * roads of a run, which go one after the other.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { FZTVyWQ8 } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { createServer } from '#/server/core/server';
import { md5, TestClient } from '#/server/core/testClient';

/**
 * Members buy, pay, cancel and wait as chance has it, several requests at a time and some of them twice. After every
 * step the books must agree. `ROAD=17` walks one road again, `ROADS=5000` walks more of them.
 */
const { ROAD, ROADS = '100' } = process.env;
const steps = 20;
/**
 * Goods start with this quantity, and the first rule wants it back as shelf plus lines in living
 * orders: 4 left and 2 ordered make 6.
 */
const onShelf = 6;

/**
 * Orders in these states no longer hold goods, wallet money or a coupon. The text must begin with
 * the bare column, because the coupon rule writes `o.` before it.
 */
const ended = 'state in (0, 5, 7)';
/**
 * The commas on both sides keep numbers whole: DDDH1 is found in `DDDH3,DDDH1` but not in
 * `DDDH12`.
 */
const covers = (number: string) => `instr(',' || paid_for || ',', ',' || ${number} || ',')`;
/**
 * A sum over no rows is null, and comparing with null would let a contradiction pass unseen.
 */
const sum = (column: string, from: string) => `coalesce((select sum(${column}) from ${from}), 0)`;

/** Each finds what contradicts the rest. */
const books = {
  'goods are on the shelf or in an order': `select id from goods where id like 'G%' and (quantity < 0 or ${onShelf} <> quantity +
    ${sum('line.quantity', `order_line line join goods_order on number = order_number where line.goods = goods.id and not ${ended}`)})`,
  'an order is paid for once, and in full': `select number, state from goods_order it where shop like 'S%' and (
    (payment is not null) <> (select count(*) from payment where state = 'paid' and ${covers('it.number')})
    or (payment is null) <> (state in (0, 1, 5) and paid_at is null)
    or payment is not null and wallet_part + online_part <> goods_money + freight - coupon_money)`,
  'a payment is what its orders have cost': `select number from payment it where state = 'paid' and purpose = '订单'
    and paid_for like '%DDDH%' and wallet_part || '+' || online_part is not
    (select sum(wallet_part) || '+' || sum(online_part) from goods_order where payment = it.number)`,
  'the wallet holds what came in and was not spent': `select id from wallet where phone like '155%' and (balance <>
    ${sum('amount', "ledger where owner = id and reason = '奖励'")} + ${sum('online_part', "payment where owner = id and purpose = '充值' and state = 'paid'")}
    - ${sum('wallet_part', "payment where owner = id and state = 'paid'")} + ${sum('wallet_part', `goods_order where owner = id and ${ended}`)}
    or balance < ${sum('wallet_part', "payment where owner = id and state = 'open'")})`,
  'a coupon is held by one living order, and used when that is paid': `select it.number from coupon_claim it
    left join goods_order o on o.number = order_number where it.coupon = 'YHQ001' and it.number like 'Q%' and (
    order_number is not null and (o.coupon_claim is not it.number or o.${ended})
    or (used_at is not null) <> coalesce(o.payment is not null, 0)
    or order_number is null and exists (select 1 from goods_order where coupon_claim = it.number and not ${ended}))`,
  'points are one for each yuan of what was received': `select number from goods_order it where shop like 'S%'
    and ${sum('amount', "ledger where source = it.number and unit = 'point'")} <> iif(state = 4, (wallet_part + online_part) / 100, 0)`,
};

const folder = mkdtempSync(join(tmpdir(), 'roads-'));
let server: Awaited<ReturnType<typeof createServer>>;
let tables: DatabaseSync;
let guest: TestClient;
const members: { client: TestClient; id: string; pwd: string }[] = [];

const put = (table: string, key: any, values: object) => guest.post('/test/row', { table, key, values });
const rows = (sql: string, ...values: any[]) => tables.prepare(sql).all(...values) as any[];

beforeAll(async () => {
  server = await createServer({ data: folder, test: true });
  guest = new TestClient(await server.listen({ port: 0, host: '127.0.0.1' }));
  tables = new DatabaseSync(join(folder, 'mall.db'), { readOnly: true });
  for (const shop of ['S1', 'S2', 'S3']) await put('shop', shop, { name: shop, state: '启用' });
  // The rules pick rows by prefix, phones by 155 and shops by S, so other names here would drop
  // out of the checks.
  for (const phone of ['15500000001', '15500000002', '15500000003']) {
    const client = await guest.register(phone);
    const id = (await client.post('/sys/user/detail')).dataPack.fuserid;
    await put('address', { owner: id }, { consignee: id, phone, street: '一号', is_default: true });
    members.push({ client, id, pwd: '' });
  }
  // One has a payment password and a level.
  const [{ payment_password }] = rows("select payment_password from member where id = 'u2'");
  await put('member', members[0].id, { payment_password, level: 1 });
  members[0].pwd = md5('123456');
});

afterAll(async () => {
  tables.close();
  await server.close();
  rmSync(folder, { recursive: true });
});

/** The same numbers for the same road. */
function chances(seed: number) {
  // `seed` is the state that moves on with each call. Math.imul and `| 0` keep the steps within 32
  // bits, `>>> 0` makes the result unsigned, and the division brings it to a number from 0 up to,
  // but not including, 1.
  const next = () => {
    seed = (seed + 0x6d2b79f5) | 0;
    let value = Math.imul(seed ^ (seed >>> 15), 1 | seed);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    oneOf: <Item>(items: Item[]) => items[Math.floor(next() * items.length)],
    in: (percent: number) => next() * 100 < percent,
  };
}

async function walk(road: number) {
  const chance = chances(road);
  // The road's number makes the goods new for each road, so their stock starts full although
  // orders of earlier roads remain.
  const goods = [1, 2, 3, 4].map((index) => `G${road}-${index}`);
  for (const [index, id] of goods.entries()) {
    const promotion_price = index === 2 ? 777 : null;
    await put('goods', id, {
      shop: `S${(index % 3) + 1}`, name: id, price: [1999, 350, 5000, 12][index], promotion_price, freight: [0, 600, 0, 800][index],
      quantity: onShelf, state: '已上架',
    });
  }
  for (const { id: owner } of members) {
    await put('ledger', { reason: '奖励', source: `${road}${owner}`, unit: 'fen' }, { owner, amount: chance.oneOf([0, 1000, 8000]) });
    const terms = chance.oneOf([{ kind: '代金券', amount: 1000 }, { kind: '折扣券', rate: 0.85, has_minimum: true, minimum: 2000 }]);
    await put('coupon_claim', `Q${road}${owner}`, { owner, coupon: 'YHQ001', starts_at: '2000', ends_at: '2999', ...terms });
  }

  /** What WeChat Pay and Alipay have taken from their customers. */
  const taken = new Set<string>();
  // Numbers of pay orders: a payment's number with more after a dash. `taken` above holds the part
  // before it.
  const trades: string[] = [];
  const func = (unit: string) => `/pelv/APP/${unit}`;
  const checkout = func('DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func?ftype=');
  const cart = func('DingDanGuanLi/GouWuChe/func/GouWuChe.func?ftype=');
  const orders = func('DingDanGuanLi/WoDeDingDan/func/WoDeDingDan.func?ftype=');

  type Member = (typeof members)[number];
  type Request = () => Promise<any>;
  // Keeps to the member's four newest orders, so that actions often meet on the same one. Without
  // orders it gives DDDH0 alone.
  const orderOf = ({ id }: Member) =>
    chance.oneOf(rows('select * from goods_order where owner = ? order by rowid desc limit 4', id)) ?? { number: 'DDDH0' };

  // Reads the checkout and its first coupon now, works out the price from them, and leaves the
  // sending to the function it returns.
  const pay = async (member: Member, number: string, order: any): Promise<Request> => {
    const { client } = member;
    const shown = await client.rows(FZTVyWQ8, [['FNUMBER', 'eq', number]]);
    const { resData = [] } = await client.post(`${checkout}4`, { orderNo: number });
    const coupon = chance.in(50) ? resData[0] : undefined;
    // Yuan become whole fen row by row, since 19.99 * 100 falls just short of 1999 in floating
    // point. With a coupon of 10 yuan, 1999 - 1000 leaves 999, which wallet and online part must
    // add up to below.
    const fen = shown.reduce((total, row) => total + Math.round((row.Fmoney + row.Ffreight) * 100), 0)
      - Math.round((coupon?.SQ_couponsMoney ?? 0) * 100);
    const body = {
      orderNo: shown.map(({ FNUMBER }) => FNUMBER).join(), couponsNumber: coupon?.FreceivNum ?? '', addressId: '', remark: '',
      pwd: chance.in(95) ? member.pwd : md5('1'), yePayChecked: chance.in(60), payType: chance.oneOf(['', '0', '0', '1']),
    };
    return async () => {
      const reply = await client.post(`${checkout}3`, body);
      if (!reply.success) return reply;
      if (reply.FNUMBER) {
        const [payment] = rows('select * from payment where number = ?', reply.FNUMBER);
        expect([order.number, payment.wallet_part + payment.online_part]).toEqual([order.number, fen]);
      }
      // With `wechatpay` the money is still to come, so the trade is kept for a later notice.
      // Otherwise success has to mean that none of these orders is left without a payment.
      if (reply.wechatpay) trades.push(JSON.parse(reply.payOrderJsonStr).number);
      else expect(rows('select number from goods_order where payment is null and number in (select value from json_each(?))',
        JSON.stringify(body.orderNo.split(',')))).toEqual([]);
      return reply;
    };
  };

  // Draws belong in the outer functions, which run one after the other. The inner ones run
  // together, and a draw there would make a road depend on timing. Of the 17 entries four pay and
  // three report a result, so these come up more often.
  const actions: ((member: Member) => Request | Promise<Request>)[] = [
    ({ client }) => {
      const some = goods.filter(() => chance.in(60));
      const body = { dotype: 'add', Fid: some.join(), Famount: some.map(() => chance.oneOf([1, 2, 3])).join() };
      return () => client.post(`${cart}1`, body);
    },
    ({ client }) => () => client.post(`${cart}2`, {}),
    ({ client }) => {
      const body = { goodsId: chance.oneOf(goods), amount: chance.oneOf([1, 2, 7]) };
      return () => client.post(func('ShouYe/func/ShouYe.func?ftype=6'), body);
    },
    (member) => {
      const { number } = orderOf(member);
      return () => member.client.post(`${orders}3`, { number });
    },
    ...Array(4).fill((member: Member) => {
      const order = orderOf(member);
      return pay(member, chance.in(70) ? (order.settlement ?? order.number) : order.number, order);
    }),
    ...Array(3).fill(() => {
      const number = chance.oneOf(trades.slice(-4)) ?? 'ZF0';
      const result = chance.in(75) ? 'paid' : 'failed';
      // Noted before the notice is sent, so that it is there when the step is checked. Of `ZF1-2`
      // it keeps ZF1, the payment's number.
      if (result === 'paid') taken.add(number.split('-')[0]);
      return () => guest.post('/pay/notify', { number, result });
    }),
    (member) => {
      const { number: orderNo } = orderOf(member);
      return () => member.client.post(`${orders}1`, { orderNo, type: '取消订单' });
    },
    (member) => {
      const { number: orderNo } = orderOf(member);
      return () => member.client.post(`${orders}1`, { orderNo, type: '确认收货' });
    },
    (member) => {
      const { number: key } = orderOf(member);
      const to = chance.oneOf([3, 3, 5]);
      return () => guest.post('/test/move', { table: 'goods_order', key, to });
    },
    (member) => {
      const { number } = orderOf(member);
      const result = chance.oneOf(['refunded', 'failed', 'open']);
      return () => guest.post('/test/pay', { number, result });
    },
    ({ client }) => async () => {
      const reply = await client.post(func('GeRenZhongXin/WoDeQianBao/func/WoDeQianBao.func?ftype=1'), {
        dotype: 'create_yecz_payorder', payType: '1', Fmoney: '30.5',
      });
      trades.push(JSON.parse(reply.payOrderJsonStr).number);
      return reply;
    },
    () => {
      // Six seconds are one more than `refundTime` in the provider, enough for an open refund to
      // fall due.
      const seconds = chance.oneOf([6, 61, 400, 901]);
      return () => guest.post('/test/clock', { seconds });
    },
  ];

  for (let step = 1; step <= steps; step++) {
    const requests: Request[] = [];
    do requests.push(await chance.oneOf(actions)(chance.oneOf(members)));
    while (chance.in(40));
    // The same function goes out twice with the same body, as after a double tap.
    if (chance.in(40)) requests.push(requests[0]);
    const replies = await Promise.all(requests.map((send) => send()));

    const at = `road ${road}, step ${step}`;
    for (const reply of replies) expect(`${at}: ${reply.msg}`).not.toMatch(/服务器出错了|数据有误/);
    for (const [rule, sql] of Object.entries(books)) expect({ at, rule, broken: rows(sql) }).toEqual({ at, rule, broken: [] });
    // A paid payment with an online part must have had a notice of `paid` on this road. Those that
    // match nothing in `trades`, such as payments of earlier roads, are passed over.
    const kept = rows("select number from payment where state = 'paid' and online_part > 0 and pay_text like '%-%'");
    expect([at, kept.filter(({ number }) => trades.some((trade) => trade.startsWith(number)) && !taken.has(number))]).toEqual([at, []]);
  }
}

test('on a hundred random roads money moves once and the books agree', { timeout: 600_000 }, async () => {
  if (ROAD) return walk(Number(ROAD));
  for (let road = 1; road <= Number(ROADS); road++) await walk(road);
});
