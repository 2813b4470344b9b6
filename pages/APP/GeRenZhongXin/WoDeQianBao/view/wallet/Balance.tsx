import { StyleSheet, View } from 'react-native';
import { priceColor, quietColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, PressArea, Words } from '#/framework/components';
import { balanceText, Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import type { Confirmed } from '#/pages/shared/server/Confirmed';

interface BalanceProps {
  money?: number | null;
  /** Whether the amount is masked. */
  mask: Confirmed<boolean>;
}

/** The balance of the wallet. The member can mask it, so that nobody reads it over his shoulder. */
export const Balance = ({ money, mask }: BalanceProps) => (
  <Card>
    <View style={styles.label}>
      <Words quiet>余额(元)</Words>
      <PressArea
        accessibilityLabel={mask.shown ? '显示余额' : '隐藏余额'}
        onPress={() => mask.set(!mask.shown)}
        style={styles.eye}
      >
        <Icon5
          type="iconfont_dreva"
          name={mask.shown ? 'icon-eyeoffyanjingguanbi' : 'icon-yanjing'}
          size={20}
          color={quietColor}
        />
      </PressArea>
    </View>
    <View style={styles.amount}>
      {mask.shown ? (
        <Words size={28} color={priceColor} strong>
          ******
        </Words>
      ) : (
        <Price bare money={balanceText(money)} size={40} />
      )}
    </View>
    <MainButton title="充值" push="MbPushData_OHWuNAgJ" />
  </Card>
);

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: -8 },
  // With the negative margin the eye takes up no room: the words stay in the middle.
  eye: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -44 },
  amount: { minHeight: 52, alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
});
