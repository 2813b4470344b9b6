/*
 * Lists the coupons still to be used, below a field for redeeming a code. The dataset loads them
 * ten to a page, and NoCoupons takes the list's place when there are none. RedeemCode stands
 * outside the list, so it stays when the list is empty.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard, type ClaimedCoupon } from '#/pages/shared/coupons/CouponCard';
import { NoCoupons } from '#/pages/shared/coupons/NoCoupons';
import { showHome } from '#/pages/shared/layout/goHome';
import { UnusedCoupons } from '../dataset/YouHui';
import { RedeemCode } from './marked/RedeemCode';

/** 优惠劵：未使用 */
export default page({
  datasets: { MbDataSet_KJJ3JdKv: { model: UnusedCoupons, action: 'autoAction', pageSize: 10, follows: 'coupons' } },
  render: () => (
    <>
      <RedeemCode />
      <MbListView dataset="MbDataSet_KJJ3JdKv" refreshable pagination item={UnusedCoupon} renderEmptyView={NoCoupons} />
    </>
  ),
});

/** The button leads to the shop: members use a coupon when they buy goods. */
const UnusedCoupon = (coupon: ClaimedCoupon) => <CouponCard coupon={coupon} action="立即使用" onPress={showHome} />;
