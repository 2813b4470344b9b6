import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, PressArea, TickMark, Words } from '#/framework/components';
import { Card } from '#/pages/shared/Card';
import type { Checkout } from '../../func/Checkout';

interface PayWaysProps {
  checkout: Checkout;
  toggleWallet: () => void;
  toggleOnline: (way: '0' | '1') => void;
}

/** The wallet, an online way, or both together. */
export const PayWays = ({ checkout, toggleWallet, toggleOnline }: PayWaysProps) => (
  <Card title="支付方式">
    <Way
      name="余额支付"
      note={`可用余额:￥${checkout.balance}`}
      icon="wallet-outline"
      color={accentColor}
      isTicked={checkout.fromWallet}
      onPress={toggleWallet}
    />
    <Way
      name="支付宝支付"
      icon="logo-alipay"
      color="#1677FF"
      isTicked={checkout.online === '1'}
      onPress={() => toggleOnline('1')}
    />
    <Way
      name="微信支付"
      icon="logo-wechat"
      color="#07C160"
      isTicked={checkout.online === '0'}
      onPress={() => toggleOnline('0')}
    />
  </Card>
);

interface WayProps {
  name: string;
  note?: string;
  icon: string;
  color: string;
  isTicked: boolean;
  onPress: () => void;
}

const Way = ({ name, note, icon, color, isTicked, onPress }: WayProps) => (
  <PressArea
    accessibilityRole="checkbox"
    accessibilityLabel={name}
    aria-checked={isTicked}
    onPress={onPress}
    style={styles.way}
  >
    <Icon5 type="ii" name={icon} size={24} color={color} />
    <View style={styles.text}>
      <Words>{name}</Words>
      {note && (
        <Words size="small" quiet>
          {note}
        </Words>
      )}
    </View>
    <TickMark isTicked={isTicked} />
  </PressArea>
);

const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  text: { flex: 1, gap: 2 },
});
