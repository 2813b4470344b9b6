/*
 * Follows purchase requests from member to member: saving them, taking steps, sending them back,
 * and seeing the messages and task lists keep up. One member uses the test's own page, others get
 * a phone from phoneOf or act through a TestClient without any page. askFor leaves a saved order
 * open, on which step can then be taken. A page that must hear of something at once has to be
 * listening before it happens. The last tests deal with the menu and with two members on one
 * phone.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, type Browser, type Page } from '@playwright/test';
import { PurchaseRequest } from '#/pages/Showcase/dataset/PurchaseRequest';
import { TestClient } from '#/server/core/testClient';
import { ask, step as take, tasksOf } from '#/server/modules/flow/flow.fixture';
import { busySigns, button, confirm, enter, fillIn, go, loseAnswers, open, press, scrollTo, server, signIn, tab, test, text } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

const [zhang, li, wang, chen] = ['13800138000', '13800138002', '13800138003', '13800138005'];

/** The phone of another member. */
async function phoneOf(browser: Browser, baseURL: string | undefined, member: string) {
  // A context of its own has separate storage, so several members can be signed in at the same
  // time.
  const page = await (await browser.newContext({ baseURL, viewport: { width: 390, height: 844 }, locale: 'zh-CN' })).newPage();
  await signIn(page, member);
  return page;
}

/** Takes a step that has the app listen to the broker, and waits for the broker's answer: from then on no message is lost. */
async function listening(page: Page, step: () => Promise<void>) {
  // The listener is in place before the step runs, as the connection may open during it. Further
  // answers change nothing, since a promise is resolved once.
  const heard = new Promise<void>((hear) =>
    page.on('websocket', (line) => {
      // The broker's answer to a subscription begins with 0x90.
      if (line.url().endsWith('/mqtt')) line.on('framereceived', ({ payload }) => payload[0] === 0x90 && hear());
    }),
  );
  await step();
  await heard;
}

const listen = (page: Page) => listening(page, () => go(page, 'Messages'));

/** A member wants something, and saves that. */
async function askFor(page: Page, thing: string) {
  await open(page, 'AppCenter');
  await press(page, '采购申请');
  await fillIn(page, { 物品: thing });
  await press(page, '保存');
  await expect(text(page, '保存成功')).toBeVisible();
  // The disabled button shows that nothing is left unsaved, so the next step starts from the
  // stored order.
  await expect(button(page, '保存')).toBeDisabled();
}

/** Takes a step, and is back where the task was opened. */
async function step(page: Page, name: string, decide?: () => Promise<void>) {
  await press(page, name);
  // The dialog bears the name of the button that opens it.
  const dialog = page.getByRole('dialog', { name });
  await expect(dialog).toBeVisible();
  // Whatever is to be changed in the dialog has to happen before 确定.
  await decide?.();
  await press(page, '确定');
  await expect(text(page, `${name}成功！`)).toBeVisible();
  // The step's dialog must be gone before confirm, or its own button could be meant.
  await expect(dialog).toHaveCount(0);
  await confirm(page);
}

/** Opens the task that somebody's order has become. */
const openTaskOf = (page: Page, name: string) => press(page, text(page, name).first());

test('what is being typed outlives a lost bar, and is saved by the step that is pressed meanwhile', async ({ page, baseURL }) => {
  await signIn(page, li);
  // Reads the built app from the disk, so the test needs the web build in this folder.
  const code = 'dist/web/_expo/static/js/web';
  // Finds the script by a word it contains, so its file name need not be known.
  const bar = readdirSync(code).find((file) => file.endsWith('.js') && readFileSync(`${code}/${file}`, 'utf8').includes('openFuncWithName'));
  await page.route(`**/${bar}`, (route) => route.abort());
  await open(page, 'AppCenter');
  await press(page, '采购申请');
  await fillIn(page, { 物品: '茶壶' });
  await expect(text(page, '没有加载出来，请再试一次')).toBeVisible();
  await page.unroute(`**/${bar}`);
  await press(page, '刷新');
  await press(page, '保存');
  await expect(text(page, '保存成功')).toBeVisible();

  // Typed but not saved: the step that follows has to save it, as the server's row shows
  // afterwards.
  await fillIn(page, { 物品: '两把茶壶' });
  await step(page, '流转');
  const [order] = await (await new TestClient(baseURL!).signIn(li)).rows(PurchaseRequest);
  expect(order.Fname).toBe('两把茶壶');
});

