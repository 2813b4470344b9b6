import { CouponOffers } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/LingQuYouHuiQuan';
import { ExpiredCouponCount, ExpiredCoupons, UnusedCouponCount, UnusedCoupons, UsedCouponCount, UsedCoupons } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YouHui';
import type { Entity } from '#/framework/data/entity';
import type { Call } from '#/server/core/call';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { couponTerms } from '#/server/core/schema';
import { view } from '#/server/core/view';

/** SQL: a coupon is valid now, and not all of it are claimed. */
const offered = `(:now between it.starts_at and it.ends_at
  and it.quantity > (select count(*) from coupon_claim where coupon = it.number))`;

/** SQL: a coupon is `offered`, and the member may claim another one. */
const claimable = `(${offered}
  and coalesce(it.per_member, 1) > (select count(*) from coupon_claim where coupon = it.number and owner = :member))`;

/** SQL: a claim that can still be used, and is not held by an unpaid order. */
export const unused = (claim: string) =>
  `(${claim}.used_at is null and ${claim}.order_number is null and ${claim}.ends_at > :now)`;

/** Each of the member's coupons is in one of these lists. One that an unpaid order holds counts as used until that closes. */
const lists: [list: Entity, figure: Entity, where: string][] = [
  [UnusedCoupons, UnusedCouponCount, unused('it')],
  [UsedCoupons, UsedCouponCount, '(it.used_at is not null or it.order_number is not null)'],
  [ExpiredCoupons, ExpiredCouponCount, '(it.used_at is null and it.order_number is null and it.ends_at <= :now)'],
];

export const views = [
  ...lists.flatMap(([list, figure, where]) => [
    view(list, { member: 'coupon_claim' }, {
      where, order: 'it.ends_at, it.rowid', signIn: true, columns: { Fsued: 'it.used_at is not null' },
    }),
    view(figure, { one: `select count(*) number1 from coupon_claim it where owner = :member and ${where}` }),
  ]),
  view(CouponOffers, { all: 'coupon' }, {
    where: claimable,
    columns: { FlimitTime: "substr(it.starts_at, 1, 10) || '至' || substr(it.ends_at, 1, 10)" },
  }),
];

/** Gives a member these coupons, each with a copy of its present terms. Answers how many there were. */
function give(call: Call, owner: string, which: string, values?: object) {
  const found = call.rows(`select number coupon, ${Object.keys(couponTerms)} from coupon it where ${which} order by number`, values);
  for (const terms of found) call.insert('coupon_claim', { ...terms, owner, number: call.number('coupon_claim') });
  return found.length;
}

/** Gives a member the coupons for an invitation. A friend who has come gets them, and so does whoever has brought him. */
export const welcomeFriend = (call: Call, owner: string) => give(call, owner, `it.for_invitations and ${offered}`);

export const operations = {
  'WoDeYouHui 1': page((call, { FNUMBER }) => {
    const given = give(call, call.member, `number = :FNUMBER and ${claimable}`, { FNUMBER });
    if (!given) throw refuse('优惠券已领完、已过期或已达到领取次数');
  }),
};
