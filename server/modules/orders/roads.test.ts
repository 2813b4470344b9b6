/*
 * Drives a real server over HTTP with randomly built requests from two members per road, and reads
 * its SQLite file directly to compare what the requests left behind with rules written as SQL. A
 * road's number seeds its choices and marks its goods and members, so that roads can share one
 * database. A step first prepares its requests, then sends them together, and checks the books
 * once all have been answered. Actions hand work to each other through the tables, the list of
 * trades and the set of those reported as paid. States seen on any road are gathered to prove at
 * the end that the walks reached them all.
 */
import { randomUUID } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { NewAfterSales } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou';
import { WholeAfterSales } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/ShouHouXiangQing';
import { CheckoutOrders } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { InvoiceLines, WholeInvoices } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/KaiFaPiao';
import { createServer } from '#/server/core/server';
import { md5, TestClient } from '#/server/core/testClient';

/**
 * Members buy, pay, cancel, send back and wait as chance has it, several requests at a time and some of them twice. After every
 * step the books must agree. `ROAD=17` walks one road again, `ROADS=5000` walks more of them.
 */
const { ROAD, ROADS = '100' } = process.env;
const steps = 18;
/**
 * Both the quantity that goods start with and the constant that the first book counts back to. An
 * amount of 7, which one action may ask for, is thus more than the shelf ever holds.
 */
const onShelf = 6;

/**
 * A sum over no rows is null in SQL, and a comparison with null is not true, so a broken row would
 * go unreported. The 0 keeps such rows comparable. `from` may bring its own join and where.
 */
const sum = (column: string, from: string) => `coalesce((select sum(${column}) from ${from}), 0)`;
/**
 * `paid_for` is a list joined by ",". The commas around both sides make only whole numbers match:
 * ",A12," does not contain ",A1,". The statement around it has to call the order `it`.
 */
const covers = "instr(',' || paid_for || ',', ',' || it.number || ',')";
/**
 * The same states as in `isOver`. It begins with `in` so that a rule can write both `state
 * ${ended}` and `state not ${ended}`.
 */
const ended = 'in (0, 5, 7)';
const hasCase = (condition: string) => `exists (select 1 from after_sales c where c.order_number = it.number and ${condition})`;

/**
 * Must match the ids that `newMember` gives out: road 17 has 'm17-0' and 'm17-1'. A third member
 * would go unchecked until added here.
 */
const theirs = "in ('m' || :road || '-0', 'm' || :road || '-1')";

/** Each statement finds rows that break its rule. The members and goods of a road bear its number. */
const books = {
  'goods are on the shelf or in an order': `select id from goods where id glob 'G' || :road || '-*' and (quantity < 0
    or ${onShelf} <> quantity + ${sum('line.quantity', `order_line line join goods_order it on it.number = order_number
      where line.goods = goods.id and (it.state not ${ended} or ${hasCase("c.type = '货已发仅退款' and c.state = '退款成功'")})`)})`,

  'an order is paid for once, and in full': `select number, state from goods_order it where owner ${theirs} and (
    (payment is not null) <> (select count(*) from payment where owner = it.owner and state = 'paid' and ${covers})
    or payment is null and state not in (0, 1, 5) or payment is not null and state = 1
    or payment is not null and wallet_part + online_part <> goods_money + freight - coupon_money)`,

  'orders that were settled together bear one freight, while one of them can': `select settlement from goods_order it
    where owner ${theirs} and state not ${ended} and settlement is not null group by settlement
    having sum(freight > 0) > 1 or max(freight) < (select max(coalesce(goods.freight, 0)) from order_line line
      join goods on goods.id = line.goods join goods_order o on o.number = order_number
      where o.settlement = it.settlement and o.state not ${ended})
    and sum(state = 1 and not exists (select 1 from payment where ${covers})) > 0`,

  'an invoice that waits is for what its orders have cost': `select number from invoice it where owner ${theirs}
    and state = '等待出票' and amount is not (select sum(wallet_part + online_part) from invoice_line line
      join goods_order o on o.number = source where invoice = it.number and o.state not ${ended})`,

  'a payment is what its orders have cost': `select number from payment it
    where owner ${theirs} and state = 'paid' and purpose = '订单' and (wallet_part, online_part) is not
      (select sum(wallet_part), sum(online_part) from goods_order where payment = it.number)`,

  'the wallet holds what came in and was not spent': `select id from wallet it where id ${theirs} and (
    balance <> ${sum('amount', "ledger where owner = it.id and reason = '奖励'")}
      + ${sum('online_part', "payment where owner = it.id and state = 'paid' and purpose = '充值'")}
      - ${sum('wallet_part', `goods_order where owner = it.id and state not ${ended}`)}
    or balance < ${sum('wallet_part', "payment where owner = it.id and state = 'open'")})`,

  'a coupon is held by one living order, and used when that is paid': `select it.number from coupon_claim it
    left join goods_order o on o.number = order_number where it.owner ${theirs} and (
      order_number is not null and (o.coupon_claim is not it.number or o.state ${ended})
      or (used_at is not null) <> (o.payment is not null)
      or order_number is null and exists (select 1 from goods_order where coupon_claim = it.number and state not ${ended}))`,

  'points are one for each yuan of what was received': `select number from goods_order it where owner ${theirs}
    and ${sum('amount', "ledger where source = it.number and unit = 'point'")}
      <> iif(4 in (state, iif(state = 6, state_before, 0)), (wallet_part + online_part) / 100, 0)`,

  'an order is in after-sales while its case is open, and ends with it': `select number from goods_order it
    where owner ${theirs} and ((state = 6) <> ${hasCase("c.state not in ('退款成功', '退款失败')")}
      or (state = 7) <> ${hasCase("c.state = '退款成功'")})`,
};

