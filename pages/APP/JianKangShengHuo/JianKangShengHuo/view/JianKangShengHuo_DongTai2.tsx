import { page } from '#/framework/runtime/page/MbComponent';
import { rfVZK0SC } from '../dataset/JianKangShengHuo_LieBiao';
import { PostTabs } from './posts/PostTabs';

/** 健康生活: a tab of the app. */
export default page({
  datasets: { MbDataSet_pZ5C8nEf: { model: rfVZK0SC, action: 'autoAction' } },
  render: () => <PostTabs categories="MbDataSet_pZ5C8nEf" />,
});
