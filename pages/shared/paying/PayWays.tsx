import type { ReactNode } from 'react';
import { accentColor } from '#/app/colors';
import { MbFloatLayout } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';
import { OnlineWays, PayWay } from '#/pages/shared/paying/PayWay';
import type { Till } from '#/pages/shared/paying/Till';

interface PayWaysProps {
  till: Till<any>;
  /** The name of the way to pay from the wallet, and a note on it. */
  wallet: string;
  note?: string;
}

/** The wallet, an online way, or both together. */
export const PayWays = ({ till, wallet, note }: PayWaysProps) => (
  <Card title="支付方式">
    <PayWay
      name={wallet}
      note={note}
      icon="wallet-outline"
      color={accentColor}
      isTicked={till.fromWallet}
      onPress={() => till.toggleWallet()}
    />
    <OnlineWays chosen={till.online} onPress={(way) => till.toggleOnline(way)} />
  </Card>
);

/** The till shows this sheet to ask for the payment password. The page puts the keypad into it. */
export const PasswordSheet = ({ id, children }: { id: string; children: ReactNode }) => (
  <MbFloatLayout id={id} title="请输入支付密码" floatSize="auto" floatDuration={200}>
    {children}
  </MbFloatLayout>
);
