import { page } from '#/framework/runtime/page/MbComponent';
import { PostTabs } from './posts/PostTabs';

/** 健康生活 without its categories. */
export default page({ render: () => <PostTabs /> });
