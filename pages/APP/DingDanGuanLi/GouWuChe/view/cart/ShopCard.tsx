/*
 * Draws a card for one shop: a head that opens the shop's page, and below it a Line for each of
 * its goods. The tick in the head stands for the shop as a whole. Its state is worked out from the
 * lines by areTicked and not stored here, and a change goes to tickShops.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, Tick, Touchable, Words } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import type { Told } from '#/pages/APP/ShouYe/func/DianPuXiangQing';
import { areTicked, onSale, type CartShop } from '../../func/cartLines';
import { tickShops, type CartPage } from '../../func/GouWuChe';
import { Line } from './Line';

/** What the cart holds of one shop. */
export function ShopCard({ shop }: { shop: CartShop }) {
  const page = usePage<CartPage>();
  // With nothing on sale there is nothing to tick, so an empty box stands in the head. The lines
  // are spread into single props because Line's memo compares those.
  return (
    <View style={styles.card}>
      <Touchable
        accessibilityLabel={shop.Fname}
        onPress={() => page.MbPushData_Ud7JRpQl.push<Told>({ shopId: shop.FshopId })}
        style={styles.head}
      >
        {onSale([shop]).length > 0 ? (
          <Tick
            label={`选择${shop.Fname}`}
            isTicked={areTicked([shop])}
            onChange={(isTicked) => tickShops(page, [shop], isTicked)}
          />
        ) : (
          <View style={styles.noTick} />
        )}
        <Words size="medium" strong numberOfLines={2} style={styles.name}>
          {shop.Fname}
        </Words>
        <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={14} color={quietColor} />
      </Touchable>
      {shop.lUH2GkSF.map((line) => (
        <Line key={line.FgoodsId} {...line} />
      ))}
    </View>
  );
}

/**
 * The name may shrink but does not grow, so the arrow stays right behind a short name.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, paddingBottom: 6, borderRadius: 12, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingRight: 12 },
  noTick: { width: 44 },
  name: { flexShrink: 1, marginRight: 4 },
});
