import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, Words } from '#/framework/components';
import type { Row } from '#/framework/data/entity';
import { AddressLines } from '#/pages/shared/address/AddressLines';

interface AddressCardProps {
  address?: Row;
  /** The address book is still on its way: nobody can say yet whether there is an address. */
  isAwaited?: boolean;
  onPress: () => void;
}

/** The card with the address that the goods go to. */
export const AddressCard = ({ address, isAwaited, onPress }: AddressCardProps) => (
  <PressArea disabled={isAwaited && !address} onPress={onPress} style={styles.card}>
    <View role="img" accessibilityLabel="收货地址">
      <Icon5 type="ii" name="location-outline" size={22} />
    </View>
    {address ? <AddressLines address={address} /> : <Words style={styles.none}>{!isAwaited && '当前暂无地址，请添加地址'}</Words>}
    <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={14} color={quietColor} />
  </PressArea>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    padding: 16,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  none: { flex: 1 },
});
