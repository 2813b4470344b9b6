import { KoFunc } from '#/framework/function/KoFunc';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** A first report begins with its defaults. */
  afterload_myReport() {
    if (!this.MbDataSet_myReport.getCount()) this.MbDataSet_myReport.add({});
  },

  /** "封面": cut to the shape in which the form shows it. */
  onPress_newCover() {
    const { MbDataSet_myReport: reports } = this;
    if (reports.isReadonly()) return;
    KoFunc.chooseCropImage({
      width: 600,
      height: 300,
      success: ({ path }) =>
        KoFunc.uploadFile({
          filePath: path,
          success: ({ attachment }) => (reports.curRecord.Fcover = attachment),
        }),
    });
  },

  /** "扫一扫" */
  onPress_scanCode() {
    this.scanCode((code) => this.MbFormField_sealCode.onEndEditing(code));
  },

  /** "只读" */
  onPress_readOnly() {
    const { MbDataSet_myReport: reports } = this;
    reports.setReadonly(!reports.isReadonly());
  },

  /** "保存" */
  onPress_saveForm() {
    return this.whileBusy(() => this.MbDataSet_myReport.save());
  },
});
