/*
 * Opens the sample group purchases and fills them with paying members. Every group starts at the
 * same moment six days back, and its end is set by days ahead or, in one case, by seconds from
 * now. Opening a group answers its number, which the joining orders then carry into `buy` so that
 * they are priced by the group. After the table of ordinary offers come the special situations one
 * by one.
 */
import { later, timeText } from '#/server/core/clock';
import { buy } from '#/server/sample/purchases';
import { fen, type Scribe } from '#/server/sample/scribe';

/**
 * What the limits count: people who joined, or pieces bought.
 */
const people = '参团人数', units = '商品数量';

/**
 * The price is in yuan. Without `joined`, nobody has bought yet.
 */
type Offer = [goods: string, yuan: number, daysLeft: number, counted: string, lower: number, upper: number, joined?: string];

const offers: Offer[] = [
  ['SP1101', 138, 2, people, 3, 20, 'f1 f2 f3 f4 f5'],
  ['SP1202', 55, 1, people, 5, 30, 'f6 f7 f8'],
  ['SP3101', 79, 3, people, 5, 50, 'f9 f10 f11 f12 f13 f14'],
  ['SP3204', 52, 2, people, 3, 20, 'f15 f16'],
  ['SP1128', 45, 4, people, 2, 10, 'f17'],
  ['SP2101', 39, 2, units, 10, 60, 'f18 f19'],
  ['SP3106', 56, 5, people, 3, 15],
  ['SP1203', 49, 5, people, 3, 15],
  ['SP3105', 52, 6, people, 3, 20, 'f20'],
  ['SP1129', 39, 6, people, 3, 20],
  ['SP3206', 33, 6, people, 2, 12, 'f21 f22'],
  ['SP3310', 139, 7, people, 3, 10],
  ['SP1113', 29, 7, units, 10, 80],
  ['SP3104', 46, 7, people, 3, 20],
  ['SP2107', 99, 8, people, 3, 20],
  ['SP1134', 21.9, 8, people, 3, 25],
  ['SP3111', 29, 9, people, 3, 25],
  ['SP1143', 31, 9, people, 3, 25],
  ['SP3307', 29.9, 10, units, 10, 100],
  ['SP1105', 69, 10, people, 3, 20],
  ['SP3201', 248, 12, people, 2, 8],
];

/** Situations: over in a minute, full, joined but not paid, joined and full. */
const upper = 3;

export function addGroupBuys(scribe: Scribe) {
  const starts_at = scribe.at(6, '08:00');
  // Raised before use, so the first group of a start on 2030-03-09 is TGFB30030900001.
  let count = 0;
  const open = (goods: string, yuan: number, ends_at: string, limit_kind: string, lower_limit: number, upper_limit: number) =>
    scribe.write('group_buy', null, starts_at, {
      number: `TGFB${starts_at.slice(2, 10).replaceAll('-', '')}${String(++count).padStart(5, '0')}`,
      goods, price: fen(yuan), starts_at, ends_at, limit_kind, lower_limit, upper_limit, rule: '成团后统一发货，未成团自动退款。',
    });
  const join = (groupBuy: string, members: string) => {
    // Reads the goods back from the group, so an order cannot name other goods than its group
    // sells.
    const { goods } = scribe.hand(null).row('select goods from group_buy where number = :groupBuy', { groupBuy });
    members.split(' ').forEach((owner, index) => {
      // The index is the second digit of the hour: 10:20, 11:20 and so on. That allows ten members
      // in one call.
      buy(scribe, { owner, time: scribe.at(3, `1${index}:20`), goods, state: 2, groupBuy });
    });
  };

  for (const [goods, price, days, kind, lower, most, joined] of offers) {
    // Negative days lie ahead of now.
    const number = open(goods, price, scribe.at(-days, '22:00'), kind, lower, most);
    if (joined) join(number, joined);
  }
  // `later` counts seconds, so this one ends a minute from now.
  open('SP1118', 36, later(timeText(scribe.now), 60), people, 2, 10);
  join(open('SP3305', 199, scribe.at(-2, '20:00'), people, 2, upper), 'f23 f24 f25');
  const unpaid = open('SP1106', 52, scribe.at(-3, '20:00'), people, 2, 10);
  join(unpaid, 'f26 f27');
  // Eight minutes old and in state 1: seven of the fifteen minutes for paying are left.
  buy(scribe, { owner: 'u1', time: scribe.ago(8), goods: 'SP1106', state: 1, groupBuy: unpaid });
  join(open('SP2109', 88, scribe.at(-4, '20:00'), people, 2, upper), 'u1 f28 f29');
}
