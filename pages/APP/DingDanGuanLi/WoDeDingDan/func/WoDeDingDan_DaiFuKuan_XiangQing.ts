import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

/** Leads back to the list with the answer, or after a second without one. If the request fails before that, the member stays. */
export const cancel = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否取消订单?', () => {
    const leave = () => page.isFocused && page.goBack();
    const leaving = setTimeout(leave, 1000);
    return change('取消订单', order, leave).finally(() => clearTimeout(leaving));
  });
