/*
 * Lists wallet accounts for members and shops, and ties an account to its owner. The views split
 * the accounts by kind, or look them up by phone. The operation sets the owner, and the shop view
 * then accepts only an account that already has the member as owner, so binding has to come before
 * the choice.
 */
import { EnterpriseAccounts, PersonalAccounts } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/NorvelQianBao';
import { BindableAccounts, ReviewedShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/DianPuShenHe';
import { ShopEnterpriseAccounts, ShopPersonalAccounts } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/NorvelBangDing';
import { badInput } from '#/server/core/input';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { view } from '#/server/core/view';

/** Accounts are of persons or of enterprises. */
const kinds: Record<string, string> = { 个人账户: '1', 企业账户: '2' };
/**
 * The label becomes a literal in the SQL: 企业账户 gives it.kind = '2'. The label must therefore be a
 * key of kinds.
 */
const bound = (kind: string) => ({ where: `it.kind = '${kinds[kind]}'`, signIn: true });

export const views = [
  view(PersonalAccounts, { member: 'wallet_account' }, bound('个人账户')),
  view(EnterpriseAccounts, { member: 'wallet_account' }, bound('企业账户')),
  view(ShopPersonalAccounts, { member: 'wallet_account' }, bound('个人账户')),
  view(ShopEnterpriseAccounts, { member: 'wallet_account' }, bound('企业账户')),

  // The accounts of the member's own phone, which he has to name by its whole number.
  view(BindableAccounts, { all: 'wallet_account' }, {
    // Without a tel the condition is false and nothing is listed.
    where: ({ tel }) => (tel ? 'true' : 'false'),
    parameters: { tel: 'it.phone = :value and it.phone = (select phone from member where id = :member)' },
    signIn: true,
  }),

  view(ReviewedShops, { member: 'shop', MH: 'member' }, {
    signIn: true,
    writes: {
      update: 'Faccount',
      // An empty account passes, so a shop can be left without one.
      rule({ values: { account } }, call) {
        const isBound = call.row('select 1 from wallet_account where id = :account and owner = :member', { account });
        if (account && !isBound) throw refuse('请先绑定该账户');
      },
    },
  }),
];

export const operations = {
  /** The account of a phone belongs to the member who has proved the phone by a code. */
  'WoYaoJiaMeng 5': page((call, { Fid, dotype }) => {
    // Object.hasOwn also turns away names such as toString, which a plain lookup would find on the
    // prototype.
    if (!Object.hasOwn(kinds, dotype)) throw badInput();
    // Key, kind and phone are all tested within the update itself, so no separate check can go
    // stale before the owner is set.
    const done = call.run(
      `update wallet_account set owner = :member where relation_key = :Fid and kind = :kind
       and phone = (select phone from member where id = :member)`,
      { Fid, kind: kinds[dotype] },
    );
    if (!done) throw refuse('只能绑定本人手机号下的账户');
  }),
};
