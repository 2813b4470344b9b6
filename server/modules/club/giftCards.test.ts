/*
 * Plays gift cards through on a test server, from purchase and payment to receipt or return, using
 * the entities and endpoints of the pages. Members act through their own clients, while `guest`
 * writes rows directly, reports online payments as paid and moves the clock. The tests share one
 * server with its data, so each registers phone numbers of its own. Amounts are in yuan where a
 * page sends or shows them and in fen where a row is written directly.
 */
import { expect, test } from 'vitest';
import { InvoiceablePayments, Invoices } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/FaPiaoShenQing';
import { GiftCardPurchases } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/LiPinKaGouMai';
import { CardDesigns } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/TaoXuanLiPinKa';
import { ReceivedGiftCards, ReceivedGiftTotal, SentGiftCards } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/WoDeLiPinKa';
import { startTestServer } from '#/server/core/startTestServer';
import type { TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
// Balances are read from the first row of CardDesigns, so `newMember` needs at least one design to
// exist.
await guest.put('card_design', 'K1', { name: '福寿安康', theme: '孝敬长辈', face_values: '100|自定义' });

async function newMember(phone: string, yuan = 0) {
  const client = await guest.register(phone);
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  // The wallet is filled by a ledger entry in fen: 30 yuan become an amount of 3000.
  if (yuan) await guest.put('ledger', { reason: '奖励', source: id, unit: 'fen' }, { owner: id, amount: yuan * 100 });
  return { client, id, balance: async () => (await client.rows(CardDesigns))[0].Fmoney1_LC };
}

const unit = '/pelv/APP/GeRenZhongXin/LiPinKa/func/LiPinKa.func?ftype=1';
const pay = (client: TestClient, orderNo: string, payType: string, yePayChecked: boolean) =>
  client.post(unit, { orderNo, pwd: '', payType, yePayChecked, couponsNumber: '', payOrderJsonstr: '' });
/**
 * Plays the payment service: takes the number out of the order that `pay` got back and reports it
 * as paid. Calling it late or out of order is how the tests let payments overtake each other.
 */
const arrive = ({ payOrderJsonStr }: any) => guest.post('/pay/notify', { number: JSON.parse(payOrderJsonStr).number, result: 'paid' });
const close = ({ client }: { client: TestClient }) => client.post('/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/YongHuXinXi.func?ftype=1');
const done = { success: true, status: 200 };

test('a card is worth what was paid for it, stands once it is paid, and is received once', async () => {
  const buyer = await newMember('15700000001', 30);
  const friend = await newMember('15700000002');
  await guest.put('friend', { owner: buyer.id, friend: friend.id }, {});
  const content = { Fid: 'K1', Fmoney: 100, FuserId: friend.id, FuserPhone: '15700000002', Fwords: '保重', Fattachment: '' };
  // None of these fields is among those that the view lets a buyer write. The saved card must
  // still be in state 1 without a payment, and its number must be a new one with LPKDD instead of
  // the one sent.
  const forged = { Fstate: '2', Fmoney1: 100, FpayNum: 'ZF1', SYS_FOPERATOR: friend.id };
  const saved = await buyer.client.save(GiftCardPurchases, { $state: 'rsInsert', $id: 'a', FNUMBER: 'NEW-YYMMDD-9999', ...content, ...forged });
  const [card] = saved.outParameter.hDyVEYSS;
  expect(card).toMatchObject({ FNUMBER: expect.stringMatching(/^LPKDD/), Fstate: '1', Fname: '福寿安康', FuserPhone: '15700000002', FpayNum: null });
  const change = (values: object) => buyer.client.save(GiftCardPurchases, { $state: 'rsUpdate', $old: card, ...values });
  const waiting = () => friend.client.rows(ReceivedGiftCards);

  // 30 from the wallet are held while the rest is open. Another way of paying takes the place of the first.
  const first = await pay(buyer.client, card.FNUMBER, '0', true);
  expect(await buyer.balance()).toBe(0);
  // The value may not change while a payment is open, or 100 yuan would buy a card of 1000.
  expect(await change({ Fmoney: 1000 })).toMatchObject({ success: false });
  // This attempt leaves the wallet alone, so the 30 yuan held for the first one are free again.
  const second = await pay(buyer.client, card.FNUMBER, '1', false);
  expect(await buyer.balance()).toBe(30);
  // The first payment has been replaced, so its money must not make the card paid: neither friend
  // nor buyer sees it in a list yet.
  await arrive(first);
  expect([await waiting(), await buyer.client.rows(SentGiftCards)]).toEqual([[], []]);
  // The third attempt pays the card with 30 from the wallet and 70 online. The second one's money,
  // arriving afterwards, must change nothing.
  await arrive(await pay(buyer.client, card.FNUMBER, '1', true));
  await arrive(second);
  expect(await buyer.balance()).toBe(0);

  // A page may send back what the card already holds. The text '100' has to count as equal to the
  // stored value, else this save would be refused as a change to a paid card.
  expect(await change({ Fwords: '保重', Fmoney: '100' })).toMatchObject(done);
  // The first two fail because the card is paid. The third already fails because the buyer is not
  // his own friend, which is checked earlier.
  for (const other of [{ Fwords: '改了' }, { Fmoney: 1000 }, { FuserId: buyer.id }]) expect(await change(other)).toMatchObject({ success: false });
  expect(await pay(buyer.client, card.FNUMBER, '0', false)).toMatchObject({ ...done, wechatpay: false });
  expect(await buyer.client.rows(GiftCardPurchases)).toMatchObject([{ Fmoney: 100, Fmoney1: 30, Fmoney2: 70, Fwords: '保重' }]);
  expect(await buyer.client.rows(SentGiftCards)).toMatchObject([{ fmbphone_6Z: '15700000002', Fmoney: 100 }]);

  expect(await waiting()).toMatchObject([{ FNUMBER: card.FNUMBER, Fstate: '2', Fmoney: 100 }]);
  const receive = ({ client }: typeof friend, Fstate = '3') =>
    client.save(ReceivedGiftCards, { $state: 'rsUpdate', $old: { FNUMBER: card.FNUMBER }, Fstate });
  // The buyer is not the recipient, and a recipient may set no state but 3.
  for (const refused of [await receive(buyer), await receive(friend, '1')]) expect(refused).toMatchObject({ success: false });
  // The second receipt succeeds too, but the card is then in state 3 already and `receive` writes
  // no further ledger entry. The friend ends up with 100, not 200.
  for (let time = 0; time < 2; time++) expect(await receive(friend)).toMatchObject(done);
  expect([await friend.balance(), await buyer.balance()]).toEqual([100, 0]);
  expect(await friend.client.rows(ReceivedGiftTotal)).toMatchObject([{ sum: 100 }]);
});

test('when a friend closes his account, the money for cards that he has not taken comes back', async () => {
  const giver = await newMember('15700000007', 80);
  const gone = await newMember('15700000008', 20);
  const friend = await newMember('15700000009');
  const give = (number: string, { id: owner }: typeof giver, value: number, state = 1) =>
    guest.put('gift_card', number, { owner, recipient: friend.id, value, state });

  // A card in state 3 has been accepted, so its 30 yuan must not come back when the friend leaves.
  await give('LPKDD1', giver, 3000, 3);
  await give('LPKDD2', giver, 10000);
  await give('LPKDD3', giver, 5000);
  await give('LPKDD4', gone, 2000);
  // 100 yuan are due and the wallet has 80, so 20 are paid online.
  const paid = await pay(giver.client, 'LPKDD2', '0', true);
  await arrive(paid);
  const open = await pay(giver.client, 'LPKDD3', '0', false);
  // The wallet's 20 yuan cover this card, so it is paid without `arrive`. Its giver then closes
  // his own account first, and the friend's closing must still succeed with a card whose giver is
  // gone.
  await pay(gone.client, 'LPKDD4', '', true);
  expect(await close(gone)).toEqual(done);
  // The invoice of 150 yuan covers the card for 100 and an order for the other 50. Once the card
  // is returned, 50 must be left, and the content must no longer name gift cards.
  await guest.put('invoice', 'FP1', { owner: giver.id, amount: 15000, content: '礼品卡/商品卡明细', state: '等待出票' });
  for (const source of ['LPKDD2', 'DDDH1']) await guest.put('invoice_line', source, { owner: giver.id, invoice: 'FP1' });

  // The elements are evaluated from left to right, so the two balances are taken before and after
  // the closing. All 100 yuan go to the wallet, including the 20 that were paid online.
  expect([await giver.balance(), await close(friend), await giver.balance()]).toEqual([0, done, 100]);
  // LPKDD2 is over in state 0, which the view leaves out. LPKDD3 was unpaid and stays, without a
  // recipient.
  expect((await giver.client.rows(GiftCardPurchases)).map(({ FNUMBER }) => FNUMBER).sort()).toEqual(['LPKDD1', 'LPKDD3']);
  expect(await giver.client.rows(Invoices)).toMatchObject([{ Fmoney: 50, Fcontent: '商品卡明细' }]);

  // Money that arrives for a card without a friend goes back the way it came.
  await arrive(open);
  const state = await giver.client.post(unit.replace('=1', '=2'), { FNUMBER: open.FNUMBER });
  expect(state).toMatchObject({ state: '0', message: '支付已关闭，款项已原路退回' });
  // The card has no recipient now, so a new payment is refused until another friend is chosen.
  expect(await pay(giver.client, 'LPKDD3', '0', true)).toMatchObject({ success: false });
  expect(await giver.balance()).toBe(100);
  // The ledger's entry bears the number of the payment.
  await guest.put('ledger', { reason: '退款', source: paid.FNUMBER, unit: 'fen' }, { amount: 0 });
  // Setting this one entry to zero takes away the whole 100, so the refund was booked once and
  // under this number.
  expect(await giver.balance()).toBe(0);

  const other = await newMember('15700000010');
  await guest.put('friend', { owner: giver.id, friend: other.id }, {});
  await giver.client.save(GiftCardPurchases, { $state: 'rsUpdate', $old: { FNUMBER: 'LPKDD3' }, FuserId: other.id });
  expect(await pay(giver.client, 'LPKDD3', '0', false)).toMatchObject({ success: true, wechatpay: true });
});

test('a card that came back is over, and no other card goes by its number', async () => {
  const giver = await newMember('15700000011', 100);
  const friends = [await newMember('15700000012'), await newMember('15700000013')];
  for (const friend of friends) await guest.put('friend', { owner: giver.id, friend: friend.id }, {});
  const write = async ({ id: FuserId }: typeof giver) =>
    (await giver.client.save(GiftCardPurchases, { $state: 'rsInsert', Fid: 'K1', Fmoney: 100, FuserId })).outParameter.hDyVEYSS[0];
  const ask = (FNUMBER: string) => giver.client.post(unit.replace('=1', '=2'), { FNUMBER });

  const old = await write(friends[0]);
  // The wallet covers the full value, so the card is paid at once and no notice has to arrive.
  const payment = await pay(giver.client, old.FNUMBER, '', true);
  expect([await giver.balance(), await close(friends[0]), await giver.balance()]).toEqual([0, done, 100]);
  const card = await write(friends[1]);
  // A page whose payment got lost, or that has just paid online, asks whether the card is paid.
  expect(await ask(card.FNUMBER)).toMatchObject({ state: '2' });
  // The question may name the card or its payment, and both must lead to the returned card.
  for (const { FNUMBER } of [old, payment]) {
    expect(await ask(FNUMBER)).toMatchObject({ state: '0', message: expect.stringContaining('款项已退回余额') });
  }

  // Another page may still show the old card.
  const change = { $state: 'rsUpdate', $old: old, FuserId: friends[1].id };
  const refused = { success: false, msg: expect.stringContaining('款项已退回余额') };
  // The friend chosen here would be allowed. It is state 0 that refuses the change, before any
  // other rule is looked at.
  expect(await giver.client.save(GiftCardPurchases, change)).toMatchObject(refused);
  expect(await pay(giver.client, old.FNUMBER, '', true)).toMatchObject(refused);
  expect(await giver.balance()).toBe(100);
  expect(await giver.client.rows(GiftCardPurchases)).toMatchObject([{ FNUMBER: card.FNUMBER, Fstate: '1' }]);
  // A returned card counts neither as sent nor as something to invoice.
  for (const entity of [SentGiftCards, InvoiceablePayments]) expect(await giver.client.rows(entity)).toEqual([]);
});

test('a card tells no phone number but those of friends', async () => {
  const { client, id } = await newMember('15700000004');
  const stranger = await newMember('15700000005');
  const friend = await newMember('15700000006');
  await guest.put('friend', { owner: id, friend: friend.id }, {});
  await guest.put('friend', { owner: stranger.id, friend: id }, {}); // Only the stranger calls him a friend.
  const give = (FuserId?: string, more: object = { $state: 'rsInsert' }) => client.save(GiftCardPurchases, { Fid: 'K1', Fmoney: 100, FuserId, ...more });
  // Tried are a stranger, the buyer himself, an unknown id, an empty one and none at all. Each
  // value is compared along with its answer, so that a failure shows which one got through.
  for (const other of [stranger.id, id, 'u1', '', undefined]) expect([other, await give(other)]).toMatchObject([other, { success: false }]);
  const [card] = (await give(friend.id)).outParameter.hDyVEYSS;
  // Changing the recipient later must be no way around the check made at the insert.
  expect(await give(stranger.id, { $state: 'rsUpdate', $old: card })).toMatchObject({ success: false });
  expect(await client.rows(GiftCardPurchases)).toMatchObject([{ FuserPhone: '15700000006' }]);
});

test('an abandoned attempt gives the balance back; a frozen wallet has none', async () => {
  const buyer = await newMember('15700000003', 30);
  // Written directly, the card skips the rule that only a friend may receive it, so the buyer can
  // stand in both places.
  await guest.put('gift_card', 'LPKDD9', { owner: buyer.id, recipient: buyer.id, value: 10000, state: 1 });
  await pay(buyer.client, 'LPKDD9', '0', true);
  // After sixteen minutes the unpaid attempt no longer holds the 30 yuan.
  await guest.post('/test/clock', { seconds: 16 * 60 });
  expect(await buyer.balance()).toBe(30);
  await guest.put('member', buyer.id, { frozen: true });
  // The ledger still has the 30 yuan; a frozen wallet is merely shown and spent as empty.
  expect(await buyer.balance()).toBe(0);
});
