/*
 * Takes part in the activity that pops up, then pays for it and tries to change the order, all
 * through a running server with a newly registered member.
 */
import { expect, test } from 'vitest';
import { ZZJeEBFP } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { m8TfMmJI } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();

test('a member takes part at the price of the activity, and changes nothing once it is paid', async () => {
  const member = await guest.register('15500000001');
  const [popup, ...others] = await guest.rows(m8TfMmJI);
  expect(others).toEqual([]);

  // Price and state are sent as a cheat would: 0.01 and already paid. The saved row must have the
  // activity's price and be unpaid.
  const sent = { FactivitiesNum: popup.FNUMBER, Fconsignee: '周', Fmoney: 0.01, Fstate: '已支付', FpayType: '微信' };
  const { outParameter } = await member.save(ZZJeEBFP, { ...sent, $state: 'rsInsert', $id: 'a' });
  const [saved] = outParameter.ZZJeEBFP;
  expect(saved).toMatchObject({ ...sent, Fmoney: popup.Fmoney, Fstate: '未支付' });

  const change = () => member.save(ZZJeEBFP, { FpayType: '支付宝', $state: 'rsUpdate', $old: saved });
  expect(await change()).toMatchObject({ success: true });
  // Written straight into the table, since no page may set the state. The same change that passed
  // before must now fail.
  await guest.put('participation', saved.FNUMBER, { state: '已支付' });
  expect(await change()).toMatchObject({ success: false });
  expect(await member.save(ZZJeEBFP, { ...sent, FactivitiesNum: 'none', $state: 'rsInsert' })).toMatchObject({ success: false });
});
