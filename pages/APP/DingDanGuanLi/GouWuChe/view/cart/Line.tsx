/*
 * Draws one line of goods in the cart and passes what the member does with it on to the functions
 * of the page. It keeps no state: tick, amount and name come in as props, and tickLine, setUnits,
 * remove and openGoods get the page together with the whole line. What hindrance returns decides
 * which of two layouts is drawn.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, Tick, Touchable, Words } from '#/framework/components';
import { useLook } from '#/framework/runtime/layout/look';
import { usePage } from '#/framework/runtime/page/holder';
import { Stepper } from '#/pages/shared/cart/Stepper';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';
import { hindrance, priceOf, type CartLine } from '../../func/cartLines';
import { openGoods, remove, setUnits, tickLine, type CartPage } from '../../func/GouWuChe';

/**
 * Goods in the cart. Those that cannot be bought now say why, and can only be looked at or taken out. A line takes its
 * values one by one: as long as they stay it is not drawn anew, though the server has told them again.
 */
export const Line = memo(function Line(line: CartLine) {
  // memo compares the props one by one and shallowly, so a prop that is an object built anew on
  // each load would make the line draw each time.
  useLook();
  const page = usePage<CartPage>();
  const { Fname_D1, Fimg_D1, Famount, Fcheck } = line;
  // A truthy veil puts an empty box in place of the tick, greys the name, and leaves out price and
  // stepper. Pressing the line and removing it work in both cases.
  const veil = hindrance(line);
  return (
    <Touchable accessibilityLabel={Fname_D1} onPress={() => openGoods(page, line)} style={styles.line}>
      {veil ? (
        <View style={styles.noTick} />
      ) : (
        <Tick
          label={`选择${Fname_D1}`}
          isTicked={!!Fcheck}
          onChange={(isTicked) => tickLine(page, line, isTicked)}
        />
      )}
      <GoodsPicture picture={Fimg_D1} veil={veil} style={styles.picture} />
      <View style={styles.text}>
        <View style={styles.row}>
          <Words numberOfLines={2} quiet={!!veil} style={styles.name}>
            {Fname_D1}
          </Words>
          <PressArea
            accessibilityLabel={`移除${Fname_D1}`}
            onPress={() => remove(page, line, '确认要将该商品从购物车中移除?')}
            style={styles.remove}
          >
            <Icon5 type="iconfont_dreva" name="icon-shanchu" size={17} color={quietColor} />
          </PressArea>
        </View>
        {!veil && (
          <View style={styles.row}>
            <Price money={priceOf(line)} style={styles.price} />
            <Stepper amount={Famount} onChange={(units) => setUnits(page, line, units)} />
          </View>
        )}
      </View>
    </Touchable>
  );
});

/**
 * noTick keeps 44 free where the tick would stand, so the picture does not slide to the left edge.
 * The remove area is 44 by 44 around an icon of 17, to be easy to hit.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  noTick: { width: 44 },
  picture: { width: '20%', borderRadius: 6 },
  text: { flex: 1, marginLeft: 10 },
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  price: { flex: 1 },
});
