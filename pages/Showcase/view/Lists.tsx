import { MbNavigationBar, MbPagerView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { TopCategories } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';

const tabs = [
  { id: 'MbTabsItem_allGoods', title: '全部', page: 'GoodsList' },
  { id: 'MbTabsItem_byVendor', title: '按店铺', page: 'GoodsGroups' },
  { id: 'MbTabsItem_withMenu', title: '筛选', page: 'GoodsMenu' },
];

/** A tab for each category. */
const categoryTab = ({ Fid, Fname }: Record<string, any>) => ({
  id: `MbTabsItem_${Fid}`,
  title: Fname,
  page: 'GoodsGrid',
  props: { category: Fid },
});

/** 列表: lists of one data set each, under tabs that partly come from rows, too. */
export default page({
  datasets: { MbDataSet_category: { model: TopCategories, action: 'autoAction' } },

  render: () => (
    <>
      <MbNavigationBar id="MbNavigationBar_titleBar" title="列表" />
      <MbPagerView id="MbPagerView_goodTabs" dataset="MbDataSet_category" tabs={tabs} rowTab={categoryTab} tabStyle={{ minWidth: 80 }} />
    </>
  ),
});
