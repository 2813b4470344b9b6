/*
 * Offers the payments that still lack an invoice, lets the member tick several, and sends them on
 * to the invoice form together. The marks live in the list, and its handlers redraw this page when
 * they change, so the foot's sum and "全选" are derived from the selection on every render.
 */
import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbListView, Tick, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { Foot } from '#/pages/shared/layout/Foot';
import { open } from '#/pages/shared/server/open';
import { InvoiceablePayments } from '../dataset/FaPiaoShenQing';
import handlers, { chooseAll, chosenOf, invoice, sumOf } from '../func/FaPiaoLieBiao';
import { ContactUs } from './invoice/ContactUs';
import { PaymentToInvoice } from './invoice/Payment';

/**
 * Payments whose invoice is waiting or issued are left out. The form reports a change of 'orders'
 * after saving, which this dataset follows, so that payments just applied for can drop out of the
 * list.
 */
const notInvoiced = {
  queryCdions: { join: 'and', items: [{ name: 'Fstate', sign: 'notIn', value: ['等待出票', '已出票'], dataType: 'dbString' }] },
};

/** 可开票: paid orders and gift cards without an invoice. */
export default page({
  handlers,
  datasets: {
    MbDataSet_BYEdOYYV: {
      model: InvoiceablePayments,
      action: 'autoAction',
      zcQuery: true,
      defaultCdions: notInvoiced,
      follows: 'orders',
    },
  },
  pushes: {
    MbPushData_ZHcxKkjk: open('KaiFaPiao'),
    MbPushData_QRmwRFpX: open('KeFu'),
  },

  render() {
    const chosen = chosenOf(this);
    // Counts the rows loaded so far, not all that the server has. With 20 loaded and 20 ticked,
    // "全选" shows as ticked; after a further page it no longer does. The check for more than 0
    // keeps an empty list, where 0 equals 0, from looking fully chosen.
    const count = this.MbDataSet_BYEdOYYV.data.length;
    return (
      <>
        <MbListView
          id="MbListView_oRQLaxNX"
          dataset="MbDataSet_BYEdOYYV"
          refreshable
          pagination
          multiSelect
          selectIconLocation="left"
          selectedCheckField="FNUMBER"
          header={
            <Words size="small" quiet style={styles.hint}>
              * 特别提示：Lumeta目前只支持开具电子发票，电子发票与纸质发票具有相同的法律效应，在发起申请后，工作人员会将发票发送到对应的邮箱中，请注意查收！
            </Words>
          }
          item={PaymentToInvoice}
        />
        <ContactUs id="MbGridRow_OGmEtqe9" push="MbPushData_QRmwRFpX" />
        <Foot
          summary={
            <>
              <Tick text="全选" isTicked={count > 0 && chosen.length === count} onChange={(isTicked) => chooseAll(this, isTicked)} />
              <Price before="开票金额：" money={sumOf(chosen)} />
            </>
          }
        >
          <MainButton title="去开票" onPress={() => invoice(this)} />
        </Foot>
      </>
    );
  },
});

const styles = StyleSheet.create({ hint: { margin: 16, marginBottom: 0 } });
