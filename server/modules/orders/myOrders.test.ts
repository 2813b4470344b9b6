/*
 * The tests read orders through the pages' own views, as buyer and as shop, over the data the test
 * server starts with. They cover filtering, the closing of unpaid orders, gift boxes and the price
 * shown for a line. One server serves them all: the second test moves its clock on by 15 minutes,
 * and the last overwrites an order and its line, so later tests would see both changes.
 */
import { expect, test } from 'vitest';
import { MyOrderLines, MyOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan';
import { WholeOrderLines, WholeOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan_XiangQing';
import { ParcelLines } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WuLiuGenZong';
import { ShopOrderLines } from '#/pages/APP/GeRenZhongXin/DianPuDingDan/dataset/DianPuDingDan';
import { NoticeOrders } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WuLiuXinXi';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();
const member = await guest.signIn('13800138000');
const orders = '/pelv/APP/DingDanGuanLi/WoDeDingDan/func/WoDeDingDan.func?ftype=';

/**
 * Gives the distinct states in order as one string, so "01234567" means that each of the eight
 * occurs.
 */
const statesOf = (rows: any[]) => [...new Set(rows.map(({ Fstate }) => Fstate))].sort().join('');

test('orders are found by states and marks in whatever type they are asked for, newest first', async () => {
  const all = await member.rows(MyOrders);
  expect(statesOf(all)).toBe('01234567');
  const times = all.map(({ SYS_FWRITETIME }) => SYS_FWRITETIME);
  // `toSorted` copies the array. Sorting in place would change `times` itself and the comparison
  // would prove nothing.
  expect(times).toEqual(times.toSorted().reverse());

  // The same question is asked with numbers, text and a boolean, under data types that do not
  // always fit the values. Each form must find the same three orders.
  for (const [one, none, dataType] of [[1, 0, 'dbString'], ['1', false, 'dbInt'], ['1', '0', 'dbBoolean']]) {
    const items = [{ name: 'Fstate', sign: 'eq', value: one, dataType }, { name: 'FDELETED', sign: 'eq', value: none, dataType }];
    const found = await member.rows(MyOrders, [], { __body: JSON.stringify({ queryCdions: { join: 'and', items } }) });
    expect([statesOf(found), found.length]).toEqual(['1', 3]);
  }
});

test('an unpaid order counts down and then closes by itself', async () => {
  const { fnumber } = await member.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=6', { goodsId: 'SP1101', amount: 1 });
  const show = async () => (await member.rows(WholeOrders, [['FNUMBER', 'eq', fnumber]]))[0];
  // The buyer has set no payment password here, so the mark for it is null, and the balance is not
  // given to this page.
  expect(await show()).toMatchObject({ Fstate: '1', sql_over: '1', FexpressNumber: null, FtradePwd_GY: null, Fmoney1_GY: null });
  // The clock is moved by exactly the time allowed for paying; at that moment the order already
  // counts as closed.
  await guest.post('/test/clock', { seconds: 15 * 60 });
  expect(await show()).toMatchObject({ Fstate: '0', sql_over: '0', FcancelNote: '超时未付款' });
});

test('gift boxes are on the shelf for who has them, and yet cannot be bought', async () => {
  const gifts = (await member.rows(MyOrders, [['Fgift', 'eq', 1]], { __zcQuery: true })).map((order) => order.oE3iEHHF[0]);
  expect(gifts.map(({ Fstate_WS }) => Fstate_WS)).toEqual(['已上架', '已上架']);
  const [{ FNUMBER: number }] = gifts;
  expect(await member.rows(WholeOrderLines, [['FNUMBER', 'eq', number]])).toMatchObject([{ Fstate_RT: '已上架' }]);
  // Buying again checks whether goods are on sale, which is stricter than being on the shelf, so
  // the box shown as "已上架" is still refused.
  expect(await member.post(`${orders}3`, { number })).toEqual({ success: false, status: 500, msg: expect.any(String) });
});

test('goods cost in an order what was paid for them, whoever looks at it', async () => {
  const [number, goods] = ['DDDH1', 'SP1101'];
  await guest.put('goods_order', number, { owner: 'u1', shop: 'DP000001', state: 4, hidden: false });
  // The list price of 98 and the paid 79 differ, so a page that reads the wrong column is caught.
  await guest.put('order_line', { order_number: number, goods }, { owner: 'u1', quantity: 1, unit_price: 9800, unit_paid: 7900 });
  const shop = await guest.signIn('13800138005');
  const pages = [
    [member, WholeOrderLines, { Fprice: 79 }], [member, ParcelLines, { Fprice: 79 }],
    [shop, ShopOrderLines, { Fprice: 79 }], [member, NoticeOrders, { Fprice_TM: 79 }],
    // The lists strike the usual price beside it.
    [member, MyOrderLines, { SQ_FgoodsMoney: '79', Fprice: 98 }],
  ] as const;
  // Every page finds the same line by its order number, whether the buyer or the shop asks.
  for (const [client, entity, price] of pages) expect(await client.rows(entity, [['FNUMBER', 'eq', number]])).toMatchObject([price]);
});
