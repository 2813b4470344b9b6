/*
 * Shows a summary of one product with recommendations below it. The page is opened with FgoodsId
 * and FshopId, which the dataset's given entry maps to the fields Fid and FshopId of the record to
 * load. OwnRecord renders the summary from that record, and a tap on it pushes the same two ids on
 * to the product's own page.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, MbScrollView, Touchable, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import Recommendations from '#/pages/APP/ShouYe/view/ShangPinTuiJian';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { GoodsSummary } from '../dataset/XiangSiShangPin';

/**
 * Fid and FshopId are named because the press handler hands both on.
 */
type Goods = RowOf<typeof GoodsSummary, 'Fid' | 'FshopId'>;

/** 相似商品: one of the goods, and what else members like. */
export default page<PageWith<{ told: ToldGoods }>>({
  datasets: { MbDataSet_uyipg6bl: { model: GoodsSummary, given: { Fid: 'FgoodsId', FshopId: 'FshopId' } } },
  pushes: { MbPushData_Rd39Ghtu: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }) },

  // Recommendations disappear only when the dataset's standing is 'failed'; in any other standing
  // they are shown, even before the record has come. A weight of 1.5 reads 重量：1.5kg, while null or
  // the number 0 leaves the label without a value or unit.
  render() {
    return (
      <>
        <MbNavigationBar title="相似商品" />
        <MbScrollView>
          <OwnRecord dataset="MbDataSet_uyipg6bl" missing="商品不存在或已下架">
            {(goods: Goods) => (
              <Touchable
                onPress={() => this.MbPushData_Rd39Ghtu.push<ToldGoods>({ FgoodsId: goods.Fid, FshopId: goods.FshopId })}
                style={styles.goods}
              >
                <GoodsPicture picture={goods.Fimg} style={styles.picture} />
                <View style={styles.text}>
                  <Words numberOfLines={2}>{goods.Fname}</Words>
                  <Words size="small" quiet>
                    重量：{goods.Fweight ? `${goods.Fweight}kg` : ''}
                  </Words>
                  <Price money={goods.Fmoney} size={16} />
                </View>
              </Touchable>
            )}
          </OwnRecord>
          {this.MbDataSet_uyipg6bl.standing !== 'failed' && <Recommendations id="ShangPinTuiJian" isAutoLoadData />}
        </MbScrollView>
      </>
    );
  },
});

/**
 * alignSelf keeps the picture from being stretched to the height of the text, and flex: 1 gives
 * the text the remaining width, so that long names wrap inside the row.
 */
const styles = StyleSheet.create({
  goods: { flexDirection: 'row', gap: 12, margin: 12, padding: 12, borderRadius: 12, backgroundColor: 'white' },
  picture: { width: '27%', alignSelf: 'flex-start', borderRadius: 8 },
  text: { flex: 1, gap: 4 },
});
