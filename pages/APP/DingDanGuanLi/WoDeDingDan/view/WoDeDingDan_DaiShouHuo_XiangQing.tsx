import { MainButton, SideButton } from '#/app/MainButton';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { open } from '#/pages/shared/server/open';
import { W2EygGOR } from '../dataset/WoDeDingDan_XiangQing';
import handlers from '../func/orderDetail';
import type { WholeOrder } from '../func/orders';
import { receive } from '../func/WoDeDingDan_DaiShouHuo_XiangQing';
import { OrderDetail } from './detail/OrderDetail';
import { Standing } from './detail/Standing';

/** 等待发货, then 等待收货 */
export default page({
  handlers,
  look: { pageBackgroundColor: '#f5f5f7' },
  datasets: {
    MbDataSet_JqVTJ9h2: { model: W2EygGOR, zcQuery: true },
  },
  pushes: {
    MbPushData_FbnW1fsC: open('WuLiuXiangQing'),
  },

  render() {
    const order: WholeOrder | undefined = this.state.order;
    const isSent = order?.Fstate === '3';
    return (
      <>
        <OrderDetail title={isSent ? '等待收货' : '等待发货'} hasDelivery>
          <Standing since={order?.FdeliveryTimeStart}>
            {isSent ? '你的订单已发货，等待收货' : '您的订单已进入库房，准备出库'}
          </Standing>
        </OrderDetail>
        {isSent && (
          <Foot>
            <SideButton title="查看物流" onPress={() => this.MbPushData_FbnW1fsC.push({ FDDH: order.FNUMBER })} />
            <MainButton title="确认收货" onPress={() => receive(this, order)} />
          </Foot>
        )}
      </>
    );
  },
});
