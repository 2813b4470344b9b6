/*
 * Puts together the home page of the shop from five data sets that load by themselves: goods,
 * banners, offers, top categories and the current activity. It appears in steps: a skeleton until
 * the first goods are there, then the goods list under a placeholder head, and the real head once
 * the state says `isDressed`. That head scrolls with the goods, being the list's header, while the
 * top bar stays above. The activity's poster and the buttons at the lower right float over the
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { accentGround, lineColor } from '#/app/colors';
import { MbAnimatedView } from '#/framework/components/box/MbAnimatedView';
import { MbFloatLayout } from '#/framework/components/box/MbFloatLayout';
import { Touchable } from '#/framework/components/button/Touchable';
import { MbListView } from '#/framework/components/list/MbListView';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { MbImage } from '#/framework/components/picture/MbImage';
import { pictureUrl } from '#/framework/core/files/attachment';
import { globals } from '#/framework/core/globals';
import type { Collection } from '#/framework/data/Collection';
import type { RowOf } from '#/framework/data/entity';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { lazyScreen } from '#/framework/runtime/page/lazyScreen';
import { page } from '#/framework/runtime/page/MbComponent';
import { cardOf } from '#/pages/shared/goods/cardOf';
import { Gallery } from '#/pages/shared/layout/Gallery';
import { open } from '#/pages/shared/server/open';
import { Banners, HomeOffers } from '../dataset/JianKangShangCheng';
import { CurrentActivity } from '../dataset/JianKangShangCheng_HuoDongGuanLi';
import { MallGoods, TopCategories } from '../dataset/JianKangShangCheng_ShangPinLieBiao';
import handlers, { categoryOf, chooseCategory, type Mall } from '../func/JianKangShangCheng';
import { Categories } from './mall/Categories';
import { Offers } from './mall/Offers';
import { HeadSkeleton, Skeleton } from './mall/Skeleton';
import { TopBar } from './mall/TopBar';
import GoodsCard from './ShangPinXinXiZuJian_DuoLie';

/** 健康商城: the shop window. */
export default page<Mall>({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: {
    // Prices are the member's own, by his level.
    MbDataSet_QLfwZMGH: { model: MallGoods, pageSize: 10, action: 'autoAction', follows: 'wallet' },
    MbDataSet_CsR8PZLd: { model: Banners, action: 'autoAction', where: { Ftype: '首页', Fshow: true } },
    MbDataSet_Aw6CRYX8: { model: HomeOffers, action: 'autoAction', follows: 'wallet', ends: ({ Ftime1 }) => Ftime1 },
    MbDataSet_qf0d300M: { model: TopCategories, action: 'autoAction' },
    MbDataSet_siPfUI8E: { model: CurrentActivity, action: 'autoAction', follows: 'activities' },
  },
  pushes: {
    MbPushData_MOTssmS4: open('ShangPinSouSuo'),
    MbPushData_TQoHT3dV: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }),
    MbPushData_fxGFZFjJ: open('JianKangShangCheng_HuoDongNaRong', { unit: 'CK7upsUe', type: 'pushview' }),
    MbPushData_ClCWYoBs: open('DianPu3DYeMian'),
    MbPushData_Ty6lmlyo: open('TiJiaoDingDan'),
    MbPushData_AHeStkRv: open('KeFu'),
    MbPushData_FrrmheT3: open('HuoDongZhongXin_XianXiaXiangQing'),
    MbPushData_QKcyn4ya: open('TuanGouLieBiao'),
    MbPushData_tVRkDRwP: open('ZhenXuanLieBiao'),
    MbPushData_Oy0x08WS: open('KaiTongHuiYuan'),
  },

  // `rowsOf` tells "not here yet" (undefined) from "none" (an empty array), and the code below
  // depends on the difference. A later reload has a `lastParam`, so the old rows stay and the
  // skeleton does not come back. Both offer blocks share one data set: `offersOf` picks the rows
  // by `dataType`, passes undefined on while they are awaited, and adds `retry` only after a
  // failure, so a retry reloads the offers of both blocks.
  render() {
    const { MbDataSet_QLfwZMGH: goods, MbDataSet_siPfUI8E: activities } = this;
    const [banners, offers, categories] = [this.MbDataSet_CsR8PZLd, this.MbDataSet_Aw6CRYX8, this.MbDataSet_qf0d300M].map(rowsOf);
    const firstBanner = pictureUrl(banners?.[0]?.Fimg);
    const offersOf = (type: string) => ({
      offers: offers?.filter(({ dataType }) => dataType === type),
      retry: this.MbDataSet_Aw6CRYX8.standing === 'failed' ? () => this.MbDataSet_Aw6CRYX8.reload() : undefined,
    });
    // Only the first activity counts; without one there is neither poster nor balloon. The check
    // on the goods is for undefined: an empty array is truthy, so a shop without goods still gets
    // its full page. As this branch returns early, the poster and the floating buttons wait for
    // the goods too. The first banner goes to the skeleton, which can use it if the banners arrive
    // before the goods.
    const [activity] = activities.data;
    if (!rowsOf(goods)) {
      return (
        <>
          <TopBar />
          <Skeleton picture={firstBanner} />
        </>
      );
    }
    // The gallery is dropped only when the banners are known to be none. While they are awaited,
    // `banners?.length` is undefined, which is not 0, and the gallery keeps its place. The
    // category marked as chosen is asked from `categoryOf` at each render, and a press goes to
    // `chooseCategory`.
    const sections = (
      <>
        {banners?.length !== 0 && (
          <Gallery id="MbBanner_MdrFvvj9" dataset="MbDataSet_CsR8PZLd" playInterval={6000} style={styles.banner} />
        )}
        <View style={styles.offers}>
          <Offers
            id="MbGridRow_USHfQhdP"
            title="团购"
            icon="people"
            note="拼团成功享优惠价"
            {...offersOf('groupBuyList')}
            push="MbPushData_QKcyn4ya"
          />
          <View style={styles.between} />
          <Offers
            id="MbGridRow_Du1mc6QR"
            title="臻选"
            icon="ribbon"
            note="精选好物"
            {...offersOf('selectedList')}
            tagged
            push="MbPushData_tVRkDRwP"
          />
        </View>
        <Categories
          categories={categories}
          chosen={categoryOf(this)}
          onPress={(chosen) => chooseCategory(this, chosen)}
        />
      </>
    );
    // The floating parts come after the list so that they lie above it. The poster's height is
    // worked out at each render and its width follows from the aspect ratio of 3 / 5: a screen of
    // 375 by 812 gives 375 * 500 / 375 = 500 high and 300 wide. The buttons slide 60 to the right:
    // the service button, 50 wide and 12 from the edge, begins 62 from the edge, so a strip of 2
    // stays visible. The names `hideIcon` and `showIcon` belong to `sliding` below.
    return (
      <>
        <TopBar />
        <MbListView
          id="MbListView_OLvG0yY4"
          dataset="MbDataSet_QLfwZMGH"
          numColumns={2}
          refreshable
          pagination
          showsVerticalScrollIndicator={false}
          header={this.state.isDressed ? sections : <HeadSkeleton picture={firstBanner} />}
          item={GoodsCell}
          style={styles.list}
        />
        {activity && (
          <MbFloatLayout
            id="MbFloatLayout_Dcu1Zvfr"
            position="fixed"
            floatPosition="center"
            accessibilityLabel="活动"
            style={styles.activity}
          >
            <Touchable id="MbGridRow_CtPiiVQo" accessibilityLabel="活动" style={[styles.poster, { height: posterHeight() }]}>
              <MbImage id="MbImage_vDg3ekol" value={activity.Fimg1} resizeMode="contain" style={styles.picture} />
            </Touchable>
            <Touchable id="MbGridRow_xktTaX6D" accessibilityLabel="关闭" style={styles.close}>
              <Icon5 type="ionicon" name="close-circle-outline" size={32} color="white" />
            </Touchable>
          </MbFloatLayout>
        )}
        {this.state.claimsGift && (
          <MbFloatLayout id="MbFloatLayout_aQ17ceun" floatPosition="center" floatSize="100%" floatDuration={200}>
            <GiftClaim />
          </MbFloatLayout>
        )}
        <MbAnimatedView
          id="MbAnimatedView_QPZINh5W"
          animations={sliding}
          style={[styles.floating, globals.gHeight < 700 && styles.abreast]}
        >
          <Touchable id="MbGridRow_Jaf3YrK4" accessibilityLabel="客服" style={styles.service}>
            <Icon5 type="iconfont_dreva" name="icon-kefu" size={26} color="white" />
          </Touchable>
          {activity && (
            <Touchable id="MbGridRow_TIQhYMgf" accessibilityLabel="活动">
              <MbImage source={require('@lobehub/fluent-emoji-3d/assets/1f388.webp')} resizeMode="contain" style={styles.balloon} />
            </Touchable>
          )}
        </MbAnimatedView>
      </>
    );
  },
});

