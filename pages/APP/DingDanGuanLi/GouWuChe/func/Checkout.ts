import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import type { PayOutcome } from '#/pages/shared/paying/payOnline';
import { Till } from '#/pages/shared/paying/Till';
import { callUnit } from '#/pages/shared/server/callUnit';
import type { CheckoutLines, CheckoutOrders } from '../dataset/DingDanXinXi';
import type { CheckoutAddresses } from '../dataset/ShouHuoDiZhi';
import type { OrderCoupons } from '../dataset/YouHuiQuan_KeYongLieBiao';
import type { Told } from '../view/ZhiFuChengGong';
import type { CheckoutPage } from './TiJiaoDingDan';

/**
 * One shop's order, as the checkout gets it, with the member's wallet (`_WQ`). Money is in yuan: `ForderMoney1` is the
 * goods before any discount, `ForderMoney` at the member's prices, `Fmoney` what is to pay but for freight and coupon,
 * and `Fmoney3` all discounts.
 */
export type Order = RowOf<typeof CheckoutOrders, 'FNUMBER' | 'FshopId' | 'Fstate' | 'Fmoney'> & { WJfwTrSE: OrderLine[] };
export type OrderLine = RowOf<typeof CheckoutLines, 'FgoodsId' | 'FgoodsName' | 'Famount' | 'Fmoney'>;

/** An entry of the member's address book or, without a `FGUID`, the address that an order bears. */
export type Address = RowOf<typeof CheckoutAddresses>;

type Coupon = RowOf<typeof OrderCoupons, 'FreceivNum'>;

const unit = 'DingDanGuanLi/GouWuChe/TiJiaoDingDan';

const fen = (yuan?: number | string | null) => Math.round(Number(yuan ?? 0) * 100);

/**
 * Orders that are paid together, and what the member has chosen for them. The total is what will be charged: the server
 * reckons it anew, and refuses when it is another one.
 */
export class Checkout extends Till<CheckoutPage> {
  address?: Address;
  remark = '';
  /** The coupons that fit the orders, once the server has answered. */
  coupons?: Coupon[];
  orders: Order[] = [];
  private coupon?: { number: string; money: number };
  private pointsMoney = 0;

  /** Takes over the orders that have loaded. When they load anew, the member's choices stay. */
  read(orders: Order[]) {
    const isFirst = !this.orders.length;
    this.orders = orders;
    if (isFirst && orders.length) this.begin(orders[0]);
    this.show();
  }

  /** Begins with the remark and the address of the first order, and with the coupon that one of them may hold. */
  private begin({ Fremark, Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, FaddressTag: Ftag }: Order) {
    this.remark = Fremark ?? '';
    if (Fconsignee) this.address = { Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, Ftag };
    const holder = this.orders.find(({ FcouponsId }) => FcouponsId);
    if (holder) this.coupon = { number: holder.FcouponsId!, money: Number(holder.FcouponsMoney) };
    // If the wallet covers all, no other way to pay is needed.
    if (this.isCovered && !this.isFrozen) this.fromWallet = true;
    else this.online = '0';
  }

  private get first(): Order | undefined {
    return this.orders[0];
  }

  // Money

