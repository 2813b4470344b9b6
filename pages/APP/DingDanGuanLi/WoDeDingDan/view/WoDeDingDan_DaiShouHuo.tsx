/*
 * Lists the paid orders that are to be sent or have been sent, states 2 and 3. Each order shows
 * the buttons that its state and its parcel number allow. Changes made elsewhere reach the list
 * through the subject `orders`.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { NewAfterSalesLines } from '../../DingDanShouHou/dataset/DingDanShouHou_ShouHouShangPin';
import { MyOrders } from '../dataset/WoDeDingDan';
import { allowed, type Buttons, type Order } from '../func/orders';
import { OrderInList } from './list/OrderInList';
import { OrderList } from './list/OrderList';

/** 我的订单：收发货 */
export default page({
  datasets: {
    MbDataSet_BDQmGyAN: {
      model: MyOrders,
      action: 'autoAction',
      zcQuery: true,
      where: { Fstate: ['2', '3'] },
      follows: 'orders',
    },
  },
  pushes: {
    MbPushData_jlTo5Ytt: open('WoDeDingDan_DaiShouHuo_XiangQing'),
    MbPushData_jPGXDIsB: open('DingDanShouHou', { shows: [NewAfterSalesLines, { FNUMBER: 'FNUMBER' }] }),
    MbPushData_UHR70HrS: open('WuLiuXiangQing'),
    MbPushData_XctdNLDw: open('DingDanQuXiao'),
  },

  render: () => <OrderList dataset="MbDataSet_BDQmGyAN" item={PaidOrder} />,
});

/**
 * Receipt has no way, because it opens no page: it asks and then changes the order in place. The
 * filter keeps this order of the buttons.
 */
const buttons: Buttons = {
  申请售后: 'MbPushData_jPGXDIsB',
  取消订单: 'MbPushData_XctdNLDw',
  查看物流: 'MbPushData_UHR70HrS',
  确认收货: null,
};

/**
 * Just states 2 and 3 come here, so whatever is not 2 has been sent. State 2 leaves 申请售后 and 取消订单.
 * State 3 leaves 申请售后, and with a parcel number also 查看物流 and 确认收货.
 */
const PaidOrder = (order: Order) => (
  <OrderInList
    order={order}
    state={order.Fstate === '2' ? '等待发货' : '等待收货'}
    buttons={allowed(order, buttons)}
    open={(page, { FNUMBER }) => page.MbPushData_jlTo5Ytt.push<ToldOrder>({ FNUMBER })}
  />
);
