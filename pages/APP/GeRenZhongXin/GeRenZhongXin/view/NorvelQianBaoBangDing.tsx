/*
 * Lets the member choose among personal and enterprise accounts, then bind a wallet or sign in to
 * one. AccountChoice draws both datasets, which it gets by name.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { AccountChoice, type AccountPage } from '#/pages/shared/wallet/AccountChoice';
import { EnterpriseAccounts, PersonalAccounts } from '../dataset/NorvelQianBao';
import handlers from '../func/NorvelQianBaoBangDing';

/** 绑定钱包: with which account to sign in to the bank wallet. */
export default page<AccountPage>({
  handlers,
  datasets: {
    MbDataSet_ynQqBx59: { model: PersonalAccounts, action: 'autoAction', pageSize: -1, follows: 'wallet' },
    MbDataSet_t8WcLQaO: { model: EnterpriseAccounts, action: 'autoAction', pageSize: -1, follows: 'wallet' },
  },
  pushes: {
    MbPushData_Cif2TBqs: open('QianBao'),
    MbPushData_q3a0wc9b: open('BangDingQianBaoQuBangDing'),
  },

  // The buttons have ids and no onPress, and the pushes are not named here, so check the handlers
  // in func before renaming either.
  render: () => (
    <AccountChoice title="绑定钱包" personal="MbDataSet_ynQqBx59" enterprise="MbDataSet_t8WcLQaO">
      <SideButton id="MbButton_kRLqdXnN" title="绑定钱包" />
      <MainButton id="MbButton_b0HT52RI" title="去登录" />
    </AccountChoice>
  ),
});
