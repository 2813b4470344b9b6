/*
 * Presents the membership club: a banner that leads to KaiTongHuiYuan, cards of perks, coupons and
 * a discount, then a two-column list of goods. The cards draw constants and text written here,
 * while the goods come from the ClubGoods dataset, which the list names by its key. The banner's
 * push asks for a replace navigation, so the opening page takes the place of this one.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, goldGround, goldInk } from '#/app/colors';
import { Icon5, MbListView, MbScrollView, Words } from '#/framework/components';
import { digitFont } from '#/framework/runtime/icons/fonts';
import { page } from '#/framework/runtime/page/MbComponent';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';
import { Banner } from '#/pages/shared/layout/Banner';
import { Card } from '#/pages/shared/layout/Card';
import { HeadBar } from '#/pages/shared/layout/HeadBar';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { Perks } from '#/pages/shared/member/Perks';
import { open } from '#/pages/shared/server/open';
import { ClubGoods } from '../dataset/HuiYuanZhongXin';
import handlers, { type MemberGoods } from '../func/HuiYuanZhongXin';

/**
 * One text shared by all the perks below, so a change here shows under each of them.
 */
const note = '满48免运费';
const perks = [
  { title: '满免运费', icon: 'car-outline', note },
  { title: '签到奖励', icon: 'calendar-outline', note },
  { title: '专享活动', icon: 'ribbon-outline', note },
  { title: '敬请期待', icon: 'hourglass-outline', note },
  { title: '会员特价', icon: 'pricetag-outline', note },
  { title: '生日礼包', icon: 'gift-outline', note },
];

/**
 * Each row holds the label, the figure and its unit. The label doubles as the React key, so no two
 * rows may have the same one. The figures are for display: '88' with '折' is drawn as it stands and
 * nothing is calculated from it.
 */
const coupons = [
  ['3张1元', '1', '元'],
  ['1张2元', '2', '元'],
  ['5张88折', '88', '折'],
  ['2张78折', '78', '折'],
  ['1张68折', '68', '折'],
];

/** 会员中心: what the club offers. */
export default page({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: { MbDataSet_MXL7KQbo: { model: ClubGoods, action: 'autoAction', follows: 'wallet' } },
  pushes: {
    MbPushData_nUClPcIa: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }),
    MbPushData_YkMKCLtC: { page: 'KaiTongHuiYuan', navigationType: 'replace' },
  },

  // The extra coupon tile with the ticket icon fills the sixth place, so that five coupons and the
  // icon make two rows of three. Adding a coupon to the array breaks that grid unless the icon
  // tile goes.
  render: () => (
    <>
      <HeadBar title="会员中心" />
      <MbScrollView contentContainerStyle={styles.content}>
        <HeadGround scrolls />
        <Banner
          look="night"
          icon="diamond-outline"
          title="加入会员俱乐部"
          note="每月礼包 · 专属折扣"
          way="去开通"
          push="MbPushData_YkMKCLtC"
        />
        <Card title="白银会员专属特权" style={styles.gap}>
          <Perks perks={perks} />
        </Card>
        <Card title="会员专享优惠券">
          <Words quiet>30元礼包 专享活动</Words>
          <View style={styles.coupons}>
            {coupons.map(([label, value, unit]) => (
              <View key={label} style={styles.coupon}>
                <Words size="small" color={goldInk}>
                  {label}
                </Words>
                <Price bare money={value} after={unit} size={24} />
                <Words size="small" quiet style={styles.centred}>
                  无门槛直减
                </Words>
              </View>
            ))}
            <View style={styles.coupon}>
              <Icon5 type="ii" name="ticket-outline" size={32} color={goldInk} />
            </View>
          </View>
        </Card>
        <Card title="折上95折 月享10次" style={styles.gap}>
          <View style={styles.discount}>
            <View style={styles.figure}>
              <Words size={34} color={accentColor} style={styles.digits}>
                9.5<Words color={accentColor}>折</Words>
              </Words>
              <Words size="small" quiet>
                月享10次
              </Words>
            </View>
            <View style={styles.promises}>
              <Promise>单单折上折</Promise>
              <Promise>可与优惠券叠加使用</Promise>
            </View>
          </View>
        </Card>
        <Words size="medium" strong style={styles.centred}>
          白银会员专享特价
        </Words>
        <View style={styles.goods}>
          <MbListView
            id="MbListView_fsTCW8T9"
            dataset="MbDataSet_MXL7KQbo"
            numColumns={2}
            refreshable
            hiddenFootText
            item={GoodsTile}
          />
        </View>
        <Words size="small" quiet style={styles.centred}>
          ——更多专属权益即将到来——
        </Words>
      </MbScrollView>
    </>
  ),
});

/**
 * One line with a check mark. Within this module the name hides JavaScript's global Promise, so
 * code added here that needs the global has to write globalThis.Promise.
 */
const Promise = ({ children }: { children: string }) => (
  <View style={styles.promise}>
    <Icon5 type="ii" name="checkmark-circle" size={20} color={accentColor} />
    <Words style={styles.shrink}>{children}</Words>
  </View>
);

/**
 * One product of the list. The second, struck price appears just when it is higher than the first.
 * Both are turned into numbers before comparing, because text compares by character: '9.9' is not
 * below '12' as text, but 9.9 is below 12. If Fprice is undefined, Number gives NaN, the
 * comparison is false and one price is shown.
 */
const GoodsTile = ({ Fimg, Fname, Fmoney, Fprice }: MemberGoods) => (
  <View style={styles.tile}>
    <GoodsPicture picture={Fimg} />
    <View style={styles.text}>
      <Words>{Fname}</Words>
      <View style={styles.prices}>
        <Price money={Fmoney} />
        {Number(Fmoney) < Number(Fprice) && <Price money={Fprice} struck />}
      </View>
    </View>
  </View>
);

/**
 * Negative margins cancel the outer margins of the tiles, so that they line up with the cards. For
 * the goods, 12 of padding less 5 plus the tile's own 5 gives 12 again, with 5 + 5 = 10 between
 * columns; change both values together. Coupons do the same with 4, except at the top, where
 * marginTop overrides margin. Their 30% basis lets three fit in a row and flexGrow shares out what
 * is left.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  gap: { gap: 8 },
  coupons: { flexDirection: 'row', flexWrap: 'wrap', margin: -4, marginTop: 8 },
  coupon: {
    flexGrow: 1,
    flexBasis: '30%',
    alignItems: 'center',
    justifyContent: 'center',
    margin: 4,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: goldGround,
  },
  discount: { flexDirection: 'row', alignItems: 'center', padding: 12, borderRadius: 8, backgroundColor: goldGround },
  digits: { fontFamily: digitFont },
  figure: { width: '39%', alignItems: 'center' },
  promises: { flex: 1, gap: 6 },
  promise: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrink: { flexShrink: 1 },
  centred: { textAlign: 'center' },
  goods: { marginHorizontal: -5 },
  tile: { marginHorizontal: 5, marginBottom: 10, borderRadius: 12, overflow: 'hidden', backgroundColor: 'white' },
  text: { gap: 4, padding: 10 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
});
