/*
 * Lists the member's after-sales cases as cards whose buttons depend on the state of the case. One
 * push node opens a case by its own FGUID; the other two, for a new application and for the parcel
 * form, go by the order number. The delete and refund detail buttons are handled by their ids in
 * the handlers, while the others name a push or a function here. The dataset follows 'orders', the
 * name that submitted reports as changed once a form has been sent.
 */
import { confirmColor, dangerColor, quietColor, waitingColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { MbListView, MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { open } from '#/pages/shared/server/open';
import { NewAfterSalesLines } from '../dataset/DingDanShouHou_ShouHouShangPin';
import { MyAfterSales } from '../dataset/ShouHouLieBiao';
import { WholeAfterSales } from '../dataset/ShouHouXiangQing';
import type { ListedCase } from '../func/cases';
import handlers, { showParcel } from '../func/ShouHouLieBiao';

/** 退换售后 */
export default page({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_bZ2Sg2Uw: { model: MyAfterSales, action: 'autoAction', zcQuery: true, follows: 'orders' },
  },
  pushes: {
    MbPushData_HVWPWchd: open('ShouHouXiangQing', { shows: [WholeAfterSales, { FGUID: 'FGUID' }] }),
    MbPushData_iMT2tGsF: open('DingDanShouHou', { shows: [NewAfterSalesLines, { FNUMBER: 'FDDH' }] }),
    MbPushData_HETcM1QE: open('ShouHouXiangQing_DaiJiJian', { shows: [WholeAfterSales, { FDDH: 'FDDH' }] }),
  },

  render: () => (
    <>
      <MbNavigationBar title="退换售后" />
      <MbListView dataset="MbDataSet_bZ2Sg2Uw" refreshable pagination hiddenFootText item={Case} />
    </>
  ),
});

/** The colours of the states, dark enough to be read on white. */
const stateColors: Record<string, string> = {
  退款中: waitingColor, 退款失败: dangerColor, 退款成功: confirmColor, 待寄件: quietColor, 寄件中: waitingColor,
};

/**
 * In the state 待寄件 the two detail buttons part ways: 换货详情 opens the case itself, 退款详情 the form for
 * the parcel number. 待审核 and 待收件 have neither a colour in stateColors nor a button besides 退款详情.
 */
const Case = ({ SQ_FD2, FSTATE, FM1, iKkZXWJ0 }: ListedCase) => (
  <OrderCard
    title={`申请时间：${SQ_FD2 ?? ''}`}
    state={FSTATE}
    stateColor={stateColors[FSTATE ?? '']}
    goods={iKkZXWJ0.map((line, index) => <OrderLine key={index} line={line} />)}
    moneyLabel="应付款"
    money={FM1 ?? 0}
  >
    {FSTATE === '退款失败' && <SmallButton id="MbButton_FOHGFr4b" title="重新申请" isMain push="MbPushData_iMT2tGsF" />}
    {FSTATE === '退款成功' && <SmallButton id="MbButton_iFIBHMnT" title="删除记录" quiet />}
    {FSTATE === '寄件中' && <SmallButton title="查看物流" quiet onPress={showParcel} />}
    {(FSTATE === '待寄件' || FSTATE === '寄件中') && <SmallButton title="换货详情" quiet push="MbPushData_HVWPWchd" />}
    <SmallButton id="MbButton_EeFX2U4T" title="退款详情" />
  </OrderCard>
);
