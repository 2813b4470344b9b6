import { changed } from '#/framework/runtime/page/changes';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { payOnline } from '#/pages/shared/paying/payOnline';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';

interface MembershipOrder {
  /** The amount that the member has seen. The server charges no other one. */
  Fmoney: number | string;
  Flevel: number | string;
  isInstallment: boolean;
  operate: '' | '开通分期' | '分期续费' | '一次性支付';
  /** How many unpaid periods of the plan the member has seen. He pays for these, and for no others. */
  unpaid?: number;
}

/** A page with a `PaySheet`, in which the member chooses the way to pay. */
export type MembershipPage = PageWith<{ state: { way: OnlineWay } }>;

/** Opens a membership, or pays for one that has been opened. Then the page is left. */
export async function payMembership(page: MembershipPage, { operate, unpaid, ...order }: MembershipOrder, isOpening: boolean) {
  const outcome = await payOnline(page, 'ShouYe/ShouYe', 'kthy', {
    way: page.state.way,
    busy: '正在支付中...',
    order: { dotype: 'create_kthy_payorder', ...order, operate, unpaid },
    state: { dotype: 'checkPayState', ...order, ...(isOpening && { operate }) },
    onPaid: () => changed('wallet'),
    says: {
      paid: isOpening ? '开通成功！' : '续费成功！',
      failed: '开通会员支付异常：',
      late: '支付超时，未收到支付成功通知，请稍候刷新我的钱包！',
      broken: '调用支付失败-',
    },
  });
  if (outcome === 'paid') page.goBack();
  return outcome;
}
