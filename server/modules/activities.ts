/*
 * Shows online activities and lets members take part in them, and signs members up for offline
 * ones by a scanned code. Both ways end in a `participation` row, but an online one begins unpaid
 * with a price, while an offline one is complete at once. The view of participations lists online
 * ones only.
 */
import { ca07ibVR, ZZJeEBFP } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { grROB2EW, m8TfMmJI, Nh6D43A8 } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';
import { code, unknownCode } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { view } from '#/server/core/view';

/**
 * Relies on the table being called `it`, so the subqueries below give `activity` that name too.
 */
const online = "it.kind = '线上'";

const serviceContact = `select contact.id fuserid, contact.name fusername
  from member join member contact on contact.id = member.service_contact where member.id = :member`;

export const views = [
  view(Nh6D43A8, { all: 'activity' }, { where: online }),
  /** The one that pops up, unless the page knows which it wants. */
  view(m8TfMmJI, { all: 'activity' }, {
    // A page that asks for a certain activity gets it even if it does not pop up, but still only
    // an online one.
    where: ({ FGUID, FNUMBER }) => (FGUID || FNUMBER ? online : `${online} and it.is_popup`),
  }),
  view(grROB2EW, { one: serviceContact }),
  view(ca07ibVR, { member: 'wallet' }),

  view(ZZJeEBFP, { member: 'participation' }, {
    where: `it.activity in (select number from activity it where ${online})`,
    writes: {
      insert: 'FactivitiesNum Fconsignee Fphone Fprovince Fcity Fcounty Faddress FpayType',
      update: 'Fconsignee Fphone Fprovince Fcity Fcounty Faddress FpayType',
      // An update passes only while the order is unpaid. An insert takes its price from the
      // activity, never from the page, and fails if there is no such online activity.
      rule({ kind, values, old }, call) {
        if (kind === 'update' && old.state !== '未支付') throw refuse('该活动已支付');
        if (kind === 'update') return;
        const activity = call.row(`select price from activity it where number = :activity and ${online}`, values);
        if (!activity) throw refuse('活动不存在');
        Object.assign(values, { price: activity.price, state: '未支付' });
      },
    },
  }),
];

export const operations = {
  /** The code hangs where an offline activity is announced. */
  '/koroute/interface/activitiesmemeberqrcode.do': code('activitiesmemeber', (call, { FNUMBER: activity }) => {
    const found = call.row("select * from activity where kind = '线下' and number = :activity", { activity });
    if (!found) throw unknownCode();
    // One sign-up for each member and activity: scanning the code again is refused, whatever the
    // dates.
    if (call.row('select 1 from participation where owner = :member and activity = :activity', { activity })) {
      throw refuse('不能重复报名');
    }
    // Times are compared as text, which works because they are written from year down to second.
    // Both ends belong to the period.
    if (call.now < found.signup_starts_at) throw refuse('报名尚未开始');
    if (call.now > found.signup_ends_at) throw refuse('报名已经结束');
    call.insert('participation', { number: call.number('participation'), activity, state: '已报名' });
  }),
};
