/*
 * Lets group buys and an unpaid order run out while a page shows them, and expects them to
 * disappear without any action by the member. The end times are set in the server's tables a few
 * seconds ahead by the server's clock, so the tests wait in real time. For group buys, the
 * server's log of requests also shows that the page has asked for new rows exactly once.
 */
import { expect, type Page } from '@playwright/test';
import { HomeOffers } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng';
import { GroupBuys } from '#/pages/APP/ShouYe/dataset/TuanGouLieBiao';
import { later } from '#/server/core/clock';
import { TestClient } from '#/server/core/testClient';
import { button, go, open, scrollTo, server, signIn, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/** The time some seconds from now, by the server's clock. */
const soon = async (page: Page, seconds: number) => later((await server(page, 'clock', { seconds: 0 })).now, seconds);

/** How often the app has asked for rows of that entity. */
async function asked(page: Page, { entityid }: { entityid: string }) {
  const { dataPack } = await server(page, 'requests');
  // Some logged requests have no body or no model path, and the optional chaining passes over
  // them.
  return dataPack.filter(({ body }: any) => body?.modelFilePath?.includes(entityid)).length;
}

/** Begins a group buy that ends in a few seconds, before all others. */
async function openGroupBuy(page: Page, seconds: number) {
  const values = {
    goods: 'SP1201', price: 1234, upper_limit: 9, limit_kind: '参团人数',
    starts_at: await soon(page, -60), ends_at: await soon(page, seconds),
  };
  await server(page, 'row', { table: 'group_buy', key: 'TG9001', values });
}

test('a group buy that ends leaves the list, though it is off screen and the phone’s clock is ahead', async ({ page }) => {
  // Puts the browser ten minutes ahead. By its own clock the offer would be over before it is
  // shown, so the page has to reckon by the server's time.
  await page.clock.install({ time: Date.now() + 600_000 });
  await openGroupBuy(page, 15);
  await open(page, 'TuanGouLieBiao');
  const price = page.getByLabel('团购价￥12.34', { exact: true });
  await expect(price).toBeVisible();
  // Accepts 0 to 19 seconds, which fits an offer of 15 seconds but not one counted by the wrong
  // clock.
  await expect(text(page, /还剩0天0时0分1?\d秒$/)).toBeVisible();
  await scrollTo(page, '—已到最底—');
  const before = await asked(page, GroupBuys);
  await expect.poll(() => asked(page, GroupBuys), { timeout: 20_000 }).toBe(before + 1);
  await page.mouse.wheel(0, -20_000);
  await expect(text(page, '综合')).toBeInViewport();
  await expect(price).toHaveCount(0);
  // Scrolling back up must not cause another request, so the count is still one above the start.
  expect(await asked(page, GroupBuys)).toBe(before + 1);
});

test('the home page shows no group buy that has ended', async ({ page }) => {
  await openGroupBuy(page, 12);
  await open(page);
  const price = button(page, '团购').getByLabel('￥12.34', { exact: true });
  await expect(price).toBeVisible();
  const before = await asked(page, HomeOffers);
  await expect(price).toHaveCount(0, { timeout: 20_000 });
  expect(await asked(page, HomeOffers)).toBe(before + 1);
});

test('an unpaid order closes wherever it is shown when its time is over', async ({ page, baseURL }) => {
  await signIn(page);
  const member = await new TestClient(baseURL!).signIn('13800138000');
  const { fnumber } = await member.post('/pelv/APP/ShouYe/func/ShouYe.func?ftype=6', { goodsId: 'SP1201', amount: 1 });
  // The order has just been placed, and its closing time is brought forward to 15 seconds from
  // now.
  await server(page, 'row', { table: 'goods_order', key: fnumber, values: { closes_at: await soon(page, 15) } });
  await open(page, 'WoDeDingDan_DaiFuKuan');
  const card = button(page, `订单号：${fnumber}，等待付款`);
  await expect(card).toBeVisible();
  await go(page, 'WoDeDingDan_DaiFuKuan_XiangQing', { push: { customData: { FNUMBER: fnumber } } });
  await expect(button(page, '立即付款')).toBeVisible();
  await expect(text(page, /^剩0分\d+秒自动关闭$/)).toBeVisible();
  await expect(text(page, '交易关闭')).toBeVisible({ timeout: 20_000 });
  await expect(button(page, '立即付款')).toHaveCount(0);
  // The list lay below the details while the time ran out, and it must have dropped the order,
  // too.
  await page.goBack();
  await expect(card).toHaveCount(0);
});
