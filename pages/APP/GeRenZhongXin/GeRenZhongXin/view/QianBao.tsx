/*
 * Shows the shared WalletService on a white page under the title 钱包.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import { WalletService } from '#/pages/shared/wallet/WalletService';

/** 钱包 */
export default page({
  look: { pageBackgroundColor: 'white' },
  render: () => <WalletService title="钱包" />,
});
