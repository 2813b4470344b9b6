/*
 * Shows one paid order, before and after it is sent, and once it is sent offers to track it or
 * confirm its receipt. Confirming leads back before the server has answered, so the list behind
 * loads again when the answer comes. The way to the checkout is handed by name to the shared
 * detail, which has to find it among this page's `pushes`.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { WholeOrders } from '../dataset/WoDeDingDan_XiangQing';
import { orderOf } from '../func/orders';
import { receive } from '../func/WoDeDingDan_DaiShouHuo_XiangQing';
import type { Told as ToldTracking } from '../func/WuLiuXiangQing';
import { OrderDetail } from './detail/OrderDetail';

/** 等待发货, then 等待收货 */
export default page<PageWith<{ told: ToldOrder }>>({
  datasets: {
    MbDataSet_JqVTJ9h2: { model: WholeOrders, zcQuery: true, given: 'FNUMBER', follows: 'orders' },
  },
  pushes: {
    MbPushData_FbnW1fsC: open('WuLiuXiangQing'),
    MbPushData_checkout: open('TiJiaoDingDan'),
  },

  render() {
    const order = orderOf(this.MbDataSet_JqVTJ9h2);
    // The order may be sent while the page is open: when it loads anew with state 3, the foot
    // appears. Tracking is told the same order number, but under the name FDDH.
    const isSent = order?.Fstate === '3';
    return (
      <>
        <OrderDetail dataset="MbDataSet_JqVTJ9h2" title="等待发货" checkout="MbPushData_checkout" hasDelivery />
        {isSent && (
          <Foot>
            <SideButton title="查看物流" onPress={() => this.MbPushData_FbnW1fsC.push<ToldTracking>({ FDDH: order.FNUMBER })} />
            <MainButton title="确认收货" onPress={() => receive(this, order)} />
          </Foot>
        )}
      </>
    );
  },
});
