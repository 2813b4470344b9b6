/*
 * Lets the member walk through two levels of categories and see the goods of the chosen one. The
 * category tree loads by itself and decides what the page shows: placeholders, an empty notice or
 * the content. Pressing a category calls `choose`, and the choice is read back from the Fcategory
 * condition of the goods data set, so the page holds no second copy of it. The order bar and the
 * list work on that same data set.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { accentColor, awaitedGround, lineColor, quietColor } from '#/app/colors';
import { MbListView, MbOrderBar, PressArea, Words } from '#/framework/components';
import { t } from '#/framework/core/i18n';
import { page } from '#/framework/runtime/page/MbComponent';
import { cardOf, type ListedGoods } from '#/pages/shared/goods/cardOf';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { CategoryTree } from '../dataset/ShangPinFenLei';
import { CategoryGoods } from '../dataset/ShangPinFenLei_ShangPinLieBiao';
import handlers, { choose, type Category, type CategoryPage } from '../func/ErJiFenLeiLieBiaoZuJian';
import { AwaitedCategories, Categories } from './mall/Categories';

const columns = [{ label: '综合', field: 'Fsort' }, { label: '价格', field: 'Fmoney' }];

/** Goods by category: the first level above them, the second at their left. */
export default page<CategoryPage>({
  handlers,
  datasets: {
    MbDataSet_AQvT506u: { model: CategoryTree, zcQuery: true, action: 'autoAction' },
    MbDataSet_oJr3uyMj: { model: CategoryGoods, follows: 'cart' },
  },
  pushes: { MbPushData_I1B4DmQk: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }) },

  // The highlight follows the question put to the goods data set. While there is no question or no
  // Fcategory condition, `chosen` is undefined and no category with an Fid counts as chosen.
  render() {
    const chosen = this.MbDataSet_oJr3uyMj.question?.where.getConditionByKey('Fcategory')?.value;
    const isChosen = ({ Fid }: { Fid: string }) => Fid === chosen;
    return (
      <OwnRecord dataset="MbDataSet_AQvT506u" awaited={<Awaited />} missing={<Nothing />}>
        {(first: Category, categories: Category[]) => {
          // Finds the first-level category to show, whether the condition names it or one of those
          // below it. If B holds B1 and B2 and `chosen` is B2, B is marked above and B2 at the
          // left; if `chosen` is B itself, nothing is marked at the left. With no match the first
          // category is shown. Each category needs its T6I8oUGA array, even an empty one, as
          // `some` and `map` run on it. Pressing the second-level category already chosen does
          // nothing.
          const category = categories.find((one) => isChosen(one) || one.T6I8oUGA.some(isChosen)) ?? first;
          return (
            <>
              <Categories categories={categories} chosen={category.Fid} onPress={(other) => choose(this, other)} />
              <View style={styles.lower}>
                <ScrollView style={styles.seconds}>
                  {category.T6I8oUGA.map((below) => (
                    <PressArea
                      key={below.Fid}
                      aria-pressed={isChosen(below)}
                      onPress={() => !isChosen(below) && choose(this, category, below.Fid)}
                      style={[styles.second, isChosen(below) && styles.chosen]}
                    >
                      <Words color={isChosen(below) ? accentColor : quietColor} strong={isChosen(below)} numberOfLines={3} style={styles.name}>
                        {below.Fname}
                      </Words>
                    </PressArea>
                  ))}
                </ScrollView>
                <View style={styles.goods}>
                  <MbOrderBar columns={columns} dataset="MbDataSet_oJr3uyMj" />
                  <MbListView
                    id="MbListView_goodsOfCategory"
                    dataset="MbDataSet_oJr3uyMj"
                    refreshable
                    pagination
                    item={Goods}
                    getFetchingView={this.MbDataSet_oJr3uyMj.data.length ? undefined : AwaitedGoods}
                    style={styles.list}
                  />
                </View>
              </View>
            </>
          );
        }}
      </OwnRecord>
    );
  },
});

/**
 * Repeats the layout of the loaded page with the same styles, so that little moves when the
 * categories arrive. The bar holds the place of the order bar.
 */
const Awaited = () => (
  <>
    <AwaitedCategories />
    <View style={styles.lower}>
      <View style={styles.seconds} />
      <View style={styles.goods}>
        <View style={styles.bar} />
        <AwaitedGoods />
      </View>
    </View>
  </>
);

/**
 * Used in two places: in `Awaited`, before there are categories, and as the list's fetching view
 * while the goods data set has no rows. Once it has rows the list gets undefined instead of this
 * view.
 */
const AwaitedGoods = () => (
  <View accessibilityRole="progressbar" accessibilityLabel={t('common_loading')}>
    {[0, 1, 2, 3, 4, 5].map((key) => (
      <View key={key} style={[styles.line, styles.awaited]}>
        <GoodsPicture style={styles.picture} />
        <View style={styles.text}>
          <View style={styles.words} />
          <View style={[styles.words, styles.fewer]} />
        </View>
      </View>
    ))}
  </View>
);

/**
 * The props after the spread win over any of the same name from `cardOf`. The whole row goes along
 * as `item`.
 */
const Goods = (goods: ListedGoods) => (
  <View style={styles.line}>
    <GoodsLine {...cardOf(goods)} preText="优选价" OpenCart item={goods} />
  </View>
);

/**
 * A ScrollView grows by default, so `flexGrow: 0` is what holds the left column at 23% and leaves
 * the rest to the goods. The chosen category has the white of the goods area and so looks joined
 * to it.
 */
const styles = StyleSheet.create({
  lower: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  seconds: { flexGrow: 0, width: '23%' },
  second: { minHeight: 52, justifyContent: 'center', padding: 8 },
  chosen: { backgroundColor: 'white' },
  name: { textAlign: 'center' },
  goods: { flex: 1, backgroundColor: 'white' },
  list: { flex: 1 },
  line: { marginHorizontal: 8, paddingVertical: 12, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: lineColor },
  bar: { height: 44 },
  awaited: { flexDirection: 'row', gap: 12, height: 130 },
  picture: { width: '27%', alignSelf: 'flex-start', borderRadius: 8 },
  text: { flex: 1, gap: 10, paddingTop: 4 },
  words: { height: 12, borderRadius: 4, backgroundColor: awaitedGround },
  fewer: { width: '50%' },
});
