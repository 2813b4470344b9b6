import { standIn } from './standIns';

export interface PayOrder {
  number: string;
  amount?: string | number;
  /** What is being paid for. */
  title?: string;
}

/** `undecided`: the member has paid, and the shop has not heard of it yet. */
export type PayOutcome = 'paid' | 'undecided' | 'failed' | 'cancelled';

/** Pages show a refused payment as JSON, which leaves out an Error's own message. */
export class PayError extends Error {
  constructor(public errMsg: string) {
    super(errMsg);
  }
}

const providers = { wechat: '微信支付', alipay: '支付宝' };

let notifyUrl = '';

/** Where the providers report a payment's result: the server's `/pay/notify`. */
export const configure = (options: { notifyUrl: string }) => {
  notifyUrl = options.notifyUrl;
};

async function notify(number: string, result: PayOutcome) {
  const reply = await fetch(notifyUrl, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ number, result }),
  }).catch(() => undefined);
  if (!reply?.ok) throw new PayError('支付结果未能通知商家');
}

/**
 * What WeChat Pay and Alipay have in common while neither SDK is built in: a dialog decides how the payment
 * ends, and the server hears of it as it would from the provider. A test presets the outcome.
 */
export async function payThrough(provider: keyof typeof providers, order?: PayOrder): Promise<PayOutcome> {
  if (!order?.number) throw new PayError('支付订单有误');
  const outcome = await standIn<PayOutcome>(`${provider}.pay`, [order], async () => {
    const { askProvider } = await import('./providerDialog');
    return askProvider<PayOutcome>({
      provider,
      title: providers[provider],
      amount: order.amount === undefined ? undefined : Number(order.amount).toFixed(2),
      note: [order.title, `单号 ${order.number}`].filter(Boolean).join(' · '),
      answers: [
        { value: 'paid', label: '确认支付' },
        { value: 'undecided', label: '已付款，结果待定' },
        { value: 'failed', label: '支付失败' },
        { value: 'cancelled', label: '取消' },
      ],
    });
  });
  if (outcome === 'undecided') return outcome;
  const told = notify(order.number, outcome);
  // A member who has cancelled is told so, whether the shop hears of it or not.
  await (outcome === 'cancelled' ? told.catch(() => {}) : told);
  return outcome;
}
