/*
 * Lists the expired coupons, ten to a page.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard, type ClaimedCoupon } from '#/pages/shared/coupons/CouponCard';
import { NoCoupons } from '#/pages/shared/coupons/NoCoupons';
import { ExpiredCoupons } from '../dataset/YouHui';

/** 优惠劵：已过期 */
export default page({
  datasets: { MbDataSet_jye1qhUt: { model: ExpiredCoupons, action: 'autoAction', pageSize: 10, follows: 'coupons' } },
  render: () => <MbListView dataset="MbDataSet_jye1qhUt" refreshable pagination item={ExpiredCoupon} renderEmptyView={NoCoupons} />,
});

/**
 * An expired coupon may have been used before its time ran out, so the text goes by Fsued: 已经使用
 * when it is set, 未使用 when it is empty or missing.
 */
const ExpiredCoupon = (coupon: ClaimedCoupon) => (
  <CouponCard coupon={coupon} isExpired action={coupon.Fsued ? '已经使用' : '未使用'} />
);
