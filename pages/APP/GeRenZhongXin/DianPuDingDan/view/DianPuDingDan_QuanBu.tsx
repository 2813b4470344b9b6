/*
 * Lists the shop's orders for one tab; all tabs of the 店铺订单 page use it and differ in the `state`
 * they pass. Each row goes through `SoldOrder`, which turns the raw order into the shared
 * `OrderCard`, and a press on a row leads to the order's detail page.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { closesAt, ClosesIn } from '#/pages/shared/orders/ClosesIn';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { open } from '#/pages/shared/server/open';
import { ShopOrders } from '../dataset/DianPuDingDan';
import handlers, { type ShopOrderList } from '../func/DianPuDingDan_QuanBu';
import { stateOf, type ShopOrder } from '../func/shopOrder';

/** 店铺订单: the orders of one tab */
export default page<ShopOrderList>({
  handlers,
  datasets: { MbDataSet_FL2J7Rf7: { model: ShopOrders, zcQuery: true, follows: 'orders', ends: closesAt } },
  pushes: { MbPushData_oy5j1GK8: open('DianPuDingDanXiangQing') },
  render: () => (
    <MbListView
      dataset="MbDataSet_FL2J7Rf7"
      push="MbPushData_oy5j1GK8"
      refreshable
      pagination
      item={SoldOrder}
      renderEmptyView={() => <Nothing>这里还没有订单</Nothing>}
    />
  ),
});

const SoldOrder = (order: ShopOrder) => {
  // The default covers an order that came without nested goods, so that `lines.map` below still
  // has a list.
  const { FNUMBER, sql_yxtype, YvPvNfGQ: lines = [] } = order;
  // State "1" gives 未付款 in the danger colour. States 5 to 7 have words but no colour, and an
  // unknown state gives an empty text.
  const [state, stateColor] = stateOf(order);
  return (
    <OrderCard
      number={FNUMBER}
      isGroupBuy={sql_yxtype === 'TGFB'}
      state={state}
      stateColor={stateColor}
      goods={lines.map((line) => (
        <OrderLine key={line.FgoodsId} line={line} />
      ))}
      note={<ClosesIn order={order} />}
    />
  );
};
