import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Keypad } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/func/JiaoYiMiMaJianPan';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { Checkout, type Address, type Order } from './Checkout';

export type CheckoutPage = PageWith<{ told: ToldOrder; checkout: Checkout; JiaoYiMiMaJianPan: Keypad }>;

export default handlers<CheckoutPage>({
  __initPage_TiJiaoDingDan() {
    this.checkout = new Checkout(this);
  },

  afterload_o5rKAQji(_reply, orders: Order[]) {
    read(this, orders);
    // The member paid, and left before the answer came.
    if (this.checkout.isPaid) return this.checkout.finish();
    // Closed orders hold no coupon any more, and need none.
    if (orders.length && !this.checkout.isClosed) return this.checkout.loadCoupons();
    // Closed orders leave nothing to choose in these sheets.
    for (const sheet of [this.MbFloatLayout_GbKhUWTw, this.MbFloatLayout_PVx5kBfc, this.MbFloatLayout_sAAQq8DL]) sheet.hide();
  },

  /** Rows that the opener hands over, in place of a number. */
  afteradd_o5rKAQji(orders: Order[]) {
    read(this, orders);
  },

  afterload_WPVJAQCq(_reply, addresses: Address[]) {
    this.checkout.readAddresses(addresses);
  },

  /** "保存并使用": an address has been added … */
  callback_TS0Bosr1(address?: Address) {
    if (address) takeAddress(this, address);
  },

  /** … or changed, or deleted. */
  callback_ZwQsTovc(address?: Address) {
    if (address) takeAddress(this, address);
  },
});

function read({ checkout, MbDataSet_WPVJAQCq: addresses }: CheckoutPage, orders: Order[]) {
  checkout.read(orders);
  checkout.readAddresses(addresses.data);
}

export function takeAddress({ checkout, MbFloatLayout_GbKhUWTw: sheet }: CheckoutPage, address: Address) {
  // A change to the chosen address leaves the sheet open: the member may still want another one.
  if (address.FGUID !== checkout.address?.FGUID) sheet.hide();
  checkout.take(address);
}

export function showCoupons({ checkout, MbFloatLayout_PVx5kBfc: sheet }: CheckoutPage) {
  sheet.show();
  return checkout.refreshCoupons();
}
