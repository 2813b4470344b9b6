import { guid } from '#/framework/core/values/guid';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { save } from '#/pages/shared/server/save';

/** What the invoice comes to, what it is for, and the numbers of its orders, each with a comma behind it. */
export type Told = { covered: { FCOUNT: number; Ftype: string; FNUMBERS: string } };

/** `isPerson`: the invoice is for somebody who is no enterprise, and so has no tax number. */
export type InvoiceForm = PageWith<{ told: Told; state: { isPerson?: boolean } }>;

export default handlers<InvoiceForm>({
  /** One invoice, with a line for each order that it covers. */
  __didMount_KaiFaPiao() {
    const { FCOUNT = 0, Ftype, FNUMBERS = '' } = this.getPushCustomData()?.covered ?? {};
    const { MbDataSet_EHy5Po1c: invoices, MbDataSet_kisK5UVf: lines } = this;
    // A quick member has begun to fill in the form already, so there may be a record.
    Object.assign(invoices.curRecord, { Fmoney: Number(FCOUNT).toFixed(2), Ftype: '电子普通发票', Fcontent: Ftype });
    for (const ForderNo of FNUMBERS.split(',')) if (ForderNo) lines.add({ FGUID: guid(), ForderNo });
  },

  onEndEditing_aZnEGf77(headerType: string) {
    const { MbDataSet_EHy5Po1c: invoices } = this;
    const isPerson = headerType === '个人/非企业单位';
    invoices.setFieldRequired('FtaxNum', !isPerson);
    if (isPerson) invoices.curRecord.FtaxNum = null;
    this.setState({ isPerson });
  },

  /** "提交" */
  async onPress_BMkhkF5a() {
    await save(this, this.MbDataSet_EHy5Po1c);
    changed('orders');
    tellDone(this, '提交成功');
  },
});
