import { InvitedFriendIds } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoYaoQingDeHaoYou';
import { InvitationRewards, InvitedFriends, MyInviter } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YaoQingHaoYouJiLu';
import { takeCode } from '#/server/core/codes';
import { guest } from '#/server/core/operation';
import { view } from '#/server/core/view';
import { welcomeFriend } from '#/server/modules/club/coupons';
import { hasEarnedBox } from '#/server/modules/club/gifts';
import { register, wrongCode } from '#/server/modules/member/signIn';

/** Invited friends. The rows belong to the member who has invited them. */
const invited = 'select invited_by owner, invited_by FuserId, id FfriendId, id member, written from member';

const inviter = `select member.id owner, member.id FuserId, inviter.name fusername
  from member join member inviter on inviter.id = member.invited_by`;

export const views = [
  view(InvitedFriends, { member: invited, '65': 'member', ML: 'member', UD: 'level' }, {
    order: 'it.written desc',
    columns: { sql_periods: '{sql_periods_ML}', sql_time: '{sql_time_65}' },
    signIn: true,
  }),
  view(InvitedFriendIds, { member: invited }),
  view(InvitationRewards, {
    one: `select :member FuserId, count(*) FCOUNT2 from member it where it.invited_by = :member and ${hasEarnedBox}`,
  }),
  view(MyInviter, { member: inviter }),
];

export const operations = {
  /** A friend registers by a member's link. Messengers append parameters of their own to it. */
  'YaoQingHaoYou 1': guest((call, request) => {
    const { phone, referrer = '' } = request;
    const [named] = String(referrer).split('&');
    const inviter = call.row('select id from member where id = :named and closed is null', { named })?.id;
    // The page may ask again after it was opened anew, and has forgotten its mark then: so the mark is made here.
    const taken = takeCode(call, { ...request, mark: `邀请 ${named}` });
    if (!taken) return wrongCode();
    if (taken === 'again') return;
    const friend = register(call, { phone, invited_by: inviter });
    // Every registration uses up a code. More than one means that the friend has had an account before: he is not new.
    const { codes } = call.row('select count(used_at) codes from sms_code where phone = :phone', { phone });
    if (!inviter || codes > 1) return;
    welcomeFriend(call, friend);
    welcomeFriend(call, inviter);
  }),
};
