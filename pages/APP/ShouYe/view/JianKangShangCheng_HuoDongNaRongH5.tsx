import { page } from '#/framework/runtime/page/MbComponent';

/** Stands in for 活动内容 where the mini program has a page of its own. */
export default page({});
