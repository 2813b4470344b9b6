/*
 * Puts one of the member's bound accounts on a shop. The first button checks the choice and the
 * shop's row, asks, and leaves the rest to settleInto(), which changes the row, saves it and
 * reports back. The second opens the page where another account can be bound.
 */
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { save } from '#/pages/shared/server/save';
import type { AccountPage } from '#/pages/shared/wallet/AccountChoice';
import { walletHolder, type WalletHolder } from '#/pages/shared/wallet/walletSignOn';

/** The shop, and its keeper. */
export type Told = WalletHolder & { FGUID: string };
export type ShopAccount = AccountPage<Told>;

export default handlers<ShopAccount>({
  /** "绑定账户" */
  onPress_kRLqdXnN() {
    const { chosen } = this.state;
    if (!chosen) return refuse('请选择账户');
    // settleInto() writes to `data[0]` without a check of its own, so an empty dataset has to be
    // stopped here.
    if (!this.MbDataSet_dVttKPEJ.data.length) return refuse('店铺不存在或已删除');
    askFirst('是否选择此账户绑定？', () => settleInto(this, chosen.Faccount));
  },

  /** "绑定钱包": whoever comes back from there chooses anew. */
  async onPress_pPY6041C() {
    await this.MbPushData_s5dcyQgs.push<WalletHolder>(walletHolder(this));
    this.setState({ chosen: undefined });
  },
});

/** From now on the shop's money goes to this account. */
async function settleInto(page: ShopAccount, Faccount: string) {
  const { MbDataSet_dVttKPEJ: shops } = page;
  Object.assign(shops.data[0], { Faccount });
  // Awaited before the opener gets the shop's FGUID: if the save throws, neither the callback nor
  // the message follows.
  await save(page, shops);
  page.pushDataCallback(shops.data[0].FGUID);
  tellDone(page, '保存成功！', { form: 'bar' });
}
