import { handlers } from '#/framework/runtime/page/handlers';

/** So many points are worth one yuan. */
const perYuan = 100;

/** The share of the goods' price that points may pay. */
const share = 0.06;

export default handlers({
  __initPage_JiFenDiKou() {
    Object.assign(this.state, { owned: 0, amount: 0, isUsed: false });
    this.most = 0;
  },

  /** The checkout asks when its order is there, perhaps before the data set is. */
  loadPageData() {
    if (this.MbDataSet_egUgGc5a) return this.MbDataSet_egUgGc5a.load();
    setTimeout(() => this.isRemoved || this.callEventFunc('loadPageData'), 1000);
  },

  afterload_egUgGc5a(_reply, [wallet]) {
    if (!wallet) return;
    this.callEventFunc('updateMax');
    this.callEventFunc('updatePoints', wallet.Fpoints);
    this.hostPage!.setState({ points_all: wallet.Fpoints });
  },

  /** How many yuan the order lets points pay. */
  updateMax() {
    const { MbDataSet_o5rKAQji: orders, couponsMoney } = this.hostPage!;
    const rest = Math.trunc(orders.data[0].ForderMoney) - Number(couponsMoney);
    this.most = Math.max(0, Math.trunc(share * rest));
  },

  updatePoints(owned = 0) {
    const checkout = this.hostPage!;
    const amount = Math.min(this.most, Math.trunc(owned / perYuan));
    checkout.enough = amount > 0;
    checkout.MbText_YVKG7k0E?.setValue(amount > 0 ? `当前可使用积分抵扣￥${amount}` : '当前不可使用积分抵扣');
    this.callEventFunc('report', { owned, amount, isUsed: this.state.isUsed && amount > 0 });
  },

  use(isUsed: boolean) {
    this.callEventFunc('report', { ...this.state, isUsed });
  },

  report({ owned, amount, isUsed }) {
    this.setState({ owned, amount, isUsed });
    this.hostPage!.callEventFunc('updateOrder_points', isUsed, isUsed ? amount * perYuan : 0, isUsed ? amount : 0);
  },
});
