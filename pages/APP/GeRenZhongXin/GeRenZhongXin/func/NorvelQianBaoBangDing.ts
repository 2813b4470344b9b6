/*
 * Lets the member sign in to the wallet account he has chosen, or bind another one. A sign-in
 * needs a choice and a confirmation.
 */
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { AccountPage } from '#/pages/shared/wallet/AccountChoice';
import { walletHolder, type WalletHolder } from '#/pages/shared/wallet/walletSignOn';

export default handlers<AccountPage>({
  /** "去登录" */
  onPress_b0HT52RI() {
    const phone = this.state.chosen?.Ftel;
    if (!phone) return refuse('请选择账户');
    // Only the user id comes from the holder; the phone is that of the chosen account.
    const { userId } = walletHolder(this);
    askFirst('是否选择此账户登录？', () => this.MbPushData_Cif2TBqs.push<WalletHolder>({ phone, userId }));
  },

  /** "绑定钱包": whoever comes back from there chooses anew. */
  async onPress_kRLqdXnN() {
    await this.MbPushData_q3a0wc9b.push<WalletHolder>(walletHolder(this));
    this.setState({ chosen: undefined });
  },
});
