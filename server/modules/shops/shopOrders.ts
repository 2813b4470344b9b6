import { IdEyIpQ6, YvPvNfGQ } from '#/pages/APP/GeRenZhongXin/DianPuDingDan/dataset/DianPuDingDan';
import { Gfm9188S } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/dataset/RiXiaoShouE';
import { jHyrRqLL } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/dataset/WoDeDianPu';
import { view } from '#/server/core/view';

/**
 * What the shops of who asks have sold, line by line: orders that are paid and not given back, at the time of ordering.
 * The books and the lists that they open count the same.
 */
export const soldLines = `goods_order sold join order_line line on line.order_number = sold.number
  where sold.state in (2, 3, 4) and sold.shop in (select id from shop where owner = :member)`;

/** SQL about a shop: there may be something in its books. */
export const hasOpened = "it.state in ('启用', '关闭')";

/** By goods, as the latest order names them. Without a shop those of all, without days those of all times. */
const sales = `select sold.shop, line.goods FgoodsId, line.name FgoodsName, line.pictures Fimg, sum(line.quantity) Fcount,
    sum(line.quantity * line.unit_paid) / 100.0 Fmoney,
    sum(sum(line.quantity * line.unit_paid)) over () / 100.0 FsumMoney, max(sold.written) latest
  from ${soldLines}
    and coalesce(:FshopId1, '') in ('', sold.shop)
    and sold.written >= coalesce(:FTIME1, '')
    and (coalesce(:FTIME2, '') = '' or sold.written <= :FTIME2 || ' 23:59:59')
    and instr(lower(line.name), lower(coalesce(:FgoodsName, '')))
  group by line.goods`;

export const views = [
  /** An order's own time of change moves on with it: shops look for the day on which it was made. */
  view(IdEyIpQ6, { shop: 'goods_order' }, {
    signIn: true, columns: { SYS_FEDITTIME: 'it.written', FpayType: '{java_payType}' },
  }),
  view(YvPvNfGQ, { shop: 'order_line', Y6: 'goods_order', AF: 'goods', WS: 'goods' }, {
    order: 'it.rowid', columns: { sqlFstate1: '{Fstate_Y6}' },
  }),
  /** The books of a shop outlive it. */
  view(jHyrRqLL, { member: 'shop' }, { signIn: true, where: hasOpened, order: 'it.written' }),
  view(Gfm9188S, { shop: sales }, {
    signIn: true,
    order: '{Fmoney} desc, {FgoodsId}',
    columns: { FshopId: 'it.shop' },
    parameters: { FshopId1: '', FTIME1: '', FTIME2: '', FgoodsName: '' },
  }),
];
