/*
 * Lists the used coupons, ten to a page, below the field for redeeming a code.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard, type ClaimedCoupon } from '#/pages/shared/coupons/CouponCard';
import { limitText } from '#/pages/shared/coupons/couponTexts';
import { NoCoupons } from '#/pages/shared/coupons/NoCoupons';
import { UsedCoupons } from '../dataset/YouHui';
import { RedeemCode } from './marked/RedeemCode';

/** 优惠劵：已使用 */
export default page({
  datasets: { MbDataSet_gK5N4yML: { model: UsedCoupons, action: 'autoAction', pageSize: 10, follows: 'coupons' } },
  render: () => (
    <>
      <RedeemCode />
      <MbListView dataset="MbDataSet_gK5N4yML" refreshable pagination item={UsedCoupon} renderEmptyView={NoCoupons} />
    </>
  ),
});

/**
 * Passes its own limit text, which limitText builds from the coupon with a blank as second
 * argument. The button's text states a fact, and no onPress goes with it.
 */
const UsedCoupon = (coupon: ClaimedCoupon) => <CouponCard coupon={coupon} limit={limitText(coupon, ' ')} action="已经使用" />;
