/*
 * Serves activities and the participations of members in them. Both kinds share two tables: an
 * online activity is ordered at a price and starts as '未支付', an offline one is '已报名' at once. The
 * views tie the pages' entities to these tables, and their rules fill in what a member may not
 * choose. Page and scanned code both go through `signUp`, so the same limits hold for either way.
 */
import { Activities, ActivitySignups, OfflineActivities } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/HuoDongZhongXin';
import { MyActivities } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeHuoDong';
import { ActivityOrders, WalletBalance } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { CurrentActivity, ServiceContact, WholeActivities } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';
import type { Call } from '#/server/core/call';
import { limits } from '#/server/core/limits';
import { code, unknownCode } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { view } from '#/server/core/view';

/**
 * This condition and the next one call the activity `it`, so a query that uses them has to give
 * the table that alias.
 */
const online = "it.kind = '线上'";
const offline = "it.kind = '线下'";

/** SQL about a participation, `it`: whether its activity is online, and a column of that activity. */
const isOnline = `it.activity in (select number from activity it where ${online})`;
/**
 * The inner table has no alias, so `it` still means the participation outside:
 * `ofActivity('name')` reads the name from the activity with the number `it.activity`.
 */
const ofActivity = (column: string) => `(select ${column} from activity where number = it.activity)`;

/** The participation of a member who signs up now: one for each activity. Nothing when there is no such activity. */
function signUp(call: Call, activity: string) {
  const found = call.row(`select * from activity it where ${offline} and number = :activity`, { activity });
  if (!found) return undefined;
  // `:member` is not among the values passed here; the call supplies it. This check comes before
  // those of the period, so whoever has signed up hears that even after the end.
  if (call.row('select 1 from participation where owner = :member and activity = :activity', { activity })) {
    throw refuse('不能重复报名');
  }
  // Both limits belong to the period: a sign-up at the very moment of the start or the end is
  // accepted.
  if (call.now < found.signup_starts_at) throw refuse('报名尚未开始');
  if (call.now > found.signup_ends_at) throw refuse('报名已经结束');
  return { activity, state: '已报名' };
}

/**
 * Gives no row for a member without a service contact, since the join finds no partner.
 */
const serviceContact = `select contact.id fuserid, contact.name fusername
  from member join member contact on contact.id = member.service_contact where member.id = :member`;

/**
 * In the offline list, activities still open for sign-up come first, the one that ends soonest on
 * top. Those that are over follow, the latest end first: `iif` gives null for them, which leaves
 * the order to the last term.
 */
export const views = [
  view(WholeActivities, { all: 'activity' }, { where: online }),
  /** The activity that pops up, unless the page names another one. */
  view(CurrentActivity, { all: 'activity' }, {
    where: ({ FGUID, FNUMBER }) => (FGUID || FNUMBER ? online : `${online} and it.is_popup`),
  }),
  view(ServiceContact, { one: serviceContact }),
  view(WalletBalance, { member: 'wallet' }),

  view(Activities, { all: 'activity' }, { where: online }),
  view(OfflineActivities, { all: 'activity', YM: 'own part', QL: 'shop' }, {
    where: offline,
    order: '{sql_over}, iif({sql_over}, null, it.signup_ends_at), it.signup_ends_at desc',
    columns: {
      sql_over: 'it.signup_ends_at < :now',
      sqlCity: "concat(it.city, it.county, ' ' || it.place)",
      sql_stime1: 'substr(it.starts_at, 1, 16)', sql_etime1: 'substr(it.ends_at, 1, 16)',
      sql_strime2: 'substr(it.signup_starts_at, 1, 16)', sql_etime2: 'substr(it.signup_ends_at, 1, 16)',
    },
  }),
  view(ActivitySignups, { member: 'participation' }, {
    columns: { FNUMBER: 'it.activity' },
    writes: {
      insert: '',
      rule({ values, sent }, call) {
        // The page sends the activity's number as `FNUMBER`, and `insert` takes over no field by
        // itself, so the row gets its activity and state from `signUp` alone.
        const signedUp = signUp(call, sent.FNUMBER);
        if (!signedUp) throw refuse('活动不存在');
        Object.assign(values, signedUp);
      },
    },
  }),

  view(ActivityOrders, { member: 'participation' }, {
    where: isOnline,
    writes: {
      insert: 'FactivitiesNum Fconsignee Fphone Fprovince Fcity Fcounty Faddress FpayType',
      update: 'Fconsignee Fphone Fprovince Fcity Fcounty Faddress FpayType',
      pace: limits.freeRows,
      rule({ kind, values, old }, call) {
        // `old` is the row before the change. Once it has left '未支付', address and way of paying
        // are fixed too.
        if (kind === 'update' && old.state !== '未支付') throw refuse('该活动已支付');
        if (kind === 'update') return;
        const activity = call.row(`select price from activity it where number = :activity and ${online}`, values);
        if (!activity) throw refuse('活动不存在');
        // The price is copied from the activity, as `Fmoney` is not among the accepted fields:
        // whoever sends 0.01 still owes the full price. A later change of the activity's price
        // leaves this order alone.
        Object.assign(values, { price: activity.price, state: '未支付' });
      },
    },
  }),
  view(MyActivities, { member: 'participation' }, {
    where: isOnline,
    columns: {
      FactivitiesNum: 'it.number', sys_foperator: 'it.owner', FstartTime: 'substr(it.first_check_in, 1, 10)',
      Fname: ofActivity('name'), Fimg3: ofActivity('share_picture'),
    },
    signIn: true,
  }),
];

export const operations = {
  /** Signs up by a code that hangs where an offline activity is announced. */
  '/koroute/interface/activitiesmemeberqrcode.do': code('activitiesmemeber', (call, { FNUMBER: activity }) => {
    const signedUp = signUp(call, activity);
    if (!signedUp) throw unknownCode();
    call.insert('participation', { number: call.number('participation'), ...signedUp });
  }),
};
