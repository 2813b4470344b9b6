/*
 * Sorts the member's coupons into three tabs by state, with a count on each and a link to the
 * coupon centre at the foot. The counts come from three datasets of their own; the coupons
 * themselves are loaded by the pages behind the tabs.
 */
import { StyleSheet } from 'react-native';
import { accentColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';
import type { Collection } from '#/framework/data/Collection';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { TabsPage } from '#/pages/shared/layout/TabsPage';
import { open } from '#/pages/shared/server/open';
import { ExpiredCouponCount, UnusedCouponCount, UsedCouponCount } from '../dataset/YouHui';

/**
 * A count arrives as number1 in the first row. Until that row is there, the tab shows 0.
 */
const countOf = (dataSet: Collection) => dataSet.data[0]?.number1 ?? 0;

/** 优惠劵: the member's own, by their state. */
export default page({
  datasets: {
    MbDataSet_XAOswAoA: { model: UnusedCouponCount, action: 'autoAction', follows: 'coupons' },
    MbDataSet_Sx7PthIm: { model: UsedCouponCount, action: 'autoAction', follows: 'coupons' },
    MbDataSet_OBhFkYfJ: { model: ExpiredCouponCount, action: 'autoAction', follows: 'coupons' },
  },
  pushes: { MbPushData_G8VH6sJx: open('LingQuanZhongXin') },

  render() {
    // Built anew at each drawing, because the counts are read from the page's datasets; a constant
    // outside would have no page to read from. Each count must match the state of the page beside
    // it.
    const tabs = [
      { id: 'MbTabsItem_mqQ37Ja3', title: '未使用', page: 'WoDeYouHuiWeiShiYong', count: countOf(this.MbDataSet_XAOswAoA) },
      { id: 'MbTabsItem_fdN7pFqJ', title: '已使用', page: 'WoDeYouHuiYiShiYong', count: countOf(this.MbDataSet_Sx7PthIm) },
      { id: 'MbTabsItem_xXPORHBa', title: '已过期', page: 'WoDeYouHuiYiGuoQi', count: countOf(this.MbDataSet_OBhFkYfJ) },
    ];
    return (
      <>
        <TabsPage id="MbTabs_wblRYD7h" title="优惠劵" tabs={tabs} />
        <Foot>
          <Touchable id="MbGridRow_nVQghkrX" push="MbPushData_G8VH6sJx" style={styles.more}>
            <Words>去领券中心</Words>
            <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={12} color={accentColor} />
          </Touchable>
        </Foot>
      </>
    );
  },
});

const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 44 },
});
