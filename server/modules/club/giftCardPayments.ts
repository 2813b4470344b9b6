/*
 * Lets a buyer pay for a gift card and ask how the payment stands. The card's number is what ties
 * the steps together: a payment is begun for it, and once paid, the hook stores the payment's own
 * number on the card and moves it from state 1 to 2. The later question may then come with either
 * number.
 */
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { cameBack } from '#/server/modules/club/giftCards';
import { refusePassword } from '#/server/modules/paying/paymentPassword';
import { pay, paymentState, whenPaid } from '#/server/modules/paying/payments';

whenPaid('礼品卡', (call, { number, paid_for }) => {
  call.run('update gift_card set state = 2, payment = :number where number = :paid_for', { number, paid_for });
});

export const operations = {
  'LiPinKa 1': page((call, { orderNo, pwd, yePayChecked, payType }) => {
    const card = call.row(
      `select it.state, value, recipient, name from gift_card it left join card_design design on design.number = it.design
       where it.number = :orderNo and it.owner = :member`, { orderNo },
    );
    if (!card) throw refuse('礼品卡订单不存在');
    if (card.state === 0) throw refuse(cameBack);
    // States 2 and 3 mean that the card is paid, so a repeated request ends here without a second
    // payment.
    if (card.state > 1) return { wechatpay: false };
    if (!card.recipient) throw refuse('好友已注销账号，请选择其他好友');
    const refused = refusePassword(call, pwd);
    if (refused) return refused;
    return pay(call, {
      purpose: '礼品卡', items: [orderNo], title: `礼品卡 ${card.name ?? ''}`, amount: card.value, payType,
      fromWallet: yePayChecked,
    });
  }),

  /** The money for a card can be back before its buyer hears that it has been paid. */
  'LiPinKa 2': page((call, { FNUMBER }) => {
    const isBack = call.row(
      'select 1 from gift_card where owner = :member and state = 0 and :FNUMBER in (number, payment)', { FNUMBER },
    );
    return isBack ? { state: '0', message: cameBack } : paymentState(call, FNUMBER);
  }),
};
