/*
 * Follows posts through their lists and checks that the star on a card, the open post and the
 * server agree. A beforeEach resets the server, so favourites that one test marks do not reach the
 * next. The star helper finds a card's button by the post's title, and the tests read its
 * accessible name as the state: 收藏 stands for unmarked, 取消收藏 for marked.
 */
import { expect, type Page } from '@playwright/test';
import { FavouritePosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCang';
import { TestClient } from '#/server/core/testClient';
import { button, enter, open, press, server, signIn, tab, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/**
 * For the member who signs in below, the first post starts unmarked and the second one marked. The
 * tests rely on both.
 */
const [tea, honey] = ['一杯春天的龙井', '蜂蜜这样舀不滴'];

/** The star on that card. */
const star = (page: Page, title: string) =>
  page.locator('[role~=button]', { hasText: title }).filter({ visible: true }).getByRole('button', { name: /^(取消)?收藏$/ });

test('guests read posts by category, and favourites come with the sign-in', async ({ page }) => {
  await open(page);
  await tab(page, '健康生活').click();
  await expect(text(page, tea)).toBeVisible();
  await tab(page, '养生').click();
  // Waits until the lists between the two tabs have slid past.
  await expect(star(page, '少放半勺盐')).toBeInViewport({ ratio: 1 });
  await expect(text(page, tea)).toBeHidden();

  await press(page, star(page, '少放半勺盐'));
  await expect(button(page, '密码登录')).toBeVisible();
  // Leaves the sign-in without signing in. The star that led there must not stay marked.
  await page.goBack();
  await expect(star(page, '少放半勺盐')).toHaveAccessibleName('收藏');

  await tab(page, '收藏').click();
  await enter(page);
  await tab(page, '健康生活').click();
  await tab(page, '收藏').click();
  await expect(page.getByRole('button', { name: '取消收藏' }).filter({ visible: true }).first()).toBeVisible();
});

test('a favourite shows at once, in every list, and goes back when it is refused', async ({ page, baseURL }) => {
  await signIn(page, '13800138002');
  const member = await new TestClient(baseURL!).signIn('13800138002');
  await tab(page, '健康生活').click();
  await expect(text(page, tea)).toBeVisible();
  const marking = { path: '/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeShouCang.func' };
  // This refusal serves one request. The taps further down get the server's usual answer again.
  await server(page, 'reply', { ...marking, body: { success: false, msg: '暂时不能收藏' } });
  await press(page, star(page, tea));
  await expect(text(page, '暂时不能收藏')).toBeVisible();
  await expect(star(page, tea)).toHaveAccessibleName('收藏');

  // Two taps at once are one.
  await press(page, star(page, tea), 2);
  await expect(star(page, tea)).toHaveAccessibleName('取消收藏');
  await tab(page, '收藏').click();
  // Both lists can be seen while they change places. This post is in the first one only.
  await expect(text(page, '枸杞不用泡太久')).toBeHidden();
  // Asks the server through a client of its own, since the star in the page could change without
  // anything being stored.
  expect((await member.rows(FavouritePosts))[0].Ftitle_VX).toBe(tea);

  await press(page, star(page, tea));
  await expect(text(page, tea)).toHaveCount(0);
  await tab(page, '推荐').click();
  // Taking the mark away removes the post from the favourites, but here it must stay, with its
  // star changed.
  await expect(star(page, tea)).toHaveCount(1);
  await expect(star(page, tea)).toHaveAccessibleName('收藏');
});

test('a card opens its post over the whole screen, and hears of the star there', async ({ page }) => {
  await signIn(page, '13800138002');
  await tab(page, '健康生活').click();
  await expect(star(page, honey)).toHaveAccessibleName('取消收藏');
  await press(page, text(page, honey));
  await expect(text(page, honey)).toBeVisible();
  // The title of the open post stands in the list as well. That the other post is hidden shows
  // that the list is covered.
  await expect(text(page, tea)).toBeHidden();
  await press(page, page.getByRole('button', { name: /^取消收藏/ }).filter({ visible: true }).first());
  await press(page, '返回');
  await expect(star(page, honey)).toHaveAccessibleName('收藏');
});
