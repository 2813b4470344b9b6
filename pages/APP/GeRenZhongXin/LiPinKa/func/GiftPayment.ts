import type { RowOf } from '#/framework/data/entity';
import { PayChoice } from '#/pages/shared/paying/PayChoice';
import type { hDyVEYSS } from '../dataset/LiPinKaGouMai';

export type Purchase = RowOf<typeof hDyVEYSS>;

/** A card that is about to be bought, and how. */
export class GiftPayment extends PayChoice {
  constructor(readonly card: Purchase) {
    super();
    if (this.balance > this.total) this.fromWallet = true;
    else this.online = '1';
  }

  get balance() {
    return Number(this.card.Fmoney1_LL ?? 0);
  }

  get total() {
    return Number(this.card.Fmoney ?? 0);
  }

  /** As the record of the purchase has it. */
  get wayText() {
    return { 0: '[微信支付]', 1: '[支付宝支付]', '': '' }[this.online];
  }

  /** Why it cannot be paid as it stands. */
  get hindrance() {
    if (!this.total) return '充值金额不能为空！';
    if (!this.card.FuserPhone) return '手机号不能为空！';
    return this.lack;
  }
}
