/*
 * Each load of this list also reloads its count, `MbDataSet_Sx7PthIm`.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import { count } from './WoDeYouHuiJuan';

export default handlers({
  afterload_gK5N4yML: () => count('MbDataSet_Sx7PthIm'),
});
