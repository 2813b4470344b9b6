/*
 * Lets a member choose how to claim gift boxes, set an amount for each gift and confirm. The page
 * state drives it: the chosen way goes out through chooseWay, and allowance, hindrance, address
 * and member decide which text, card and buttons appear. An undefined allowance means that no
 * number is known yet, which is different from 0. The list, its header and the foot read the same
 * state in one render, while each gift's stepper reads the allowance from the page by itself and
 * writes its amount onto the gift's row.
 */
import { StyleSheet, View } from 'react-native';
import { paleAccent, paleGround, quietColor } from '#/app/colors';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbListView, PressArea, TickMark, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { AddressBook } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { InstalmentPeriods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/FenQiMingXi';
import { MemberOverview } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { AddressCard } from '#/pages/shared/address/AddressCard';
import { AddressSheet } from '#/pages/shared/address/AddressSheet';
import { ClosedCart } from '#/pages/shared/cart/CartControl';
import { Stepper } from '#/pages/shared/cart/Stepper';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { hindranceOf } from '#/pages/shared/goods/hindranceOf';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { open } from '#/pages/shared/server/open';
import { GiftBoxes } from '../dataset/LiBaoLingQu_ShangPinLieBiao';
import { GiftAddresses } from '../dataset/LiBaoLingQu_ShouHuoDiZhi';
import handlers, { becomeMember, chooseWay, claim, leave, showPlan, takeAddress, type Gift, type GiftClaim, type Way } from '../func/LiBaoLingQu';

/** 礼包领取: the boxes that a membership brings. The page opens on its own, or stands within another one. */
export default page<GiftClaim>({
  handlers,
  state: { way: '当月' },
  look: { pageBackgroundColor: paleAccent },
  datasets: {
    MbDataSet_G9TL1X9S: { model: GiftBoxes },
    MbDataSet_ON1yenXy: { model: GiftAddresses, pageSize: -1, follows: 'addresses' },
    MbDataSet_member: { model: MemberOverview },
  },
  pushes: {
    MbPushData_c0nt0Djy: open('XinZengDiZhi'),
    MbPushData_DXCQNOhK: open('XinZengDiZhi', { shows: [AddressBook, { FGUID: 'FGUID' }] }),
    MbPushData_uFtiDFET: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }),
    MbPushData_Oy0x08WS: open('KaiTongHuiYuan'),
    MbPushData_plan: open('FenQiMingXi', {
      dataSource: 'MbDataSet_member', shows: [InstalmentPeriods, { FNUMBER: 'FinstallmentNumber_A6' }],
    }),
  },

  // The foot's main button is chosen in a fixed order. A hindrance comes first and offers 去付款,
  // even if boxes are left. Then an allowance above 0 offers 确认领取. Otherwise someone who is no
  // member, and has not chosen 邀请好友, is offered 升级领取. A member with an allowance of 0 gets no main
  // button, only 取消领取.
  render() {
    // The count line has three cases: with allowance undefined it asks for a way to be chosen,
    // with a hindrance it shows that text, and otherwise an allowance of 3 reads 数量：3. The address
    // card and the list's empty view also wait until allowance is defined.
    const { way, allowance, hindrance, address, member } = this.state;
    // Before the member is loaded, Number(undefined) is NaN and the comparison is false, so the
    // page starts out as for someone who is no member. A level of "2" counts as a member, 0 or
    // null does not.
    const isMember = Number(member?.Flevel_4A) > 0;
    // 按季 and 按年 need a loaded member without FinstallmentMember_4A. While member is still
    // undefined only 当月 stands here, so the longer choice is not offered too early. 邀请好友 is added
    // to either list below.
    const byMonths: Way[] = member && !member.FinstallmentMember_4A ? ['当月', '按季', '按年'] : ['当月'];
    // Both side buttons call leave and differ in their title only.
    return (
      <View style={styles.page}>
        <View style={styles.picture}>
          <Picture source={require('@lobehub/fluent-emoji-3d/assets/1f381.webp')} />
        </View>
        <View style={styles.panel}>
          <Words size="large" strong style={styles.title}>
            {isMember ? '权益领取' : '礼包领取'}
          </Words>
          <MbListView
            id="MbListView_gifts"
            dataset="MbDataSet_G9TL1X9S"
            refreshable
            pagination
            hiddenFootText
            showEmptyView={allowance !== undefined}
            header={
              <>
                <View accessibilityRole="radiogroup" style={styles.ways}>
                  {[...byMonths, '邀请好友' as const].map((one) => (
                    <PressArea
                      key={one}
                      accessibilityRole="radio"
                      aria-checked={one === way}
                      onPress={() => chooseWay(this, one)}
                      style={styles.way}
                    >
                      <TickMark isTicked={one === way} />
                      <Words>{one}</Words>
                    </PressArea>
                  ))}
                </View>
                <Words style={styles.count}>{allowance === undefined ? '请先选择领取方式！' : (hindrance ?? `数量：${allowance}`)}</Words>
                {allowance !== undefined && (
                  <View style={styles.address}>
                    <AddressCard
                      address={address}
                      isAwaited={this.MbDataSet_ON1yenXy.standing === 'asked'}
                      onPress={() => (address ? this.MbFloatLayout_KrHwu8G7.show() : this.MbPushData_c0nt0Djy.push())}
                    />
                  </View>
                )}
              </>
            }
            item={GiftLine}
            style={styles.list}
          />
          <Foot>
            {isMember || way === '邀请好友' ? (
              <SideButton title="取消领取" onPress={() => leave(this)} />
            ) : (
              <SideButton title="关 闭" onPress={() => leave(this)} />
            )}
            {hindrance ? (
              <MainButton title="去付款" onPress={() => showPlan(this)} />
            ) : Number(allowance) > 0 ? (
              <MainButton title="确认领取" onPress={() => claim(this)} />
            ) : (
              !isMember && way !== '邀请好友' && <MainButton title="升级领取" onPress={() => becomeMember(this)} />
            )}
          </Foot>
        </View>
        <AddressSheet
          id="MbFloatLayout_KrHwu8G7"
          dataset="MbDataSet_ON1yenXy"
          chosen={address?.FGUID}
          onChoose={(chosen) => takeAddress(this, chosen)}
          add="MbPushData_c0nt0Djy"
          edit="MbPushData_DXCQNOhK"
        />
      </View>
    );
  },
});

