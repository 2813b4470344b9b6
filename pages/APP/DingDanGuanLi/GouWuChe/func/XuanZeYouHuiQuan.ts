import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Checkout } from './Checkout';

export type CouponChoice = PageWith<{ props: { checkout?: Checkout; close?: () => void } }>;

export default handlers<CouponChoice>({
  /** A pull asks the checkout, which knows the coupons for these orders. */
  onRefresh_coupons() {
    return this.props.checkout?.refreshCoupons();
  },
});
