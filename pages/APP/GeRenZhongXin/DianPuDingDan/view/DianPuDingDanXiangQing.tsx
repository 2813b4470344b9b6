/*
 * Shows one shop order in full: the time left to it, its goods, then its payment and delivery
 * details. `OwnRecord` stands between the dataset and the content and hands the loaded order to
 * the inner function, so everything drawn there can count on having a record. `infoOf` renames the
 * order's fields for the shared `OrderInfo`.
 */
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { closesAt, ClosesIn } from '#/pages/shared/orders/ClosesIn';
import { OrderInfo } from '#/pages/shared/orders/OrderInfo';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { ShopOrders } from '../dataset/DianPuDingDan';
import { infoOf, type ShopOrder } from '../func/shopOrder';

/** 店铺订单详情 */
export default page<PageWith<{ told: ToldOrder }>>({
  datasets: {
    MbDataSet_YagATDmM: { model: ShopOrders, zcQuery: true, given: 'FNUMBER', follows: 'orders', ends: closesAt },
  },

  render() {
    // `end` is passed for success and for failure alike, since otherwise a failed refresh would
    // leave the pull indicator waiting. An order without nested goods gives an empty goods card.
    return (
      <>
        <MbNavigationBar title="店铺订单详情" />
        <OwnRecord dataset="MbDataSet_YagATDmM" missing="订单不存在或已删除">
          {(order: ShopOrder) => (
            <MbScrollView
              enableRefresh
              onRefresh={(end) => void this.MbDataSet_YagATDmM.refresh().then(end, end)}
              contentContainerStyle={styles.content}
            >
              <ClosesIn order={order} isAlone />
              <Card title="商品信息">
                {order.YvPvNfGQ?.map((line) => (
                  <OrderLine key={line.FgoodsId} line={line} />
                ))}
              </Card>
              <OrderInfo order={infoOf(order)} hasDelivery />
            </MbScrollView>
          )}
        </OwnRecord>
      </>
    );
  },
});

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
