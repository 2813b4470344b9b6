/** Rules of the mall that many statements share, as SQL about a row of goods named `it`. */

export const onSale = `(it.state = '已上架' and not coalesce(it.is_gift, 0)
  and it.shop in (select id from shop where state = '启用'))`;

/** What one unit costs who asks, in fen: the promotion price, else the price by the member's level. */
export const memberPrice = `coalesce(nullif(it.promotion_price, 0), cast(round(it.price * coalesce(
  (select factor from member join level on grade = level where id = :member), 1)) as integer))`;

/** The cart's lines that can be bought now, at the prices of who asks: of all the member has put in, the ticked ones. */
export const tickedLines = `select it.shop, line.quantity units, it.price list_price, ${memberPrice} price, it.freight
  from cart_line line join goods it on it.id = line.goods
  where line.owner = :member and line.ticked and line.quantity <= it.quantity and ${onSale}`;
