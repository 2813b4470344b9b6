import { RecommendedDesigns } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/LiPinKa';
import { GiftCardPurchases } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/LiPinKaGouMai';
import { CardDesigns, MemberName } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/TaoXuanLiPinKa';
import { GiftFriends } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/WoDeHaoYou';
import { ReceivedGiftCards, ReceivedGiftTotal, SentGiftCards } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/WoDeLiPinKa';
import type { Call } from '#/server/core/call';
import { limits } from '#/server/core/limits';
import { refuse } from '#/server/core/refusal';
import { view, type Change } from '#/server/core/view';
import { leaveInvoice } from '#/server/modules/orders/invoices';
import { closePayments, giveBack, latestPayment, spendable, spendableFor } from '#/server/modules/paying/payments';

const friends = `select it.owner, it.owner FuserId, friend.id FfriendId, friend.phone fmbphone, friend.name fusername,
    friend.photo fuserphoto
  from friend it join member friend on friend.id = it.friend`;

/** The sum of all cards that the member has accepted. */
const received = `select coalesce(sum(value), 0) / 100.0 sum, :member FuserId, '3' Fstate
  from gift_card where recipient = :member and state = 3`;

/** What can pay a card, in yuan: a frozen wallet counts as empty. */
const balance = (money: string) => `iif((select frozen from member where id = :member), 0, ${money} / 100.0)`;

const written = 'Fid Fmoney FuserId Fwords Fattachment';

export const cameBack = '好友已注销账号，款项已退回余额，请重新购买';

/** A card goes to a friend only. Its value stays while a payment for it is open, and all of it once it is paid. */
function keepPaidCard({ kind, values, old }: Change, call: Call) {
  if (old?.state === 0) throw refuse(cameBack);
  const isOther = (column: string) => column in values && values[column] !== old[column];
  const isFriend = () => call.row('select 1 from friend where owner = :member and friend = :recipient', values);
  if ((kind === 'insert' || isOther('recipient')) && !isFriend()) throw refuse('礼品卡只能送给好友');
  if (kind === 'insert') return void (values.state = 1);
  if (old.state > 1 && Object.keys(values).some(isOther)) throw refuse('礼品卡已支付，不能再修改');
  if (isOther('value') && latestPayment(call, old.number)?.state === 'open') throw refuse('礼品卡正在支付，金额不能修改');
}

/** The card's value goes to the recipient's wallet, once. */
function receive({ values, old }: Change, call: Call) {
  if (values.state !== 3 || old.state < 2) throw refuse('礼品卡不能领取');
  if (old.state === 2) call.insert('ledger', { reason: '礼品卡', source: old.number, unit: 'fen', amount: old.value });
}

/**
 * Takes back the cards that a member has not accepted when he closes his account. The givers get their money, and can
 * give an unpaid card to another friend. A paid one is over, in state 0, and nobody hears its greeting any more. It stays,
 * since payments and invoices still speak of its number: no other card may get that.
 */
export function returnCards(call: Call) {
  const unpaid = call.rows('update gift_card set recipient = null where recipient = :member and state = 1 returning *');
  for (const { owner, number } of unpaid) closePayments(call.inNameOf(owner), number, '好友已注销账号');
  const paid = call.rows(`update gift_card set state = 0, recipient = null, voice = null
    where recipient = :member and state = 2 returning *`);
  for (const { owner, number, payment, value } of paid) {
    const giver = call.inNameOf(owner);
    leaveInvoice(giver, number, value);
    giveBack(giver, payment, value);
  }
}

export const views = [
  view(RecommendedDesigns, { all: 'card_design' }, { where: 'it.recommended', order: 'it.number' }),
  view(CardDesigns, { all: 'card_design', LC: 'wallet' }, {
    order: 'it.number',
    columns: { Fmoney1_LC: balance(spendable) },
  }),
  view(MemberName, { member: 'member' }),
  view(GiftFriends, { member: friends }, { order: 'it.fusername' }),

  view(GiftCardPurchases, { member: 'gift_card', LL: 'wallet' }, {
    where: 'it.state > 0',
    columns: {
      Fmoney1: '(select wallet_part from payment where number = it.payment) / 100.0',
      Fmoney2: '(select online_part from payment where number = it.payment) / 100.0',
      Fmoney1_LL: balance(spendableFor('it.number')),
    },
    writes: { insert: written, update: written, pace: limits.freeRows, rule: keepPaidCard },
  }),
  view(SentGiftCards, { member: 'gift_card', '6Z': 'recipient' }, { where: 'it.state > 1', signIn: true }),

  view(ReceivedGiftTotal, { one: received }),
  view(ReceivedGiftCards, { all: 'gift_card' }, {
    where: 'it.recipient = :member and it.state > 1', signIn: true,
    columns: { fusername: '{SYS_FOPERATORNAME}', fftime: 'substr(it.written, 1, 10)' },
    writes: { by: 'it.recipient = :member', update: 'Fstate', rule: receive },
  }),
];
