import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { OrderInfo } from '#/pages/shared/orders/OrderInfo';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { buyAgain, remove } from '../../func/orderActions';
import { canBuyAgain, isClosed, orderOf, veilOf, type Way, type WholeOrder } from '../../func/orders';
import { Standing } from './Standing';

/** The page's title for each state of the order. */
const titles: Record<string, string> = {
  0: '交易关闭', 1: '等待付款', 2: '等待发货', 3: '等待收货', 4: '交易完成', 5: '交易关闭', 6: '售后中', 7: '已退款',
};

interface OrderDetailProps {
  /** The title until the order has loaded. Its state may have changed since the member pressed it. */
  title: string;
  /** The data set with the order. */
  dataset: `MbDataSet_${string}`;
  /** The way to the checkout, for members who buy once more what a closed order held. */
  checkout: Way;
  /** Shows where the goods went, and when. */
  hasDelivery?: boolean;
  /** What else stands above the goods. */
  children?: ReactNode;
}

/**
 * The page's order as soon as it is there: how things stand, the goods, the money. It may have closed since the page opened:
 * what can be done then stands at the foot of every such page.
 */
export function OrderDetail({ title, dataset, checkout, hasDelivery, children }: OrderDetailProps) {
  const page = usePage();
  const shown = orderOf(page[dataset]);
  return (
    <>
      <MbNavigationBar title={titles[shown?.Fstate ?? ''] ?? title} />
      <OwnRecord dataset={dataset} missing="订单不存在或已删除">
        {(order: WholeOrder) => (
          <MbScrollView
            enableRefresh
            onRefresh={(end) => void page[dataset].refresh().then(end, end)}
            contentContainerStyle={styles.content}
          >
            {order.Fstate !== '1' && <Standing order={order} />}
            {children}
            <Card title="商品信息">
              {order.aJmv1jN2.map((line) => (
                <OrderLine key={line.FgoodsId} line={line} veil={veilOf(order, line)} />
              ))}
            </Card>
            <OrderInfo order={order} hasDelivery={hasDelivery} />
          </MbScrollView>
        )}
      </OwnRecord>
      {shown && isClosed(shown) && (
        <Foot>
          <SideButton title="删除订单" onPress={() => remove(page, shown)} />
          {canBuyAgain(shown, shown.aJmv1jN2) && <MainButton title="再次购买" onPress={() => buyAgain(page, shown, checkout)} />}
        </Foot>
      )}
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
