import { randomInt } from 'node:crypto';
import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { limits } from '#/server/core/limits';
import { refuse } from '#/server/core/refusal';
import { playedHere } from '#/server/core/standIns';
import { keepPace } from '#/server/core/tries';

/** Seconds in which an order, or any payment that was begun, has to be paid. */
export const timeToPay = 15 * 60;

export interface Payment {
  guid: string;
  owner: string;
  number: string;
  purpose: string;
  /** Numbers of what it is for, joined by ",". */
  paid_for: string;
  channel: string;
  wallet_part: number;
  online_part: number;
  /** What WeChat Pay or Alipay is given. */
  pay_text: string;
  state: 'open' | 'paid' | 'failed' | 'closed';
}

type Follow = (call: Call, payment: Payment) => void;
const follows = new Map<string, Follow>();

/** What a payment brings about when the money is there. It happens in the payer's name, and once. */
export const whenPaid = (purpose: string, follow: Follow) => follows.set(purpose, follow);

/** SQL: whether a payment is for this number. */
const isFor = (number: string) => `instr(',' || paid_for || ',', ',' || ${number} || ',')`;

/** SQL: what the member's wallet can pay. Open payments hold their part of it, but for those that are `replaced`. */
const spendableBut = (replaced: string) => `(select balance - (select coalesce(sum(wallet_part), 0) from payment
  where owner = :member and state = 'open' and not (${replaced})) from wallet where id = :member)`;

export const spendable = spendableBut('false');

/** The same, for paying something that may have open payments already: a new one would replace them. */
export const spendableFor = (number: string) => spendableBut(isFor(number));

interface Bill {
  purpose: string;
  /** Numbers of what is paid for. */
  items: string[];
  /** In fen. */
  amount: number;
  title: string;
  /** "0" is WeChat Pay, "1" Alipay; empty when the wallet alone shall pay. */
  payType?: string;
  /** What the wallet holds is used first. Forms send it as a text. */
  fromWallet?: boolean | string;
}

/**
 * Takes what it can from the wallet, if that is wanted, and answers a pay order for the rest. A second try for the
 * same things goes on with the payment of the first, which has its whole time again. With another way of paying or
 * another amount, a new payment takes its place.
 */
export function pay(call: Call, { purpose, items, amount, title, payType, ...bill }: Bill) {
  const fromWallet = String(bill.fromWallet) === 'true';
  if (!Number.isInteger(amount) || amount <= 0) throw refuse('支付金额有误');
  if (amount > limits.amount) throw refuse(`一次最多支付${limits.amount / 1_000_000}万元`);
  const rival = `purpose = :purpose and exists (select 1 from json_each(:items) where ${isFor('value')})`;
  const values = { purpose, items: JSON.stringify(items) };
  const wallet = call.row(`select frozen, ${spendableBut(rival)} money from wallet where id = :member`, values);
  if (fromWallet && wallet.frozen) throw refuse('余额已冻结，不能使用余额支付！');

  const wallet_part = fromWallet ? Math.min(Math.max(wallet.money, 0), amount) : 0;
  const online_part = amount - wallet_part;
  const channel = online_part ? String(payType ?? '') : '';
  if (online_part && !['0', '1'].includes(channel)) {
    throw refuse(fromWallet ? '余额不足，请再选择一种支付方式！' : '请选择支付方式！');
  }

  if (online_part) playedHere(call, '在线支付');

  const wanted = { paid_for: items.join(), channel, wallet_part, online_part };
  const openRivals = `select * from payment where owner = :member and state = 'open' and ${rival}`;
  const rivals = call.rows<Payment>(openRivals, values);
  const names = Object.keys(wanted) as (keyof typeof wanted)[];
  const same = rivals.find((old) => names.every((name) => old[name] === wanted[name]));
  if (same) {
    call.update('payment', same.guid, {});
    return answer(same);
  }

  keepPace(call, 'payment');
  for (const { guid } of rivals) call.update('payment', guid, { state: 'closed', message: '已重新发起支付' });
  const number = call.number('payment');
  // Whoever reports the result has to know this number: nobody can guess it.
  const trade = { number: `${number}-${randomInt(1e12)}`, amount: (online_part / 100).toFixed(2), title };
  call.insert('payment', { number, purpose, ...wanted, pay_text: JSON.stringify(trade), state: 'open' });
  const payment = call.row<Payment>('select * from payment where number = :number', { number })!;
  if (!online_part) settle(call, payment);
  return answer(payment);
}

const answer = ({ number, online_part, pay_text }: Payment) =>
  online_part ? { wechatpay: true, payOrderJsonStr: pay_text, FNUMBER: number } : { wechatpay: false, FNUMBER: number };

/** Moves the money, and brings about what the payment is for. */
function settle(call: Call, payment: Payment) {
  const { guid, owner, number, purpose, wallet_part } = payment;
  const payer = call.inNameOf(owner);
  payer.update('payment', guid, { state: 'paid' });
  if (wallet_part) payer.insert('ledger', { reason: '支付', source: number, unit: 'fen', amount: -wallet_part });
  follows.get(purpose)!(payer, payment);
}

/** Results without money, and what the member is told. The part of the wallet that was held is free again. */
const losses: Record<string, string> = { failed: '支付失败', cancelled: '用户取消支付' };

/** What WeChat Pay or Alipay says about a payment, once or again. */
export function hear(call: Call, payment: Payment, result: string, message?: string) {
  const { guid, state } = payment;
  if (result === 'paid' && state === 'open') settle(call, payment);
  // Too late: the money goes back.
  if (result === 'paid' && (state === 'closed' || state === 'failed')) {
    call.update('payment', guid, { message: '支付已关闭，款项已原路退回' });
  }
  if (Object.hasOwn(losses, result) && state === 'open') {
    call.update('payment', guid, { state: 'failed', message: message || losses[result] });
  }
}

/** What was paid comes back into the member's wallet, once for each `source`: the order, or the payment itself. */
export const giveBack = (call: Call, source: string, amount: number) =>
  call.insert('ledger', { reason: '退款', source, unit: 'fen', amount });

/** Closes open payments for something that cannot be paid any more. */
export const closePayments = (call: Call, number: string, message: string) =>
  call.run(`update payment set state = 'closed', message = :message where state = 'open' and ${isFor(':number')}`, {
    number, message,
  });

/** The latest payment of that number, or for something of that number. Members know of their own alone. */
export const latestPayment = (call: Call, number: string) =>
  call.row<Payment & { message: string }>(
    `select * from payment where ${call.member && 'owner = :member and'} (number = :number or ${isFor(':number')})
     order by rowid desc limit 1`, { number },
  );

/** How far the payment for these numbers, joined by ",", has come. Pages ask until it is "1", paid, or "0", lost. */
export function paymentState(call: Call, numbers: string) {
  const payments = String(numbers).split(',').map((number) => latestPayment(call, number));
  const lost = payments.find((payment) => payment?.state === 'failed' || payment?.state === 'closed');
  if (lost) return { state: '0', message: lost.message };
  return { state: payments.every((payment) => payment?.state === 'paid') ? '1' : '2' };
}

export function due(call: Call) {
  call.run("update payment set state = 'closed', message = '支付超时' where state = 'open' and edited <= :begun", {
    begun: later(call.now, -timeToPay),
  });
}
