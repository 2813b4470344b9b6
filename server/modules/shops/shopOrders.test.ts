/*
 * Checks the shop owner's side on a running test server: order list, sales list and books page
 * must tell the same numbers, and strangers must not get at them. `openBooks` follows the sign-in
 * through redirect and cookie, and `figuresOf` turns the page's buttons back into titles, days and
 * numbers, for which the first test then asks the lists. One test goes past the server and queries
 * a database in memory, to see heavy work stopped. Server and owner are shared, so what a test
 * moves stays moved for those after it.
 */
import { expect, test } from 'vitest';
import { ShopOrders } from '#/pages/APP/GeRenZhongXin/DianPuDingDan/dataset/DianPuDingDan';
import { ShopSales } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/dataset/RiXiaoShouE';
import { OpenedShops } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/dataset/WoDeDianPu';
import { Call } from '#/server/core/call';
import { openDatabase } from '#/server/core/database';
import { limits } from '#/server/core/limits';
import { briefly, worked } from '#/server/core/patience';
import { makePlans } from '#/server/core/plan';
import { rowsOf } from '#/server/core/query';
import { startTestServer } from '#/server/core/startTestServer';
import { views } from '#/server/modules/shops/shopOrders';

const guest = await startTestServer();
const owner = await guest.signIn('13800138005');
const address = '/pelv/APP/GeRenZhongXin/DianPuZhangFang/func/ZhangFang.func';

const salesOf = (shop: string, first = '', last = '', member = owner) =>
  member.rows(ShopSales, [['FshopId1', 'eq', shop], ['FTIME1', 'eq', first], ['FTIME2', 'eq', last]]);

/** Opens the books as a web view does. Answers the page, the address that it ends at, and the cookie. */
async function openBooks(token: string, shop = '') {
  // Following the redirect would hide the cookie and the address that the first answer carries.
  const door = await guest.fetch(`${address}?access_token=${token}&shopid=${shop}`, { redirect: 'manual' });
  const cookie = door.headers.get('set-cookie')!;
  const url = door.headers.get('location')!;
  // A browser returns name and value alone, so Path and the rest are cut off. As a function it can
  // ask again after a sign-out.
  const read = async () => (await guest.fetch(url, { headers: { cookie: cookie.split(';')[0] } })).text();
  return { cookie, url, read, page: await read() };
}

/** The figures on a page of the books: the words of each, and what the app hears when it is pressed. */
const figuresOf = (page: string) =>
  [...page.matchAll(/<button value="(.+?)" aria-label="(.+?)"/g)].map(([, value, words]) => ({
    ...JSON.parse(value.replaceAll('&#34;', '"')), figure: Number(/[\d.]+$/.exec(words)![0]),
  }));

// In the row set below, 500 of freight less 1001 of coupon make the -501 in `online_part`: a
// ForderMoney of 100 leaves 9499 fen.
test('every figure of the books is that of the list behind it', async () => {
  // Orders stay with the day on which they were made, whatever becomes of them.
  const [sent] = await owner.rows(ShopOrders, [['FshopId', 'eq', 'DP000001'], ['Fstate', 'eq', '2']]);
  await guest.post('/test/move', { table: 'goods_order', key: sent.FNUMBER, to: 3 });
  // A coupon took more off than the freight came to: shares of it may leave parts of a fen.
  await guest.post('/test/row', {
    table: 'goods_order', key: sent.FNUMBER, values: { freight: 500, coupon_money: 1001, wallet_part: 0, online_part: sent.ForderMoney * 100 - 501 },
  });

  const figures = figuresOf((await openBooks(owner.token)).page);
  // Zeros agree with empty lists, so without enough other figures the loop would prove little.
  expect(figures.filter(({ figure }) => figure > 0).length).toBeGreaterThan(10);
  for (const { title, shopid, startTime, endTime, figure } of figures) {
    expect(shopid).toBe('DP000001');
    const orders = await owner.rows(ShopOrders, [
      ['FshopId', 'eq', shopid], ['Fstate', 'in', ['2', '3', '4']],
      ['SYS_FEDITTIME', 'gteq', `${startTime} 00:00:00`], ['SYS_FEDITTIME', 'lteq', `${endTime} 23:59:59`],
    ]);
    if (title.endsWith('金额')) {
      const sales = await salesOf(shopid, startTime, endTime);
      // The list's own total, on its last row, must match exactly. Rows added up here may differ
      // by a fraction, so the next line compares two decimals.
      expect(sales.at(-1)?.FsumMoney ?? 0).toBe(figure);
      for (const rows of [sales, orders]) expect(rows.reduce((sum, { Fmoney }) => sum + Fmoney, 0)).toBeCloseTo(figure);
    } else expect(orders).toHaveLength(figure);
  }
});

