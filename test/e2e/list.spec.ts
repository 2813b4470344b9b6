/*
 * Scrolls lists until their last entry appears, also past a page that fails, and checks that a
 * list keeps its place when goods are opened from it.
 */
import { expect } from '@playwright/test';
import { open, scrollTo, server, test } from './app';

for (const kind of ['GoodsGrid', 'GoodsMenu']) {
  test(`${kind} grows to its end without being told to`, async ({ page }) => {
    await open(page, kind);
    await scrollTo(page, '洋甘菊护手霜');
  });
}

test('a long list grows to its end, past a page that fails at first, and keeps its place', async ({ page }) => {
  await server(page, 'reset');
  await server(page, 'reply', { path: '/data/query', match: '"pageNum":2', status: 500 });
  await open(page, 'JianKangShangCheng');

  // After the failure the list must not claim its end. Pressing the message asks again, and only
  // then does scrolling reach the last line.
  await scrollTo(page, /^没有加载出来/);
  await expect(page.getByText('—已到最底—')).toHaveCount(0);
  await page.getByText('没有加载出来，请再试一次').click();
  await scrollTo(page, '—已到最底—');

  const last = page.getByText('优选价').last();
  await last.click();
  await expect(page.getByText('商品详情')).toBeVisible();
  await page.goBack();
  await expect(last).toBeInViewport();
  await expect(page.getByText('—已到最底—')).toBeInViewport();
});
