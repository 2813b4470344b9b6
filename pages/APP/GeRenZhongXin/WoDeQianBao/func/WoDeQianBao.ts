import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { callUnit } from '#/pages/shared/server/callUnit';
import { Confirmed } from '#/pages/shared/server/Confirmed';
import type { MyWallet } from '../dataset/WoDeQianBao';

export type WalletPage = PageWith<{
  /** Whether the balance is masked, on every phone of the member. */
  mask: Confirmed<boolean>;
}>;

export default handlers<WalletPage>({
  __initPage_WoDeQianBao() {
    // After a failure, too, the screen keeps what the member has chosen. The next load tells what the server has.
    const send = (isMasked: boolean) =>
      callUnit('GeRenZhongXin/WoDeQianBao/WoDeQianBao', 2, { dotype: String(isMasked) }).catch(() => {});
    this.mask = new Confirmed<boolean>(false, send, () => this.redraw());
  },

  afterload_iyDmWRkO(_reply, [wallet]: RowOf<typeof MyWallet>[]) {
    this.mask.confirm(!!wallet?.fb1_32);
  },
});
