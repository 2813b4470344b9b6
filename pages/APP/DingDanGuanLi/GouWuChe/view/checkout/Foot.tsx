import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Words } from '#/framework/components';
import { Foot as PageFoot } from '#/pages/shared/layout/Foot';
import { Price } from '#/pages/shared/goods/Price';
import type { Checkout } from '../../func/Checkout';

/** What will be charged, and the button that charges it. */
export const Foot = ({ bill, pay }: { bill: Checkout['bill']; pay: () => void }) => (
  <PageFoot
    summary={
      <>
        <View style={styles.total}>
          <Words>待支付:</Words>
          <Price money={bill.total} size={24} />
        </View>
        <Price before="已优惠:" money={bill.saved} size={12} color={quietColor} />
      </>
    }
  >
    <MainButton title="立即支付" onPress={pay} />
  </PageFoot>
);

const styles = StyleSheet.create({
  total: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
});