/** The states that a road has reached. */
const places = `select 'order ' || state place from goods_order where owner ${theirs}
  union select 'refund ' || refund from goods_order where owner ${theirs}
  union select 'case ' || state from after_sales where owner ${theirs}
  union select iif(wallet_part = 0, 'online ', iif(online_part, 'both ', 'wallet ')) || state
    from payment where owner ${theirs} and purpose = '订单'`;
/**
 * Shared by all roads and never emptied, since a single road is not expected to reach every place.
 */
const visited = new Set<string>();

const folder = mkdtempSync(join(tmpdir(), 'roads-'));
let server: Awaited<ReturnType<typeof createServer>>;
let tables: DatabaseSync;
let guest: TestClient;

/**
 * Reads past the server, on a connection of its own, so it sees only what has been committed.
 */
const rows = (sql: string, values: Record<string, any> = {}) => tables.prepare(sql).all(values) as any[];

// The server has to come first: a read-only connection cannot create the database file. Port 0
// lets the system pick a free one.
beforeAll(async () => {
  server = await createServer({ data: folder, test: true });
  guest = new TestClient(await server.listen({ port: 0, host: '127.0.0.1' }));
  tables = new DatabaseSync(join(folder, 'mall.db'), { readOnly: true });
});
// The folder goes last, when neither connection holds the file open any more.
afterAll(async () => {
  tables.close();
  await server.close();
  rmSync(folder, { recursive: true });
});

/** Chance that makes the same choices whenever a road is walked. */
function chances(seed: number) {
  // Each call moves the seed on by a fixed step and mixes its bits. `>>> 0` makes the result
  // unsigned, so that the division gives a number from 0 up to, but not including, 1; `oneOf`
  // relies on that to stay inside its list.
  const next = () => {
    seed = (seed + 0x6d2b79f5) | 0;
    let value = Math.imul(seed ^ (seed >>> 15), 1 | seed);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    in: (percent: number) => next() * 100 < percent,
    // An empty list gives undefined, which callers use as "nothing to choose from". It still takes
    // one draw.
    oneOf: <Item>(items: Item[]) => items[Math.floor(next() * items.length)],
  };
}

/**
 * Amounts are in fen. The goods differ in freight, two having none, so that passing on the highest
 * freight of a settlement can go wrong visibly.
 */
const shelf = [
  { shop: 'DP000001', price: 1999 },
  { shop: 'DP000002', price: 350, freight: 600 },
  { shop: 'DP000003', price: 5000, promotion_price: 777 },
  { shop: 'DP000001', price: 12, freight: 800 },
];
/**
 * With goods paid at 1999 each, one piece stays under the minimum of 2000 and the second coupon
 * takes off nothing; two pieces make 3998, less 3398 after rounding, so 600. The first coupon on
 * goods for 12 takes off only 11, as one fen must be left.
 */
const coupons = [
  { kind: '代金券', amount: 1000 },
  { kind: '折扣券', rate: 0.85, has_minimum: true, minimum: 2000 },
];

