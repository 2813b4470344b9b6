/*
 * Takes 李四 through the checkout in a browser and compares what the page says with what the server
 * has booked. A test usually calls settle, which fills the cart and yields the number shared by
 * the orders, then pay, then provider if money comes from outside the wallet, and finally
 * expectBooks. The variables member and shelf are shared: member is a second client of the same
 * account that asks the server directly, and shelf is the stock that settle notes before it buys.
 * expectBooks therefore needs a preceding settle with the same lines.
 */
import { expect, type Page } from '@playwright/test';
import { CheckoutOrders } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { OrderCoupons } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/YouHuiQuan_KeYongLieBiao';
import { WalletBalance } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { WholeGoods } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { md5, TestClient } from '#/server/core/testClient';
import { button, confirm, go, loseAnswers, open, press, provider, server, signIn, test, text } from './app';

const checkout = '/pelv/APP/DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func';
/**
 * Both requests go to the same path, and only ftype tells them apart: 3 pays, 2 asks how the
 * payment stands. The doubled backslash leaves an escaped question mark in the pattern.
 */
const payRequest = new RegExp(`${checkout}\\?ftype=3`);
const stateRequest = new RegExp(`${checkout}\\?ftype=2`);

/** 李四 has ￥200.00 in the wallet and a payment password. */
const phone = '13800138002';
/**
 * In yuan, and equal to what the wallet holds after a reset, because expectBooks subtracts
 * payments from it.
 */
const wallet = 200;
let member: TestClient;
/** How many goods are on the shelf before anything is bought. */
let shelf: number[];

test.beforeEach(async ({ page, baseURL }) => {
  await server(page, 'reset');
  member = await new TestClient(baseURL!).signIn(phone);
  await signIn(page, phone);
});

/**
 * Pages further down stay in the document, so only the visible box counts.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).filter({ visible: true });
const total = (page: Page, money: string) =>
  expect(page.getByLabel(`￥${money}`, { exact: true }).filter({ visible: true }).last()).toBeVisible();

/** Puts goods into 李四's cart, ticked. */
const putInCart = (page: Page, goods: string, quantity = 1) =>
  server(page, 'row', { table: 'cart_line', key: { owner: 'u2', goods }, values: { quantity, ticked: true } });

/** Puts goods into the cart and settles them. Answers the number that the orders go by. */
async function settle(page: Page, lines: Record<string, number>) {
  const goods = Object.keys(lines);
  // Noted before the purchase and in the order of the keys of lines, which expectBooks relies on
  // when it pairs stock and units by index.
  shelf = await Promise.all(goods.map(inStock));
  for (const id of goods) await putInCart(page, id, lines[id]);
  await page.getByRole('tab', { name: '购物车' }).click();
  // The wait has to exist before the click that causes the answer, which carries the number of the
  // new orders.
  const settled = page.waitForResponse(/GouWuChe\.func\?ftype=2/);
  await page.getByRole('button', { name: /^结算/ }).click();
  const { fnumber } = await (await settled).json();
  await expect(text(page, '提交订单')).toBeVisible();
  return fnumber as string;
}

/**
 * Asks the server anew at each call, so the same function gives the stock before and after a
 * purchase. It throws if there are no goods with that id.
 */
const inStock = async (Fid: string) => (await member.rows(WholeGoods, [['Fid', 'eq', Fid]]))[0].Famount;

/** Presses "立即支付", agrees, and types the password. Impatient members press each button five times. */
async function pay(page: Page, password = '123456', clickCount = 1) {
  // A clickCount of 5 sends five clicks in quick succession to each of the three buttons, while
  // the digits are pressed once each.
  await button(page, '立即支付').click({ clickCount });
  await page.getByRole('alertdialog').getByText('确定').click({ clickCount });
  // The keypad has to be there and empty before the first digit, or digits would get lost.
  await expect(page.getByLabel('已输入0位')).toBeVisible();
  for (const digit of password) await press(page, digit);
  await button(page, '确认').click({ clickCount });
}

