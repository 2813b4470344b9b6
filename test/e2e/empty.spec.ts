/*
 * Checks what a member sees who has no posts, activities, followers, invitations, orders or
 * favourites, and where the button on each empty page leads. Before each test a new member is
 * registered on the freshly reset server and signed in, and the tests start from the tab 我的. Many
 * buttons are pressed twice, and the way back shows that only one page was opened.
 */
import { expect } from '@playwright/test';
import { TestClient } from '#/server/core/testClient';
import { button, go, press, server, signIn, tab, test, text } from './app';

const phone = '15500000011';

test.beforeEach(async ({ page, baseURL }) => {
  await server(page, 'reset');
  await new TestClient(baseURL!).register(phone);
  await signIn(page, phone);
  await tab(page, '我的').click();
});

test('pages without rows say what is missing, and lead there and back', async ({ page }) => {
  const ways = [
    ['WoDeDongTai', '还没有发布文章', '发布文章', '发布文章'],
    ['WoDeHuoDong', '还没有参加活动', '看看活动', '活动中心'],
  ];
  for (const [name, sentence, way, title] of ways) {
    await go(page, name);
    // Two taps are one.
    await press(page, way, 2);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    // One step back has to reach the empty page again. A second copy opened by the double tap
    // would be in the way here.
    await press(page, '返回');
    await expect(text(page, sentence)).toBeVisible();
    await press(page, '返回');
    await expect(tab(page, '我的')).toBeVisible();
  }
  await go(page, 'WoDeFenSi');
  await expect(text(page, '还没有粉丝')).toBeVisible();

  // 我的活动 lists online activities alone: its button leads to them.
  await go(page, 'WoDeHuoDong');
  await press(page, '看看活动');
  await expect(tab(page, '线上')).toHaveAttribute('aria-selected', 'true');
});

test('who has invited nobody goes back to the invitation, or to a new one', async ({ page }) => {
  await press(page, '邀请好友');
  await press(page, '查看邀请记录');
  await expect(text(page, '还没有邀请好友')).toBeVisible();
  await press(page, '去邀请', 2);
  await expect(page.getByLabel('0人')).toBeVisible();
  // The invitation from the start is reused: a single step back from it leads to 我的.
  await press(page, '返回');
  await expect(tab(page, '我的')).toBeVisible();

  // Opened directly, the record has no invitation below it, so the button has to open a new one.
  await go(page, 'YaoQingHaoYouJiLu');
  await press(page, '去邀请');
  await expect(page.getByLabel('0人')).toBeVisible();
});

test('each list of orders leads to the shop, and no favourites to what is recommended', async ({ page }) => {
  for (const pageType of [0, 1, 2, 3, 4]) {
    await go(page, 'pelv/APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan', { push: { customData: { pageType } } });
    await expect(text(page, '这里还没有订单')).toBeVisible();
    await press(page, '去逛逛', 2);
    await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
    // The button has switched to 首页, so the next round needs its starting tab back.
    await tab(page, '我的').click();
  }
  await tab(page, '健康生活').click();
  await tab(page, '收藏').click();
  await expect(text(page, '还没有收藏')).toBeVisible();
  await press(page, '去看看', 2);
  await expect(tab(page, '推荐')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, '去看看')).toHaveCount(0);
});