async function walk(road: number) {
  // Everything on the road draws from this one sequence, so an added, removed or reordered draw
  // changes all that follows, and a road that failed before may then pass.
  const chance = chances(road);
  const goods = shelf.map((_, index) => `G${road}-${index}`);
  for (const [index, id] of goods.entries()) {
    await guest.put('goods', id, { ...shelf[index], name: id, quantity: onShelf, state: '已上架' });
  }

  async function newMember(index: number) {
    const id = `m${road}-${index}`;
    // Ten numbers are set aside per road, so phones don't collide: road 17 has 15500000170 and
    // 15500000171.
    const phone = String(15500000000 + road * 10 + index);
    // Checking passwords is slow on purpose, so few have one: that of u2.
    const hasPassword = index === 0 && road % 20 === 1;
    const [{ payment_password }] = rows("select payment_password from member where id = 'u2'");
    await guest.put('member', id, { owner: id, phone, level: index, payment_password: hasPassword ? payment_password : null });
    await guest.put('address', { owner: id }, { consignee: id, phone, street: '一号', is_default: true });
    await guest.put('ledger', { reason: '奖励', source: id, unit: 'fen' }, { owner: id, amount: chance.oneOf([0, 500, 3000]) });
    // The long span keeps the coupon valid however far the steps move the clock.
    await guest.put('coupon_claim', `Q${id}`, { owner: id, starts_at: '2000', ends_at: '2999', ...chance.oneOf(coupons) });
    await guest.post('/sms/captcha', { phone });
    const { code: captcha } = await guest.post('/test/sms', { phone });
    const { token } = await guest.post('/login/sso-login', { type: 'sms', phone, captcha });
    return { id, client: new TestClient(guest.address, token), pwd: hasPassword ? md5('123456') : '' };
  }
  // One after the other, because both draw from the same chance; side by side, their draws could
  // interleave differently from run to run.
  const members = [await newMember(0), await newMember(1)];
  type Member = (typeof members)[number];
  type Request = () => Promise<any>;

  /** One of the member's orders, mostly one for which the next request makes sense. */
  const orderOf = ({ id }: Member, fits = '1') =>
    chance.oneOf(rows(`select * from goods_order where owner = :id and ${chance.in(90) ? fits : '1'} order by rowid`, { id }));

  // The digit that callers append completes `ftype`: `${checkout}4` asks for the operation
  // 'TiJiaoDingDan 4'.
  const func = (name: string) => `/pelv/APP/${name}.func?ftype=`;
  const checkout = func('DingDanGuanLi/GouWuChe/func/TiJiaoDingDan');
  const cart = func('DingDanGuanLi/GouWuChe/func/GouWuChe');
  const orders = func('DingDanGuanLi/WoDeDingDan/func/WoDeDingDan');

  /** Pay orders that were given out, and those that WeChat Pay or Alipay took money for. */
  const trades: string[] = [];
  // Payment numbers for which "paid" was reported. A step ends by checking that no payment with an
  // online part is paid without being in here.
  const taken = new Set<string>();

  /** Pays what the checkout shows, and not a fen more. */
  async function pay(member: Member): Promise<Request | undefined> {
    const { client, pwd } = member;
    const order = orderOf(member, 'state = 1');
    if (!order) return undefined;
    // `ordersOf` takes either number: that of the settlement pays all its orders together, that of
    // the order pays it alone and leaves the others.
    const orderNo = chance.in(70) ? (order.settlement ?? order.number) : order.number;
    const shown = await client.rows(CheckoutOrders, [['FNUMBER', 'eq', orderNo]]);
    const { resData = [] } = await client.post(`${checkout}4`, { orderNo });
    const coupon = chance.in(50) ? resData[0] : undefined;
    // In yuan, with the coupon taken off from the start: 19.99 and 6 freight less 10 make 15.99.
    // Floating-point sums may be slightly off, hence `toFixed(2)` for the request and rounding to
    // 1599 fen for the comparison.
    const amount = shown.reduce((total, { Fmoney, Ffreight }) => total + Fmoney + Ffreight, -(coupon?.SQ_couponsMoney ?? 0));
    const body = {
      orderNo: shown.map(({ FNUMBER }) => FNUMBER).join(), couponsNumber: coupon?.FreceivNum ?? '', addressId: '', remark: '',
      Fmoney: amount.toFixed(2),
      pwd: chance.in(90) ? pwd : md5('1'), yePayChecked: chance.in(60), payType: chance.oneOf(['', '0', '0', '1']),
    };
    // Drawn now and not in the request below. Requests run at the same time, and a draw inside one
    // would depend on which reply comes first.
    const outcome = chance.oneOf(['paid', 'paid', 'paid', 'paid', 'failed', 'undecided', 'cancelled']);
    return async () => {
      const reply = await client.post(`${checkout}3`, body);
      // Nothing is left to pay outside, so the orders must already have their payment when the
      // reply arrives.
      if (reply.wechatpay === false) {
        const named = "instr(',' || :orderNo || ',', ',' || number || ',')";
        const unpaid = rows(`select number from goods_order where payment is null and ${named}`, { orderNo: body.orderNo });
        expect(unpaid).toEqual([]);
      }
      if (reply.FNUMBER) {
        const [{ charged }] = rows('select wallet_part + online_part charged from payment where number = :FNUMBER', {
          FNUMBER: reply.FNUMBER,
        });
        // Other requests may have changed the orders since the page was read. The server may then
        // refuse, but a payment it does make has to be for the amount shown.
        expect(charged).toBe(Math.round(amount * 100));
      }
      if (reply.wechatpay) {
        const { number } = JSON.parse(reply.payOrderJsonStr);
        trades.push(number);
        // An undecided trade stays in `trades`, where a later step may still report on it or the
        // clock may overtake it.
        if (outcome !== 'undecided') await report(number, outcome);
      }
      return reply;
    };
  }

  /** Reports the result of a payment, as the pay dialog does. */
  const report = (number: string, result: string) => {
    // A trade's number can carry a suffix after "-"; the part before it is what gets compared with
    // `payment.number`.
    if (result === 'paid') taken.add(number.split('-')[0]);
    return guest.post('/pay/notify', { number, result });
  };

  const post = (client: TestClient, path: string, body: object): Request => () => client.post(path, body);

  /** A request about one of the member's orders, if there is one to speak of. */
  const about = (fits: string, ask: (number: string, client: TestClient, state: number) => Request) => (member: Member) => {
    // The order and its state are fixed here, before anything is sent. A cancellation may
    // therefore arrive with an outdated state, which the server has to refuse.
    const order = orderOf(member, fits);
    return order && ask(order.number, member.client, order.state);
  };
  const change = (type: string, fits: string) =>
    about(fits, (orderNo, client, state) => post(client, `${orders}1`, { orderNo, type, state: String(state) }));

  const openCase = (fits: string) => about(fits, (FDDH, client) => {
    // Built once per request, so that sending it twice repeats the same FGUID. That id is not
    // drawn from the seed and differs between walks.
    const application = { FDDH, FC2: chance.oneOf(['货已发仅退款', '退货退款']), FGUID: randomUUID(), $state: 'rsInsert' };
    return () => client.save(NewAfterSales, application);
  });

  const ship = about('state = 2', (key) =>
    post(guest, '/test/move', { table: 'goods_order', key, to: chance.oneOf([3, 3, 3, 5]) }));

  const invoice = about('state in (2, 3, 4)', (ForderNo, client) => {
    const lines = { modelFilePath: InvoiceLines.modelFile, data: [{ ForderNo, $state: 'rsInsert' }] };
    const header = { Fcontent: '商品卡明细', FheaderType: '个人/非企业单位', Fheader: '周', Femail: 'a@b.cn' };
    return () => client.save(WholeInvoices, { ...header, BoymeRWV: lines, $state: 'rsInsert' });
  });

  const decide = about("refund = 'open'", (number) =>
    post(guest, '/test/pay', { number, result: chance.oneOf(['refunded', 'failed', 'open']) }));

  /** A case goes on: the shop judges it, fitting or not, or the buyer sends the goods back. */
  const goOn = ({ id, client }: Member) => {
    const found = chance.oneOf(rows("select * from after_sales where owner = :id and state not in ('退款成功', '退款失败')", { id }));
    if (!found) return undefined;
    const { guid, number: key, state } = found;
    const parcel = { FexpressNumber: 'SF1', $state: 'rsUpdate', $old: { FGUID: guid } };
    if (state === '待寄件' && chance.in(80)) return () => client.save(WholeAfterSales, parcel);
    // A case in 待审核 goes to 待寄件 in 85 of 100 moves: 80 directly, and a quarter of the other 20.
    // The rest try steps that may not fit.
    const to = state === '待审核' && chance.in(80) ? '待寄件' : chance.oneOf(['待寄件', '寄件中', '退款成功', '退款失败']);
    return post(guest, '/test/move', { table: 'after_sales', key, to });
  };

  // Repeating an action is its weight in the draw. Of the 38 entries below ten are `goOn`, which
  // often finds no open case and gives no request.
  const often = <Action>(times: number, action: Action) => Array.from({ length: times }, () => action);
  const actions: ((member: Member) => Request | undefined | Promise<Request | undefined>)[] = [
    ...often(3, pay),
    () => {
      // One of the last four trades, perhaps long decided, so reports also come late, twice or in
      // contradiction. Before there is any trade, a number that none was given stands in.
      const late = [chance.oneOf(trades.slice(-4)) ?? 'ZF0', chance.oneOf(['paid', 'paid', 'failed', 'cancelled'])] as const;
      return () => report(...late);
    },
    ({ client }) => {
      const some = goods.filter(() => chance.in(60));
      return post(client, `${cart}1`, { dotype: 'add', Fid: some.join(), Famount: some.map(() => chance.oneOf([1, 2, 3])).join() });
    },
    ({ client }) => post(client, `${cart}2`, {}),
    ({ client }) => post(client, `${func('ShouYe/func/ShouYe')}6`, { goodsId: chance.oneOf(goods), amount: chance.oneOf([1, 2, 7]) }),
    about('1', (number, client) => post(client, `${orders}3`, { number })),
    change('取消订单', 'state = 1'),
    change('取消订单', 'state = 2'), change('取消订单', 'state = 2 and online_part'),
    ...often(2, change('确认收货', 'state = 3')),
    ...often(4, ship),
    ...often(3, decide),
    openCase('state = 2'), ...often(4, openCase('state in (3, 4)')),
    ...often(10, goOn), invoice,
    ({ client }) => async () => {
      const recharge = { dotype: 'create_yecz_payorder', payType: '1', Fmoney: '30.5' };
      const reply = await client.post(`${func('GeRenZhongXin/WoDeQianBao/func/WoDeQianBao')}1`, recharge);
      // Only noted here. The recharge counts for the wallet once the late report above happens to
      // pick it as paid.
      trades.push(JSON.parse(reply.payOrderJsonStr).number);
      return reply;
    },
    () => post(guest, '/test/clock', { seconds: chance.oneOf([2, 61, 901]) }),
  ];

  // node:sqlite refuses a named value that the statement does not use, so each statement given to
  // this must mention `:road`. It is bound as text because the ids are put together from it.
  const look = (sql: string) => rows(sql, { road: String(road) });
  for (let step = 1; step <= steps; step++) {
    const requests: Request[] = [];
    // At least one request, and after each try a 40% chance of another. Actions that return
    // undefined don't count, so the loop goes on until something can be sent.
    while (!requests.length || chance.in(40)) {
      const request = await chance.oneOf(actions)(chance.oneOf(members));
      if (request) requests.push(request);
    }
    // The very same function runs twice, with equal body and outcome, as when a button is pressed
    // twice.
    if (chance.in(40)) requests.push(requests[0]);
    // Waits for every reply, including the payment reports made inside `pay`, so the books are not
    // read halfway through a request.
    const replies = await Promise.all(requests.map((send) => send()));

    const at = `road ${road}, step ${step}`;
    // Refusals are expected, since many requests don't fit. Only the messages for a server error
    // and for invalid data fail the walk.
    for (const { msg } of replies) expect(`${at}: ${msg}`).not.toMatch(/服务器出错了|数据有误/);
    for (const [rule, sql] of Object.entries(books)) {
      // Place and rule are part of the compared value so that a failure names the road to walk
      // again.
      expect({ at, rule, broken: look(sql) }).toEqual({ at, rule, broken: [] });
    }
    const kept = look(`select number from payment where owner ${theirs} and state = 'paid' and online_part`);
    expect({ at, unpaid: kept.filter(({ number }) => !taken.has(number)) }).toEqual({ at, unpaid: [] });
    for (const { place } of look(places)) visited.add(place);
  }
}

test('on a hundred random roads money moves once and the books agree', { timeout: 600_000 }, async () => {
  // Returns before the check on reached states, which one road alone could not pass. A small
  // `ROADS` may fail it too.
  if (ROAD) return walk(Number(ROAD));
  for (let road = 1; road <= Number(ROADS); road++) await walk(road);

  // Together the roads have reached every state.
  const everywhere = [
    ...[0, 1, 2, 3, 4, 5, 6, 7].map((state) => `order ${state}`), 'refund open', 'refund done', 'refund failed',
    ...['退款中', '待审核', '待寄件', '待收件', '退款成功', '退款失败'].map((state) => `case ${state}`),
    ...['open', 'closed', 'failed', 'paid'].flatMap((state) => [`online ${state}`, `both ${state}`]), 'wallet paid',
  ];
  expect(everywhere.filter((place) => !visited.has(place))).toEqual([]);
});
