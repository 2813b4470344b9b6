/*
 * Each load of this list also reloads its count, `MbDataSet_OBhFkYfJ`.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import { count } from './WoDeYouHuiJuan';

export default handlers({
  afterload_jye1qhUt: () => count('MbDataSet_OBhFkYfJ'),
});
