/*
 * Shows one order by its pushed FNUMBER and adds what a member can do once the goods are there.
 * OrderDetail draws the order itself, while this page reads the same data set to decide on its own
 * foot. Buying again goes through buyAgain to the checkout; the other two buttons push the FNUMBER
 * on.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { open } from '#/pages/shared/server/open';
import { NewAfterSalesLines } from '../../DingDanShouHou/dataset/DingDanShouHou_ShouHouShangPin';
import { WholeOrders } from '../dataset/WoDeDingDan_XiangQing';
import { buyAgain } from '../func/orderActions';
import { canBuyAgain, orderOf } from '../func/orders';
import { OrderDetail } from './detail/OrderDetail';

/** 交易完成 */
export default page<PageWith<{ told: ToldOrder }>>({
  datasets: {
    MbDataSet_WVvstVu7: { model: WholeOrders, zcQuery: true, given: 'FNUMBER', follows: 'orders' },
  },
  pushes: {
    MbPushData_IoRu8Mus: open('DingDanShouHou', { shows: [NewAfterSalesLines, { FNUMBER: 'FNUMBER' }], navigationType: 'replace' }),
    MbPushData_MsNdi4Ha: open('FaBiaoPingJia'),
    MbPushData_weCcSI7R: open('TiJiaoDingDan'),
  },

  render() {
    // Undefined until the order has loaded, which keeps the foot away.
    const order = orderOf(this.MbDataSet_WVvstVu7);
    // The state is checked again because it can differ from the list's. An order now at '6' is
    // titled 售后中 by OrderDetail and loses these buttons, and a closed one gets OrderDetail's foot
    // instead.
    return (
      <>
        <OrderDetail dataset="MbDataSet_WVvstVu7" title="交易完成" checkout="MbPushData_weCcSI7R" hasDelivery />
        {order?.Fstate === '4' && (
          <Foot>
            {canBuyAgain(order, order.aJmv1jN2) && (
              <SideButton title="再次购买" onPress={() => buyAgain(this, order, 'MbPushData_weCcSI7R')} />
            )}
            <SideButton title="申请售后" onPress={() => this.MbPushData_IoRu8Mus.push<ToldOrder>({ FNUMBER: order.FNUMBER })} />
            <MainButton title="评价商品" onPress={() => this.MbPushData_MsNdi4Ha.push<ToldOrder>({ FNUMBER: order.FNUMBER })} />
          </Foot>
        )}
      </>
    );
  },
});
