/*
 * Each load of this list also reloads its count, `MbDataSet_XAOswAoA`.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import { count } from './WoDeYouHuiJuan';

export default handlers({
  afterload_KJJ3JdKv: () => count('MbDataSet_XAOswAoA'),
});
