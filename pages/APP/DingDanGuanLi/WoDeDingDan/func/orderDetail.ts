import { t } from '#/framework/core/i18n';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** What the pages of one order have in common. Each has one data set, and is told the order's number. */
export default handlers({
  __didMount_WoDeDingDan_XiangQing() {
    return loadOrder(this);
  },
});

/** An order that is there stays while it comes anew. */
export async function loadOrder(page: MbComponent) {
  const { FNUMBER } = page.getPushCustomData() ?? {};
  page.setState({ failure: undefined });
  try {
    const rows = FNUMBER ? (await page.datasets[0].load({ FNUMBER })).dataPack.rows : [];
    page.setState(rows[0] ? { order: rows[0] } : { failure: '订单不存在或已删除' });
  } catch {
    page.setState({ failure: t('Page_dataQueryError') });
  }
}
