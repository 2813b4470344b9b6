import { StyleSheet, Text, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout, MbNavigationBar } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { t } from '#/framework/core/i18n';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import JiaoYiMiMaJianPan from '#/pages/APP/GeRenZhongXin/WoDeQianBao/view/JiaoYiMiMaJianPan';
import { FZTVyWQ8 } from '../dataset/DingDanXinXi';
import { POM1qfLO } from '../dataset/ShouHuoDiZhi';
import type { Checkout, Order } from '../func/Checkout';
import handlers from '../func/TiJiaoDingDan';
import { AddressCard } from './checkout/AddressCard';
import { AddressList } from './checkout/AddressList';
import { Bill } from './checkout/Bill';
import { Foot } from './checkout/Foot';
import { PayWays } from './checkout/PayWays';
import { Remark } from './checkout/Remark';
import { ShopOrder } from './checkout/ShopOrder';
import JiFenDiKou from './JiFenDiKou';
import XuanZeYouHuiQuan from './XuanZeYouHuiQuan';

const addressForm = {
  func: 'pelv/APP/GeRenZhongXin/DiZhiGuanLi/func/DiZhiGuanLi.func',
  viewItemId: 'FuncUnit_rrdnf0w9',
};

/** 提交订单 */
export default page({
  handlers,
  isReadOnly: true,
  look: { pageBackgroundColor: '#f5f5f7', useSafeArea: true, statusBarStyle: 'dark-content' },
  datasets: {
    MbDataSet_o5rKAQji: { model: FZTVyWQ8, zcQuery: true, pageSize: -1 },
    MbDataSet_WPVJAQCq: { model: POM1qfLO, pageSize: -1 },
  },
  pushes: {
    MbPushData_TS0Bosr1: addressForm,
    MbPushData_ZwQsTovc: {
      ...addressForm,
      type: 'pushview',
      targetDataSource: 'Mnr3g3ZP0b12377',
      queryCdions: [{ source: 'FGUID', target: 'FGUID' }],
    },
    MbPushData_ybded6vi: { page: 'pelv/APP/DingDanGuanLi/GouWuChe/view/ZhiFuChengGong', navigationType: 'replace' },
  },

  render() {
    const { isLoaded, hasFailed, couponCount } = this.state;
    const checkout: Checkout = this.checkout;
    const { orders, bill } = checkout;
    const failure = hasFailed ? t('Page_dataQueryError') : isLoaded && !orders.length ? '订单不存在或已删除' : undefined;
    const run = (handler: string) => (...args: any[]) => this.callEventFunc(handler, ...args);
    return (
      <>
        <MbNavigationBar title="提交订单" backgroundColor="white" />
        {orders.length ? (
          <MbScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <AddressCard address={checkout.address} onPress={() => this.MbFloatLayout_GbKhUWTw.show()} />
            {orders.map((order: Order) => (
              <ShopOrder key={order.FNUMBER + order.FshopId} order={order} />
            ))}
            <Remark onChange={(text) => (checkout.remark = text)} />
            <Bill checkout={checkout} couponCount={couponCount} showCoupons={run('showCoupons')} />
            <PayWays checkout={checkout} toggleWallet={run('toggleWallet')} toggleOnline={run('toggleOnline')} />
          </MbScrollView>
        ) : (
          <PagePlaceholder failure={failure} retry={run('loadOrders')} />
        )}
        {orders.length > 0 && <Foot bill={bill} pay={run('askToPay')} />}

        <MbFloatLayout id="MbFloatLayout_GbKhUWTw" floatSize="60%" style={styles.sheet}>
          <AddressList chosen={checkout.address?.FGUID} />
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_PVx5kBfc" floatSize="60%" style={styles.sheet}>
          <XuanZeYouHuiQuan id="XuanZeYouHuiQuan" style={styles.fill} />
        </MbFloatLayout>
        {/* Points cannot be spent yet: nothing opens this layer. */}
        <MbFloatLayout id="MbFloatLayout_oWIIjCHT" floatSize="60%">
          <JiFenDiKou id="JiFenDiKou" />
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_QUbUj0MS" floatPosition="center" floatSize="70%" floatDuration={200}>
          <View style={styles.rules}>
            <Text style={styles.heading}>积分使用规则</Text>
            <Text style={styles.rule}>1、100积分抵1元，使用积分数量为100的整倍数</Text>
            <Text style={styles.rule}>2、积分抵现不超过每笔订单实付金额的6%</Text>
            <MainButton title="好的" onPress={() => this.MbFloatLayout_QUbUj0MS.hide()} />
          </View>
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_sAAQq8DL" floatSize="auto" floatDuration={200}>
          <JiaoYiMiMaJianPan id="JiaoYiMiMaJianPan" okFn={run('pay')} />
        </MbFloatLayout>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  sheet: { backgroundColor: '#f5f5f7' },
  fill: { flex: 1 },
  rules: { gap: 12, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  heading: { color: '#222', fontSize: 16, fontWeight: '600', textAlign: 'center' },
  rule: { color: '#666', fontSize: 14, lineHeight: 21 },
});
