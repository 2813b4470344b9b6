import { handlers } from '#/framework/runtime/page/handlers';
import { callUnit } from '#/pages/shared/server/callUnit';
import { Confirmed } from '#/pages/shared/server/Confirmed';

export default handlers({
  /** Whether the balance is masked, on every phone of the member. */
  __initPage_WoDeQianBao() {
    const send = (isMasked: boolean) => callUnit('GeRenZhongXin/WoDeQianBao/WoDeQianBao', 2, { dotype: String(isMasked) });
    this.mask = new Confirmed(false, send, () => this.forceUpdate());
  },

  afterload_iyDmWRkO(_reply, [wallet]) {
    this.mask.confirm(!!wallet?.fb1_32);
  },

  /** The member may have got a coupon, or paid although nobody had heard of it. */
  __didReturn_WoDeQianBao() {
    return this.MbDataSet_iyDmWRkO.load();
  },

  /** A recharge has arrived. Its page may have gone long before. */
  callback_OHWuNAgJ() {
    return this.MbDataSet_iyDmWRkO.load();
  },
});
