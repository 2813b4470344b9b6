/*
 * Lists the orders whose Fstate is '0' and that are not deleted. OrderList draws each row through
 * ClosedOrder, and a press on a row pushes only its FNUMBER to the detail page.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { MyOrders } from '../dataset/WoDeDingDan';
import { canBuyAgain, type Order } from '../func/orders';
import { OrderInList } from './list/OrderInList';
import { OrderList } from './list/OrderList';

/** 我的订单：已取消 */
export default page({
  datasets: {
    MbDataSet_HMPQ6DEs: {
      model: MyOrders,
      action: 'autoAction',
      zcQuery: true,
      where: { Fstate: '0', FDELETED: false },
      follows: 'orders',
    },
  },
  pushes: {
    MbPushData_lUEhqgNd: open('WoDeDingDan_YiQuXiao_XiangQing'),
    MbPushData_Fq5E6hOl: open('TiJiaoDingDan'),
  },

  render: () => <OrderList dataset="MbDataSet_HMPQ6DEs" item={ClosedOrder} />,
});

/**
 * OrderInList makes a button for each key of `buttons`, so 删除订单 shows although its value is null.
 * Where canBuyAgain says no, a falsy value is spread, which adds no key.
 */
const ClosedOrder = (order: Order) => (
  <OrderInList
    order={order}
    state="交易关闭"
    buttons={{ 删除订单: null, ...(canBuyAgain(order, order.oE3iEHHF) && { 再次购买: 'MbPushData_Fq5E6hOl' }) }}
    open={(page, { FNUMBER }) => page.MbPushData_lUEhqgNd.push<ToldOrder>({ FNUMBER })}
  />
);
