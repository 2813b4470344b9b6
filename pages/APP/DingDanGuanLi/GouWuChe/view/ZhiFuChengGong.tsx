import { StyleSheet, Text, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbButton, MbNavigationBar } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { Picture } from '#/framework/components/Picture';
import { config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { NumberFunc } from '#/framework/core/values/NumberFunc';
import { page } from '#/framework/runtime/MbComponent';

/** 支付成功 */
export default page({
  look: { pageBackgroundColor: '#f5f5f7', useSafeArea: true, statusBarStyle: 'dark-content' },
  pushes: {
    MbPushData_SicTtsMk: {
      func: 'pelv/APP/ShouYe/func/ShouYe.func',
      viewItemId: 'FuncUnit_MmPs9nJG',
      navigationType: 'relaunch',
    },
    MbPushData_orders: {
      func: 'pelv/APP/DingDanGuanLi/WoDeDingDan/func/WoDeDingDan.func',
      viewItemId: 'FuncUnit_UqHnRW1L',
      navigationType: 'replace',
    },
  },

  render() {
    const fontSize = DefaultTheme.getSize('font-size-extra-large');
    const { payMoney } = this.getPushCustomData() ?? {};
    const Recommendations = config.getScreen(this.toRouteName('pelv/APP/ShouYe/view/ShangPinTuiJian'));
    return (
      <>
        <MbNavigationBar
          title="支付成功"
          backgroundColor="white"
          showBottomLine
          showBack={false}
          rightItems={[{ title: '完成', push: 'MbPushData_SicTtsMk' }]}
        />
        <MbScrollView contentContainerStyle={styles.content}>
          <View style={styles.picture}>
            <Picture source={require('#/app/resource/zccg.png')} resizeMode="contain" />
          </View>
          <Text style={[styles.heading, { fontSize }]}>支付成功</Text>
          <Text style={styles.amount}>
            你已成功支付￥{payMoney === undefined ? '' : NumberFunc.format(payMoney, '0.00')}元
          </Text>
          <View style={styles.buttons}>
            <MbButton
              title="返回首页"
              type="custom"
              push="MbPushData_SicTtsMk"
              style={[styles.button, styles.home]}
              titleStyle={styles.homeTitle}
            />
            <MainButton title="查看订单" push="MbPushData_orders" style={styles.button} />
          </View>
          {Recommendations && (
            <View style={styles.recommendations}>
              <Recommendations id="ShangPinTuiJian" isAutoLoadData />
            </View>
          )}
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingBottom: 24 },
  picture: { width: 207, height: 150, marginTop: 32 },
  heading: { marginTop: 16, color: '#222', fontWeight: 'bold' },
  amount: { marginTop: 8, color: '#666', fontSize: 15 },
  buttons: { flexDirection: 'row', gap: 16, alignSelf: 'stretch', marginTop: 32, paddingHorizontal: 24 },
  button: { flex: 1, height: 44, borderRadius: 22 },
  home: { paddingHorizontal: 12, borderWidth: 1, borderColor: '#d9d9e0', backgroundColor: 'white' },
  recommendations: { alignSelf: 'stretch', marginTop: 16 },
  homeTitle: { color: '#222', fontSize: 16 },
});