/** The claim for gift boxes. Nothing opens it yet. */
const GiftClaim = lazyScreen(async () => (await import('./LiBaoLingQu')).default);

/** The data set's rows; undefined while the first ones are on their way. */
const rowsOf = ({ data, standing, lastParam }: Collection): any[] | undefined =>
  standing === 'asked' && !lastParam ? undefined : data;

/**
 * Even places go to the left column and odd ones to the right, which holds only with
 * `numColumns={2}`. Each cell gives up 12 + 5 = 17 of its width, so the cards are equally wide,
 * with 12 at the edges and 5 + 5 = 10 between them. The promotion price and the shop's name come
 * after the spread and replace what `cardOf` may give for them.
 */
const GoodsCell = (goods: RowOf<typeof MallGoods, 'Fid' | 'FshopId'>, { index }: MbListViewItem) => (
  <View style={index % 2 ? styles.right : styles.left}>
    <GoodsCard {...cardOf(goods)} promotionPrice={goods.FpromotionPrice_DA} FshopName={goods.Fname_KT} />
  </View>
);

/** The floating buttons slide partly out of the way while the goods move. */
const sliding = [
  { name: 'hideIcon', duration: 200, from: { translateX: 0 }, to: { translateX: 60 } },
  { name: 'showIcon', duration: 200, from: { translateX: 60 }, to: { translateX: 0 } },
];

