/*
 * Lets the member complete and submit an invoice for the payments chosen before. The handlers fill
 * in the amount, type and content on mounting, which is why those are read-only here. Both forms
 * edit the same record, and the submit button saves it.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { MbForm, MbFormField, MbTagView } from '#/framework/form';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { invoiceFields } from '../dataset/invoiceFields';
import { InvoiceLines, WholeInvoices } from '../dataset/KaiFaPiao';
import handlers, { type InvoiceForm } from '../func/KaiFaPiao';

/** 开发票 */
export default page<InvoiceForm>({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_EHy5Po1c: { model: WholeInvoices, fields: invoiceFields, autoTrim: true },
    MbDataSet_kisK5UVf: { model: InvoiceLines },
  },

  // `isPerson` is unset until a header type is picked, so the tax number shows at first. For a
  // person the handler also lifts the requirement and clears the value, so the hidden field
  // neither blocks saving nor keeps an old number.
  render() {
    return (
      <>
        <MbNavigationBar title="开发票" />
        <MbScrollView>
          <MbForm dataset="MbDataSet_EHy5Po1c">
            <MbFormField field="Fmoney" readonly />
            <MbFormField field="Ftype" readonly />
            <MbFormField field="Fcontent" readonly />
          </MbForm>
          <MbForm dataset="MbDataSet_EHy5Po1c">
            <MbTagView id="MbFormField_aZnEGf77" field="FheaderType" />
            <MbFormField field="Fheader" placeholder="不超过16个字符" />
            {!this.state.isPerson && <MbFormField field="FtaxNum" placeholder="请输入税号" />}
            <MbFormField field="Femail" placeholder="不超过30个字符" keyboardType="email-address" autoComplete="email" />
          </MbForm>
        </MbScrollView>
        <Foot>
          <MainButton id="MbButton_BMkhkF5a" title="提交" />
        </Foot>
      </>
    );
  },
});
