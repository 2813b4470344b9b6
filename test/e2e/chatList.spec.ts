/*
 * Checks the list of chats, the search in what was said, the chosen colour, and signing out and in
 * as somebody else. Most checks read the rows through `rows`, whose order on the screen is part of
 * what is tested. The unread numbers build on each other within a test, so a step put in between
 * changes those that follow.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { TestClient } from '#/server/core/testClient';
import { enter } from '#/server/modules/chat/device.fixture';
import { answer, button, confirm, fillIn, go, open, press, server, signIn, tab, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/** The chats, or what was found in them, in the order in which they stand: each with all that it says. */
const rows = (page: Page) => page.getByRole('button', { name: /康友群|李四|安宁/ }).filter({ visible: true });

async function swipe(page: Page, row: Locator) {
  const { x, y, width, height } = (await row.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  // Drags 100 pixels to the left from the middle of the row. The small steps give the page a
  // series of moves, as a finger would, instead of one jump.
  await page.mouse.move(x + width / 2 - 100, y + height / 2, { steps: 8 });
  await page.mouse.up();
}

test('the list of chats follows what happens', async ({ page, baseURL }) => {
  await signIn(page);
  await go(page, 'DemoHome');
  // A list of patterns fixes the number of rows as well as their order, so a chat listed twice
  // fails too.
  await expect(rows(page)).toHaveText([/2安宁.*下周我回来/, /3李四.*周六记得带/, /20康友群.*要不要一起拼团/]);
  // The tab shows the sum of the rows: 2 + 3 + 20 = 25.
  await expect(tab(page, /^25/)).toBeVisible();
  const li = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  await li.write({ to: 'u1', content: '到家了吗？' });
  await expect(rows(page).first()).toHaveText(/4李四.*到家了吗？/);

  // A pinned chat is listed once, and stays above newer ones.
  await go(page, 'JIMChatSetting', { chatId: '7', chatName: '康友群', chatType: 1 });
  await page.getByRole('switch', { name: '置顶聊天' }).click();
  await press(page, '返回');
  await expect(rows(page)).toHaveText([/康友群/, /李四/, /安宁/]);

  await press(page, rows(page).nth(1));
  await page.getByLabel('输入消息').fill('刚到');
  await press(page, '返回');
  await expect(rows(page)).toHaveText([/康友群/, /李四.*\[草稿\]刚到/, /安宁/]);
  // The new message made it 26, and opening the chat with 李四 marked his 4 as read, which leaves
  // 22.
  await expect(tab(page, /^22/)).toBeVisible();

  await swipe(page, rows(page).last());
  await press(page, '删除');
  await answer(page, '取消');
  // Calling it off has to close the swiped row again, and so the row is swiped anew below.
  await expect(button(page, '删除')).toHaveCount(0);
  await swipe(page, rows(page).last());
  await press(page, '删除');
  await confirm(page);
  await expect(rows(page)).toHaveText([/康友群/, /李四/]);
});

test('the first chat screen after a start has the colour that was chosen', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMTheme');
  await page.getByRole('radio', { name: '绿色' }).click();
  await open(page, 'JIMAddFriend');
  await expect(page.getByLabel('我的二维码').locator('*').last()).toHaveCSS('color', 'rgb(106, 217, 102)');
});

test('what was said is found, and the chat opens there', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMChatRecent');
  // The search looks through messages that have arrived, so it has to wait for them.
  await expect(rows(page).last()).toHaveText(/20康友群/);
  await press(page, '搜索');
  const search = page.getByRole('dialog');
  const find = (words: string) => search.getByPlaceholder('搜索').fill(words);
  // A locator is looked up afresh at each use, so this one follows every new search.
  const found = search.getByRole('button', { name: '相关聊天记录' });
  await find('茶');
  await expect(found).toHaveText([/康友群/, /安宁/]);
  // A sign that is special in patterns is searched for like any other.
  await find('[');
  await expect(found).toHaveCount(0);
  await find('报名');
  await press(page, found);
  await press(page, /茶课你们报名了吗/);
  await expect(search).toHaveCount(0);
  // Being visible would not do, since that also holds for a message scrolled out of sight.
  await expect(text(page, '茶课你们报名了吗？名额不多')).toBeInViewport();
  await press(page, '返回');
  await expect(rows(page)).toHaveCount(3);
});

test('whoever signs in to the chat is the member from then on', async ({ page, baseURL }) => {
  await signIn(page);
  // Kept from before signing out, to show below that the server no longer accepts it.
  const token = await page.evaluate('app.UsUtils.lgToken');
  const leave = async () => {
    await tab(page, '我的').click();
    await press(page, '设置');
    await press(page, '退出登录');
    await confirm(page);
    await expect(button(page, '登录')).toBeVisible();
  };
  await go(page, 'DemoHome');
  await leave();
  expect(await new TestClient(baseURL!, token as string).post('/sys/user/detail')).toMatchObject({ success: false });

  await fillIn(page, { 用户名: 'u2', 密码: 'abc124' });
  await press(page, '登录');
  await expect(text(page, '请检查用户名或者密码')).toBeVisible();
  await answer(page, '确定');
  // Only the password is typed again: the user name has to survive the failed attempt.
  await fillIn(page, { 密码: 'abc123' });
  const remember = page.getByRole('checkbox', { name: '记住密码' });
  await remember.click();
  await press(page, '登录');
  await tab(page, '我的').click();
  await expect(text(page, '李四')).toBeVisible();
  expect(await page.evaluate('app.OrgFunc.fmbphone()')).toBe('13800138002');

  await leave();
  // `exact` is needed because the label 记住密码 contains 密码 as well.
  await expect(page.getByLabel('密码', { exact: true })).toHaveValue('abc123');
  // The box was still ticked, so this click clears it. After the next sign-out the name stays and
  // the password is gone.
  await remember.click();
  await press(page, '登录');
  await leave();
  await expect(page.getByLabel('用户名')).toHaveValue('u2');
  await expect(page.getByLabel('密码', { exact: true })).toHaveValue('');
});
