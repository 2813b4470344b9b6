import type { Row, RowOf } from '#/framework/data/entity';
import { PayChoice } from '#/pages/shared/paying/PayChoice';
import type { FZTVyWQ8, WJfwTrSE } from '../dataset/DingDanXinXi';
import type { POM1qfLO } from '../dataset/ShouHuoDiZhi';

/**
 * One shop's order, as the checkout gets it, with the member's wallet (`_WQ`). Money is in yuan: `ForderMoney1` is the
 * goods before any discount, `ForderMoney` at the member's prices, `Fmoney` what is to pay but for freight and coupon,
 * and `Fmoney3` all discounts.
 */
export type Order = RowOf<typeof FZTVyWQ8, 'FNUMBER' | 'FshopId' | 'Fstate' | 'Fmoney'> & { WJfwTrSE: OrderLine[] };
export type OrderLine = RowOf<typeof WJfwTrSE, 'FgoodsId' | 'FgoodsName' | 'Famount' | 'Fmoney'>;

/** An entry of the member's address book or, without a `FGUID`, the address that an order bears. */
export type Address = RowOf<typeof POM1qfLO>;

const fen = (yuan?: number | string | null) => Math.round(Number(yuan ?? 0) * 100);

/**
 * Orders that are paid together, and what the member has chosen for them. Every figure is what the server will charge:
 * it learns of the choices, and never of the figures.
 */
export class Checkout extends PayChoice {
  address?: Address;
  remark = '';
  private coupon?: { number: string; money: number };
  private pointsMoney = 0;
  private readonly first?: Order;

  constructor(readonly orders: Order[] = []) {
    super();
    const [first] = orders;
    this.first = first;
    if (!first) return;
    this.remark = first.Fremark ?? '';
    if (first.FcouponsId) this.coupon = { number: first.FcouponsId, money: Number(first.FcouponsMoney) };
    const { Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, FaddressTag: Ftag } = first;
    if (Fconsignee) this.address = { Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, Ftag };
    // What the wallet covers alone needs no other way.
    if (this.isCovered && !this.isFrozen) this.fromWallet = true;
    else this.online = '0';
  }

  // Money

  /** In yuan. */
  get bill() {
    const sum = (money: (order: Order) => number) => this.orders.reduce((total, order) => total + money(order), 0);
    const coupon = this.coupon?.money ?? 0;
    // A coupon is for the first order, and leaves one fen of it to pay.
    const off = Math.min(fen(coupon) + fen(this.pointsMoney), Math.max(0, fen(this.first?.Fmoney) - 1));
    const freight = sum(({ Ffreight }) => fen(Ffreight));
    const earlier = sum(({ FcouponsId, FcouponsMoney }) => (FcouponsId ? fen(FcouponsMoney) : 0));
    return {
      full: sum(({ ForderMoney1 }) => fen(ForderMoney1)) / 100,
      goods: sum(({ ForderMoney }) => fen(ForderMoney)) / 100,
      freight: freight / 100,
      coupon,
      points: this.pointsMoney,
      total: (sum(({ Fmoney }) => fen(Fmoney)) + freight - off) / 100,
      saved: (sum(({ Fmoney3 }) => fen(Fmoney3)) - earlier + off) / 100,
    };
  }

  get total() {
    return this.bill.total;
  }

  get balance() {
    return Number(this.first?.Fmoney1_WQ ?? 0);
  }

  protected get isFrozen() {
    return !!this.first?.Ffreeze_WQ;
  }

  useCoupon(number: string, money: number | string) {
    this.coupon = { number, money: Number(money) };
    this.keepOneWay();
  }

  /** None shall be used. */
  dropCoupon() {
    this.coupon = undefined;
    this.keepOneWay();
  }

  /** The order may hold one that has expired since. */
  isCouponAmong(coupons: Row[]) {
    return !this.coupon || coupons.some(({ FreceivNum }) => FreceivNum === this.coupon!.number);
  }

  get hasCoupon() {
    return !!this.coupon;
  }

  usePoints(money: number) {
    this.pointsMoney = money;
    this.keepOneWay();
  }

  // Address

  /** The address book has come, or has changed: what is shown is what it says now. */
  readAddresses(book: Address[]) {
    const { address } = this;
    if (!address) return;
    const isSame = (other: Address) =>
      address.FGUID
        ? other.FGUID === address.FGUID
        : (['Fconsignee', 'Fphone', 'Fprovince', 'Fcity', 'Fcounty', 'Faddress'] as const).every((field) => other[field] === address[field]);
    const found = book.find(isSame);
    // An order keeps its own address though the book has lost it. One that was taken from the book goes with it.
    if (found || address.FGUID) this.address = found;
  }

  // Paying

  get isPaid() {
    return this.orders.length > 0 && this.orders.every(({ Fstate }) => ['2', '3', '4', '6'].includes(String(Fstate)));
  }

  /** Ended without being paid. */
  get isClosed() {
    return this.orders.length > 0 && this.orders.every(({ Fstate }) => ['0', '5', '7'].includes(String(Fstate)));
  }

  get hasPassword() {
    return !!this.first?.FtradePwd_WQ;
  }

  /** Why it cannot be paid as it stands. */
  get hindrance() {
    if (this.bill.total < 0.01) return '订单金额不得小于0.01！';
    if (!this.address) return '未添加收货地址！';
    return this.lack;
  }

  /** Numbers of the orders, joined by ",". */
  get numbers() {
    return this.orders.map(({ FNUMBER }) => FNUMBER).join();
  }

  /** What the server has to know of the choices. */
  get choices() {
    return {
      orderNo: this.numbers,
      yePayChecked: this.fromWallet,
      couponsNumber: this.coupon?.number ?? '',
      payOrderJsonstr: this.first?.FpayOrderJson ?? '',
      addressId: this.address?.FGUID ?? '',
      remark: this.remark,
    };
  }
}
