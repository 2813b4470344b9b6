/*
 * Writes the sample coupons and the claims that members hold on them. Each entry is worked out
 * once into a set of terms, which goes into the coupon and into every claim. Shops, categories and
 * the claiming members must be in the database first, since names and ids are looked up there.
 */
import { fen, type Scribe } from '#/server/sample/scribe';

/**
 * An entry sets either off or rate, and the presence of rate decides the kind of coupon. No entry
 * sets both category and shop; if one did, the category would win in the label and the rule.
 */
interface Coupon {
  name: string;
  /** Yuan off, or the factor that is paid. */
  off?: number;
  rate?: number;
  /**
   * The least order value in yuan; left out, it counts as 0 and the coupon has no minimum.
   */
  from?: number;
  /** Days since it began and until it ends. */
  days: [since: number, until: number];
  /** Only for goods of this category or shop. */
  category?: string;
  shop?: string;
  /** How many there are; without a number, as many as have been claimed. */
  quantity?: number;
  forInvitations?: boolean;
  /**
   * Ids of members, separated by single spaces.
   */
  claimedBy: string;
}

/** The first five can still be claimed; the others are gone, and u1 holds one of each. */
const coupons: Coupon[] = [
  { name: '10 元见面礼', off: 10, days: [20, 40], quantity: 500, claimedBy: 'f1 f2 f3' },
  { name: '全场八五折', rate: 0.85, from: 100, days: [12, 18], quantity: 6, claimedBy: 'f4 f5 f6 f7 f8' },
  { name: '好友礼 50 元', off: 50, from: 500, days: [720, 365], quantity: 5000, forInvitations: true, claimedBy: 'u1 u3' },
  { name: '好友礼 100 元', off: 100, from: 1000, days: [720, 365], quantity: 5000, forInvitations: true, claimedBy: 'u1 u3' },
  { name: '好友礼 200 元', off: 200, from: 2000, days: [720, 365], quantity: 5000, forInvitations: true, claimedBy: 'u1 u3' },
  { name: '春茶节满减', off: 20, from: 168, days: [15, 15], category: '养生茶饮', claimedBy: 'u1 f9' },
  { name: '蜂蜜专享', off: 12, from: 99, days: [15, 20], category: '蜂蜜蜂胶', claimedBy: 'u1 f10' },
  { name: '坚果九折', rate: 0.9, from: 59, days: [10, 10], category: '坚果果干', claimedBy: 'u1' },
  { name: '生活馆店庆', off: 30, from: 200, days: [9, 21], shop: 'DP000001', claimedBy: 'u1 u4' },
  { name: '滋补铺周年礼', off: 40, from: 299, days: [9, 25], shop: 'DP000002', claimedBy: 'u1 u4' },
  { name: '免邮补贴', off: 6, days: [7, 7], claimedBy: 'u1 f11 f12' },
  { name: '早餐计划', off: 15, from: 88, days: [6, 24], claimedBy: 'u1' },
  { name: '换季护理', off: 25, from: 169, days: [5, 30], category: '家用护理', claimedBy: 'u1' },
  { name: '周末八八折', rate: 0.88, from: 128, days: [4, 3], claimedBy: 'u1 f13' },
  { name: '蜜友礼', off: 15, from: 120, days: [3, 27], claimedBy: 'u1' },
  { name: '新茶友 20 元', off: 20, from: 200, days: [70, 20], claimedBy: 'u1' },
  { name: '冬藏满减', off: 18, from: 150, days: [90, -12], claimedBy: 'u1 f14' },
  { name: '年货九五折', rate: 0.95, from: 100, days: [100, -30], claimedBy: 'u1 f15' },
];

export function addCoupons(scribe: Scribe) {
  coupons.forEach((coupon, index) => {
    const { name, off, rate, from = 0, days: [since, until], category, shop, forInvitations = false, claimedBy } = coupon;
    const starts_at = scribe.at(since, '00:00');
    const members = claimedBy.split(' ');
    // The name shown in the rule: the category itself, or the shop's name from the database. With
    // neither it is undefined, and the rule consists of the minimum alone.
    const place = category ?? (shop && scribe.hand(null).row('select name from shop where id = :shop', { shop }).name);
    const minimum = from ? `满 ${from} 元可用` : '无门槛，每单限用一张';
    // The end is counted forward, so a negative until lies in the past: -12 becomes at(12), and
    // the coupon ran out 12 days ago. It holds to the last second of that day. The amount stays
    // undefined for a coupon with a rate.
    const terms = {
      name, kind: rate ? '折扣券' : '代金券', category: category ?? (shop ? '店铺券' : '通用券'), amount: off && fen(off), rate,
      has_minimum: from > 0, minimum: fen(from), starts_at, ends_at: `${scribe.at(-until, '00:00').slice(0, 10)} 23:59:59`, shop,
      goods_category: category && scribe.hand(null).row('select id from category where name = :category', { category }).id,
      rule: place ? `限${place}，${minimum}` : minimum, instructions: '不与其他优惠券同时使用，退款后有效期内退回。',
    };
    // Numbers follow the position, so an entry put in the middle renumbers all that come after it.
    const number = `YHQ${String(index + 1).padStart(3, '0')}`;
    // With 6 coupons and five claims, 全场八五折 has one left. Where quantity is missing, the number of
    // claimants is used and nothing remains.
    scribe.write('coupon', null, starts_at, {
      number, ...terms, quantity: coupon.quantity ?? members.length, per_member: 1, for_invitations: forInvitations,
    });
    // Claims fall on the day after the start, so since has to be at least 1 to keep them out of
    // the future.
    for (const owner of members) scribe.write('coupon_claim', owner, scribe.at(since - 1, '12:30'), { coupon: number, ...terms });
  });
}
