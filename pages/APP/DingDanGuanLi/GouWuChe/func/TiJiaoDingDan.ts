import { AppConfig } from '#/framework/core/config';
import { payOnline } from '#/framework/function/payOnline';
import { showModal } from '#/framework/function/showModal';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { Checkout, type Address, type Order } from './Checkout';

const unit = 'pelv/APP/DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func';

export default handlers({
  __initPage_TiJiaoDingDan() {
    this.checkout = new Checkout();
  },

  __didMount_TiJiaoDingDan() {
    // The opener learns at once that the orders are made: they may have left its list.
    this.pushDataCallback({});
    // Some openers push the number as a condition, too, and the page loads what conditions ask for.
    if (!this.getPush()?.queryCdions) return loadOrders(this);
  },

  afterload_o5rKAQji(_reply, orders: Order[]) {
    return begin(this, orders);
  },

  /** Rows that the opener hands over, in place of a number. */
  afteradd_o5rKAQji(orders: Order[]) {
    return begin(this, orders);
  },

  loaderror_o5rKAQji() {
    this.setState({ hasFailed: true });
  },

  // Address

  afterload_WPVJAQCq(_reply, addresses: Address[]) {
    this.checkout.readAddresses(addresses);
    this.forceUpdate();
  },

  /** An address has been added … */
  callback_TS0Bosr1() {
    return this.MbDataSet_WPVJAQCq.load();
  },

  /** … or changed, or deleted. */
  callback_ZwQsTovc() {
    return this.MbDataSet_WPVJAQCq.load();
  },

  // Coupons and points, as the parts of this page that show them tell it

  initCouponsNum(couponCount: number) {
    this.setState({ couponCount });
  },

  updateOrder(number: string, _type: string, money: number) {
    this.checkout.useCoupon(number, money);
    this.couponsMoney = this.checkout.bill.coupon;
    this.MbFloatLayout_PVx5kBfc.hide();
    this.forceUpdate();
  },

  updateOrder_points(isUsed: boolean, _points: number, money: number) {
    this.checkout.usePoints(isUsed ? money : 0);
    this.forceUpdate();
  },
});

/** Those that the opener has named. */
export async function loadOrders(page: MbComponent) {
  const { FNUMBER } = page.getPushCustomData() ?? {};
  page.setState({ hasFailed: false });
  if (FNUMBER) await page.MbDataSet_o5rKAQji.load({ FNUMBER });
}

function begin(page: MbComponent, orders: Order[]) {
  page.checkout = new Checkout(orders);
  page.couponsMoney = page.checkout.bill.coupon;
  page.setState({ isLoaded: true });
  // The member paid, and left before the answer came.
  if (page.checkout.isPaid) return finish(page);
  if (!orders.length) return;
  page.XuanZeYouHuiQuan.callEventFunc('loadData', page.getPushCustomData()?.FNUMBER);
  page.JiFenDiKou.callEventFunc('loadPageData');
  return page.MbDataSet_WPVJAQCq.load();
}

export function takeAddress(page: MbComponent, address: Address) {
  if (address.FGUID === page.checkout.address?.FGUID) return;
  page.checkout.address = { ...address };
  page.forceUpdate();
  page.MbFloatLayout_GbKhUWTw.hide();
}

export function showCoupons(page: MbComponent) {
  page.MbFloatLayout_PVx5kBfc.show();
  page.XuanZeYouHuiQuan.callEventFunc('loadData', page.checkout.numbers);
}

export function toggleWallet(page: MbComponent) {
  const hindrance = page.checkout.toggleWallet();
  if (hindrance) MessageManager.error(hindrance);
  page.forceUpdate();
}

export function toggleOnline(page: MbComponent, way: '0' | '1') {
  page.checkout.toggleOnline(way);
  page.forceUpdate();
}

/** "立即支付" */
export async function askToPay(page: MbComponent) {
  const { hindrance, hasPassword } = page.checkout;
  if (page.isPaying) return;
  if (hindrance) return MessageManager.error(hindrance);
  page.isPaying = true;
  const { confirm } = await showModal({ title: '提示', content: '确认支付', confirmColor: '#1556BF' });
  page.isPaying = false;
  if (confirm) return hasPassword ? askPassword(page) : pay(page);
}

function askPassword(page: MbComponent, message?: string) {
  page.JiaoYiMiMaJianPan.callEventFunc('reset', message);
  page.MbFloatLayout_sAAQq8DL.show();
}

/** `password` is its digest. */
export async function pay(page: MbComponent, password = '') {
  const { checkout } = page;
  const url = `${AppConfig.serverUrl}/${unit}?ftype=`;
  page.MbFloatLayout_sAAQq8DL.hide();
  page.isPaying = true;
  const outcome = await payOnline(page, {
    payType: checkout.online,
    busy: '正在提交订单...',
    order: { url: `${url}3`, data: { ...checkout.choices, pwd: password } },
    fromWallet: true,
    state: () => ({ url: `${url}2&FNUMBER=${checkout.numbers}` }),
    says: {
      failed: { bar: '支付异常：' },
      password: (reason) => askPassword(page, reason),
      refused: { bar: '' },
      unanswered: false,
      unpaid: !checkout.online && { bar: '余额不足，请再选择一种支付方式！' },
    },
  });
  page.isPaying = false;
  if (outcome === 'paid') return finish(page);
  if (outcome === 'late') page.goBack();
}

const finish = (page: MbComponent) => page.MbPushData_ybded6vi.push({ payMoney: page.checkout.bill.total });
