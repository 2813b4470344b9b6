import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { guest } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { playedHere } from '#/server/core/standIns';
import { hearOfRefund } from '#/server/modules/orders/orders';
import { hear, latestPayment, type Payment } from '#/server/modules/paying/payments';

/** How long WeChat Pay and Alipay take to give money back, in seconds. */
const refundTime = 5;

interface Word {
  /** A payment is paid, failed or cancelled, a refund refunded or failed. "open" leaves either undecided. */
  result: string;
  message?: string;
}

/** The result that a test has set for the next payment, or the one given. It is kept among the payments: a reset clears it. */
function next(call: Call, word: Word): Word {
  const preset = call.row("select state result, message from payment where number = 'next'");
  if (preset) call.run("delete from payment where number = 'next'");
  return preset ?? word;
}

/** The orders whose money is on its way back, by their own number or that of their payment. */
const refundsOf = (call: Call, number: string) =>
  call.rows("select * from goods_order where refund = 'open' and :number in (number, payment)", { number });

export const operations = {
  /** How a payment or its refund has ended. Only who was given the pay order knows its number. */
  '/pay/notify': guest((call, { number, result }) => {
    playedHere(call, '在线支付');
    const trade = String(number);
    const payment = call.row<Payment>(
      "select * from payment where number = :number and pay_text ->> 'number' = :trade",
      { number: trade.split('-')[0], trade },
    );
    if (!payment) throw refuse('支付订单不存在');
    const word = next(call, { result });
    if (word.result !== 'refunded') hear(call, payment, word.result, word.message);
    else for (const order of refundsOf(call, payment.number)) hearOfRefund(call, order, word.result);
  }),
};

/** Refunds succeed after a while, unless a test has said something else about them. */
export function due(call: Call) {
  if (!call.circumstances.sample) return;
  const waiting = call.rows(
    "select * from goods_order where refund = 'open' and refund_message is null and edited <= :asked",
    { asked: later(call.now, -refundTime) },
  );
  for (const order of waiting) {
    const word = next(call, { result: 'refunded' });
    hearOfRefund(call, order, word.result, word.message);
  }
}

export const switches = {
  /** `number` names a payment or what is paid for; "next" decides about the next result, whatever the dialog says. */
  pay(call: Call, { number, result, message }: Word & { number: string }) {
    if (number === 'next') {
      next(call, { result });
      call.insert('payment', { number, state: result, message });
      return;
    }
    const refunds = refundsOf(call, number);
    for (const order of refunds) hearOfRefund(call, order, result, message);
    if (refunds.length) return;
    const payment = latestPayment(call, number);
    if (!payment) throw refuse(`没有"${number}"的支付`);
    hear(call, payment, result, message);
  },
};