test('an order that has not come is asked for again, whatever was typed in its place', async ({ page }) => {
  await signIn(page, li);
  await askFor(page, '茶壶');
  await step(page, '流转');
  await signIn(page, zhang);
  await open(page, 'TaskCenter');
  await expect(text(page, '李四')).toBeVisible();
  // Holds the queries back until fail() is called and then aborts them, so that the order goes
  // missing only after something was typed.
  let fail = () => {};
  const typed = new Promise<void>((resolve) => (fail = resolve));
  await page.route(/data.query/, (route) => typed.then(() => route.abort()));
  await openTaskOf(page, '李四');
  await fillIn(page, { 物品: '两把' });
  fail();
  await expect(text(page, '没有加载出来，请再试一次')).toBeVisible();
  await page.unroute(/data.query/);
  await press(page, '刷新');
  // The order's own value replaces the 两把 typed while the form was still without it.
  await expect(page.getByLabel('物品')).toHaveValue('茶壶');
});

test('an order goes from member to member, and each hears of it at once', async ({ page, browser, baseURL }) => {
  const [zhangs, chens, wangs] = await Promise.all([zhang, chen, wang].map((member) => phoneOf(browser, baseURL, member)));
  await listen(zhangs);
  // Opened before the order exists and not listening, so this list has to be loaded again to show
  // the task.
  await open(chens, 'TaskCenter');
  await signIn(page, li);
  await askFor(page, '紫砂壶');
  await step(page, '流转');

  // 张三 sees the task at once, and hands it over.
  await expect(text(zhangs, '未读')).toHaveCount(1);
  await text(zhangs, '内容：紫砂壶 × 1').click();
  await expect(zhangs.getByLabel('物品')).toHaveValue('紫砂壶');
  await step(zhangs, '转办');
  await expect(text(zhangs, '未读')).toHaveCount(0);
  await expect(button(zhangs, '流转')).toHaveCount(0);

  // 陈静 finds the task when she looks again, and wants 王五 alone to sign.
  await expect(text(chens, '李四')).toHaveCount(0);
  // Leaving the tab and coming back loads the list anew.
  await tab(chens, '已处理').click();
  await tab(chens, '待处理').click();
  await openTaskOf(chens, '李四');
  // Takes 张三 out of those who are asked to sign, inside the dialog and before it is confirmed.
  await step(chens, '加签', () => press(chens, '删除张三'));
  await expect(text(chens, '李四')).toHaveCount(0);
  await open(wangs, 'TaskCenter');
  await openTaskOf(wangs, '李四');
  await step(wangs, '加签');
  await expect(text(wangs, '暂无相关数据！~')).toBeVisible();

  // 陈静 has the task again, and sends it back to the applicant. Tasks that are done can still be looked at.
  await tab(chens, '已处理').click();
  await tab(chens, '待处理').click();
  await openTaskOf(chens, '李四');
  await step(chens, '回退');
  await open(page, 'TaskCenter');
  await openTaskOf(page, '李四');
  await expect(button(page, '流转')).toBeEnabled();
  await press(page, '流程监控');
  await expect(text(page, '附言：不同意')).toBeVisible();
  await tab(wangs, '已处理').click();
  await openTaskOf(wangs, '李四');
  await expect(wangs.getByText('紫砂壶')).toBeVisible();
  await expect(button(wangs, '加签')).toHaveCount(0);
});

test('a step is taken once, however impatient the member and however bad the line', async ({ page, browser, baseURL }) => {
  const zhangs = await phoneOf(browser, baseURL, zhang);
  await listen(zhangs);
  await signIn(page, li);
  await askFor(page, '公道杯');
  // The step reaches the server, but the app does not hear so and has to ask again.
  await loseAnswers(page, /processFlow/);
  await press(page, '流转');
  // The second press must add no request: the two counted below are the lost one and its repeat.
  await press(page, '确定', 2);
  await expect(text(page, '流转成功！')).toBeVisible();
  // The app has asked twice for the one step, since the first answer got lost.
  const { dataPack } = await server(page, 'requests');
  expect(dataPack.filter(({ path }: { path: string }) => path === '/flow/processFlow')).toHaveLength(2);

  // 张三 takes the step on another device, and then comes to the message here.
  await expect(text(zhangs, '未读')).toHaveCount(1);
  // A second sign-in of the same member, which takes the step while the message on the phone still
  // offers it.
  const device = await new TestClient(baseURL!).signIn(zhang);
  const [{ fordernumber }] = await tasksOf(device);
  expect(await take(device, fordernumber, 'flowOut')).toMatchObject({ status: 200 });
  await press(zhangs, '流转');
  await expect(text(zhangs, '审批意见获取失败：任务不存在')).toBeVisible();
  await confirm(zhangs);
  // The refused step also settles the message: it offers no more steps and is no longer unread.
  await expect(button(zhangs, '流转')).toHaveCount(0);
  await expect(text(zhangs, '未读')).toHaveCount(0);
});

