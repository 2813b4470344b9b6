import { page } from '#/framework/runtime/page/MbComponent';
import GoodsByCategory from './ErJiFenLeiLieBiaoZuJian';

/** The page `ErJiFenLeiLieBiaoZuJian` under its second name. */
export default page({ ...GoodsByCategory.declaration });
