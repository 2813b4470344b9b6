/*
 * Drives the article pages in a browser against a running server: following an author, marking,
 * reading as a guest, searching and sharing. A test prepares the server through `server` or a
 * TestClient, acts with the helpers of ./app, and checks what the page shows and in places what
 * the server has stored. `newest` supplies the article that several tests turn on; its number,
 * title and count of likes go into the expected labels and addresses, so these follow the sample
 * data.
 */
import { expect, type Page } from '@playwright/test';
import { Articles } from '#/pages/APP/ShouYe/dataset/TouTiao';
import { TestClient } from '#/server/core/testClient';
import {
  answer, button, confirm, enter, go, loseAnswers, open, press, pullUntil, server, signIn, tab, test, text,
} from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

const marks = '/pelv/APP/ShouYe/func/ShouYe.func';

/** The newest article of 李四, as the server shows it to a guest. */
async function newest(baseURL = '') {
  const rows = await new TestClient(baseURL).rows(Articles);
  // Takes the first row of this author, so it relies on the rows coming newest first. If he had
  // none, the `!` would let undefined through, and the destructuring in the tests would throw.
  return rows.find(({ fusername_OX }) => fusername_OX === '李四')!;
}

const read = (page: Page, FNUMBER: string) => open(page, 'TouTiao_WenZhangXiangQing', { push: { customData: { FNUMBER } } });

test('a member follows an author, and hears of him from then on', async ({ page, baseURL }) => {
  await new TestClient(baseURL!).register('15500000007');
  await signIn(page, '15500000007');
  await tab(page, '我的').click();
  await press(page, /关注$/);
  await expect(text(page, '暂无关注的人')).toBeVisible();
  await press(page, '关注更多');
  await expect(tab(page, '热门')).toHaveAttribute('aria-selected', 'true');
  // The former tab has slid away.
  await expect(text(page, '暂无关注的人')).toHaveCount(0);

  // All cards of that author change.
  const followed = button(page, '已关注');
  await press(page, button(page, '关注').first());
  // More than one, since a single tap must change the author's other cards as well. Polled,
  // because count() does not wait.
  await expect.poll(() => followed.count()).toBeGreaterThan(1);
  await tab(page, '关注').click();
  // This tab has cards of followed authors only.
  await expect(button(page, '关注')).toHaveCount(0);
  await expect(followed.first()).toBeVisible();

  await press(page, followed.first());
  // The question is answered both ways: 取消 must leave the author followed, and confirming takes
  // him out of the tab.
  await answer(page, '取消');
  await expect(followed.first()).toBeVisible();
  await press(page, followed.first());
  await confirm(page);
  await expect(text(page, '暂无关注的人')).toBeVisible();
  await tab(page, '睡眠').click();
  await expect(button(page, '关注').first()).toBeVisible();
  await press(page, '返回');
  await expect(tab(page, '我的')).toBeVisible();
});

test('marks show at once, are counted once, and go back when they are refused', async ({ page, baseURL }) => {
  // A new member has marked nothing yet, so the button begins as 点赞.
  await new TestClient(baseURL!).register('15500000008');
  await signIn(page, '15500000008');
  const { FNUMBER, wzsum_LB: likes } = await newest(baseURL);
  await read(page, FNUMBER);
  // With its answer lost, the page cannot know whether the mark was stored. The server must still
  // end at likes + 1, not at likes + 2.
  await loseAnswers(page, /ShouYe.func\?ftype=4/);
  // Listening starts before the press; a quick response would otherwise pass unheard, and the wait
  // below would never end.
  const heard = page.waitForResponse(/ShouYe.func\?ftype=4/);
  // Two taps at once are one.
  await press(page, `点赞 ${likes}`, 2);
  await expect(button(page, `取消点赞 ${likes + 1}`)).toBeVisible();
  await heard;
  expect((await newest(baseURL)).wzsum_LB).toBe(likes + 1);

  // The refusal is held back for 300 ms, so that the change which shows at once can be seen before
  // it is undone. With 12 likes the button goes from 取消点赞 13 to 点赞 12, and back to 取消点赞 13.
  await server(page, 'reply', { path: marks, body: { success: false, status: 400, msg: '文章已被删除' }, delay: 300 });
  await press(page, `取消点赞 ${likes + 1}`);
  await expect(button(page, `点赞 ${likes}`)).toBeVisible();
  await expect(text(page, '文章已被删除')).toBeVisible();
  await expect(button(page, `取消点赞 ${likes + 1}`)).toBeVisible();
});

