import { t } from '#/framework/core/i18n';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  __didMount_WuLiuXiangQing() {
    return loadParcels(this);
  },

  afterload_T6ZAA2tq(_reply, events) {
    this.setState({ events });
  },
});

/** The order, its goods and its parcels, and where the first of them has been. */
export async function loadParcels(page: MbComponent) {
  const { FDDH: FNUMBER } = page.getPushCustomData() ?? {};
  if (!FNUMBER) return page.setState({ failure: '订单不存在或已删除' });
  page.setState({ failure: undefined });
  try {
    const replies = await Promise.all([
      page.MbDataSet_AdpAsyiR.load({ FNUMBER }),
      page.MbDataSet_I4dvGGlO.load({ FNUMBER }),
      page.MbDataSet_YDkkA6r3.load({ UP_FNUMBER: FNUMBER }),
    ]);
    const [[order], goods, parcels] = replies.map(({ dataPack }) => dataPack.rows);
    page.setState({ order, goods, parcels, failure: order ? undefined : '订单不存在或已删除' });
    if (parcels.length) await follow(page, parcels[0].FEXPRESSNUMBER);
  } catch {
    page.setState({ failure: t('Page_dataQueryError') });
  }
}

/** Shows where that parcel has been. Of several asked for, the last one counts. */
export function follow(page: MbComponent, Fnumber: string) {
  page.setState({ followed: Fnumber });
  return page.MbDataSet_T6ZAA2tq.load({ Fnumber });
}

/** After a pull: the parcel has moved on, or there is a first one. */
export async function refresh(page: MbComponent, endRefresh: () => void) {
  const { followed } = page.state;
  await (followed ? follow(page, followed) : loadParcels(page)).catch(() => {});
  endRefresh();
}
