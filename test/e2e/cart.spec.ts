/*
 * Checks a signed-in member's cart in the browser: ticks, amounts and the sum, the order in which
 * changes reach the server, and what is left after a failure. Each test begins with a reset server
 * and an open cart that has 4 ticked units, worth ￥345.00 together, and the expected numbers are
 * counted on from there. Small locators find buttons, ticks and lines by their accessible names,
 * while `told` reads back which changes the server was sent, so both sides can be compared.
 */
import { expect, type Page } from '@playwright/test';
import { answer, confirm, open, press, server, signIn, test, text, untilQuiet } from './app';

const changes = '/pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
  await tab(page).click();
  // Waits until the cart is drawn, so that no test taps too early.
  await expect(settle(page, 4)).toBeVisible();
});

const tab = (page: Page) => page.getByRole('tab', { name: '购物车' });
/**
 * Without units the button has no brackets: 4 gives 结算（4）, 0 gives plain 结算. Were the match not
 * exact, plain 结算 would also find a button with a count.
 */
const settle = (page: Page, units: number) => page.getByRole('button', { name: units ? `结算（${units}）` : '结算', exact: true });
/**
 * The same amount may label something further up, so the last one is taken for the sum.
 */
const total = (page: Page, money: string) => expect(page.getByLabel(`￥${money}`, { exact: true }).last()).toBeVisible();
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
/** Goods of the cart, or the head of a shop. */
const line = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** What the cart has told the server, shortened. */
async function told(page: Page) {
  // Gives 'SP3101 2' for a new amount, 'SP3204 false' for a tick taken away and 'settle' for ftype
  // 2. An amount comes first; `??` passes on to the tick when there is none, and keeps a false
  // tick as it is. Requests without an ftype are left out.
  const { dataPack } = await server(page, 'requests');
  return dataPack
    .filter(({ path, query }: any) => path === changes && query.ftype)
    .map(({ query, body }: any) => (query.ftype === '2' ? 'settle' : `${body.Fid} ${body.Famount ?? body.Fcheck}`));
}

test('ticks and amounts add up, and the server has them', async ({ page }) => {
  await total(page, '345.00');
  await expect(page.getByText('补货中')).toBeVisible();
  await expect(page.getByText('已下架')).toBeVisible();
  await expect(tick(page, '选择金骏眉红茶')).toHaveCount(0);
  // The 4 ticked units and 2 of 平阴重瓣玫瑰. Goods that cannot be bought now do not count.
  await expect(tab(page)).toContainText('6');

  // The last open tick of its shop, so the shop and 全选 become ticked with it. Its 2 units add ￥98:
  // 345 + 98 = 443.
  await tick(page, '选择平阴重瓣玫瑰').click();
  await expect(tick(page, '选择百草堂滋补铺')).toBeChecked();
  await expect(tick(page, '全选')).toBeChecked();
  await total(page, '443.00');
  await line(page, '东北椴树蜜').getByRole('button', { name: '加' }).click();
  await total(page, '532.00');
  await expect(tab(page)).toContainText('7');
  // Takes out ￥99 of nuts and 3 × ￥89 of honey: 532 − 366 = 166.
  await tick(page, '选择康源健康生活馆').click();
  await total(page, '166.00');
  await expect(tick(page, '全选')).not.toBeChecked();

  await open(page);
  await tab(page).click();
  await expect(settle(page, 3)).toBeVisible();
  await total(page, '166.00');
  await tick(page, '全选').click();
  await total(page, '532.00');
  await tick(page, '全选').click();
  await total(page, '0.00');
  await settle(page, 0).click();
  await expect(page.getByText('请选择商品！')).toBeVisible();
});

test('on a slow network taps go out in their order, and settling waits for the last', async ({ page }) => {
  // Holds back three changes for 1.5 s each. The first tap goes out at once with 2; the next two
  // happen while it is under way and go out together as 4, so 3 is never sent.
  await server(page, 'reply', { path: changes, delay: 1500, times: 3 });
  const plus = line(page, '每日坚果').getByRole('button', { name: '加' });
  for (let count = 0; count < 3; count++) await plus.click();
  // The limit is shorter than the delay, so the page must count without waiting for the server.
  await expect(tab(page)).toContainText('9', { timeout: 1000 });
  await tick(page, '选择头茬枸杞').click();
  await total(page, '574.00');
  const { x, y } = (await settle(page, 6).boundingBox())!;
  // Bare mouse clicks on one spot, which do not wait for the button to be ready. Five of them must
  // settle once.
  for (let count = 0; count < 5; count++) await page.mouse.click(x + 50, y + 20);
  await expect(page.getByText('正在加载订单...')).toBeVisible();
  await expect.poll(() => told(page), { timeout: 20_000 }).toEqual(['SP3101 2', 'SP3101 4', 'SP3204 false', 'settle']);

  await open(page);
  await tab(page).click();
  await expect(line(page, '平阴重瓣玫瑰')).toBeVisible();
  await expect(line(page, '每日坚果')).toHaveCount(0);
  // What was settled has left the cart; 2 units of 平阴重瓣玫瑰 and 1 of 头茬枸杞 remain.
  await expect(tab(page)).toContainText('3');
});

