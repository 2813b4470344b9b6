import { StyleSheet } from 'react-native';
import { paleGround } from '#/app/colors';
import { SideButton } from '#/app/MainButton';
import { MbListView } from '#/framework/components/list/MbListView';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard } from '#/pages/shared/coupons/CouponCard';
import handlers, { choose, useNone } from '../func/XuanZeYouHuiQuan';

/** 选择优惠券: stands in the checkout, and lists what can be used for its order. */
export default page({
  handlers,

  render() {
    const { hostPage } = this;
    return (
      <MbListView
        id="MbListView_coupons"
        data={this.state.coupons ?? (hostPage ? undefined : [])}
        style={styles.list}
        contentContainerStyle={styles.content}
        refreshable
        header={hostPage?.checkout.hasCoupon && <SideButton title="不使用优惠券" onPress={() => useNone(this)} style={styles.none} />}
        item={(coupon) => (
          <CouponCard coupon={coupon} action="立即使用" onPress={() => choose(this, coupon)} />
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
