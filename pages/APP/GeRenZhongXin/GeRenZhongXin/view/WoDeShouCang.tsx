/*
 * Shows the member's favourites under two tabs, one page for goods and the other for shops.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

const tabs = [
  { id: 'MbTabsItem_NGrZaJcI', title: '商品', page: 'WoDeShouCangShangPin' },
  { id: 'MbTabsItem_j5CVdbl6', title: '店铺', page: 'WoDeShouCangZhuanTi' },
];

/** 我的收藏 */
export default page({
  render: () => <TabsPage id="MbTabs_tSHWhAPk" title="我的收藏" tabs={tabs} />,
});
