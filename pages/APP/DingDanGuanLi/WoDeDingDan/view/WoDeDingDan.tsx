/*
 * Shows my orders as five tabs, each a page of its own with its own data set. The tabs divide the
 * orders by state, except the first, which mixes them.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

const tabs = [
  { id: 'MbTabsItem_NjvUnoHn', title: '全部', page: 'WoDeDingDan_QuanBu' },
  { id: 'MbTabsItem_bGRZuTcC', title: '待付款', page: 'WoDeDingDan_DaiFuKuan' },
  { id: 'MbTabsItem_uB5V3RpQ', title: '收发货', page: 'WoDeDingDan_DaiShouHuo' },
  { id: 'MbTabsItem_b4gjwDtZ', title: '已完成', page: 'WoDeDingDan_YiWanCheng' },
  { id: 'MbTabsItem_vwolZ6F5', title: '已取消', page: 'WoDeDingDan_YiQuXiao' },
];

/** 我的订单 */
export default page({
  render: () => <TabsPage id="MbTabs_lYySHLcH" title="我的订单" tabs={tabs} />,
});
