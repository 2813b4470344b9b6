/*
 * Checks invitations from both ends: what an inviter sees of the friends and boxes, and how a
 * friend registers by a link and brings coupons to both. The first test sets invited_by directly
 * on sample members, while the second goes through text message codes and the registration
 * operation. Both use one server, whose clock moves on with every new code.
 */
import { expect, test } from 'vitest';
import { InvitationRewards, InvitedFriends, MyInviter } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YaoQingHaoYouJiLu';
import { UnusedCoupons } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YouHui';
import { startTestServer } from '#/server/core/startTestServer';
import { TestClient } from '#/server/core/testClient';

const guest = await startTestServer();

test('who invites friends sees them, and the boxes that they have earned him', async () => {
  const member = await guest.register('15500000001');
  const id = (await member.post('/sys/user/detail')).dataPack.fuserid;
  const boxes = async () => (await member.rows(InvitationRewards))[0].FCOUNT2;
  // A new member has no friends, no boxes and no inviter; the box view still has a row, with 0 in
  // it.
  expect([await member.rows(InvitedFriends), await boxes(), await member.rows(MyInviter)]).toEqual([[], 0, []]);

  await guest.put('member', id, { invited_by: 'u3' });
  // Of the club f11 has paid for four months, f15 for five, and f23 for all at once.
  for (const friend of ['f30', 'f11', 'f15', 'f23']) await guest.put('member', friend, { invited_by: id });
  // The row carries the member's own id next to the inviter's name.
  expect(await member.rows(MyInviter)).toEqual([{ FuserId: id, fusername: '王五' }]);
  // The expected order is fixed, and it is not the one in which the friends were put above. A
  // friend outside the club is listed as well, with level 0 and no badge.
  expect(await member.rows(InvitedFriends)).toMatchObject([
    { FfriendId: 'f30', Flevel_ML: 0, sql_periods: 0, Fimg1_UD: null, sql_time: expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d$/) },
    { FfriendId: 'f23', Flevel_ML: 1, sql_periods: 24 },
    { FfriendId: 'f15', Flevel_ML: 2, sql_periods: 5 },
    { FfriendId: 'f11', fusername_65: '江雪', Flevel_ML: 1, sql_periods: 4, Fimg1_UD: expect.stringContaining('badge-1') },
  ]);
  // Four friends give only 2 boxes, so an invitation alone does not earn one.
  expect(await boxes()).toBe(2);
  expect(await guest.query(InvitedFriends)).toMatchObject({ status: 401 });
});

test('a friend registers by a link once, and both get their coupons', async () => {
  // Moves the clock on by a minute, has a code sent to the phone and reads it back through the
  // test route.
  const newCode = async (phone: string) => {
    await guest.post('/test/clock', { seconds: 60 });
    await guest.post('/sms/captcha', { phone });
    return (await guest.post('/test/sms', { phone })).code as string;
  };
  // The parameters go into both the address and the body. URLSearchParams encodes an & within the
  // referrer, so what a messenger has appended arrives as part of the referrer, not as a parameter
  // of its own.
  const register = (phone: string, captcha: string, referrer: string) => {
    const friend = { phone, captcha, referrer };
    const unit = '/pelv/APP/GeRenZhongXin/H5YaoQingHaoYou/func/YaoQingHaoYou.func?ftype=1';
    return guest.post(`${unit}&${new URLSearchParams(friend)}`, friend);
  };
  // Signing in takes a code of its own, so this moves the clock too.
  const signIn = async (phone: string) => {
    const { token } = await guest.post('/login/sso-login', { type: 'sms', phone, captcha: await newCode(phone) });
    return new TestClient(guest.address, token);
  };
  // Counts only the coupons of invitations, so that others a member may hold do not matter.
  const gifts = async (member: TestClient) => (await member.rows(UnusedCoupons)).filter(({ Fname }) => /好友礼/.test(Fname)).length;
  const inviter = await guest.register('15500000002');
  const { fuserid } = (await inviter.post('/sys/user/detail')).dataPack;
  const done = { success: true, status: 200 };
  const refused = { success: false, status: 500, msg: expect.any(String) };

  // Parameters that a messenger has appended are left out. The answer was lost twice.
  const code = await newCode('15500000003');
  const link = `${fuserid}&from=singlemessage`;
  // The wrong code must differ from the real one even if that happens to be 000000. The failed try
  // does not use up the real code, which works right after it.
  expect(await register('15500000003', code === '000000' ? '111111' : '000000', link)).toEqual(refused);
  // Repeating the very same request succeeds each time, but the coupons come once: the inviter has
  // 3 below, not 9.
  for (let time = 0; time < 3; time++) expect(await register('15500000003', code, link)).toEqual(done);
  // The used code is accepted again only for the same request; with another referrer it is
  // refused.
  expect(await register('15500000003', code, 'u1')).toEqual(refused);
  expect(await gifts(inviter)).toBe(3);

  expect(await register('15500000004', await newCode('15500000004'), fuserid)).toEqual(done);
  // The second friend brings 3 more coupons, 3 + 3 = 6.
  expect(await gifts(inviter)).toBe(6);
  expect(await inviter.rows(InvitedFriends)).toHaveLength(2);

  // For friends who are or were members there are no coupons. An unknown inviter keeps nobody from registering.
  const leaver = await signIn('15500000004');
  // Closing the account frees the number, so the next line can register it again, though without
  // new coupons.
  expect(await leaver.post('/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/YongHuXinXi.func?ftype=1')).toEqual(done);
  expect(await register('15500000004', await newCode('15500000004'), fuserid)).toEqual(done);
  // This phone still belongs to a member, so even a fresh code does not help.
  expect(await register('15500000003', await newCode('15500000003'), fuserid)).toEqual(refused);
  for (const [index, nobody] of ['', 'none'].entries()) {
    const phone = `1550000001${index}`;
    expect(await register(phone, await newCode(phone), nobody)).toEqual(done);
  }
  // Neither the returning friend nor the refused one has added to the 6.
  expect(await gifts(inviter)).toBe(6);

  // The friend who came by the link has 3 coupons as well; the one whose link named no inviter has
  // none.
  for (const [phone, count] of [['15500000003', 3], ['15500000010', 0]] as const) {
    expect(await gifts(await signIn(phone))).toBe(count);
  }
});
