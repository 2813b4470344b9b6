/*
 * Checks the two kinds of activity through the entities that the app's pages use: an online one is
 * ordered at its price, an offline one is signed up for by a scanned code or on the page. States
 * that a member cannot set himself, such as a paid order, are put straight into the tables.
 */
import { expect, test } from 'vitest';
import { ActivitySignups, OfflineActivities } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/HuoDongZhongXin';
import { MyActivities } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeHuoDong';
import { ActivityOrders } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { CurrentActivity } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();

test('a member takes part at the price of the activity, and changes nothing once it is paid', async () => {
  const member = await guest.register('15500000001');
  // Without a number in the query the view gives only the activity that pops up, so `others` is
  // empty.
  const [popup, ...others] = await guest.rows(CurrentActivity);
  expect(others).toEqual([]);

  // `Fmoney` and `Fstate` are what a dishonest page might send. The saved row must have the
  // activity's own price and be unpaid.
  const sent = { FactivitiesNum: popup.FNUMBER, Fconsignee: '周', Fmoney: 0.01, Fstate: '已支付', FpayType: '微信' };
  const { outParameter } = await member.save(ActivityOrders, { ...sent, $state: 'rsInsert', $id: 'a' });
  const [saved] = outParameter.ZZJeEBFP;
  expect(saved).toMatchObject({ ...sent, Fmoney: popup.Fmoney, Fstate: '未支付' });

  // The same change is sent twice, before and after the payment, so that only the state can
  // explain the different results.
  const change = () => member.save(ActivityOrders, { FpayType: '支付宝', $state: 'rsUpdate', $old: saved });
  expect(await change()).toMatchObject({ success: true });
  await guest.put('participation', saved.FNUMBER, { state: '已支付' });
  expect(await change()).toMatchObject({ success: false });
  expect(await member.save(ActivityOrders, { ...sent, FactivitiesNum: 'none', $state: 'rsInsert' })).toMatchObject({ success: false });
});

test('a scanned code or the page signs a member up for an offline activity, once and in time', async () => {
  const member = await guest.register('15500000002');
  // Noon of a day some days away. With two days on either side, neither the hour nor the time zone
  // of the run can move a period across the present.
  const day = (offset: number) => new Date(Date.now() + offset * 864e5).toISOString().slice(0, 10) + ' 12:00:00';
  const periods = { now: [-2, 2], soon: [2, 4], over: [-4, -2] };
  for (const [number, [start, end]] of Object.entries(periods)) {
    await guest.put('activity', number, { kind: '线下', signup_starts_at: day(start), signup_ends_at: day(end) });
  }
  const scan = (FNUMBER: string, who = member) => {
    const QRCodeText = JSON.stringify({ type: 'activitiesmemeber', FNUMBER });
    return who.post('/koroute/interface/activitiesmemeberqrcode.do?pn=mall', { QRCodeText });
  };
  expect(await scan('now', guest)).toMatchObject({ success: false, status: 1401 });
  expect(await scan('now')).toMatchObject({ success: true, status: 200 });
  // A refused scan still has `success: true`; the refusal shows in `status` and `msg`. A missing
  // sign-in and an unknown code have `success: false`.
  expect(await scan('now')).toMatchObject({ success: true, status: 500, msg: '不能重复报名' });
  expect(await scan('soon')).toMatchObject({ success: true, status: 500, msg: '报名尚未开始' });
  expect(await scan('over')).toMatchObject({ success: true, status: 500, msg: '报名已经结束' });

  const other = await guest.register('15500000003');
  const signUp = (FNUMBER: string) => other.save(ActivitySignups, { FNUMBER, Ftype: '线下活动', $state: 'rsInsert' });
  const stateOf = async (number: string) => (await other.rows(OfflineActivities, [['FNUMBER', 'eq', number]]))[0];
  expect(await stateOf('now')).toMatchObject({ sql_over: '0', FNUMBER_YM: null });
  expect(await signUp('now')).toMatchObject({ success: true });
  expect(await stateOf('now')).toMatchObject({ sql_over: '0', FNUMBER_YM: expect.any(String) });
  expect(await stateOf('over')).toMatchObject({ sql_over: '1' });
  // Refused for four reasons: already signed up, too early, too late, and no such activity.
  for (const number of ['now', 'soon', 'over', 'none']) expect(await signUp(number)).toMatchObject({ success: false });
  // Offline activities are not in this list: there is nothing to pay, nor to check in.
  expect(await other.rows(MyActivities)).toEqual([]);

  const [{ FNUMBER: online }] = await guest.rows(CurrentActivity);
  // An online activity exists but counts as unknown here, because a code only leads to offline
  // ones.
  for (const unknown of ['none', online]) expect(await scan(unknown)).toMatchObject({ success: false, status: 1404 });
});
