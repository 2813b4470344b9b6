import { AppConfig } from '#/framework/core/config';
import { payOnline } from '#/pages/shared/paying/payOnline';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { refreshMember } from '#/pages/shared/member/member';
import { isAmount } from './isAmount';

const unit = 'pelv/APP/GeRenZhongXin/WoDeQianBao/func/WoDeQianBao.func?ftype=1';

export default handlers({
  __initPage_WoDeQianBaoChongZhi() {
    Object.assign(this.state, { payType: '1' });
  },

  onEndEditing_I8bTwXRf(money) {
    if (isAmount(money)) return;
    MessageManager.show('输入合法金额数字，且保留2位！', 'warn');
    this.MbTextInput_I8bTwXRf.clean();
  },

  /** "充值" */
  onPress_AyZvNGC9() {
    const Fmoney = this.MbTextInput_I8bTwXRf.getValue();
    if (isAmount(Fmoney)) return recharge(this, Fmoney);
    this.showHUD({ title: '系统提示', message: '充值金额不能为空！' }, 'alert', -1);
  },
});

async function recharge(page: MbComponent, Fmoney: string) {
  const url = `${AppConfig.serverUrl}/${unit}`;
  const outcome = await payOnline(page, {
    payType: page.state.payType,
    busy: '正在充值中...',
    order: { url, data: { dotype: 'create_yecz_payorder', Fmoney } },
    state: ({ FNUMBER }) => ({ url, method: 'POST', data: { dotype: 'checkPayState', FNUMBER } }),
    countsFailures: true,
    onPaid() {
      page.pushDataCallback({ success: true });
      refreshMember();
    },
    says: {
      paid: '充值成功！',
      failed: '充值支付异常：',
      late: '支付超时，未收到支付成功通知，请稍候刷新我的钱包！',
      refused: { bar: '' },
    },
  });
  if (outcome === 'paid' || outcome === 'late') page.goBack();
}
