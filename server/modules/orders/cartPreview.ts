/*
 * Two views feed the preview of an order made from the cart. The first sums the ticked lines that
 * have enough stock, one row per shop, so a shop without such a line has no row. The second is
 * built on the cart lines themselves and marks with `sql_check` whether a line can be bought.
 */
import { CartPreviewLines, CartPreviewShops } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe_LaiYuan';
import { homeAddress, tickedLines } from '#/server/core/rules';
import { view } from '#/server/core/view';

/** What an order would hold, for each shop in which something can be bought now. */
const shopTotals = `select :member owner, '1' ID, shop.id FshopId, shop.name FshopName, shop.logo FshopLogo,
    sum(units) FCOUNT, sum(units * line.price) / 100.0 FAMOUNT, sum(units * list_price) / 100.0 FORIGINALAMOUNT,
    sum(units * (list_price - line.price)) / 100.0 DISCOUNTMONEY, max(line.freight) / 100.0 max_FexpressAmount,
    coalesce((select factor from level where grade = wallet.level), 1) Fdiscount, wallet.balance / 100.0 Fmoney1,
    iif(wallet.payment_password is null, null, '1') FtradePwd,
    home.guid FGUID, home.consignee Fconsignee, home.phone Fphone, home.province Fprovince, home.city Fcity,
    home.county Fcounty, home.street Faddress, home.tag Ftag
  from (${tickedLines}) line join shop on shop.id = line.shop join wallet on wallet.id = :member
    left join address home on home.guid = ${homeAddress}
  where line.is_enough
  group by shop.id`;

/**
 * `sql_check` needs the tick, goods on sale and enough of them: a ticked line of 5 with 3 left
 * fails it.
 */
export const views = [
  view(CartPreviewShops, { member: shopTotals }),
  view(CartPreviewLines, { member: 'cart_line', SY: 'goods', '3J': 'member' }, {
    columns: {
      sql_check: "it.ticked and {Fstate_SY} = '已上架' and {Famount_SY} >= it.quantity",
      SQ_FimgUrl: 'picture({Fimg_SY})',
    },
  }),
];
