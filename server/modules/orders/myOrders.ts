/*
 * These views show members their orders, the lines in them and the parcels they travel in. They
 * only read: none of them declares writes. Helper pieces of SQL are shared between the views, so
 * that the password mark and the shelf state mean the same on the list and on the detail page.
 */
import { MyOrderLines, MyOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan';
import { WholeOrderLines, WholeOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan_XiangQing';
import { OrderParcels, ParcelEvents, ParcelLines, ParcelOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WuLiuGenZong';
import { onShelf } from '#/server/core/rules';
import { view } from '#/server/core/view';

/** Whether the buyer has a payment password: these pages know nothing else about his wallet. */
const hasPassword = "(select iif(payment_password is null, null, '1') from member where id = it.owner)";

/**
 * One row per parcel of an order: an order sent in two parcels gives two. `FCOUNT` counts order
 * lines, not units, and lines without a parcel are left out.
 */
const parcels = `select owner, order_number FNUMBER, parcel FEXPRESSNUMBER, count(*) FCOUNT
  from order_line where parcel is not null group by owner, order_number, parcel`;

/**
 * Keeps lines in the order in which they were stored.
 */
const lines = { order: 'it.rowid' };

/** Whether the goods of a line are still offered. Gift boxes count as offered, though they are not sold. */
const shelfState = (letters: string) =>
  `iif(${onShelf.replaceAll('it.', `"${letters}".`)}, '已上架', '已下架')`;

/**
 * The letters given to `shelfState` must equal the key under which the view joins the goods, since
 * they replace `it.` as the table alias. In the address text `nullif` drops a province that equals
 * its city, so a city such as 北京市 appears once.
 */
export const views = [
  view(MyOrders, { member: 'goods_order', AK: 'case', PQ: 'shop' }, {
    columns: { FtradePwd_GB: hasPassword }, signIn: true,
  }),
  view(MyOrderLines, { member: 'order_line', JO: 'goods_order', RP: 'cart', WS: 'goods' }, {
    ...lines,
    columns: { Fprice: 'it.unit_price / 100.0', sqlFstate1: '{Fstate_JO}', Fstate_WS: shelfState('WS') },
  }),
  view(WholeOrders, {
    member: 'goods_order', '8Y': 'address entry', IO: 'case', TO: 'coupon_claim', M4: 'shop',
  }, {
    columns: {
      FtradePwd_GY: hasPassword,
      SQ_SHXX: `concat_ws(' ', {Fconsignee}, {Fphone},
        concat(nullif({Fprovince}, {Fcity}), {Fcity}, {Fcounty}, {Faddress}))`,
    },
  }),
  view(WholeOrderLines, { member: 'order_line', SO: 'cart', RT: 'goods' }, {
    ...lines,
    columns: { Fstate_RT: shelfState('RT') },
  }),

  view(ParcelOrders, { member: 'goods_order', NH: 'address entry' }),
  view(ParcelLines, { member: 'order_line' }, lines),
  view(OrderParcels, { member: parcels }, { parameters: { UP_FNUMBER: '{FNUMBER} = :value' } }),
  view(ParcelEvents, { member: 'parcel_event' }, {
    order: 'it.time desc',
    columns: {
      Ftime1: 'it.time',
      Fname: '(select carrier from parcel where number = it.parcel)',
      Flogo: '(select logo from parcel where number = it.parcel)',
    },
  }),
];
