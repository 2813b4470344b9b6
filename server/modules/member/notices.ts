import { Notices } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/TongZhiXiaoXi';
import { NoticeOrders } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WuLiuXinXi';
import { view } from '#/server/core/view';

export const views = [
  view(Notices, { all: 'notice' }, { order: 'it.day desc', columns: { FendTime: 'substr(it.day, 1, 10)' } }),
  /** The news of an order's parcels, with the first of its goods. */
  view(NoticeOrders, { member: 'goods_order', TM: 'first line' }, { columns: { sql_state: '{sqlFstate}' } }),
];
