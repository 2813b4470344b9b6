/*
 * Lets a member top up the wallet: one operation starts a payment and another reports its state.
 * Once the payment is made, the handler books the amount and may raise the member's level.
 */
import { page } from '#/server/core/operation';
import { grantLevel } from '#/server/modules/club/memberships';
import { pay, paymentState, whenPaid } from '#/server/modules/paying/payments';

/** The level whose threshold the last recharge has reached. */
const reached = `select grade from level join wallet on wallet.id = :member
  where threshold <= recharged and threshold > recharged - :amount and grade > coalesce(wallet.level, 0)
  order by grade desc limit 1`;

whenPaid('充值', (call, { number, online_part: amount }) => {
  // This must come before the level query, which expects `recharged` to include the amount: at
  // 50000 after adding 20000, thresholds above 30000 and up to 50000 count.
  call.insert('ledger', { reason: '充值', source: number, unit: 'fen', amount });
  const level = call.row(reached, { amount });
  if (level) grantLevel(call, level.grade);
});

export const operations = {
  'WoDeQianBao 1 create_yecz_payorder': page((call, { Fmoney, payType }) => {
    // Yuan become whole fen. Unrounded, 0.29 would give 28.999999999999996.
    const amount = Math.round(Number(Fmoney) * 100);
    return pay(call, { purpose: '充值', items: [call.member], title: '余额充值', amount, payType });
  }),

  'WoDeQianBao 1 checkPayState': page((call, { FNUMBER }) => paymentState(call, FNUMBER)),
};
