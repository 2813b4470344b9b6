import type { Row } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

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
    report(this, { owned, amount, isUsed: this.state.isUsed && amount > 0 });
  },
});

export const use = (page: MbComponent, isUsed: boolean) => report(page, { ...page.state, isUsed });

function report(page: MbComponent, { owned, amount, isUsed }: Row) {
  page.setState({ owned, amount, isUsed });
  page.hostPage!.callEventFunc('updateOrder_points', isUsed, isUsed ? amount * perYuan : 0, isUsed ? amount : 0);
}
