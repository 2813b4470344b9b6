/*
 * Lists the coupons that the checkout holds and reports the member's choice back to it. Nothing is
 * loaded or remembered here: the list reads checkout.coupons, and a pull goes through the
 * handlers, which find the list by its id, to the checkout's own refresh.
 */
import { StyleSheet } from 'react-native';
import { paleGround } from '#/app/colors';
import { SideButton } from '#/app/MainButton';
import { MbListView } from '#/framework/components/list/MbListView';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard } from '#/pages/shared/coupons/CouponCard';
import { NoCoupons } from '#/pages/shared/coupons/NoCoupons';
import handlers, { type CouponChoice } from '../func/XuanZeYouHuiQuan';

/** 选择优惠券: stands in the checkout, and lists what can be used for its orders. */
export default page<CouponChoice>({
  handlers,

  render() {
    const { checkout, close } = this.props;
    // Serves both choices. A coupon card passes its number and money; the button for using no
    // coupon passes nothing, so the checkout gets undefined for both. The sheet closes either way.
    const use = (number?: string, money?: number | null) => {
      checkout?.useCoupon(number, money);
      close?.();
    };
    return (
      <MbListView
        id="MbListView_coupons"
        data={checkout ? checkout.coupons : []}
        style={styles.list}
        contentContainerStyle={styles.content}
        refreshable
        renderEmptyView={NoCoupons}
        header={checkout?.hasCoupon && <SideButton title="不使用优惠券" onPress={() => use()} style={styles.none} />}
        item={(coupon) => (
          <CouponCard coupon={coupon} action="立即使用" onPress={() => use(coupon.FreceivNum, coupon.SQ_couponsMoney)} />
        )}
      />
    );
  },
});

const styles = StyleSheet.create({
  none: { marginHorizontal: 12, marginTop: 12 },
  list: { flex: 1, backgroundColor: paleGround },
  content: { paddingBottom: 12 },
});
