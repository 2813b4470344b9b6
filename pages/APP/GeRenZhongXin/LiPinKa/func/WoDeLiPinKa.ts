import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { refreshMember } from '#/pages/shared/member/member';

export default handlers({
  /** The total stands above the cards. */
  afterload_SakWZCSS() {
    this.forceUpdate();
  },

  /** The page says it in its own words. */
  aftersave_CaRI06RC() {},

  onRefresh_IZD4k6Af() {
    return refresh(this);
  },

  /** "待领取" */
  onPress_S4HsSNW5({ data }) {
    askFirst('是否领取？', () => this.whileBusy(() => receive(this, data)));
  },
});

const refresh = ({ MbDataSet_CaRI06RC: cards, MbDataSet_SakWZCSS: total }: MbComponent) => Promise.all([cards.load(), total.load()]);

async function receive(page: MbComponent, card: { Fstate?: string }) {
  const { MbDataSet_CaRI06RC: cards } = page;
  card.Fstate = '3';
  try {
    await cards.save();
  } catch {
    // The message bar has told why. The card still waits.
    return cards.reset();
  }
  MessageManager.show('领取成功', 'success');
  refreshMember();
  await refresh(page);
}
