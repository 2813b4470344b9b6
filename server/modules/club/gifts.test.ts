/*
 * Checks how many gift boxes a member may claim as months pass and levels, instalments and
 * invitations change, and that a coupon runs out. Claims are either written straight into the
 * order tables, to place them at a chosen time, or made through the page's endpoint. The first and
 * third tests share one member, and all share the server's clock, which later tests set to fixed
 * dates in 2030.
 */
import { expect, test } from 'vitest';
import { CouponOffers } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/LingQuYouHuiQuan';
import { later } from '#/server/core/clock';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';
import { monthsLater } from '#/server/modules/club/memberships';

const guest = await startTestServer();
const { put } = guest;
const day = 24 * 3600;

const ask = (client: TestClient, dotype: 'query' | 'save', multiplier: number, goodsDetail: object = {}) =>
  client.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=2', {
    dotype, multiplier, goodsDetail, goodsJson: { Fconsignee: '周', Fphone: '15500000002', Faddress: '一号' },
  });
const member = await guest.register('15500000001');
const owner = (await member.post('/sys/user/detail')).dataPack.fuserid;

test('gift boxes come every month, and for friends who stay', async () => {
  // The four numbers are the allowances for 1, 3 and 12 months and, under 999, for invited
  // friends.
  const allowed = async () =>
    (await Promise.all([1, 3, 12, 999].map((span) => ask(member, 'query', span)))).map(({ dataPack }) => dataPack.Famount);
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const claim = async (number: string, gift_span: number, quantity: number) => {
    await put('goods_order', number, { owner, gift_span, state: 2, written: now });
    await put('order_line', { order_number: number, goods: 'SP3401' }, { quantity });
  };
  expect(await allowed()).toEqual([0, 0, 0, 0]);

  await put('member', owner, { level: 1, membership_until: '2999' });
  await put('member', 'f1', { invited_by: owner, level: 1 });
  await put('member', 'f2', { invited_by: owner });
  // The level gives 3 boxes a month, hence 3, 9 and 36. Of the two invited, only f1 has a level
  // and earns a box.
  expect(await allowed()).toEqual([3, 9, 36, 1]);
  await claim('O1', 1, 3);
  await claim('O2', 999, 1);
  // The 3 boxes of O1 are taken off each span: 0, 6 and 33. O2 uses up the box for the friend and
  // leaves the others alone.
  expect(await allowed()).toEqual([0, 6, 33, 0]);
  // No month has more than 31 days, so 32 days back lies in an earlier month of membership and O1
  // stops counting. Boxes for friends never lapse this way, so the last number stays 0.
  await put('goods_order', 'O1', { written: later(now, -32 * day) });
  expect(await allowed()).toEqual([3, 9, 36, 0]);

  // With instalments, boxes can be claimed only month by month, and not from the day after one that was not paid.
  await put('member', owner, { instalment_plan: 'FQ1' });
  await put('instalment', { plan: 'FQ1', period: 2 }, { owner, due: now });
  // A period that is due today is not overdue yet. The plan limits claims to one month at a time,
  // so 3 and 12 months give 0.
  expect(await allowed()).toEqual([3, 0, 0, 0]);
  await put('instalment', { plan: 'FQ1', period: 2 }, { due: later(now, -day) });
  expect(await allowed()).toEqual([0, 0, 0, 0]);
  expect((await ask(member, 'query', 1)).dataPack.message).toContain('分期');
  await put('instalment', { plan: 'FQ1', period: 2 }, { paid_at: now });
  expect(await allowed()).toEqual([3, 0, 0, 0]);
});

test('gift boxes come for no month that the level does not cover', async () => {
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const client = await guest.register('15500000002');
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  const claimForYear = (Famount: number) => ask(client, 'save', 12, [{ FgoodsId: 'SP3401', Famount }]);
  const allowedUntil = async (membership_until: string) => {
    await put('member', id, { level: 1, membership_until });
    return Promise.all([1, 3, 12].map(async (span) => (await ask(client, 'query', span)).dataPack.Famount));
  };
  // Five months are left, so a claim for twelve is cut to five: 5 * 3 = 15.
  expect(await allowedUntil(monthsLater(now, 5))).toEqual([3, 9, 15]);
  // With 18 days left only the month that has begun counts, whatever span is asked for.
  expect(await allowedUntil(later(now, 18 * day))).toEqual([3, 3, 3]);
  // The last day lasts until midnight.
  expect(await allowedUntil(`${now.slice(0, 10)} 00:00:00`)).toEqual([3, 3, 3]);
  // The membership now ends today, so a claim for a year is cut to one month and 3 boxes are the
  // limit.
  expect(await claimForYear(4)).toMatchObject({ success: false });
  expect(await claimForYear(3)).toMatchObject({ success: true });
  // Boxes for the last month of the old level do not count for a whole year of the new one.
  await put('goods_order', { owner: id }, { written: monthsLater(now, -2) });
  // The claim was stored with a span of 1, not 12. Moved two months back it is over, and the new
  // level gives its full number.
  expect(await allowedUntil('2999')).toEqual([3, 9, 36]);
});

