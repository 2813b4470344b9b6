/*
 * Confirms a payment, shows the amount that the opener handed over, and leads on to the home page,
 * the orders or recommended goods. The back button is hidden, and the ways out that this page
 * offers either relaunch the app at home or replace this page with the orders, so the finished
 * checkout is not what comes next.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import Recommendations from '#/pages/APP/ShouYe/view/ShangPinTuiJian';
import { goHome } from '#/pages/shared/layout/goHome';
import { Outcome } from '#/pages/shared/layout/Outcome';
import { open } from '#/pages/shared/server/open';

export type Told = { payMoney: number };

/** 支付成功 */
export default page<PageWith<{ told: Told }>>({
  pushes: {
    MbPushData_SicTtsMk: open('ShouYe', { unit: 'MmPs9nJG', navigationType: 'relaunch' }),
    MbPushData_orders: open('WoDeDingDan/WoDeDingDan', { navigationType: 'replace' }),
  },

  render() {
    // The page may be opened without data, and the empty object keeps the destructuring from
    // throwing.
    const { payMoney } = this.getPushCustomData() ?? {};
    const home = () => goHome(this, 'MbPushData_SicTtsMk');
    // Compared with undefined, not tested for truth, so that a payment of 0, for instance one
    // covered by a coupon, is still formatted as an amount.
    const money = payMoney === undefined ? '' : NumberFunc.format(payMoney, '0.00');
    return (
      <>
        <MbNavigationBar
          title="支付成功"
          showBack={false}
          rightItems={[{ title: '完成', onPress: home }]}
        />
        <MbScrollView contentContainerStyle={styles.content}>
          <Outcome heading="支付成功" text={`你已成功支付￥${money}元`}>
            <SideButton title="返回首页" onPress={home} />
            <MainButton title="查看订单" push="MbPushData_orders" />
          </Outcome>
          <View style={styles.recommendations}>
            <Recommendations id="ShangPinTuiJian" isAutoLoadData />
          </View>
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  recommendations: { marginTop: 16 },
});
