import { page } from '#/framework/runtime/page/MbComponent';

/** 统一登录: kept for its route. */
export default page({});
