import { payThrough, type PayOrder } from './payment';

const results = {
  paid: { resultStatus: '9000', memo: '' },
  undecided: { resultStatus: '9000', memo: '' },
  failed: { resultStatus: '4000', memo: '支付失败' },
  cancelled: { resultStatus: '6001', memo: '用户取消支付' },
};

/** The server's order text is JSON as long as no SDK reads it. */
function parseOrder(text: string): PayOrder | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** A stand-in for the Alipay SDK. */
export const alipay = {
  /** `resultStatus` "9000" means paid, "6001" cancelled, anything else not paid. */
  async pay(orderText: string) {
    const outcome = await payThrough('alipay', parseOrder(orderText));
    return { ...results[outcome], result: orderText };
  },
};