/**
 * Draws one gift as a list item. The part that needs a hook is left to Amount, which is rendered
 * as a component.
 */
const GiftLine = (gift: Gift) => {
  // The price is worked out here: an Fmoney of 200 with an Fdiscount_4A of 0.8 shows 160. A
  // missing weight reads 0kg, and a missing or empty unit reads 盒.
  const { Fname, Fimg, Fstock, Fweight, Funit, Fmoney, Fdiscount_4A } = gift;
  // One value settles three things. If hindranceOf gives a text for this stock, the picture is
  // veiled with it and 找相似, the price turns quiet and the cart is closed. If not, Price gets no
  // colour and Amount takes the cart's place.
  const veil = hindranceOf({ stock: Fstock });
  return (
    <Card dense listed style={styles.gift}>
      <GoodsPicture picture={Fimg} veil={veil && [veil, '找相似']} style={styles.goods} />
      <View style={styles.text}>
        <Words numberOfLines={2}>{Fname}</Words>
        <Words size="small" quiet>
          {Fweight ?? 0}kg
        </Words>
        <View style={styles.line}>
          <Price
            money={Number(Fdiscount_4A) * Number(Fmoney)}
            size={18}
            color={veil ? quietColor : undefined}
            after={`/${Funit || '盒'}`}
          />
          {veil ? <ClosedCart /> : <Amount gift={gift} />}
        </View>
      </View>
    </Card>
  );
};

/** How many of this gift the member takes, if there are boxes for him. */
function Amount({ gift }: { gift: Gift }) {
  // The default of 0 covers the time before an allowance is known, so the gift stays closed until
  // then.
  const { allowance = 0 } = usePage<GiftClaim>().state;
  // This return has to stay below usePage, since a hook must run on every render.
  if (allowance <= 0) return <ClosedCart />;
  // The amount is written onto the row object itself and not into the page's state. Keep handing
  // down the list's own row: on a copy the number would be set where the list's row does not see
  // it.
  return <Stepper amount={Number(gift.SQ_Famount)} onChange={(amount) => (gift.SQ_Famount = amount)} />;
}

/**
 * The panel wants a height of 620 but may shrink on a lower screen, where the list with flex 1
 * gives up the room. The picture's marginBottom of -16 lets it overlap the panel's top edge, and
 * its zIndex keeps it in front.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 16 },
  picture: { alignSelf: 'center', width: 96, height: 96, marginBottom: -16, zIndex: 1 },
  panel: { flexShrink: 1, height: 620, borderRadius: 16, overflow: 'hidden', backgroundColor: paleGround },
  title: { paddingTop: 20, textAlign: 'center' },
  ways: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  count: { textAlign: 'center' },
  address: { marginHorizontal: 12, marginTop: 12 },
  list: { flex: 1 },
  gift: { flexDirection: 'row', gap: 12 },
  goods: { width: '27%', alignSelf: 'flex-start', borderRadius: 8 },
  text: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
