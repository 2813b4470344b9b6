/*
 * Follows a shopper from searching and browsing to the cart, gift boxes, the 3D shop and the
 * sign-in with WeChat. A beforeEach resets the server, and tests then add rows, delays or failures
 * to it as they need them. The helpers look for visible elements, because a covered page can stay
 * in the document with the same fields and prices. Where the screen alone cannot prove the result,
 * a test reads the server's log of requests.
 */
import { expect, type Page } from '@playwright/test';
import { button, enter, fillIn, go, loseAnswers, open, press, scrollTo, server, signIn, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

const show = (page: Page, screen: string, customData: object = {}) => open(page, screen, { push: { customData } });
const box = (page: Page) => page.getByRole('textbox').filter({ visible: true });
/**
 * Takes the visible prices in document order and strips what is neither digit nor point, so
 * "￥12.50" becomes 12.5. It reads once and does not wait, which is why callers poll it.
 */
const prices = (page: Page) =>
  page.getByLabel(/^(优选价)?￥[\d.]+$/).filter({ visible: true }).evaluateAll((all) => all.map((price) => parseFloat(price.textContent.replace(/[^\d.]/g, ''))));

test('a word finds goods, is remembered, and is one tap away the next time', async ({ page }) => {
  await open(page, 'ShangPinSouSuo');
  await box(page).fill('龙井');
  await press(page, '搜索');
  await expect(text(page, '明前龙井茶')).toBeVisible();
  await expect(text(page, '平阴重瓣玫瑰')).toHaveCount(0);
  await expect(box(page)).toHaveValue('龙井');
  await box(page).fill('玫瑰');
  await press(page, '搜索');
  await expect(text(page, '平阴重瓣玫瑰')).toBeVisible();

  await press(page, '返回');
  // The latest search comes first.
  await expect(page.getByRole('button', { name: /^(龙井|玫瑰)$/ })).toHaveText(['玫瑰', '龙井']);
  await press(page, '龙井');
  await text(page, '明前龙井茶').click();
  await expect(text(page, '商品属性')).toBeVisible();

  await open(page, 'ShangPinSouSuo');
  // Tapping a remembered word counts as a search: it moves to the front and is not listed twice,
  // since the array demands exactly two buttons.
  await expect(page.getByRole('button', { name: /^(龙井|玫瑰)$/ })).toHaveText(['龙井', '玫瑰']);
  await press(page, '删除历史记录');
  await press(page, '确定');
  await expect(button(page, '龙井')).toHaveCount(0);
});

test('shops are found by address, and have a face', async ({ page }) => {
  await show(page, 'DianPuSouSuoJieGuo', { param: '百草' });
  await expect(text(page, '百草堂滋补铺')).toBeVisible();
  await expect(button(page, '进店')).toHaveCount(1);
  await press(page, '进店');
  await expect(text(page, /^老街上的小铺/)).toBeVisible();
  await press(page, '价格');
  // The first press on the price sorts from high to low.
  await expect.poll(async () => (await prices(page)).slice(0, 2)).toEqual([298, 298]);
  await box(page).fill('枸杞');
  await press(page, '搜索');
  // The search inside the shop keeps the order that was chosen before it.
  await expect.poll(() => prices(page)).toEqual([149, 88, 68]);

  await show(page, 'DianPuXiangQing', { shopId: 'DP999999' });
  await expect(text(page, '店铺不存在或已关闭')).toBeVisible();
});

test('a shop with five hundred goods scrolls to its end', async ({ page }) => {
  const put = (index: number) =>
    server(page, 'row', {
      table: 'goods',
      key: `MANY${index}`,
      values: { shop: 'DP000003', category: 'FL301', name: `第${index}件`, price: 100 + index, quantity: 9, state: '已上架', sort: 1000 + index },
    });
  // Ten rounds of 50 rows sent side by side make 500, with the index running from 0 to 499.
  for (let index = 0; index < 500; index += 50) await Promise.all(Array.from({ length: 50 }, (_, more) => put(index + more)));
  await show(page, 'DianPuXiangQing', { shopId: 'DP000003' });
  await expect(text(page, '玻璃养生壶')).toBeVisible();
  await scrollTo(page, '—已到最底—');
  const { dataPack } = await server(page, 'requests');
  // A request without a body, or for another model, gives an empty array, which flatMap drops.
  // What remains are the page numbers in the order in which they were asked for.
  const pages = dataPack.flatMap(({ body }: any) => (body?.modelFilePath?.includes('QvZgZi1T') ? [body.pageNum] : []));
  // Expects 1, 2, 3 and so on: a page that was skipped, repeated or asked for out of turn breaks
  // the row.
  expect(pages).toEqual(pages.map((_: number, index: number) => index + 1));
  // An empty list would satisfy the comparison above, so the number of pages is checked as well.
  expect(pages.length).toBeGreaterThan(25);
});

test('categories, orders and pages do not mix, however slow the server is', async ({ page }) => {
  await open(page, 'ErJiFenLeiLieBiaoZuJian');
  await expect(text(page, '明前龙井茶')).toBeVisible();
  // The answer with the honey comes after the one that is asked for next.
  await server(page, 'reply', { path: '/data/query', match: 'FL102', delay: 1500 });
  await press(page, '蜂蜜蜂胶');
  await page.getByRole('tab', { name: '滋补养护' }).click();
  await expect(text(page, '开心果')).toBeVisible();
  await press(page, '价格');
  const isSorted = async () => {
    const shown = await prices(page);
    // Each price may be at most as high as the one before, and the first has none before it. 298,
    // 149, 88 passes; two prices do not, so a list that is still filling up is not taken for
    // sorted.
    return shown.length > 2 && shown.every((price, index) => !index || price <= shown[index - 1]!);
  };
  await expect.poll(isSorted).toBe(true);
  // Outlasts the delayed answer. If it were still accepted, it would now replace the sorted goods
  // with honey.
  await page.waitForTimeout(1500);
  expect(await isSorted()).toBe(true);
  await expect(text(page, '洋槐蜜')).toHaveCount(0);

  // A top category still has the subcategory that was chosen in it. No order is chosen for its goods then.
  await press(page, '家用护理');
  await page.getByRole('tab', { name: '营养补充' }).click();
  await page.getByRole('tab', { name: '滋补养护' }).click();
  await expect(button(page, '家用护理')).toHaveAttribute('aria-pressed', 'true');
  await expect(text(page, '开心果')).toHaveCount(0);

  // When goods cannot be loaded, the former ones stay, and their subcategory is still chosen.
  const before = await page.getByLabel(/^￥[\d.]+$/).first().textContent();
  // The next query for this subcategory fails once. The price noted above then shows whether the
  // former goods are still there.
  await server(page, 'reply', { path: '/data/query', match: 'FL302', status: 503 });
  await press(page, '参茸滋补');
  await expect(text(page, '服务器出错了')).toBeVisible();
  await expect(button(page, '家用护理')).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByLabel(/^￥[\d.]+$/).first()).toHaveText(before!);
});

