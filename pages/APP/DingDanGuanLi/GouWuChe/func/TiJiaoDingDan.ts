import { AppConfig } from '#/framework/core/config';
import { payOnline } from '#/framework/function/payOnline';
import { showModal } from '#/framework/function/showModal';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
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
    if (!this.getPush()?.queryCdions) this.callEventFunc('loadOrders');
  },

  loadOrders() {
    const { FNUMBER } = this.getPushCustomData() ?? {};
    this.setState({ hasFailed: false });
    if (FNUMBER) return this.MbDataSet_o5rKAQji.load({ FNUMBER });
  },

  afterload_o5rKAQji(_reply, orders: Order[]) {
    this.callEventFunc('begin', orders);
  },

  /** Rows that the opener hands over, in place of a number. */
  afteradd_o5rKAQji(orders: Order[]) {
    this.callEventFunc('begin', orders);
  },

  loaderror_o5rKAQji() {
    this.setState({ hasFailed: true });
  },

  begin(orders: Order[]) {
    this.checkout = new Checkout(orders);
    this.couponsMoney = this.checkout.bill.coupon;
    this.setState({ isLoaded: true });
    // The member paid, and left before the answer came.
    if (this.checkout.isPaid) return this.callEventFunc('finish');
    if (!orders.length) return;
    this.XuanZeYouHuiQuan.callEventFunc('loadData', this.getPushCustomData()?.FNUMBER);
    this.JiFenDiKou.callEventFunc('loadPageData');
    return this.MbDataSet_WPVJAQCq.load();
  },

  // Address

  afterload_WPVJAQCq(_reply, addresses: Address[]) {
    this.checkout.readAddresses(addresses);
    this.forceUpdate();
  },

  takeAddress(address: Address) {
    if (address.FGUID === this.checkout.address?.FGUID) return;
    this.checkout.address = { ...address };
    this.forceUpdate();
    this.MbFloatLayout_GbKhUWTw.hide();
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

  showCoupons() {
    this.MbFloatLayout_PVx5kBfc.show();
    this.XuanZeYouHuiQuan.callEventFunc('loadData', this.checkout.numbers);
  },

  // Paying

  toggleWallet() {
    const hindrance = this.checkout.toggleWallet();
    if (hindrance) MessageManager.error(hindrance);
    this.forceUpdate();
  },

  toggleOnline(way: '0' | '1') {
    this.checkout.toggleOnline(way);
    this.forceUpdate();
  },

  /** "立即支付" */
  async askToPay() {
    const { hindrance, hasPassword } = this.checkout;
    if (this.isPaying) return;
    if (hindrance) return MessageManager.error(hindrance);
    this.isPaying = true;
    const { confirm } = await showModal({ title: '提示', content: '确认支付', confirmColor: '#1556BF' });
    this.isPaying = false;
    if (confirm) this.callEventFunc(hasPassword ? 'askPassword' : 'pay');
  },

  askPassword() {
    this.JiaoYiMiMaJianPan.callEventFunc('reset');
    this.MbFloatLayout_sAAQq8DL.show();
  },

  /** `password` is its digest. */
  async pay(password = '') {
    const { checkout } = this;
    const url = `${AppConfig.serverUrl}/${unit}?ftype=`;
    this.MbFloatLayout_sAAQq8DL.hide();
    this.isPaying = true;
    const outcome = await payOnline(this, {
      payType: checkout.online,
      busy: '正在提交订单...',
      order: { url: `${url}3`, data: { ...checkout.choices, pwd: password } },
      fromWallet: true,
      state: () => ({ url: `${url}2&FNUMBER=${checkout.numbers}` }),
      says: {
        failed: { bar: '支付异常：' },
        password: { bar: '' },
        refused: { bar: '' },
        unanswered: false,
        unpaid: !checkout.online && { bar: '余额不足，请再选择一种支付方式！' },
      },
    });
    this.isPaying = false;
    if (outcome === 'paid') return this.callEventFunc('finish');
    if (outcome === 'password') return this.callEventFunc('askPassword');
    if (outcome === 'late') this.goBack();
  },

  finish() {
    return this.MbPushData_ybded6vi.push({ payMoney: this.checkout.bill.total });
  },
});
