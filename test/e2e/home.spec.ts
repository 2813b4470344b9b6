/*
 * Drives the home page in a browser: the goods in its window, the category tabs, the activity that
 * covers it at first, scrolling and the scan button. Each test starts from a reset server and
 * closes the activity before it touches what lies beneath. Where timing or failure matters, the
 * reply is scripted before the tap that asks for it. Proof comes from the screen or from the
 * server's list of requests.
 */
import { expect, type Page, type Response } from '@playwright/test';
import { CurrentActivity } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';
import { MallGoods } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { button, confirm, enter, fillIn, open, press, scrollTo, server, signIn, test, text } from './app';

test.use({ showsActivity: true });

test.beforeEach(({ page }) => server(page, 'reset'));

const closeActivity = (page: Page) => press(page, '关闭');

/** Pulls the home page down, which loads it anew. The activity takes a moment to leave, and catches all pulls until then. */
async function pullDown(page: Page) {
  // One try is a pull and up to 3 seconds for the answer. A pull that the leaving activity catches
  // brings no answer, so the wait fails and toPass repeats the whole gesture.
  await expect(async () => {
    const isAnswer = (reply: Response) => !!reply.request().postData()?.includes(CurrentActivity.entityid);
    // Listening starts before the mouse moves; an answer that came during the gesture would
    // otherwise be missed.
    const answer = page.waitForResponse(isAnswer, { timeout: 3000 });
    await page.mouse.move(195, 420);
    await page.mouse.down();
    await page.mouse.move(195, 620, { steps: 8 });
    await page.mouse.up();
    await answer;
  }).toPass();
}

/** Three offers have three prices or more: some show a market price beside their own. */
const hasThreeOffers = (page: Page, title: string) =>
  expect.poll(() => button(page, title).getByLabel(/^￥\d/).count()).toBeGreaterThanOrEqual(3);

for (const who of ['guest', 'member']) {
  test(`the shop window is dressed for a ${who}`, async ({ page }) => {
    if (who === 'member') await signIn(page);
    await open(page);
    await closeActivity(page);
    await expect(page.getByRole('button', { name: '第1页' })).toBeVisible();
    for (const title of ['团购', '臻选']) await hasThreeOffers(page, title);
    await expect(page.getByRole('tab', { name: '茶饮蜂蜜' })).toBeVisible();
    await expect(text(page, '每日坚果')).toBeVisible();
  });
}

test('the category tapped last counts, however late the others answer', async ({ page }) => {
  await open(page);
  await closeActivity(page);
  await expect(text(page, '每日坚果')).toBeVisible();
  // Registered before the taps, so that the slow answer cannot slip by, and awaited only near the
  // end.
  const late = page.waitForResponse((answer) => !!answer.request().postData()?.includes('FL300'));
  await server(page, 'reply', { path: '/data/query', match: 'FL300', delay: 1500 });
  await page.getByRole('tab', { name: '滋补养护' }).click();
  await page.getByRole('tab', { name: '营养补充' }).click();
  await expect(page.getByRole('tab', { name: '营养补充' })).toHaveAttribute('aria-selected', 'true');
  // The limit of 1000 ms is below the delay of 1500 ms: the old goods have to leave because of the
  // second tap, not because the late answer came.
  await expect(text(page, '每日坚果')).toHaveCount(0, { timeout: 1000 });
  await expect(text(page, '深海鱼油软胶囊')).toBeVisible();
  await late;
  // A wrong change would follow shortly after the late answer. Since nothing signals that no
  // change comes, the page gets 300 ms to make the mistake before the goods are checked again.
  await page.waitForTimeout(300);
  await expect(text(page, '深海鱼油软胶囊')).toBeVisible();
  await expect(text(page, '每日坚果')).toHaveCount(0);
});

test('a category that cannot be had leaves the goods and the choice of before', async ({ page }) => {
  await open(page);
  await closeActivity(page);
  await server(page, 'reply', { path: '/data/query', match: 'FL300', delay: 1000 });
  // The second category fails after 300 ms, while the first one's answer is still out until 1000
  // ms. So at the failure neither tapped tab has goods to show, and neither may be selected.
  await server(page, 'reply', { path: '/data/query', match: 'FL200', status: 503, delay: 300 });
  await page.getByRole('tab', { name: '滋补养护' }).click();
  await page.getByRole('tab', { name: '营养补充' }).click();
  await expect(text(page, '服务器出错了')).toBeVisible();
  await expect(page.getByRole('tab', { name: /滋补养护|营养补充/, selected: true })).toHaveCount(0);
  await expect(text(page, '每日坚果')).toBeVisible();
});

