/*
 * Asks the buyer for the number of the parcel that goes back, beside what was paid, the refund and
 * the address to send to. The rows are found by order number, so there can be several cases. The
 * load handler makes the one that toSend picks the current record, and the view draws by the same
 * rule, so that the number typed in belongs to the case on display. Submitting sets that record to
 * 待收件 and saves it.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { MbForm, MbFormField } from '#/framework/form';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Entry } from '#/pages/shared/layout/Entry';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { WholeAfterSales } from '../dataset/ShouHouXiangQing';
import { paidForLines, type Case } from '../func/cases';
import handlers, { toSend } from '../func/ShouHouXiangQing_DaiJiJian';
import { PaidGoods } from './parts/PaidGoods';

/** 申请售后：寄回商品 */
export default page({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_Gn6ej9AT: { model: WholeAfterSales, zcQuery: true, autoTrim: true },
  },

  // Of cases in the states 退款失败, 待寄件 and 退款成功 the second is drawn; without one in 待寄件 it is the
  // last.
  render: () => (
    <>
      <MbNavigationBar title="申请售后" />
      <OwnRecord dataset="MbDataSet_Gn6ej9AT" missing="售后单不存在或已删除">
        {(_first, cases: Case[]) => <CaseToSend {...toSend(cases)} />}
      </OwnRecord>
    </>
  ),
});

/**
 * The paid sum adds up the lines' shares and then applies the first line's discount: 60 and 40 at
 * 0.9 give 90. The refund is the shop's amount FM2, which is read from the case and not worked out
 * from that sum.
 */
const CaseToSend = (shown: Case) => (
  <>
    <MbScrollView contentContainerStyle={styles.content}>
      <PaidGoods lines={shown.GswAL0JP} paid={paidForLines(shown.GswAL0JP)} />
      <Card>
        <Entry label="退款金额：">
          <Price money={shown.FM2} />
        </Entry>
        <Entry label="退款原因">
          <Words style={styles.text}>{shown.FC1}</Words>
        </Entry>
      </Card>
      <Card title="收货地址">
        <Words>{shown.SQ_LXR}</Words>
        <Words quiet>{shown.FADDRESS}</Words>
      </Card>
      <MbForm dataset="MbDataSet_Gn6ej9AT" style={styles.form}>
        <MbFormField field="FexpressNumber" title="快递单号" placeholder="点击填写快递单号" />
      </MbForm>
    </MbScrollView>
    <Foot>
      <MainButton id="MbButton_JN4ujO2V" title="提交" />
    </Foot>
  </>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  text: { flexShrink: 1, textAlign: 'right' },
  form: { marginHorizontal: 0, marginTop: 0 },
});
