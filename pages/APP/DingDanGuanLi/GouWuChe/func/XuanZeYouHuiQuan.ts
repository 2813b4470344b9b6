import type { Row } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { callUnit } from '#/pages/shared/server/callUnit';

export default handlers({
  /** The checkout asks for the coupons that fit this order. */
  async loadData(orderNo?: string) {
    if (!orderNo) return;
    this.orderNo = orderNo;
    const { resData } = await callUnit('DingDanGuanLi/GouWuChe/TiJiaoDingDan', 4, { orderNo });
    if (!Array.isArray(resData) || this.isRemoved) return;
    this.setState({ coupons: resData.length ? resData : (this.state.coupons ?? []) });
    this.hostPage!.callEventFunc('initCouponsNum', resData.length, resData);
  },

  /** The general list that a pull would bring knows nothing of this order. */
  onRefresh_coupons() {
    return this.callEventFunc('loadData', this.orderNo);
  },
});

/** "不使用优惠券" */
export const useNone = ({ hostPage }: MbComponent) => hostPage!.callEventFunc('updateOrder');

export function choose({ hostPage }: MbComponent, { Ftype, FreceivNum, SQ_couponsMoney, FInstructions }: Row) {
  const checkout = hostPage!;
  if (Ftype === '折扣券' || Ftype === '代金券') {
    checkout.callEventFunc('updateOrder', FreceivNum, Ftype, SQ_couponsMoney, FInstructions);
  }
  // Points pay a share of what the coupon leaves.
  checkout.JiFenDiKou.callEventFunc('updateMax');
  checkout.JiFenDiKou.callEventFunc('updatePoints', checkout.state.points_all);
}
