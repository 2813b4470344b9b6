/*
 * Draws the tabs of posts with their categories, which load into a data set that PostTabs gets by
 * name.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { PostCategories } from '../dataset/JianKangShengHuo_LieBiao';
import { PostTabs } from './posts/PostTabs';

/** 健康生活: a tab of the app. */
export default page({
  datasets: { MbDataSet_pZ5C8nEf: { model: PostCategories, action: 'autoAction' } },
  render: () => <PostTabs categories="MbDataSet_pZ5C8nEf" />,
});
