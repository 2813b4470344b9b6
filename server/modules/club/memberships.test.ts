/*
 * Opens and renews memberships and recharges wallets on a test server, then reads level, credited
 * money and plan back as the pages show them. A request only begins a payment; it takes effect
 * when `arrive` reports the money. By holding that report back, the tests let older payments come
 * in after newer ones. The three levels written first are shared by all tests, while each test
 * registers its own member.
 */
import { expect, test } from 'vitest';
import { InstalmentPeriods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/FenQiMingXi';
import { MemberLevels } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/HuiYuanDengJi';
import { MemberOverview } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { Payouts } from '#/pages/APP/GeRenZhongXin/TuiKaShenQing/dataset/TuiKaShenQing';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
for (const [index, factor] of [0.95, 0.92, 0.9].entries()) {
  // Thresholds are in fen, so the levels are reached at 10000, 20000 and 30000 yuan.
  await guest.put('level', index + 1, { number: `L${index}`, factor, threshold: (index + 1) * 1000000 });
}

const home = '/pelv/APP/ShouYe/func/ShouYe.func?ftype=kthy';
const order = (member: TestClient, Flevel: number | string, operate: string, Fmoney: number | string) =>
  member.post(home, { dotype: 'create_kthy_payorder', payType: '1', jscode: '', Flevel, operate, isInstallment: !!operate, Fmoney });
const arrive = ({ payOrderJsonStr }: any) => guest.post('/pay/notify', { number: JSON.parse(payOrderJsonStr).number, result: 'paid' });
/**
 * Gives the level, the yuan credited towards levels, and whether an instalment plan is running.
 */
const standing = async (member: TestClient) => {
  const [{ Flevel_A6, Fmoney1_A6, FinstallmentNumber_A6 }] = await member.rows(MemberOverview);
  return [Flevel_A6, Fmoney1_A6, !!FinstallmentNumber_A6];
};
const paidPeriods = async (member: TestClient) => {
  const periods = await member.rows(InstalmentPeriods, [], { pageSize: -1 });
  return periods.filter(({ FpayTime }) => FpayTime).map(({ Fperiods }) => Fperiods);
};

test('a level is opened at the server\'s price, a higher one by instalments, and the plan is paid to its last fen', async () => {
  const member = await guest.register('15600000001');
  const refused = { success: false, status: 200, message: expect.any(String) };
  // Level 1 costs 10000 at once or 450 a month, and the sum sent must fit the way of paying. Also
  // refused are levels that don't exist and a renewal without a plan.
  for (const [level, operate, money] of [[1, '', '1'], [1, '', '450'], [1, '开通分期', 10000], [4, '', 1], ['x', '', 'x'], [1, '分期续费', 450]] as const) {
    expect(await order(member, level, operate, money)).toMatchObject(refused);
  }

  const first = await order(member, 1, '', '10000');
  // Asking again for the same thing gives the same payment, so a double tap opens no second one.
  expect(await order(member, 1, '', '10000')).toEqual(first);
  // Another choice takes the place of the first payment: money that still arrives for that goes back.
  const second = await order(member, 1, '开通分期', '450');
  await arrive(first);
  expect(await standing(member)).toEqual([0, 0, false]);
  const third = await order(member, 1, '', '10000');
  await arrive(second);
  // A notice may come twice, but 10000 is credited once.
  for (let time = 0; time < 2; time++) await arrive(third);
  expect(await member.post(home, { dotype: 'checkPayState', FNUMBER: third.FNUMBER })).toMatchObject({ state: '1' });
  expect(await standing(member)).toEqual([1, 10000, false]);
  expect(await order(member, 1, '开通分期', 450)).toMatchObject({ ...refused, message: '已是会员' });

  await arrive(await order(member, 2, '开通分期', '900'));
  // A period credits a 24th of the level's 20000, cut to whole fen, and not the 900 that is paid.
  const quota = 833.33;
  expect(await standing(member)).toEqual([2, 10000 + quota, true]);
  expect(await paidPeriods(member)).toEqual([1]);
  await arrive(await order(member, '2', '分期续费', 900));
  expect(await paidPeriods(member)).toEqual([1, 2]);
  // Two of 24 periods are paid, so the rest costs 22 * 900; the sum for 21 is refused.
  expect(await order(member, '2', '一次性支付', 21 * 900)).toMatchObject(refused);
  const renewal = await order(member, '2', '分期续费', 900);
  await arrive(await order(member, '2', '一次性支付', 22 * 900));
  // This renewal was begun before the rest was paid at once. Its money comes too late to count as
  // a 25th period.
  await arrive(renewal);
  expect(await paidPeriods(member)).toHaveLength(24);
  // 24 * 833.33 is 19999.92, which makes 29999.92 in all. Rounding removes the error of the
  // floating-point sum.
  expect(await standing(member)).toEqual([2, Number((10000 + 24 * quota).toFixed(2)), false]);
  expect(await order(member, '2', '分期续费', 900)).toMatchObject(refused);

  await arrive(await order(member, 3, '', 30000));
  expect((await standing(member))[0]).toBe(3);
});

const recharge = async (member: TestClient, Fmoney: string) =>
  arrive(await member.post('/pelv/APP/GeRenZhongXin/WoDeQianBao/func/WoDeQianBao.func?ftype=1', {
    dotype: 'create_yecz_payorder', payType: '1', Fmoney,
  }));

test('a level that came by a recharge is not lost to an opening that was begun before', async () => {
  const member = await guest.register('15600000002');
  const opening = await order(member, 1, '', 10000);
  await recharge(member, '20000');
  await arrive(opening);
  // The recharge has already brought level 2. The opening of level 1 must neither lower it nor add
  // its 10000 to the 20000.
  expect(await standing(member)).toEqual([2, 20000, false]);
  const levels = await member.rows(MemberLevels);
  expect(levels.map(({ sql_type }) => sql_type)).toEqual(['已达到', '当前等级', '未达到']);
  expect(levels[2].sql_typeInfo).toBe('累计充值满30000元可升级');
});

test('a level that came by a recharge ends the plan of the one before', async () => {
  const member = await guest.register('15600000004');
  await arrive(await order(member, 1, '开通分期', 450));
  expect(await standing(member)).toEqual([1, 416.66, true]);
  const renewal = await order(member, 1, '分期续费', 450);
  await recharge(member, '20000');
  await arrive(renewal);
  // The credit is 416.66 from the first period plus the recharge of 20000. The renewal belongs to
  // a plan that has ended, so it adds nothing.
  expect(await standing(member)).toEqual([2, 20416.66, false]);
});

test('money that is paid out and recharged again brings no higher level', async () => {
  const member = await guest.register('15600000003');
  for (let time = 0; time < 3; time++) {
    await recharge(member, '10000');
    expect(await standing(member)).toEqual([1, 10000, false]);
    // The third recharge is not paid out, so its 10000 still count when the next one comes.
    if (time === 2) break;
    await member.save(Payouts, { Ftype: '支付宝', Faccount: 'a@b.cn', FuserName: '周', $state: 'rsInsert' });
    // Earlier payouts have been moved on to 已打款, so the one still in 审核 is the one just requested.
    const [{ FNUMBER: key }] = await member.rows(Payouts, [['Fstate', 'eq', '审核']]);
    expect(await guest.post('/test/move', { table: 'payout', key, to: '已打款' })).toMatchObject({ success: true });
  }
  await recharge(member, '10000');
  // 40000 were recharged and 20000 paid out. Only the difference counts, which is level 2.
  expect(await standing(member)).toEqual([2, 20000, false]);
});
