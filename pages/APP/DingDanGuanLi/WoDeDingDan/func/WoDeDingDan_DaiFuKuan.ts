/*
 * The handlers of the list of unpaid orders: the shared ones, with one replaced.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import orderList, { hearOfChange } from './orderList';

export default handlers({
  ...orderList,

  // Stands after the spread, and so wins over the shared handler of this name.
  callback_PySkivWR() {
    hearOfChange(this);
  },
});
