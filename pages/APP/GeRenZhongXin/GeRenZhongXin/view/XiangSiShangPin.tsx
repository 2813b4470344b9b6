import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, MbScrollView, Touchable, Words } from '#/framework/components';
import { t } from '#/framework/core/i18n';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import Recommendations from '#/pages/APP/ShouYe/view/ShangPinTuiJian';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { open } from '#/pages/shared/server/open';
import { Price } from '#/pages/shared/goods/Price';
import { Jlsp2BRA } from '../dataset/XiangSiShangPin';
import handlers, { loadGoods } from '../func/XiangSiShangPin';

/** 相似商品: one of the goods, and what else members like. */
export default page({
  handlers,
  datasets: { MbDataSet_uyipg6bl: { model: Jlsp2BRA } },
  pushes: { MbPushData_Rd39Ghtu: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }) },

  render() {
    const { goods, hasFailed } = this.state;
    return (
      <>
        <MbNavigationBar title="相似商品" />
        <MbScrollView>
          {goods ? (
            <Touchable id="MbGridRow_H2jnCR1a" style={styles.goods}>
              <GoodsPicture picture={goods.Fimg} style={styles.picture} />
              <View style={styles.text}>
                <Words numberOfLines={2}>{goods.Fname}</Words>
                <Words size="small" quiet>
                  重量：{goods.Fweight ? `${goods.Fweight}kg` : ''}
                </Words>
                <Price money={String(goods.Fmoney ?? '')} size={16} />
              </View>
            </Touchable>
          ) : goods === null ? (
            <Nothing>商品不存在或已下架</Nothing>
          ) : (
            <PagePlaceholder failure={hasFailed && t('Page_dataQueryError')} retry={() => void loadGoods(this)} />
          )}
          <Recommendations id="ShangPinTuiJian" isAutoLoadData />
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({
  goods: { flexDirection: 'row', gap: 12, margin: 12, padding: 12, borderRadius: 12, backgroundColor: 'white' },
  picture: { width: '27%', alignSelf: 'flex-start', borderRadius: 8 },
  text: { flex: 1, gap: 4 },
});
