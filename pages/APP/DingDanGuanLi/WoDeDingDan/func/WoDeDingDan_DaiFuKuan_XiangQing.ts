import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

/** The member is back in the list a second later, with or without an answer. Only who is refused stays, and sees why. */
export const cancel = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否取消订单?', () => {
    const leaving = setTimeout(() => page.isFocused && page.goBack(), 1000);
    return change('取消订单', order).catch((refusal) => {
      clearTimeout(leaving);
      throw refusal;
    });
  });
