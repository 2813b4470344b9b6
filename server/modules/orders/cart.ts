import { CartShops, CartSum } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe';
import type { Call } from '#/server/core/call';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { onSale, ownPrice, tickedLines } from '#/server/core/rules';
import { nested, view } from '#/server/core/view';
import { lackOf } from '#/server/modules/orders/newOrders';

/** The shops in the cart. One is ticked when all its lines are. */
const cartShops = `select line.owner, line.owner SYS_FOPERATOR, shop.id FshopId, shop.name Fname,
    min(line.ticked) FshopCheck, min(line.written) minTime, min(line.written) SYS_FWRITETIME
  from cart_line line join goods on goods.id = line.goods join shop on shop.id = goods.shop
  group by line.owner, shop.id`;

/** What the ticked lines come to. */
const cartTotal = `select :member SYS_FOPERATOR, coalesce(sum(units), 0) FCOUNT,
    coalesce(sum(units * price), 0) / 100.0 FAMOUNT, coalesce(sum(units * list_price), 0) / 100.0 FORIGINALAMOUNT,
    coalesce(sum(units * (list_price - price)), 0) / 100.0 DISCOUNTMONEY,
    (select factor from member join level on grade = level where id = :member) Fdiscount
  from (${tickedLines})`;

export const views = [
  view(CartSum, { one: cartTotal }),
  view(CartShops, { member: cartShops }, { order: 'it.minTime' }),
  view(nested(CartShops, 'lUH2GkSF', 'FshopId'), { member: 'cart_line', D1: 'goods' }, {
    // The member's level is not joined: pages would take its discount off the price once more.
    columns: { Fmoney_D1: ownPrice('"D1"') },
  }),
];

const list = (text: any) => String(text ?? '').split(',').filter(Boolean);

/** Puts units of goods into the cart, on top of those in it or in place of them. If that is refused, answers why. */
function putIn(call: Call, goods: string, units: number, isOnTop = false): string | undefined {
  if (!Number.isInteger(units) || units < 1) return '商品数量有误';
  const line = call.row('select guid, quantity from cart_line where owner = :member and goods = :goods', { goods });
  const held = line?.quantity ?? 0;
  const quantity = isOnTop ? held + units : units;
  const item = call.row(`select name, quantity, ${onSale} offered from goods it where id = :goods`, { goods });
  const lack = lackOf(item, quantity);
  if (lack && quantity > held) return lack; // Fewer than before are always fine.
  if (line) call.update('cart_line', line.guid, { quantity, ...(isOnTop && { ticked: true }) });
  else call.insert('cart_line', { goods, quantity, ticked: true });
  return undefined;
}

const removeLine = (call: Call, goods: string) => {
  call.run('delete from cart_line where owner = :member and goods = :goods', { goods });
};

export const operations = {
  /** The two lists belong together, item by item. Goods that cannot be bought are left out, and the message names them. */
  'GouWuChe 1 add': bar((call, { Fid, Famount }) => {
    const amounts = list(Famount).map(Number);
    const reasons = list(Fid).map((goods, index) => putIn(call, goods, amounts[index], true));
    const message = reasons.filter(Boolean).join('；');
    if (reasons.every(Boolean)) throw refuse(message || '请选择商品！');
    return { message: message || undefined };
  }),

  'GouWuChe 1 update': bar((call, { Fid, Famount }) => {
    if (Number(Famount) === 0) return removeLine(call, Fid);
    const lack = putIn(call, Fid, Number(Famount));
    if (lack) throw refuse(lack);
  }),

  /** These lists do not belong together item by item: a line changes when both its goods and its shop are named. */
  'GouWuChe 1 update_check': bar((call, { Fid, FshopId, Fcheck }) => {
    call.run(
      `update cart_line set ticked = :ticked where owner = :member and goods in (select id from goods
       where id in (select value from json_each(:goods)) and shop in (select value from json_each(:shops)))`,
      {
        ticked: [true, 'true', 1, '1'].includes(Fcheck),
        goods: JSON.stringify(list(Fid)),
        shops: JSON.stringify(list(FshopId)),
      },
    );
  }),

  'GouWuChe 1 delete': bar((call, { Fid }) => removeLine(call, Fid)),
};