test('what fails goes back to what the server has, and settles nothing', async ({ page }) => {
  // The failure takes 3 s, time enough to press settle while the change is still open. That
  // settling must be dropped, so `told` has the change alone.
  await server(page, 'reply', { path: changes, match: 'SP3101', delay: 3000, status: 500 });
  await line(page, '每日坚果').getByRole('button', { name: '加' }).click();
  await total(page, '444.00');
  await settle(page, 5).click();
  await expect(page.getByText('服务器出错了')).toBeVisible();
  await total(page, '345.00');
  await expect(settle(page, 4)).toBeVisible();
  expect(await told(page)).toEqual(['SP3101 2']);

  // Without a network the cart stays as it was, too.
  await page.route(/GouWuChe\.func|data\/query/, (route) => route.abort());
  await line(page, '每日坚果').getByRole('button', { name: '移除每日坚果' }).click();
  await confirm(page);
  await expect(line(page, '每日坚果')).toBeVisible();
  await total(page, '345.00');
});

test('a tap draws its own line anew, what another phone has changed, and nothing else', async ({ page }) => {
  const names = ['每日坚果', '东北椴树蜜', '头茬枸杞'];
  // A browser's element keeps what it was last drawn with.
  const drawings = () => Promise.all(names.map((name) => line(page, name).evaluateHandle((element: any) =>
    element[Object.keys(element).find((key) => key.startsWith('__reactProps'))!])));
  const before = await drawings();
  await server(page, 'row', { table: 'cart_line', key: { owner: 'u1', goods: 'SP1201' }, values: { quantity: 5 } });
  await untilQuiet(page, () => line(page, '每日坚果').getByRole('button', { name: '加' }).click());
  await expect(line(page, '东北椴树蜜')).toContainText('5');
  const after = await drawings();
  const stays = await Promise.all(before.map((drawing, index) => drawing.evaluate((one, other) => one === other, after[index])));
  // Tapped here, changed by the other phone, and untouched.
  expect(stays).toEqual([false, false, true]);
});

test('a cart that is emptied invites to shop', async ({ page }) => {
  // Taking away the last unit means removing the line, so it is asked about first.
  await line(page, '每日坚果').getByRole('button', { name: '减' }).click();
  await answer(page, '取消');
  await expect(line(page, '每日坚果')).toBeVisible();
  for (const name of ['每日坚果', '东北椴树蜜', '金骏眉红茶', '平阴重瓣玫瑰', '头茬枸杞', '蒲公英根茶']) {
    await line(page, name).getByRole('button', { name: `移除${name}` }).click();
    await confirm(page);
    await expect(line(page, name)).toHaveCount(0);
  }
  await expect(page.getByText('购物车空空如也,快去逛逛吧~')).toBeVisible();
  await expect(page.getByText('全选')).toHaveCount(0);
  await expect(tab(page)).not.toContainText(/\d/);
});

test('a cart that cannot be had is asked for again', async ({ page }) => {
  await server(page, 'reply', { path: '/data/query', match: 'b91YgOGT', status: 500 });
  await open(page);
  await tab(page).click();
  await page.getByText('刷新').click();
  await total(page, '345.00');
});

test('goods are recommended below the cart, unless the member wants none', async ({ page }) => {
  const heading = text(page, '推荐');
  const goods = text(page, '深山百花蜜');
  await expect(heading).toBeVisible();
  await goods.click();
  await expect(text(page, '商品属性').first()).toBeVisible();
  // Set while the goods page is open: the cart must heed it on the way back, without a reload.
  await page.evaluate(() => localStorage.setItem('isSuggest', 'false'));
  await press(page, '返回');
  await expect(settle(page, 4)).toBeVisible();
  await expect(heading).toHaveCount(0);
  await expect(goods).toHaveCount(0);
});