/**
 * Leaving out paid means that nothing has been paid: the orders are then expected in state 1 and
 * the wallet untouched.
 */
interface Books {
  /** What was paid from the wallet and online, in yuan. */
  paid?: [wallet: number, online: number];
  lines: Record<string, number>;
}

/** Expects that orders, wallet and shelf agree, and that money has moved once, or not at all. */
async function expectBooks(page: Page, number: string, { paid, lines }: Books) {
  const orders = await member.rows(CheckoutOrders, [['FNUMBER', 'eq', number]]);
  // One settlement can have several orders, so their parts are added up. Rounding to two places
  // removes what binary fractions leave behind, as in 0.1 + 0.2, which gives 0.30000000000000004.
  const sum = (field: string) => Number(orders.reduce((all, order) => all + Number(order[field] ?? 0), 0).toFixed(2));
  expect(orders.map(({ Fstate }) => Fstate)).toEqual(orders.map(() => (paid ? '2' : '1')));
  expect([sum('Fmoney1'), sum('Fmoney2')]).toEqual(paid ?? [0, 0]);
  // Fmoney1 means two things here: on an order it is the part paid from the wallet, in this row it
  // is the balance that is left.
  const [{ Fmoney1 }] = await member.rows(WalletBalance);
  expect(Fmoney1).toBeCloseTo(wallet - (paid?.[0] ?? 0));
  // The units are missing from the shelf whether or not anything is paid, because the settled
  // orders already hold them.
  const rest = Object.values(lines).map((units, index) => shelf[index] - units);
  expect(await Promise.all(Object.keys(lines).map(inStock))).toEqual(rest);
  const { dataPack } = await server(page, 'requests');
  const charged = dataPack.filter(({ path, body }: any) => path === '/pay/notify' && body.result === 'paid');
  // At most one successful notice from a payment provider may exist, and none at all when the
  // wallet paid everything or nothing was paid.
  expect(charged.length).toBeLessThanOrEqual(paid?.[1] ? 1 : 0);
}

const busy = (page: Page) => text(page, '支付中请稍候...');

test('three shops, a coupon and part of the wallet', async ({ page }) => {
  const lines = { SP1201: 1, SP3204: 1, SP3309: 2 };
  // Amounts in the tables are in hundredths of a yuan, so 600 is a freight of ￥6.00 and the
  // coupon's 1050 below is ￥10.50.
  await server(page, 'row', { table: 'goods', key: 'SP3309', values: { freight: 600 } });
  const coupon = { name: '满减', kind: '代金券', amount: 1050, starts_at: '2000', ends_at: '2999' };
  await server(page, 'row', { table: 'coupon_claim', key: 'Q1', values: { owner: 'u2', ...coupon } });
  // Sold out and delisted: they stay in the cart.
  for (const goods of ['SP1109', 'SP1125']) await putInCart(page, goods);
  const number = await settle(page, lines);
  await total(page, '257.16');
  await press(page, '优惠券');
  await press(page, '立即使用');
  // 257.16 less the coupon's 10.50 gives 246.66.
  await total(page, '246.66');
  await expect(tick(page, '微信支付')).toBeChecked();
  // The wallet cannot cover 246.66, so both ways stay in use: 200 comes from the wallet and the
  // remaining 46.66 from 微信支付.
  await tick(page, '余额支付').click();
  await page.getByLabel('订单备注').fill('放在门口');

  await pay(page);
  await expect(page.getByRole('dialog', { name: '微信支付' })).toContainText('46.66');
  await provider(page, '确认支付');
  await expect(text(page, '你已成功支付￥246.66元')).toBeVisible();
  await expectBooks(page, number, { paid: [200, 46.66], lines });
  expect(await member.rows(OrderCoupons)).toEqual([]);
  const orders = await member.rows(CheckoutOrders, [['FNUMBER', 'eq', number]]);
  // Three shops make three orders under one number. Each gets the remark, while the coupon below
  // counts for the first alone.
  expect(orders.map(({ Fremark }) => Fremark)).toEqual(['放在门口', '放在门口', '放在门口']);
  expect(orders.map(({ FcouponsMoney }) => FcouponsMoney)).toEqual([10.5, 0, 0]);
});

