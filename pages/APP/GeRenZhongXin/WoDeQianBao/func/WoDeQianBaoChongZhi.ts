/*
 * Checks the amount that was typed and pays it into the wallet online. A wrong amount is cleared
 * when editing ends, and the press on "充值" checks once more before `recharge` starts the payment.
 */
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { payOnline } from '#/pages/shared/paying/payOnline';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import { isAmount } from './isAmount';

export type RechargePage = PageWith<{ state: { way: OnlineWay } }>;

export default handlers<RechargePage>({
  onEndEditing_I8bTwXRf(money: string) {
    if (isAmount(money)) return;
    refuse('输入合法金额数字，且保留2位！');
    this.MbTextInput_I8bTwXRf.clean();
  },

  /** "充值" */
  onPress_AyZvNGC9() {
    const Fmoney = this.MbTextInput_I8bTwXRf.getValue();
    return isAmount(Fmoney) ? recharge(this, Fmoney) : refuse('充值金额不能为空！', '系统提示');
  },
});

async function recharge(page: RechargePage, Fmoney: string) {
  const outcome = await payOnline(page, 'GeRenZhongXin/WoDeQianBao/WoDeQianBao', 1, {
    way: page.state.way,
    busy: '正在充值中...',
    order: { dotype: 'create_yecz_payorder', Fmoney },
    state: { dotype: 'checkPayState' },
    countsFailures: true,
    // Pages that follow 'wallet', such as the wallet page, hear of the new balance.
    onPaid: () => changed('wallet'),
    says: {
      paid: '充值成功！',
      failed: '充值支付异常：',
      late: '支付超时，未收到支付成功通知，请稍候刷新我的钱包！',
      refused: { bar: '' },
    },
  });
  // A late payment may still arrive, so the page is left as after a paid one. With any other
  // outcome it stays, and the member can try again.
  if (outcome === 'paid' || outcome === 'late') page.goBack();
}