/** The poster is smaller on a low screen. */
const posterHeight = () => Math.min(globals.gWidth, globals.gHeight) * (500 / 375);

/**
 * `flexShrink` lets the poster give way when the layer reaches its `maxHeight`, so that the close
 * button below it keeps its room. In the picture, `auto` for width and height leaves the size to
 * the four edges of `absoluteFill`. The reversed direction of `floating` puts the service button,
 * its first child, lowest, with the balloon above it; in `abreast` it comes furthest right.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  banner: { aspectRatio: 1.95 },
  offers: { flexDirection: 'row', marginHorizontal: 12, marginTop: 12, borderRadius: 12, backgroundColor: 'white' },
  between: { width: 1, marginVertical: 12, backgroundColor: lineColor },
  left: { marginLeft: 12, marginRight: 5, marginBottom: 10 },
  right: { marginLeft: 5, marginRight: 12, marginBottom: 10 },
  // The room below keeps the close button clear of the tabs.
  activity: { width: 'auto', height: 'auto', maxHeight: '100%', alignItems: 'center', paddingTop: 16, paddingBottom: 72 },
  poster: { flexShrink: 1, aspectRatio: 3 / 5 },
  picture: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto', borderRadius: 16 },
  close: { padding: 12 },
  floating: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    flexDirection: 'column-reverse',
    alignItems: 'center',
    gap: 8,
  },
  // On a low screen the buttons stand side by side, since the categories are right above them.
  abreast: { flexDirection: 'row-reverse' },
  service: { width: 50, height: 50, borderRadius: 25, alignItems: 'center', justifyContent: 'center', ...accentGround },
  balloon: { width: 48, height: 48 },
});
