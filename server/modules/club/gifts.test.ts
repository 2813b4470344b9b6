import { expect, test } from 'vitest';
import { CouponOffers } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/LingQuYouHuiQuan';
import { later } from '#/server/core/clock';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';
import { monthsLater } from '#/server/modules/club/memberships';

const guest = await startTestServer();
const { put } = guest;
const member = await guest.register('15500000001');
const owner = (await member.post('/sys/user/detail')).dataPack.fuserid;

test('gift boxes come every month, and for friends who stay', async () => {
  const ask = (multiplier: number) =>
    member.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=2', { dotype: 'query', multiplier, goodsJson: {}, goodsDetail: {} });
  const allowed = async () =>
    (await Promise.all([1, 3, 12, 999].map(ask))).map(({ dataPack }) => dataPack.Famount);
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const claim = async (number: string, gift_span: number, quantity: number) => {
    await put('goods_order', number, { owner, gift_span, state: 2, written: now });
    await put('order_line', { order_number: number, goods: 'SP3401' }, { quantity });
  };
  expect(await allowed()).toEqual([0, 0, 0, 0]);

  await put('member', owner, { level: 1, membership_until: '2999' });
  await put('member', 'f1', { invited_by: owner, level: 1 });
  await put('member', 'f2', { invited_by: owner });
  expect(await allowed()).toEqual([3, 9, 36, 1]);
  await claim('O1', 1, 3);
  await claim('O2', 999, 1);
  expect(await allowed()).toEqual([0, 6, 33, 0]);
  await put('goods_order', 'O1', { written: later(now, -32 * 24 * 3600) });
  expect(await allowed()).toEqual([3, 9, 36, 0]);

  // With instalments, boxes can be claimed only month by month, and not while an instalment is owed.
  await put('member', owner, { instalment_plan: 'FQ1' });
  await put('instalment', { plan: 'FQ1', period: 2 }, { owner, due: later(now, 3600) });
  expect(await allowed()).toEqual([3, 0, 0, 0]);
  await put('instalment', { plan: 'FQ1', period: 2 }, { due: now });
  expect(await allowed()).toEqual([0, 0, 0, 0]);
  expect((await ask(1)).dataPack.message).toContain('分期');
  await put('instalment', { plan: 'FQ1', period: 2 }, { paid_at: now });
  expect(await allowed()).toEqual([3, 0, 0, 0]);
});

test('gift boxes come for no month that the level does not cover', async () => {
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const client = await guest.register('15500000002');
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  const ask = (dotype: string, multiplier: number, goodsDetail: object = {}) =>
    client.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=2', {
      dotype, multiplier, goodsDetail, goodsJson: { Fconsignee: '周', Fphone: '15500000002', Faddress: '一号' },
    });
  const claimForYear = (Famount: number) => ask('save', 12, [{ FgoodsId: 'SP3401', Famount }]);
  const allowedUntil = async (membership_until: string) => {
    await put('member', id, { level: 1, membership_until });
    return Promise.all([1, 3, 12].map(async (span) => (await ask('query', span)).dataPack.Famount));
  };
  expect(await allowedUntil(monthsLater(now, 5))).toEqual([3, 9, 15]);
  expect(await allowedUntil(later(now, 18 * 24 * 3600))).toEqual([3, 3, 3]);
  expect(await claimForYear(4)).toMatchObject({ success: false });
  expect(await claimForYear(3)).toMatchObject({ success: true });
  // Boxes for the last month of the old level do not count for a whole year of the new one.
  await put('goods_order', { owner: id }, { written: monthsLater(now, -2) });
  expect(await allowedUntil('2999')).toEqual([3, 9, 36]);
});

test('a coupon is claimed on its own terms, while it lasts', async () => {
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const terms = { name: '十元', kind: '代金券', amount: 1000, starts_at: now, ends_at: later(now, 3600) };
  await put('coupon', 'YHQ900', { ...terms, quantity: 1, per_member: 2 });
  const offered = (who: TestClient) => who.rows(CouponOffers, [['FNUMBER', 'eq', 'YHQ900']]);
  const func = '/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeYouHui.func';
  const claim = () => member.post(`${func}?ftype=1`, { FNUMBER: 'YHQ900', Famount: 9999 });

  expect(await offered(guest)).toMatchObject([{ Famount: 10 }]);
  expect(await claim()).toEqual({ success: true, status: 200 });
  expect(await offered(guest)).toEqual([]);
  expect(await claim()).toMatchObject({ success: false, status: 200, msg: expect.any(String) });
});

test('boxes that were claimed on the 31st come again after a shorter month', async () => {
  await guest.post('/test/clock', { time: '2030-03-01 09:00:00' });
  const client = await guest.register('15500000003');
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  await put('member', id, { level: 1, membership_until: '2999' });
  await put('goods_order', 'O-31', { owner: id, gift_span: 1, state: 2, written: '2030-01-31 10:00:00' });
  await put('order_line', { order_number: 'O-31', goods: 'SP3401' }, { quantity: 3 });
  const { dataPack } = await client.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=2', {
    dotype: 'query', multiplier: 1, goodsJson: {}, goodsDetail: {},
  });
  expect(dataPack.Famount).toBe(3);
});
