/*
 * Fills one test server with a small mall and checks what a guest and a member read from the views
 * on goods, group buys, reviews and shops. The rows put in before the first test are shared by the
 * tests below, which add their own on top. They also depend on order: a test that changes a price
 * or the clock puts it back, because later ones expect G1 at 19.99 and group buys that still run.
 */
import { expect, test } from 'vitest';
import { ShopGoods } from '#/pages/APP/ShouYe/dataset/DianPuXiangQing';
import { HomeOffers } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng';
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { CategoryTree } from '#/pages/APP/ShouYe/dataset/ShangPinFenLei';
import { CartCount, WholeGoods } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { ReviewFigures } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingJiaTongJi';
import { GoodsReviews } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingLun';
import { GroupBuys } from '#/pages/APP/ShouYe/dataset/TuanGouLieBiao';
import { later } from '#/server/core/clock';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
const { put } = guest;
const member = await guest.register('15500000001');
const owner = (await member.post('/sys/user/detail')).dataPack.fuserid;
// Prices are stored in hundredths. With the factor 0.9, the 1999 of G1 becomes 1799.1, which this
// member reads as 17.99.
await put('level', '9', { number: 'L9', factor: 0.9 });
await put('member', owner, { level: 9 });

await put('shop', 'S1', { state: '启用' });
await put('shop', 'S2', { state: '关闭' });
await put('category', 'C1', { name: '茶' });
await put('category', 'C2', { name: '绿茶', parent: 'C1' });
const goods = { shop: 'S1', category: 'C2', state: '已上架', price: 1999, list_price: 2999, quantity: 5 };
// G1 has no `sort`, so it comes after goods that have been given a place.
await put('goods', 'G1', goods);
await put('goods', 'sold out', { ...goods, category: 'C1', quantity: 0, sort: 1 });
// This one and the next two differ from G1 in a single field each. They share its category C2, so
// if one of them turned up in that list, the condition that failed would be plain.
await put('goods', 'delisted', { ...goods, state: '已下架' });
await put('goods', 'closed', { ...goods, shop: 'S2' });
await put('goods', 'gift', { ...goods, is_gift: true });

test('a category shows what is on sale in it and below it', async () => {
  const shown = async (category: string) =>
    (await guest.rows(MallGoods, [['cdion_category', 'eq', category]])).map(({ Fid }) => Fid);
  // 'sold out' stands in C1 itself and G1 in its child C2. The first leads because of its `sort`
  // of 1, and a quantity of 0 does not take it off the list.
  expect(await shown('C1')).toEqual(['sold out', 'G1']);
  expect(await shown('C2')).toEqual(['G1']);

  // The second level of categories is expected inside the row of its parent, under T6I8oUGA.
  const [first] = await guest.rows(CategoryTree, [['Fid', 'eq', 'C1']], { __zcQuery: true });
  expect(first.T6I8oUGA).toMatchObject([{ Fid: 'C2', Fname: '绿茶' }]);

  // The page of a single goods opens all the same, and says why nobody can buy it.
  const state = async (goods: string) => {
    const [{ Fstate, Famount }] = await guest.rows(WholeGoods, [['Fid', 'eq', goods]]);
    return [Fstate, Famount];
  };
  expect(await state('sold out')).toEqual(['已上架', 0]);
  expect(await state('delisted')).toEqual(['已下架', 5]);
  // The goods' own row still says 已上架. Its shop S2 is closed, and that alone makes the page show
  // 已下架.
  expect(await state('closed')).toEqual(['已下架', 5]);
});

test('everybody reads the price that he pays, and only members what is theirs', async () => {
  await put('cart_line', { owner, goods: 'G1' }, { quantity: 2, ticked: true });
  const detail = async (who: TestClient) => (await who.rows(WholeGoods, [['Fid', 'eq', 'G1']]))[0];
  const goods = { Fprice: 29.99, Fstate: '已上架' };
  // Two pieces at 17.99 make 35.98. The fields ending in _OY come from the reader's own cart line,
  // so they are null for the guest below.
  expect(await detail(member)).toMatchObject({ ...goods, Fmoney: 17.99, Famount_OY: 2, Fmoney_OY: 35.98 });
  expect(await detail(guest)).toMatchObject({ ...goods, Fmoney: 19.99, Famount_OY: null, Fmoney_OY: null });

  // Lists show the promotion price or that of the member's level, whichever is lower.
  const listed = (who: TestClient) => who.rows(MallGoods, [['Fid', 'eq', 'G1']]).then(([{ Fmoney }]) => Fmoney);
  // Each pair holds the member's price, then the guest's. At 1900 the level price of 17.99 still
  // wins for the member while the guest pays 19, and at 1500 both pay 15. The last round sets the
  // promotion back to null, which the group buy test needs for its 19.99.
  for (const [promotion_price, prices] of [[1900, [17.99, 19]], [1500, [15, 15]], [null, [17.99, 19.99]]] as const) {
    await put('goods', 'G1', { promotion_price });
    expect([await listed(member), await listed(guest)]).toEqual(prices);
  }
  expect(await member.rows(CartCount)).toMatchObject([{ FSUM: 2 }]);
  // Without a cart there is still one row, with a sum of 0 instead of null.
  expect(await guest.rows(CartCount)).toMatchObject([{ FSUM: 0 }]);
});

