import { b91YgOGT, UhrK8qXV } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe';
import type { Call } from '#/server/core/call';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { onSale, tickedLines } from '#/server/core/rules';
import { nested, view } from '#/server/core/view';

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
  view(UhrK8qXV, { one: cartTotal }),
  view(b91YgOGT, { member: cartShops }, { order: 'it.minTime' }),
  view(nested(b91YgOGT, 'lUH2GkSF', 'FshopId'), { member: 'cart_line', D1: 'goods', NM: 'level' }, {
    // A promotion price is the same for everyone.
    columns: {
      Fmoney_D1: 'coalesce(nullif("D1".promotion_price, 0), "D1".price) / 100.0',
      Fdiscount_NM: 'iif("D1".promotion_price > 0, 1, "NM".factor)',
    },
  }),
];

const list = (text: any) => String(text ?? '').split(',').filter(Boolean);

/** Whether the cart could take so many units of the goods. Fewer than it has are always fine. */
function setLine(call: Call, goods: string, quantity: number, more: object = {}) {
  const wanted = { goods, quantity };
  const enough = `select 1 from goods it where id = :goods and quantity >= :quantity and ${onSale}`;
  const line = call.row('select guid, quantity from cart_line where owner = :member and goods = :goods', wanted);
  const isPossible = quantity <= line?.quantity || call.row(enough, wanted);
  if (!Number.isInteger(quantity) || quantity < 1 || !isPossible) return false;
  if (line) call.update('cart_line', line.guid, { quantity, ...more });
  else call.insert('cart_line', { ...wanted, ticked: true });
  return true;
}

const removeLine = (call: Call, goods: string) => {
  call.run('delete from cart_line where owner = :member and goods = :goods', { goods });
};

export const operations = {
  /** Several goods come in lists that are in step. What cannot be bought is left out. */
  'GouWuChe 1 add': bar((call, { Fid, Famount }) => {
    const amounts = list(Famount).map(Number);
    const added = list(Fid).filter((goods, index) => {
      const line = call.row('select quantity from cart_line where owner = :member and goods = :goods', { goods });
      return amounts[index] > 0 && setLine(call, goods, amounts[index] + (line?.quantity ?? 0), { ticked: true });
    });
    if (!added.length) throw refuse('商品已下架或库存不足');
  }),

  'GouWuChe 1 update': bar((call, { Fid, Famount }) => {
    if (Number(Famount) === 0) removeLine(call, Fid);
    else if (!setLine(call, Fid, Number(Famount))) throw refuse('商品已下架或库存不足');
  }),

  /** The lists are not in step: they name the goods and the shops whose lines change. */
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
