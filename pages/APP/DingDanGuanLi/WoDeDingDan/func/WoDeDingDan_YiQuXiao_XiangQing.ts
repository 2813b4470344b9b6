/*
 * Deletes a closed order from its own page once the member has agreed, and leads back when the
 * lists have loaded anew. A failed change throws before the step back, so the member stays.
 */
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { change } from './orderActions';
import type { WholeOrder } from './orders';

export const remove = (page: MbComponent, order: WholeOrder) =>
  askFirst('是否删除订单?', async () => {
    await page.whileBusy(() => change('删除订单', order));
    page.goBack();
  });