test('a coupon is claimed on its own terms, while it lasts', async () => {
  const { now } = await guest.post('/test/clock', { seconds: 0 });
  const terms = { name: '十元', kind: '代金券', amount: 1000, starts_at: now, ends_at: later(now, 3600) };
  // Only one coupon exists though a member may have two, so the second claim must fail because
  // none is left.
  await put('coupon', 'YHQ900', { ...terms, quantity: 1, per_member: 2 });
  const offered = (who: TestClient) => who.rows(CouponOffers, [['FNUMBER', 'eq', 'YHQ900']]);
  const func = '/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeYouHui.func';
  const claim = () => member.post(`${func}?ftype=1`, { FNUMBER: 'YHQ900', Famount: 9999 });

  expect(await offered(guest)).toMatchObject([{ Famount: 10 }]);
  expect(await claim()).toEqual({ success: true, status: 200 });
  expect(await offered(guest)).toEqual([]);
  expect(await claim()).toMatchObject({ success: false, status: 200, msg: expect.any(String) });
});

test('boxes that were claimed on the 31st come again after a shorter month, and at once with a new level', async () => {
  const now = '2030-03-01 09:00:00';
  await guest.post('/test/clock', { time: now });
  const client = await guest.register('15500000003');
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  const allowed = async () => (await ask(client, 'query', 1)).dataPack.Famount;
  await put('member', id, { level: 1, membership_until: '2032-01-31 10:00:00' });
  await put('goods_order', 'O-31', { owner: id, gift_span: 1, state: 2, written: '2030-01-31 10:00:00' });
  await put('order_line', { order_number: 'O-31', goods: 'SP3401' }, { quantity: 3 });
  // By the end of membership, 23 months are left now and 24 were left at the claim. A claim for
  // one month then reaches 1 + 23 - 24 = 0 months ahead, so it no longer counts.
  expect(await allowed()).toBe(3);
  await put('goods_order', 'O-31', { written: later(now, -60) });
  expect(await allowed()).toBe(0);
  // The new end moves the start of each month to the 1st at 09:00. The claim made a minute before
  // that falls into the month before, 1 + 24 - 25 = 0, and the 3 boxes are free again.
  await put('member', id, { membership_until: monthsLater(now, 24) });
  expect(await allowed()).toBe(3);
});

// Each pair tells how many days into the month the member comes and for how many months he claims;
// the pairs take turns.
test.each<[string, [days: number, span: number][]]>([
  ['late in one month and early in the next', [[25, 1], [2, 1]]],
  ['for a quarter, for a month and for a year', [[20, 3], [9, 1], [2, 12]]],
])('who comes %s gets the boxes of all 24 months', async (_way, visits) => {
  const start = '2030-01-31 10:00:00';
  await guest.post('/test/clock', { time: start });
  const phone = `1560000000${visits.length}`;
  const { fuserid: id } = (await (await guest.register(phone)).post('/sys/user/detail')).dataPack;
  await put('member', id, { level: 1, membership_until: monthsLater(start, 24) });
  await put('goods', 'SP3401', { quantity: 100 });
  let boxes = 0;
  for (let month = 0; month < 24; month++) {
    const [days, span] = visits[month % visits.length];
    await guest.post('/test/clock', { time: later(monthsLater(start, month), days * day) });
    const client = await guest.signIn(phone);
    const { Famount } = (await ask(client, 'query', span)).dataPack;
    // Nothing is open when an earlier claim covers the month. In the second case the quarter
    // claimed in February covers March, and in April the year brings 36 - 3 = 33 boxes.
    if (!Famount) continue;
    expect(await ask(client, 'save', span, [{ FgoodsId: 'SP3401', Famount }])).toMatchObject({ success: true });
    boxes += Famount;
  }
  // However the visits fall, 24 months at 3 boxes make 72: none is lost and none comes twice.
  expect(boxes).toBe(72);
});
