/*
 * Turns lists of review content into purchases and the review rows that belong to them. One helper
 * serves every list: it buys all goods of an entry in one order, reads back when that order
 * arrived, and dates the reviews after the arrival. The purchase must come first, since its number
 * and received_at go into the rows.
 */
import { later } from '#/server/core/clock';
import { byTheClub, byZhangSan, forTheTeaRoom, onDailyNuts, type Review } from '#/server/sample/content/reviews';
import { buy, type Purchase } from '#/server/sample/purchases';
import type { Scribe } from '#/server/sample/scribe';

/** Only who has received something can speak of it: each review has its order. */
export function addReviews(scribe: Scribe) {
  const order = (owner: string, days: number, reviews: Review[], special: Partial<Purchase> = {}) => {
    const goods = reviews.map(([id]) => id).join(' ');
    // Spreads the orders over the day without chance: hours from 9 to 20, minutes from 10 to 58,
    // so always two digits. 64 days ago gives 17:17.
    const time = scribe.at(days, `${9 + (days * 5) % 12}:${10 + (days * 7) % 49}`);
    const number = buy(scribe, { owner, time, goods, state: 4, way: days % 3 ? '微信' : '支付宝', ...special });
    const { received_at, city } = scribe.hand(owner).row('select * from goods_order where number = :number', { number });
    reviews.forEach(([id, stars, tags, text, reply], index) => {
      const pictures = (days + index) % 4 === 0 ? scribe.files(`goods/${id}-2`) : null;
      scribe.write('review', owner, later(received_at, (18 + index) * 3600), {
        order_number: number, goods: id, stars, tags, text, reply, pictures, city, hidden: false,
      });
    });
  };

  const special: Record<string, Partial<Purchase>> = {
    SP1101: { coupon: 'YHQ016' },
    SP3401: { giftSpan: 999 },
    SP1114: { more: { hidden: true } },
  };
  for (const [days, reviews] of byZhangSan) order('u1', days, reviews, special[reviews[0][0]]);
  order('u3', 64, forTheTeaRoom);
  onDailyNuts.forEach((review, index) => order(`f${index + 1}`, 12 + index * 6, [review]));
  byTheClub.forEach((review, index) => order(`f${30 - index % 30}`, 10 + index * 4, [review]));
}
