import { page } from '#/framework/runtime/page/MbComponent';
import GoodsByCategory from './ErJiFenLeiLieBiaoZuJian';

/** The same under its second name. */
export default page({ ...GoodsByCategory.declaration });
