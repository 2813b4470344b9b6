/*
 * Shows what a shop took in over some days: the total on top, then a row for each kind of goods.
 * The opener's data names the shop and the days, and both the first load and the search box go
 * through `search`, so a typed word narrows the same shop and days. The header reads the total
 * from the loaded rows.
 */
import { StyleSheet, View } from 'react-native';
import { MbListView, Phrases, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { SearchHead } from '#/pages/shared/layout/SearchHead';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { ShopSales } from '../dataset/RiXiaoShouE';
import handlers, { askedOf, search, type Sale, type SalesPage } from '../func/ZhangFangRiXiaoShouE';

/** 日销售额: what a shop has sold on some days, goods by goods. */
export default page<SalesPage>({
  handlers,
  datasets: { MbDataSet_fR6V6VpP: { model: ShopSales, follows: 'orders' } },

  render() {
    // The same reading of the opener's data that `search` uses, so the days in the header match
    // the days queried.
    const { first, last } = askedOf(this);
    const sales = this.MbDataSet_fR6V6VpP;
    // Every row bears the total. Until the rows have come, the total is unknown, and not 0.
    const total = sales.rows<Sale>().at(-1)?.FsumMoney ?? (sales.standing === 'here' ? 0 : '—');
    // A word of blanks is trimmed to an empty one, which drops the name condition and brings all
    // goods back. A range of one day shows that day once.
    return (
      <>
        <SearchHead placeholder="请输入名称" onSearch={(word) => search(this, word.trim())} />
        <MbListView
          dataset="MbDataSet_fR6V6VpP"
          refreshable
          pagination
          header={
            <Card listed>
              <View style={styles.head}>
                <Words size="medium" strong>
                  收款金额
                </Words>
                <Phrases phrases={first === last ? [first] : [first, last]} joint="至" quiet />
              </View>
              <Price money={total} size={28} />
            </Card>
          }
          item={SoldGoods}
        />
      </>
    );
  },
});

/**
 * `Fprice` is given the amount for all pieces, not a unit price: three pieces sold for 60 in all
 * show 60 with 数量：3.
 */
const SoldGoods = ({ Fimg, FgoodsName, Fmoney, Fcount }: Sale) => (
  <Card dense listed>
    <OrderLine line={{ Fimg, FgoodsName, Fprice: Fmoney }} note={`数量：${Fcount}`} />
  </Card>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between', columnGap: 12 },
});
