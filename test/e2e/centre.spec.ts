/*
 * Tests the member's own pages in a browser: his figures, the way of a guest through the sign-in,
 * name and face, feedback, settings, and the end of an account. Each test starts from a reset
 * server and then prepares rows, failures, late answers or lost ones before the step that is to
 * meet them, as a prepared reply goes to the next request that fits. What the page shows is
 * checked directly; what was stored is read through a TestClient with a sign-in of its own.
 */
import { expect, type Page } from '@playwright/test';
import { MemberOverview } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { Feedback } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YiJianFanKui';
import { TestClient } from '#/server/core/testClient';
import {
  button, confirm, enter, fillIn, go, loseAnswers, open, press, server, signIn, signInKept, tab, test, text,
} from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

const zhang = '13800138000';

test.beforeEach(({ page }) => server(page, 'reset'));

const clientOf = (baseURL = '', phone = zhang) => new TestClient(baseURL).signIn(phone);

const picture = {
  name: 'me.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

/** Opens the choice of pictures, and takes `count` from the library. */
async function choose(page: Page, name: string, count = 1) {
  await press(page, name);
  // Not awaited yet: the event comes from the click below, so waiting here would block, and
  // starting later could miss it.
  const choosing = page.waitForEvent('filechooser');
  await text(page, '打开图库').click();
  // The copies share their content but have names of their own, 0.png, 1.png and so on.
  await (await choosing).setFiles(Array.from({ length: count }, (_, index) => ({ ...picture, name: `${index}.png` })));
}

/** 李四 has ￥200 in the wallet, and the payment password 123456. */
const putInCart = (page: Page) =>
  server(page, 'row', { table: 'cart_line', key: { owner: 'u2', goods: 'SP1201' }, values: { quantity: 1, ticked: true } });

async function settle(page: Page) {
  await page.getByRole('button', { name: /^结算/ }).click();
  await expect(text(page, '提交订单')).toBeVisible();
}

test('the figures are right whenever the member looks', async ({ page }) => {
  await putInCart(page);
  await signIn(page, '13800138002');
  await tab(page, '我的').click();
  await expect(button(page, '购物车 1')).toBeVisible();
  // Reads the number out of the label: '待支付 3' gives 3. A button with nothing to count is labelled
  // by its name alone, which gives 0.
  const count = async (name: string) =>
    Number((await page.getByRole('button', { name: new RegExp(`^${name}`) }).getAttribute('aria-label'))!.split(' ')[1] ?? 0);
  // Taken before anything is bought, so the checks below ask for one more and not for fixed
  // numbers.
  const [unpaid, paid] = [await count('待支付'), await count('待发货')];

  await press(page, '购物车 1');
  await settle(page);
  // Leaves the order unpaid. The cart is empty by then, 待支付 has grown by one, and the wallet still
  // holds its 200.
  await press(page, '返回');
  await tab(page, '我的').click();
  await expect(button(page, '购物车')).toBeVisible();
  await expect(button(page, `待支付 ${unpaid + 1}`)).toBeVisible();
  await expect(page.getByLabel('200', { exact: true })).toBeVisible();

  await putInCart(page);
  await tab(page, '购物车').click();
  await settle(page);
  await press(page, '立即支付');
  await confirm(page);
  for (const digit of '123456') await press(page, digit);
  await press(page, '确认');
  await press(page, '返回首页');
  await tab(page, '我的').click();
  await expect(button(page, `待发货 ${paid + 1}`)).toBeVisible();
  // The paid order cost 81.88: 200 − 81.88 = 118.12.
  await expect(page.getByLabel('118.12', { exact: true })).toBeVisible();
});

test('a guest is led to the sign-in, and on to what he wanted', async ({ page }) => {
  await open(page);
  await tab(page, '我的').click();
  await press(page, '客服');
  await expect(button(page, '密码登录')).toBeVisible();
  // Turning back at the sign-in leaves him a guest. The second attempt goes through with it, and
  // must end on the page he asked for.
  await press(page, '关闭');

  await tab(page, '我的').click();
  await press(page, '足迹');
  await enter(page);
  await expect(text(page, '茉莉花茶')).toBeVisible();
});

test('a page that waits for the member opens when he has come, and not over where somebody has gone meanwhile', async ({ page }) => {
  await signIn(page);
  // The first pass stays and must see the page open; the second goes to the cart meanwhile, and
  // must not have the page laid over it.
  for (const goesOn of [false, true]) {
    let answer = () => {};
    const answered = new Promise<void>((resolve) => (answer = resolve));
    // Queries wait until `answer` is called, and pass straight through afterwards.
    await page.route(/data.query/, (route) => answered.then(() => route.continue()));
    await open(page);
    await tab(page, '我的').click();
    await press(page, text(page, '张三'));
    if (goesOn) await tab(page, '购物车').click();
    answer();
    if (!goesOn) await expect(text(page, '用户信息修改')).toBeVisible();
    // Gives a page that comes too late the time to appear. Without this, the check for its absence
    // would pass before it could fail.
    await page.waitForTimeout(500);
    if (goesOn) await expect(text(page, '用户信息修改')).toHaveCount(0);
    // The next pass holds back queries with a promise of its own.
    await page.unroute(/data.query/);
  }
});

test('the name that a new member gets is not cut beside his level, on narrow phones either', async ({ page }) => {
  await server(page, 'row', { table: 'member', key: { id: 'u2' }, values: { name: '用户0001' } });
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn(page, '13800138002');
  await tab(page, '我的').click();
  // The line with the date stands for the level having arrived; before that the name would have
  // the room to itself.
  await expect(text(page, /^有效期到/)).toBeVisible();
  // A text that is cut is wider inside than its box, so any difference above 0 means lost
  // characters.
  expect(await text(page, '用户0001').evaluate((name) => name.scrollWidth - name.clientWidth)).toBe(0);
});

test('name and face change; a face that cannot be saved gives way to the one before', async ({ page, baseURL }) => {
  await signIn(page);
  await tab(page, '我的').click();
  const face = page.getByRole('button', { name: '更换头像' }).locator('img');
  const before = await face.getAttribute('src');
  const member = await clientOf(baseURL);
  // Asks the server anew at every call, so it shows what was saved and not what the page believes.
  const stored = async () => (await member.rows(MemberOverview))[0];

  // Refuses one save. The new face must give way to the former address; the second attempt then
  // goes through.
  await server(page, 'reply', { path: '/data/save', body: { success: false, msg: '暂时不能保存' } });
  await choose(page, '更换头像');
  await press(page, '确定');
  await expect(text(page, '暂时不能保存')).toBeVisible();
  await expect(face).toHaveAttribute('src', before!);

  await choose(page, '更换头像');
  await press(page, '确定');
  await expect(face).not.toHaveAttribute('src', before!);
  const { fuserphoto } = await stored();
  expect(fuserphoto).toMatch(/image\//);
  await go(page, 'JIMPrivateInfo');
  // The stored value has parts divided by semicolons, and the third one is found again in the
  // picture's address. This page must show the new face too, so the change has to reach the chat
  // side. Hidden pictures are passed over.
  await expect(page.locator(`img[src*="${fuserphoto.split(';')[2]}"]`).filter({ visible: true })).toBeVisible();
  await press(page, '返回');

  await press(page, '张三，修改资料');
  const name = page.getByLabel('用户姓名');
  await expect(name).toHaveValue('张三');
  await name.fill('');
  await press(page, '保存');
  // An empty name is not saved, and the alert says which field is meant.
  await expect(page.getByRole('alert')).toContainText('用户姓名');
  await name.pressSequentially('张小三');
  await page.getByRole('switch', { name: '性别' }).click();
  await press(page, '保存');
  await expect(text(page, '用户信息修改成功！')).toBeVisible();
  await expect(button(page, '张小三，修改资料')).toBeVisible();
  expect(await stored()).toMatchObject({ fusername: '张小三', fsex: false });
});

test('feedback waits for its pictures, and says which did not arrive', async ({ page, baseURL }) => {
  await signIn(page);
  await open(page, 'YiJianFanKui');
  await fillIn(page, { 标题: '茶😀', 内容: '希望有小包装' });
  // The emoji is taken out and the rest stays: '茶😀' becomes '茶'.
  await expect(text(page, '不支持发送表情')).toBeVisible();
  await expect(page.getByLabel('标题')).toHaveValue('茶');

  // Four are more than the three allowed, and none of them is taken: the feedback ends up with the
  // two chosen later.
  await choose(page, '添加图片', 4);
  await expect(text(page, '最多上传3条凭证')).toBeVisible();
  // Two replies in a row: one upload fails, the other takes 1.5 s. 提交 is pressed while that one is
  // still under way, so it has to wait for both outcomes before it names the failure.
  await server(page, 'reply', { path: '/file/upload', status: 500 });
  await server(page, 'reply', { path: '/file/upload', delay: 1500 });
  await choose(page, '添加图片', 2);
  await press(page, '提交');
  await expect(text(page, '有文件没有上传成功，请重试或删除').first()).toBeVisible();
  // A tap on the failed picture sends it again.
  await text(page, '失败').click();
  await press(page, '提交');
  await expect(text(page, '提交成功')).toBeVisible();

  const [feedback] = await (await clientOf(baseURL)).rows(Feedback);
  expect(feedback).toMatchObject({ Ftitle: '茶', Fcontent: '希望有小包装' });
  // Two pictures divided by a bar, each of five parts with the fourth empty, such as
  // 'a;12;b;;png|c;12;d;;png'.
  expect(feedback.Fimg).toMatch(/^([^;|]+;\d+;[^;|]+;;png\|?){2}$/);
});

test('clearing the cache leaves the sign-in, and what the member has decided', async ({ page }) => {
  await signIn(page);
  await open(page, 'YinSiSheZhi');
  const suggestions = page.getByRole('switch', { name: '接收个性化推荐' });
  await suggestions.click();
  // Opened anew, so that the switch shows what was kept and not what was just tapped.
  await open(page, 'YinSiSheZhi');
  await expect(suggestions).not.toBeChecked();

  await open(page);
  await tab(page, '我的').click();
  await press(page, '清除缓存');
  await press(page, '确定');
  await expect(text(page, '清除完成')).toBeVisible();
  await open(page, 'YinSiSheZhi');
  await expect(suggestions).not.toBeChecked();

  await open(page);
  await tab(page, '我的').click();
  await expect(text(page, '张三')).toBeVisible();
});

test('an account closes when nothing is open, and leaves no trace on the phone', async ({ page, context }) => {
  const phone = '13800138009';
  await signIn(page, phone);
  await signInKept(page);
  await open(page, 'ZhangHaoZhuXiao');
  // Another tab shares the storage of the first, so closing the account must also clear what was
  // written from there.
  const second = await context.newPage();
  await open(second);
  const store = async (tab: Page, chats: string, content: string) => {
    // The framework is there only after the start of the app.
    await tab.waitForFunction('window.app');
    await tab.evaluate(([chats, content]) => new Promise((done) => new app.Mongodb(chats).insert({ _id: content }, done)), [chats, content]);
  };
  await store(page, 'chat_u9', '你好');
  // Chats of another member on the same phone. They must outlast the account that is closed.
  await store(page, 'chat_u1', '别人的聊天');
  // Holds the phone number, so the search at the end would find a database that was left behind.
  await store(second, 'chat_u9', `我的手机号是${phone}`);
  await second.close();
  const apply = async () => {
    // A press that follows too soon counts as part of the one before.
    await page.waitForTimeout(300);
    await press(page, '申请注销');
    await confirm(page);
  };
  // Without the tick there is a notice and no request.
  await press(page, '申请注销');
  await expect(text(page, '请勾选接受注销协议')).toBeVisible();
  await page.getByRole('checkbox', { name: '我已阅读并已同意' }).click();

  // The page knows no reason against closing the account, but the server does.
  await server(page, 'row', { table: 'ledger', key: { reason: '奖励', source: 'x', unit: 'fen' }, values: { owner: 'u9', amount: 1 } });
  await apply();
  await expect(text(page, '您的账号余额未清空不能注销！')).toBeVisible();
  // No values takes the row away again, and with it the reason for the server's refusal.
  await server(page, 'row', { table: 'ledger', key: { reason: '奖励', source: 'x', unit: 'fen' }, values: null });

  // The answer gets lost.
  await loseAnswers(page, /YongHuXinXi\.func\?ftype=1/);
  await apply();
  await expect(text(page, '网络请求失败')).toBeVisible();
  // The page cannot tell whether the first request closed the account, so asking once more must
  // end in success and not in an error.
  await apply();
  await expect(text(page, '注销账号成功')).toBeVisible();
  await expect(button(page, '密码登录')).toBeVisible();
  // Cookies, local storage and the databases as one text, so a single search covers them.
  const left = JSON.stringify(await context.storageState({ indexedDB: true }));
  expect(left).not.toContain(phone);
  expect(left).toContain('别人的聊天');
});

test('the service site knows the member, and closes itself', async ({ page }) => {
  await signIn(page);
  await tab(page, '我的').click();
  await press(page, '客服');
  const site = page.frameLocator('iframe');
  await expect(site.getByText('张三，您好！请问有什么可以帮您？')).toBeVisible();
  await expect(text(page, '请等待...')).toHaveCount(0);
  // The button belongs to the site inside the frame, so the site has to tell the app around it to
  // go back.
  await site.getByText('结束咨询').click();
  await expect(tab(page, '我的')).toBeVisible();
});
