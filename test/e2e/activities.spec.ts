/*
 * Walks a member through activities, group buys and curated goods in a real browser against the
 * worker's own server. Each test starts from reset rows and a signed-in member, and drives the
 * screens through the helpers of app.ts. Where the screen alone proves too little, a TestClient
 * signed in as the same member reads the order rows straight from the server. The payment tests
 * use this to show that a failed or cancelled payment leaves the one order to be paid.
 */
import { expect } from '@playwright/test';
import { ActivityOrders } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { TestClient } from '#/server/core/testClient';
import { button, confirm, fillIn, loseAnswers, open, press, provider, server, signIn, test, text } from './app';

// With this worker option the address fixture leaves is_popup as it is in the activity table, so
// the activity that covers the tabs stays switched on here.
test.use({ showsActivity: true });

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
});

test('a member signs up for offline activities, once for each', async ({ page }) => {
  await open(page, 'HuoDongZhongXinQuanBu');
  const signedUp = text(page, '已报名');
  await expect(signedUp).toHaveCount(3);
  // A signed-up activity no longer offers this button, so the same first() finds another one the
  // next time: the count goes from 3 to 4 and then to 5.
  await text(page, '去报名').first().click();
  // The answer gets lost, the sign-up does not.
  await loseAnswers(page, /data\/save/);
  await press(page, '立即报名');
  await confirm(page);
  await expect(button(page, '已经报名')).toBeVisible();
  await press(page, '返回');
  await expect(signedUp).toHaveCount(4);

  await text(page, '去报名').first().click();
  await press(page, '立即报名');
  await confirm(page);
  await expect(text(page, '保存成功')).toBeVisible();
  await expect(signedUp).toHaveCount(5);
});

test('what taking part costs is paid once, by the way and for the address that the member chose', async ({ page, baseURL }) => {
  const member = await new TestClient(baseURL!).signIn('13800138000');
  const unpaid = async () => (await member.rows(ActivityOrders)).filter(({ Fstate }) => Fstate === '未支付');
  const [order] = await unpaid();
  await open(page, 'JianKangShangCheng_HuoDongZhiFu', { push: { customData: { FGUID: order.FGUID } } });
  await press(page, '确认');
  await press(page, '支付体验金');
  await press(page, '去付款');
  await expect(text(page, '请选择支付方式！')).toBeVisible();

  // An address that is edited here is used at once.
  await press(page, /^收货地址/);
  await press(page, button(page, '编辑').last());
  // Any character will do: it shows that the form has loaded the stored address. Text filled in
  // earlier could be overwritten by it.
  await expect(page.getByLabel('详细地址')).toHaveValue(/./);
  await fillIn(page, { 详细地址: '新街 8 号' });
  await press(page, '保存并使用');
  await expect(button(page, /^收货地址/)).toContainText('新街 8 号');

  // A press on the chosen way of payment chooses the other one.
  for (const way of ['支付宝支付', '支付宝支付', '微信支付']) await page.getByRole('checkbox', { name: way }).click();
  // The three clicks choose 支付宝, then leave it for 微信, then leave 微信 for 支付宝 again.
  await expect(page.getByRole('checkbox', { name: '支付宝支付' })).toBeChecked();
  await press(page, '去付款');
  await provider(page, '支付失败');
  await expect(text(page, '支付未完成，请重新支付！')).toBeVisible();
  // toMatchObject compares the length of arrays too, so a second unpaid order would fail here.
  expect(await unpaid()).toMatchObject([{ FNUMBER: order.FNUMBER, FpayType: '支付宝', Faddress: '新街 8 号' }]);

  await page.getByRole('checkbox', { name: '微信支付' }).click();
  await press(page, '去付款');
  await provider(page, '确认支付');
  await expect(text(page, '支付成功！')).toBeVisible();
  await text(page, '确定').click();
  await expect(page.getByRole('heading', { name: '客服详情' })).toBeVisible();
  expect(await unpaid()).toEqual([]);
  await press(page, '联系客服');
  await expect(text(page, '我已支付体验金，成为体验官')).toBeVisible();
  await page.getByLabel('输入消息').fill('请问什么时候发货？');
  await press(page, '发送');
  await expect(text(page, '请问什么时候发货？')).toBeVisible();
});

test('who comes back to an activity goes on with the payment that he began', async ({ page, baseURL }) => {
  const member = await new TestClient(baseURL!).signIn('13800138000');
  const orders: number[] = [];
  for (const outcome of ['取消', '确认支付']) {
    await open(page, 'JianKangShangCheng_HuoDongZhiFu');
    await press(page, '确认');
    await press(page, '支付体验金');
    await page.getByRole('checkbox', { name: '微信支付' }).click();
    await press(page, '去付款');
    await provider(page, outcome);
    // Matches either outcome, and holds the count back until the payment has ended. The anchors
    // are needed because getByText ignores exact for a regular expression.
    await expect(text(page, /^(用户取消支付|支付成功！)$/)).toBeVisible();
    orders.push((await member.rows(ActivityOrders)).length);
  }
  expect(orders[1]).toBe(orders[0]);
});

test('a group buy in its last minute leads to the checkout', async ({ page }) => {
  await open(page, 'TuanGouLieBiao');
  await expect(text(page, /还剩0天0时0分/)).toBeVisible();
  await press(page, button(page, '我要参团').first());
  await confirm(page);
  await expect(text(page, '提交订单')).toBeVisible();
  // When both words are there, or() matches two elements, and toBeVisible refuses more than one:
  // hence first().
  await expect(page.getByText('商品信息').or(page.getByText('优惠券')).first()).toBeVisible();
});

test('curated goods are found by name, and stay sorted', async ({ page }) => {
  await open(page, 'ZhenXuanLieBiao');
  await expect(text(page, '价格')).toBeVisible();
  await text(page, '价格').click();
  await page.getByPlaceholder('输入商品名称').fill('茶');
  // The wait begins before the press and is awaited after it, or a quick request could be missed.
  // Bodies arrive percent-encoded, and a request without one gives null.
  const asked = page.waitForRequest((request) => /茶/.test(decodeURIComponent(request.postData() ?? '')) && /data\/query/.test(request.url()));
  await press(page, '搜索商品');
  expect(decodeURIComponent((await asked).postData()!)).toContain('Fmoney');
  await expect(text(page, /茶/).first()).toBeVisible();
});
