/*
 * Drives the app through the life of a group chat, from renaming it to ending it, and through
 * passing on articles, pictures and places. The server is reset before each test, so fixed numbers
 * such as the 20 unread messages of 康友群 hold. Where somebody else must notice a change, a second
 * page is signed in beside `page`, or a client without a screen listens as 李四. Such a listener
 * stands ready before the step that it watches and is closed at the end.
 */
import { expect, type Browser, type Page } from '@playwright/test';
import { TestClient } from '#/server/core/testClient';
import { enter } from '#/server/modules/chat/device.fixture';
import { button, choosePictures, enter as enterApp, go, loseAnswers, open, press, server, signIn, tab, test, text } from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

test.use({ permissions: ['geolocation'], geolocation: { latitude: 26.0862, longitude: 119.2985 } });

test.beforeEach(({ page }) => server(page, 'reset'));

/**
 * The id is a string here, as the screens take it, while a delivered message carries `groupId` as
 * the number 7.
 */
const group = { chatId: '7', chatName: '康友群', chatType: 1 };

/**
 * A page made by the browser itself has its own context, so this sign-in leaves the member in
 * `page` untouched. The caller has to close it.
 */
async function phoneOf(browser: Browser, baseURL: string, number: string) {
  const page = await browser.newPage({ baseURL });
  await signIn(page, number);
  return page;
}

/** Opens the chats, and waits for the messages that came while 张三 was away. */
async function openTalks(page: Page) {
  await signIn(page);
  await go(page, 'JIMChatRecent');
  // The number before the name counts unread messages. Going on before it reaches 20 would let
  // late arrivals mix with what a test does next.
  await expect(button(page, /20\s*康友群/)).toBeVisible();
}

test('the owner renames a group, takes somebody out and lets another one in: the others see it', async ({ page, browser, baseURL }) => {
  const other = await phoneOf(browser, baseURL!, '13800138002');
  await go(other, 'JIMChatSetting', group);
  // 王五 has to be seen here first, or his absence further down would prove nothing.
  await expect(button(other, '王五')).toBeVisible();
  await openTalks(page);
  await press(page, /康友群/);
  await press(page, '聊天信息');
  await press(page, /^群聊名称/);
  await expect(button(page, '确定')).toBeDisabled();
  await page.getByPlaceholder('请输入群聊名称').fill(' 早茶群 ');
  await press(page, '确定', 2);
  await expect(button(page, '群聊名称 早茶群')).toBeVisible();

  await press(page, '移出成员');
  // 李四 and 王五 are both in the group, so two boxes leave none for 张三, the owner.
  await expect(page.getByRole('checkbox')).toHaveCount(2);
  await press(page, page.getByRole('checkbox', { name: '王五' }));
  await press(page, '完成(1)', 2);
  // Waits until the settings are back. Among the checkboxes 王五 is no button, so the next check
  // could pass too early.
  await expect(button(page, '添加成员')).toBeVisible();
  await expect(button(page, '王五')).toHaveCount(0);

  // Nothing was pressed on the other phone since it opened the settings, so the new name and the
  // shorter list must reach it by themselves.
  await expect(text(other, '早茶群')).toBeVisible();
  await expect(button(other, '张三')).toBeVisible();
  await expect(button(other, '王五')).toHaveCount(0);
  await expect(button(other, /移出成员|解散群聊/)).toHaveCount(0);

  await press(page, '添加成员');
  await press(page, page.getByRole('checkbox', { name: '安宁' }));
  await press(page, '完成(1)');
  for (const phone of [page, other]) await expect(button(phone, '安宁')).toBeVisible();
  await other.close();
});

test('whoever leaves a group is out of it, though the answer gets lost', async ({ page }) => {
  await signIn(page, '13800138002');
  await go(page, 'JIMChatSetting', group);
  // Has to be in place before the press that sends the request. The member must then still be told
  // that he is out.
  await loseAnswers(page, /im\/group\/quit/, 2);
  await press(page, '退出群聊');
  await press(page, '确定', 2);
  await expect(text(page, '退出成功')).toBeVisible();
  await expect(tab(page, '我的')).toBeVisible();
  // Going back must not lead to the settings of a group that he is no longer in.
  await page.goBack();
  await expect(text(page, '聊天信息')).toHaveCount(0);
  await open(page, 'JIMGroupList');
  await expect(text(page, '还没有群聊')).toBeVisible();
});

