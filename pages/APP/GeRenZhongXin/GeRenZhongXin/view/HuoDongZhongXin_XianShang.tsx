/*
 * Lists the online activities as one of the tabs of 活动中心, so it draws no title bar itself.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Activities } from '../dataset/HuoDongZhongXin';
import { OnlineActivities } from './activities/OnlineActivities';

/** 活动中心：线上 */
export default page({
  datasets: { MbDataSet_jBINCFO3: { model: Activities, action: 'autoAction' } },
  pushes: { MbPushData_aBT8HARe: open('JianKangShangCheng_HuoDongNaRong', { unit: 'n7jenBgr' }) },
  // Both names must match the keys declared just above.
  render: () => <OnlineActivities dataset="MbDataSet_jBINCFO3" push="MbPushData_aBT8HARe" />,
});
