/*
 * Checks the personal centre against a running test server: its figures, the columns that each
 * page may save, the closing of an account and the franchise application. The tests share one
 * server, but each registers a member with a phone number of its own, so their rows do not mix.
 * They mostly put rows straight into tables, then read the views and call the operations as that
 * member.
 */
import { expect, test } from 'vitest';
import { MyArticles } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeDongTai';
import { Fans } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeFenSi';
import { MemberOverview, MemberProfile } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { Feedback } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YiJianFanKui';
import { ClosingAccount, UnfinishedOrderCount } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/ZhangHaoZhuXiao';
import { later } from '#/server/core/clock';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();
const { put } = guest;
/**
 * Moving the clock by 0 seconds just tells the server's time, from which the dates below are
 * reckoned.
 */
const { now } = await guest.post('/test/clock', { seconds: 0 });
const done = { success: true, status: 200 };
const func = '/pelv/APP/GeRenZhongXin';

/**
 * The rows that the tests put need the member's id as owner, so it is fetched along with the
 * client.
 */
async function newMember(phone: string) {
  const member = await guest.register(phone);
  return { member, owner: (await member.post('/sys/user/detail')).dataPack.fuserid };
}

test('the personal centre counts what the member has now', async () => {
  const { member, owner } = await newMember('15500000001');
  const all = async () => (await member.rows(MemberOverview))[0];
  // Without any rows the counts are 0, but the texts about shops and franchise are null.
  const figures = {
    Fmoney1_A6: 0, Fpoints_A6: 0, number_T4: 0, lpsl_ZT: 0, fssl_4U: 0, gzsl_XC: 0, FCOUNT_1D: 0, dtsl_KP: 0,
    FCOUNT1_39: 0, FCOUNT2_39: 0, FCOUNT3_39: 0, FCOUNT4_39: 0, FCOUNT5_39: 0, Fid_WF: null, Fstate_WF: null, Fstate_VR: null,
  };
  expect(await guest.query(MemberOverview)).toMatchObject({ success: false, status: 401 });
  expect(await all()).toMatchObject({ fuserid: owner, fmbphone: '15500000001', ...figures });

  // The ledger counts in fen, the page in yuan: 1250 becomes 12.5.
  await put('ledger', { reason: '充值', source: 'R1', unit: 'fen' }, { owner, amount: 1250 });
  // Of these three claims only C1 counts: one has ended a minute ago, and one is used. So
  // number_T4 is 1.
  await put('coupon_claim', 'C1', { owner, ends_at: later(now, 60) });
  await put('coupon_claim', 'expired', { owner, ends_at: later(now, -60) });
  await put('coupon_claim', 'used', { owner, ends_at: later(now, 60), used_at: now });
  // A card counts for its recipient, in state 2 or 3, so the one in state 1 is left out.
  await put('gift_card', 'waiting', { owner: 'u2', recipient: owner, state: 2 });
  await put('gift_card', 'unpaid', { owner: 'u2', recipient: owner, state: 1 });
  // The cart figure adds up quantities, not lines: this single line makes FCOUNT1_39 3.
  await put('cart_line', { owner, goods: 'SP1101' }, { quantity: 3 });
  // Two orders are in state 1 and one each in 2, 3 and 6, which gives 2, 1, 1, 1 for FCOUNT2_39 to
  // FCOUNT5_39. States 0 and 4 appear in no figure.
  for (const [index, state] of [0, 1, 1, 2, 3, 4, 6].entries()) await put('goods_order', `O${index}`, { owner, state });
  // Somebody follows the member, who follows nobody: fssl_4U becomes 1 while gzsl_XC stays 0.
  await put('mark', { owner: 'u2', act: '关注', kind: '作者', target: owner }, {});
  await put('article', 'ZX1', { owner, deleted: false });
  await put('mark', { owner: 'u2', act: '点赞', kind: '文章', target: 'ZX1' }, {});
  // Ids and states of shops come in the same order.
  await put('shop', 'S2', { owner, state: '启用' });
  // S1 is put after S2 on purpose: the expected texts are sorted by id, not by the order of
  // writing.
  await put('shop', 'S1', { owner, state: '审核中' });
  // Of two franchises the one that was granted counts.
  await put('franchise_join', { owner, enterprise: 'QY002' }, { state: '已通过' });
  // This application is edited later than the granted one, yet Fstate_VR is still expected to be
  // 已通过.
  await put('franchise_join', { owner, enterprise: 'QY001' }, { state: '审核中', edited: later(now, 60) });

  expect(await all()).toMatchObject({
    Fmoney1_A6: 12.5, number_T4: 1, lpsl_ZT: 1, fssl_4U: 1, gzsl_XC: 0, FCOUNT_1D: 1, dtsl_KP: 1,
    FCOUNT1_39: 3, FCOUNT2_39: 2, FCOUNT3_39: 1, FCOUNT4_39: 1, FCOUNT5_39: 1,
    Fid_WF: 'S1,S2', Fstate_WF: '审核中,启用', Fstate_VR: '已通过',
  });

  // The lists behind the figures.
  expect(await member.rows(MyArticles)).toMatchObject([{ FNUMBER: 'ZX1', wzsum_SH: 1 }]);
  const fan = { Fauthor: owner, SYS_FOPERATOR: 'u2', fusername_5J: '李四', sql_Fb1: null };
  expect(await member.rows(Fans)).toMatchObject([fan]);
  await member.post(`${func}/GeRenZhongXin/func/WoDeFenSi.func?ftype=1`, { fauthor: owner, foperator: 'u2', dotype: 'add' });
  expect(await member.rows(Fans)).toMatchObject([{ ...fan, sql_Fb1: '1' }]);
});

