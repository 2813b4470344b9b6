/*
 * Handles the pull to refresh and the claiming of a card on the page of received gift cards. A
 * press asks first, and only consent starts receive, which marks the row, saves its dataset and
 * then tells followers of 'wallet' that something has changed.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { save } from '#/pages/shared/server/save';
import type { ReceivedGiftCards } from '../dataset/WoDeLiPinKa';

type Received = RowOf<typeof ReceivedGiftCards>;

export default handlers({
  /** A pull loads the total above the cards as well. */
  onRefresh_IZD4k6Af() {
    return Promise.all(this.datasets.map((dataSet) => dataSet.reload()));
  },

  /** "待领取" */
  onPress_S4HsSNW5({ data }: MbListViewItem<Received>) {
    askFirst('是否领取？', () => receive(this, data));
  },
});

async function receive(page: MbComponent, card: Received) {
  const { MbDataSet_CaRI06RC: cards } = page;
  // The row itself is changed before the save, so a save that fails must be followed by the reset
  // below, or the list would go on holding '3' for a card that was not claimed.
  card.Fstate = '3';
  try {
    await save(page, cards);
  } catch {
    // The message bar has told why. The card still waits.
    return cards.reset();
  }
  MessageManager.show('领取成功', 'success');
  changed('wallet');
}