test('a guest reads, and signs in for the rest', async ({ page, baseURL }) => {
  const { FNUMBER, Ftitle } = await newest(baseURL);
  // Articles of members are plain text: tags in them are shown.
  await server(page, 'row', { table: 'article', key: { number: FNUMBER }, values: { text: '第一行 <b>粗</b>\n第二行' } });
  await open(page, 'JianKangZiXun');
  await press(page, text(page, Ftitle));
  await expect(text(page, '第一行 <b>粗</b> 第二行')).toBeVisible();
  await expect(text(page, '未关注')).toBeVisible();
  await press(page, '返回');
  await expect(button(page, '关注').first()).toBeVisible();
  await expect(button(page, '分享')).toHaveCount(0);

  // The guest's tap must survive the sign-in: the author is followed afterwards without a second
  // tap.
  await press(page, button(page, '关注').first());
  await enter(page);
  await expect(button(page, '分享').first()).toBeVisible();
  await expect(button(page, '已关注').first()).toBeVisible();
});

test('an article is found and shared, once it has arrived', async ({ page, context, baseURL }) => {
  // Reading the clipboard further down needs this permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page);
  const { FNUMBER, Ftitle } = await newest(baseURL);
  await open(page, 'JianKangZiXun');
  await press(page, '搜索');
  // A blank in front and the first character left out: the search must ignore the one and find
  // titles by a part.
  await page.getByPlaceholder('请输入', { exact: true }).fill(` ${Ftitle.slice(1)}`);
  await press(page, '搜索');
  await expect(text(page, '—已到最底—')).toBeVisible();
  await press(page, text(page, Ftitle));

  // The query is held back for 1.5 s, so that the choices for sharing open before it is answered
  // and the disabled button can be seen.
  await server(page, 'reply', { path: '/data/query', match: 'CRe4160V', delay: 1500 });
  await press(page, '分享');
  await expect(button(page, '复制链接')).toBeDisabled();
  await press(page, '复制链接');
  const link = await page.evaluate(() => navigator.clipboard.readText());
  expect(link).toBe(`${baseURL}/render/1000001/pelv/H5/H5ZiXunXiangQing/index.html?id=${FNUMBER}&pn=pelv/1000001`);

  await press(page, '微信好友');
  await expect(page.getByRole('dialog', { name: '分享到微信' })).toContainText(Ftitle);
  // From this choice on the app takes WeChat as not installed, so the second try ends in a notice
  // instead of the dialog.
  await page.getByRole('dialog').getByRole('button', { name: '未安装微信' }).click();
  await press(page, '分享');
  await press(page, '微信好友');
  await expect(text(page, '未安装微信客户端，无法分享！')).toBeVisible();
  await press(page, '分享');
  await press(page, '私信好友');
  await press(page, /李四/);
  await press(page, '发送');
  await expect(text(page, '详情')).toBeVisible();
  // What was sent privately must stand in the chat with 李四, and open the same article there.
  await go(page, 'JIMChat', { chatId: 'u2', chatName: '李四', isMyFriend: true });
  await press(page, new RegExp(Ftitle));
  await expect(page.locator('iframe')).toHaveAttribute('src', new RegExp(`id=${FNUMBER}`));
});

test('categories that could not be had come when the list is pulled down', async ({ page }) => {
  // This failure is used up by the first load: articles come without their categories, and a later
  // pull gets both.
  await server(page, 'reply', { path: '/data/query', match: 'xdF9C976', status: 500 });
  await open(page, 'JianKangZiXun');
  await expect(button(page, '关注').first()).toBeVisible();
  await expect(tab(page, '睡眠')).toHaveCount(0);
  await pullUntil(page, () => expect(tab(page, '睡眠')).toBeVisible({ timeout: 1000 }));
});
