/*
 * Lists notices for the second tab of 通知消息. It declares its own dataset and push, so changes to
 * the first tab's keys don't reach it.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Notices } from '../dataset/TongZhiXiaoXi';
import { NoticeInList } from './notices/NoticeInList';

/** 通知消息：未读 */
export default page({
  datasets: { MbDataSet_E5i1vp3f: { model: Notices, action: 'autoAction' } },
  pushes: { MbPushData_povxd39x: { page: 'TongZhiXiaoXi_XiangQing' } },
  render: () => <MbListView dataset="MbDataSet_E5i1vp3f" push="MbPushData_povxd39x" refreshable pagination item={NoticeInList} />,
});