test('a group ends while others look at it, and its owner at something else', async ({ page, browser, baseURL }) => {
  const other = await phoneOf(browser, baseURL!, '13800138002');
  await go(other, 'JIMGroupList');
  await press(other, '康友群');
  await press(other, '聊天信息');
  await expect(button(other, '退出群聊')).toBeVisible();

  await signIn(page);
  await go(page, 'JIMChatSetting', group);
  // Holds the answer back for a second, which leaves time to go to another screen before it comes.
  await server(page, 'reply', { path: '/im/group/dissolve', delay: 1000 });
  await press(page, '解散群聊');
  await press(page, '确定');
  await page.goBack();
  await expect(text(page, '聊天信息')).toHaveCount(0);
  await go(page, 'WoDeDiZhi');
  // The late answer is announced over the address screen, and must not take the owner away from
  // it.
  await expect(text(page, '解散成功')).toBeVisible();
  await expect(text(page, '我的地址')).toBeVisible();
  await go(page, 'JIMChatRecent');
  // The number of unread messages has not grown: the member has ended the group himself.
  await expect(button(page, /^20 康友群 .*你解散了群聊$/)).toBeVisible();

  await expect(button(other, /退出群聊|添加成员/)).toHaveCount(0);
  // Two steps back, since this phone came from the group list through the chat to the settings.
  await press(other, '返回');
  await press(other, '返回');
  await expect(text(other, '还没有群聊')).toBeVisible();
  await other.close();
});

test('whoever signs in to pass something on finds his chats', async ({ page }) => {
  await open(page);
  await go(page, 'JIMForwardUserSelect', { message: { msgType: 0, content: '早' } });
  await press(page, '登录');
  // This is the app's `enter`, renamed on import because the device fixture exports one too.
  // Nobody was signed in until now, so the chats have to load after the choosing screen was asked
  // for.
  await enterApp(page);
  await expect(button(page, '康友群')).toBeVisible();
});

test('a chat stays above the others without its history', async ({ page }) => {
  await openTalks(page);
  await press(page, /康友群/);
  await press(page, '聊天信息');
  // Pinned before the history is cleared, so that the last check shows whether clearing took the
  // pin away as well.
  await page.getByRole('switch', { name: '置顶聊天' }).click();
  await press(page, '清空聊天记录');
  // The button that confirms has the same label as the row that was just pressed, and comes after
  // it in the page.
  await press(page, button(page, '清空聊天记录').last());
  await expect(text(page, '删除成功')).toBeVisible();
  await press(page, '返回');
  await expect(text(page, '看到了回个话，要不要一起拼团')).toHaveCount(0);
  await press(page, '聊天信息');
  await expect(page.getByRole('switch', { name: '置顶聊天' })).toBeChecked();
});

test('an article goes to a friend and a group, each with the note', async ({ page, baseURL }) => {
  await openTalks(page);
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  const content = { title: '春天喝什么', description: '五种泡法', webpageUrl: 'https://example.com/tea' };
  await go(page, 'JIMForwardUserSelect', { message: { msgType: 14, content } });
  await press(page, '多选');
  for (const name of ['李四', '康友群']) await press(page, page.getByRole('checkbox', { name }));
  await press(page, '完成(2)');
  await page.getByPlaceholder('给好友留言').fill('看看这个');
  // Phones store messages more slowly. The app says that they are sent only when all of them are stored.
  await page.evaluate(() => {
    const { saveMessage } = app.JIMStore;
    app.JIMStore.saveMessage = async (...given: unknown[]) => {
      await new Promise((pass) => setTimeout(pass, 100));
      return saveMessage(...given);
    };
  });
  await press(page, '发送', 2);
  await expect(text(page, '已发送')).toBeVisible();
  // Two chats with an article and a note each make 4. This is read once and not retried, so it
  // fails if 已发送 appears before the last message is stored.
  expect(await page.evaluate('app.JIMStore.fetchAll({ outgoing: true })')).toHaveLength(4);
  await expect(text(page, '选择一个聊天')).toHaveCount(0);

  const sent = JSON.stringify(content);
  const heard = [];
  for (let count = 0; count < 4; count++) heard.push((await friend.next(11)).data);
  // Type 2 is the chat with 李四 and type 1 the group. In each chat the article comes before its
  // note, and the article's content travels as a JSON string. `to` is turned into a string so that
  // a numeric id compares equal.
  expect(heard.map(({ chatType, to, msgType, content }) => [chatType, String(to), msgType, content])).toEqual([
    [2, 'u2', 14, sent], [2, 'u2', 0, '看看这个'], [1, '7', 14, sent], [1, '7', 0, '看看这个'],
  ]);
  // A fifth message would mean that something went out twice.
  expect((await friend.settle()).filter(({ command }) => command === 11)).toEqual([]);
  friend.close();
});