test('a category without others below it is empty, and the cart follows its goods', async ({ page }) => {
  // No other category names this one as its parent, so there is nothing to choose below it.
  await server(page, 'row', { table: 'category', key: 'FL400', values: { name: '尚无商品', sort: 99 } });
  await signIn(page, '13800138009');
  const cart = page.getByRole('tab', { name: '购物车' });
  await page.getByRole('tab', { name: '分类' }).click();
  await press(page, '蜂蜜蜂胶');
  await expect(text(page, '洋槐蜜')).toBeVisible();
  await button(page, '加入购物车').first().click();
  await expect(cart).toContainText('1');
  await cart.click();
  await press(page, '加');
  await expect(cart).toContainText('2');
  await page.getByRole('tab', { name: '分类' }).click();
  // The element right before the plus sign shows the amount. It has to be 2, although the second
  // unit was added in the cart and not here.
  await expect(button(page, '加').locator('xpath=preceding-sibling::*[1]')).toHaveText('2');

  await page.getByRole('tab', { name: '尚无商品' }).click();
  await expect(text(page, '暂无相关数据！~')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

// Each row holds the account, the way of claiming, the number of gifts allowed and the number of
// ways on offer.
for (const [phone, way, allowed, ways] of [
  ['13812345678', '当月', 3, 4],
  ['13800138002', '当月', 4, 2],
  ['13800138003', '按季', 15, 4],
] as const) {
  test(`${allowed} gift boxes are claimed ${way}`, async ({ page }) => {
    await signIn(page, phone);
    await open(page, 'LiBaoLingQu');
    await page.getByRole('radio', { name: '当月' }).click();
    await expect(text(page, '权益领取')).toBeVisible();
    await expect(page.getByRole('radio').filter({ visible: true })).toHaveCount(ways);
    if (way !== '当月') await page.getByRole('radio', { name: way }).click();
    await expect(text(page, `数量：${allowed}`)).toBeVisible();

    await button(page, '加').first().click();
    await press(page, '确认领取');
    // Claiming fewer than allowed is refused with the number still open: with 3 allowed and 1
    // chosen, 2 are left.
    await expect(text(page, `当前已领取1件，您还有${allowed - 1}件礼品未领取！`)).toBeVisible();
    // Starts at 1 because one unit is already chosen. With 3 allowed, two more presses follow.
    for (let units = 1; units < allowed; units++) await button(page, '加').first().click();

    // An address shows a phone number, 1 and ten more digits. The count does not wait, so the
    // address must be there by now. A member without one is asked for it, and the test ends there.
    const hasAddress = await button(page, /^收货地址/).getByText(/1\d{10}/).count();
    if (!hasAddress) {
      await press(page, '确认领取');
      await expect(text(page, '请选择收货地址！')).toBeVisible();
      return;
    }
    await press(page, '确认领取');
    await expect(text(page, '领取成功！')).toBeVisible();
    await expect(text(page, '数量：0')).toBeVisible();
    await expect(button(page, '确认领取')).toHaveCount(0);
    const { dataPack } = await server(page, 'requests');
    const claims = dataPack.filter(({ body }: any) => body?.dotype === 'save');
    // The attempt with too few gifts must not have reached the server, so one save is in the log.
    expect(claims).toHaveLength(1);
    expect(claims[0].body).toMatchObject({ multiplier: way === '按季' ? 3 : 1, goodsDetail: [{ Famount: allowed }] });
  });
}

test('gift boxes whose answer gets lost are claimed once', async ({ page }) => {
  await signIn(page, '13812345678');
  await open(page, 'LiBaoLingQu');
  await page.getByRole('radio', { name: '当月' }).click();
  for (let units = 0; units < 3; units++) await button(page, '加').first().click();
  await loseAnswers(page, /ShouYe.func\?ftype=2/);
  // Pressed once. The app has to reach the success message by itself although the answer was lost,
  // and the server must accept the repeated claim.
  await press(page, '确认领取');
  await expect(text(page, '领取成功！')).toBeVisible();
  await expect(text(page, '数量：0')).toBeVisible();
});

test('who is no member yet is shown the way to a membership, and out', async ({ page }) => {
  await signIn(page);
  await open(page, 'LiBaoLingQu');
  await page.getByRole('radio', { name: '当月' }).click();
  await expect(text(page, '数量：0')).toBeVisible();
  await expect(button(page, '确认领取')).toHaveCount(0);
  await expect(button(page, '升级领取')).toBeVisible();
  await press(page, '关 闭');
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
});

test('goods taken in the 3D shop go to the checkout', async ({ page }) => {
  await signIn(page, '13812345678');
  await show(page, 'DianPu3DYeMian', { FshopId: 'DP000002' });
  // The shop runs in a frame with a document of its own, so its buttons are looked for there,
  // while the checkout appears in the app around it.
  const site = page.frameLocator('iframe');
  await site.getByRole('button', { name: '加入购物车' }).first().click();
  await expect(site.getByText('已加入')).toBeVisible();
  await site.getByRole('button', { name: '去结算' }).click();
  await expect(text(page, '提交订单')).toBeVisible();
  await expect(text(page, '百草堂滋补铺')).toBeVisible();
  await press(page, '返回');
  // After the return from the checkout the frame must still respond.
  await site.getByRole('button', { name: '离开' }).click();
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
});

test('the advertisement gives way to the tabs', async ({ page }) => {
  await open(page, 'GuangGaoYe');
  await expect(text(page, '跳过(2)')).toBeVisible();
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
  // Counts elements instead of looking for hidden ones: the advertisement must have left the
  // document, not just lie beneath the tabs.
  await expect(text(page, /^跳过/)).toHaveCount(0);
});

test('a sign-in with WeChat needs consent, and gives way to the page before it', async ({ page }) => {
  await open(page, 'WeiXinDengLu');
  await press(page, '手机号安全登录');
  await expect(text(page, '请勾选协议条款')).toBeVisible();
  await page.getByRole('checkbox', { name: '已阅读并已同意' }).click();
  await press(page, '一键登录');
  await press(page, '允许');
  // An account that no member has yet.
  const phone = '13800138000';
  await fillIn(page, { 手机号: phone });
  await press(page, '获取验证码');
  // The code exists some time after the button was pressed. The poll hands no value on, so the
  // next line asks for the code again.
  await expect.poll(async () => (await server(page, 'sms', { phone })).code).toBeTruthy();
  await fillIn(page, { 验证码: (await server(page, 'sms', { phone })).code });
  await press(page, '立即绑定');
  await press(page, '允许');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  // The sign-in must be gone from beneath the page too, or going back would lead to it.
  await expect(text(page, '账户登录')).toHaveCount(0);

  // From now on it is known.
  await go(page, 'WeiXinDengLu');
  await page.getByRole('checkbox', { name: '已阅读并已同意' }).click();
  // The account is now bound to a member, so consent and permission suffice, without phone number
  // or code.
  await press(page, '一键登录');
  await press(page, '允许');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect(text(page, '账户登录')).toHaveCount(0);
});

test('a sign-in by phone gives way to the page before the one with WeChat, too', async ({ page }) => {
  await open(page, 'WeiXinDengLu');
  await page.getByRole('checkbox', { name: '已阅读并已同意' }).click();
  await press(page, '手机号安全登录');
  await press(page, '关闭');
  // Closing led back to the page with the checkbox. Its mark has to be kept, as it is not set a
  // second time.
  await press(page, '手机号安全登录');
  await enter(page, '13812345678');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  // Both sign-in pages lay on top of each other, and both have to go.
  await expect(text(page, '账户登录')).toHaveCount(0);
});
