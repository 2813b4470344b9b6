/*
 * Shows one after-sales case without any input: consignee and address, the goods, and the order's
 * amounts. OwnRecord hands over the loaded cases, the last of them is drawn, and orderOf renames
 * its fields for OrderInfo.
 */
import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { OrderInfo } from '#/pages/shared/orders/OrderInfo';
import { WholeAfterSales } from '../dataset/ShouHouXiangQing';
import { orderOf, type Case } from '../func/cases';
import { Goods } from './parts/Goods';

/** 售后详情 */
export default page({
  datasets: {
    MbDataSet_FAMMCbWp: { model: WholeAfterSales, zcQuery: true },
  },

  // Taking the last case needs at least one; an empty result is left to OwnRecord and its missing
  // text.
  render: () => (
    <>
      <MbNavigationBar title="售后详情" />
      <OwnRecord dataset="MbDataSet_FAMMCbWp" missing="售后单不存在或已删除">
        {(_first, cases: Case[]) => <Newest {...cases.at(-1)!} />}
      </OwnRecord>
    </>
  ),
});

/**
 * The goods appear with the prices of their lines as loaded, whereas PaidGoods applies the
 * discount first.
 */
const Newest = (shown: Case) => (
  <MbScrollView contentContainerStyle={styles.content}>
    <Card>
      <Words size="medium" strong numberOfLines={1}>{`${shown.Fconsignee_MN ?? ''}  ${shown.Fphone_MN ?? ''}`}</Words>
      <Words quiet numberOfLines={2}>
        {shown.SQ_ADDRESS}
      </Words>
    </Card>
    <Goods title="商品信息" lines={shown.GswAL0JP} />
    <OrderInfo order={orderOf(shown)} />
  </MbScrollView>
);

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
