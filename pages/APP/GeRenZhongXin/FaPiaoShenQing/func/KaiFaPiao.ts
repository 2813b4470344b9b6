import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** One invoice, with a line for each order that it covers. */
  __didMount_KaiFaPiao() {
    const { FCOUNT = 0, Ftype, FNUMBERS = '' } = this.getPushCustomData() ?? {};
    const { MbDataSet_EHy5Po1c: invoices, MbDataSet_kisK5UVf: lines } = this;
    // Who was quick has begun it already.
    Object.assign(invoices.curRecord, { Fmoney: Number(FCOUNT).toFixed(2), Ftype: '电子普通发票', Fcontent: Ftype });
    for (const ForderNo of FNUMBERS.split(',')) if (ForderNo) lines.add({ ForderNo });
  },

  /** Only who is no enterprise has no tax number. */
  onEndEditing_aZnEGf77(headerType) {
    const { MbDataSet_EHy5Po1c: invoices } = this;
    const hasNumber = headerType !== '个人/非企业单位';
    invoices.setFieldRequired('FtaxNum', hasNumber);
    if (!hasNumber) invoices.curRecord.FtaxNum = null;
    this.forceUpdate();
  },

  /** "提交" */
  async onPress_BMkhkF5a() {
    await this.safeHandler();
    await this.whileBusy(() => this.MbDataSet_EHy5Po1c.save());
  },

  aftersave_EHy5Po1c({ status }) {
    if (status !== 200) return;
    tellFirst('提交成功', () => {
      this.pushDataCallback('');
      this.goBack();
    });
  },
});
