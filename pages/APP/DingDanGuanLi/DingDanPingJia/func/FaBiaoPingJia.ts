import type { Row } from '#/framework/data/entity';
import { findPage } from '#/framework/runtime/navigation/cm';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  __didMount_FaBiaoPingJia() {
    const { FNUMBER: ForderNum } = this.getPushCustomData() ?? {};
    if (ForderNum) return this.MbDataSet_dnec1UUI.load({ ForderNum });
    this.setState({ isEmpty: true });
  },

  /** What has been said already can be changed. Else there is a card for each of the goods. */
  afterload_dnec1UUI(_reply, reviews) {
    if (!reviews.length) return addReviews(this);
  },

  /** "提交" */
  async onPress_CjyRO0nm() {
    await this.whileBusy(() => this.MbDataSet_dnec1UUI.save());
    return this.MbPushData_tBDcXnM1.push();
  },

  /** The next page says that it is done; lists that are open show it. */
  aftersave_dnec1UUI({ status }) {
    if (status !== 200) return;
    for (const list of ['WoDePingJia', 'DaiPingJia', 'YiPingJia']) findPage(list)?.callEventFunc('loadPageData');
  },
});

async function addReviews(page: MbComponent) {
  const { FNUMBER } = page.getPushCustomData();
  try {
    const { rows } = (await page.MbDataSet_x81BuHd2.load({ FNUMBER })).dataPack;
    if (rows.length) page.MbDataSet_dnec1UUI.add(rows.map(reviewOf));
    page.setState({ isEmpty: !rows.length });
  } catch {
    // The list offers to try again.
    page.MbListView_reviews.loadError();
  }
}

/** Fields of an order's line that its review keeps under "_JI". */
const kept = [
  'FGUID', 'FNUMBER', 'FgoodsId', 'FgoodsName', 'Fimg', 'Fvideo', 'Fweight', 'Famount', 'Fprice', 'Fmoney', 'Fdiscount',
  'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME',
];

/** A review that says nothing yet, of one line of an order. */
const reviewOf = (line: Row): Row => ({
  FshopId: line.FshopId,
  FgoodsId: line.FgoodsId,
  ForderNum: line.FNUMBER,
  Fmoney_EE: line.Fmoney_Z5,
  Fstate_EE: line.Fstate_Z5,
  FNUMBER_EE: line.FNUMBER_Z5,
  FsubName_JU: line.FsubName_TG,
  ...Object.fromEntries(kept.map((name) => [`${name}_JI`, line[name]])),
});
