/*
 * Takes gift cards from the choice of a design and a value, through greetings and payment, to the
 * friend who receives them. `chooseCard`, `chooseFriend` and `pay` run in this order, each leaving
 * the page where the next one begins, and `record` adds spoken greetings before the payment.
 * Balances and purchases are read through `TestClient`, so the money is checked on the server and
 * not only on the screen. Further tests cover lost answers, guests, and designs or balances that
 * change while a page is open.
 */
import { expect, type Page } from '@playwright/test';
import { GiftCardPurchases } from '#/pages/APP/GeRenZhongXin/LiPinKa/dataset/LiPinKaGouMai';
import { WalletBalance } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_HuoDongDingDan';
import { TestClient } from '#/server/core/testClient';
import { button, confirm, enter, loseAnswers, open, press, provider, pullUntil, server, signIn, test, text } from './app';

// These tests run one after the other, in one browser with settings of its own.
test.describe.configure({ mode: 'default' });

test.use({
  permissions: ['microphone'],
  // The flags give Chromium an artificial microphone and answer its permission prompt, so
  // recording needs no hardware. They replace any `args` that the inherited options bring along.
  launchOptions: async ({ launchOptions }, use) =>
    use({ ...launchOptions, args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] }),
});

/** 李四 has ￥200.00 in the wallet, and the payment password 123456. 张三 is a friend of hers. */
const buyer = '13800138002';
const friend = '13800138000';

test.beforeEach(({ page }) => server(page, 'reset'));

/**
 * Reads the first wallet row and throws if the member has none.
 */
const balance = async (member: TestClient) => (await member.rows(WalletBalance))[0].Fmoney1;
/**
 * A greeting that is playing is named 暂停语音, so by default only those at rest are found.
 */
const players = (page: Page, name = /^播放语音/) => page.getByRole('button', { name }).filter({ visible: true });

async function record(page: Page) {
  await press(page, '录音');
  await press(page, '开始录音');
  // The recording must have run for a second before it is stopped, or there might be nothing to
  // send.
  await expect(text(page, '1s')).toBeVisible();
  await press(page, '停止录音');
  await press(page, '确定');
}

/**
 * Needs a value other than the printed ones, since it goes through 自定义, and ends on the purchase
 * page.
 */
async function chooseCard(page: Page, yuan: string) {
  await open(page, 'LiPinKa');
  await press(page, '孝敬长辈');
  await page.getByRole('radio', { name: '自定义' }).click();
  await page.getByRole('textbox', { name: '金额' }).fill(yuan);
  await press(page, '确定');
  await expect(text(page, `￥${yuan}`).first()).toBeVisible();
  await press(page, '购买礼物');
  await expect(text(page, '购买礼品卡')).toBeVisible();
}

async function chooseFriend(page: Page) {
  await press(page, '输入手机号');
  await page.getByRole('radio', { name: friend }).click();
  // The button takes on the chosen number, which shows that the choice has arrived before anything
  // is paid.
  await expect(button(page, friend)).toBeVisible();
}

/**
 * Expects card and friend to be chosen, and a payment that asks for the wallet's password.
 */
async function pay(page: Page) {
  await press(page, '立即支付');
  await confirm(page);
  // The keypad has to be there and empty first, or digits could be lost or added to earlier ones.
  await expect(page.getByLabel('已输入0位')).toBeVisible();
  for (const digit of '123456') await press(page, digit);
  await press(page, '确认');
}

test('a card of an own value, with words and two greetings, is paid in two ways and received', async ({ page, baseURL, browser }) => {
  const [giver, receiver] = await Promise.all([buyer, friend].map((phone) => new TestClient(baseURL!).signIn(phone)));
  // Noted beforehand so that the check at the end rests on the difference and not on a fixed
  // amount.
  const before = await balance(receiver);
  await signIn(page, buyer);
  await chooseCard(page, '388');
  await press(page, '立即支付');
  await expect(text(page, '手机号不能为空！')).toBeVisible();
  await text(page, '确定').click();
  await chooseFriend(page);
  // This makes 180 characters. The field keeps 160 of them, and so the stored card is expected to
  // hold the words 80 times.
  await page.getByLabel('祝福语', { exact: true }).fill('保重'.repeat(90));
  await expect(text(page, '字数不超过160')).toBeVisible();
  for (const count of [1, 2]) {
    await record(page);
    await expect(players(page)).toHaveCount(count);
  }
  // A recording that is lost on the way does not hold the others back.
  await page.route(/upload/, (route) => route.abort());
  await record(page);
  await expect(text(page, '语音没有发送成功，请重新录制')).toBeVisible();
  await page.unrouteAll();
  await players(page).first().click();
  await expect(players(page, /^暂停语音/)).toBeVisible();
  // One of the two was just playing, so the count returns to 2 only when it has finished. It also
  // shows that the lost recording left no entry.
  await expect(players(page)).toHaveCount(2);
  await press(page, '预览');
  await expect(players(page).last()).toBeVisible();
  // The preview lies over the form and repeats its players, so the last one is the preview's.
  await players(page).last().click();
  await expect(players(page, /^暂停语音/)).toBeVisible();
  await press(page, '关闭');

  await page.getByRole('checkbox', { name: /^余额支付/ }).click();
  await pay(page);
  // The card costs 388 and the wallet gives its 200, which leaves 188 for the provider.
  await expect(page.getByRole('dialog', { name: '支付宝' })).toContainText('188.00');
  await provider(page, '确认支付');
  await expect(text(page, '你已成功支付￥388元')).toBeVisible();
  const [card] = await giver.rows(GiftCardPurchases);
  expect(card).toMatchObject({ Fmoney: 388, Fmoney1: 200, Fmoney2: 188, Fstate: '2', Fwords: '保重'.repeat(80) });
  // The recordings are joined by a bar. Two parts mean that the lost third one has left no empty
  // place behind.
  expect(card.Fattachment.split('|')).toHaveLength(2);
  expect(await balance(giver)).toBe(0);
  await press(page, '购买记录');
  await expect(text(page, '￥388')).toBeVisible();

  // A context of its own keeps the friend's session apart from that of the buyer.
  const other = await (await browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, locale: 'zh-CN' })).newPage();
  await signIn(other, friend);
  await open(other, 'WoDeLiPinKa');
  await expect(text(other, '￥388')).toBeVisible();
  // A refusal leaves the card as it was.
  await server(other, 'reply', { path: '/data/save', status: 500 });
  // The staged error serves the first attempt only: three cards are still waiting after it, and
  // two after the attempt that succeeds.
  for (const [answer, waiting] of [['服务器出错了', 3], ['领取成功', 2]] as const) {
    await button(other, '待领取').first().click();
    await text(other, '确定').click();
    await expect(text(other, answer)).toBeVisible();
    await expect(button(other, '待领取')).toHaveCount(waiting);
  }
  // Compared with a tolerance, since adding decimal amounts may leave a rounding error.
  expect(await balance(receiver)).toBeCloseTo(before + 388);
  await other.context().close();
});