test('who has come to the last of his tasks is there again when it is done', async ({ page }) => {
  await signIn(page, zhang);
  await open(page, 'TaskCenter');
  // The later pages have to be loaded, as the task lies far down the list.
  await scrollTo(page, '—已到最底—');
  await openTaskOf(page, '柯岩');
  await step(page, '流转');
  await expect(text(page, '柯岩')).toHaveCount(0);
  // The list must neither start again from the top nor lose its loaded pages: the end is still on
  // screen.
  await expect(text(page, '江雪')).toBeInViewport();
  await expect(text(page, '—已到最底—')).toBeInViewport();
});

test('the list of tasks keeps up with what happens meanwhile', async ({ page, baseURL }) => {
  await signIn(page, zhang);
  // A task comes between the first page and the second.
  await server(page, 'reply', { path: '/flow/queryTask', match: '"pageNum":2', delay: 1500 });
  await open(page, 'TaskCenter');
  await expect(text(page, '安宁')).toBeVisible();
  const lis = await new TestClient(baseURL!).signIn(li);
  await take(lis, (await ask(lis)).FNUMBER, 'flowOut');
  await scrollTo(page, '—已到最底—');
  // A new task moves the others along, so one from the first page can come again with the second.
  // It must still be drawn once.
  await expect(text(page, '胡杨')).toHaveCount(1);

  // A member who leaves the page before his step is done still sees how it ends.
  await openTaskOf(page, '柯岩');
  await press(page, '流转');
  // Prepared after the dialog has opened, so that the member can leave before the answer comes.
  await server(page, 'reply', { path: '/flow/processFlow', delay: 1500 });
  await press(page, '确定');
  await expect(text(page, '流转中..')).toBeVisible();
  // The first step back closes the dialog, the second leaves the task.
  await page.goBack();
  await expect(page.getByRole('dialog', { name: '流转' })).toHaveCount(0);
  await page.goBack();
  await expect(text(page, '江雪')).toBeVisible();
  await expect(text(page, '流转成功！')).toBeVisible();
  await expect(text(page, '柯岩')).toHaveCount(0);
});

test('an entry of the menu that leads nowhere says so, and nobody who has left is moved by one', async ({ page }) => {
  const dataPack = [
    { fresguid: '1', fresname: '办公', frestype: 'dir' },
    { fresguid: '2', fresname: '请假', frestype: 'flow', frespguid: '1' },
  ];
  // Has to stand before the sign-in, because the menu is fetched after it.
  await server(page, 'reply', { path: '/login/user/menu', body: { success: true, status: 200, dataPack } });
  await signIn(page);
  await go(page, 'AppCenter');
  await press(page, '请假');
  await expect(text(page, '无法打开功能！')).toBeVisible();
  // Nothing may go on turning after the failure, or the page would look busy for good.
  expect(await busySigns(page)).toBe(0);

  // The prepared menu was used once, so this brings the real one with 采购申请.
  await press(page, '刷新');
  await server(page, 'reply', { path: '/flow/open', status: 500 });
  await press(page, '采购申请');
  await expect(page.getByRole('alert')).toHaveText([/服务器出错了/]);

  await server(page, 'reply', { path: '/flow/open', delay: 1000 });
  // Waiting begins before the press, or a quick answer could be missed.
  const found = page.waitForResponse(/flow\/open/);
  await press(page, '采购申请');
  await page.goBack();
  await (await found).finished();
  // The answer has arrived; this leaves the app time to open the order, which it must not do any
  // more.
  await page.waitForTimeout(300);
  await expect(tab(page, '首页')).toBeVisible();
});

test('members who share a phone see their own tasks alone', async ({ page, baseURL }) => {
  const [lis, zhangs] = await Promise.all([li, zhang].map((member) => new TestClient(baseURL!).signIn(member)));
  // Both members use this one page in turn, while the TestClients act on the server meanwhile.
  await signIn(page, zhang);
  await listen(page);
  const { FNUMBER } = await ask(lis, { Fname: '茶盘' });
  await take(lis, FNUMBER, 'flowOut');
  await expect(text(page, '内容：茶盘 × 2')).toBeVisible();

  // He signs out, and 陈静 signs in, without a new start of the app.
  await go(page, 'WoDe_SheZhi');
  await press(page, '退出登录');
  await confirm(page);
  // Waits for the new member's own subscription, without which the message sent below could be
  // lost.
  await listening(page, () => enter(page, chen));
  await expect(tab(page, '首页')).toBeVisible();
  await go(page, 'Messages');
  // The message for the former member is not shown to the next one.
  await expect(text(page, '暂无相关数据！~')).toBeVisible();
  // Hands the task on to 陈静, who must get the message exactly once.
  await take(zhangs, FNUMBER, 'turnOut');
  await expect(text(page, '内容：茶盘 × 2')).toHaveCount(1);
});