test('the activity shows itself once, and the balloon brings it back', async ({ page }) => {
  await open(page);
  await closeActivity(page);
  await expect(button(page, '关闭')).toHaveCount(0);
  await pullDown(page);
  // A count of zero passes at once, so without this pause the check could run before the activity
  // had a chance to return.
  await page.waitForTimeout(500);
  await expect(button(page, '关闭')).toHaveCount(0);
  await press(page, '活动');
  await closeActivity(page);

  // After the sign-in was left, the home page begins anew. The activity does not come again.
  await press(page, '客服');
  await expect(page.getByLabel('手机号:')).toBeVisible();
  await press(page, '关闭');
  await expect(button(page, '活动')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(button(page, '关闭')).toHaveCount(0);
});

test('who goes on before the app knows all its screens gets there when it does', async ({ page }) => {
  let letThrough = () => {};
  // The executor runs at once, so letThrough already resolves the promise when the route is set.
  // Until it is called, requests for the screens' file stay pending.
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(/allScreens-/, (route) => held.then(() => route.continue()));
  // Waits for the commit only, because the load event could hang on the file that is held back.
  await page.goto('/', { waitUntil: 'commit' });
  await closeActivity(page);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('tab', { name: '首页' }).click();
  await press(page, '客服');
  // The press is taken, yet the home page has to stay usable until the screens are there. The
  // sign-in follows after letThrough, without a second press.
  await expect(button(page, '客服')).toBeVisible();
  letThrough();
  await expect(page.getByLabel('手机号:')).toBeVisible();
  await press(page, '关闭');
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(text(page, '登录/注册 >')).toBeVisible();
});

test('with the phone on its side the activity can be closed', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await open(page);
  await closeActivity(page);
  await expect(button(page, '关闭')).toHaveCount(0);
});

test('more goods come as the end comes near', async ({ page }) => {
  await open(page);
  await closeActivity(page);
  await expect(text(page, '每日坚果')).toBeVisible();
  await scrollTo(page, '—已到最底—');
  const { dataPack } = await server(page, 'requests');
  const pages = dataPack.flatMap(({ body }: any) => (body?.modelFilePath?.includes(MallGoods.entityid) ? [body.pageNum] : []));
  expect(pages.length).toBeGreaterThan(2);
  // The pages must be asked for in order, each once: [1, 2, 3] passes, while [1, 2, 2] is compared
  // with [1, 2, 3] and fails.
  expect(pages).toEqual(pages.map((_: number, index: number) => index + 1));
});

test('offers that are over leave at the next load', async ({ page }) => {
  await open(page);
  await closeActivity(page);
  const price = button(page, '团购').getByLabel('￥36.00', { exact: true });
  await expect(price).toBeVisible();
  // Only the server's time moves on. The page learns of it through the pull, after which the offer
  // must be gone and three prices still be there.
  await server(page, 'clock', { seconds: 120 });
  await pullDown(page);
  await expect(price).toHaveCount(0);
  await hasThreeOffers(page, '团购');
});

test('codes that are none of the shop\'s are refused', async ({ page }) => {
  await signIn(page);
  await closeActivity(page);
  for (const code of ['6901234567892', '{"type":"jim_ucard","data":""}', 'https://example.com']) {
    await press(page, '扫一扫');
    await fillIn(page, { 码的内容: code });
    await press(page, '确定');
    await expect(text(page, '商品数据为空，请确认扫描的二维码是否正确')).toBeVisible();
    await confirm(page);
  }
});

const carts = '/koroute/interface/shareshopcartqrcode.do';
const sharedCart = JSON.stringify({ type: 'shareshopcart', shareShopId: 'DP000001', shareUserId: 'u1' });

for (const isSignedOut of [false, true]) {
  test(`a shared cart is ordered once${isSignedOut ? ', after the sign-in that it asks for' : ''}`, async ({ page }) => {
    await signIn(page, '13800138002');
    await closeActivity(page);
    if (isSignedOut) await server(page, 'reply', { path: carts, body: { success: false, status: 1401, msg: '请重新登录' } });
    await press(page, '扫一扫');
    await fillIn(page, { 码的内容: sharedCart });
    // The second click must not order again. That is why the requests are counted at the end: one
    // normally, two when the first was answered with 1401 and had to be repeated after the
    // sign-in.
    await button(page, '确定').dblclick();
    if (isSignedOut) {
      await enter(page, '13800138002');
    }
    await expect(text(page, '提交订单')).toBeVisible();
    await expect(text(page, '东北椴树蜜')).toBeVisible();
    const { dataPack } = await server(page, 'requests');
    expect(dataPack.filter(({ path }: any) => path === carts)).toHaveLength(isSignedOut ? 2 : 1);
  });
}
