import { expect, type Page, type Route } from '@playwright/test';
import { InstalmentPeriods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/FenQiMingXi';
import { MemberOverview } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { TestClient } from '#/server/core/testClient';
import { button, confirm, open, press, provider, server, signIn, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

const standing = async (member: TestClient) => {
  const [{ Flevel_A6, Fmoney1_A6 }] = await member.rows(MemberOverview);
  return [Flevel_A6, Fmoney1_A6];
};

/** Opens the periods of the member's plan, as the personal centre does. Answers how many are paid. */
async function openPlan(page: Page, member: TestClient) {
  // The plan's number is read from the server and passed on as the condition of the link, so the
  // page and the later count look at the same plan.
  const [{ FinstallmentNumber_A6: value }] = await member.rows(MemberOverview);
  const push = { type: 'pushview', targetDataSource: 'T19OI4TS98d8d50', queryCdions: [{ target: 'FNUMBER', value }] };
  await open(page, 'FenQiMingXi', { push });
  await expect(text(page, '第1期')).toBeVisible();
  // Returns a function, not a number: each call asks the server again, so one test can count
  // before and after a payment. A period counts as paid once it has a time of payment.
  return async () => (await member.rows(InstalmentPeriods, [['FNUMBER', 'eq', value]], { pageSize: -1 })).filter(({ FpayTime }) => FpayTime).length;
}

test('a new member opens a level, a higher one by instalments, and pays its plan to the end', async ({ page, baseURL }) => {
  const phone = '17600000001';
  const member = await new TestClient(baseURL!).register(phone);
  await signIn(page, phone);

  await open(page, 'KaiTongHuiYuan');
  await expect(text(page, '9.5折')).toBeVisible();
  await press(page, '立即支付');
  await expect(text(page, '请勾选接受服务权益')).toBeVisible();
  await press(page, '会员VIP明细');
  await expect(page.getByRole('heading', { name: 'Anvor之家VIP' })).toBeVisible();
  await press(page, '返回');
  await page.getByRole('checkbox', { name: '开通会员代表接受' }).click();
  await press(page, '立即支付');
  await press(page, '去付款');
  await provider(page, '取消');
  await expect(text(page, '用户取消支付')).toBeVisible();
  await confirm(page);
  // The cancelled payment must not use up the page: the same button has to lead to the provider
  // again.
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '开通成功！')).toBeVisible();
  await confirm(page);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  expect(await standing(member)).toEqual([1, 10000]);

  await open(page, 'KaiTongHuiYuan');
  // The benefits of the first choice come last.
  await server(page, 'reply', { path: '/data/query', match: 'jbMm6TWF', delay: 800 });
  await page.getByRole('radio', { name: '白金会员' }).click();
  await page.getByRole('radio', { name: '黄金会员' }).click();
  await expect(text(page, '9.2折')).toBeVisible();
  // 1000 ms is longer than the delay of 800 ms, so the benefits of the level chosen first have
  // arrived by now. They must not replace those of the second.
  await page.waitForTimeout(1000);
  await expect(text(page, '9.2折')).toBeVisible();
  await press(page, '两年卡/分期，￥900/月');
  await press(page, '确定');
  await expect(page.getByLabel('￥900', { exact: true })).toBeVisible();
  await page.getByRole('checkbox', { name: '开通会员代表接受' }).click();
  await press(page, '立即支付');
  await page.getByRole('checkbox', { name: '微信支付' }).click();
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '开通成功！')).toBeVisible();
  // The first instalment adds 833.33 to the 10000 of before.
  expect(await standing(member)).toEqual([2, 10833.33]);

  const paid = await openPlan(page, member);
  await expect(text(page, '已付款')).toHaveCount(1);
  await press(page, button(page, '续费').first());
  await expect(text(page, '确定续费共900元?')).toBeVisible();
  await confirm(page);
  // The money arrives, and the page never hears of it: what is paid shows all the same.
  await page.route(/ftype=kthy/, async (route: Route) => {
    // Only the question about the state of the payment gets a made-up answer. The order itself
    // still reaches the server, so the money is booked while the page is told nothing.
    if (!route.request().postData()?.includes('checkPayState')) return route.continue();
    await route.fulfill({ json: { success: true, status: 200, state: '0', message: '请稍后再看' } });
  });
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '开通会员支付异常：请稍后再看')).toBeVisible();
  await confirm(page);
  await expect(text(page, '已付款')).toHaveCount(2);
  // The made-up answer must go before the last payment, which would otherwise end in the same
  // message.
  await page.unrouteAll();

  await press(page, '一次性全部支付');
  // Two of 24 periods are paid, which leaves 22 × 900 = 19800.
  await expect(text(page, '确定支付剩余费用共19800元？')).toBeVisible();
  await confirm(page);
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '续费成功！')).toBeVisible();
  expect(await paid()).toBe(24);
  // All 24 instalments together add 24 × 833.33 = 19999.92 to the first 10000.
  expect(await standing(member)).toEqual([2, 29999.92]);
});

