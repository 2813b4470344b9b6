/*
 * Drives the chat pages for friends, groups and scanned codes in a browser, with the server's data
 * set back before each test. Where two members take part, phoneOf signs the second one in on a
 * page of his own, and the steps change between the two pages, because what one does has to show
 * up at the other. Lost or delayed answers are arranged before the press that meets them. Results
 * are read from what the pages show, not from the server's tables.
 */
import { expect, type Browser, type Page } from '@playwright/test';
import { answer, button, confirm, go, loseAnswers, open, press, server, signIn, tab, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/** Somebody else, with a phone of his own. */
async function phoneOf(browser: Browser, baseURL: string, number: string) {
  // browser.newPage makes a context of its own, so this sign-in shares no cookies or storage with
  // the page of the test. Whoever calls this closes the page.
  const page = await browser.newPage({ baseURL });
  await signIn(page, number);
  return page;
}

const done = (page: Page, words: string) => expect(text(page, words)).toBeVisible();

test('one finds the other and asks, the other agrees, and both have a friend to talk to', async ({ page, browser, baseURL }) => {
  await signIn(page);
  const other = await phoneOf(browser, baseURL!, '13800138006');
  await open(other, 'JIMContact');
  await done(other, '还没有好友');

  await open(page, 'JIMContact');
  await press(page, /^新的朋友/);
  await press(page, '添加好友');
  await page.getByPlaceholder('请输入手机号/账号').fill('13800138999');
  await press(page, '搜索');
  await done(page, '搜索结果为空！');
  // The spaces around the number must not keep the search from finding 周琳.
  await page.getByPlaceholder('请输入手机号/账号').fill(' 13800138006 ');
  await press(page, '搜索');
  await press(page, /^周琳/);
  await press(page, '添加到通讯录', 2);
  await done(page, '发送成功');

  // The pattern allows no other count than 1, so the two presses on 添加到通讯录 must have made a single
  // application.
  await press(other, /^新的朋友 ?1$/);
  await press(other, /^张三.*我是张三/);
  await press(other, '同意', 2);
  await done(other, '已添加');
  await press(other, '返回');
  await done(other, '张三');
  await expect(button(other, '新的朋友')).toBeVisible();

  // The phone of 张三, who has applied, has heard of it.
  await press(page, '返回');
  await done(page, '已添加');
  await press(page, '返回');
  await press(page, '搜索');
  const found = page.getByRole('dialog', { name: '搜索' }).getByRole('button', { name: /^发消息给/ });
  await page.getByPlaceholder('搜索').fill('8006');
  await expect(found).toHaveCount(1);
  await press(page, found);
  await expect(page.getByRole('heading', { name: '周琳' }).filter({ visible: true })).toBeVisible();
  await other.close();
});

test('whoever deletes a friend sees no more of him', async ({ page }) => {
  await signIn(page);
  await open(page, 'JIMContact');
  // The card of 白桦 is still open below when the one of 安宁 opens.
  await press(page, /^白桦/);
  await press(page, '发消息');
  await go(page, 'JIMUserInfo', { userId: 'f1', userName: '安宁' });
  await done(page, '安宁');
  await press(page, '发消息');
  await press(page, '聊天信息');
  await press(page, '安宁');
  await press(page, '删除好友');
  // Answering 取消 has to leave the friend in place, since the next press needs the same button
  // again.
  await answer(page, '取消');
  await press(page, '删除好友');
  await confirm(page);
  await done(page, '删除成功');
  await expect(text(page, '好友')).toBeVisible();
  await done(page, '白桦');
  await expect(text(page, '安宁')).toHaveCount(0);
  // A service contact is no friend, and cannot be deleted.
  await go(page, 'JIMUserInfo', { userId: 'u5', userName: '陈静' });
  await expect(button(page, '发消息')).toBeVisible();
  await expect(button(page, '删除好友')).toHaveCount(0);
});

test('two friends make one group, though the answer gets lost', async ({ page }) => {
  // Two such long names together exceed the limit for a group's name. A third member has no name.
  for (const [key, name] of Object.entries({ f1: '安宁'.repeat(30), f2: '白桦'.repeat(30), f3: null })) {
    await server(page, 'row', { table: 'member', key, values: { name } });
  }
  await signIn(page);
  await open(page, 'JIMChatContactSelect');
  for (const name of [/^安宁/, /^白桦/, '程诚']) await page.getByRole('checkbox', { name }).click();
  await press(page, '移除程诚');
  await loseAnswers(page, /im\/group\/create/, 2);
  await press(page, '完成(2)', 2);
  // Each name is 60 characters long here, and the group's name may hold fewer of them, so the
  // pattern accepts any number of repeats.
  const group = /^(安宁)+、(白桦)+等群聊/;
  await expect(page.getByText(group).filter({ visible: true }).first()).toBeVisible();
  await press(page, '返回');
  await expect(tab(page, '我的')).toBeVisible();
  await open(page, 'JIMGroupList');
  await done(page, '康友群');
  // The request was repeated after its answers were lost. Exactly one entry shows that the repeats
  // did not make further groups.
  await expect(text(page, group)).toHaveCount(1);
});

test('whoever leaves while his group is made stays where he went', async ({ page }) => {
  await signIn(page);
  await go(page, 'JIMChatContactSelect');
  for (const name of [/^安宁/, /^白桦/]) await page.getByRole('checkbox', { name }).click();
  await server(page, 'reply', { path: '/im/group/create', delay: 1000 });
  // The wait begins before the press, or a quick answer could slip by unnoticed.
  const made = page.waitForResponse(/im\/group\/create/);
  await press(page, '完成(2)');
  await go(page, 'JIMChatRecent');
  // Only once the answer is in can it be seen whether the late group pushes itself in front of the
  // page that was opened meanwhile.
  await made;
  await press(page, /安宁、白桦等群聊/);
  // Going back twice passes 消息 and then 选择联系人, the order in which they were opened, so the
  // finished group has left no page of its own between them.
  await press(page, '返回');
  await done(page, '消息');
  await press(page, '返回');
  await done(page, '选择联系人');
});

test('a card leads to whoever is on it, and any other code is read as a text', async ({ page, browser, baseURL }) => {
  const other = await phoneOf(browser, baseURL!, '13800138006');
  await signIn(page);
  // Shows a code on the other phone, takes a picture of that screen and hands it to the scanner of
  // the first phone as a file.
  const scan = async (screen: string, params = {}) => {
    await open(other);
    await go(other, screen, params);
    await expect(other.getByLabel('二维码', { exact: true })).toBeVisible();
    const buffer = await other.screenshot();
    await open(page, 'JIMScan');
    // The file chooser opens during the press, so waiting for it has to start together with the
    // press.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, '从图片中读取')]);
    await chooser.setFiles({ name: 'code.png', mimeType: 'image/png', buffer });
  };
  await scan('JIMPrivateQRCode');
  await done(page, '周琳');
  await expect(button(page, '添加到通讯录')).toBeVisible();

  await scan('JIMGroupChatQRCode', { groupId: 7, groupName: '康友群' });
  await expect(button(page, '进入群聊')).toBeVisible();
  await expect(button(page, '添加到通讯录')).toHaveCount(0);
  await other.close();

  await open(page, 'JIMScan');
  // This constant hides the imported helper of the same name in the whole callback, also above
  // this line, where calling it would throw. That is why done is used in this test.
  const text = '{"type":"jim_ucard","data":"u6"}';
  await page.getByLabel('码的内容').fill(text);
  await press(page, '确定');
  await done(page, text);
});
