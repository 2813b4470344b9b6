/*
 * Finds wallet accounts by phone number and has the chosen one bound by the server. search() fills
 * the dataset, foundOf() sorts its rows by kind for display, and the bind button hands the choice
 * in the page state to bind() once the member has agreed. bind() goes back to the same rows for
 * the kind, because the Account that was chosen does not carry it.
 */
import type { RowOf } from '#/framework/data/entity';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { callUnit } from '#/pages/shared/server/callUnit';
import type { AccountPage } from '#/pages/shared/wallet/AccountChoice';
import type { Account } from '#/pages/shared/wallet/AccountList';
import { walletHolder, type WalletHolder } from '#/pages/shared/wallet/walletSignOn';
import type { BindableAccounts } from '../dataset/DianPuShenHe';

type Found = RowOf<typeof BindableAccounts, 'relationKey'>;

export const kinds = ['个人账户', '企业账户'] as const;

/**
 * Anything but an exact '个人账户', null included, counts as an enterprise account, so a row always
 * falls into one of the two kinds.
 */
const kindOf = ({ sql_type }: Found) => (sql_type === '个人账户' ? '个人账户' : '企业账户');

/** The accounts of one kind that have been found; undefined during the search. */
export function foundOf({ MbDataSet_kAR2fGbI: accounts }: MbComponent, kind: (typeof kinds)[number]): Account[] | undefined {
  // Keeps a running search apart from one that found nothing, which gives an empty array.
  if (accounts.standing === 'asked') return undefined;
  const found = accounts.rows<Found>().filter((account) => kindOf(account) === kind);
  // `relationKey` goes out as `Faccount`; bind() relies on this when it looks the row up again.
  return found.map(({ relationKey: Faccount, fullName: FaccountName, tel: Ftel }) => ({ Faccount, FaccountName, Ftel }));
}

export default handlers<AccountPage>({
  /** "绑定钱包" */
  onPress_NN9SfvyF() {
    const { chosen } = this.state;
    if (!chosen) return refuse('请选择账户');
    askFirst('是否选择此账户绑定？', () => bind(this, chosen));
  },

  /** "开户" */
  onPress_fWATjQUF() {
    askFirst('是否开通账户？', () => this.MbPushData_hNrFYlhJ.push<WalletHolder>(walletHolder(this)));
  },
});

/** Looks for accounts under the phone number that the member has entered. */
export function search(page: AccountPage) {
  // The choice must go along with the old rows. If it outlived them, bind() could find no row for
  // it, and kindOf() would fail on undefined.
  page.setState({ chosen: undefined });
  page.MbDataSet_kAR2fGbI.clear();
  return page.MbDataSet_kAR2fGbI.load({ tel: page.MbTextInput_UFLn2Uej.getValue() });
}

async function bind(page: AccountPage, { Faccount: Fid, FaccountName: fullName, Ftel: tel }: Account) {
  const dotype = kindOf(page.MbDataSet_kAR2fGbI.rows<Found>().find(({ relationKey }) => relationKey === Fid)!);
  const binding = () => callUnit('GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 5, { Fid, dotype, fullName, tel });
  const { success, msg } = await page.whileBusy(binding);
  if (!success) return refuse(msg, '系统提示');
  // Reached only when the server reports success; a refusal returns above and announces no change.
  changed('wallet');
  tellDone(page, '绑定成功！', { form: 'bar' });
}