for (const way of ['微信支付', '支付宝支付']) {
  test(`${way}: cancelled, failed, undecided and done`, async ({ page }) => {
    const lines = { SP1201: 1 };
    const number = await settle(page, lines);
    // The wallet's 200 covers the 81.88, so it is ticked at first. Ticking another way then
    // replaces it, unlike in the test above, where the two are combined.
    await expect(tick(page, '余额支付')).toBeChecked();
    await tick(page, way).click();
    await expect(tick(page, '余额支付')).not.toBeChecked();

    await pay(page);
    await provider(page, '取消');
    await expect(text(page, '用户取消支付')).toBeVisible();
    await text(page, '确定').click();

    // The same settlement is paid again after the cancelled try, and once more after the failed
    // one, so neither may close the orders.
    await pay(page);
    await provider(page, '支付失败');
    await expect(busy(page)).toHaveCount(0);
    await expectBooks(page, number, { lines });

    await pay(page);
    await provider(page, '已付款，结果待定');
    // The provider has left the result open, so the page has to ask the server. The sign must
    // still be there after an answer that decides nothing.
    await page.waitForResponse(stateRequest);
    await expect(busy(page)).toBeVisible();
    await server(page, 'pay', { number, result: 'paid' });
    await expect(text(page, '你已成功支付￥81.88元')).toBeVisible();
    await expectBooks(page, number, { paid: [0, 81.88], lines });
  });
}

test('who pays what another phone has paid meanwhile learns that this money goes back', async ({ page }) => {
  const number = await settle(page, { SP1201: 1 });
  await tick(page, '微信支付').click();
  await pay(page);
  // The online payment has to be under way before the other phone pays, or there would be no
  // second payment to turn back.
  await expect(page.getByRole('dialog', { name: '微信支付' })).toBeVisible();
  // Pays the same number from the wallet without using the page. The answer wechatpay: false says
  // that nothing is left to pay online.
  const paid = await member.post(`${checkout}?ftype=3`, { orderNo: number, pwd: md5('123456'), yePayChecked: true });
  expect(paid).toMatchObject({ success: true, wechatpay: false });
  await provider(page, '确认支付');
  await expect(text(page, '订单已支付成功。本次付款：支付已关闭，款项已原路退回')).toBeVisible();
  await text(page, '确定').click();
  await expect(text(page, '你已成功支付￥81.88元')).toBeVisible();
});

test('a wrong password is asked for again, and pressing everything five times pays once', async ({ page }) => {
  const lines = { SP1129: 2 };
  const number = await settle(page, lines);
  await pay(page, '654321', 5);
  await expect(text(page, '支付密码错误')).toBeVisible();
  await expectBooks(page, number, { lines });

  await expect(page.getByLabel('已输入0位')).toBeVisible();
  for (const digit of '12345') await press(page, digit);
  // Five digits are not enough, so the button stays disabled until the sixth.
  await expect(button(page, '确认')).toBeDisabled();
  // The 6 completes 123456 and the 9 has to be ignored. Deleting then leaves 12345, and another 6
  // makes it right again. Had the 9 been taken, the result would be 1234566.
  for (const digit of '69') await press(page, digit);
  await press(page, '删除');
  await press(page, '6');
  await button(page, '确认').click({ clickCount: 5 });
  await expect(text(page, '你已成功支付￥90.16元')).toBeVisible();
  await expectBooks(page, number, { paid: [90.16, 0], lines });
});

