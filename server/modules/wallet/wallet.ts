/*
 * Adds to the wallet's member record a count of the coupon claims he owns that meet the unused
 * condition, and stores whether his balance is hidden.
 */
import { MyWallet } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/dataset/WoDeQianBao';
import { bar } from '#/server/core/operation';
import { view } from '#/server/core/view';
import { unused } from '#/server/modules/club/coupons';

export const views = [
  view(MyWallet, { member: 'wallet', 32: 'member', YF: 'level' }, {
    signIn: true,
    columns: {
      SYS_FOPERATOR_CC: 'it.id',
      number_CC: `(select count(*) from coupon_claim claim where claim.owner = it.id and ${unused('claim')})`,
    },
  }),
];

export const operations = {
  /** Whether the balance is hidden, on every phone of the member. */
  'WoDeQianBao 2': bar((call, { dotype }) => {
    // Only the text or boolean true hides the balance; a missing value or '1' shows it.
    call.run('update member set balance_hidden = :isHidden where id = :member', { isHidden: String(dotype) === 'true' });
  }),
};
