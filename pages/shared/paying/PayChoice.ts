import type { OnlineWay } from '#/pages/shared/paying/PayWay';

/** In which way the member pays: from the wallet, online, or with both together where the wallet alone does not do. */
export abstract class PayChoice {
  fromWallet = false;
  online: OnlineWay | '' = '';

  /** What the wallet holds, in yuan. */
  abstract get balance(): number;
  /** What is to pay. */
  abstract get total(): number;

  protected get isFrozen() {
    return false;
  }

  /** Whether the wallet could pay it all. */
  protected get isCovered() {
    return this.balance >= this.total;
  }

  /** Answers why the wallet cannot be used, if so. */
  toggleWallet() {
    if (this.fromWallet) this.fromWallet = false;
    else if (this.isFrozen) return '您已操作退卡申请，余额已冻结，不能使用余额支付！';
    else if (!this.balance) return '余额不足！';
    else this.fromWallet = true;
    this.keepOneWay();
  }

  toggleOnline(way: OnlineWay) {
    this.online = this.online === way ? '' : way;
    if (this.online && this.isCovered) this.fromWallet = false;
  }

  protected keepOneWay() {
    if (this.fromWallet && this.isCovered) this.online = '';
  }

  /** Why it cannot be paid in the way that is chosen. */
  protected get lack() {
    if (!this.online && !this.fromWallet) return '请选择支付方式！';
    if (!this.online && !this.isCovered) return '余额不足，请再选择一种支付方式！';
  }
}
