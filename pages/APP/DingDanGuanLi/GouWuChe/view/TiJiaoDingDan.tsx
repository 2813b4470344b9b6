/*
 * Shows the checkout for orders that already exist, with the sheets that change how they are paid
 * and delivered. Orders and addresses load separately and may arrive in either order; the handlers
 * pass both to one Checkout object, and reapply the addresses after each reading of the orders.
 * Address card, bill, ways to pay, coupon list and points panel then work on that same object, so
 * a choice made in a sheet shows up in the bill. Adding or editing an address opens another page,
 * whose answer comes back through the callback handlers named after the two pushes.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout, MbNavigationBar, Words } from '#/framework/components';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { page } from '#/framework/runtime/page/MbComponent';
import { AddressBook } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import JiaoYiMiMaJianPan from '#/pages/APP/GeRenZhongXin/WoDeQianBao/view/JiaoYiMiMaJianPan';
import { AddressCard } from '#/pages/shared/address/AddressCard';
import { AddressSheet } from '#/pages/shared/address/AddressSheet';
import { balanceText } from '#/pages/shared/goods/Price';
import { Outcome } from '#/pages/shared/layout/Outcome';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import type { Told as ToldOrders } from '#/pages/shared/layout/TabsPage';
import { closesAt } from '#/pages/shared/orders/ClosesIn';
import { PasswordSheet, PayWays } from '#/pages/shared/paying/PayWays';
import { open } from '#/pages/shared/server/open';
import { CheckoutOrders } from '../dataset/DingDanXinXi';
import { CheckoutAddresses } from '../dataset/ShouHuoDiZhi';
import handlers, { showCoupons, takeAddress, type CheckoutPage } from '../func/TiJiaoDingDan';
import { Bill } from './checkout/Bill';
import { Foot } from './checkout/Foot';
import { Remark } from './checkout/Remark';
import { ShopOrder } from './checkout/ShopOrder';
import JiFenDiKou from './JiFenDiKou';
import XuanZeYouHuiQuan from './XuanZeYouHuiQuan';

/** 提交订单 */
export default page<CheckoutPage>({
  handlers,
  datasets: {
    MbDataSet_o5rKAQji: { model: CheckoutOrders, zcQuery: true, pageSize: -1, given: 'FNUMBER', ends: closesAt },
    MbDataSet_WPVJAQCq: { model: CheckoutAddresses, pageSize: -1, action: 'autoAction', follows: 'addresses' },
  },
  pushes: {
    MbPushData_TS0Bosr1: open('XinZengDiZhi'),
    MbPushData_ZwQsTovc: open('XinZengDiZhi', { shows: [AddressBook, { FGUID: 'FGUID' }] }),
    MbPushData_ybded6vi: { page: 'pelv/APP/DingDanGuanLi/GouWuChe/view/ZhiFuChengGong', navigationType: 'replace' },
    MbPushData_orders: open('WoDeDingDan/WoDeDingDan', { navigationType: 'replace' }),
  },

  // The content inside OwnRecord depends on the orders: closed ones leave just a way to the
  // cancelled orders, open ones get the full checkout. The sheets stand outside that choice,
  // because the handlers hide three of them by id when the orders turn out to be closed, and would
  // otherwise reach for components that are gone. A row's key joins order number and shop, so that
  // two shops under one number would still get different keys.
  render() {
    // The handlers create this object once when the page is set up, and replacing it later would
    // leave the sheets with different state. The remark is written straight onto it, with no page
    // state in between. The password keypad receives checkout.pay as a bare function, so pay must
    // not rely on being called as a method of checkout.
    const { checkout } = this;
    return (
      <>
        <MbNavigationBar title="提交订单" />
        <OwnRecord dataset="MbDataSet_o5rKAQji" missing="订单不存在或已删除">
          {() =>
            checkout.isClosed ? (
              <Outcome icon="time-outline" heading="订单已关闭" text="可以在已取消的订单里再次购买">
                <MainButton title="查看订单" onPress={() => this.MbPushData_orders.push<ToldOrders>({ pageType: 4 })} />
              </Outcome>
            ) : (
              <>
                <MbScrollView contentContainerStyle={styles.content}>
                  <AddressCard address={checkout.address} onPress={() => this.MbFloatLayout_GbKhUWTw.show()} />
                  {checkout.orders.map((order) => (
                    <ShopOrder key={order.FNUMBER + order.FshopId} order={order} />
                  ))}
                  <Remark text={checkout.remark} onChange={(text) => (checkout.remark = text)} />
                  <Bill checkout={checkout} showCoupons={() => showCoupons(this)} />
                  <PayWays till={checkout} wallet="余额支付" note={`可用余额:￥${balanceText(checkout.balance)}`} />
                </MbScrollView>
                <Foot checkout={checkout} />
              </>
            )
          }
        </OwnRecord>

        <AddressSheet
          id="MbFloatLayout_GbKhUWTw"
          dataset="MbDataSet_WPVJAQCq"
          chosen={checkout.address?.FGUID}
          onChoose={(address) => takeAddress(this, address)}
          add="MbPushData_TS0Bosr1"
          edit="MbPushData_ZwQsTovc"
        />
        <MbFloatLayout id="MbFloatLayout_PVx5kBfc" title="优惠券" floatSize="60%" style={styles.sheet}>
          <XuanZeYouHuiQuan checkout={checkout} close={() => this.MbFloatLayout_PVx5kBfc.hide()} style={styles.fill} />
        </MbFloatLayout>
        {/* Points cannot be spent yet: nothing opens this layer. */}
        <MbFloatLayout id="MbFloatLayout_oWIIjCHT" title="积分抵扣" floatSize="60%">
          <JiFenDiKou
            checkout={checkout}
            showRules={() => this.MbFloatLayout_QUbUj0MS.show()}
            close={() => this.MbFloatLayout_oWIIjCHT.hide()}
          />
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
        <PasswordSheet id="MbFloatLayout_sAAQq8DL">
          <JiaoYiMiMaJianPan id="JiaoYiMiMaJianPan" okFn={checkout.pay} />
        </PasswordSheet>
      </>
    );
  },
});

/**
 * The fill style makes the coupon panel take the height of its sheet, which is 60% of the space
 * given to it. The list inside has flex 1 as well and needs that bounded height to scroll. The
 * sheet shares its ground colour with the list, so no seam shows between them.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  sheet: { backgroundColor: paleGround },
  fill: { flex: 1 },
  rules: { gap: 12, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  heading: { textAlign: 'center' },
});
