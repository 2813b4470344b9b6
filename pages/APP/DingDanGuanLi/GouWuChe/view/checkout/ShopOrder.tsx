/*
 * Shows the part of a checkout that belongs to one shop: its logo and name, a card for each kind
 * of goods, then the amount and the freight. Both sums come from the order and are not worked out
 * from the lines. GoodsCard gets Fmoney as the price and Fprice as the list price. FgoodsId is the
 * key, so it must not occur twice in one order.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { Words } from '#/framework/runtime/layout/Words';
import GoodsCard from '#/pages/APP/ShouYe/view/ShangPinXinXiZuJian';
import { Card } from '#/pages/shared/layout/Card';
import { Amount, Entry } from '#/pages/shared/layout/Entry';
import type { Order } from '../../func/Checkout';

/** What is bought of one shop. */
export const ShopOrder = ({ order }: { order: Order }) => (
  <Card>
    <View style={styles.head}>
      <View style={styles.logo}>
        <Picture source={pictureUrl(order.Flogo_SN)} resizeMode="cover" />
      </View>
      <Words size="medium" strong numberOfLines={2} style={styles.name}>
        {order.Fname_SN}
      </Words>
    </View>
    {order.WJfwTrSE.map((line) => (
      <View key={line.FgoodsId} style={styles.line}>
        <GoodsCard
          FimgUrl={line.SQ_Fimg}
          Fname={line.FgoodsName}
          price={line.Fmoney}
          listPrice={line.Fprice}
          promotionPrice={line.FpromotionalPrice}
          FbuyCount={line.Famount}
          score={line.Fscore_RP}
          Fcount={2}
        />
      </View>
    ))}
    <Entry label="订单金额">
      <Amount money={order.ForderMoney} />
    </Entry>
    <Entry label="配送费">
      <Amount money={order.Ffreight} />
    </Entry>
  </Card>
);

/**
 * A radius of 15 on a box of 30 makes the logo round, and overflow has to be hidden for the
 * picture to be clipped to it.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  logo: { width: 30, height: 30, borderRadius: 15, overflow: 'hidden' },
  name: { flex: 1 },
  line: { marginVertical: 12 },
});
