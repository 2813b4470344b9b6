import { View } from 'react-native';
import { MbSectionList } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { GoodsRow } from './parts/GoodsRow';

/** 按店铺: rows under headings, of which some can be chosen. */
export default page({
  datasets: { MbDataSet_products: { model: MallGoods, action: 'autoAction' } },

  render: () => (
    <MbSectionList
      id="MbSectionList_products"
      dataset="MbDataSet_products"
      groupField="Fname_KT"
      multiSelect
      selectIconLocation="left"
      item={MarkedRow}
    />
  ),
});

/** Leaves 44 points free on the left, for the mark. */
const MarkedRow = () => (
  <View style={{ paddingLeft: 44, backgroundColor: 'white' }}>
    <GoodsRow />
  </View>
);
