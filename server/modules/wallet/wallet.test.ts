/*
 * Follows money and accounts through a test server: the wallet page, the payment password,
 * payouts, the accounts of the bank wallet, tickets and recharges. Most tests create a fresh
 * member with a known balance, so that sums can be checked exactly; those about existing accounts
 * sign in by a fixed phone number. Money is put into the ledger in fen and read from the views in
 * yuan. Many steps are sent twice on purpose, to tell a harmless repetition from a second action.
 */
import { expect, test } from 'vitest';
import { EnterpriseAccounts, PersonalAccounts } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/NorvelQianBao';
import { Payouts, PayoutWallet } from '#/pages/APP/GeRenZhongXin/TuiKaShenQing/dataset/TuiKaShenQing';
import { MyWallet, PaymentPassword } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/dataset/WoDeQianBao';
import { BindableAccounts, ReviewedShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/DianPuShenHe';
import { startTestServer } from '#/server/core/startTestServer';
import { md5, type TestClient } from '#/server/core/testClient';

const guest = await startTestServer();
/**
 * Writes a row directly, past the rules for members: first the table and the key, then the other
 * columns.
 */
const { put } = guest;
const done = { success: true, status: 200 };
/**
 * Matches a refusal whatever its message, and can stand inside the arrays that `toEqual` compares.
 */
const refused = expect.objectContaining({ success: false });

/**
 * Counts up before each use, so the first member gets 15600000001 and no two share a phone or a
 * wallet.
 */
let phone = 15600000000;
async function newMember(fen = 0) {
  const client = await guest.register(String(++phone));
  const { fuserid: id } = (await client.post('/sys/user/detail')).dataPack;
  // The member's id is the source, which keeps the entries of different members apart under the
  // same reason.
  await put('ledger', { reason: '奖励', source: id, unit: 'fen' }, { owner: id, amount: fen });
  return { id, client, phone: String(phone) };
}
const walletOf = async (client: TestClient) => (await client.rows(MyWallet))[0];

test('the wallet shows what is in it, and whether to hide it', async () => {
  const { id, client } = await newMember(1250);
  await put('coupon_claim', `Q${id}`, { owner: id, ends_at: '2999' });
  // 1250 fen read as 12.5 yuan. The choice to hide the amount is null until it has been made once,
  // and true or false from then on.
  expect(await walletOf(client)).toMatchObject({ Fmoney1: 12.5, number_CC: 1, fb1_32: null });
  const hide = (dotype: string) => client.post('/pelv/APP/GeRenZhongXin/WoDeQianBao/func/WoDeQianBao.func?ftype=2', { dotype });
  expect(await hide('true')).toEqual(done);
  expect(await walletOf(client)).toMatchObject({ fb1_32: true });
  await hide('false');
  expect(await walletOf(client)).toMatchObject({ fb1_32: false });
  expect(await guest.query(MyWallet)).toMatchObject({ status: 401 });
});

test('a code passes until it has allowed one thing', async () => {
  const { client, phone } = await newMember();
  await guest.post('/test/clock', { seconds: 61 });
  await client.post('/sms/captcha', { phone });
  const { code: captcha } = await guest.post('/test/sms', { phone });
  const check = () => client.post('/sms/check', { phone, captcha });
  const [row] = await client.rows(PaymentPassword);
  // The mark names a request, so that the server can recognise it when it comes again.
  const setPassword = (FtradePwd: string, mark?: string) =>
    client.post('/data/save', {
      mark,
      __body: JSON.stringify([{ data: [{ FtradePwd, $state: 'rsUpdate', $old: row }], modelFilePath: PaymentPassword.modelFile }]),
    });

  // Checking a code does not use it up; it passes twice.
  expect([await check(), await check()]).toEqual([done, done]);
  // The answer was lost: the same request comes again.
  for (const _twice of [1, 2]) expect(await setPassword(md5('123456'), 'm1')).toMatchObject(done);
  // The page learns that a password is set, as '1', and never sees the hash that was sent.
  expect(await client.rows(PaymentPassword)).toMatchObject([{ FtradePwd: '1', fmbphone_6R: phone }]);
  // Setting the password has spent the code, so checking it fails now. The repetition above passed
  // only because it bore the same mark.
  expect([await setPassword(''), await check()]).toEqual([refused, refused]);
});

test('a payout takes what was there when it was asked for, once, and until then nothing else does', async () => {
  const { id, client } = await newMember(20000);
  const checkout = '/pelv/APP/DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func?ftype=3';
  await put('address', { owner: id }, { consignee: '周', phone: '15600000000', street: '一号', is_default: true });
  const { fnumber: orderNo } = await client.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=6', { goodsId: 'SP3308', amount: 30 });
  const pay = () => client.post(checkout, { orderNo, payType: '0', yePayChecked: true });
  // The wallet covers part of the order, and the rest is left to be paid online. This payment
  // stays open while the payout is asked for.
  const open = await pay();
  expect(open).toMatchObject({ wechatpay: true });

  const application = { $state: 'rsInsert', $id: 'r1', Ftype: '银行卡', Faccount: '6222', FuserName: '周', FbankName: '城市银行' };
  const apply = (more: object = {}) => client.save(Payouts, { ...application, ...more });
  // A bank card needs account, name and bank, 支付宝 only account and name. Fields of mere spaces
  // count as empty.
  for (const missing of [{ Ftype: '' }, { Faccount: '  ' }, { FbankName: '' }, { Ftype: '支付宝', FuserName: ' ' }]) {
    // The case stands on both sides of the comparison so that a failure shows which one it was.
    expect([missing, await apply(missing)]).toEqual([missing, refused]);
  }
  // The refused applications must not have frozen anything.
  expect(await client.rows(PayoutWallet)).toMatchObject([{ Fmoney1: 200, Ffreeze: null }]);

  // The row keeps its `$id`, so the second save is taken for the first one repeated. Treated as
  // new, it would meet the frozen wallet and be refused.
  for (const _twice of [1, 2]) expect(await apply()).toMatchObject(done);
  // The same application, corrected: the answer to the first had been lost.
  expect(await apply({ Ftype: '支付宝' })).toMatchObject(done);
  // Another `$id` makes a new application, which is refused as the wallet is frozen.
  expect(await apply({ $id: 'r2' })).toEqual(refused);
  // The money is still shown while the application waits; it leaves the wallet when the payout is
  // made.
  expect(await client.rows(PayoutWallet)).toMatchObject([{ Fmoney1: 200, Ffreeze: true }]);
  const [{ FNUMBER: key, ...stored }] = await client.rows(Payouts);
  // The correction to 支付宝 needs no bank, so the rule sets the bank sent with it to null.
  expect(stored).toMatchObject({ Ftype: '支付宝', FbankName: null, Fstate: '审核' });

  expect(await pay()).toEqual(refused);
  // The online part is reported as paid although the application has closed that payment. It must
  // no longer take its part of the wallet.
  await guest.post('/pay/notify', { number: JSON.parse(open.payOrderJsonStr).number, result: 'paid' });
  await put('ledger', { reason: '活动', source: id, unit: 'fen' }, { owner: id, amount: 300 });
  const decide = (to: string) => guest.post('/test/move', { table: 'payout', key, to });
  // A payout can be decided once: after 已打款 its state is no longer 审核.
  expect([await decide('已打款'), await decide('已打款')]).toEqual([done, refused]);
  // The amount was fixed at 20000 when the member applied, so 20000 + 300 - 20000 leaves 300 fen,
  // which is 3 yuan. Had the late payment taken its part, less would be left.
  expect(await client.rows(PayoutWallet)).toMatchObject([{ Fmoney1: 3, Ffreeze: false }]);
});

test('accounts of the bank wallet are found by the whole number of the own phone, and bound by whoever has it', async () => {
  const zhang = await guest.signIn('13800138000');
  const strangers = [await guest.query(BindableAccounts, [['tel', 'eq', '13800138000']]), await zhang.rows(BindableAccounts, [['tel', 'eq', '13800138006']])];
  expect(strangers).toEqual([{ success: false, status: 401, msg: expect.any(String) }, []]);
  const find = async (tel: string, sign = 'like') => (await zhang.rows(BindableAccounts, [['tel', sign, tel]])).map(({ relationKey }) => relationKey);
  expect((await find('13800138000')).sort()).toEqual(['GR10001', 'GR10002', 'QY10003']);
  // `like` must not search by parts here: a shortened number or a bare % finds nothing, while the
  // whole number finds three accounts.
  for (const part of ['', '1380013800', '%', '138']) expect([part, await find(part)]).toEqual([part, []]);
  expect(await zhang.rows(BindableAccounts)).toEqual([]);
  // The second condition holds for each row that has an id. Joined by `or` it would open the list
  // to all, so the phone number must be required by itself.
  const either = { join: 'or', items: [{ name: 'tel', value: '13800138000' }, { name: 'id', sign: 'isnotnull' }] };
  expect(await zhang.rows(BindableAccounts, [], { __body: JSON.stringify({ queryCdions: either }) })).toEqual([]);

  const bind = (Fid: string, dotype: string) =>
    zhang.post('/pelv/APP/GeRenZhongXin/WoYaoJiaMeng/func/WoYaoJiaMeng.func?ftype=5', { Fid, dotype });
  for (const _twice of [1, 2]) expect(await bind('QY10003', '企业账户')).toEqual(done);
  // The first account was not among those found for this phone. The second was, but it cannot be
  // bound as 企业账户.
  expect([await bind('QY60002', '企业账户'), await bind('GR10002', '企业账户')]).toEqual([refused, refused]);
  // Binding twice has left a single account.
  expect(await zhang.rows(EnterpriseAccounts)).toMatchObject([{ Faccount: 'ZH80010003' }]);
  expect(await zhang.rows(PersonalAccounts)).toMatchObject([{ Faccount: 'ZH80010001', Ftel: '13800138000' }]);
});

test('a shop takes only an account that its owner has bound', async () => {
  const zhou = await guest.signIn('13800138006');
  const [shop] = await zhou.rows(ReviewedShops);
  const settle = (Faccount: string) => zhou.save(ReviewedShops, { ...shop, Faccount, $state: 'rsUpdate', $old: shop });
  // The second account here is the one that another member has bound in the test before, which
  // does not help this owner.
  expect([await settle('ZH80060002'), await settle('ZH80010001')]).toEqual([refused, refused]);
  expect(await settle('ZH80060001')).toMatchObject(done);
});

test('the wallet service signs the member in by a ticket, and opens an account', async () => {
  const { client } = await newMember();
  const { dataPack: ticket } = await client.post(`/sso/get-ticket?clientId=mall&token=${client.token}`);
  const ask = (body: object) => guest.post('/wallet/accounts', body);
  const first = await ask({ ticket });
  expect(first).toMatchObject({ ...done, accounts: [] });
  // A ticket works once. Each answer brings the next one, so a caller has to carry on with the
  // latest.
  expect(await ask({ ticket, opens: true })).toEqual(refused);
  const opened = await ask({ ticket: first.ticket, opens: true });
  expect(opened.accounts).toMatchObject([{ kind: '1' }]);
  const last = await ask({ ticket: opened.ticket, opens: true });
  // Asking again to open an account returns the existing one and adds no second.
  expect(last.accounts).toEqual(opened.accounts);
  await client.post('/login/sso-logout', { token: client.token });
  // This ticket was never used, but it ends with the session from which it came.
  expect(await ask({ ticket: last.ticket })).toEqual(refused);
});

test('money comes and goes in amounts that can be read', async () => {
  const { id, client } = await newMember();
  const recharge = async (Fmoney: any) =>
    (await client.post('/pelv/APP/GeRenZhongXin/WoDeQianBao/func/WoDeQianBao.func?ftype=1', { dotype: 'create_yecz_payorder', Fmoney, payType: '0' })).success;
  // Ten million yuan is the most that passes, and one fen more is too much. The others are far too
  // large, zero, negative or not a number.
  const amounts = [10_000_000, 10_000_000.01, 9e13, 1e300, 0, -1, 'x'];
  expect(await Promise.all(amounts.map(recharge))).toEqual([true, false, false, false, false, false, false]);

  const payOut = () => client.save(Payouts, { $state: 'rsInsert', Ftype: '支付宝', Faccount: '1', FuserName: '周' });
  // The recharge that passed was only started and not paid, so the balance is still zero and there
  // is nothing to pay out.
  expect(await payOut()).toEqual(refused);
  // One fen is enough, as the rule refuses only a balance of zero or less.
  await put('ledger', { reason: '活动', source: id, unit: 'fen' }, { owner: id, amount: 1 });
  expect(await payOut()).toMatchObject(done);
});
