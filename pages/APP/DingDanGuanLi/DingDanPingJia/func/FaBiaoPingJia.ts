import type { Row } from '#/framework/data/entity';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { save } from '#/pages/shared/server/save';

export type Reviewing = PageWith<{ told: ToldOrder }>;

export default handlers<Reviewing>({
  /** Reviews that are there already can be changed. Without any, the order's lines load, and each gets an empty review. */
  afterload_dnec1UUI(_reply, reviews: Row[]) {
    if (!reviews.length) return this.MbDataSet_x81BuHd2.load({ FNUMBER: this.getPushCustomData()?.FNUMBER });
  },

  afterload_x81BuHd2(_reply, lines: Row[]) {
    if (lines.length) this.MbDataSet_dnec1UUI.add(lines.map(reviewOf));
  },

  /** Has the list of reviews offer to try again when the order's lines could not be loaded. */
  loaderror_x81BuHd2() {
    this.MbListView_reviews.loadError();
  },

  /** "提交" */
  async onPress_CjyRO0nm() {
    await save(this, this.MbDataSet_dnec1UUI);
    changed('orders');
    return this.MbPushData_tBDcXnM1.push();
  },
});

/** Fields of an order's line that its review keeps under "_JI". */
const kept = [
  'FGUID', 'FNUMBER', 'FgoodsId', 'FgoodsName', 'Fimg', 'Fvideo', 'Fweight', 'Famount', 'Fprice', 'Fmoney', 'Fdiscount',
  'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME',
];

/** An empty review of one line of an order. */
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
