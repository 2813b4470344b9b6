/*
 * Offers the ways to pay and marks those in use. fromWallet and online are read independently, so
 * both can be marked at once. Presses only call the two toggles, and the owner decides what
 * follows.
 */
import { accentColor } from '#/app/colors';
import { Card } from '#/pages/shared/layout/Card';
import { OnlineWays, PayWay, type OnlineWay } from '#/pages/shared/paying/PayWay';
import type { Checkout } from '../../func/Checkout';

interface PayWaysProps {
  checkout: Checkout;
  toggleWallet: () => void;
  toggleOnline: (way: OnlineWay) => void;
}

/** The wallet, an online way, or both together. */
export const PayWays = ({ checkout, toggleWallet, toggleOnline }: PayWaysProps) => (
  <Card title="支付方式">
    <PayWay
      name="余额支付"
      note={`可用余额:￥${checkout.balance}`}
      icon="wallet-outline"
      color={accentColor}
      isTicked={checkout.fromWallet}
      onPress={toggleWallet}
    />
    <OnlineWays chosen={checkout.online} onPress={toggleOnline} />
  </Card>
);
