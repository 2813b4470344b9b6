/*
 * Lists the member's orders in all states, except deleted ones. As the states are mixed, both the
 * buttons and the page behind a tap are chosen for each order: `allowed` filters the buttons, and
 * `openOrder` picks one of the ways below. Its keys are used there as plain strings, so a renamed
 * way must be renamed in both places.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { closesAt } from '#/pages/shared/orders/ClosesIn';
import { open } from '#/pages/shared/server/open';
import { NewAfterSalesLines } from '../../DingDanShouHou/dataset/DingDanShouHou_ShouHouShangPin';
import { WholeAfterSales } from '../../DingDanShouHou/dataset/ShouHouXiangQing';
import { MyOrders } from '../dataset/WoDeDingDan';
import { allowed, type Buttons, type Order } from '../func/orders';
import { openOrder } from '../func/WoDeDingDan_QuanBu';
import { OrderInList } from './list/OrderInList';
import { OrderList } from './list/OrderList';

/** 我的订单：全部 */
export default page({
  datasets: {
    MbDataSet_M2rBfo0M: {
      model: MyOrders,
      action: 'autoAction',
      zcQuery: true,
      where: { FDELETED: false },
      follows: 'orders',
      ends: closesAt,
    },
  },
  pushes: {
    MbPushData_Z82IMvVo: { page: 'WoDeDingDan_DaiFuKuan_XiangQing' },
    MbPushData_hZ4f2VWe: { page: 'WoDeDingDan_DaiShouHuo_XiangQing' },
    MbPushData_WIn7fvb9: { page: 'WoDeDingDan_YiWanCheng_XiangQing' },
    MbPushData_FRLsiWjM: open('WoDeDingDan_YiQuXiao_XiangQing'),
    MbPushData_FeksjPau: open('TiJiaoDingDan'),
    MbPushData_iXQ5WAW3: open('TiJiaoDingDan'),
    MbPushData_gyq1xUWt: open('FaBiaoPingJia'),
    MbPushData_iFFw6esN: open('DingDanShouHou', { shows: [NewAfterSalesLines, { FNUMBER: 'FNUMBER' }] }),
    MbPushData_wUCaB3KE: open('ShouHouXiangQing', { shows: [WholeAfterSales, { FDDH: 'FNUMBER' }] }),
    MbPushData_fOy8QGRD: open('ShouHouXiangQing_DaiJiJian', { shows: [WholeAfterSales, { FDDH: 'FNUMBER' }] }),
    MbPushData_mlqnpfF4: open('WuLiuXiangQing'),
    MbPushData_UlDt9wdO: open('DingDanQuXiao'),
  },

  // The unpaid orders among these can run out while the list is open, which is why the data set
  // has `closesAt`, as the tab of unpaid orders does.
  render: () => <OrderList dataset="MbDataSet_M2rBfo0M" item={AnyOrder} />,
});

/**
 * Deleting and receipt open no page, hence null. 我已寄出 shares its way with a tap on an order that
 * is to be sent back. Paying and buying again both lead to the checkout, but the latter with the
 * number of a new order.
 */
const buttons: Buttons = {
  申请售后: 'MbPushData_iFFw6esN',
  取消订单: 'MbPushData_UlDt9wdO',
  查看物流: 'MbPushData_mlqnpfF4',
  我已寄出: 'MbPushData_fOy8QGRD',
  再次购买: 'MbPushData_iXQ5WAW3',
  我要评价: 'MbPushData_gyq1xUWt',
  删除订单: null,
  确认收货: null,
  立即支付: 'MbPushData_FeksjPau',
};

/**
 * A received order with a parcel number and goods in stock keeps 再次购买, 我要评价 and 删除订单. A refunded
 * one, state 7, opens its after-sales case from the head and the page of the closed order from
 * elsewhere.
 */
const AnyOrder = (order: Order) => <OrderInList order={order} buttons={allowed(order, buttons)} open={openOrder} />;
