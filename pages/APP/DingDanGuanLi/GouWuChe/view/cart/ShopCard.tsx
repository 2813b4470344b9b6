import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon5, Touchable } from '#/framework/components';
import { HolderContext } from '#/framework/runtime/page/holder';
import { Words } from '#/pages/shared/Words';
import { areTicked, onSale, type CartShop } from '../../func/cartLines';
import { Line } from './Line';
import { Tick } from './Tick';

/** What the cart holds of one shop. */
export function ShopCard({ shop }: { shop: CartShop }) {
  const { page } = useContext(HolderContext)!;
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={shop.Fname}
        onPress={() => page.MbPushData_Ud7JRpQl.push({ shopId: shop.FshopId })}
        style={styles.head}
      >
        {onSale([shop]).length > 0 ? (
          <Tick
            label={`选择${shop.Fname}`}
            isTicked={areTicked([shop])}
            onChange={(isTicked) => page.callEventFunc('tickShops', [shop], isTicked)}
          />
        ) : (
          <View style={styles.noTick} />
        )}
        <Words size="nm" numberOfLines={1} style={styles.name}>
          {shop.Fname}
        </Words>
        <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={14} color="#999" />
      </Touchable>
      {shop.lUH2GkSF.map((line) => (
        <Line key={line.FgoodsId} line={line} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, paddingBottom: 6, borderRadius: 12, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', height: 44, paddingRight: 12 },
  noTick: { width: 44 },
  name: { flexShrink: 1, marginRight: 4, fontWeight: '600' },
});
