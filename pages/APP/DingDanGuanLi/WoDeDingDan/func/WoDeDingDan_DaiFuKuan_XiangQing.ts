import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

/** Leads back to the list after a second, with or without an answer. If the request fails before that, the member stays. */
export const cancel = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否取消订单?', () => {
    const leaving = setTimeout(() => page.isFocused && page.goBack(), 1000);
    return change('取消订单', order).catch((failure) => {
      clearTimeout(leaving);
      throw failure;
    });
  });
