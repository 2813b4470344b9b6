import { AppConfig } from '#/framework/core/config';
import { payOnline } from '#/pages/shared/paying/payOnline';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { refreshMember } from '#/pages/shared/member/member';

interface MembershipOrder {
  /** What the member has seen. The server charges no other amount. */
  Fmoney: number | string;
  Flevel: number | string;
  isInstallment: boolean;
  operate: '' | '开通分期' | '分期续费' | '一次性支付';
}

const unit = 'pelv/APP/ShouYe/func/ShouYe.func?ftype=kthy';

/** Opens a membership, or pays for one that has been opened, in the way that the page's `payType` says. Then the page is left. */
export async function payMembership(page: MbComponent, { operate, ...order }: MembershipOrder, isOpening: boolean) {
  const url = `${AppConfig.serverUrl}/${unit}`;
  const polled = isOpening ? { ...order, operate } : order;
  const outcome = await payOnline(page, {
    payType: page.state.payType,
    busy: '正在支付中...',
    order: { url, data: { dotype: 'create_kthy_payorder', ...order, operate } },
    state: ({ FNUMBER }) => ({ url, method: 'POST', data: { dotype: 'checkPayState', FNUMBER, ...polled } }),
    onPaid() {
      page.pushDataCallback({ success: true });
      refreshMember();
    },
    says: {
      paid: isOpening ? '开通成功！' : '续费成功！',
      failed: '开通会员支付异常：',
      late: '支付超时，未收到支付成功通知，请稍候刷新我的钱包！',
    },
  });
  if (outcome === 'paid') page.goBack();
  return outcome;
}
