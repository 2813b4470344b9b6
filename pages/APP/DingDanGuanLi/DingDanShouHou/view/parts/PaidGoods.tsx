import { StyleSheet, View } from 'react-native';
import { inkColor } from '#/app/colors';
import { Words } from '#/framework/components';
import type { Row } from '#/framework/data/entity';
import { Price } from '#/pages/shared/goods/Price';
import { piecesOf, priced } from '../../func/priced';
import { Goods } from './Goods';

/** The goods of an order at what they have cost, and what was paid for all of them. */
export const PaidGoods = ({ lines, paid }: { lines: Row[]; paid: number }) => (
  <Goods lines={priced(lines)}>
    <View style={styles.sum}>
      <Words size="small" quiet>{`共${piecesOf(lines)}件`}</Words>
      <Price before="实付款" smallColor={inkColor} money={paid} />
    </View>
  </Goods>
);

const styles = StyleSheet.create({
  sum: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'flex-end', columnGap: 12, marginTop: 4 },
});