test('an answer that gets lost is asked for', async ({ page }) => {
  const lines = { SP1201: 1 };
  const number = await settle(page, lines);

  // The request never arrives: nothing is paid, and the page can be used again.
  await page.route(payRequest, (route) => route.abort(), { times: 1 });
  await pay(page);
  // When the payment request fails, the page asks for the state by itself. Its answer is what lets
  // the page be used again.
  await page.waitForResponse(stateRequest);
  await expect(busy(page)).toHaveCount(0);
  await expectBooks(page, number, { lines });

  // The request arrives, and its answer does not.
  await loseAnswers(page, payRequest);
  await pay(page);
  await expect(text(page, '你已成功支付￥81.88元')).toBeVisible();
  await expectBooks(page, number, { paid: [81.88, 0], lines });
});

test('without any network the member learns that paying again is safe', async ({ page }) => {
  const lines = { SP1201: 1 };
  const number = await settle(page, lines);
  // These payment requests do reach the server and only their answers are lost. With the state
  // requests blocked as well, the page cannot find out that the order is paid.
  await loseAnswers(page, payRequest, Infinity);
  await page.route(stateRequest, (route) => route.abort());
  await pay(page);
  await expect(text(page, /已付的款不会重复扣除/)).toBeVisible({ timeout: 20_000 });
  await text(page, '确定').click();

  await page.unrouteAll();
  // The first try has already taken the money, so this one must end in success without taking
  // 81.88 again, which the books below confirm.
  await pay(page);
  await expect(text(page, '你已成功支付￥81.88元')).toBeVisible();
  await expectBooks(page, number, { paid: [81.88, 0], lines });
});

test('while a payment is followed, failed polls leave the sign, and a new start finds it paid', async ({ page }) => {
  const lines = { SP1201: 1 };
  const number = await settle(page, lines);
  // Opens the checkout as the list of unpaid orders does.
  const queryCdions = [{ target: 'FNUMBER', value: number }];
  const push = { type: 'pushview', targetDataSource: 'FZTVyWQ8820c8f3', queryCdions, customData: { FNUMBER: number } };
  await open(page, 'TiJiaoDingDan', { push });
  await tick(page, '微信支付').click();
  await pay(page);
  let polls = 0;
  // The comma expression counts the request and then returns the promise of abort, so that the
  // route waits for it.
  await page.route(stateRequest, (route) => (++polls, route.abort()));
  await provider(page, '确认支付');
  // More than one poll proves that a failed one does not end the asking.
  await expect.poll(() => polls).toBeGreaterThan(1);
  await expect(busy(page)).toBeVisible();
  // The route stays in force across a reload, so state requests still fail, and the reopened
  // checkout has to learn of the payment some other way.
  await page.reload();
  await expect(text(page, '你已成功支付￥81.88元')).toBeVisible();
  await expectBooks(page, number, { paid: [0, 81.88], lines });
});

test('a payment that nobody hears of ends after half a minute', async ({ page }) => {
  await settle(page, { SP1201: 1 });
  await tick(page, '支付宝支付').click();
  await pay(page);
  // Installed after the payment dialog has opened and before the provider answers, so the timers
  // that follow the payment run on the test's clock.
  await page.clock.install();
  await provider(page, '已付款，结果待定');
  // Lets 32 seconds pass for the page at once, a little more than the half minute after which it
  // gives up.
  await page.clock.runFor(32_000);
  await expect(text(page, '支付超时，未收到支付成功通知，请稍候刷新订单列表！')).toBeVisible();
  await text(page, '确定').click();
  await expect(page.getByRole('tab', { name: '购物车' })).toBeVisible();
});

