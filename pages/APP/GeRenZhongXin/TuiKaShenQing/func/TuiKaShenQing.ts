import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { save } from '#/pages/shared/server/save';

export type Way = '支付宝' | '银行卡';

/** `way` is where the money goes. */
export type CardRefund = PageWith<{ state: { way?: Way } }>;

export default handlers<CardRefund>({
  __didMount_TuiKaShenQing() {
    this.MbDataSet_D0yKYiq5.add({});
  },

  /** "提现" */
  async onPress_ghjWTwV4() {
    const { MbDataSet_D0yKYiq5: applications, MbDataSet_dGfFUoa2: wallets } = this;
    const { way: Ftype } = this.state;
    const hindrance = whatHinders(this);
    if (hindrance) return refuse(hindrance);
    // The name of a bank may be left from the other way, and does not belong here.
    Object.assign(applications.curRecord, { Ftype, ...(Ftype === '支付宝' && { FbankName: '' }) });
    await save(this, applications);
    // A member who has left the page learns it from the message bar.
    if (this.isRemoved) MessageManager.show('退卡申请提交成功', 'success');
    else this.MbFloatLayout_ylAoO9S1.show();
    Object.assign(wallets.data[0], { Ffreeze: true });
    await wallets.save({ requestParam: { showError: false }, isFollowed: true }).catch(() => {});
    changed('wallet');
  },
});

function whatHinders({ state: { way }, MbDataSet_D0yKYiq5: applications, MbDataSet_dGfFUoa2: wallets }: CardRefund) {
  const { Faccount, FuserName, FbankName } = applications.curRecord;
  const isFilled = (...texts: (string | null | undefined)[]) => texts.every((text) => text?.trim());
  if (!way) return '请选择提现方式';
  if (way === '银行卡' && !isFilled(Faccount, FuserName, FbankName)) return '请输入账号、银行名称和姓名';
  if (!isFilled(Faccount, FuserName)) return '请输入账号和姓名';
  if (wallets.data[0].Ffreeze) return '账户已冻结';
}