test('odd parts of a plan are summed in fen, and the server agrees', async ({ page, baseURL }) => {
  const phone = '13800138008';
  const member = await new TestClient(baseURL!).signIn(phone);
  await signIn(page, phone);
  const paid = await openPlan(page, member);
  await press(page, '一次性全部支付');
  await expect(text(page, '确定支付剩余费用共166.65元？')).toBeVisible();
  await confirm(page);
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '续费成功！')).toBeVisible();
  expect(await paid()).toBe(24);
});

test('a period that has been paid on another phone does not pay the next one', async ({ page, baseURL }) => {
  const member = await new TestClient(baseURL!).signIn('13800138002');
  await signIn(page, '13800138002');
  const paid = await openPlan(page, member);
  const before = await paid();
  // The page now stands before the payment of the first open period. The client then orders and
  // pays that period, so what the page knows is out of date when 去付款 is pressed.
  await press(page, button(page, '续费').first());
  await confirm(page);
  const { payOrderJsonStr } = await member.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=kthy', {
    dotype: 'create_kthy_payorder', payType: '1', Fmoney: 900, Flevel: '2', operate: '分期续费',
  });
  // The order arrives as a JSON text within the answer; its number ties the notice of payment to
  // it.
  await member.post('/pay/notify', { number: JSON.parse(payOrderJsonStr).number, result: 'paid' });
  await press(page, '去付款');
  await expect(text(page, '分期已有变化，请核对后再支付')).toBeVisible();
  await confirm(page);
  await expect(text(page, '已付款')).toHaveCount(before + 1);
  // One more period is paid, not two: the page's late payment must not move on to the next period.
  expect(await paid()).toBe(before + 1);
});

test('while an instalment is owed there are no boxes, but a way to its payment', async ({ page }) => {
  // Without a time of payment the fourth period of this member is open again, which is what
  // withholds the boxes.
  await server(page, 'row', { table: 'instalment', key: { owner: 'u2', period: 4 }, values: { paid_at: null } });
  await signIn(page, '13800138002');
  await open(page, 'LiBaoLingQu');
  await page.getByRole('radio', { name: '当月' }).click();
  await expect(text(page, '有到期未付的分期，付清后即可领取')).toBeVisible();
  await press(page, '去付款');
  await press(page, button(page, '续费').first());
  await confirm(page);
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '续费成功！')).toBeVisible();
  // After the payment the member is back at the boxes, which have to be there without the screen
  // being opened again.
  await confirm(page);
  await expect(text(page, /^数量：[1-9]/)).toBeVisible();
  await expect(button(page, '确认领取')).toBeVisible();
});

test('member goods cost what is charged: the promotion’s price or the member’s, whichever is lower', async ({ page }) => {
  await signIn(page, '13812345678');
  const price = page.getByLabel(/^￥\d/).filter({ visible: true }).first();
  // Prices are in fen. A promotion at 9600 would be ￥96.00, so the member's ￥95.00 is lower and
  // shows; at 8800 the promotion's ￥88.00 wins.
  for (const [promotion_price, shown] of [[9600, '￥95.00'], [8800, '￥88.00']] as const) {
    await server(page, 'row', { table: 'goods', key: 'SP1201', values: { price: 10000, promotion_price, score: 1000 } });
    await open(page, 'HuiYuanZhongXin');
    await expect(price).toHaveAccessibleName(shown);
  }
  // The locator is looked up anew at each use, so this presses the price of the second round, and
  // the goods' own page has to repeat it.
  await press(page, price);
  await expect(page.getByLabel('优选价 ￥88.00', { exact: false })).toBeVisible();
});
