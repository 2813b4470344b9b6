/*
 * Shows the shared wallet service on a white page under the title for binding an account.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { WalletService } from '#/pages/shared/wallet/WalletService';

/** 绑定账户: opens another account. */
export default page({
  look: { pageBackgroundColor: 'white' },
  render: () => <WalletService title="绑定账户" />,
});
