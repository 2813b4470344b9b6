/*
 * Lists a member's invoices with refresh and paging, and puts a link to customer service below the
 * list. The dataset and both pushes are declared under node ids, and the elements in render refer
 * to them by the same strings, so an id has to change in both places. A row's push passes its
 * FNUMBER on to the detail page.
 */
import { StyleSheet, View } from 'react-native';
import { MbListView, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { open } from '#/pages/shared/server/open';
import { Invoices } from '../dataset/FaPiaoShenQing';
import { WholeInvoices } from '../dataset/KaiFaPiao';
import { ContactUs } from './invoice/ContactUs';

/** 已完成: the member's invoices, those to come as well. */
export default page({
  datasets: { MbDataSet_OVsV7RUM: { model: Invoices, action: 'autoAction', follows: 'orders' } },
  pushes: {
    MbPushData_R2qnZLLj: open('FaPiaoXiangQing', { shows: [WholeInvoices, { FNUMBER: 'FNUMBER' }] }),
    MbPushData_M46HghNG: open('KeFu'),
  },

  render: () => (
    <>
      <MbListView
        id="MbListView_NRHLl6QW"
        dataset="MbDataSet_OVsV7RUM"
        push="MbPushData_R2qnZLLj"
        refreshable
        pagination
        header={
          <Words size="small" quiet style={styles.hint}>
            特别提示：如需更改发票请点击下方“联系我们”。
          </Words>
        }
        item={Invoice}
      />
      <ContactUs id="MbGridRow_rDCCdKYl" push="MbPushData_M46HghNG" />
    </>
  ),
});

/**
 * The state 提交成功 is shown as 等待出票, while other states appear unchanged. The time is cut to 16
 * characters, so a text like "2024-05-01 09:30:15" ends at the minutes; without a time the place
 * stays empty.
 */
const Invoice = ({ SYS_FWRITETIME, Fstate, Fheader, Fmoney }: RowOf<typeof Invoices>) => (
  <Card listed style={styles.invoice}>
    <View style={styles.line}>
      <Words size="small" quiet style={styles.wide}>
        {SYS_FWRITETIME?.slice(0, 16)}
      </Words>
      <Words>{Fstate === '提交成功' ? '等待出票' : Fstate}</Words>
    </View>
    <View style={styles.line}>
      <Words strong style={styles.wide}>
        {Fheader}
      </Words>
      <Price money={Fmoney} />
    </View>
  </Card>
);

/**
 * wide takes the spare room of a line and so pushes the state or price to the right edge.
 */
const styles = StyleSheet.create({
  hint: { margin: 16, marginBottom: 0 },
  invoice: { gap: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  wide: { flexGrow: 1, flexShrink: 1 },
});
