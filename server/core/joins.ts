import { baseTable, factsOf } from './columns';
import { tables } from './schema';

/**
 * What pages see beside a row: `it` is the joined row, `row` the one that it joins. `row.goods` finds the goods of a
 * goods row, an order line or a cart line alike; `row.member` is the member a row describes, else who asks. At most
 * one row may match, or lists would repeat rows. Tables that a row names itself (the shop of goods) need no entry.
 */
export const joins = {
  cart: ['cart_line', 'it.owner = :member and it.goods = row.goods'],
  promotion: ['goods', 'it.id = row.goods and it.promotion_price is not null'],
  favourite: ['mark', "it.owner = :member and it.act = '收藏' and it.target = row.key"],
  like: ['mark', "it.owner = :member and it.act = '点赞' and it.target = row.key"],
  follow: ['mark', "it.owner = :member and it.act = '关注' and it.target = row.owner"],

  author: ['member', 'it.id = row.owner'],
  recipient: ['member', 'it.id = row.recipient'],
  'own part': ['participation', 'it.owner = :member and it.activity = row.key'],
  /** The after-sales case that an order is in, or ended with. */
  case: ['after_sales', "it.order_number = row.key and it.state <> '退款失败'"],
  'first line': ['order_line', `it.guid = (select guid from order_line where order_number = row.key
    order by rowid limit 1)`],
  /** The line of an order that a review speaks of. */
  'reviewed line': ['order_line', 'it.order_number = row.goods_order and it.goods = row.goods'],
  /** The entry of the address book that an order was sent to. */
  'address entry': ['address', `it.guid = (select min(guid) from address
    where owner = row.owner and consignee = row.consignee and phone = row.phone and street = row.street)`],
  /** A row for each of a shop's banners: only for a page that shows one shop. */
  banner: ['banner', "it.place = '店铺' and it.shop = row.key and it.shown"],
  wallet: ['wallet', 'it.id = row.member'],
  /** The member's franchise: the one that was granted, else his latest application. */
  'franchise join': ['franchise_join', `it.guid = (select guid from franchise_join where owner = row.member
    order by state = '已通过' desc, edited desc limit 1)`],
  level: ['level', 'it.grade = (select level from member where id = row.member)'],
  'next level': ['level', 'it.grade = 1 + (select level from member where id = row.member)'],
} satisfies Record<string, [table: string, on: string]>;

/** Tables whose rows find their shop through another row. */
const shopOfGoods = '(select shop from goods where id = it.goods)';
const shopOfOrder = '(select shop from goods_order where number = it.order_number)';
const shops: Record<string, string> = {
  cart_line: shopOfGoods, group_buy: shopOfGoods,
  order_line: shopOfOrder, after_sales: shopOfOrder, review: shopOfOrder, parcel: shopOfOrder,
};

export const isTable = (name: string) => name === 'wallet' || Object.hasOwn(tables, name);

/** The column that says whose row it is. */
export const ownerOf = (table: string) => (baseTable(table) === 'member' ? 'it.id' : 'it.owner');

/** The SQL by which a row leads to another table. */
export function reference(table: string, name: string): string | undefined {
  if (name === 'member') return baseTable(table) === 'member' ? 'it.id' : ':member';
  if (name === 'key' || name === table) return `it.${tables[baseTable(table)].key[0]}`;
  if (name === 'shop' && shops[table]) return shops[table];
  const facts = factsOf(table);
  const [column] = facts[name] ? [name] : (Object.entries(facts).find(([, { names }]) => names === name) ?? []);
  if (table === 'mark' && !column) return 'it.target'; // Marks name rows of any table.
  return column && `it.${column}`;
}
