import { Nothing } from '#/pages/shared/layout/Nothing';

/** Stands in lists without coupons. */
export const NoCoupons = () => <Nothing picture={require('#/app/resource/yhqzw.png')}>暂无优惠券</Nothing>;
