import { MbListView, type MbListViewItem, MbOrderBar, MbSearchBar, SwipeRow, Touchable } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import handlers, { takeAway } from '../func/GoodsList';
import { GoodsRow } from './parts/GoodsRow';

/** 全部: a list that is searched, sorted, refreshed by a pull and longer than a page. */
export default page({
  handlers,
  datasets: { MbDataSet_products: { model: MallGoods, action: 'autoAction', pageSize: 15 } },

  render: () => (
    <>
      <MbSearchBar id="MbSearchBar_findName" dataset="MbDataSet_products" fields={['Fname', 'FsubName']} />
      <MbOrderBar dataset="MbDataSet_products" columns={columns} />
      <MbListView
        id="MbListView_products"
        dataset="MbDataSet_products"
        refreshable
        pagination
        waitingSpinnerText="更多商品"
        allLoadedText="—以上是全部商品—"
        keyboardDismissMode="on-drag"
        showSeparatorLine
        item={SwipedRow}
      />
    </>
  ),
});

/** The row that is pressed lies within the one that is swiped. */
const SwipedRow = (_goods: unknown, cell: MbListViewItem) => (
  <SwipeRow items={[{ title: '移除', onPress: () => takeAway(cell) }]}>
    <Touchable id="Touchable_openItem">
      <GoodsRow />
    </Touchable>
  </SwipeRow>
);

const columns = [{ label: '综合', field: 'Fsort' }, { label: '价格', field: 'Fmoney' }, { label: '库存', field: 'Famount' }];
