/*
 * Shows one order, looked up by the FNUMBER that the opener pushes. The given title lasts only
 * until the order is there: OrderDetail then takes its own, 已退款 for Fstate '7'.
 */
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { WholeOrders } from '../dataset/WoDeDingDan_XiangQing';
import { OrderDetail } from './detail/OrderDetail';

/** 交易关闭, or 已退款 */
export default page<PageWith<{ told: ToldOrder }>>({
  datasets: {
    MbDataSet_FU6EWXWp: { model: WholeOrders, zcQuery: true, given: 'FNUMBER', follows: 'orders' },
  },
  pushes: {
    MbPushData_UAoATsD3: open('TiJiaoDingDan'),
  },

  render: () => <OrderDetail dataset="MbDataSet_FU6EWXWp" title="交易关闭" checkout="MbPushData_UAoATsD3" />,
});
