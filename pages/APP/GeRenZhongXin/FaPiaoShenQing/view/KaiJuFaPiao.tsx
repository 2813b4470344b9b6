import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

const tabs = [
  { id: 'MbTabsItem_ftOu6Nkt', title: '可开票', page: 'FaPiaoLieBiao' },
  { id: 'MbTabsItem_TThYlYug', title: '已完成', page: 'YiWanCheng' },
];

/** 开具发票: what can still be invoiced, and the invoices. */
export default page({
  render: () => <TabsPage id="MbTabs_ta4CS3bX" title="开具发票" tabs={tabs} />,
});