test('who missed the answer pays once, and ends where it says so', async ({ page, baseURL }) => {
  const giver = await new TestClient(baseURL!).signIn(buyer);
  await signIn(page, buyer);
  await chooseCard(page, '150');
  await chooseFriend(page);
  // With Infinity the answers stay lost however often the app asks, until `unrouteAll` lifts it.
  await loseAnswers(page, /LiPinKa\.func/, Infinity);
  await pay(page);
  await expect(text(page, /已付的款不会重复扣除/)).toBeVisible({ timeout: 20_000 });
  await text(page, '确定').click();
  await page.unrouteAll();
  await pay(page);
  await expect(text(page, '你已成功支付￥150元')).toBeVisible();
  // 200 less one payment of 150 leaves 50, although the member went through the payment twice.
  expect(await balance(giver)).toBe(50);
});

test('the card in view is the one that is bought, in the name of the guest who has signed in for it', async ({ page }) => {
  await open(page, 'LiPinKa');
  await press(page, '生日礼物');
  const design = (name: string) => page.getByRole('radio', { name });
  await design('早睡早起').click();
  await expect(design('早睡早起')).toBeChecked();
  await expect(design('生日这天')).toBeVisible();
  await page.getByRole('radio', { name: '￥200' }).click();
  // Started early but awaited at the very end, this catches the first save on the whole path,
  // which has to be the purchase with the design chosen before the sign-in.
  const saved = page.waitForRequest(/data\/save/);
  await press(page, '购买礼物');
  await enter(page, buyer);
  // Signing in leads back to the card, so the purchase has to be pressed again.
  await press(page, '购买礼物');
  await expect(text(page, '李四')).toBeVisible();
  await chooseFriend(page);
  await press(page, '立即支付');
  await confirm(page);
  expect((await saved).postData()).toContain('早睡早起');
});

test('designs that have come meanwhile are a pull away', async ({ page }) => {
  // Sets the face value to 60 along with the name, which is why ￥60 can be chosen below.
  const rename = (name: string) => server(page, 'row', { table: 'card_design', key: 'LPK0001', values: { name, face_values: '60' } });
  await open(page, 'LiPinKa');
  await expect(text(page, '福寿安康')).toBeVisible();
  await rename('福如东海');
  // The check gives up after a second, so that `pullUntil` can pull again if the new name has not
  // come.
  await pullUntil(page, () => expect(text(page, '福如东海')).toBeVisible({ timeout: 1000 }));

  await press(page, '孝敬长辈');
  const value = page.getByRole('radio', { name: '￥60' });
  await value.click();
  await rename('寿比南山');
  // The half second keeps the designs on their way long enough for the value to be chosen in the
  // meantime.
  await server(page, 'reply', { path: '/data/query', delay: 500 });
  await pullUntil(page, async () => {
    await value.click();
    await expect(page.getByRole('radio', { name: '寿比南山' })).toBeVisible({ timeout: 1000 });
  });
  // A face value may be gone by now, also one that was chosen while the designs were on their way.
  await press(page, '购买礼物');
  await expect(text(page, '金额不能为空')).toBeVisible();
});

test('a card is bought with the balance as it is by then, and a frozen wallet has none', async ({ page }) => {
  await signIn(page, buyer);
  await open(page, 'LiPinKa');
  await press(page, '孝敬长辈');
  await page.getByRole('radio', { name: '￥100' }).click();
  const wallet = page.getByRole('checkbox', { name: /^余额支付/ });
  // Only the purchase page is opened anew in each round, so it has to read the balance every time.
  // Within the loop `balance` is the expected figure and hides the function of that name.
  for (const [frozen, balance] of [[true, 0], [false, 200]]) {
    await server(page, 'row', { table: 'member', key: 'u2', values: { frozen } });
    await press(page, '购买礼物');
    await expect(wallet).toHaveAccessibleName(`余额支付-[￥${balance}]`);
    await press(page, '返回');
  }
});