test('what was passed on to lately is at hand, unless the group has ended', async ({ page, baseURL }) => {
  const { data } = await (await new TestClient(baseURL!).signIn('13800138000')).post('/im/group/create', { name: '早茶群', members: ['u2'] });
  await openTalks(page);
  const choose = () => go(page, 'JIMForwardUserSelect', { message: { msgType: 0, content: '早' } });
  await choose();
  await press(page, '多选');
  for (const name of ['早茶群', '康友群']) await press(page, page.getByRole('checkbox', { name }));
  await press(page, '完成(2)');
  await press(page, '发送');
  await choose();
  await press(page, '多选');
  // A chat that was used lately takes one tap, even while several can be chosen.
  await press(page, button(page, '早茶群'));
  await expect(text(page, '发送给:')).toBeVisible();
  await press(page, '取消');
  // Ended by a separate client while the choosing screen stays open, so the entry has to vanish
  // without a reload.
  await (await new TestClient(baseURL!).signIn('13800138000')).post('/im/group/dissolve', { groupId: data.id });
  await expect(text(page, '早茶群')).toHaveCount(0);
  // Once among the chats used lately and once in the list of all chats.
  await expect(text(page, '康友群')).toHaveCount(2);
});

test('a picture goes on with a file of its own', async ({ page, baseURL }) => {
  await openTalks(page);
  const friend = await enter(await new TestClient(baseURL!).signIn('13800138002'));
  await press(page, /李四/);
  await press(page, '更多');
  // The press is handed over unawaited, so the helper gets control while the tap is still under
  // way and can wait for the file picker.
  await choosePictures(page, press(page, '图片'), 'SP1101-1');
  const { data: first } = await friend.next(11);
  // Holding the button down for 800 ms makes this a long press, which opens the menu instead of
  // the picture.
  await button(page, '图片').first().click({ delay: 800 });
  await press(page, page.getByRole('menuitem', { name: '转发' }));
  await press(page, '康友群');
  await press(page, '发送', 2);
  const { data: copy } = await friend.next(11);
  const { fileSize, url } = first.extras;
  // 李四 is in the group, so his client hears the copy too. The same size with another address shows
  // the same picture stored as a second file.
  expect(copy).toMatchObject({ msgType: 1, groupId: 7, extras: { fromName: '张三', toName: '康友群', fileSize } });
  expect(copy.extras.url).not.toBe(url);
  friend.close();
});

test('a place that was searched for is sent, opened and passed on', async ({ page }) => {
  await openTalks(page);
  await press(page, /李四/);
  await press(page, '更多');
  await press(page, '位置');
  await expect(button(page, /^东街口/)).toBeVisible();
  await press(page, '搜索地点');
  // Leaving the search without a choice has to bring the places nearby back.
  await press(page, '取消');
  await expect(button(page, /^东街口/)).toBeVisible();
  await press(page, '搜索地点');
  await page.getByPlaceholder('搜索').fill('公园');
  await press(page, /^闽江公园/);
  await press(page, '发送', 2);
  await press(page, /^闽江公园/);
  await expect(text(page, '福建省福州市台江区江滨中大道')).toBeVisible();

  await press(page, '更多');
  await press(page, '转发给朋友');
  await press(page, '康友群');
  await press(page, '发送');
  await press(page, '更多');
  // The group was used lately, so it is offered here.
  await expect(button(page, '康友群')).toBeVisible();
  await press(page, '取消');
  await go(page, 'JIMGroupChat', group);
  // One entry and no 重新发送 mean that the place arrived once and that sending did not fail.
  await expect(button(page, /^闽江公园/)).toHaveCount(1);
  await expect(button(page, '重新发送')).toHaveCount(0);
});
