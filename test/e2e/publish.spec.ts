/*
 * Writes one article from the empty form to the stored row, while uploads are slow and the answer
 * to the save gets lost. The form is first sent incomplete, to see its complaints about title and
 * category, and then filled step by step. At the end a separate client reads the row back from the
 * server.
 */
import { expect } from '@playwright/test';
import { Articles } from '#/pages/APP/ShouYe/dataset/TouTiao';
import { TestClient } from '#/server/core/testClient';
import { choosePictures, confirm, fillIn, loseAnswers, open, press, server, signIn, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

test('an article is written once, with all its pictures, on a network that fails', async ({ page, context, baseURL }) => {
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 31.23, longitude: 121.47 });
  await signIn(page);
  await open(page, 'JianKangZiXun');
  await press(page, '发布文章');
  await press(page, '发布');
  await expect(text(page, /标题.*不能为空/)).toBeVisible();
  // Only the placeholder says what the field is for.
  await expect(page.getByLabel('标题')).toHaveAttribute('placeholder', '标题不能为空');
  const title = '一碗小米粥';
  await fillIn(page, { 标题: title, 内容: '第一行\n<b>第二行</b>' });
  await press(page, '发布');
  await expect(text(page, /分类.*不能为空/)).toBeVisible();

  await page.getByRole('button', { name: '查找' }).click();
  await text(page, '睡眠').last().click();
  await expect(text(page, '上海市')).toBeVisible();
  await page.getByRole('checkbox', { name: '显示位置' }).click();

  const add = async (...names: string[]) => {
    await page.getByRole('button', { name: /^添加图片/ }).click();
    await choosePictures(page, text(page, '打开图库').click(), ...names);
  };
  // Four pictures exceed the limit of three, and none of them is kept: the stored row has just the
  // two that are added afterwards.
  await add('SP1101-1', 'SP1101-2', 'SP1102-1', 'SP1102-2');
  await expect(text(page, '最多上传3张图片')).toBeVisible();
  await server(page, 'reply', { path: '/file/upload', delay: 1500, times: 2 });
  await add('SP1101-1', 'SP1101-2');

  // The answer is lost; then an impatient thumb.
  await loseAnswers(page, /data\/save/);
  await press(page, '发布');
  await expect(text(page, /网络/)).toBeVisible();
  await press(page, '发布', 2);
  await expect(text(page, '发布成功')).toBeVisible();
  await confirm(page);
  await expect(text(page, title)).toBeVisible();

  // Searching by title and expecting a list of exactly one row shows that neither the repeated
  // attempt nor the double tap wrote a second article.
  const rows = await new TestClient(baseURL!).rows(Articles, [['Ftitle', 'eq', title]]);
  // One picture has five parts between semicolons, the fourth of them empty, as in "a;12;b;;webp".
  // A bar separates two pictures.
  const picture = String.raw`[^;|]+;\d+;[^;|]+;;webp`;
  expect(rows).toEqual([expect.objectContaining({
    FcontentHtml: '第一行\n<b>第二行</b>', Ftype: '睡眠', Flocation: '上海市', fusername_OX: '张三',
    Fimg: expect.stringMatching(new RegExp(`^${picture}\\|${picture}$`)),
  })]);
});