test('each page saves its own columns of the own record', async () => {
  const { member, owner } = await newMember('15500000002');
  const update = { $state: 'rsUpdate', $old: { fuserid: owner }, fuserid: owner };
  // One set of changes goes to both pages, so it holds columns that one or both of them must not
  // write.
  const change = { fusername: '小满', fsex: 'true', fuserphoto: 'me.png;1;me.png;image/png;', fmbphone: '13800138000', Flevel_A6: 3 };

  // Columns that a page may not write are dropped without an error: the save succeeds, but the
  // photo, phone number and level stay as they were.
  expect(await member.save(MemberProfile, { ...update, ...change })).toMatchObject(done);
  const record = { fusername: '小满', fsex: true, fuserphoto: null, fmbphone: '15500000002', Flevel_A6: 0 };
  expect(await member.rows(MemberOverview)).toMatchObject([record]);
  // The overview writes only the photo, so the other name sent here is lost and 小满 remains.
  expect(await member.save(MemberOverview, { ...update, ...change, fusername: '别名' })).toMatchObject(done);
  expect(await member.rows(MemberOverview)).toMatchObject([{ ...record, fuserphoto: change.fuserphoto }]);

  // Naming somebody else's record is an error, unlike naming a column too many.
  expect(await member.save(MemberProfile, { ...update, $old: { fuserid: 'u1' }, fuserid: 'u1' })).toMatchObject({ success: false });

  const feedback = { $state: 'rsInsert', $id: 'r1', FGUID: 'feedback-of-a-member', Ftitle: '建议', Fcontent: '多一点茶' };
  // The same FGUID sent twice, as after a lost answer, succeeds both times but leaves one row.
  for (const _twice of [1, 2]) expect(await member.save(Feedback, feedback)).toMatchObject(done);
  expect(await member.rows(Feedback)).toMatchObject([{ Ftitle: '建议', SYS_FOPERATOR: owner }]);
});

test('an account closes once nothing is open, and the phone number is free again', async () => {
  const phone = '15500000003';
  const { member, owner } = await newMember(phone);
  const close = () => member.post(`${func}/GeRenZhongXin/func/YongHuXinXi.func?ftype=1`, { fuserid: 'u1', dotype: 'update' });
  const figures = async () => [...(await member.rows(UnfinishedOrderCount)), ...(await member.rows(ClosingAccount))];
  const bill = { reason: '充值', source: 'R3', unit: 'fen' };

  // An order in state 4 counts as unfinished for 15 days after its receipt. With 14 days it still
  // blocks the closing; with 16, further down, it no longer does.
  await put('goods_order', 'N1', { owner, state: 4, received_at: later(now, -14 * 24 * 3600) });
  // All three obstacles are there from the start and go one at a time, so the messages also prove
  // the order of the checks: orders, balance, level.
  await put('ledger', bill, { owner, amount: 1 });
  await put('member', owner, { level: 1 });
  expect(await figures()).toEqual([{ sum1: 1 }, { fuserid: owner, Fmoney1: 0.01, Flevel: 1 }]);
  expect(await close()).toEqual({ success: false, status: 500, msg: '您的订单未完成不能注销！' });
  await put('goods_order', 'N1', { received_at: later(now, -16 * 24 * 3600) });
  expect(await close()).toMatchObject({ msg: '您的账号余额未清空不能注销！' });
  // The same reason, source and unit lead to the same ledger row, so its amount is replaced and
  // the balance falls to 0.
  await put('ledger', bill, { amount: 0 });
  expect(await close()).toMatchObject({ msg: '您的账号是会员不能注销！' });
  await put('member', owner, { level: 0 });

  expect(await figures()).toEqual([{ sum1: 0 }, { fuserid: owner, Fmoney1: 0, Flevel: 0 }]);
  expect(await close()).toEqual(done);
  // Closing has ended the member's sessions, so the token that has just worked is refused.
  expect(await close()).toMatchObject({ status: 401 });
  // The closed row has lost its phone number, so nobody can be signed in by it.
  expect((await guest.signIn(phone)).token).toBeFalsy();
  expect((await guest.signIn('13800138000')).token).toBeTruthy(); // The request named u1, who keeps his account.

  await guest.post('/test/clock', { seconds: 60 });
  const again = await newMember(phone);
  // The number gets a new member with a new id; the old row is not revived.
  expect(again.owner).not.toBe(owner);
});

test('the franchise start finds the application or makes one', async () => {
  const { member } = await newMember('15500000004');
  const start = () => member.post(`${func}/WoYaoJiaMeng/func/WoYaoJiaMeng.func?ftype=1`);
  expect(await start()).toEqual(done);
  const [first] = await member.rows(MemberOverview);
  expect(first).toMatchObject({ Fstate_VR: '审核中', FGUID_VR: expect.any(String) });
  // The second start succeeds too, but must leave the first application in place, which the
  // unchanged FGUID_VR shows.
  expect(await start()).toEqual(done);
  expect(await member.rows(MemberOverview)).toMatchObject([{ FGUID_VR: first.FGUID_VR }]);
});
