import { alipay } from '#/platform/alipay';
import { wechat } from '#/platform/wechat';

/** The two payment services. `payOnline` does all of a payment. */
export const PayFunc = {
  /** Resolves once paid. When the member gives up it rejects with the `errMsg` "requestPayment:fail cancel". */
  pay(order: any) {
    if (order?.packageValue) order.package = order.packageValue;
    return wechat.pay(order);
  },

  /** `resultStatus` "9000" means paid, "6001" that the member gave up. */
  aliPay: alipay.pay,
};
