import { page } from '#/framework/runtime/page/MbComponent';
import ShangPinXiangQing from './ShangPinXiangQing';

/** The same under its second name. */
export default page({ ...ShangPinXiangQing.declaration });