test('the address shown is the address sent', async ({ page }) => {
  const place = { province: '江苏省', city: '苏州市', county: '姑苏区', street: '平江路 1 号' };
  await server(page, 'row', { table: 'address', key: 'A2', values: { owner: 'u2', consignee: '李四', phone, ...place } });
  const number = await settle(page, { SP1129: 1 });
  // A locator is looked up again at each use, so this one also finds the card after its address
  // has changed.
  const card = button(page, /^收货地址/);
  await card.click();
  await page.getByRole('radio').filter({ hasText: '平江路 1 号' }).click();
  await expect(card).toContainText('平江路 1 号');

  await card.click();
  await press(page, button(page, '编辑').last());
  await expect(page.getByLabel('详细地址')).toHaveValue('平江路 1 号');
  await page.getByLabel('收货人').fill('李小四');
  await page.getByLabel('详细地址').fill('平江路 2 号');
  await text(page, '保存并使用').click();
  // Saving also chooses the address, with no further click on its radio button.
  await expect(page.getByRole('radio', { checked: true })).toContainText('平江路 2 号');
  await press(page, '关闭');
  await expect(card).toContainText('李小四');
  await pay(page);
  await expect(text(page, /你已成功支付/)).toBeVisible();
  // The order on the server counts here: name and street come from the edit, and the city from the
  // row that was stored first.
  const [order] = await member.rows(CheckoutOrders, [['FNUMBER', 'eq', number]]);
  expect(order).toMatchObject({ Fconsignee: '李小四', Fcity: '苏州市', Faddress: '平江路 2 号' });
});

test('what costs something else by now is shown anew before it is paid', async ({ page }) => {
  const lines = { SP1201: 1 };
  const number = await settle(page, lines);
  await total(page, '81.88');
  await page.getByLabel('订单备注').fill('放在门口');
  // Another order of the settlement has closed meanwhile, and this one bears the freight.
  await server(page, 'row', { table: 'goods_order', key: { owner: 'u2', state: 1 }, values: { freight: 800 } });
  await pay(page);
  // The freight of 800 adds ￥8.00, and 81.88 becomes 89.88. The first try only brings the new
  // amount to light, and paying takes a second one.
  await expect(text(page, '订单金额已更新，请核对后再支付')).toBeVisible();
  await total(page, '89.88');
  await expect(page.getByLabel('订单备注')).toHaveValue('放在门口');
  await expectBooks(page, number, { lines });
  await pay(page);
  await expect(text(page, '你已成功支付￥89.88元')).toBeVisible();
  await expectBooks(page, number, { paid: [89.88, 0], lines });
});

test('orders that the server does not know, or has closed, take no money', async ({ page }) => {
  // This order exists in the page alone. It is pushed in as data, so the server has no number for
  // it and has to refuse.
  const line = { FgoodsId: 'SP1201', FgoodsName: '东北椴树蜜', Famount: 1, Fmoney: 89 };
  const order = { FshopId: 'DP000001', ForderMoney: 89, Fmoney: 89, Fconsignee: '李四', WJfwTrSE: [line] };
  await go(page, 'TiJiaoDingDan', { push: { type: 'condadd', targetDataSource: 'FZTVyWQ8820c8f3', data: [order] } });
  await expect(text(page, '东北椴树蜜')).toBeVisible();
  await total(page, '89.00');
  // pay would wait for the keypad, but here the refusal follows the confirmation directly.
  await press(page, '立即支付');
  await confirm(page);
  await expect(text(page, '订单不存在')).toBeVisible();

  await open(page);
  const number = await settle(page, { SP1201: 1 });
  // Moves the server's clock on by 960 seconds, that is 16 minutes, by which time an unpaid order
  // has closed.
  await server(page, 'clock', { seconds: 16 * 60 });
  await pay(page);
  await expect(text(page, '订单已关闭，请重新下单')).toBeVisible();
  await expect(text(page, '订单已关闭')).toBeVisible();
  await press(page, '查看订单');
  await expect(button(page, '再次购买').first()).toBeVisible();
  expect(await member.rows(CheckoutOrders, [['FNUMBER', 'eq', number]])).toMatchObject([{ Fstate: '0' }]);
});
