import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

/** Leads back to the list after a second, even without an answer. If the request fails before that, the member stays. */
export const cancel = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否取消订单?', () => {
    const leaving = setTimeout(() => page.isFocused && page.goBack(), 1000);
    return change('取消订单', order).catch((refusal) => {
      clearTimeout(leaving);
      throw refusal;
    });
  });
