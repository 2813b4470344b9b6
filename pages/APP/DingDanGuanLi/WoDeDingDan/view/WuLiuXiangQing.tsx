/*
 * Shows where the parcels of one order are, between its goods and its delivery address. The pushed
 * FNUMBER selects the order, its lines and its parcels, each in a data set of its own. The events
 * of a parcel form a fourth data set, and `followed` in the page's state says which parcel they
 * should belong to. Parcels changes that choice through `follow`, and Journey shows the events.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { AddressLines } from '#/pages/shared/address/AddressLines';
import { Card } from '#/pages/shared/layout/Card';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { OrderParcels, ParcelEvents, ParcelLines, ParcelOrders } from '../dataset/WuLiuGenZong';
import handlers, { follow, type Parcel, type Tracking } from '../func/WuLiuXiangQing';
import { Journey, type Event } from './parcels/Journey';
import { Parcels } from './parcels/Parcels';

/**
 * Said in two cases: the order has no parcels yet, or the followed parcel has no events.
 */
const noParcels = '暂无物流信息';

/** 订单跟踪 */
export default page<Tracking>({
  handlers,
  datasets: {
    MbDataSet_AdpAsyiR: { model: ParcelOrders, given: { FNUMBER: 'FDDH' } },
    MbDataSet_I4dvGGlO: { model: ParcelLines, given: { FNUMBER: 'FDDH' } },
    MbDataSet_YDkkA6r3: { model: OrderParcels, given: { UP_FNUMBER: 'FDDH' }, follows: 'orders' },
    MbDataSet_T6ZAA2tq: { model: ParcelEvents },
  },

  render() {
    // The number of the chosen parcel. It can be ahead of the loaded events: if it is B while the
    // newest event still carries A, `isAwaited` is true and Journey turns pale.
    const { followed } = this.state;
    // The OwnRecords are nested so that events are drawn only below parcels, and everything only
    // below an existing order. Pulling down refreshes the parcels alone, and `end` is passed for
    // success and failure alike, or a failed refresh would leave the spinner turning. At most two
    // goods are shown, and the choice of parcels appears from two parcels on. For AddressLines the
    // tag and default flag are renamed after the spread, so that they win over fields of the same
    // name in the order.
    return (
      <>
        <MbNavigationBar title="订单跟踪" />
        <OwnRecord dataset="MbDataSet_AdpAsyiR" missing="订单不存在或已删除">
          {(order: RowOf<typeof ParcelOrders>) => (
            <MbScrollView
              enableRefresh
              onRefresh={(end) => void this.MbDataSet_YDkkA6r3.refresh().then(end, end)}
              contentContainerStyle={styles.content}
            >
              <OwnRecord dataset="MbDataSet_I4dvGGlO" onCard>
                {(_first, goods: RowOf<typeof ParcelLines, 'FgoodsId'>[]) => (
                  <Card style={styles.goods}>
                    {goods.slice(0, 2).map((line) => (
                      <OrderLine key={line.FgoodsId} line={line} />
                    ))}
                  </Card>
                )}
              </OwnRecord>
              <OwnRecord dataset="MbDataSet_YDkkA6r3" onCard missing={noParcels}>
                {(_first, parcels: Parcel[]) => (
                  <>
                    {parcels.length > 1 && (
                      <Parcels parcels={parcels} followed={followed} follow={(number) => follow(this, number)} />
                    )}
                    <OwnRecord dataset="MbDataSet_T6ZAA2tq" onCard missing={noParcels}>
                      {(latest: Event, events: Event[]) => <Journey events={events} isAwaited={latest.Fnumber !== followed} />}
                    </OwnRecord>
                  </>
                )}
              </OwnRecord>
              <Card style={styles.address}>
                <View style={styles.mark}>
                  <Picture source={require('#/app/resource/stb.png')} />
                </View>
                <AddressLines address={{ ...order, Ftag: order.FaddressTag, Fdefault: order.Fdefault_NH }} />
              </Card>
            </MbScrollView>
          )}
        </OwnRecord>
      </>
    );
  },
});

/**
 * Picture gets no size of its own on this page; `mark` holds it to 25 by 25.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  goods: { paddingVertical: 8 },
  address: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: { width: 25, height: 25 },
});
