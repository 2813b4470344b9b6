/*
 * Leads a participation through its money: it can be paid while it is '未支付', the finished payment
 * makes it '已支付', and from there it can move to '已退还', which returns the price to the member.
 * Prices are stored in whole fen, while the page sends yuan.
 */
import type { Call } from '#/server/core/call';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { pay, paymentState, whenPaid } from '#/server/modules/paying/payments';

whenPaid('活动', (call, { number, paid_for }) => {
  call.run(
    "update participation set state = '已支付', payment = :number, paid_at = :now where number = :paid_for",
    { number, paid_for },
  );
});

export const operations = {
  'ShouYe ActivitiesLogic create_activities_payorder': page((call, { FNUMBER, Fmoney, payType }) => {
    const joined = call.row(
      `select it.state, it.price, name from participation it join activity on activity.number = it.activity
       where it.number = :FNUMBER and it.owner = :member`, { FNUMBER },
    );
    if (joined?.state !== '未支付') throw refuse(joined ? '该活动已支付' : '活动订单不存在');
    // Rounding is needed before comparing: 0.29 * 100 gives 28.999999999999996, which would not
    // equal a price of 29.
    if (Math.round(Number(Fmoney) * 100) !== joined.price) throw refuse('支付金额有误');
    return pay(call, { purpose: '活动', items: [FNUMBER], title: joined.name, amount: joined.price, payType });
  }),

  'ShouYe ActivitiesLogic check_activities_paystate': page((call, { FNUMBER }) => paymentState(call, FNUMBER)),
};

export const moves = {
  /** Gives the price back into the wallet, to a member who has kept the activity up for thirty days. */
  participation(call: Call, { key, to }: any) {
    const joined = call.row('select * from participation where number = :key', { key });
    // Only a paid participation passes, so a second move finds '已退还' and cannot give the price
    // back twice.
    if (to !== '已退还' || joined?.state !== '已支付') throw refuse('活动订单不能这样流转');
    call.update('participation', joined.guid, { state: to });
    call.inNameOf(joined.owner).insert('ledger', { reason: '活动', source: key, unit: 'fen', amount: joined.price });
  },
};
