import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

/** The member is back in the list at once. It hears again when the server has answered. */
export const receive = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否确认收货?', async () => {
    const receipt = change('确认收货', order);
    page.pushCallback();
    if (await receipt) page.pushDataCallback();
  });
