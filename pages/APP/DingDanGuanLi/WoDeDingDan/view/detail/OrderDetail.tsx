import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { Card } from '#/pages/shared/layout/Card';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { veilOf, type WholeOrder } from '../../func/orders';
import { OrderInfo } from './OrderInfo';

interface OrderDetailProps {
  title: string;
  /** Has the order, and is the page's first. */
  dataset: `MbDataSet_${string}`;
  /** Shows where the goods went, and when. */
  hasDelivery?: boolean;
  /** How things stand, above the goods. */
  children: ReactNode;
}

/** The page's order as soon as it is there: how things stand, the goods, the money. */
export function OrderDetail({ title, dataset, hasDelivery, children }: OrderDetailProps) {
  const page = usePage();
  return (
    <>
      <MbNavigationBar title={title} />
      <OwnRecord dataset={dataset} missing="订单不存在或已删除">
        {(order: WholeOrder) => (
          <MbScrollView
            enableRefresh
            onRefresh={(end) => void page[dataset].refresh().then(end, end)}
            contentContainerStyle={styles.content}
          >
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
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
