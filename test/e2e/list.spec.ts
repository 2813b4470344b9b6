import { expect } from '@playwright/test';
import { open, server, test } from './app';

test('a long list grows to its end, past a page that fails at first, and keeps its place', async ({ page }) => {
  await server(page, 'reset');
  await server(page, 'reply', { path: '/data/query', match: '"pageNum":2', status: 500 });
  await open(page, 'JianKangShangCheng');

  const scrollTo = (text: string) =>
    expect(async () => {
      await page.mouse.move(195, 600);
      await page.mouse.wheel(0, 3000);
      await expect(page.getByText(text)).toBeInViewport({ timeout: 200 });
    }).toPass({ intervals: [50] });
  await scrollTo('没有加载出来，请再试一次');
  await expect(page.getByText('—已到最底—')).toHaveCount(0);
  await page.getByText('没有加载出来，请再试一次').click();
  await scrollTo('—已到最底—');

  const last = page.getByText('优选价').last();
  await last.click();
  await expect(page.getByText('商品详情')).toBeVisible();
  await page.goBack();
  await expect(last).toBeInViewport();
  await expect(page.getByText('—已到最底—')).toBeInViewport();
});
