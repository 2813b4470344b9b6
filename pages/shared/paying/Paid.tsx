import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';

interface PaidProps {
  /** In yuan, as it shall be read. */
  money: string;
  /** The ways on: a `SideButton` and a `MainButton`. */
  children: ReactNode;
}

/** The good end of a payment. */
export const Paid = ({ money, children }: PaidProps) => (
  <View style={styles.content}>
    <View style={styles.picture}>
      <Picture source={require('#/app/resource/zccg.png')} resizeMode="contain" />
    </View>
    <Words size="large" strong style={styles.heading}>
      支付成功
    </Words>
    <Words quiet style={styles.amount}>
      你已成功支付￥{money}元
    </Words>
    <View style={styles.buttons}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  picture: { width: 207, height: 150, marginTop: 32 },
  heading: { marginTop: 16 },
  amount: { marginTop: 8, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16, alignSelf: 'stretch', marginTop: 32, paddingHorizontal: 24 },
});
