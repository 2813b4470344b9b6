/** Rules of the mall that many statements share, as SQL about a row of goods named `it`. */

/** Offered by a running shop, to buy or as a gift box. */
export const onShelf = "(it.state = '已上架' and it.shop in (select id from shop where state = '启用'))";

export const onSale = `(${onShelf} and not coalesce(it.is_gift, 0))`;

/** What one unit costs the member, in fen: the promotion price or the price by his level, whichever is lower. */
export const memberPrice = `min(coalesce(nullif(it.promotion_price, 0), it.price), cast(round(it.price * coalesce(
  (select factor from member join level on grade = level where id = :member), 1)) as integer))`;

/** The same in yuan, for pages. `row` is the name under which a view has joined the goods. */
export const ownPrice = (row = 'it') => `${memberPrice.replaceAll('it.', `${row}.`)} / 100.0`;

/** The address that the member's goods go to: the default one or, where none is the default, the one saved last. */
export const homeAddress = `(select guid from address where owner = :member
  order by coalesce(is_default, 0) desc, edited desc, rowid desc limit 1)`;

/**
 * The ticked lines of the cart that are on sale, at the member's prices. Of some there may be fewer left than he
 * wants: settling says so.
 */
export const tickedLines = `select it.shop, line.quantity units, it.price list_price, ${memberPrice} price, it.freight,
    line.quantity <= it.quantity is_enough
  from cart_line line join goods it on it.id = line.goods
  where line.owner = :member and line.ticked and it.quantity > 0 and ${onSale}`;

/** Articles, posts and comments, until the back office takes them down. */
export const published = '(it.shown and not it.deleted)';
