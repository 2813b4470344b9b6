import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Card } from '#/pages/shared/layout/Card';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { loadOrder } from '../../func/orderDetail';
import { veilOf, type WholeOrder } from '../../func/orders';
import { OrderInfo } from './OrderInfo';

interface OrderDetailProps {
  title: string;
  /** Shows where the goods went, and when. */
  hasDelivery?: boolean;
  /** How things stand, above the goods. */
  children: ReactNode;
}

/** The page's order as soon as it is there: how things stand, the goods, the money. */
export function OrderDetail({ title, hasDelivery, children }: OrderDetailProps) {
  const page = usePage();
  const { order, failure }: { order?: WholeOrder; failure?: string } = page.state;
  return (
    <>
      <MbNavigationBar title={title} />
      {order ? (
        <MbScrollView enableRefresh onRefresh={(end) => void loadOrder(page).then(end)} contentContainerStyle={styles.content}>
          {children}
          <Card title="商品信息">
            {order.aJmv1jN2.map((line) => (
              <OrderLine key={line.FgoodsId} line={line} veil={veilOf(order, line)} />
            ))}
          </Card>
          <OrderInfo order={order} hasDelivery={hasDelivery} />
        </MbScrollView>
      ) : (
        <PagePlaceholder failure={failure} retry={() => void loadOrder(page)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
