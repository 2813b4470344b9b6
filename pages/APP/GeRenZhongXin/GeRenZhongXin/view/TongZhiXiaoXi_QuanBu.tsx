/*
 * Lists the notices as the first tab of 通知消息, with no title bar of its own. The list's push leads
 * to TongZhiXiaoXi_XiangQing.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Notices } from '../dataset/TongZhiXiaoXi';
import { NoticeInList } from './notices/NoticeInList';

/** 通知消息：全部 */
export default page({
  datasets: { MbDataSet_nE58RE7e: { model: Notices, action: 'autoAction' } },
  pushes: { MbPushData_detail: { page: 'TongZhiXiaoXi_XiangQing' } },
  render: () => <MbListView dataset="MbDataSet_nE58RE7e" push="MbPushData_detail" refreshable pagination item={NoticeInList} />,
});
