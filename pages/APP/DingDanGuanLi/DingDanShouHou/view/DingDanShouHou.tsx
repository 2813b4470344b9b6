/*
 * Lays out the application for an after-sales case: the order's goods, then either the choice of a
 * type or the refund form, and a sheet with the reasons. The type in the page state decides
 * between the two; TypeChoice sets it, or the mount handler does so for goods that have not been
 * sent. The goods are rows that the opening page names by order number. MbDataSet_IBwPammw gets
 * its new record on mounting and is the one that is saved.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbFloatLayout, MbListView, MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { NewAfterSales } from '../dataset/DingDanShouHou';
import { NewAfterSalesLines } from '../dataset/DingDanShouHou_ShouHouShangPin';
import { RefundReasons } from '../dataset/DingDanShouHou_TuiHuoYuanYin';
import handlers, { linesOf, paidForOrder, type Application } from '../func/DingDanShouHou';
import { PaidGoods } from './parts/PaidGoods';
import { RefundForm } from './parts/RefundForm';
import { TypeChoice } from './parts/TypeChoice';

/** 申请售后 */
export default page<Application>({
  handlers,
  saves: true,
  datasets: {
    // The amount that the shop gives back, FM2, follows the amount that the buyer asks for, FM1.
    MbDataSet_IBwPammw: { model: NewAfterSales, fields: { FM1: { fireTarget: ['FM2'] }, FM2: { default: ({ FM1 }) => FM1 } } },
    MbDataSet_Cx15ev6S: { model: NewAfterSalesLines, pageSize: -1 },
    MbDataSet_gZsb6I9v: { model: RefundReasons, action: 'autoAction' },
  },

  render() {
    // Both stay in the page state while the member chooses; the submit handler copies them into
    // the record as FC2 and FC1.
    const { type, reason } = this.state;
    const lines = linesOf(this);
    // Only the first line is read: an Fmoney of 200 with an Fdiscount of 0.9 gives 180, an
    // Fdiscount of 0 leaves 200, and without lines the result is 0.
    const paid = paidForOrder(lines);
    return (
      <>
        <MbNavigationBar title="申请售后" />
        <MbScrollView contentContainerStyle={styles.content}>
          <OwnRecord dataset="MbDataSet_Cx15ev6S" onCard missing="订单不存在或已删除">
            {() => <PaidGoods lines={lines} paid={paid} />}
          </OwnRecord>
          {type ? (
            <RefundForm money={paid} reason={reason} chooseReason={() => this.MbFloatLayout_a8YQl2bF.show()} />
          ) : (
            <TypeChoice choose={(chosen) => this.setState({ type: chosen })} />
          )}
        </MbScrollView>
        <Foot>
          <MainButton id="MbButton_BOfLOLkV" title="提交" />
        </Foot>
        <MbFloatLayout id="MbFloatLayout_a8YQl2bF" title="退款原因" floatSize="55%" floatDuration={200}>
          <MbListView
            id="MbListView_p7QexvqD"
            dataset="MbDataSet_gZsb6I9v"
            singleSelect
            showSeparatorLine
            hiddenFootText
            item={Reason}
            style={styles.reasons}
          />
        </MbFloatLayout>
      </>
    );
  },
});

const Reason = ({ FC1 }: RowOf<typeof RefundReasons>) => <Words style={styles.reason}>{FC1}</Words>;

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  reasons: { flex: 1 },
  reason: { padding: 16 },
});
