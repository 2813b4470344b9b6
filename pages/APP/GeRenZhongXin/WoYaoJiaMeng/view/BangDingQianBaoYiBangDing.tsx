/*
 * Offers a shop's personal and enterprise accounts side by side, to choose the one that receives
 * its money. Both account datasets load by themselves, without a page limit, and follow 'wallet',
 * while the shop itself is found by the FGUID given to the page.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { AccountChoice } from '#/pages/shared/wallet/AccountChoice';
import { ReviewedShops } from '../dataset/DianPuShenHe';
import { ShopEnterpriseAccounts, ShopPersonalAccounts } from '../dataset/NorvelBangDing';
import handlers, { type ShopAccount } from '../func/BangDingQianBaoYiBangDing';

/** Pravik银行钱包: which account a shop's money goes to. */
export default page<ShopAccount>({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_Ftc4ZatW: { model: ShopPersonalAccounts, action: 'autoAction', pageSize: -1, follows: 'wallet' },
    MbDataSet_vFtmMDbM: { model: ShopEnterpriseAccounts, action: 'autoAction', pageSize: -1, follows: 'wallet' },
    MbDataSet_dVttKPEJ: { model: ReviewedShops, given: 'FGUID' },
  },
  pushes: { MbPushData_s5dcyQgs: open('BangDingQianBaoQuBangDing') },

  // The names passed here must stay the keys of the datasets above, since the choice finds its two
  // lists by them.
  render: () => (
    <AccountChoice title="Pravik银行钱包" personal="MbDataSet_Ftc4ZatW" enterprise="MbDataSet_vFtmMDbM">
      <SideButton id="MbButton_pPY6041C" title="绑定钱包" />
      <MainButton id="MbButton_kRLqdXnN" title="绑定账户" />
    </AccountChoice>
  ),
});
