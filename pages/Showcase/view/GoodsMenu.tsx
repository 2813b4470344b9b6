/*
 * Lists goods that two controls narrow: tags made from category rows, and a fixed menu of states.
 * Both hand their conditions to MbDataSet_products.
 */
import { MbMenuListView, MbTagsFilter } from '#/framework/components/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { MallGoods, TopCategories } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { GoodsRow } from './parts/GoodsRow';

/**
 * Carries a value from the chosen row into the query: a category whose Fid is 7 gives
 * cdion_category 7.
 */
const ofCategory = [{ source: 'Fid', target: 'cdion_category' }];
const ofState = [{ source: 'Fstate', target: 'Fstate' }];
/**
 * The first entry has no Fstate, so it brings no value to filter by.
 */
const states = [{ title: '全部' }, { title: '上架', Fstate: '已上架' }, { title: '下架', Fstate: '已下架' }];

/** 筛选: a list that is narrowed by the rows of another data set, and by a menu. */
export default page({
  datasets: {
    MbDataSet_category: { model: TopCategories, action: 'autoAction' },
    MbDataSet_products: { model: MallGoods, action: 'autoAction' },
  },

  render: () => (
    <>
      <MbTagsFilter
        id="MbTagsFilter_category"
        dataset="MbDataSet_category"
        showField="Fname"
        target="MbDataSet_products"
        queryCdions={ofCategory}
      />
      <MbMenuListView
        id="MbMenuListView_products"
        dataset="MbDataSet_products"
        leftMenuDataSource={states}
        queryCdions={ofState}
        item={GoodsRow}
      />
    </>
  ),
});
