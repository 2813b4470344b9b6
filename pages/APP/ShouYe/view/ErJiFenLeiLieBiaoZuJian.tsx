import { ScrollView, StyleSheet, View } from 'react-native';
import { accentColor, lineColor, quietColor } from '#/app/colors';
import { MbListView, PressArea, SortBar, Words } from '#/framework/components';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { cardOf } from '#/pages/shared/goods/cardOf';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { open } from '#/pages/shared/server/open';
import { JmBx3SUC } from '../dataset/ShangPinFenLei';
import { yyqoSIAF } from '../dataset/ShangPinFenLei_ShangPinLieBiao';
import handlers, { choose, loadCategories, sort, type Category, type Choice } from '../func/ErJiFenLeiLieBiaoZuJian';
import { Categories } from './mall/Categories';

const columns = [{ label: '综合', field: 'Fsort' }, { label: '价格', field: 'Fmoney' }];

/** Goods by category: the first level above them, the second at their left. */
export default page({
  handlers,
  datasets: {
    MbDataSet_AQvT506u: { model: JmBx3SUC, zcQuery: true, action: 'autoAction' },
    MbDataSet_oJr3uyMj: { model: yyqoSIAF },
  },
  pushes: { MbPushData_I1B4DmQk: open('ShangPinXiangQing', { unit: 'ZHP0I0tU' }) },

  render() {
    const categories: Category[] | undefined = this.categories;
    const { choice, hasFailed }: { choice?: Choice; hasFailed?: boolean } = this.state;
    if (!categories) {
      return <PagePlaceholder failure={hasFailed ? t('Page_dataQueryError') : undefined} retry={() => void loadCategories(this)} />;
    }
    if (!choice) return <Nothing />;
    const { category, below } = choice;
    return (
      <>
        <Categories
          categories={categories}
          chosen={category.Fid}
          onPress={(chosen) => choose(this, chosen)}
        />
        <View style={styles.lower}>
          <ScrollView style={styles.seconds}>
            {category.T6I8oUGA.map(({ Fid, Fname }) => (
              <PressArea
                key={Fid}
                aria-pressed={Fid === below}
                onPress={() => Fid !== below && choose(this, category, Fid)}
                style={[styles.second, Fid === below && styles.chosen]}
              >
                <Words color={Fid === below ? accentColor : quietColor} strong={Fid === below} style={styles.name}>
                  {Fname}
                </Words>
              </PressArea>
            ))}
          </ScrollView>
          <View style={styles.goods}>
            <SortBar columns={columns} sort={choice.sort} onChange={(order) => sort(this, order)} />
            <MbListView id="MbListView_goodsOfCategory" dataset="MbDataSet_oJr3uyMj" refreshable pagination item={Goods} style={styles.list} />
          </View>
        </View>
      </>
    );
  },
});

const Goods = (goods: Row) => (
  <View style={styles.line}>
    <GoodsLine {...cardOf(goods)} preText="优选价" OpenCart item={goods} />
  </View>
);

const styles = StyleSheet.create({
  lower: { flex: 1, flexDirection: 'row' },
  seconds: { flexGrow: 0, width: '23%' },
  second: { minHeight: 52, justifyContent: 'center', padding: 8 },
  chosen: { backgroundColor: 'white' },
  name: { textAlign: 'center' },
  goods: { flex: 1, backgroundColor: 'white' },
  list: { flex: 1 },
  line: { marginHorizontal: 8, paddingVertical: 12, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: lineColor },
});
