/*
 * Splits the notices into three tabs for all, unread and read, each a page of its own.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

/**
 * Each page name must be that of an existing page.
 */
const tabs = [
  { id: 'MbTabsItem_amniUw96', title: '全部', page: 'TongZhiXiaoXi_QuanBu' },
  { id: 'MbTabsItem_psLMO3kA', title: '未读', page: 'TongZhiXiaoXi_WeiDu' },
  { id: 'MbTabsItem_bTWx8B0K', title: '已读', page: 'TongZhiXiaoXi_YiDu' },
];

/** 通知消息 */
export default page({
  render: () => <TabsPage id="MbTabs_RlGno5XW" title="通知消息" tabs={tabs} />,
});
