/*
 * Writes and likes comments under posts and articles while requests fail, get lost or are refused.
 * Each test looks at two sides: the page, which has to keep the words, picture and likes of the
 * member, and the server, asked through a TestClient that does not pass through the browser.
 * Routes set on the page therefore disturb only what the page sends. openComments yields the
 * number of the post, which the later queries for its comments need.
 */
import { expect, type Page } from '@playwright/test';
import { ListedPosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_LieBiao';
import { PostComments } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_PingLun';
import { ListedComments } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_PingLun';
import { ArticleFeed } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_TuiJian';
import { TestClient } from '#/server/core/testClient';
import { button, choosePictures, confirm, go, open, press, server, signIn, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/**
 * Comments carry the number of their post in Fid. A new client that has not signed in asks each
 * time, so the result is what the server holds at that moment.
 */
const commentsOf = (baseURL: string | undefined, Fid: string) => new TestClient(baseURL!).rows(PostComments, [['Fid', 'eq', Fid]]);

/** The comments of a post: of one that has some, or of one without. */
async function openComments(page: Page, baseURL: string | undefined, title: string) {
  // The title has to exist, since taking the number from an empty result would throw.
  const [{ FNUMBER }] = await new TestClient(baseURL!).rows(ListedPosts, [['Ftitle', 'eq', title]]);
  await go(page, 'JianKangShengHuo_PingLun', { push: { customData: { FNUMBER } } });
  await expect(button(page, '发送')).toBeVisible();
  return FNUMBER as string;
}

const input = (page: Page) => page.getByRole('textbox', { name: '评论' }).filter({ visible: true });

async function say(page: Page, words: string) {
  await input(page).fill(words);
  await press(page, '发送');
}

async function addPicture(page: Page) {
  await press(page, '添加图片');
  // The click is handed over without being awaited, so that it is already under way while the
  // helper deals with the file.
  await choosePictures(page, text(page, '打开图库').click(), 'SP1101-1');
  await press(page, '确定');
  // Nobody can type before the picture has been cut.
  await expect(button(page, '删除')).toBeVisible();
}

test('a comment with a picture is written on a network that fails twice', async ({ page, baseURL }) => {
  await signIn(page);
  const post = await openComments(page, baseURL, '蜂蜜这样舀不滴');
  // Only the first upload fails. The comment is still stored with its picture in the end, so the
  // upload must be tried again.
  await page.route(/upload/, (route) => route.abort(), { times: 1 });
  await addPicture(page);
  await expect(text(page, '失败')).toBeVisible();

  // The first request does not arrive, the answer to the second is lost.
  let tries = 0;
  await page.route(/data\/save/, async (route) => {
    // Request 1 is dropped, request 2 is saved but its answer is dropped, and request 3 passes
    // because the route ends after two uses. The server thus gets the same comment twice and must
    // keep one.
    if (++tries === 2) await route.fetch();
    await route.abort();
  }, { times: 2 });
  await say(page, '明天就试试');
  await expect(text(page, '明天就试试')).toBeVisible();
  await expect(input(page)).toHaveValue('');
  await expect(text(page, '1条评论')).toBeVisible();
  await expect(page.getByRole('img', { name: '评论图片' })).toBeVisible();
  expect(tries).toBe(2);
  const comments = await commentsOf(baseURL, post);
  expect(comments).toMatchObject([{ Fcontent: '明天就试试', Fimg: expect.stringMatching(/image\/jpeg/), SYS_FOPERATORNAME: '张三' }]);
});

test('what cannot be sent comes back, and is the same comment when it is sent again', async ({ page, baseURL }) => {
  await signIn(page);
  const post = await openComments(page, baseURL, '蜂蜜这样舀不滴');
  await addPicture(page);
  // The server has it, but nobody hears of it.
  await page.route(/data\/save/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await say(page, '倒着放');
  // Typed while the first comment is still being sent. When that fails, its words go in front of
  // the new ones, and 倒着放 and 也行 become 倒着放也行.
  await input(page).fill('也行');
  await expect(input(page)).toHaveValue('倒着放也行', { timeout: 15_000 });
  await expect(text(page, '倒着放')).toBeHidden();
  // The picture returns along with the words, and can be removed again.
  await expect(button(page, '删除')).toBeVisible();

  await page.unroute(/data\/save/);
  await press(page, '发送');
  await expect(text(page, '1条评论')).toBeVisible();
  // The server had already stored 倒着放. Sending the longer text has to change that comment, so
  // there is one row with the new words and no second.
  const [comment, ...others] = await commentsOf(baseURL, post);
  expect(comment).toMatchObject({ Fcontent: '倒着放也行', Fimg: expect.stringMatching(/image/) });
  expect(others).toEqual([]);

  // The same words again are a second comment.
  await say(page, '倒着放也行');
  await expect(text(page, '2条评论')).toBeVisible();
});

test('what is saved stays in sight until the list holds it, and the next comment need not wait', async ({ page, baseURL }) => {
  await signIn(page);
  const post = await openComments(page, baseURL, '蜂蜜这样舀不滴');
  await expect(text(page, '还没有评论，来说第一句吧')).toBeVisible();
  // Only loading the list is blocked. Saving uses another address and goes on working.
  await page.route(/data\/query/, (route) => route.abort());
  for (const [index, words] of ['先收藏', '再试试'].entries()) {
    await say(page, words);
    // The loop counts from 0, so after the first comment one row is expected, and after the second
    // two.
    await expect.poll(async () => (await commentsOf(baseURL, post)).length).toBe(index + 1);
    await expect(text(page, '没有加载出来，请再试一次')).toBeVisible();
    await expect(text(page, words)).toBeVisible();
    await expect(input(page)).toHaveValue('');
  }
  await expect(text(page, '先收藏')).toBeVisible();

  await page.unroute(/data\/query/);
  await press(page, '刷新');
  await expect(text(page, '2条评论')).toBeVisible();
  // Once the list has loaded, the copy kept on the page has to give way to the saved row, or the
  // words would appear twice.
  for (const words of ['先收藏', '再试试']) await expect(text(page, words)).toHaveCount(1);
});

test('a comment that is too long is refused in words, and never cut', async ({ page, baseURL }) => {
  await signIn(page);
  const post = await openComments(page, baseURL, '蜂蜜这样舀不滴');
  // The border for 蜜 lies between 1000, which is accepted below, and 1001. Latin letters are
  // refused at 2001.
  for (const words of ['蜜'.repeat(1001), 'x'.repeat(2001), '蜜'.repeat(5000)]) {
    await say(page, words);
    await expect(page.getByRole('alert')).toContainText('内容');
    // The whole text stays in the box, so the member can shorten it.
    await expect(input(page)).toHaveValue(words);
  }
  expect(await commentsOf(baseURL, post)).toEqual([]);
  await say(page, '蜜'.repeat(1000));
  await expect(text(page, '1条评论')).toBeVisible();
  expect((await commentsOf(baseURL, post))[0].Fcontent).toHaveLength(1000);
});

test('likes count at once, and go back when they are refused', async ({ page, baseURL }) => {
  await open(page);
  await openComments(page, baseURL, '十分钟的周末早餐');
  await expect(text(page, '25条评论')).toBeVisible();
  // The pattern also fits 取消点赞, so the same locator finds the button before and after it is
  // pressed.
  const likes = page.getByRole('button', { name: /点赞/ }).filter({ visible: true }).first();
  await press(page, likes);
  // A guest who presses like is led to the login.
  await expect(button(page, '密码登录')).toBeVisible();

  await signIn(page);
  const post = await openComments(page, baseURL, '十分钟的周末早餐');
  await expect(likes).toHaveAccessibleName('点赞 1');
  // The prepared refusal serves one request. The first press goes back to 1, and the next one
  // reaches 2.
  await server(page, 'reply', { path: '/pelv/APP/ShouYe/func/ShouYe.func', match: '评论_健康生活', body: { success: false, msg: '太快了' } });
  await press(page, likes);
  await expect(text(page, '太快了')).toBeVisible();
  await expect(likes).toHaveAccessibleName('点赞 1');
  await press(page, likes);
  await expect(likes).toHaveAccessibleName('取消点赞 2');
  // The like has been saved by itself, and is not saved again with the next comment.
  await say(page, '学会了');
  await expect(text(page, '26条评论')).toBeVisible();
  await expect(button(page, '取消点赞 2')).toHaveCount(1);

  // A comment that has been taken down meanwhile disappears here, too.
  const guest = new TestClient(baseURL!);
  // Takes the third comment, which belongs to the third button, nth(2), pressed below. The page
  // still shows it after it is deleted on the server.
  const [, , gone] = await guest.rows(PostComments, [['Fid', 'eq', post]]);
  await guest.put('comment', gone.FNUMBER, { deleted: true });
  await press(page, button(page, /点赞/).nth(2));
  await expect(text(page, '内容不存在或已被删除')).toBeVisible();
  // The new comment had raised 25 to 26, and the one that was taken down brings it back to 25.
  await expect(text(page, '25条评论')).toBeVisible();
});

test('members say what they think of an article', async ({ page, baseURL }) => {
  const guest = new TestClient(baseURL!);
  await signIn(page);
  const [{ FNUMBER, SYS_FOPERATOR }] = await guest.rows(ArticleFeed);
  const before = await guest.rows(ListedComments, [['Fid', 'eq', FNUMBER]]);
  await go(page, 'JianKangZiXun_PingLun', { push: { customData: { FNUMBER, SYS_FOPERATOR } } });
  await press(page, '发送');
  await expect(text(page, '评论不能为空')).toBeVisible();

  // The tags have to appear as typed, both on the page and in the stored row, and not turn into
  // bold text.
  await input(page).fill('<b>真好</b>');
  await press(page, '发送', 2);
  await expect(page.getByRole('alertdialog')).toContainText('评论成功');
  await expect(text(page, '<b>真好</b>')).toBeVisible();
  await confirm(page);
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(input(page)).toBeHidden();
  const comments = await guest.rows(ListedComments, [['Fid', 'eq', FNUMBER]]);
  // Two presses on 发送 may add only one comment to those that were there before.
  expect(comments).toHaveLength(before.length + 1);
  // The new comment comes first in the list. Fauthor is the author of the article, as handed to
  // the page when it was opened, not the one who comments.
  expect(comments[0]).toMatchObject({ Fcontent: '<b>真好</b>', Fauthor: SYS_FOPERATOR });
});
