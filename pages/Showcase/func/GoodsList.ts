/*
 * Shows the name of a pressed row as a message, and takes a row out of the products of its own
 * page.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  onPress_openItem({ data }: MbListViewItem) {
    MessageManager.show(data.Fname);
  },
});

/** "移除" */
export const takeAway = ({ page, model }: MbListViewItem) => page.MbDataSet_products.remove(model);
