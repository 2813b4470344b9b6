/*
 * Shows three lists of orders under tabs: all, still to review, and reviewed.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

/**
 * Each `page` names a view of this folder.
 */
const tabs = [
  { id: 'MbTabsItem_NjvUnoHn', title: '全部', page: 'WoDePingJia' },
  { id: 'MbTabsItem_bGRZuTcC', title: '待评价', page: 'DaiPingJia' },
  { id: 'MbTabsItem_vwolZ6F5', title: '已评价', page: 'YiPingJia' },
];

/** 我的评价 */
export default page({
  render: () => <TabsPage id="MbTabs_lYySHLcH" title="我的评价" tabs={tabs} />,
});
