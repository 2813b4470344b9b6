/*
 * Lists the orders that wait for payment, state 1, and offers to cancel or pay each of them. The
 * list follows the subject `orders`, which every change of an order announces. A tap on an order
 * opens its own page with the order's number.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { closesAt } from '#/pages/shared/orders/ClosesIn';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { MyOrders } from '../dataset/WoDeDingDan';
import type { Order } from '../func/orders';
import { OrderInList } from './list/OrderInList';
import { OrderList } from './list/OrderList';

/** 我的订单：待付款 */
export default page({
  datasets: {
    MbDataSet_OXERseue: {
      model: MyOrders,
      action: 'autoAction',
      zcQuery: true,
      where: { Fstate: '1' },
      follows: 'orders',
      ends: closesAt,
    },
  },
  pushes: {
    MbPushData_LO7YHFxe: open('WoDeDingDan_DaiFuKuan_XiangQing'),
    MbPushData_KSBrTljY: open('TiJiaoDingDan'),
    MbPushData_PySkivWR: open('DingDanQuXiao'),
  },

  // The item is a const declared below. It is read when the page renders, after the whole module
  // has run, so the arrow function is needed here.
  render: () => <OrderList dataset="MbDataSet_OXERseue" item={UnpaidOrder} />,
});

/**
 * The buttons need no filter, because state 1 allows both. Their ways must be keys of `pushes`,
 * since the page looks them up by name.
 */
const UnpaidOrder = (order: Order) => (
  <OrderInList
    order={order}
    buttons={{ 取消订单: 'MbPushData_PySkivWR', 立即支付: 'MbPushData_KSBrTljY' }}
    open={(page, { FNUMBER }) => page.MbPushData_LO7YHFxe.push<ToldOrder>({ FNUMBER })}
  />
);
