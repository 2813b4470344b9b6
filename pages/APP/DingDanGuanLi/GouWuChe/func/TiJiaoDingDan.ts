import { confirmColor } from '#/app/colors';
import { AppConfig } from '#/framework/core/config';
import { payOnline } from '#/pages/shared/paying/payOnline';
import { showModal } from '#/framework/function/dialogs/showModal';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import type { Row } from '#/framework/data/entity';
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
  callback_TS0Bosr1(saved) {
    return useSaved(this, saved);
  },

  /** … or changed, or deleted. */
  callback_ZwQsTovc(saved) {
    return useSaved(this, saved);
  },

  // Coupons and points, as the parts of this page that show them tell it

  initCouponsNum(couponCount: number, coupons: Row[]) {
    if (!this.checkout.isCouponAmong(coupons)) {
      this.checkout.dropCoupon();
      MessageManager.show('订单原来使用的优惠券已失效', 'warn');
    }
    this.setState({ couponCount });
  },

  /** Without a number, no coupon. */
  updateOrder(number?: string, _type?: string, money = 0) {
    if (number) this.checkout.useCoupon(number, money);
    else this.checkout.dropCoupon();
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
  else page.setState({ isLoaded: true });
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

/** "保存并使用" */
async function useSaved(page: MbComponent, saved?: { FGUID?: string }) {
  await page.MbDataSet_WPVJAQCq.load();
  const address = page.MbDataSet_WPVJAQCq.data.find(({ FGUID }) => FGUID === saved?.FGUID);
  if (address) takeAddress(page, address);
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
  const { confirm } = await showModal({ title: '提示', content: '确认支付', confirmColor });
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

async function finish(page: MbComponent) {
  const { numbers, bill } = page.checkout;
  // What was charged: after a lost answer that may not be what is shown.
  const reply = await page.whileBusy(() => page.MbDataSet_o5rKAQji._query({ FNUMBER: numbers })).catch(() => undefined);
  const charged = ((reply?.dataPack.rows ?? []) as Order[]).reduce(
    (sum, { Fmoney1, Fmoney2 }) => sum + Number(Fmoney1 ?? 0) + Number(Fmoney2 ?? 0),
    0,
  );
  return page.MbPushData_ybded6vi.push({ payMoney: charged || bill.total });
}
