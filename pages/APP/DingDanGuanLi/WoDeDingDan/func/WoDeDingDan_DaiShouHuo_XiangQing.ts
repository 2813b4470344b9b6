import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

/** Leads back to the list at once, without waiting for the answer. */
export const receive = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否确认收货?', () => {
    page.goBack();
    return change('确认收货', order);
  });
