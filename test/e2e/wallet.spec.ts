/*
 * Tests the wallet from both ends: the page is used as a member would, and a second client signed
 * in as the same member reads what the server has stored. Recharges, the payment password, payouts
 * and the binding of accounts are each taken through refusals and lost answers before they
 * succeed. The amounts checked at the end show that a repeated attempt was counted once. Both
 * sign-ins are made again after the reset that comes before each test.
 */
import { expect, type Page } from '@playwright/test';
import { Payouts, PayoutWallet } from '#/pages/APP/GeRenZhongXin/TuiKaShenQing/dataset/TuiKaShenQing';
import { PaymentPassword } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/dataset/WoDeQianBao';
import { BindableAccounts, ReviewedShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/DianPuShenHe';
import { TestClient } from '#/server/core/testClient';
import {
  button, confirm, enter, fillIn, loseAnswers, open, press, provider, pullUntil, server, signIn, tab, test, text,
} from './app';

/** 李四 has ￥200.00 in the wallet, and the payment password 123456. */
const phone = '13800138002';
let member: TestClient;

test.beforeEach(async ({ page, baseURL }) => {
  // The reset has to come first, because it also forgets sign-ins: the client and the page would
  // otherwise be turned away.
  await server(page, 'reset');
  member = await new TestClient(baseURL!).signIn(phone);
  await signIn(page, phone);
});

/**
 * The same label can stand on a screen that is hidden behind the current one, so matches that are
 * not visible are left out.
 */
const seen = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true });
const balance = async () => (await member.rows(PayoutWallet))[0].Fmoney1;

async function openWallet(page: Page) {
  await tab(page, '我的').click();
  await press(page, /余额$/);
  await expect(page.getByRole('heading', { name: '我的钱包' })).toBeVisible();
}

async function settle(page: Page) {
  // One piece is put into the cart and ticked directly on the server, so that the checkout has
  // something to settle without a walk through the shop.
  await server(page, 'row', { table: 'cart_line', key: { owner: 'u2', goods: 'SP1201' }, values: { quantity: 1, ticked: true } });
  await tab(page, '购物车').click();
  await page.getByRole('button', { name: /^结算/ }).click();
  await expect(text(page, '提交订单')).toBeVisible();
}

async function typePassword(page: Page, password: string) {
  for (const digit of password) await press(page, digit);
}

for (const way of ['支付宝支付', '微信支付']) {
  test(`a recharge by ${way}: not answered, cancelled, failed, undecided and done`, async ({ page }) => {
    await openWallet(page);
    await press(page, '充值');
    await page.getByRole('checkbox', { name: way }).click();
    // Three decimals are refused with the same message as an empty field.
    await fillIn(page, { 充值金额: '1.234' });
    await press(page, '充值');
    await expect(text(page, '充值金额不能为空！')).toBeVisible();
    await confirm(page);
    await fillIn(page, { 充值金额: '50.5' });

    await loseAnswers(page, /WoDeQianBao\.func\?ftype=1/);
    await press(page, '充值');
    await confirm(page);
    await press(page, '充值');
    await provider(page, '取消');
    await expect(text(page, '用户取消支付')).toBeVisible();
    await confirm(page);
    await press(page, '充值');
    await provider(page, '支付失败');
    // The balance is read after the waiting sign has gone, when the failed payment is settled.
    // Neither the cancelled nor the failed attempt may have moved the 200.
    await expect(text(page, '支付中请稍候...')).toHaveCount(0);
    expect(await balance()).toBe(200);

    await press(page, '充值');
    await provider(page, '已付款，结果待定');
    // An answer is awaited before the payment is reported, so that the page has met the undecided
    // state at least once.
    await page.waitForResponse(/WoDeQianBao\.func\?ftype=1/);
    await server(page, 'pay', { number: 'u2', result: 'paid' });
    await expect(text(page, '充值成功！')).toBeVisible();
    await confirm(page);
    await expect(seen(page, '250.50')).toBeVisible();
    await press(page, '返回');
    await expect(seen(page, '250.50')).toBeVisible();
    await settle(page);
    await expect(text(page, '可用余额:￥250.50')).toBeVisible();
    // 200 and 50.5 make 250.5. Had one of the earlier attempts been counted as well, it would be
    // 301.
    expect(await balance()).toBe(250.5);
  });
}

test('who leaves during a recharge learns what came of it, and sees the money', async ({ page }) => {
  await openWallet(page);
  await press(page, '充值');
  await fillIn(page, { 充值金额: '10' });
  await press(page, '充值');
  await provider(page, '已付款，结果待定');
  await page.goBack();
  await expect(page.getByRole('heading', { name: '我的钱包' })).toBeVisible();
  await server(page, 'pay', { number: 'u2', result: 'paid' });
  // The recharge screen has been left, so the news has to reach the member on the wallet screen,
  // which also takes up the new balance.
  await expect(text(page, '支付成功')).toBeVisible();
  await expect(seen(page, '210')).toBeVisible();
});

