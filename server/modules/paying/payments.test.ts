/*
 * Drives the whole path from cart or direct purchase through checkout, payment, refund and
 * delivery, by HTTP requests against one running test server. Tests set up rows with `put`, act as
 * registered members through their clients, and play the payment provider and the passing of time
 * through special test routes. Amounts go in as fen and come back from the pages as yuan. Goods,
 * shops and the clock are shared by all tests and changes to them last, so tests keep apart by
 * registering new members and by using goods or groups of their own where they alter them.
 */
import { describe, expect, test } from 'vitest';
import { CheckoutOrders } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { PointsBalance } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/JiFenDiKou';
import { MyOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan';
import { OrderParcels, ParcelEvents } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WuLiuGenZong';
import { PaymentPassword } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/dataset/WoDeQianBao';
import { WalletBalance } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { HomeMembership } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng';
import { startTestServer } from '#/server/core/startTestServer';
import { md5, type TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
const { put } = guest;

/**
 * Moves the server's clock instead of sleeping. The reply carries the server's time, so `wait(0)`
 * just reads it.
 */
const wait = (seconds: number) => guest.post('/test/clock', { seconds });

for (const shop of ['S1', 'S2']) await put('shop', shop, { name: shop, state: '启用' });
// The threshold is in fen: the recharge of 500.50 further down gives 50050, which is past 50000,
// and so brings a member without a level to level 9.
await put('level', '9', { number: 'L9', factor: 0.9, threshold: 50000 });
/**
 * Prices are chosen so that level 9 and a promotion each win once: honey is 4500 by level against
 * 3000 on promotion, oil 4500 by level against 4800. Nuts are the only goods of the second shop,
 * which is what splits a cart into two orders.
 */
const goods = {
  tea: { shop: 'S1', price: 1999, freight: 500 },
  honey: { shop: 'S1', price: 5000, promotion_price: 3000 },
  oil: { shop: 'S1', price: 5000, promotion_price: 4800 },
  nuts: { shop: 'S2', price: 2500, freight: 800, category: 'FL301' },
};
for (const [id, values] of Object.entries(goods)) await put('goods', id, { ...values, name: id, state: '已上架', quantity: 50 });

/**
 * Ends in an open `ftype=`, so that callers pick the action by appending its number or name, as in
 * `${cart}1`.
 */
const func = (name: string) => `/pelv/APP/${name}.func?ftype=`;
const cart = func('DingDanGuanLi/GouWuChe/func/GouWuChe');
const checkout = func('DingDanGuanLi/GouWuChe/func/TiJiaoDingDan');
const orders = func('DingDanGuanLi/WoDeDingDan/func/WoDeDingDan');
const home = func('ShouYe/func/ShouYe');
/**
 * The form of an ordinary refusal, which comes with status 200. `toEqual` does not allow further
 * keys, so matching `refused()` also proves that the page was not told to show the password field;
 * that needs `showPwd` in `more`.
 */
const refused = (more: object = {}) => ({ success: false, status: 200, msg: expect.any(String), message: expect.any(String), ...more });

/**
 * Counts up with each registration, so that no two members share a number. After `newMember` it
 * holds the number of the member made last, which the password test relies on.
 */
let phone = 15500000000;
/** A new member with an address, and `wallet` fen in the wallet. */
async function newMember({ wallet = 0, ...values }: Record<string, any> = {}) {
  const client = await guest.register(String(++phone));
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  await put('member', id, values);
  await put('address', { owner: id }, { consignee: '周', phone, street: '一号', is_default: true });
  // The balance is not set directly but comes from a ledger row in fen: a `wallet` of 1000 is
  // shown as 10.
  if (wallet) await put('ledger', { reason: '奖励', source: id, unit: 'fen' }, { owner: id, amount: wallet });
  // The defaults choose neither the wallet nor a provider, so a call without `more` is refused.
  // Each test names just the choices that matter to it.
  const pay = (orderNo: string, more: object) =>
    client.post(`${checkout}3`, { orderNo, pwd: '', yePayChecked: false, payType: '', couponsNumber: '', addressId: '', remark: '', ...more });
  return { id, client, pay };
}
/**
 * Plays the provider. The number has to be read from the pay order text, since that one ends in a
 * random part which `FNUMBER` lacks.
 */
const notify = ({ payOrderJsonStr }: any, result = 'paid') =>
  guest.post('/pay/notify', { number: JSON.parse(payOrderJsonStr).number, result });
const balance = async (client: TestClient) => (await client.rows(WalletBalance))[0].Fmoney1;

describe('what is charged', () => {
  // Takes a fixed amount in fen: 1000 is 10 off.
  const cash = (amount: number, more: object = {}) => ({ kind: '代金券', amount, ...more });
  // The member pays 85%, so 15% comes off: 25 gives 3.75, and 19.99 gives 2.9985, rounded to 3.
  const rate = { kind: '折扣券', rate: 0.85 };
  const minimum = { has_minimum: true, minimum: 5000 };

  // All in yuan, and in the order in which the row is put together before the comparison below.
  // Goods and freight less the coupon equal wallet and online together.
  type Order = [goods: number, freight: number, coupon: number, wallet: number, online: number];
  // Each tuple after the member's values is one expected order, sorted by order number. At level 9
  // a tea is 1999 * 0.9 = 1799.1, so 17.99, and three are 53.97. The coupon of 99 stops at 19.98
  // to leave one fen of the goods, and the freight of 5 comes on top: 5.01. With 30 in the wallet,
  // the first order takes 19.99 + 8 = 27.99 and the second gets the remaining 2.01, which leaves
  // 22.99 to pay online. The share goes to the second order because 7.50 off 50 beats 4.50 off 30.
  const cases: [string, lines: string, member: Record<string, any>, ...Order[]][] = [
    ['the price, and the highest freight once', 'tea*2', {}, [39.98, 5, 0, 0, 44.98]],
    ['less by level, in whole fen for each unit', 'tea*3', { level: 9 }, [53.97, 5, 0, 0, 58.97]],
    ['the promotion price or that of the level', 'honey*1 oil*1', { level: 9 }, [75, 0, 0, 0, 75]],
    ['an order for each shop, the freight on the first', 'tea*1 nuts*1', {}, [19.99, 8, 0, 0, 27.99], [25, 0, 0, 0, 25]],
    ['less a coupon', 'honey*2', { coupon: cash(1000, minimum) }, [60, 0, 10, 0, 50]],
    ['less a share', 'tea*1', { coupon: rate }, [19.99, 5, 3, 0, 21.99]],
    ['one fen at least, and the freight', 'tea*1', { coupon: cash(9900) }, [19.99, 5, 19.98, 0, 5.01]],
    ['a coupon off one order', 'honey*1 nuts*1', { coupon: cash(1000) }, [30, 8, 10, 0, 28], [25, 0, 0, 0, 25]],
    ['off the one that it is for', 'honey*1 nuts*1', { coupon: cash(1000, { shop: 'S2' }) }, [30, 8, 0, 0, 38], [25, 0, 10, 0, 15]],
    ['off the one where it takes most', 'honey*1 nuts*2', { coupon: rate }, [30, 8, 0, 0, 38], [50, 0, 7.5, 0, 42.5]],
    ['from the wallet first, order by order', 'tea*1 nuts*1', { wallet: 3000 }, [19.99, 8, 0, 27.99, 0], [25, 0, 0, 2.01, 22.99]],
    ['from the wallet alone if it can', 'honey*1', { wallet: 3000 }, [30, 0, 0, 30, 0]],
  ];

  test.each(cases)('%s', async (_, lines, { coupon, ...values }, ...expected) => {
    const { id, client, pay } = await newMember(values);
    if (coupon) await put('coupon_claim', `Q${id}`, { owner: id, starts_at: '2000', ends_at: '2999', ...coupon });
    // Turns "tea*1 nuts*1" into "tea,nuts" and "1,1", the two parallel lists that the cart
    // expects.
    const [goods, amounts] = [0, 1].map((part) => lines.split(' ').map((line) => line.split('*')[part]).join());
    await client.post(`${cart}1`, { dotype: 'add', Fid: goods, Famount: amounts });
    const { fnumber } = await client.post(`${cart}2`);

    const { resData } = await client.post(`${checkout}4`, { orderNo: fnumber });
    // The number of a checkout finds one row for each shop's order. Paying then takes the orders'
    // own numbers, joined by commas.
    const shown = await client.rows(CheckoutOrders, [['FNUMBER', 'eq', fnumber]]);
    // Takes the first coupon offered, or none if the list is empty. The wallet is used whenever
    // the case names one.
    const way = { payType: '0', yePayChecked: 'wallet' in values, couponsNumber: resData[0]?.FreceivNum };
    const reply = await pay(shown.map(({ FNUMBER }) => FNUMBER).join(), way);
    // Without an online part there is no provider to report anything: the wallet has settled the
    // payment at once.
    if (reply.wechatpay) await notify(reply);

    // Sorted by number, because the expected tuples are compared by position.
    const paid = await client.rows(MyOrders, [], { __body: JSON.stringify({ orderBy: [{ name: 'FNUMBER' }] }) });
    expect(paid.map((row) => [row.ForderMoney, row.Ffreight, row.FcouponsMoney, row.Fmoney1, row.Fmoney2])).toEqual(expected);
    expect(paid.every(({ Fstate, Fmoney, SQ_Fmoney }) => Fstate === '2' && SQ_Fmoney === String(Fmoney))).toBe(true);
  });

  test('a coupon is offered only where it takes something off', async () => {
    const { id, client, pay } = await newMember();
    // Each claim but `shop` and `category` fails for a single reason. Nuts for 25 are below the
    // minimum of 50, belong to another category than FL101, and the remaining three are not yet
    // valid, expired or used.
    const terms = {
      minimum: cash(1000, minimum), shop: cash(1000, { shop: 'S2' }), others: cash(1000, { goods_category: 'FL101' }),
      early: cash(1000, { starts_at: '2999' }), late: cash(1000, { ends_at: '2001' }), used: cash(1000, { used_at: '2020' }),
      category: { ...rate, goods_category: 'FL3' },
    };
    await put('category', 'FL3', { name: '果' });
    // Nuts are in FL301, so the coupon for FL3 fits them only through this parent.
    await put('category', 'FL301', { parent: 'FL3' });
    // The key becomes the coupon's number, by which the expectations below name it. The terms are
    // spread last so that they can override the dates.
    for (const [number, more] of Object.entries(terms)) {
      await put('coupon_claim', number, { owner: id, starts_at: '2000', ends_at: '2999', ...more });
    }
    const { fnumber } = await client.post(`${home}6`, { goodsId: 'nuts', amount: 1 });
    const { resData } = await client.post(`${checkout}4`, { orderNo: fnumber });
    expect(resData.map((row: any) => [row.FreceivNum, row.SQ_couponsMoney]).sort()).toEqual([['category', 3.75], ['shop', 10]]);
    // Leaving a coupon out of the offer is not enough: naming its number in the payment must fail
    // too.
    expect(await pay(fnumber, { payType: '0', couponsNumber: 'minimum' })).toEqual(refused());
  });
});

test('a checkout that is opened again shows the coupon that the order holds, and can let it go', async () => {
  const { id, client, pay } = await newMember({ level: 9 });
  const coupon = { kind: '代金券', amount: 1000, instructions: '每单一张', starts_at: '2000', ends_at: '2999' };
  await put('coupon_claim', `Q${id}`, { owner: id, ...coupon });
  const { fnumber } = await client.post(`${home}6`, { goodsId: 'nuts', amount: 2 });
  // The payment is begun but never reported, so the order stays unpaid while it already holds the
  // coupon.
  await pay(fnumber, { payType: '0', couponsNumber: `Q${id}` });

  // Two nuts cost 50, or 45 at level 9. `Fmoney3` adds up what was saved: 5 by level and 10 by
  // coupon.
  const [shown] = await client.rows(CheckoutOrders, [['FNUMBER', 'eq', fnumber]]);
  expect(shown).toMatchObject({
    ForderMoney1: 50, ForderMoney: 45, Fmoney: 45, Fmoney3: 15, Ffreight: 8,
    FcouponsId: `Q${id}`, FcouponsMoney: 10, FcouponsType: '代金券', FcouponsMoneyText: '每单一张',
  });
  const offered = async () => (await client.post(`${checkout}4`, { orderNo: fnumber })).resData.length;
  // The coupon must still be on offer for the order that holds it, or the page could not show it
  // as chosen.
  expect(await offered()).toBe(1);
  // Paying with an empty coupon number releases the coupon. The amount rises to 45 + 8 = 53, and
  // only the 5 by level remain as saved.
  expect(JSON.parse((await pay(fnumber, { payType: '0' })).payOrderJsonStr)).toMatchObject({ amount: '53.00', title: 'nuts' });
  expect(await client.rows(CheckoutOrders, [['FNUMBER', 'eq', fnumber]])).toMatchObject([{ FcouponsId: null, Fmoney3: 5 }]);
});

// Both orders share one freight of 8, carried by the first. When that closes, the next takes what
// its own goods need: 5 for tea, 8 for nuts. The closed order keeps showing its 8.
test.each([
  ['to the next, for the goods that are left', 'nuts,tea', false, [8, 5]],
  ['to the next in full, where those need it', 'tea,nuts', false, [8, 8]],
  ['nowhere, while the next is being paid', 'nuts,tea', true, [8, 0]],
])('the freight of an order that closes unpaid goes %s', async (_, Fid, isPaying, expected) => {
  const { client, pay } = await newMember();
  await client.post(`${cart}1`, { dotype: 'add', Fid, Famount: '1,1' });
  const { fnumber } = await client.post(`${cart}2`);
  const [first, second] = await client.rows(CheckoutOrders, [['FNUMBER', 'eq', fnumber]]);
  // The amount of an open payment is already fixed in its pay order, so freight must not be added
  // to this order now.
  if (isPaying) await pay(second.FNUMBER, { payType: '0' });
  await client.post(`${orders}1`, { orderNo: first.FNUMBER, type: '取消订单', state: '1' });
  const freight = await Promise.all([first, second].map(({ FNUMBER }) => client.rows(CheckoutOrders, [['FNUMBER', 'eq', FNUMBER]])));
  expect(freight.map(([{ Ffreight }]) => Ffreight)).toEqual(expected);
});

test('orders go to the default address, or else to the one saved last', async () => {
  const { id, client } = await newMember();
  // Takes the default from the address made at registration, so that the time of saving decides.
  await put('address', { owner: id }, { is_default: null });
  // The late `edited` makes this one the last saved, although the next address is put after it.
  await put('address', { owner: id, street: '二号' }, { consignee: '周', is_default: false, edited: '2999' });
  await put('address', { owner: id, street: '三号' }, { consignee: '周', is_default: false });
  const street = async (goodsId: string) => {
    const { fnumber } = await client.post(`${home}6`, { goodsId, amount: 1 });
    return (await client.rows(CheckoutOrders, [['FNUMBER', 'eq', fnumber]]))[0].Faddress;
  };
  expect(await street('tea')).toBe('二号');
  await put('address', { owner: id, street: '三号' }, { is_default: true });
  // Other goods than before, since buying the same again can answer the order that exists already.
  expect(await street('nuts')).toBe('三号');
});

test('what is sold no longer cannot be ordered by any way', async () => {
  const { client } = await newMember();
  // Goods of its own, because the test empties their stock and withdraws them, which would spoil
  // tea for the other tests.
  await put('goods', 'oats', { ...goods.tea, name: 'oats', state: '已上架', quantity: 5 });
  const buyNow = () => client.post(`${home}6`, { goodsId: 'oats', amount: 1 });
  const { fnumber: number } = await buyNow();
  await client.post(`${cart}1`, { dotype: 'add', Fid: 'oats', Famount: '1' });
  await wait(61);

  const gone = { success: false, status: 500, msg: '"oats"已下架' };
  // Buying directly, checking out the cart, and ordering an earlier order once more. Each has to
  // check the goods anew.
  const everyWay = async () => [await buyNow(), await client.post(`${cart}2`), await client.post(`${orders}3`, { number })];
  // Three are asked for in both rounds: with none left the goods are sold out, with two left the
  // message says how many remain.
  for (const [quantity, msg] of [[0, '"oats"已售完'], [2, '"oats"库存不足，仅剩2件']] as const) {
    await put('goods', 'oats', { quantity });
    expect(await client.post(`${home}6`, { goodsId: 'oats', amount: 3 })).toEqual({ ...gone, msg });
  }
  await put('goods', 'oats', { state: '已下架' });
  expect(await everyWay()).toEqual([gone, gone, gone]);
  // The goods are on sale again here, but their shop is closed, which must have the same effect.
  await put('shop', 'S9', { state: '关闭' });
  await put('goods', 'oats', { state: '已上架', shop: 'S9' });
  expect(await everyWay()).toEqual([gone, gone, gone]);
});

test('what cannot be paid is refused, and what is paid stays paid', async () => {
  const { id, client, pay } = await newMember({ wallet: 1000 });
  const buy = async () => (await client.post(`${home}6`, { goodsId: 'nuts', amount: 1 })).fnumber;
  const number = await buy();
  expect(await buy()).toBe(number); // A second tap.
  expect(await client.post(`${orders}3`, { number })).toMatchObject({ fnumber: number });

  // Nuts with freight cost 33, so the 10 in the wallet cannot pay alone. Then follow an unknown
  // way of paying, an unknown order, a known one joined with an unknown one, no order, and an
  // unknown address. Number and choices are compared along with the reply so that a failure shows
  // which case it was.
  for (const [orderNo, way] of [
    [number, {}], [number, { yePayChecked: true }], [number, { payType: '7' }], ['NEW-270101-9999', { payType: '0' }],
    [`${number},DDDH1`, { payType: '0' }], ['', { payType: '0' }], [number, { payType: '0', addressId: 'nowhere' }],
  ] as const) expect([orderNo, way, await pay(orderNo, way)]).toEqual([orderNo, way, refused()]);
  const stranger = await newMember();
  expect(await stranger.pay(number, { payType: '0' })).toEqual(refused());
  await put('member', id, { frozen: true });
  expect(await pay(number, { payType: '0', yePayChecked: true })).toEqual(refused());
  await put('member', id, { frozen: false });

  // Nobody else can guess the number by which the provider knows the payment.
  const reply = await pay(number, { payType: '0', yePayChecked: true });
  // An identical second try must go on with the same payment, down to the random part of its
  // number. A second open payment could charge the member twice.
  expect(await pay(number, { payType: '0', yePayChecked: true })).toEqual(reply);
  expect(await stranger.client.post('/pay/notify', { number: reply.FNUMBER, result: 'paid' })).toMatchObject({ success: false });
  const poll = async () => (await client.fetch(`${checkout}2&FNUMBER=${number}`)).json();
  // "2" means still waiting, "1" paid and "0" lost.
  expect(await poll()).toMatchObject({ state: '2' });
  await notify(reply);
  expect(await poll()).toMatchObject({ state: '1' });
  // Paying a paid order again succeeds without a pay order, so nothing is charged.
  expect(await pay(number, { payType: '1' })).toEqual({ success: true, status: 200, wechatpay: false });

  // Money that arrives after the order has closed goes back.
  await wait(61);
  const late = await buy();
  const open = await pay(late, { payType: '1' });
  await wait(14 * 60);
  // The second try renews the payment but not the order, which still closes 14 + 1 = 15 minutes
  // after it was made.
  expect(await pay(late, { payType: '1' })).toEqual(open);
  await wait(60);
  await notify(open);
  // The result comes for a closed payment, so it changes only the message and does not settle the
  // order.
  expect(await (await client.fetch(`${checkout}2&FNUMBER=${late}`)).json()).toMatchObject({ state: '0', message: expect.stringContaining('退回') });
  expect(await pay(late, { payType: '1' })).toEqual(refused());
});

test('a payment that the member cancels gives back what it held of the wallet, and the order keeps its coupon', async () => {
  const { id, client, pay } = await newMember({ wallet: 1000 });
  await put('coupon_claim', `Q${id}`, { owner: id, kind: '代金券', amount: 500, starts_at: '2000', ends_at: '2999' });
  const [nuts, tea] = await Promise.all(['nuts', 'tea'].map(async (goodsId) =>
    (await client.post(`${home}6`, { goodsId, amount: 1 })).fnumber));
  const order = async (number: string) => (await client.rows(CheckoutOrders, [['FNUMBER', 'eq', number]]))[0];
  const begun = await pay(nuts, { payType: '0', yePayChecked: true, couponsNumber: `Q${id}` });
  // The open payment for nuts holds all 10 of the wallet, so nothing is left to spend on tea.
  expect((await order(tea)).Fmoney1_WQ).toBe(0);
  await notify(begun, 'cancelled');
  // A cancelled payment no longer counts as open, which alone frees its part of the wallet; no
  // ledger row is needed.
  expect([(await order(tea)).Fmoney1_WQ, (await order(nuts)).FcouponsId]).toEqual([10, `Q${id}`]);
  // Money that is taken for the cancelled payment all the same goes back.
  await notify(begun);
  // State "1" is unpaid: a failed payment cannot be revived by a later "paid".
  expect((await order(nuts)).Fstate).toBe('1');
});

test('the payment password is asked for, counted and locked', async () => {
  const { client, pay } = await newMember({ wallet: 10000 });
  const own = String(phone);
  // Loads the row first and sends it back as `$old`, the way an edited form is saved.
  const setPassword = async (FtradePwd: string) => {
    const [row] = await client.rows(PaymentPassword);
    return client.save(PaymentPassword, { ...row, FtradePwd, $state: 'rsUpdate', $old: row });
  };
  // Refused, because no code sent to the member's phone has been confirmed yet.
  expect(await setPassword(md5('123456'))).toMatchObject({ success: false });
  await wait(61);
  await client.post('/sms/captcha', { phone: own });
  const { code: captcha } = await guest.post('/test/sms', { phone: own });
  await client.post('/sms/check', { phone: own, captcha });
  const saved = await setPassword(md5('123456'));
  // The saved row answers "1" in place of the digest.
  expect(saved.outParameter.gjaMFb7T[0].FtradePwd).toBe('1');

  const { fnumber } = await client.post(`${home}6`, { goodsId: 'nuts', amount: 1 });
  // The wallet of 100 covers the whole 33, so the right password completes the payment without a
  // provider.
  const enter = (pwd: string) => pay(fnumber, { pwd, yePayChecked: true });
  const again = refused({ showPwd: true });
  expect(await enter('')).toEqual(again);
  // Misses one to four ask again. The fifth locks for 600 seconds, and during that time even the
  // right password is refused. The count lasts from one request to the next only because the
  // refusal is returned, not thrown.
  for (let miss = 1; miss < 5; miss++) expect(await enter(md5('111111'))).toEqual(again);
  expect(await enter(md5('111111'))).toEqual(refused());
  expect(await enter(md5('123456'))).toEqual(refused());
  await wait(10 * 60 + 1);
  expect(await enter(md5('123456'))).toMatchObject({ success: true, wechatpay: false });
  // The digest must not show up in the recorded requests either.
  expect(JSON.stringify(await guest.post('/test/requests'))).not.toContain(md5('123456'));
});

test('a cancelled order is paid back the way it was paid', async () => {
  const { client, pay } = await newMember({ wallet: 1000 });
  const { fnumber: orderNo } = await client.post(`${home}6`, { goodsId: 'nuts', amount: 1 });
  const payment = await pay(orderNo, { payType: '0', yePayChecked: true });
  await notify(payment);
  expect(await balance(client)).toBe(0);

  // `state` is what the page believes the order to be in, which lets the server refuse a
  // cancellation that rests on an outdated page.
  const ask = (type: string, state?: string) => client.post(`${orders}1`, { orderNo, type, state, cancelNote: '不想要了' });
  // A page that was loaded before the payment still takes the order for unpaid.
  expect(await ask('取消订单', '1')).toEqual(refused());
  // `checkstate` tells the page to go on asking for the state of the refund, as money has to come
  // back.
  expect(await ask('取消订单', '2')).toMatchObject({ success: true, checkstate: true });
  await guest.post('/test/pay', { number: orderNo, result: 'failed', message: '账户异常' });
  expect(await ask('退款状态查询')).toMatchObject({ state: '0', message: '账户异常' });
  const stateNow = async () => (await client.rows(MyOrders)).map((row) => [row.Fstate, row.FcancelNote]);
  // After a failed refund the order is still paid and has no cancellation note.
  expect(await stateNow()).toEqual([['2', null]]);

  await guest.post('/test/pay', { number: 'next', result: 'open' });
  expect(await ask('取消订单')).toMatchObject({ checkstate: true });
  await wait(60);
  // Of the 33, 10 came from the wallet and 23 online. The wallet gets its 10 back only once the
  // provider has confirmed the refund, not while it is pending.
  expect([(await ask('退款状态查询')).state, await balance(client)]).toEqual(['2', 0]);
  await notify(payment, 'refunded');
  expect([(await ask('退款状态查询')).state, await balance(client)]).toEqual(['1', 10]);
  expect(await stateNow()).toEqual([['0', '不想要了']]);
  // Cancelling again is answered as a success, so a repeated tap does no harm.
  expect(await ask('取消订单', '2')).toMatchObject({ success: true });
  expect(await ask('删除订单')).toMatchObject({ success: true });
  expect(await client.rows(MyOrders, [['FDELETED', 'eq', 0]])).toEqual([]);
});

test('what was sent can be followed, and received once', async () => {
  const { client, pay } = await newMember({ wallet: 9999 });
  await client.post(`${cart}1`, { dotype: 'add', Fid: 'tea,honey', Famount: '1,1' });
  const { fnumber: orderNo } = await client.post(`${cart}2`);
  // Tea, honey and one freight make 19.99 + 30 + 5 = 54.99, which the wallet of 99.99 covers
  // alone.
  await pay(orderNo, { yePayChecked: true });
  const receive = () => client.post(`${orders}1`, { orderNo, type: '确认收货' });
  expect(await receive()).toEqual(refused());
  await guest.post('/test/move', { table: 'goods_order', key: orderNo, to: 3, parcels: 2 });

  const parcels = await client.rows(OrderParcels, [['UP_FNUMBER', 'eq', orderNo]]);
  expect(parcels.map(({ FCOUNT }) => FCOUNT)).toEqual([1, 1]);
  const events = await client.rows(ParcelEvents, [['Fnumber', 'eq', parcels[0].FEXPRESSNUMBER]]);
  expect(events).toMatchObject([{ Fname: '安达速运', Fstatus: '快件已揽收' }]);
  // Confirming twice succeeds both times, but the points below count once: 54, the whole yuan of
  // the 54.99 paid.
  for (let time = 0; time < 2; time++) expect(await receive()).toMatchObject({ success: true });
  expect(await client.rows(PointsBalance)).toEqual([{ Fpoints: 54 }]);
  expect(await client.post(`${orders}1`, { orderNo, type: '取消订单' })).toEqual(refused());
});

test('gift boxes cost nothing, and are there again when the order is cancelled', async () => {
  const { client } = await newMember({ level: 1, membership_until: '2999' });
  const claim = (Famount: number) => client.post(`${home}2`, {
    dotype: 'save', multiplier: 1, goodsDetail: [{ FgoodsId: 'SP3401', Famount }],
    goodsJson: { Fconsignee: '周', Fphone: '15500000000', Faddress: '一号' },
  });
  expect(await claim(2)).toMatchObject({ success: true });
  expect(await claim(2)).toMatchObject({ success: false, status: 500 });
  const [{ FNUMBER: orderNo, ...order }] = await client.rows(MyOrders);
  expect(order).toMatchObject({ Fstate: '2', Fgift: true, Fmoney: 0, Ffreight: 0, Faddress: '一号' });
  // No money was paid, so there is no refund to ask about and `checkstate` is false.
  expect(await client.post(`${orders}1`, { orderNo, type: '取消订单' })).toMatchObject({ success: true, checkstate: false });
  // Two more were too many above, so three can only fit if the cancelled two are available again.
  expect(await claim(3)).toMatchObject({ success: true });
});

test('a group buy takes as many as it can, and pays back when too few have come', async () => {
  const { now } = await wait(0);
  // The end is the last day of the current year, taken from the server's clock. With both limits
  // at 2, a group is full exactly when it succeeds.
  const open = (number: string, lower_limit: number) => put('group_buy', number, {
    goods: 'nuts', price: 1500, limit_kind: '参团人数', lower_limit, upper_limit: 2, starts_at: now, ends_at: `${now.slice(0, 4)}-12-31 00:00:00`,
  });
  await open('TG1', 2);
  await open('TG2', 2);
  const people = [await newMember({ wallet: 5000 }), await newMember({ wallet: 5000 }), await newMember()];
  const join = ({ client }: (typeof people)[number], groupId: string) => client.post(`${home}7`, { groupId });
  const ship = (key: string) => guest.post('/test/move', { table: 'goods_order', key, to: 3 });

  const joined: string[] = [];
  for (const [person, groupId, way] of [
    [people[0], 'TG1', { yePayChecked: true }], [people[1], 'TG1', { yePayChecked: true }], [people[0], 'TG2', { payType: '0' }],
  ] as const) {
    const { fnumber } = await join(person, groupId);
    // Joining again before paying leads back to the same order; after paying it is refused.
    expect(await join(person, groupId)).toMatchObject({ fnumber });
    const reply = await person.pay(fnumber, way);
    if (reply.wechatpay) await notify(reply);
    expect(await join(person, groupId)).toMatchObject({ success: false, status: 500 });
    // Even a paid order cannot be sent while the group may still fail.
    expect(await ship(fnumber)).toMatchObject({ success: false });
    joined.push(fnumber);
  }
  expect(await join(people[2], 'TG1')).toMatchObject({ success: false, status: 500 });
  // Only TG1 was paid from the wallet, 15 and 8 freight. TG2 went online and does not touch the
  // balance.
  expect(await balance(people[0].client)).toBe(50 - 23);

  // Ends both groups at once: TG1 has its two buyers, TG2 has one and must be paid back.
  for (const number of ['TG1', 'TG2']) await put('group_buy', number, { ends_at: now });
  expect(await join(people[2], 'TG2')).toMatchObject({ success: false, status: 500 });
  const states = async () =>
    (await people[0].client.rows(MyOrders)).map(({ FsourceNum, Fstate }) => FsourceNum + Fstate).sort();
  // A refund that fails is tried again.
  await guest.post('/test/pay', { number: joined[2], result: 'failed' });
  expect([await states(), await ship(joined[2])]).toEqual([['TG12', 'TG22'], expect.objectContaining({ success: false })]);
  await wait(3601);
  await states();
  await wait(6);
  // TG2 moves to "5" once the repeated refund has gone through, while TG1 stays paid and can now
  // be sent.
  expect(await states()).toEqual(['TG12', 'TG25']);
  expect(await ship(joined[0])).toMatchObject({ success: true });
});

test('a shared cart is bought by a friend who scans it, and stays as it is', async () => {
  const sharer = await newMember();
  const buyer = await newMember();
  await sharer.client.post(`${cart}1`, { dotype: 'add', Fid: 'tea,nuts', Famount: '1,2' });
  const scan = (text: object, who = buyer.client) =>
    who.post('/koroute/interface/shareshopcartqrcode.do?pn=mall', { QRCodeText: JSON.stringify(text) });
  const code = { type: 'shareshopcart', shareShopId: 'S2', shareUserId: sharer.id };

  // Anybody could write such a code.
  expect(await scan(code)).toMatchObject({ success: true, status: 500, msg: '只能购买好友分享的购物车' });
  await put('friend', { owner: buyer.id, friend: sharer.id }, {});
  const { dataPack: { orderNo } } = await scan(code);
  const lines = await buyer.client.rows(CheckoutOrders, [['FNUMBER', 'eq', orderNo]], { __zcQuery: true });
  // Only the nuts are ordered: the code names S2, and the tea in the same cart belongs to S1.
  expect(lines[0].WJfwTrSE).toMatchObject([{ FgoodsId: 'nuts', Famount: 2, Fmoney: 25 }]);
  // A second scan answers the same order and does not make another.
  expect(await scan(code)).toMatchObject({ status: 200, dataPack: { orderNo } });
  expect(await scan({ ...code, shareShopId: 'S3' })).toMatchObject({ success: true, status: 500 });
  expect(await scan({ type: 'else' })).toMatchObject({ success: false, status: 1404 });
  expect(await scan(code, guest)).toMatchObject({ success: false, status: 1401 });
  expect(await sharer.client.post(`${cart}2`)).toMatchObject({ success: true });
});

test('recharges, gift cards and activities go through the same till', async () => {
  const { id, client } = await newMember();
  const wallet = func('GeRenZhongXin/WoDeQianBao/func/WoDeQianBao');
  const recharge = (Fmoney: string) => client.post(`${wallet}1`, { dotype: 'create_yecz_payorder', payType: '1', Fmoney });
  // Zero, negative, unreadable, empty and oversized amounts must all be refused before a payment
  // is made.
  for (const amount of ['0', '-5', 'x', '', '1e99']) expect(await recharge(amount)).toEqual(refused());
  const reply = await recharge('500.50');
  await notify(reply);
  await notify(reply);
  expect(await client.post(`${wallet}1`, { dotype: 'checkPayState', FNUMBER: reply.FNUMBER })).toMatchObject({ state: '1' });
  // The result was reported twice, yet the balance is 500.50 and not 1001, since only an open
  // payment is settled.
  expect(await client.rows(HomeMembership)).toMatchObject([{ Fmoney2: 500.5, Flevel: 9 }]);

  await put('gift_card', 'LPKDD1', { owner: id, recipient: id, value: 10000, state: 1 });
  const card = func('GeRenZhongXin/LiPinKa/func/LiPinKa');
  const payCard = () => client.post(`${card}1`, { orderNo: 'LPKDD1', pwd: '', yePayChecked: true, payType: '' });
  // The second try finds the card paid and takes nothing: 500.50 - 100 = 400.50.
  for (let time = 0; time < 2; time++) expect(await payCard()).toMatchObject({ success: true, wechatpay: false });
  expect(await balance(client)).toBe(400.5);

  // Each new try has the whole time again.
  const slow = await recharge('20');
  for (let time = 0; time < 2; time++) {
    await wait(14 * 60);
    // The second round is 28 minutes after the start, beyond the 15 allowed. It still finds the
    // same payment because the try at 14 minutes renewed it.
    expect(await recharge('20')).toEqual(slow);
  }
  await notify(slow);
  expect(await balance(client)).toBe(420.5);

  await put('participation', 'HDDD1', { owner: id, activity: 'HD000001', price: 9900, state: '未支付' });
  const join = (Fmoney: number) =>
    client.post(`${home}ActivitiesLogic`, { dotype: 'create_activities_payorder', FNUMBER: 'HDDD1', payType: '0', Fmoney });
  // The page sends the amount along, but the stored price of 99 decides, and anything else is
  // refused.
  expect(await join(0.01)).toEqual(refused());
  await notify(await join(99));
  expect(await join(99)).toEqual(refused());
  await guest.post('/test/move', { table: 'participation', key: 'HDDD1', to: '已退还' });
  // The refund goes to the wallet although the activity was paid online: 420.50 + 99 = 519.50.
  expect(await balance(client)).toBe(519.5);
});
