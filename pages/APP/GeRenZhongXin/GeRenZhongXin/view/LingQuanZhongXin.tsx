/*
 * Lists the coupons on offer, each with a button that claims it. The dataset follows 'coupons',
 * and NoCoupons is drawn when the list is empty.
 */
import { MbListView, MbNavigationBar } from '#/framework/components';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard } from '#/pages/shared/coupons/CouponCard';
import { NoCoupons } from '#/pages/shared/coupons/NoCoupons';
import { CouponOffers } from '../dataset/LingQuYouHuiQuan';
import { claim, type Offer } from '../func/LingQuanZhongXin';

/** 领劵中心: what members can claim. */
export default page({
  datasets: { MbDataSet_RPgZDFsf: { model: CouponOffers, action: 'autoAction', follows: 'coupons' } },

  render: () => (
    <>
      <MbNavigationBar title="领劵中心" />
      <MbListView dataset="MbDataSet_RPgZDFsf" refreshable pagination item={OfferedCoupon} renderEmptyView={NoCoupons} />
    </>
  ),
});

/**
 * Cuts the end time to its first ten characters, so 'YYYY-MM-DD HH:mm:ss' becomes 'YYYY-MM-DD'; a
 * missing time stays undefined. The page comes from the list's second argument, as there is no
 * this here.
 */
const OfferedCoupon = (offer: Offer, { page }: MbListViewItem) => (
  <CouponCard coupon={offer} lastDay={offer.FendTime?.slice(0, 10)} action="立即领取" onPress={() => claim(page, offer)} />
);
