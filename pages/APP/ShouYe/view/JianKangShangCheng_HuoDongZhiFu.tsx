/*
 * Shows an activity's picture and takes the member through paying the 体验金 for it. The foot button
 * raises the payment sheet, which gathers a delivery address, a way of paying and the price. From
 * there the address card leads either to the address sheet or to the page that adds an address.
 * Choices go out through chooseWay and takeAddress, which get the page itself, and render reads
 * the results back as address and way from the state. An order's FGUID in the push data marks a
 * visit about an existing order, and that order's row is then waited for before the activity.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbFloatLayout, MbImage, MbNavigationBar, MbScrollView, PressArea, RichText, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { AddressBook } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { AddressCard } from '#/pages/shared/address/AddressCard';
import { AddressSheet } from '#/pages/shared/address/AddressSheet';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { consult } from '#/pages/shared/member/consult';
import { OnlineWays } from '#/pages/shared/paying/PayWay';
import { open } from '#/pages/shared/server/open';
import { ActivityOrders } from '../dataset/HuoDongZhiFu_HuoDongDingDan';
import { ActivityAddresses } from '../dataset/HuoDongZhiFu_ShouHuoDiZhi';
import { CurrentActivity, ServiceContact } from '../dataset/JianKangShangCheng_HuoDongGuanLi';
import handlers, { chooseWay, takeAddress, type Activity, type ActivityPayment } from '../func/JianKangShangCheng_HuoDongZhiFu';

/** 活动内容 with what taking part costs: 体验金. */
export default page<ActivityPayment>({
  handlers,
  state: { way: '' },
  datasets: {
    MbDataSet_gRlgQxIs: { model: ServiceContact, action: 'autoAction' },
    MbDataSet_yhN5cWBn: { model: CurrentActivity },
    MbDataSet_ZrksGYP8: { model: ActivityAddresses, pageSize: -1, action: 'autoAction', follows: 'addresses' },
    MbDataSet_TCLJ0wRd: { model: ActivityOrders, given: 'FGUID' },
  },
  pushes: {
    MbPushData_ZtC6Ak5G: open('XinZengDiZhi'),
    MbPushData_LeZDCL77: open('XinZengDiZhi', { shows: [AddressBook, { FGUID: 'FGUID' }] }),
    MbPushData_gZf2N4Km: open('JianKangShangCheng_HuoDongZhiFuChengGong', {
      shows: [CurrentActivity, { FGUID: 'FGUID' }], navigationType: 'replace',
    }),
  },

  // The three float layouts stand beside OwnRecord and not inside its child function, so they are
  // rendered even while there is no activity row. That is why they read the activity and the order
  // with ?. and cannot use the row that OwnRecord hands down.
  render() {
    // The address decides where a tap on the address card leads: with one chosen it opens the
    // sheet to pick another, without one it goes straight to adding the first.
    const { address, way } = this.state;
    // This is undefined until the dataset has a row. The type says so by hand, so that the
    // compiler insists on the guarded reads below.
    const activity: Partial<Activity> | undefined = this.MbDataSet_yhN5cWBn.data[0];
    // An order's own Fmoney goes before the activity's. With 99 on the order and 129 on the
    // activity the sheet shows 99. Because of ??, an order of 0 still shows 0, and only null or
    // undefined falls back to 129.
    const [order] = this.MbDataSet_TCLJ0wRd.data;
    // Chooses which dataset OwnRecord watches and which text stands for a missing row. With an
    // FGUID and no order row it is the order, with 活动订单不存在. Once that row is there, or when no
    // FGUID was given, it is the activity, with 活动已结束. The result may be undefined or a text as
    // well as a boolean, so use it as a condition only.
    const isOrderAwaited = this.getPushCustomData()?.FGUID && !order;
    return (
      <>
        <MbNavigationBar title="活动内容" />
        <OwnRecord
          dataset={isOrderAwaited ? 'MbDataSet_TCLJ0wRd' : 'MbDataSet_yhN5cWBn'}
          missing={isOrderAwaited ? '活动订单不存在' : '活动已结束'}
        >
          {({ Fimg4 }: Activity) => (
            <>
              <MbScrollView>
                <MbImage value={Fimg4} largeMode accessibilityLabel="活动内容" />
              </MbScrollView>
              <Foot
                summary={
                  <PressArea
                    accessibilityLabel="客服"
                    onPress={() => consult(this.MbDataSet_gRlgQxIs, '体验官咨询')}
                    style={styles.service}
                  >
                    <Icon5 type="iconfont_dreva" name="icon-kefu" size={26} />
                  </PressArea>
                }
              >
                <MainButton title="支付体验金" onPress={() => this.MbFloatLayout_GBxmoNi2.show()} />
              </Foot>
            </>
          )}
        </OwnRecord>

        <MbFloatLayout id="MbFloatLayout_rgavfjGn" floatPosition="center" floatSize="80%" floatDuration={200} accessibilityLabel="活动规则">
          <View style={styles.rules}>
            <Words size="medium" strong style={styles.heading}>
              活动规则
            </Words>
            <MbScrollView style={styles.text}>
              <RichText html={activity?.Frule} />
            </MbScrollView>
            <MainButton title="确认" onPress={() => this.MbFloatLayout_rgavfjGn.hide()} />
          </View>
        </MbFloatLayout>

        <MbFloatLayout id="MbFloatLayout_GBxmoNi2" title="支付体验金" floatSize="auto" style={styles.sheet}>
          <View style={styles.payment}>
            <AddressCard
              address={address}
              onPress={() => (address ? this.MbFloatLayout_dnPuIpar.show() : this.MbPushData_ZtC6Ak5G.push())}
            />
            <Card title="选择支付方式">
              <OnlineWays chosen={way} onPress={(pressed) => chooseWay(this, pressed)} />
            </Card>
            <Price before="体验金：" money={order?.Fmoney ?? activity?.Fmoney} style={styles.money} />
            <MainButton id="MbButton_to1bc1a3" title="去付款" />
          </View>
        </MbFloatLayout>
        <AddressSheet
          id="MbFloatLayout_dnPuIpar"
          dataset="MbDataSet_ZrksGYP8"
          chosen={address?.FGUID}
          onChoose={(chosen) => takeAddress(this, chosen)}
          add="MbPushData_ZtC6Ak5G"
          edit="MbPushData_LeZDCL77"
        />
      </>
    );
  },
});

/**
 * In text, flexGrow 0 keeps short rules at their own height, and flexShrink 1 lets long ones give
 * way and scroll once rules reaches its maxHeight. Without the shrinking, the 确认 button would be
 * pushed out of the box.
 */
const styles = StyleSheet.create({
  service: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  rules: { maxHeight: '100%', gap: 12, padding: 20, borderRadius: 12, backgroundColor: 'white' },
  text: { flexGrow: 0, flexShrink: 1 },
  heading: { textAlign: 'center' },
  sheet: { backgroundColor: paleGround },
  payment: { gap: 12, padding: 12 },
  money: { textAlign: 'right' },
});
