/*
 * Plays a shop owner in the browser while a separate client orders and pays as a member, so that
 * one server state is seen from both sides. Before each test the server is reset and given one
 * article to sell. The first test follows a single order from unpaid to paid and finds it again in
 * the sales of the books, which stand in a frame; the second measures the layout of those books.
 */
import { expect } from '@playwright/test';
import { TestClient } from '#/server/core/testClient';
import { button, open, press, server, signIn, tab, test, text } from './app';

/** 周琳 keeps two shops that have opened, and has sold nothing today. */
const owner = '13800138006';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  const goods = {
    shop: 'DP000003', name: '松子仁', price: 4550, list_price: 5900, quantity: 9, weight: 0.25, state: '已上架',
  };
  // The row is written after the reset, so that the reset cannot undo it. Prices count hundredths:
  // two pieces at 4550 make the ￥91.00 that the books show later.
  await server(page, 'row', { table: 'goods', key: 'SP9001', values: goods });
});

test('an owner follows an order that a member pays, and reads today’s sales', async ({ page, baseURL }) => {
  const buyer = await new TestClient(baseURL!).signIn('13800138000');
  const { fnumber } = await buyer.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=6', { goodsId: 'SP9001', amount: 2 });
  const card = (state: string) => button(page, new RegExp(`^订单号：${fnumber} ${state}`));

  await signIn(page, owner);
  await tab(page, '我的').click();
  await press(page, '订单管理');
  await expect(card('未付款')).toBeVisible();
  await expect(text(page, /^订单将于14分\d+秒后取消$/)).toBeVisible();
  // A press anywhere on the card opens the order.
  await press(page, text(page, /^订单将于/));
  await expect(text(page, /^剩14分\d+秒自动关闭$/)).toBeVisible();

  const checkout = '/pelv/APP/DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func?ftype=3';
  const { payOrderJsonStr } = await buyer.post(checkout, { orderNo: fnumber, payType: '0' });
  // The checkout answer holds the payment as JSON inside a string. Its number, not the order
  // number, tells the server which payment has come in.
  await buyer.post('/pay/notify', { number: JSON.parse(payOrderJsonStr).number, result: 'paid' });
  await press(page, '返回');
  await press(page, card('未发货'));
  await expect(text(page, '微信支付')).toBeVisible();
  await press(page, `复制${fnumber}`);
  await expect(text(page, '复制成功！')).toBeVisible();
  await press(page, '返回');
  await tab(page, '未付款').click();
  await expect(text(page, '这里还没有订单')).toBeVisible();
  await press(page, '返回');

  await press(page, '账房');
  await expect(text(page, '山野集·安和店账房')).toBeVisible();
  const books = page.frameLocator('iframe:visible');
  // Two quick clicks must open one screen: a single "返回" further down has to lead back to the
  // books.
  await books.getByRole('button', { name: '今日销售额 ￥91.00', exact: true }).click({ clickCount: 2 });
  await expect(text(page, '收款金额')).toBeVisible();
  await expect(text(page, '松子仁')).toBeVisible();
  await page.getByPlaceholder('请输入名称').fill('核桃');
  await press(page, '搜索');
  await expect(text(page, '暂无相关数据！~')).toBeVisible();
  await press(page, '返回');
  await books.getByRole('button', { name: '今日订单量 1', exact: true }).click();
  await expect(card('未发货')).toBeVisible();
  await press(page, '返回');

  // The address of the books holds the sign-in: when they do not come, nobody gets to see that address.
  await page.route(/ZhangFang\.func\?.*access_token/, (route) => route.abort(), { times: 1 });
  await press(page, '店铺切换');
  await page.getByRole('radio', { name: '山野集·老街店' }).click();
  await expect(text(page, '山野集·老街店账房')).toBeVisible();
  await press(page, '刷新');
  await expect(books.getByRole('button', { name: '今日订单量 0', exact: true })).toBeVisible();
});

test('the books follow the member’s font step, and their charts open on whole columns', async ({ page }) => {
  await page.addInitScript(() => localStorage.setItem('PRE_LOAD_FONTSIZE', '6'));
  await signIn(page, owner);
  await open(page, 'ZhangFang');
  const books = page.frameLocator('iframe:visible');
  await expect(books.getByRole('heading', { name: '今日' })).toHaveCSS('font-size', '26px');
  const shown = await books.locator('.days').first().evaluate((chart) => {
    const { left, right } = chart.getBoundingClientRect();
    const columns = [...chart.children].map((column) => column.getBoundingClientRect());
    // The visible share of each column: in a chart from 0 to 300, a column from 280 to 320 gives
    // (300 - 280) / 40 = 0.5. A column out of view gives zero or less.
    return columns.map((column) => (Math.min(column.right, right) - Math.max(column.left, left)) / column.width);
  });
  expect(shown[0]).toBeCloseTo(1);
  // Columns out of view count as whole here, so a failure means that the edge cuts through one.
  for (const part of shown) expect(part > 0 ? part : 1).toBeCloseTo(1);
});
