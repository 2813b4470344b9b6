/*
 * Draws one shop: a coloured head with search, the way to the 3D view, logo and name, and below it
 * the shop's pictures and goods. Both data sets take their condition from the pushed shopId, the
 * shop by its Fid and the goods by their FshopId. The rows of the shop's data set serve twice, the
 * first one as the shop in the head and all of them as pictures for the gallery. The order bar and
 * the goods list share the second data set.
 */
import { StyleSheet, View } from 'react-native';
import { headGround } from '#/app/colors';
import { MbImage, MbListView, MbOrderBar, MbScrollView, Words } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { cardOf, type ListedGoods } from '#/pages/shared/goods/cardOf';
import { Gallery } from '#/pages/shared/layout/Gallery';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { SearchHead } from '#/pages/shared/layout/SearchHead';
import { open } from '#/pages/shared/server/open';
import { ShopGoods, WholeShops } from '../dataset/DianPuXiangQing';
import handlers, { openIn3D, search, type Shop, type Told } from '../func/DianPuXiangQing';
import { ShopIn3D } from './mall/TopBar';
import GoodsCard from './ShangPinXinXiZuJian_DuoLie';

/**
 * The fields are names in the data set given to the order bar, so they have to match the goods
 * model of this page.
 */
const columns = [
  { label: '推荐', field: 'Fid' },
  { label: '价格', field: 'Fmoney' },
  { label: '销量', field: 'SQ_Fsales' },
];

/** 店铺详情 */
export default page<PageWith<{ told: Told }>>({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: {
    MbDataSet_SrFqH2mF: { model: WholeShops, given: { Fid: 'shopId' } },
    MbDataSet_tC1Fd9Qb: { model: ShopGoods, given: { FshopId: 'shopId' }, follows: 'wallet' },
  },
  pushes: {
    MbPushData_YEJtP1jI: open('DianPu3DYeMian'),
    MbPushData_DuskKIDh: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }),
  },

  // `shop` is undefined as long as there is no row, so search and the 3D button do nothing until
  // then. The strip with logo and name is left out only when `standing` is 'here' without a row;
  // otherwise it is drawn, empty at first, and '暂无简介' waits for a shop that has no text. The View
  // around the gallery stays even without pictures: it keeps the order bar the second child, which
  // is what `stickyHeaderIndices={[1]}` counts on.
  render() {
    const { MbDataSet_SrFqH2mF: shops } = this;
    const [shop] = shops.rows<Shop | undefined>();
    return (
      <>
        <View style={styles.head}>
          <SearchHead
            ink="white"
            onSearch={(word) => shop && search(this, shop, word)}
            after={<ShopIn3D onPress={() => shop && openIn3D(this, shop)} />}
          />
          {(shop || shops.standing !== 'here') && (
            <View style={styles.shop}>
              <MbImage value={shop?.Flogo} tapViewer={!!shop?.Flogo} accessibilityLabel="店铺logo" style={styles.logo} />
              <View style={styles.text}>
                <Words size="medium" color="white" strong numberOfLines={2}>
                  {shop?.Fname}
                </Words>
                <Words size="small" color="white" numberOfLines={2}>
                  {shop && (shop.Fcontent || '暂无简介')}
                </Words>
              </View>
            </View>
          )}
        </View>
        <OwnRecord dataset="MbDataSet_SrFqH2mF" missing="店铺不存在或已关闭">
          {(_shop, banners: Shop[]) => (
            <MbScrollView stickyHeaderIndices={[1]}>
              <View>
                {banners.some(({ Fimg_UQ }) => Fimg_UQ) && (
                  <Gallery
                    id="MbBanner_banner"
                    dataset="MbDataSet_SrFqH2mF"
                    bannerImage="Fimg_UQ"
                    showImageViewer={false}
                    playInterval={3000}
                    style={styles.banner}
                  />
                )}
              </View>
              <MbOrderBar columns={columns} dataset="MbDataSet_tC1Fd9Qb" />
              <MbListView
                id="MbListView_goodsOfShop"
                dataset="MbDataSet_tC1Fd9Qb"
                numColumns={2}
                refreshable
                pagination
                item={GoodsCell}
                style={styles.goods}
              />
            </MbScrollView>
          )}
        </OwnRecord>
      </>
    );
  },
});

/**
 * The cell's side margins add up with the list's padding: 7 + 5 = 12 at the edges and 5 + 5 = 10
 * between the two columns. Change them together.
 */
const GoodsCell = (goods: ListedGoods) => (
  <View style={styles.cell}>
    <GoodsCard {...cardOf(goods)} />
  </View>
);

/**
 * The logo's radius is half its side, which makes it round.
 */
const styles = StyleSheet.create({
  head: headGround,
  shop: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingTop: 4, paddingBottom: 16 },
  logo: { width: 56, height: 56, borderRadius: 28 },
  text: { flex: 1, gap: 2 },
  banner: { aspectRatio: 1.95 },
  goods: { paddingHorizontal: 7, paddingTop: 10 },
  cell: { marginHorizontal: 5, marginBottom: 10 },
});
