import { StyleSheet, View } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { page } from '#/framework/runtime/page/MbComponent';
import Recommendations from '#/pages/APP/ShouYe/view/ShangPinTuiJian';
import { open } from '#/pages/shared/server/open';
import { Paid } from '#/pages/shared/paying/Paid';

/** 支付成功 */
export default page({
  pushes: {
    MbPushData_SicTtsMk: open('ShouYe', { unit: 'MmPs9nJG', navigationType: 'relaunch' }),
    MbPushData_orders: open('WoDeDingDan/WoDeDingDan', { navigationType: 'replace' }),
  },

  render() {
    const { payMoney } = this.getPushCustomData() ?? {};
    return (
      <>
        <MbNavigationBar
          title="支付成功"
          showBack={false}
          rightItems={[{ title: '完成', push: 'MbPushData_SicTtsMk' }]}
        />
        <MbScrollView contentContainerStyle={styles.content}>
          <Paid money={payMoney === undefined ? '' : NumberFunc.format(payMoney, '0.00')}>
            <SideButton title="返回首页" push="MbPushData_SicTtsMk" style={styles.button} />
            <MainButton title="查看订单" push="MbPushData_orders" style={styles.button} />
          </Paid>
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
  button: { flex: 1 },
  recommendations: { marginTop: 16 },
});
