/*
 * Lists the orders whose Fstate is '4' and that are not deleted, each drawn by ReceivedOrder.
 * Pressing an order hands its FNUMBER to the detail page.
 */
import { inkColor } from '#/app/colors';
import { page } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { MyOrders } from '../dataset/WoDeDingDan';
import { canBuyAgain, type Order } from '../func/orders';
import { OrderInList } from './list/OrderInList';
import { OrderList } from './list/OrderList';

/** 我的订单：已完成 */
export default page({
  datasets: {
    MbDataSet_O6ouwpdS: {
      model: MyOrders,
      action: 'autoAction',
      zcQuery: true,
      where: { Fstate: '4', FDELETED: false },
      follows: 'orders',
    },
  },
  pushes: {
    MbPushData_miTVryHw: open('WoDeDingDan_YiWanCheng_XiangQing'),
    MbPushData_IYNpPfKk: open('FaBiaoPingJia'),
    MbPushData_mXS2Vqcr: open('TiJiaoDingDan'),
  },

  // ReceivedOrder is a const declared further down, so it may be read only once the module has
  // run. Inside `render` it is; as a plain value in the options above it would throw.
  render: () => <OrderList dataset="MbDataSet_O6ouwpdS" item={ReceivedOrder} />,
});

/**
 * The order of the keys is the order of the buttons, with 再次购买 in front when canBuyAgain allows
 * it.
 */
const ReceivedOrder = (order: Order) => (
  <OrderInList
    order={order}
    state="交易成功"
    stateColor={inkColor}
    buttons={{
      ...(canBuyAgain(order, order.oE3iEHHF) && { 再次购买: 'MbPushData_mXS2Vqcr' }),
      我要评价: 'MbPushData_IYNpPfKk',
      删除订单: null,
    }}
    open={(page, { FNUMBER }) => page.MbPushData_miTVryHw.push<ToldOrder>({ FNUMBER })}
  />
);
