import type { MbFloatLayout } from '#/framework/components/box/MbFloatLayout';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { payOnline, type Payment, type PayOutcome } from '#/pages/shared/paying/payOnline';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';

/** A page that takes money. It has the keypad for the payment password, in a `PasswordSheet`. */
export type TillPage = PageWith<{ JiaoYiMiMaJianPan: MbComponent<any, any> }>;

/** How the server is asked for a payment that the wallet may settle. */
interface Request extends Pick<Payment, 'busy' | 'order' | 'says'> {
  unit: string;
  operation: number;
  /** The numbers of what is paid, joined by ",". */
  number: string;
}

/**
 * Takes money for a page: from the wallet, online, or in both ways together if the wallet alone is not enough. Each kind of
 * till says what is paid, and what follows.
 */
export abstract class Till<Page extends TillPage = TillPage> {
  fromWallet = false;
  online: OnlineWay | '' = '';

  constructor(protected readonly page: Page) {}

  /** What the wallet holds, in yuan. */
  abstract get balance(): number;
  /** The amount to pay, in yuan. */
  abstract get total(): number;
  /** Why the member cannot pay yet. */
  abstract get hindrance(): string | undefined;
  protected abstract get hasPassword(): boolean;
  protected abstract get passwordSheet(): MbFloatLayout;
  protected abstract get request(): Request;
  /** Runs when the payment is over, however it went. */
  protected abstract end(outcome: PayOutcome): unknown;

  protected get isFrozen() {
    return false;
  }

  /** Whether the wallet could pay it all. */
  protected get isCovered() {
    return this.balance >= this.total;
  }

  // The ways

  toggleWallet() {
    if (this.fromWallet) this.fromWallet = false;
    else if (this.isFrozen) refuse('您已操作退卡申请，余额已冻结，不能使用余额支付！');
    else if (!this.balance) refuse('余额不足！');
    else this.fromWallet = true;
    this.show();
  }

  toggleOnline(way: OnlineWay) {
    this.online = this.online === way ? '' : way;
    if (this.online && this.isCovered) this.fromWallet = false;
    this.show();
  }

  /** Why it cannot be paid in the way that is chosen. */
  protected get lack() {
    if (!this.online && !this.fromWallet) return '请选择支付方式！';
    if (!this.online && !this.isCovered) return '余额不足，请再选择一种支付方式！';
  }

  /** Draws the page anew, without ticks that make no sense: an empty wallet pays nothing, a full one needs no other way. */
  protected show() {
    if (this.isFrozen || !this.balance) this.fromWallet = false;
    if (this.fromWallet && this.isCovered) this.online = '';
    this.page.redraw();
  }

  // Paying

  /**
   * "立即支付": the member is asked whether he means it, and then for his payment password if he has one. If he cannot pay
   * yet, he is told why; with a title, in a dialog.
   */
  settle(title?: string) {
    if (this.hindrance) return refuse(this.hindrance, title);
    askFirst('确认支付', async () => {
      if (await this.prepare()) return this.hasPassword ? this.askPassword() : this.pay();
    });
  }

  /** Does what has to be done before the payment, and answers whether that went well. */
  protected prepare(): boolean | Promise<boolean> {
    return true;
  }

  private askPassword = (reason?: string) => {
    this.page.JiaoYiMiMaJianPan.callEventFunc('reset', reason);
    this.passwordSheet.show();
  };

  /** `password` is the digest of the payment password. */
  pay = async (password = '') => {
    const { unit, operation, order, says, ...request } = this.request;
    this.passwordSheet.hide();
    const outcome = await payOnline(this.page, unit, operation, {
      ...request,
      way: this.online,
      order: { ...order, orderNo: request.number, yePayChecked: this.fromWallet, pwd: password },
      onPaid: () => changed('orders', 'coupons', 'wallet'),
      says: { failed: { bar: '支付异常：' }, password: this.askPassword, ...says },
    });
    // The member may have paid, recharged or moved on another phone.
    if (outcome === 'refused' || outcome === 'failed') void changed('wallet', 'addresses');
    return this.end(outcome);
  };
}
