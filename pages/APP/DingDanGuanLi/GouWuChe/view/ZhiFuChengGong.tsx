import { StyleSheet, View } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, Words } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { Picture } from '#/framework/components/picture/Picture';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { page } from '#/framework/runtime/page/MbComponent';
import Recommendations from '#/pages/APP/ShouYe/view/ShangPinTuiJian';
import { open } from '#/pages/shared/open';

/** 支付成功 */
export default page({
  look: { pageBackgroundColor: '#f5f5f7' },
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
          <View style={styles.picture}>
            <Picture source={require('#/app/resource/zccg.png')} resizeMode="contain" />
          </View>
          <Words size="large" strong style={styles.heading}>
            支付成功
          </Words>
          <Words quiet style={styles.amount}>
            你已成功支付￥{payMoney === undefined ? '' : NumberFunc.format(payMoney, '0.00')}元
          </Words>
          <View style={styles.buttons}>
            <SideButton title="返回首页" push="MbPushData_SicTtsMk" style={styles.button} />
            <MainButton title="查看订单" push="MbPushData_orders" style={styles.button} />
          </View>
          <View style={styles.recommendations}>
            <Recommendations id="ShangPinTuiJian" isAutoLoadData />
          </View>
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingBottom: 24 },
  picture: { width: 207, height: 150, marginTop: 32 },
  heading: { marginTop: 16 },
  amount: { marginTop: 8, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16, alignSelf: 'stretch', marginTop: 32, paddingHorizontal: 24 },
  button: { flex: 1 },
  recommendations: { alignSelf: 'stretch', marginTop: 16 },
});
