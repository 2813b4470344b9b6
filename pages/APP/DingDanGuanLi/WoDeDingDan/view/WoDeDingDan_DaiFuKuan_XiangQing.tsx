/*
 * Shows one unpaid order with the time it has left, its address and a foot to cancel or pay it.
 * The number told by the opening page selects the order. Cancelling here asks a plain question and
 * leads back, while the list opens a page that asks for the reason.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { AddressLines } from '#/pages/shared/address/AddressLines';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { closesAt, ClosesIn } from '#/pages/shared/orders/ClosesIn';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { WholeOrders } from '../dataset/WoDeDingDan_XiangQing';
import { orderOf } from '../func/orders';
import { cancel } from '../func/WoDeDingDan_DaiFuKuan_XiangQing';
import { OrderDetail } from './detail/OrderDetail';

/** 等待付款 */
export default page<PageWith<{ told: ToldOrder }>>({
  datasets: {
    MbDataSet_S2JAYMQt: { model: WholeOrders, zcQuery: true, given: 'FNUMBER', follows: 'orders', ends: closesAt },
  },
  pushes: {
    MbPushData_EcmyIV4P: open('TiJiaoDingDan'),
  },

  // The address lines read the tag and the default mark as Ftag and Fdefault. The order has them
  // as Ftag_8Y and Fdefault_8Y, so they are set after the spread and win over it.
  render() {
    // Undefined until the order has loaded, or if there is none.
    const order = orderOf(this.MbDataSet_S2JAYMQt);
    // True only with an order at hand, so the foot can use `order` without a further check. When
    // the order loads anew in another state, the foot goes away.
    const isUnpaid = order?.Fstate === '1';
    return (
      <>
        <OrderDetail dataset="MbDataSet_S2JAYMQt" title="等待付款" checkout="MbPushData_EcmyIV4P">
          {order && <ClosesIn order={order} isAlone />}
          {order?.Fconsignee && (
            <Card>
              <AddressLines address={{ ...order, Ftag: order.Ftag_8Y, Fdefault: order.Fdefault_8Y }} />
            </Card>
          )}
        </OrderDetail>
        {isUnpaid && (
          <Foot>
            <SideButton title="取消订单" onPress={() => cancel(this, order)} />
            <MainButton title="立即付款" onPress={() => this.MbPushData_EcmyIV4P.push<ToldOrder>({ FNUMBER: order.FNUMBER })} />
          </Foot>
        )}
      </>
    );
  },
});