  /** In yuan. */
  get bill() {
    const sum = (money: (order: Order) => number) => this.orders.reduce((total, order) => total + money(order), 0);
    const coupon = this.coupon?.money ?? 0;
    const points = Math.min(this.pointsMoney, this.mostPoints);
    const off = fen(coupon) + fen(points);
    const freight = sum(({ Ffreight }) => fen(Ffreight));
    const earlier = sum(({ FcouponsId, FcouponsMoney }) => (FcouponsId ? fen(FcouponsMoney) : 0));
    return {
      full: sum(({ ForderMoney1 }) => fen(ForderMoney1)) / 100,
      goods: sum(({ ForderMoney }) => fen(ForderMoney)) / 100,
      freight: freight / 100,
      coupon,
      points,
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

  // Coupons and points

  /** Loads the coupons that fit. The orders may hold one that has expired since: the member is told. */
  async loadCoupons() {
    const { resData } = await callUnit(unit, 4, { orderNo: this.numbers });
    if (!Array.isArray(resData) || this.page.isRemoved) return;
    this.coupons = resData;
    const { coupon } = this;
    const found = this.coupons.find(({ FreceivNum }) => FreceivNum === coupon?.number);
    this.useCoupon(found?.FreceivNum, found?.SQ_couponsMoney);
    if (coupon && !found) refuse('订单原来使用的优惠券已失效');
  }

  /**
   * Loads the coupons anew when the member wants to choose one. The orders load first, and the coupons with them: on another
   * phone the orders may have been paid or cancelled.
   */
  refreshCoupons() {
    const { MbDataSet_o5rKAQji: orders } = this.page;
    return orders.question ? orders.reload() : this.loadCoupons();
  }

  /** Uses this coupon; without a number, none. */
  useCoupon(number?: string, money?: number | string | null) {
    this.coupon = number ? { number, money: Number(money) } : undefined;
    this.show();
  }

  get hasCoupon() {
    return !!this.coupon;
  }

  /** How many yuan can be paid in points: a share of what the coupon leaves. */
  get mostPoints() {
    return Math.max(0, Math.trunc(0.06 * (Math.trunc(this.first?.ForderMoney ?? 0) - (this.coupon?.money ?? 0))));
  }

  usePoints(money: number) {
    this.pointsMoney = money;
    this.show();
  }

  // Address

  take(address: Address) {
    this.address = { ...address };
    this.show();
  }

  /** Takes over the address book when it has loaded: the chosen address is shown as the book has it now. */
  readAddresses(book: Address[]) {
    const { address = {} } = this;
    const isSame = (other: Address) =>
      address.FGUID
        ? other.FGUID === address.FGUID
        : (['Fconsignee', 'Fphone', 'Fprovince', 'Fcity', 'Fcounty', 'Faddress'] as const).every((field) => other[field] === address[field]);
    const found = book.find(isSame);
    // An order's own address needs no entry in the book. An address that was taken from the book goes with its entry.
    if (found || address.FGUID) this.address = found;
    this.show();
  }

  // Paying

  get isPaid() {
    return this.orders.length > 0 && this.orders.every(({ Fstate }) => ['2', '3', '4', '6'].includes(String(Fstate)));
  }

  /** Whether all orders are cancelled or refunded. */
  get isClosed() {
    return this.orders.length > 0 && this.orders.every(({ Fstate }) => ['0', '5', '7'].includes(String(Fstate)));
  }

  protected get hasPassword() {
    return !!this.first?.FtradePwd_WQ;
  }

  protected get passwordSheet() {
    return this.page.MbFloatLayout_sAAQq8DL;
  }

  get hindrance() {
    if (this.total < 0.01) return '订单金额不得小于0.01！';
    if (!this.address) return '未添加收货地址！';
    return this.lack;
  }

  /** Numbers of the orders, joined by ",". */
  get numbers() {
    return this.orders.map(({ FNUMBER }) => FNUMBER).join();
  }

  /** The member's choices, as the server gets them. */
  get choices() {
    return {
      couponsNumber: this.coupon?.number ?? '',
      payOrderJsonstr: this.first?.FpayOrderJson ?? '',
      addressId: this.address?.FGUID ?? '',
      remark: this.remark,
    };
  }

  protected get request() {
    const says = { refused: { bar: '' }, unanswered: false } as const;
    const order = { ...this.choices, Fmoney: this.total };
    return { unit, operation: 3, number: this.numbers, order, busy: '正在提交订单...', says };
  }

  protected end(outcome: PayOutcome) {
    const { page } = this;
    if (outcome === 'paid') return this.finish();
    if (outcome === 'late') return page.goBack();
    // The orders may have closed, or cost something else by now.
    const { MbDataSet_o5rKAQji: orders } = page;
    const isStale = outcome === 'refused' || outcome === 'failed';
    if (isStale && orders.question) return page.whileBusy(() => orders.reload(), '正在加载订单...');
  }

  /** Opens the page that says what was charged. The server is asked: after a lost answer it may not be the amount shown here. */
  async finish() {
    const { page, numbers, total } = this;
    const reply = await page.whileBusy(() => page.MbDataSet_o5rKAQji._query({ FNUMBER: numbers })).catch(() => undefined);
    const charged = ((reply?.dataPack.rows ?? []) as Order[]).reduce(
      (sum, { Fmoney1, Fmoney2 }) => sum + Number(Fmoney1 ?? 0) + Number(Fmoney2 ?? 0),
      0,
    );
    return page.MbPushData_ybded6vi.push<Told>({ payMoney: charged || total });
  }
}
