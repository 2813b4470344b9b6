/*
 * These tests drive the cart operations through HTTP requests and read the outcome back through
 * the cart's own views, so both sides are checked together. Shops, goods and the level are stored
 * once for the whole run, while every test gets a freshly registered member and thus an empty
 * cart. The last test lowers the stock of G3 to 1, and the first needs at least 2 of it, so their
 * order matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { CartShops, CartSum } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe';
import { totalOf } from '#/pages/APP/DingDanGuanLi/GouWuChe/func/cartLines';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
const { put } = guest;

let member: TestClient;

/**
 * The default for `who` is evaluated at call time, so it picks up the member that `beforeEach` has
 * just registered.
 */
const cart = (request: object, who = member) =>
  who.post('/pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func?ftype=1', request);
const refused = (msg: string) => ({ success: false, status: 500, msg });
const done = { success: true, status: 200 };

for (const shop of ['S1', 'S2']) await put('shop', shop, { name: shop, state: '启用' });
const goods = { price: 1999, quantity: 5, state: '已上架' };
await put('goods', 'G1', { ...goods, shop: 'S1', name: '茶' });
await put('goods', 'G2', { ...goods, shop: 'S1', promotion_price: 1000 });
// 1900 lies between the list price of 1999 and the 1799 that a factor of 0.9 gives, so the level
// of the member decides which price wins.
await put('goods', 'G3', { ...goods, shop: 'S2', promotion_price: 1900 });
await put('goods', 'G4', { ...goods, shop: 'S2', name: '蜜', state: '已下架' });
await put('level', '9', { number: 'L9', factor: 0.9 });

let phone = 15500000000;
beforeEach(async () => {
  member = await guest.register(String(++phone));
});

/** What stands in the cart, as { goods: quantity }, ticked ones with a star. */
async function content() {
  const shops = await member.rows(CartShops, [], { __zcQuery: true });
  return Object.fromEntries(shops.flatMap(({ lUH2GkSF }) =>
    lUH2GkSF.map(({ FgoodsId, Fcheck, Famount }: any) => [FgoodsId + (Fcheck ? '*' : ''), Famount])));
}

test('goods enter the cart on top of what is there; what cannot be bought stays out', async () => {
  // One refused item does not stop the others: the call fails only when every item has a reason
  // against it.
  expect(await cart({ dotype: 'add', Fid: 'G1,G4,G3', FshopId: 'S1,S2,S2', Famount: '1,1,2' })).toEqual({ ...done, message: '"蜜"已下架' });
  // 1 held and 4 more make 5, exactly the stock.
  expect(await cart({ dotype: 'add', Fid: 'G1', Famount: 4 })).toEqual(done);
  // 5 held and 1 more make 6, over the stock. G4 is refused too, so nothing is left to accept and
  // the whole call fails with both reasons.
  expect(await cart({ dotype: 'add', Fid: 'G1,G4', Famount: '1,1' })).toEqual(refused('"茶"库存不足，仅剩5件；"蜜"已下架'));
  expect(await content()).toEqual({ 'G1*': 5, 'G3*': 2 });

  expect(await cart({ dotype: 'update', Fid: 'G1', Famount: 3 })).toEqual(done);
  // An update replaces the quantity: 6 exceeds both the stock of 5 and the 3 held, so the line
  // keeps its 3.
  expect(await cart({ dotype: 'update', Fid: 'G1', Famount: 6 })).toEqual(refused('"茶"库存不足，仅剩5件'));
  expect(await cart({ dotype: 'update', Fid: 'G3', Famount: 0 })).toEqual(done);
  expect(await content()).toEqual({ 'G1*': 3 });
  await cart({ dotype: 'delete', Fid: 'G1' });
  expect(await content()).toEqual({});
});

test('ticks decide the total, at the prices of the member', async () => {
  const total = async () => {
    const [{ FCOUNT, FAMOUNT, FORIGINALAMOUNT, DISCOUNTMONEY }] = await member.rows(CartSum);
    return [FCOUNT, FAMOUNT, FORIGINALAMOUNT, DISCOUNTMONEY];
  };
  expect(await total()).toEqual([0, 0, 0, 0]);
  await cart({ dotype: 'add', Fid: 'G1,G2,G3', Famount: '1,2,1' });
  // In cents: 1999 + 2 × 1000 + 1900 = 5899 to pay, 4 × 1999 = 7996 at list price, and 2097
  // between them.
  expect(await total()).toEqual([4, 58.99, 79.96, 20.97]);

  // G3 is named but its shop S2 is not, so it keeps its tick.
  await cart({ dotype: 'update_check', Fid: 'G1,G2,G3', FshopId: 'S1', Fcheck: false });
  // An empty list of goods matches no line, and the call still succeeds.
  expect(await cart({ dotype: 'update_check', Fid: '', FshopId: 'S2', Fcheck: false })).toEqual(done);
  expect(await content()).toEqual({ G1: 1, G2: 2, 'G3*': 1 });

  const { fuserid } = (await member.post('/sys/user/detail')).dataPack;
  await guest.put('member', fuserid, { level: 9 });
  // Only G3 is still ticked: 1999 × 0.9 gives 1799 cents, which beats its promotion price of 1900
  // and saves 200.
  expect(await total()).toEqual([1, 17.99, 19.99, 2]);
  expect(await guest.rows(CartSum)).toMatchObject([{ FCOUNT: 0, FAMOUNT: 0 }]);
  expect(await cart({ dotype: 'add', Fid: 'G1', Famount: 1 }, guest)).toMatchObject({ success: false, status: 401 });
});

test('the lines bear the prices that the total is made of', async () => {
  const { fuserid } = (await member.post('/sys/user/detail')).dataPack;
  await guest.put('member', fuserid, { level: 9 });
  await cart({ dotype: 'add', Fid: 'G1,G2,G3', Famount: '1,2,5' });
  // The stock drops below the 5 in the cart. The total still counts all five, hence 8 units: G1
  // and G3 make six at 17.99, and G2 stays at its promotion price of 10 twice.
  await guest.put('goods', 'G3', { quantity: 1 });

  const lines = (await member.rows(CartShops, [], { __zcQuery: true })).flatMap(({ lUH2GkSF }) => lUH2GkSF);
  const total = totalOf(lines);
  expect(await member.rows(CartSum)).toMatchObject([{ FAMOUNT: total.money, FCOUNT: total.units }]);
  expect(total).toEqual({ money: 6 * 17.99 + 20, units: 8 });
});
