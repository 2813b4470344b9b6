/*
 * Shows the online activities under a title bar. OnlineActivities does the drawing and gets the
 * dataset and the push by name, so both strings must match the keys declared on the page.
 */
import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Activities } from '../dataset/HuoDongZhongXin';
import { OnlineActivities } from './activities/OnlineActivities';

/** 活动中心 with the online activities alone. No page opens it. */
export default page({
  datasets: { MbDataSet_vingeRv1: { model: Activities, action: 'autoAction' } },
  pushes: { MbPushData_r6ib4hdB: open('JianKangShangCheng_HuoDongNaRong', { unit: 'n7jenBgr' }) },

  // The bar is drawn here because OnlineActivities is also used as a tab's content, without a bar.
  render: () => (
    <>
      <MbNavigationBar title="活动中心" />
      <OnlineActivities dataset="MbDataSet_vingeRv1" push="MbPushData_r6ib4hdB" />
    </>
  ),
});
