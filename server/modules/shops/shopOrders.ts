import { ShopOrderLines, ShopOrders } from '#/pages/APP/GeRenZhongXin/DianPuDingDan/dataset/DianPuDingDan';
import { ShopSales } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/dataset/RiXiaoShouE';
import { OpenedShops } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/dataset/WoDeDianPu';
import { view } from '#/server/core/view';
import { paidForLine } from '#/server/modules/orders/orders';

/**
 * What the member's shops have sold: each line of an order, `it`, and what was `paid` for it, in fen. Orders count when they
 * are paid and not given back, at the time of ordering: in the books and in the lists that they open. `go_on` stands twice:
 * to find the lines may take too long, and so may to find what was paid for each.
 */
export const soldLines = `(select it.*, sold.shop, sold.written ordered_at, iif(go_on(), ${paidForLine}, 0) paid
  from goods_order sold join order_line it on it.order_number = sold.number
  where go_on() and sold.state in (2, 3, 4) and sold.shop in (select id from shop where owner = :member))`;

/** SQL about a shop: there may be something in its books. */
export const hasOpened = "it.state in ('启用', '关闭')";

/** Sales by goods, which bear the name of their latest order. Without a shop all shops count, without days all times. */
const sales = `select shop, goods FgoodsId, name FgoodsName, pictures Fimg, sum(quantity) Fcount,
    sum(paid) / 100.0 Fmoney, sum(sum(paid)) over () / 100.0 FsumMoney, max(ordered_at) latest
  from ${soldLines}
  where coalesce(:FshopId1, '') in ('', shop)
    and ordered_at >= coalesce(:FTIME1, '')
    and (coalesce(:FTIME2, '') = '' or ordered_at <= :FTIME2 || ' 23:59:59')
    and instr(lower(name), lower(coalesce(:FgoodsName, '')))
  group by goods` as const;

export const views = [
  /** Pages search by the time of change, which moves on with the order. Shops want the day on which it was made. */
  view(ShopOrders, { shop: 'goods_order' }, {
    signIn: true,
    columns: {
      SYS_FEDITTIME: 'it.written', FpayType: '{java_payType}',
      FcouponsMoneyText: '(select name from coupon_claim where number = it.coupon_claim)',
    },
  }),
  view(ShopOrderLines, { shop: 'order_line', Y6: 'goods_order', AF: 'goods', WS: 'goods' }, {
    order: 'it.rowid', columns: { sqlFstate1: '{Fstate_Y6}' },
  }),
  /** Closed shops are here, too, since their books stay. */
  view(OpenedShops, { member: 'shop' }, { signIn: true, where: hasOpened, order: 'it.written' }),
  view(ShopSales, { shop: sales }, {
    signIn: true,
    order: '{Fmoney} desc, {FgoodsId}',
    columns: { FshopId: 'it.shop' },
    parameters: { FshopId1: '', FTIME1: '', FTIME2: '', FgoodsName: '' },
  }),
];
