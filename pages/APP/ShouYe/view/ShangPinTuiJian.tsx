/*
 * Shows goods in two columns under the title 推荐, made to be embedded in another page. The list has
 * no refreshing, paging, foot text or empty view of its own, as the page around it does the
 * scrolling. The state can switch the whole block off.
 */
import { StyleSheet, View } from 'react-native';
import { MbListView } from '#/framework/components/list/MbListView';
import { Words } from '#/framework/runtime/layout/Words';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { cardOf } from '#/pages/shared/goods/cardOf';
import { open } from '#/pages/shared/server/open';
import { FoundGoods } from '../dataset/ShangPinSouSuo';
import handlers, { type Recommendations } from '../func/ShangPinTuiJian';
import GoodsCard from './ShangPinXinXiZuJian_DuoLie';

/** 推荐: a few goods below what a page is about. It scrolls with that page. */
export default page<Recommendations>({
  handlers,
  datasets: { MbDataSet_PyvBGKrW: { model: FoundGoods, pageSize: 10, follows: 'wallet' } },
  pushes: {
    MbPushData_t5UYaguE: open('ShangPinXiangQing', { unit: 'ZHP0I0tU', navigationType: 'navigate' }),
  },

  // Everything here depends on isSuggest, including the title, so no lone heading is left when it
  // is off.
  render() {
    // No initial state is declared, so the default makes undefined count as true. It does not
    // cover null, which hides the block just as false does.
    const { isSuggest = true } = this.state;
    if (!isSuggest) return null;
    return (
      <>
        <Words size="medium" strong style={styles.title}>
          推荐
        </Words>
        <View style={styles.goods}>
          <MbListView
            id="MbListView_Kk2FgmIy"
            dataset="MbDataSet_PyvBGKrW"
            numColumns={2}
            showEmptyView={false}
            hiddenFootText
            item={GoodsCell}
          />
        </View>
      </>
    );
  },
});

/**
 * The shop's name comes from Fname_LT and stands after the spread, so it wins over an FshopName
 * from cardOf.
 */
const GoodsCell = (goods: RowOf<typeof FoundGoods, 'Fid' | 'FshopId'>) => (
  <View style={styles.cell}>
    <GoodsCard {...cardOf(goods)} FshopName={goods.Fname_LT} />
  </View>
);

/**
 * The numbers belong together: 7 of padding and 5 of cell margin make the 12 that the title has,
 * and two cells' margins make a gap of 10, equal to the space between rows.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: 12, marginTop: 16, marginBottom: 12 },
  goods: { paddingHorizontal: 7 },
  cell: { marginHorizontal: 5, marginBottom: 10 },
});
