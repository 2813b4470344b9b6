import { MbListView, type MbListViewItem } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { ClosesIn } from '#/pages/shared/orders/ClosesIn';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { open } from '#/pages/shared/server/open';
import { IdEyIpQ6 } from '../dataset/DianPuDingDan';
import handlers, { type ShopOrders } from '../func/DianPuDingDan_QuanBu';
import { stateOf, type ShopOrder } from '../func/shopOrder';

/** 店铺订单: the orders of one tab */
export default page<ShopOrders>({
  handlers,
  datasets: { MbDataSet_FL2J7Rf7: { model: IdEyIpQ6, zcQuery: true, follows: 'orders' } },
  pushes: { MbPushData_oy5j1GK8: open('DianPuDingDanXiangQing') },
  render: () => <MbListView dataset="MbDataSet_FL2J7Rf7" refreshable pagination item={SoldOrder} />,
});

const SoldOrder = (order: ShopOrder, { page }: MbListViewItem) => {
  const { FNUMBER, sql_yxtype, YvPvNfGQ: lines = [] } = order;
  const [state, stateColor] = stateOf(order);
  const openOrder = () => page.MbPushData_oy5j1GK8.push({ FNUMBER });
  return (
    <OrderCard
      number={FNUMBER}
      isGroupBuy={sql_yxtype === 'TGFB'}
      state={state}
      stateColor={stateColor}
      goods={lines.map((line) => (
        <OrderLine key={line.FgoodsId} line={line} onPress={openOrder} />
      ))}
      note={<ClosesIn order={order} />}
      onPress={openOrder}
    />
  );
};
