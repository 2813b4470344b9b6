import { GiftBoxes } from '#/pages/APP/ShouYe/dataset/LiBaoLingQu_ShangPinLieBiao';
import type { Call } from '#/server/core/call';
import { fieldSql } from '#/server/core/columns';
import { row, rows } from '#/server/core/input';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { onShelf } from '#/server/core/rules';
import { view } from '#/server/core/view';
import { placeOrders, type Line } from '#/server/modules/orders/newOrders';

const offered = `(it.is_gift and ${onShelf})`;

/** Boxes that the member has claimed already. */
const claimed = (which: string, boxes = 'sum(quantity)') => `coalesce((select ${boxes}
  from goods_order it join order_line on order_number = it.number
  where it.owner = :member and it.state not in (0, 5, 7) and ${which}), 0)`;

/** Stands in place of a number of months for boxes that reward invitations. */
const forFriends = 999;

/** SQL: the months of membership that are left: the one that has begun, and those after it. The last one ends at midnight. */
const monthsLeft = (time: string) => `max(1, 12 * (substr(membership_until, 1, 4) - substr(${time}, 1, 4))
  + substr(membership_until, 6, 2) - substr(${time}, 6, 2) + (substr(membership_until, 9) > substr(${time}, 9)))`;

/** For how many months boxes are claimed: 1, 3 or 12, or as many as there are left. */
function spanOf(call: Call, multiplier: unknown): number {
  const span = [1, 3, 12, forFriends].find((one) => one === Number(multiplier)) ?? 0;
  const left = `select ${monthsLeft(':now')} months from member where id = :member and membership_until >= date(:now)`;
  return span === forFriends ? span : Math.min(span, call.row(left)?.months ?? 0);
}

/** SQL: the months from now on for which a claim has brought boxes. Its first is the month of membership in which it was made. */
const ahead = `(it.gift_span + ${monthsLeft(':now')} - ${monthsLeft('it.written')})`;

/** Boxes that the level still allows for the next `:span` months. Boxes claimed for months that are over don't count. */
const ofLevel = `select boxes * :span - ${claimed(
    `it.gift_span < ${forFriends} and ${ahead} > 0`, `min(sum(quantity), boxes * max(${ahead}))`,
  )} allowed
  from member join level on grade = level where id = :member and (:span = 1 or instalment_plan is null)`;

/** SQL: an invited friend has paid for five months. Whoever invited him gets a box for it. */
export const hasEarnedBox = `(it.level > 0 and ${fieldSql('member', 'sql_periods')} > 4)`;

const rewards = `select count(*) - ${claimed(`it.gift_span = ${forFriends}`)} allowed
  from member it where it.invited_by = :member and ${hasEarnedBox}`;

/** A period of the member's plan whose last day to pay is over. */
const overdue = `select 1 from instalment join member on plan = instalment_plan
  where id = :member and paid_at is null and due < date(:now)`;

interface Allowance {
  Famount: number;
  /** Why the member may claim no box, if he can change that. */
  message?: string;
}

/** How many gift boxes the member may claim now. */
function giftAllowance(call: Call, span: number): Allowance {
  const isForFriends = span === forFriends;
  if (!isForFriends && call.row(overdue)) return { Famount: 0, message: '有到期未付的分期，付清后即可领取' };
  return { Famount: Math.max(call.row(isForFriends ? rewards : ofLevel, { span })?.allowed ?? 0, 0) };
}

export const views = [
  view(GiftBoxes, { all: 'goods', '4A': 'member' }, {
    where: offered,
    order: 'nullif(it.sort, 0) nulls last',
    columns: { SQ_Famount: '0' },
  }),
];

export const operations = {
  /** How many boxes the member may claim. The page asks in the form of a claim, with nothing chosen yet. */
  'ShouYe 2 query': bar(
    (call, { multiplier }) => ({ dataPack: giftAllowance(call, spanOf(call, multiplier)) }),
    { goodsDetail: row, goodsJson: row },
  ),

  /** The boxes become an order with nothing to pay. */
  'ShouYe 2 save': bar((call, { multiplier, goodsDetail, goodsJson }) => {
    const lines: Line[] = goodsDetail.map(({ FgoodsId, Famount }: any) => ({ goods: FgoodsId, quantity: Number(Famount) }));
    const boxes = lines.reduce((total, { quantity }) => total + quantity, 0);
    const gift_span = spanOf(call, multiplier);
    const { Famount, message = '领取礼品数量超过上限！' } = giftAllowance(call, gift_span);
    if (boxes > Famount) throw refuse(message);
    const { Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, FaddressTag } = goodsJson;
    if (!Fconsignee || !Fphone || !Faddress) throw refuse('请选择收货地址！');
    placeOrders(call, lines, {
      price: 0, offered, freight: 0, gift_span, state: 2, paid_at: call.now,
      consignee: Fconsignee, phone: Fphone, province: Fprovince, city: Fcity, county: Fcounty, street: Faddress,
      address_tag: FaddressTag,
    });
  }, { goodsDetail: rows, goodsJson: row }),
};
