import { AlvcVV6P } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/LingQuYouHuiQuan';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { couponTerms } from '#/server/core/schema';
import { view } from '#/server/core/view';

/** Still on, not all gone, and not yet as often as one member may. */
const claimable = `(:now between it.starts_at and it.ends_at
  and it.quantity > (select count(*) from coupon_claim where coupon = it.number)
  and coalesce(it.per_member, 1) > (select count(*) from coupon_claim where coupon = it.number and owner = :member))`;

/** SQL: a claim that can still be used, and is not held by an unpaid order. */
export const unused = (claim: string) =>
  `(${claim}.used_at is null and ${claim}.order_number is null and ${claim}.ends_at > :now)`;

export const views = [
  view(AlvcVV6P, { all: 'coupon' }, {
    where: claimable,
    columns: { FlimitTime: "substr(it.starts_at, 1, 10) || '至' || substr(it.ends_at, 1, 10)" },
  }),
];

export const operations = {
  /** The member gets a copy of the terms as they stand, whatever the page has sent along. */
  'WoDeYouHui 1': page((call, { FNUMBER }) => {
    const terms = call.row(
      `select number coupon, ${Object.keys(couponTerms)} from coupon it where number = :FNUMBER and ${claimable}`,
      { FNUMBER },
    );
    if (!terms) throw refuse('优惠券已领完、已过期或已达到领取次数');
    call.insert('coupon_claim', { ...terms, number: call.number('coupon_claim') });
  }),
};
