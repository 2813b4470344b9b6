import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { AddressLines } from '#/pages/shared/address/AddressLines';
import { Card } from '#/pages/shared/layout/Card';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { s4sFrjDP, swVGfEYY, vtlK2qKK, Zy1501US } from '../dataset/WuLiuGenZong';
import handlers, { follow, loadParcels, refresh } from '../func/WuLiuXiangQing';
import { Journey } from './parcels/Journey';
import { Parcels } from './parcels/Parcels';

/** 订单跟踪 */
export default page({
  handlers,
  datasets: {
    MbDataSet_AdpAsyiR: { model: Zy1501US },
    MbDataSet_I4dvGGlO: { model: swVGfEYY },
    MbDataSet_YDkkA6r3: { model: s4sFrjDP },
    MbDataSet_T6ZAA2tq: { model: vtlK2qKK },
  },

  render() {
    const { order, goods, parcels, followed, events, failure } = this.state;
    return (
      <>
        <MbNavigationBar title="订单跟踪" />
        {order ? (
          <MbScrollView enableRefresh onRefresh={(end) => void refresh(this, end)} contentContainerStyle={styles.content}>
            <Card style={styles.goods}>
              {goods.slice(0, 2).map((line: RowOf<typeof swVGfEYY, 'FgoodsId'>) => (
                <OrderLine key={line.FgoodsId} line={line} />
              ))}
            </Card>
            {parcels.length > 1 && (
              <Parcels parcels={parcels} followed={followed} follow={(number) => follow(this, number)} />
            )}
            {parcels.length > 0 && <Journey events={events} isAwaited={events?.length && events[0].Fnumber !== followed} />}
            <Card style={styles.address}>
              <View style={styles.mark}>
                <Picture source={require('#/app/resource/stb.png')} />
              </View>
              <AddressLines address={{ ...order, Ftag: order.FaddressTag, Fdefault: order.Fdefault_NH }} />
            </Card>
          </MbScrollView>
        ) : (
          <PagePlaceholder failure={failure} retry={() => void loadParcels(this)} />
        )}
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  goods: { paddingVertical: 8 },
  address: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: { width: 25, height: 25 },
});
