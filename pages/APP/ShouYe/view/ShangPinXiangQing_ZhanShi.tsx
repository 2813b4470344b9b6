import { page } from '#/framework/runtime/page/MbComponent';
import ShangPinXiangQing from './ShangPinXiangQing';

/** The page `ShangPinXiangQing` under its second name. */
export default page({ ...ShangPinXiangQing.declaration });