test('a sign-in that ends on the way stops no recharge, and hides nothing of it', async ({ page }) => {
  const endSignIn = () => server(page, 'row', { table: 'session', key: { owner: 'u2' }, values: null });
  await openWallet(page);
  await press(page, '充值');
  await fillIn(page, { 充值金额: '10' });
  await endSignIn();
  await press(page, '充值');
  await enter(page, phone);
  // The first press was refused before a payment had begun, so it is made again. When the sign-in
  // ends during the payment further down, signing in is enough and the result appears without
  // another press.
  await press(page, '充值');
  await endSignIn();
  await provider(page, '确认支付');
  await enter(page, phone);
  await expect(text(page, '充值成功！')).toBeVisible();
  await confirm(page);
  await expect(seen(page, '210')).toBeVisible();
});

test('the balance is hidden everywhere, and without a network on this screen', async ({ page }) => {
  await openWallet(page);
  await press(page, '隐藏余额');
  await expect(text(page, '******')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByRole('heading', { name: '我的钱包' })).toHaveCount(0);
  await expect(text(page, '******')).toBeVisible();
  await openWallet(page);
  await press(page, '显示余额');
  await expect(seen(page, '200')).toBeVisible();
  await page.route(/WoDeQianBao\.func/, (route) => route.abort());
  // The wish cannot reach the server, which the alert says, but the amount on this screen is
  // covered all the same.
  await press(page, '隐藏余额');
  await expect(page.getByRole('alert').filter({ hasText: '网络' })).toBeVisible();
  await expect(text(page, '******')).toBeVisible();
});

test('a payment password is set anew, used and cancelled, though answers get lost', async ({ page }) => {
  const hasPassword = async () => !!(await member.rows(PaymentPassword))[0].FtradePwd;
  const enterCode = async () => {
    // The server's clock is moved on, so that a new code can be had shortly after the last one.
    await server(page, 'clock', { seconds: 61 });
    // The wait is set up before the press, since a quick answer could otherwise be over before
    // anyone listens for it.
    const sent = page.waitForResponse(/sms\/captcha/);
    await press(page, '获取验证码');
    await sent;
    const { code } = await server(page, 'sms', { phone });
    await fillIn(page, { '验证码:': code });
  };
  await openWallet(page);
  await press(page, '支付设置');
  await press(page, '设置交易密码');
  await expect(page.getByLabel('手机号:')).toHaveValue(phone);
  await press(page, '支付密码');
  await typePassword(page, '65432');
  await press(page, '确认');
  await expect(text(page, '请输入六位密码！')).toBeVisible();
  // The five digits from before are still there. The 1 completes 654321, and the 7 is one too many
  // and is dropped: the payment later on works with 654321.
  await typePassword(page, '17');
  await press(page, '确认');
  await expect(text(page, '手机号、验证码不能为空！')).toBeVisible();
  await confirm(page);
  await fillIn(page, { '验证码:': '000000' });
  await press(page, '确认');
  await expect(text(page, '验证码错误或已失效')).toBeVisible();
  await enterCode();
  await loseAnswers(page, /sms\/check/);
  // So many lost answers in a row outlast the page's own repeats, and the member gets to see the
  // failure. The next press must succeed although the code may have been checked already.
  await loseAnswers(page, /data\/save/, 4);
  await press(page, '确认');
  await expect(page.getByRole('alert').filter({ hasText: '网络' })).toBeVisible({ timeout: 15_000 });
  await press(page, '确认');
  await expect(text(page, '密码设置成功！')).toBeVisible();
  await expect(page.getByRole('heading', { name: '支付设置' })).toBeVisible();

  await press(page, '返回');
  await press(page, '返回');
  await settle(page);
  await press(page, '立即支付');
  await confirm(page);
  // The old password no longer works. After the refusal six new digits can be typed at once, so
  // the wrong ones have been cleared away.
  await typePassword(page, '123456');
  await press(page, '确认');
  await expect(text(page, '支付密码错误')).toBeVisible();
  await typePassword(page, '654321');
  await press(page, '确认');
  await press(page, '返回首页');
  // The order costs 81.88, and 200 less 81.88 is 118.12. Paid twice, it would have left 36.24.
  expect(await balance()).toBe(118.12);

  await openWallet(page);
  await press(page, '支付设置');
  await press(page, '取消交易密码');
  await enterCode();
  await server(page, 'reply', { path: '/data/save', body: { success: false, status: 200, msg: '暂时不能保存' } });
  // The first round meets the prepared refusal, the second one the real server. The password must
  // not count as cancelled after the first.
  for (const outcome of ['暂时不能保存', '密码取消成功！']) {
    await press(page, '确认');
    await confirm(page);
    await expect(text(page, outcome)).toBeVisible();
  }
  await expect(button(page, '设置交易密码')).toBeVisible();
  await expect(button(page, '取消交易密码')).toHaveCount(0);
  expect(await hasPassword()).toBe(false);
});

