/*
 * Loads the goods that the opener has named and keeps the outcome in the page's state: `goods` for
 * the row, `hasFailed` for a load that went wrong.
 */
import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  __didMount_XiangSiShangPin() {
    return loadGoods(this);
  },

  afterload_uyipg6bl(_reply, [goods]) {
    // An answer without rows gives null, the same as an opener that named no goods.
    this.setState({ goods: goods ?? null });
  },

  loaderror_uyipg6bl() {
    this.setState({ hasFailed: true });
  },

  onPress_H2jnCR1a() {
    const { Fid: FgoodsId, FshopId } = this.state.goods;
    return this.MbPushData_Rd39Ghtu.push({ FgoodsId, FshopId });
  },
});

/** Those that the opener has named. */
export function loadGoods(page: MbComponent) {
  const { FgoodsId, FshopId } = page.getPushCustomData() ?? {};
  // Cleared before each attempt, or a retry would still count as failed.
  page.setState({ hasFailed: false });
  if (!FgoodsId) return page.setState({ goods: null });
  return page.MbDataSet_uyipg6bl.load(Where.of({ Fid: FgoodsId, FshopId }));
}
