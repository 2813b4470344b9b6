import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  __didMount_TuiKaShenQing() {
    this.MbDataSet_D0yKYiq5.add({});
  },

  /** "提现" */
  onPress_ghjWTwV4() {
    const hindrance = whatHinders(this);
    if (hindrance) return MessageManager.show(hindrance, 'warn');
    return this.whileBusy(() => this.MbDataSet_D0yKYiq5.save());
  },

  aftersave_D0yKYiq5({ status }) {
    if (status !== 200) return;
    const { MbDataSet_dGfFUoa2: wallets } = this;
    Object.assign(wallets.data[0], { Ffreeze: true });
    wallets.save({ requestParam: { showError: false } }).catch(() => {});
    // Whoever has left learns it all the same.
    if (this.isRemoved) MessageManager.show('退卡申请提交成功', 'success');
    else this.MbFloatLayout_ylAoO9S1.show();
  },

  /** The application says all there is to say. */
  aftersave_dGfFUoa2() {},
});

/** Pressed again, a way is none. */
export function toggleWay(page: MbComponent, way: string) {
  const application = page.MbDataSet_D0yKYiq5.curRecord;
  application.Ftype = application.Ftype === way ? '' : way;
  // The bank belongs to the other way.
  if (application.Ftype !== '银行卡') application.FbankName = '';
  page.forceUpdate();
}

function whatHinders({ MbDataSet_D0yKYiq5: applications, MbDataSet_dGfFUoa2: wallets }: MbComponent) {
  const { Ftype, Faccount, FuserName, FbankName } = applications.curRecord;
  const isFilled = (...texts: (string | null | undefined)[]) => texts.every((text) => text?.trim());
  if (!Ftype) return '请选择提现方式';
  if (Ftype === '银行卡' && !isFilled(Faccount, FuserName, FbankName)) return '请输入账号、银行名称和姓名';
  if (!isFilled(Faccount, FuserName)) return '请输入账号和姓名';
  if (wallets.data[0].Ffreeze) return '账户已冻结';
}
