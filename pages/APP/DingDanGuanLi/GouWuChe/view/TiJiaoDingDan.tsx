import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout, MbNavigationBar, Words } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { t } from '#/framework/core/i18n';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { Mnr3g3ZP } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import JiaoYiMiMaJianPan from '#/pages/APP/GeRenZhongXin/WoDeQianBao/view/JiaoYiMiMaJianPan';
import { AddressCard } from '#/pages/shared/address/AddressCard';
import { AddressList } from '#/pages/shared/address/AddressList';
import { open } from '#/pages/shared/server/open';
import { FZTVyWQ8 } from '../dataset/DingDanXinXi';
import { POM1qfLO } from '../dataset/ShouHuoDiZhi';
import type { Checkout, Order } from '../func/Checkout';
import handlers, { askToPay, loadOrders, pay, showCoupons, takeAddress, toggleOnline, toggleWallet } from '../func/TiJiaoDingDan';
import { Bill } from './checkout/Bill';
import { Foot } from './checkout/Foot';
import { PayWays } from './checkout/PayWays';
import { Remark } from './checkout/Remark';
import { ShopOrder } from './checkout/ShopOrder';
import JiFenDiKou from './JiFenDiKou';
import XuanZeYouHuiQuan from './XuanZeYouHuiQuan';

/** 提交订单 */
export default page({
  handlers,
  datasets: {
    MbDataSet_o5rKAQji: { model: FZTVyWQ8, zcQuery: true, pageSize: -1 },
    MbDataSet_WPVJAQCq: { model: POM1qfLO, pageSize: -1 },
  },
  pushes: {
    MbPushData_TS0Bosr1: open('XinZengDiZhi'),
    MbPushData_ZwQsTovc: open('XinZengDiZhi', { shows: [Mnr3g3ZP, { FGUID: 'FGUID' }] }),
    MbPushData_ybded6vi: { page: 'pelv/APP/DingDanGuanLi/GouWuChe/view/ZhiFuChengGong', navigationType: 'replace' },
  },

  render() {
    const { isLoaded, hasFailed, couponCount } = this.state;
    const checkout: Checkout = this.checkout;
    const { orders, bill } = checkout;
    const failure = hasFailed ? t('Page_dataQueryError') : isLoaded && !orders.length ? '订单不存在或已删除' : undefined;
    return (
      <>
        <MbNavigationBar title="提交订单" />
        {orders.length ? (
          <MbScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <AddressCard address={checkout.address} onPress={() => this.MbFloatLayout_GbKhUWTw.show()} />
            {orders.map((order: Order) => (
              <ShopOrder key={order.FNUMBER + order.FshopId} order={order} />
            ))}
            <Remark text={checkout.remark} onChange={(text) => (checkout.remark = text)} />
            <Bill checkout={checkout} couponCount={couponCount} showCoupons={() => showCoupons(this)} />
            <PayWays
              checkout={checkout}
              toggleWallet={() => toggleWallet(this)}
              toggleOnline={(way) => toggleOnline(this, way)}
            />
          </MbScrollView>
        ) : (
          <PagePlaceholder failure={failure} retry={() => void loadOrders(this)} />
        )}
        {orders.length > 0 && !checkout.isClosed && <Foot bill={bill} pay={() => askToPay(this)} />}

        <MbFloatLayout
          id="MbFloatLayout_GbKhUWTw"
          title="选择收货地址"
          action={{ title: '新增地址', onPress: () => this.MbPushData_TS0Bosr1.push() }}
          floatSize="60%"
          style={styles.sheet}
        >
          <AddressList
            dataset="MbDataSet_WPVJAQCq"
            chosen={checkout.address?.FGUID}
            onChoose={(address) => takeAddress(this, address)}
            edit="MbPushData_ZwQsTovc"
          />
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_PVx5kBfc" title="优惠券" floatSize="60%" style={styles.sheet}>
          <XuanZeYouHuiQuan id="XuanZeYouHuiQuan" style={styles.fill} />
        </MbFloatLayout>
        {/* Points cannot be spent yet: nothing opens this layer. */}
        <MbFloatLayout id="MbFloatLayout_oWIIjCHT" title="积分抵扣" floatSize="60%">
          <JiFenDiKou id="JiFenDiKou" />
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_QUbUj0MS" floatPosition="center" floatSize="70%" floatDuration={200}>
          <View style={styles.rules}>
            <Words size="medium" strong style={styles.heading}>
              积分使用规则
            </Words>
            <Words quiet>1、100积分抵1元，使用积分数量为100的整倍数</Words>
            <Words quiet>2、积分抵现不超过每笔订单实付金额的6%</Words>
            <MainButton title="好的" onPress={() => this.MbFloatLayout_QUbUj0MS.hide()} />
          </View>
        </MbFloatLayout>
        <MbFloatLayout id="MbFloatLayout_sAAQq8DL" title="请输入支付密码" floatSize="auto" floatDuration={200}>
          <JiaoYiMiMaJianPan id="JiaoYiMiMaJianPan" okFn={(password) => pay(this, password)} />
        </MbFloatLayout>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  sheet: { backgroundColor: paleGround },
  fill: { flex: 1 },
  rules: { gap: 12, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  heading: { textAlign: 'center' },
});
