/*
 * Fills the foot of the checkout page with the amount due, what was saved, and the pay button. The
 * large figure is checkout.total, a different field from the checkout.bill.total that Bill shows.
 * The button calls settle on the checkout itself, so its this is kept.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Words } from '#/framework/components';
import { Price } from '#/pages/shared/goods/Price';
import { Foot as PageFoot } from '#/pages/shared/layout/Foot';
import type { Checkout } from '../../func/Checkout';

/** What will be charged, and the button that charges it. */
export const Foot = ({ checkout }: { checkout: Checkout }) => (
  <PageFoot
    summary={
      <>
        <View style={styles.total}>
          <Words>待支付:</Words>
          <Price money={checkout.total} size={24} />
        </View>
        <Price before="已优惠:" money={checkout.bill.saved} size={12} color={quietColor} />
      </>
    }
  >
    <MainButton title="立即支付" onPress={() => checkout.settle()} />
  </PageFoot>
);

/**
 * A long amount wraps below its label instead of being cut.
 */
const styles = StyleSheet.create({
  total: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
});
