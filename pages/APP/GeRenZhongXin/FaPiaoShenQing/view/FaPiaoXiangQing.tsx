/*
 * Shows the progress of one invoice and the orders it covers. The header record comes first: the
 * steps and the list of lines are drawn inside `OwnRecord`, once there is an invoice. A press on a
 * line goes to the handler named after the list's id, which picks one of the order pages in
 * `pushes` by the order's number and state, so the keys there must match the ones the handler
 * uses.
 */
import { StyleSheet, View } from 'react-native';
import { MbListView, MbNavigationBar, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { InvoiceLines, WholeInvoices } from '../dataset/KaiFaPiao';
import handlers from '../func/FaPiaoXiangQing';
import { ContactUs } from './invoice/ContactUs';
import { Steps } from './invoice/Steps';

/** 发票详情: how far it has come, and what it covers. */
export default page({
  handlers,
  datasets: {
    MbDataSet_KoZualc9: { model: WholeInvoices, zcQuery: true, follows: 'orders' },
    MbDataSet_dlvdNHo6: { model: InvoiceLines },
  },
  pushes: {
    MbPushData_n1SLarhh: open('WoDeDingDan_YiWanCheng_XiangQing'),
    MbPushData_onItsWay: open('WoDeDingDan_DaiShouHuo_XiangQing'),
    MbPushData_closed: open('WoDeDingDan_YiQuXiao_XiangQing'),
    MbPushData_K4jHuAev: open('KeFu'),
  },

  // Only 已出票 reaches step 3. Every other state, 等待出票 and 提交成功 included, counts as step 2.
  render: () => (
    <>
      <MbNavigationBar title="发票详情" />
      <OwnRecord dataset="MbDataSet_KoZualc9" missing="发票不存在或已删除">
        {({ Fstate }: RowOf<typeof WholeInvoices>) => (
          <>
            <Steps reached={Fstate === '已出票' ? 3 : 2} />
            <MbListView
              id="MbListView_BFjeVBMS"
              dataset="MbDataSet_dlvdNHo6"
              refreshable
              hiddenFootText
              item={Line}
              footer={<ContactUs id="MbGridRow_saTjlTWs" push="MbPushData_K4jHuAev" />}
            />
          </>
        )}
      </OwnRecord>
    </>
  ),
});

/**
 * Cuts the time to its first ten characters, so "2024-03-05 14:20:00" shows as "2024-03-05"; a
 * line without a time shows no day.
 */
const Line = ({ ForderNo, SYS_FWRITETIME_1G }: RowOf<typeof InvoiceLines>) => (
  <View style={styles.line}>
    <Words style={styles.order}>{`订单号 ${ForderNo ?? ''}`}</Words>
    <Words size="small" quiet>
      {SYS_FWRITETIME_1G?.slice(0, 10)}
    </Words>
  </View>
);

/**
 * `minHeight` with wrapping lets a long number push the day onto a second line, and the row grows
 * with it.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', gap: 8,
    minHeight: 48, marginHorizontal: 12, marginTop: 8, paddingHorizontal: 16, paddingVertical: 8, borderRadius: 12, backgroundColor: 'white',
  },
  order: { flexGrow: 1, flexShrink: 1 },
});
