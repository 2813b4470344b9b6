/*
 * Shows goods in a grid, with GoodsCell drawing each one. The tabs of the Lists page open it with
 * a category in its props, one tab for each category row.
 */
import { StyleSheet, View } from 'react-native';
import { MbGridView, MbImage, MbText } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import handlers, { type GoodsGrid } from '../func/GoodsGrid';

/** The goods of one category, side by side. */
export default page<GoodsGrid>({
  handlers,
  datasets: { MbDataSet_products: { model: MallGoods } },

  render: () => (
    <MbGridView id="MbGridView_products" dataset="MbDataSet_products" item={GoodsCell} />
  ),
});

/**
 * Names fields but no data set, so it has to be drawn inside a row of the grid.
 */
const GoodsCell = () => (
  <View style={styles.cell}>
    <MbImage id="MbImage_thePhoto" field="Fimg" style={styles.photo} />
    <MbText id="MbText_itsNames" field="Fname" numberOfLines={2} size="normal" style={styles.name} />
  </View>
);

/**
 * Margins don't collapse here, so two neighbours stand 12 apart.
 */
const styles = StyleSheet.create({
  cell: { margin: 6, padding: 8, gap: 8, borderRadius: 12, backgroundColor: 'white' },
  photo: { width: '100%', aspectRatio: 1, borderRadius: 8 },
  name: { textAlign: 'center' },
});