test('a shop reads which coupon its buyer has used', async () => {
  const unpaid = await owner.rows(ShopOrders, [['Fstate', 'eq', '1']]);
  expect(unpaid.find(({ FcouponsMoney }) => FcouponsMoney)).toMatchObject({ FcouponsMoney: 15, FcouponsMoneyText: '蜜友礼' });
});

test('a name narrows the goods and what came in for them', async () => {
  const all = await salesOf('DP000001');
  const teas = await owner.rows(ShopSales, [['FshopId1', 'eq', 'DP000001'], ['FgoodsName', 'like', '茶']]);
  const wanted = all.filter(({ FgoodsName }) => FgoodsName.includes('茶'));
  expect(teas.map(({ FgoodsId }) => FgoodsId)).toEqual(wanted.map(({ FgoodsId }) => FgoodsId));
  // The total on the rows has to shrink with the name, not stay that of the whole shop.
  expect(teas[0].FsumMoney).toBeCloseTo(wanted.reduce((sum, { Fmoney }) => sum + Fmoney, 0));
});

test('the sales of all times end in time, however many there are', () => {
  const database = openDatabase(':memory:', () => {});
  // Counts from 1 to 300. Orders take it once; the lines pair it with itself, 300 * 300 = 90,000
  // rows with guids such as `2-7`.
  const each = 'with recursive one (i) as (select 1 union all select i + 1 from one where i < 300) select i';
  database.exec(`pragma foreign_keys = off; begin;
    insert into shop (guid, id, owner) values ('S1', 'S1', 'u5');
    insert into goods_order (guid, number, shop, state, written, goods_money, wallet_part, online_part)
      ${each}, i, 'S1', 4, '2027-01-01 10:00:00', 100, 0, 100 from one;
    insert into order_line (guid, order_number, goods, name, quantity, unit_paid)
      ${each} || '-' || value, i, value, '茶', 1, 1 from one, (select i value from one); commit`);
  const call = new Call({ database, now: '2027-01-02 10:00:00', member: 'u5', plans: makePlans(database, views) });
  const begun = worked();
  // The query has to be broken off, and early: the work counted since `begun` must stay below
  // twice the limit.
  expect(() => briefly(() => rowsOf(call, ShopSales))).toThrow('一次处理的内容太多');
  expect(worked() - begun).toBeLessThan(2 * limits.work);
});

test('the sign-in leaves the address, and ends with the member’s own', async () => {
  // Signs in anew because this token is signed out below, not the one that `owner` holds.
  const visitor = await guest.signIn('13800138005');
  const { cookie, url, read, page } = await openBooks(visitor.token, 'DP000002');
  expect(url).not.toContain(visitor.token);
  expect(cookie).toContain(`Path=${address}; HttpOnly`);
  expect(figuresOf(page)[0].shopid).toBe('DP000002');
  await visitor.post('/login/sso-logout', { token: visitor.token });
  // Sends the same cookie as before: what has ended is the sign-in behind it.
  expect(await read()).toContain('请重新登录');
  // A guest after him must not find his books.
  expect((await openBooks('')).page).toContain('请重新登录');
});

test('nobody sees the orders and books of other shops', async () => {
  const other = await guest.signIn('13800138006');
  expect(await other.rows(ShopOrders, [['FshopId', 'eq', 'DP000001']])).toEqual([]);
  expect(await salesOf('DP000001', '', '', other)).toEqual([]);
  // The bracket matters, as the style sheet of the books names `button` too.
  expect((await openBooks(other.token, 'DP000001')).page).not.toContain('<button');
  expect((await other.rows(OpenedShops)).map(({ Fid }) => Fid)).toEqual(['DP000003', 'DP000007']);
  const buyer = await guest.signIn('13800138000');
  expect(await buyer.rows(ShopOrders)).toEqual([]);
  // A member without a shop gets an empty list above, but a guest is turned away with 401.
  for (const entity of [ShopOrders, ShopSales, OpenedShops]) expect(await guest.query(entity)).toMatchObject({ status: 401 });
});
