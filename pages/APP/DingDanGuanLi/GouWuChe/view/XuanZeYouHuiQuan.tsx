import { StyleSheet } from 'react-native';
import { MbListView } from '#/framework/components/list/MbListView';
import { page } from '#/framework/runtime/page/MbComponent';
import { CouponCard } from '#/pages/shared/CouponCard';
import handlers, { choose } from '../func/XuanZeYouHuiQuan';

/** 选择优惠券: stands in the checkout, and lists what can be used for its order. */
export default page({
  handlers,

  render() {
    return (
      <MbListView
        id="MbListView_coupons"
        data={this.state.coupons}
        style={styles.list}
        contentContainerStyle={styles.content}
        refreshable
        item={(coupon) => (
          <CouponCard coupon={coupon} action="立即使用" onPress={() => choose(this, coupon)} />
        )}
      />
    );
  },
});

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: '#f5f5f7' },
  content: { paddingBottom: 12 },
});
