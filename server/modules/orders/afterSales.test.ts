/*
 * Follows after-sales cases from the buyer's application to the refusal or the refund. Orders are
 * put straight into the tables in the state a test needs. The buyer then acts through the views of
 * the pages, while test routes play the back office, the carrier and the payment service. Each
 * test makes orders of its own, but they share one buyer and thus one wallet, so a further refund
 * to it would upset the balance checked below.
 */
import { describe, expect, test } from 'vitest';
import { NewAfterSales } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou';
import { NewAfterSalesLines } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou_ShouHouShangPin';
import { MyAfterSales } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/ShouHouLieBiao';
import { WholeAfterSales, WholeAfterSalesLines } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/ShouHouXiangQing';
import { MyOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan';
import { WalletBalance } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();
const client = await guest.register('15500000001');
/**
 * Rows put straight into the tables need their owner spelled out, or the buyer's views would not
 * find them.
 */
const { fuserid: owner } = (await client.post('/sys/user/detail')).dataPack;

/** 12.34 yuan in all: three kinds of goods at 3.33, and freight, less a coupon. */
const money = { goods_full: 999, goods_money: 999, freight: 600, coupon_money: 365, points_money: 0, wallet_part: 1234, online_part: 0 };
const goods = ['SP1103', 'SP1104', 'SP1105'];
let orders = 0;

/**
 * Values come last and replace the defaults, for instance to have the order paid online instead of
 * from the wallet. Three lines at 333 make up the 999 for goods.
 */
async function newOrder(state: number, values: object = {}) {
  const number = `DDDH${++orders}`;
  await guest.put('goods_order', number, { owner, shop: 'DP000001', state, consignee: '周', ...money, ...values });
  for (const id of goods) {
    await guest.put('order_line', { order_number: number, goods: id }, { owner, name: id, quantity: 1, unit_price: 500, unit_paid: 333 });
  }
  return number;
}

/**
 * Sends the placeholder number a page would send. The $id is made of the order and FC2, so the
 * same FC2 repeats a request and another one makes a new application.
 */
const apply = (order: string, FC2 = '', more: object = {}) =>
  client.save(NewAfterSales, { $state: 'rsInsert', $id: `${order}${FC2}`, FNUMBER: 'NEW-YYMMDD-9999', FDDH: order, FC2, FC1: '拍错了', ...more });
const move = (key: string, to: string, note?: string) => guest.post('/test/move', { table: 'after_sales', key, to, note });
const casesOf = (order: string) => client.rows(WholeAfterSales, [['FDDH', 'eq', order]]);
/**
 * The order's own state, and beside it that of its case as the buyer's list shows it, or null once
 * a refused case has let the order go.
 */
const stateOf = async (order: string) => {
  const [{ Fstate, FSTATE_AK }] = await client.rows(MyOrders, [['FNUMBER', 'eq', order]]);
  return [Fstate, FSTATE_AK];
};

describe('a case is what its order makes it, whatever the page says', () => {
  // An order in state 2 has nothing to send back, so the wish for a return becomes a mere refund.
  // In state 4 the return is granted as a type, but has to be judged first.
  test.each([
    [2, '退货退款', '货未发仅退款', '退款中'],
    [3, '货已发仅退款', '货已发仅退款', '退款中'],
    [4, '退货退款', '退货退款', '待审核'],
  ])('order in state %i, wanted %s', async (state, wanted, FC2, FSTATE) => {
    const order = await newOrder(state);
    // The page claims 9999 and a finished refund. Neither is among the fields an insert may write,
    // so the case gets 1234 / 100 = 12.34 and its proper state.
    const { outParameter } = await apply(order, wanted, { FM1: 9999, FSTATE: '退款成功' });
    expect(outParameter.Sg6yin1J).toMatchObject([{ FNUMBER: expect.stringMatching(/^SHDH/), FC2, FSTATE, FM1: 12.34, FM2: 12.34 }]);
    expect(await stateOf(order)).toEqual(['6', FSTATE]);
    // The order is in state 6 by now, which rules out a second case.
    expect(await apply(order, 'again')).toMatchObject({ success: false, msg: expect.stringContaining('已有售后申请') });
  });

  // State 6 is missing here because it has a message of its own, checked above.
  test.each([0, 1, 5, 7])('there is none for an order in state %i', async (state) => {
    expect(await apply(await newOrder(state))).toMatchObject({ success: false });
  });
});

test('a case that is sent again is the same one, in the latest words', async () => {
  const order = await newOrder(4);
  const FGUID = 'the-number-of-a-new-case';
  await apply(order, '退货退款', { FGUID });
  // The order is already in state 6, where a new case would be refused. This passes because the
  // known FGUID makes it an update.
  const { outParameter } = await apply(order, '退货退款', { FGUID, FC1: '包装破损' });
  expect(outParameter.Sg6yin1J).toMatchObject([{ FC1: '包装破损', FSTATE: '待审核' }]);
  expect(await casesOf(order)).toHaveLength(1);
});

test('what the pages add up or read off a line is what was paid', async () => {
  const order = await newOrder(4);
  const [line] = await client.rows(NewAfterSalesLines, [['FNUMBER', 'eq', order]]);
  // Fmoney is the sum for the whole order, freight included, while Fprice belongs to the single
  // line.
  expect(line).toMatchObject({ Fmoney: 12.34, Fdiscount: null, Fprice: 3.33 });
  const shares = (await client.rows(WholeAfterSalesLines, [['FNUMBER', 'eq', order]])).map(({ Fmoney }) => Math.round(Fmoney * 100));
  // A third of 1234 is 411.33, so one line carries the odd cent and the three still add up to
  // 1234.
  expect(shares).toEqual([411, 412, 411]);
});

test('a return goes its way: refused, applied for anew, sent back, and paid back', async () => {
  const order = await newOrder(4);
  await apply(order, '退货退款', { $id: 'first' });
  const [first] = await casesOf(order);
  await move(first.FNUMBER, '退款失败', '商品已拆封');
  // A refusal gives the order back the state it had before the case.
  expect(await stateOf(order)).toEqual(['4', null]);

  const rewrite = () => client.save(NewAfterSales, { ...first, FC1: '质量问题', $state: 'rsUpdate', $old: first });
  // A refused case stays closed, whether it is edited or its first application is sent again.
  expect([await rewrite(), await apply(order, '退货退款', { $id: 'first', FC1: '质量问题' })]).toMatchObject([{ success: false }, { success: false }]);

  // Sets the two applications a minute apart, so that the newer one sorts last and at(-1) finds
  // it.
  await guest.post('/test/clock', { seconds: 60 });
  await apply(order, '退货退款', { $id: 'second' });
  const second = (await casesOf(order)).at(-1);
  // The carrier can only have goods that the buyer has sent, and this case still waits to be
  // judged.
  expect(await move(second.FNUMBER, '寄件中')).toMatchObject({ success: false });
  await move(second.FNUMBER, '待寄件');
  const cases = await casesOf(order);
  // The case that waits for its parcel comes last, with the shop's address filled in by the move.
  expect(cases).toMatchObject([
    { FSTATE: '退款失败' },
    { FSTATE: '待寄件', FADDRESS: expect.any(String), SQ_LXR: expect.any(String), FNUMBER_MN: order, FshopId_MN: 'DP000001' },
  ]);

  const send = (row: any, FexpressNumber: string) =>
    client.save(WholeAfterSales, { ...row, FexpressNumber, FSTATE: '待收件', $state: 'rsUpdate', $old: row });
  // The refused case takes no parcel number, even though the page sends a new state along with it.
  expect(await send(cases[0], 'SF1')).toMatchObject({ success: false });
  // The second request comes because the answer to the first was lost.
  for (let time = 0; time < 2; time++) expect(await send(cases[1], 'SF1')).toMatchObject({ success: true });
  // A different number is no repeat. The refusal names the one already on record.
  expect(await send(cases[1], 'SF2')).toMatchObject({ success: false, msg: expect.stringContaining('SF1') });
  expect(await stateOf(order)).toEqual(['6', '待收件']);

  const remove = async () => {
    const [row] = await client.rows(MyAfterSales, [['FGUID', 'eq', second.FGUID]]);
    return client.save(MyAfterSales, { ...row, FDELETED: true, $state: 'rsUpdate', $old: row });
  };
  // Hiding a case has to wait for its end, and this one is still 待收件.
  expect(await remove()).toMatchObject({ success: false });
  await move(second.FNUMBER, '寄件中');
  await move(second.FNUMBER, '退款成功');
  expect(await stateOf(order)).toEqual(['7', '退款成功']);
  // The order was paid from the wallet, so the whole 12.34 returns there without a payment
  // service.
  expect(await client.rows(WalletBalance)).toMatchObject([{ Fmoney1: 12.34 }]);
  await remove();
  const listed = await client.rows(MyAfterSales, [['FDDH', 'eq', order]], { __zcQuery: true });
  // The hidden case is gone from the list, and the refused one remains with the names of its
  // goods.
  expect(listed).toMatchObject([{ FSTATE: '退款失败', iKkZXWJ0: goods.map((FgoodsName) => ({ FgoodsName })) }]);
});

test('a case has succeeded when the money is back', async () => {
  const order = await newOrder(2, { wallet_part: 0, online_part: 1234 });
  await apply(order);
  const [{ FNUMBER }] = await casesOf(order);
  await move(FNUMBER, '退款成功');
  // The move only starts the online refund. Until the money is back, neither the order nor the
  // case is finished.
  expect(await stateOf(order)).toEqual(['6', '退款中']);
  // With the refund under way, the case can no longer be led to a refusal.
  expect(await move(FNUMBER, '退款失败')).toMatchObject({ success: false });
  // The payment service reports the refund, and this ends the order and the case together.
  await guest.post('/test/pay', { number: order, result: 'refunded' });
  expect(await stateOf(order)).toEqual(['7', '退款成功']);
});
