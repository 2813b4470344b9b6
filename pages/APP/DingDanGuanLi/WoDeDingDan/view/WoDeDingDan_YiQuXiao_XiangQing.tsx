import { MainButton, SideButton } from '#/app/MainButton';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { WholeOrders } from '../dataset/WoDeDingDan_XiangQing';
import { buyAgain } from '../func/orderActions';
import { canBuyAgain, orderOf } from '../func/orders';
import { remove } from '../func/WoDeDingDan_YiQuXiao_XiangQing';
import { OrderDetail } from './detail/OrderDetail';

/** 交易关闭, or 已退款 */
export default page<PageWith<{ told: ToldOrder }>>({
  datasets: {
    MbDataSet_FU6EWXWp: { model: WholeOrders, zcQuery: true, given: 'FNUMBER', follows: 'orders' },
  },
  pushes: {
    MbPushData_UAoATsD3: open('TiJiaoDingDan'),
  },

  render() {
    const order = orderOf(this.MbDataSet_FU6EWXWp);
    return (
      <>
        <OrderDetail dataset="MbDataSet_FU6EWXWp" title="交易关闭" />
        {order && (
          <Foot>
            <SideButton title="删除订单" onPress={() => remove(this, order)} />
            {canBuyAgain(order, order.aJmv1jN2) && (
              <MainButton title="再次购买" onPress={() => buyAgain(this, order, 'MbPushData_UAoATsD3')} />
            )}
          </Foot>
        )}
      </>
    );
  },
});
