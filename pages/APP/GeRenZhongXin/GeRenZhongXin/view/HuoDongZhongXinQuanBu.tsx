/*
 * Puts the offline and the online activities side by side as tabs, each one a page of its own.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

/**
 * The order here is the order handed to TabsPage, offline first.
 */
const tabs = [
  { id: 'MbTabsItem_iMv4Tv1c', title: '线下', page: 'HuoDongZhongXin_XianXia' },
  { id: 'MbTabsItem_UYW0dXDb', title: '线上', page: 'HuoDongZhongXin_XianShang' },
];

/** 活动中心 */
export default page({
  render: () => <TabsPage id="MbTabs_EaRZMJcU" title="活动中心" tabs={tabs} />,
});
