import { StyleSheet, Text, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { Price } from '#/pages/shared/Price';
import type { Checkout } from '../../func/Checkout';

/** What will be charged, and the button that charges it. */
export const Foot = ({ bill, pay }: { bill: Checkout['bill']; pay: () => void }) => (
  <View style={styles.foot}>
    <View style={styles.text}>
      <View style={styles.line}>
        <Text style={styles.word}>待支付:</Text>
        <Price money={bill.total} size={24} />
      </View>
      <Price before="已优惠:" money={bill.saved} size={12} decimalSize={12} color="#999" />
    </View>
    <MainButton title="立即支付" onPress={pay} style={styles.pay} />
  </View>
);

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#e6e6e6',
    backgroundColor: 'white',
  },
  text: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  word: { color: '#222', fontSize: 14 },
  pay: { height: 44, minWidth: 128, borderRadius: 22 },
});
