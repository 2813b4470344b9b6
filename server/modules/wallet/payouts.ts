import { Payouts, PayoutWallet } from '#/pages/APP/GeRenZhongXin/TuiKaShenQing/dataset/TuiKaShenQing';
import type { Call } from '#/server/core/call';
import { refuse } from '#/server/core/refusal';
import { view, type Change } from '#/server/core/view';

/** What an application has to say, by the way in which the money goes out. */
const ways: Record<string, string[]> = { 支付宝: ['account', 'name'], 银行卡: ['account', 'name', 'bank'] };

/**
 * The member wants all that is in the wallet. Until the back office has decided it pays for nothing, and what comes in
 * meanwhile stays.
 */
function apply({ kind, values, old }: Change, call: Call) {
  const application = { ...old, ...values };
  if (!Object.hasOwn(ways, application.way)) throw refuse('请选择提现方式');
  const needed = ways[application.way];
  if (!needed.every((column) => application[column])) throw refuse('提现信息不完整');
  if (!needed.includes('bank')) values.bank = null;
  if (kind === 'update') {
    if (old.state !== '审核') throw refuse('退卡申请已处理，不能再修改');
    return;
  }

  const { balance, frozen } = call.row('select balance, frozen from wallet where id = :member');
  if (frozen) throw refuse('账户已冻结');
  if (balance <= 0) throw refuse('余额为零，无需提现');
  Object.assign(values, { amount: balance, state: '审核' });
  call.run('update member set frozen = true where id = :member');
  // Open payments are closed: they would still take their part of the wallet.
  call.run(`update payment set state = 'closed', message = '余额已冻结，请重新支付'
    where owner = :member and state = 'open' and wallet_part > 0`);
}

const fields = 'Ftype FbankName Faccount FuserName';

export const views = [
  view(Payouts, { member: 'payout' }, { writes: { insert: fields, update: fields, rule: apply } }),
  // The page also saves that the wallet is frozen. That has happened already, so this changes nothing.
  view(PayoutWallet, { member: 'wallet' }, { signIn: true, writes: { update: '' } }),
];

export const moves = {
  payout(call: Call, { key, to }: any) {
    const payout = call.row('select * from payout where number = :key', { key });
    if (payout?.state !== '审核' || !['已打款', '已拒绝'].includes(to)) throw refuse('退卡申请不能这样流转');
    call.update('payout', payout.guid, { state: to });
    const member = call.inNameOf(payout.owner);
    member.run('update member set frozen = false where id = :member');
    if (to === '已打款') member.insert('ledger', { reason: '提现', source: key, unit: 'fen', amount: -payout.amount });
  },
};
