/*
 * Shows the goods found for a word, ten to a page, and lets the member search again from the same
 * head. The word arrives as param in the push data and fills the field, and later words go through
 * the imported search. Fname is matched by like, so part of a name is enough. The dataset has no
 * autoAction here.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { MbListView, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { cardOf, type ListedGoods } from '#/pages/shared/goods/cardOf';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import { SearchHead } from '#/pages/shared/layout/SearchHead';
import { open } from '#/pages/shared/server/open';
import { FoundGoods } from '../dataset/ShangPinSouSuo';
import handlers, { search, type Results } from '../func/ShangPinSouSuoJieGuo';

/** 商品搜索结果 */
export default page<Results>({
  handlers,
  datasets: { MbDataSet_Tn9rfGMu: { model: FoundGoods, pageSize: 10, fields: { Fname: { operate: 'like' } }, follows: 'wallet' } },
  pushes: { MbPushData_U6lYFVVE: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }) },

  // Opened without push data, the page gives the head an undefined word, and its placeholder is
  // left to show.
  render() {
    return (
      <>
        <SearchHead word={this.getPushCustomData()?.param} placeholder="请输入" onSearch={(word) => search(this, word)} />
        <View style={styles.title}>
          <Words size="medium" strong>
            Lumeta
          </Words>
          <Words size="medium" strong color={accentColor}>
            智能搜索
          </Words>
          <View style={styles.picture}>
            <Picture source={require('@lobehub/fluent-emoji-3d/assets/1f50d.webp')} />
          </View>
        </View>
        <MbListView id="MbListView_goodsFound" dataset="MbDataSet_Tn9rfGMu" refreshable pagination item={Found} />
      </>
    );
  },
});

/**
 * The preText stands after the spread, so 优选价 wins over any preText that cardOf might bring.
 */
const Found = (goods: ListedGoods) => (
  <Card dense listed>
    <GoodsLine {...cardOf(goods)} preText="优选价" />
  </Card>
);

/**
 * The magnifier needs a sized box around it, since Picture is given no size of its own here.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12, paddingTop: 10 },
  picture: { width: 24, height: 24 },
});