test('a payout is applied for once, and freezes the wallet', async ({ page }) => {
  await open(page, 'TuiKaShenQing');
  await expect(seen(page, '￥200')).toBeVisible();
  await press(page, '提现');
  await expect(text(page, '请选择提现方式')).toBeVisible();
  await page.getByRole('checkbox', { name: '提现至银行卡' }).click();
  // A name made of blanks counts as missing.
  await fillIn(page, { 银行: '城市银行', 账号: '62220202', 姓名: '   ' });
  await press(page, '提现');
  await expect(text(page, '请输入账号、银行名称和姓名')).toBeVisible();
  await fillIn(page, { 姓名: '李四' });
  await page.getByRole('checkbox', { name: '提现至支付宝' }).click();
  await expect(page.getByLabel('银行', { exact: true })).toHaveCount(0);

  await loseAnswers(page, /data\/save/);
  await press(page, '提现');
  await expect(page.getByRole('alert').filter({ hasText: '网络' })).toBeVisible();
  await press(page, '提现');
  await expect(text(page, '退卡申请提交成功')).toBeVisible();
  // The list must match in length too, so the two presses have made one payout. The bank typed for
  // the other way is not stored, though the account and the name are kept.
  expect(await member.rows(Payouts)).toMatchObject([
    { Ftype: '支付宝', Faccount: '62220202', FuserName: '李四', FbankName: null, Fstate: '审核' },
  ]);
  await page.getByRole('button').filter({ hasText: '返回' }).click();

  await open(page);
  await settle(page);
  await page.getByRole('checkbox', { name: '余额支付' }).click();
  await expect(text(page, /余额已冻结/)).toBeVisible();
});

test('a shop gets the account that was chosen last, of persons or enterprises', async ({ page }) => {
  for (const key of ['ZH80060001', 'ZH80060002']) await server(page, 'row', { table: 'wallet_account', key, values: { owner: 'u2' } });
  const [{ FGUID }] = await member.rows(ReviewedShops);
  await page.route(/data.query/, (route) => route.abort());
  await open(page, 'BangDingQianBaoYiBangDing', { push: { customData: { FGUID } } });
  await expect(text(page, '没有加载出来，请再试一次')).toBeVisible();
  await page.unroute(/data.query/);
  await press(page, '刷新');
  const [personal, enterprise] = ['周琳', '山野集食品商行'].map((name) => page.getByRole('radio', { name }));
  await press(page, '绑定账户');
  await expect(text(page, '请选择账户')).toBeVisible();
  await personal.click();
  // Loading the list anew drops the choice. The short timeout lets a pull that did nothing be
  // followed by another.
  await pullUntil(page, () => expect(personal).not.toBeChecked({ timeout: 1000 }));
  await personal.click();
  await press(page, '绑定钱包');
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible();
  await press(page, '返回');
  await expect(personal).not.toBeChecked();
  // Persons and enterprises share one choice: going back and forth leaves just the last account
  // chosen, and that one is stored with the shop.
  for (const account of [enterprise, personal, enterprise]) await account.click();
  await expect(enterprise).toBeChecked();
  await expect(personal).not.toBeChecked();
  await press(page, '绑定账户');
  await confirm(page);
  await expect(text(page, '保存成功！')).toBeVisible();
  expect(await member.rows(ReviewedShops, [['FGUID', 'eq', FGUID]])).toMatchObject([{ Faccount: 'ZH80060002' }]);
});

test('an account of the bank wallet is opened, found, bound and signed in with', async ({ page }) => {
  await open(page, 'NorvelQianBaoBangDing');
  await press(page, '去登录');
  await expect(text(page, '请选择账户')).toBeVisible();
  await press(page, '绑定钱包');
  await press(page, '开户');
  await confirm(page);
  const site = page.frameLocator('iframe');
  await site.getByRole('button', { name: '开通个人账户' }).click();
  await expect(site.getByText('李四')).toBeVisible();
  await press(page, '返回');

  await page.getByPlaceholder('请输入手机号').fill(phone);
  await press(page, '搜索');
  // The locator is looked up anew at each use and must fit a single visible account, so a search
  // that brought up several would fail at the click.
  const account = page.getByRole('radio').filter({ visible: true });
  await account.click();
  await expect(account).toBeChecked();
  await press(page, '绑定钱包');
  await confirm(page);
  await expect(text(page, '绑定成功！')).toBeVisible();
  expect(await member.rows(BindableAccounts, [['tel', 'like', phone]])).toHaveLength(1);

  await account.click();
  await press(page, '去登录');
  await confirm(page);
  await expect(site.getByText('李四')).toBeVisible();
});
