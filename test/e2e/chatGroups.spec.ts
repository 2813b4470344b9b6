import { expect, type Browser, type Page } from '@playwright/test';
import { TestClient } from '#/server/core/testClient';
import { enter } from '#/server/modules/chat/device.fixture';
import { button, go, loseAnswers, open, press, scrollTo, server, signIn, tab, test, text } from './app';

test.use({ permissions: ['geolocation'], geolocation: { latitude: 26.0862, longitude: 119.2985 } });

test.beforeEach(({ page }) => server(page, 'reset'));

const group = { chatId: '7', chatName: '康友群' };

async function phoneOf(browser: Browser, baseURL: string, number: string) {
  const page = await browser.newPage({ baseURL });
  await signIn(page, number);
  return page;
}

/** Opens what can be said about the group, from its chat. */
async function openSettings(page: Page) {
  await go(page, 'JIMGroupChat', group);
  await press(page, '聊天信息');
}

test('the owner renames a group, takes somebody out and brings him back: the others see it', async ({ page, browser, baseURL }) => {
  await signIn(page);
  await openSettings(page);
  await press(page, /^群聊名称/);
  await expect(button(page, '确定')).toBeDisabled();
  await page.getByPlaceholder('请输入群聊名称').fill(' 早茶群 ');
  await press(page, '确定', 2);
  await expect(button(page, '群聊名称 早茶群')).toBeVisible();

  await press(page, '移出成员');
  await expect(page.getByRole('checkbox')).toHaveCount(2);
  await page.getByRole('checkbox', { name: '王五' }).click();
  await press(page, '完成(1)', 2);
  await expect(button(page, '添加成员')).toBeVisible();
  await expect(button(page, '王五')).toHaveCount(0);

  const other = await phoneOf(browser, baseURL!, '13800138002');
  await openSettings(other);
  await expect(text(other, '早茶群')).toBeVisible();
  await expect(button(other, '张三')).toBeVisible();
  await expect(button(other, '王五')).toHaveCount(0);
  await expect(button(other, /移出成员|解散群聊/)).toHaveCount(0);

  await press(page, '添加成员');
  await scrollTo(page, '王五');
  await page.getByRole('checkbox', { name: '王五' }).click();
  await press(page, '完成(1)');
  for (const phone of [page, other]) await expect(button(phone, '王五')).toBeVisible();
  await other.close();
});

test('whoever leaves a group is out of it, though the answer gets lost', async ({ page }) => {
  await signIn(page, '13800138002');
  await openSettings(page);
  await loseAnswers(page, /im\/group\/quit/, 2);
  await press(page, '退出群聊');
  await press(page, '确定', 2);
  await expect(text(page, '退出成功')).toBeVisible();
  await expect(tab(page, '我的')).toBeVisible();
  await page.goBack();
  await expect(text(page, '聊天信息')).toHaveCount(0);
  await open(page, 'JIMGroupList');
  await expect(text(page, '暂无相关数据！~')).toBeVisible();
});

test('a chat stays above the others without its history', async ({ page }) => {
  await signIn(page);
  await openSettings(page);
  await page.getByRole('switch', { name: '置顶聊天' }).click();
  await press(page, '清空聊天记录');
  await press(page, button(page, '清空聊天记录').last());
  await expect(text(page, '删除成功')).toBeVisible();
  await press(page, '返回');
  await expect(text(page, '看到了回个话，要不要一起拼团')).toHaveCount(0);
  await press(page, '聊天信息');
  await expect(page.getByRole('switch', { name: '置顶聊天' })).toBeChecked();
});

test('an article goes to a friend and a group, each with the note', async ({ page, baseURL }) => {
  await signIn(page);
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  const content = { title: '春天喝什么', description: '五种泡法', webpageUrl: 'https://example.com/tea' };
  await go(page, 'JIMForwardUserSelect', { message: { msgType: 14, content } });
  await press(page, '多选');
  for (const name of ['李四', '康友群']) await page.getByRole('checkbox', { name }).click();
  await press(page, '完成(2)');
  await page.getByPlaceholder('给好友留言').fill('看看这个');
  await press(page, '发送', 2);
  await expect(text(page, '选择一个聊天')).toHaveCount(0);

  const sent = JSON.stringify(content);
  const heard = [];
  for (let count = 0; count < 4; count++) heard.push((await friend.next(11)).data);
  expect(heard.map(({ chatType, to, msgType, content }) => [chatType, String(to), msgType, content])).toEqual([
    [2, 'u2', 14, sent], [2, 'u2', 0, '看看这个'], [1, '7', 14, sent], [1, '7', 0, '看看这个'],
  ]);
  expect((await friend.settle()).filter(({ command }) => command === 11)).toEqual([]);
  friend.close();
});

test('a place that was searched for is sent, opened and passed on', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMChat', { chatId: 'u2', chatName: '李四', isMyFriend: true });
  await press(page, '更多');
  await press(page, '位置');
  await expect(button(page, /^东街口/)).toBeVisible();
  await press(page, '搜索地点');
  await page.getByPlaceholder('搜索').fill('公园');
  await press(page, /^闽江公园/);
  await press(page, '发送', 2);
  await press(page, /^闽江公园/);
  await expect(text(page, '福建省福州市台江区江滨中大道')).toBeVisible();

  await press(page, '更多');
  await press(page, '转发给朋友');
  await press(page, '王五');
  await press(page, '发送');
  await press(page, '更多');
  // From now on he is at hand.
  await expect(button(page, '王五')).toBeVisible();
  await press(page, '取消');
  await go(page, 'JIMChat', { chatId: 'u3', chatName: '王五', isMyFriend: true });
  await expect(button(page, /^闽江公园/)).toHaveCount(1);
});