test('group buys are offered while they run', async () => {
  // Moving the clock by 0 seconds changes nothing and only reads the server's time, from which the
  // offers below are dated.
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const offer = { price: 1500, upper_limit: 4, limit_kind: '参团人数' };
  const open = (number: string, from: number, until: number, goods = 'G1') =>
    put('group_buy', number, { ...offer, goods, starts_at: later(now, from), ends_at: later(now, until) });
  await open('over', -99, -1);
  await open('to come', 50, 99);
  await open('running', -99, 30);
  // This offer runs as long as 'running' does, but its goods are not on sale, so it must stay out
  // of the list.
  await open('delisted', -99, 30, 'delisted');
  // States 1 and 2 take a place in the group buy and state 0 does not. Two different owners out of
  // an upper limit of 4 give FCOUNT_7X 2 and sql_statec 0.5. O1 belongs to the member, hence
  // Fcheck_7X is true for that reader alone.
  await put('goods_order', 'O1', { owner, group_buy: 'running', state: 1 });
  await put('goods_order', 'O2', { owner: 'u1', group_buy: 'running', state: 2 });
  await put('goods_order', 'O3', { owner: 'u2', group_buy: 'running', state: 0 });

  const listed = (who: TestClient) => who.rows(GroupBuys, [['FgoodsId', 'in', 'G1,delisted']]);
  const row = { FNUMBER: 'running', Fmoney: 15, Fmoney_JO: 19.99, FCOUNT_7X: 2, sql_statec: 0.5 };
  expect(await listed(member)).toMatchObject([{ ...row, Fcheck_7X: true }]);
  expect(await listed(guest)).toMatchObject([{ ...row, Fcheck_7X: false }]);

  // On the home page the price that is paid is Fprice.
  const offers = await guest.rows(HomeOffers);
  const count = (type: string) => offers.filter(({ dataType }) => dataType === type).length;
  // The home page takes at most three offers of either kind. Only one of the group buys above
  // qualifies, so the others come from data that the server starts with.
  expect([count('groupBuyList'), count('selectedList')]).toEqual([3, 3]);
  // Group buys come first, ordered by their end. 'running' ends in 30 seconds and therefore leads.
  expect(offers[0]).toMatchObject({ Fprice: 15, Fmoney: 19.99 });
  for (const { Fprice, Fmoney } of offers) expect(Fprice).toBeLessThan(Fmoney);

  // 'running' ends 30 seconds after `now`, so 31 seconds put it in the past. The clock then goes
  // back by the same amount for the tests that follow.
  await guest.post('/test/clock', { seconds: 31 });
  expect(await listed(guest)).toEqual([]);
  await guest.post('/test/clock', { seconds: -31 });
});

test('review figures count what is shown', async () => {
  const reviews: [stars: number, tags: string | null, hidden: boolean][] = [
    [5, '香,新鲜', false], [4, '香', false], [3, null, false], [1, '陈', true],
  ];
  for (const [index, [stars, tags, hidden]] of reviews.entries()) {
    await put('goods_order', `R${index}`, { owner });
    // The hidden review must not count. Of the three others, those with 5 and 4 stars make the
    // rate 2 / 3 = 0.6667. Tags are joined with their repetitions, and the review without tags
    // adds nothing.
    await put('review', { order_number: `R${index}`, goods: 'G1' }, { owner, stars, tags, hidden, city: '杭州市' });
  }
  const ofG1: Parameters<TestClient['rows']>[1] = [['FgoodsId', 'eq', 'G1']];
  expect(await guest.rows(ReviewFigures, ofG1)).toMatchObject([{ Fsum: 3, Frate: 0.6667, Ftype: '香,新鲜,香' }]);
  // Goods without a review get a row of zeros, not an empty answer.
  expect(await guest.rows(ReviewFigures, [['FgoodsId', 'eq', 'gift']])).toMatchObject([{ Fsum: 0, Frate: 0, Ftype: null }]);
  const shown = await guest.rows(GoodsReviews, [...ofG1, ['Ftype', 'like', '香']]);
  // Score and city are joined into one text and sorted, so the order in which the reviews arrive
  // does not matter here.
  expect(shown.map(({ SQ_Fscore, SQ_Flocation }) => SQ_Fscore + SQ_Flocation).sort()).toEqual(['4杭州市', '5杭州市']);
});

test('a shop sorts its goods by what has been sold of them', async () => {
  await put('shop', 'S3', { state: '启用' });
  // Each pair is the state of an order and the quantity in it. 'many' adds up to 2 + 5 = 7, while
  // the orders of 'never paid' are in states 1 and 0, which do not count as sales.
  const sold = { few: [[2, 1]], none: [], many: [[3, 2], [4, 5]], 'never paid': [[1, 9], [0, 9]] };
  for (const [id, lines] of Object.entries(sold)) {
    await put('goods', id, { ...goods, shop: 'S3' });
    for (const [state, quantity] of lines) {
      // The state is part of the order number, so the states within one of these lists must
      // differ, or a later order would take the number of an earlier one.
      await put('goods_order', `${id} ${state}`, { owner, state });
      await put('order_line', { order_number: `${id} ${state}`, goods: id }, { quantity });
    }
  }
  const queryCdions = { join: 'and', items: [{ name: 'FshopId', sign: 'eq', value: 'S3' }] };
  // SQ_Fsales is computed by the view and not stored, so this also shows that a list can be sorted
  // by such a column.
  const __body = JSON.stringify({ queryCdions, orderBy: [{ name: 'SQ_Fsales', type: 'desc' }] });
  const { dataPack } = await guest.post('/data/query', { __body, modelFilePath: ShopGoods.modelFile });
  expect(dataPack.rows.map((row: any) => row.SQ_Fsales)).toEqual([7, 1, 0, 0]);
  expect(dataPack.rows[0].Fid).toBe('many');
});

test('goods lead to the page that tells where they come from', async () => {
  const [{ FsourceUrl }] = await guest.rows(WholeGoods, [['Fid', 'eq', 'SP3204']]);
  // This `fetch` is the global one and accepts only absolute addresses, so the view must have put
  // the server's origin before a stored path.
  expect(await (await fetch(FsourceUrl)).text()).toContain('宁夏中宁');
});
