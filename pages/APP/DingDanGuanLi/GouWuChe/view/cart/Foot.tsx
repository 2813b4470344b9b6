/*
 * Draws the bar below the cart from what the page passes in, and reports presses back without
 * changing anything itself. The tick for all goods is derived from the lines that can be bought:
 * sold-out goods do not hold it back, and with nothing to buy it stays empty.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Tick } from '#/framework/components';
import { Price } from '#/pages/shared/goods/Price';
import { Foot as PageFoot } from '#/pages/shared/layout/Foot';
import { areTicked, type CartShop, type CartTotal } from '../../func/cartLines';

interface FootProps {
  shops: CartShop[];
  total: CartTotal;
  tickAll: (isTicked: boolean) => void;
  settle: () => void;
}

/** The sum of what is ticked, and the button that settles it. */
export const Foot = ({ shops, total, tickAll, settle }: FootProps) => (
  <PageFoot
    summary={
      <View style={styles.summary}>
        <Tick text="全选" isTicked={areTicked(shops)} onChange={tickAll} />
        <Price money={total.money} size={24} />
      </View>
    }
  >
    <MainButton title={total.units ? `结算（${total.units}）` : '结算'} onPress={settle} />
  </PageFoot>
);

/**
 * Wrapping lets a long price move below the tick on narrow screens.
 */
const styles = StyleSheet.create({
  summary: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: 12 },
});
