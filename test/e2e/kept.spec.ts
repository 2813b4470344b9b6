import { expect, type Page } from '@playwright/test';
import { button, open, press, server, signIn, test, text } from './app';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
});

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });

/** The figure behind a tab's title. */
async function countOf(page: Page, name: string) {
  const title = await tab(page, new RegExp(`^${name}\\(`)).first().textContent();
  return Number(/\((\d+)\)/.exec(title!)![1]);
}

test('a claimed coupon is there at once, and moves on when an order holds it', async ({ page }) => {
  await open(page, 'WoDeYouHuiJuan');
  await expect.poll(() => countOf(page, '未使用')).toBeGreaterThan(0);
  const [unused, used] = [await countOf(page, '未使用'), await countOf(page, '已使用')];
  await text(page, '去领券中心').click();
  // The answer of the first press gets lost.
  let isLost = true;
  await page.route(/WoDeYouHui.func\?ftype/, async (route) => {
    if (!isLost) return route.continue();
    isLost = false;
    await route.fetch();
    await route.abort();
  });
  await button(page, '立即领取').first().click();
  await expect(text(page, '领取成功！')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect.poll(() => countOf(page, '未使用')).toBe(unused + 1);

  // "立即使用" leads to the goods.
  await button(page, '立即使用').first().click();
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  await open(page, 'WoDeYouHuiJuan');
  await expect.poll(() => countOf(page, '已使用')).toBe(used);
  await tab(page, /^已过期/).click();
  await expect(button(page, '未使用').first()).toBeVisible();
});

test('a favourite comes from the goods and goes from the list', async ({ page }) => {
  const goods = { push: { customData: { FgoodsId: 'SP1101', FshopId: 'DP000001' } } };
  await open(page, 'ShangPinXiangQing', goods);
  await expect(button(page, '收藏').or(button(page, '取消收藏'))).toBeEnabled();
  await text(page, '立即购买').waitFor();
  if (await button(page, '收藏').isVisible()) await press(page, '收藏');
  await expect(button(page, '取消收藏')).toBeVisible();
  await open(page, 'WoDeShouCang');
  await expect(text(page, '明前龙井茶').first()).toBeVisible();
  const row = page.getByRole('button', { name: /明前龙井茶/ }).first();
  await row.getByRole('button', { name: '取消收藏' }).click();
  await page.getByRole('alertdialog').getByText('确定').click();
  await expect(text(page, '明前龙井茶')).toHaveCount(0);
  await tab(page, '店铺').click();
  await expect(text(page, '企业认证').first()).toBeVisible();
});

test('footprints scroll by day, and what a notice is about opens', async ({ page }) => {
  await open(page, 'WoDeZuJi');
  await expect(page.getByRole('heading', { name: /今天|昨天|月/ }).first()).toBeVisible();
  await page.mouse.move(195, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(text(page, '—已到最底—')).toBeVisible({ timeout: 300 });
  }).toPass({ timeout: 30_000 });

  await open(page, 'WoDe_TongZhiXiaoXi1');
  await text(page, '物流消息').click();
  await text(page, /订单号/).first().click();
  await expect(text(page, '订单跟踪')).toBeVisible();
  await open(page, 'TongZhiXiaoXi');
  await text(page, '查看与客服沟通记录').last().click();
  await expect(text(page, 'Anvor之家福利券')).toBeVisible();
});
