import { page } from '#/framework/runtime/page/MbComponent';
import { TabsPage } from '#/pages/shared/layout/TabsPage';

const tabs = [
  { id: 'MbTabsItem_YSY4X1eb', title: '全部' },
  { id: 'MbTabsItem_X3rM8Xec', title: '未付款', props: { state: '1' } },
  { id: 'MbTabsItem_SMpQWFHI', title: '未发货', props: { state: '2' } },
  { id: 'MbTabsItem_GdmocEJS', title: '售后', props: { state: '6' } },
  { id: 'MbTabsItem_b9su7jFR', title: '完成', props: { state: '4' } },
].map((tab) => ({ ...tab, page: 'DianPuDingDan_QuanBu' }));

/** 店铺订单. Opened with a shop, `Fshopip`, and two days, `startTime` and `endTime`, it shows that shop's orders of those days. */
export default page({
  render: () => <TabsPage id="MbTabs_kh7Qee57" title="店铺订单" tabs={tabs} />,
});
