/*
 * Lists notices for the third tab from a model of its own, ZeqFv0M7. Unlike the other two tabs,
 * its list has no push.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { ZeqFv0M7 } from '../dataset/TongZhiXiaoXi';
import { NoticeInList } from './notices/NoticeInList';

/** 通知消息：已读 */
export default page({
  look: { pageBackgroundColor: '#f5f5f7' },
  datasets: { MbDataSet_dITZT1Hy: { model: ZeqFv0M7, action: 'autoAction' } },
  render: () => <MbListView dataset="MbDataSet_dITZT1Hy" refreshable pagination item={NoticeInList} />,
});
