/*
 * Walks through signing in, registering, replacing a password and signing out as a person would,
 * and checks what the app remembers at the next start. The server is reset before each test, and
 * is told in between to fail, to be slow or to drop an answer, so that the pages must cope with
 * it. Messages are read and closed one at a time, because the next press has to reach the form
 * again. The later tests deal with several members or browser tabs, with sign-ins that end early,
 * and with answers that come after the member has moved on.
 */
import { expect, type Page } from '@playwright/test';
import {
  button, enter, fillIn, go, loseAnswers, open, press, server, signIn, signInKept, tab, test, text, untilQuiet,
} from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/**
 * The click toggles: called again on a box that is already ticked, it takes the tick away. The
 * password test uses this to stop "记住账号".
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();

/** The text of a message bar or a dialog. It is closed, so that the next one stands alone. */
async function told(page: Page, text: string) {
  const message = page.getByRole('alert').or(page.getByRole('alertdialog')).filter({ hasText: text });
  // Exactly one match is wanted, so a message that is shown twice fails here. Waiting for it to go
  // afterwards keeps a later call with the same text from finding the old one.
  await expect(message).toHaveCount(1);
  await message.getByRole('button').last().click();
  await expect(message).toHaveCount(0);
}

async function sendCode(page: Page, phone: string) {
  await press(page, '获取验证码');
  // The countdown appears once the request for a code has gone through. Asking the server for the
  // code before that could find none, or an older one.
  await expect(page.getByText(/后重新发送/)).toBeVisible();
  return (await server(page, 'sms', { phone })).code as string;
}

/** From "我的" to the question whether it is meant. */
async function signOut(page: Page) {
  await press(page, '设置');
  await press(page, '退出登录');
}

/** What the server was asked at that address. */
async function asked(page: Page, path: string) {
  const { dataPack } = await server(page, 'requests');
  return dataPack.filter((entry: any) => entry.path === path);
}

test('a guest looks around on all tabs, and meets the sign-in only where a member is wanted', async ({ page }) => {
  await open(page);
  for (const name of ['分类', '健康生活', '购物车', '首页', '我的']) {
    await tab(page, name).click();
    await expect(tab(page, name)).toHaveAttribute('aria-selected', 'true');
    await expect(page.getByText('密码登录')).toHaveCount(0);
  }
  await page.getByText('登录/注册 >').click();
  await expect(page.getByRole('button', { name: '密码登录' })).toBeVisible();
  await press(page, '关闭');
  await expect(tab(page, '我的')).toBeVisible();

  // The member is asked to sign in only once, however long he thinks about it.
  await page.getByText('地址管理').click();
  await expect(page.getByRole('button', { name: '密码登录' })).toBeVisible();
  // The pause leaves time for a second sign-in screen to turn up. If one did, closing the first
  // would not bring the guest back to the tab.
  await page.waitForTimeout(1500);
  await untilQuiet(page, () => press(page, '关闭'));
  await expect(page.getByText('登录/注册 >')).toBeVisible();
});

test('a press whose code is out of reach says so', async ({ page }) => {
  await signIn(page);
  await open(page, 'WoDe_SheZhi');
  await expect(button(page, '退出登录')).toBeVisible();
  // Scripts are blocked after the screen has loaded, so what fails is the code that the press
  // itself needs. Once the block is lifted the same press must work, which shows that the failed
  // load is not kept.
  await page.route(/\.js/, (route) => route.abort());
  await press(page, '退出登录');
  await told(page, '网络请求失败');
  await page.unroute(/\.js/);
  await press(page, '退出登录');
  await expect(page.getByRole('alertdialog')).toBeVisible();
});

test('the password sign-in says what is missing, and remembers what the member wants', async ({ page }) => {
  await open(page, 'DengLu');
  await press(page, '密码登录');
  await told(page, '手机号、密码不能为空！');
  // The form names one obstacle at a time: empty fields first, then the missing consent, and the
  // wrong password only when the server has been asked. The steps follow that order.
  await fillIn(page, { '手机号:': '13812345678', '密    码:': 'wrong' });
  await press(page, '密码登录');
  await told(page, '请勾选协议条款');
  await tick(page, '已阅读并已同意');
  await press(page, '密码登录');
  await told(page, '手机号或密码错误');

  await fillIn(page, { '密    码:': 'abc123' });
  await tick(page, '记住账号');
  // Enter in the password field has to do the same as the button.
  await page.getByLabel('密    码:').press('Enter');
  await tab(page, '我的').click();
  await expect(page.getByText('赵敏')).toBeVisible();

  // Without "自动登录" the next start knows nobody, but the account is filled in.
  await open(page, 'DengLu');
  await expect(page.getByLabel('手机号:')).toHaveValue('13812345678');
  await expect(page.getByLabel('密    码:')).toHaveValue('abc123');
  await expect(page.getByRole('checkbox', { name: '已阅读并已同意' })).toBeChecked();

  // Signing out forgets the password, and a sign-in without "记住账号" the rest.
  await press(page, '密码登录');
  await tab(page, '我的').click();
  await signOut(page);
  await press(page, '确定');
  await expect(page.getByLabel('手机号:')).toHaveValue('13812345678');
  // The number is kept while the password is gone, so it must be typed again before the next
  // sign-in.
  await expect(page.getByLabel('密    码:')).toHaveValue('');
  await fillIn(page, { '密    码:': 'abc123' });
  await tick(page, '记住账号');
  await press(page, '密码登录');
  await expect(tab(page, '我的')).toBeVisible();
  await open(page, 'DengLu');
  await expect(page.getByLabel('手机号:')).toBeVisible();
  await expect(page.getByLabel('手机号:')).toHaveValue('');
});

test('a code signs in the member whose number is shown', async ({ page }) => {
  await open(page, 'DengLu');
  await tab(page, '短信登录').click();
  await press(page, '短信登录');
  await told(page, '手机号、验证码不能为空！');
  await press(page, '获取验证码');
  await told(page, '请输入手机号码');
  // This number has the right eleven digits and is still refused, so the length alone does not
  // decide.
  await fillIn(page, { '手机号:': '12800000000' });
  await press(page, '获取验证码');
  await told(page, '手机号码有误，请重填');

  await fillIn(page, { '手机号:': '13800138002' });
  const code = await sendCode(page, '13800138002');
  // The wrong code must differ from the one that was sent: should the server have drawn 000000,
  // 111111 is tried instead.
  await fillIn(page, { '验证码:': '000000' === code ? '111111' : '000000' });
  await press(page, '短信登录');
  await told(page, '验证码错误或已失效');
  await fillIn(page, { '验证码:': code });
  // A code works once, and again only for the request whose answer was lost.
  await loseAnswers(page, /sso-login/);
  await press(page, '短信登录');
  await tab(page, '我的').click();
  await expect(page.getByText('李四')).toBeVisible();
});

test('a newcomer registers, and signs in with the new account', async ({ page }) => {
  await open(page, 'DengLu');
  await page.getByText('注册>').click();
  const submit = () => press(page, '注册');
  await fillIn(page, { '手机号：': '12800000000' });
  // Leaving the field makes the form judge the number. The bad one then counts as empty, which is
  // why the next submit complains of a missing number and not of a wrong one.
  await page.getByLabel('验证码：').focus();
  await expect(page.getByLabel('手机号：')).toHaveAttribute('placeholder', '请输入正确的手机号!');
  await submit();
  await told(page, '手机号不能为空');

  const phone = '16600000001';
  await fillIn(page, { '手机号：': phone });
  await submit();
  await told(page, '短信验证码不能为空');
  await fillIn(page, { '验证码：': await sendCode(page, phone) });
  await submit();
  await told(page, '密码不能为空');
  // Five characters are one too few; the six typed next are the shortest password that gets
  // through.
  await fillIn(page, { '密码：': '12345' });
  await submit();
  await told(page, '密码长度不能小于6位');
  await fillIn(page, { '密码：': '123456' });
  await submit();
  await told(page, '确认密码不能为空或输入的两次密码不一致');
  await fillIn(page, { '确认密码：': '123456' });
  await submit();
  await told(page, '请勾选使用条例');
  await tick(page, '我同意使用条例');

  // The prepared refusal stands in for one answer. The next submit reaches the real registration,
  // with the same code and without filling in anything again.
  await server(page, 'reply', { path: '/login/sso-reg', body: { success: false, status: 500, msg: '该手机号已注册' } });
  await submit();
  await told(page, '该手机号已注册');
  // The account may exist already when the answer is lost. Asking again must end in the welcome,
  // not in a complaint that the number is taken.
  await loseAnswers(page, /sso-reg/);
  await submit();
  await expect(page.getByText(`您好!${phone}账号已经注册成功，欢迎使用！`)).toBeVisible();
  await press(page, '前往登录');
  await fillIn(page, { '手机号:': phone, '密    码:': '123456' });
  await tick(page, '已阅读并已同意');
  await press(page, '密码登录');
  await expect(tab(page, '我的')).toBeVisible();
});

test('who learns by a code that there is no account registers with it at once', async ({ page }) => {
  await open(page, 'DengLu');
  await tab(page, '短信登录').click();
  // Both forms have a field labelled "手机号:". The password form has to be gone before the number is
  // typed, or the label would fit two fields.
  await expect(button(page, '密码登录')).toHaveCount(0);
  // Country code, blanks and dash are dropped: the code is looked up under 16600000002, and the
  // welcome at the end shows the number in that form.
  await fillIn(page, { '手机号:': '+86 166-0000 0002' });
  const code = await sendCode(page, '16600000002');
  await fillIn(page, { '验证码:': code });
  await page.getByLabel('验证码:').press('Enter');
  await told(page, '该手机号尚未注册');

  await page.getByText('注册>').filter({ visible: true }).click();
  // The code that was refused for want of an account is carried over and still works for
  // registering, so no second one is sent.
  await expect(page.getByLabel('验证码：')).toHaveValue(code);
  await tick(page, '我同意使用条例');
  await fillIn(page, { '密码：': '123456', '确认密码：': '123456' });
  await page.getByLabel('确认密码：').press('Enter');
  await expect(page.getByText('您好!16600000002账号已经注册成功，欢迎使用！')).toBeVisible();
});

test('a forgotten password is replaced by whoever holds the phone', async ({ page }) => {
  const phone = '13812345678';
  await open(page, 'DengLu');
  await page.getByText('忘记密码?').click();
  const submit = () => press(page, '提交');
  await submit();
  await told(page, '手机号不能为空！');
  await fillIn(page, { 手机号: phone });
  await submit();
  await told(page, '验证码不能为空！');
  await fillIn(page, { 验证码: await sendCode(page, phone) });
  await submit();
  await told(page, '新密码不能为空！');
  await fillIn(page, { 新密码: 'new-secret' });
  await loseAnswers(page, /forgot-pwd/);
  await submit();
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '密码登录' })).toBeVisible();
  // Signing in with the new password shows that the server has taken it, and not just that the
  // page said so.
  await signIn(page, phone, 'new-secret');
});

test('a changed password ends the sign-in', async ({ page }) => {
  await signIn(page);
  await go(page, 'UpdatePassword', { type: 1 });
  await press(page, '提交');
  await told(page, '旧密码不能为空！');
  await fillIn(page, { 旧密码: 'wrong', 新密码: 'new-secret' });
  await press(page, '提交');
  await told(page, '旧密码错误');
  await fillIn(page, { 旧密码: 'abc123' });
  // When the answer is lost, the old password may have been replaced already. A repeated request
  // must still end in success and not in "旧密码错误".
  await loseAnswers(page, /update-pwd/);
  await press(page, '提交');
  await told(page, '密码已修改，请重新登录');
  await tab(page, '我的').click();
  await expect(page.getByText('登录/注册 >')).toBeVisible();
});

test('the sign-in speaks another language', async ({ page }) => {
  await open(page, 'SelectLanguage');
  await page.getByText('English').click();
  await page.getByText('保存').click();
  await expect(page.getByRole('button', { name: 'Login' })).toBeVisible();
  await expect(page.getByPlaceholder('username')).toBeVisible();
});

test('two members on one phone never mix', async ({ page }) => {
  await signIn(page, '13800138000');
  await open(page);
  await tab(page, '我的').click();
  await expect(page.getByText('张三')).toBeVisible();

  // When signing out is cancelled, the member stays signed in, also after a new start.
  await signOut(page);
  await press(page, '取消');
  await open(page);
  await tab(page, '我的').click();
  await signOut(page);
  await press(page, '确定');
  await expect(page.getByRole('button', { name: '密码登录' })).toBeVisible();
  await open(page);
  await tab(page, '我的').click();
  await expect(page.getByText('登录/注册 >')).toBeVisible();

  // The first member wants to stay signed in. A second one signs in by code: the next start knows neither.
  await signIn(page, '13800138000');
  await open(page, 'DengLu');
  await tab(page, '短信登录').click();
  await expect(button(page, '密码登录')).toHaveCount(0);
  await fillIn(page, { '手机号:': '13800138002' });
  // The number is filled in before the code is requested, because the code goes to the number that
  // stands in the form.
  await fillIn(page, { '验证码:': await sendCode(page, '13800138002') });
  await press(page, '短信登录');
  await tab(page, '我的').click();
  await expect(page.getByText('李四')).toBeVisible();
  await open(page);
  await tab(page, '我的').click();
  await expect(page.getByText('登录/注册 >')).toBeVisible();
});

test('of two members in two tabs of a browser, the next start knows the one who came last', async ({ page, context }) => {
  const second = await context.newPage();
  // A new page in the same browser context shares its storage, so it stands for the next start of
  // the app. The name is compared both on the screen and in the data held by the app, and the page
  // is closed before the second comparison so that it does not linger.
  const knows = async (name: string) => {
    const next = await context.newPage();
    await open(next);
    await tab(next, '我的').click();
    await expect(text(next, name)).toBeVisible();
    const known = await next.evaluate('app.UsUtils.userInfo.fusername');
    await next.close();
    expect(known).toBe(name);
  };
  await signIn(page, '13800138000');
  await signIn(second, '13800138002');

  // The first tab learns something new of its member, who then signs out.
  await server(page, 'row', { table: 'member', key: 'u1', values: { name: '张三丰' } });
  await tab(page, '我的').click();
  await expect(text(page, '张三丰')).toBeVisible();
  await signInKept(page);
  // The first tab has just taken up a new name for its own member. That must not put him back in
  // the place of the second one, who signed in later.
  await knows('李四');
  await signOut(page);
  await press(page, '确定');
  await expect(button(page, '密码登录')).toBeVisible();
  await signInKept(page);
  // Signing out in the first tab ends the sign-in of that tab's member and leaves the other one
  // known.
  await knows('李四');

  // The first tab has the newer sign-in when that of the second one ends.
  await signIn(page, '13800138000');
  // Removing the session row ends the sign-in of u2 alone. A reset would end the other one too,
  // and would undo the new name that is expected below.
  await server(page, 'row', { table: 'session', key: { owner: 'u2' }, values: null });
  await tab(second, '我的').click();
  await expect(button(second, '密码登录')).toBeVisible();
  await signInKept(second);
  await knows('张三丰');
});

/** Opens the first address and gives it another name, which is not saved yet. */
async function rename(page: Page, name: string) {
  await page.getByLabel('编辑').first().click();
  const field = page.getByLabel('收货人');
  // A person could not type before: the busy sign lies over the form until the address is there.
  await expect(field).not.toHaveValue('');
  await field.fill(name);
}

test('a sign-in that ends in the middle of things costs nothing', async ({ page }) => {
  await signIn(page);
  await open(page, 'WoDeDiZhi');
  await rename(page, '李雷');
  // The server forgets all sign-ins.
  await server(page, 'reset');
  await press(page, '保存并使用');
  // The sign-in is asked for once, however many requests were refused.
  await expect(page.getByRole('button', { name: '密码登录' })).toHaveCount(1);
  await enter(page);
  // After signing in again the same member finds the form as he left it. The refused save is not
  // taken as done: he presses the button once more.
  await expect(page.getByLabel('收货人')).toHaveValue('李雷');
  await press(page, '保存并使用');
  await expect(page.getByText('李雷')).toBeVisible();

  // Another member who signs in there finds nothing of the change.
  await rename(page, '韩梅梅');
  await server(page, 'reset');
  await press(page, '保存并使用');
  await enter(page, '13800138002');
  // The form belonged to the member before, so the new one lands on the first tab instead of in
  // it.
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  await tab(page, '我的').click();
  await expect(page.getByText('李四')).toBeVisible();

  // A member who does not sign in again is a guest on the tabs.
  await server(page, 'reset');
  await page.getByText('地址管理').click();
  await press(page, '关闭');
  await expect(page.getByText('登录/注册 >')).toBeVisible();
  await tab(page, '购物车').click();
  await expect(page.getByText('登录后可以查看购物车里的商品')).toBeVisible();
});

test('what was under way when the member went back reaches him, and moves him nowhere', async ({ page }) => {
  await signIn(page);
  await open(page, 'WoDeDiZhi');
  await rename(page, '李雷');
  // The delay keeps the save under way while Escape closes the form. The list must then show the
  // new name although the form that sent it has gone.
  await server(page, 'reply', { path: '/data/save', delay: 1500 });
  await press(page, '保存并使用');
  await page.keyboard.press('Escape');
  await expect(page.getByText('李雷')).toBeVisible();
  await expect(page.getByText('我的地址')).toBeVisible();

  await open(page, 'DengLu');
  await fillIn(page, { '手机号:': '13800138002', '密    码:': 'abc123' });
  await tick(page, '已阅读并已同意');
  await server(page, 'reply', { path: '/login/sso-login', delay: 1500 });
  await press(page, '密码登录');
  await page.keyboard.press('Escape');
  await tab(page, '分类').click();
  // The wait is longer than the delay of 1500, so the answer has come by now. If it still moved
  // the member, another tab would be selected.
  await page.waitForTimeout(2500);
  await expect(tab(page, '分类')).toHaveAttribute('aria-selected', 'true');
});

test('a slow server is asked once, and a failing one can be tried again', async ({ page }) => {
  await open(page, 'DengLu');
  await fillIn(page, { '手机号:': '13800138000', '密    码:': 'abc123' });
  await tick(page, '已阅读并已同意');
  await server(page, 'reply', { path: '/login/sso-login', status: 500 });
  await press(page, '密码登录');
  await told(page, '服务器出错了');
  // This time the password is accepted and the step after it fails, when the member's details are
  // fetched. The button must be usable again after either failure.
  await server(page, 'reply', { path: '/sys/user/detail', status: 500 });
  await press(page, '密码登录');
  await told(page, '服务器出错了');

  // The two failed attempts are already on the server's list, so only the difference to this count
  // tells what the double press caused.
  const before = (await asked(page, '/login/sso-login')).length;
  await server(page, 'reply', { path: '/login/sso-login', delay: 3000 });
  const { x, y } = (await page.getByRole('button', { name: '密码登录' }).boundingBox())!;
  // The mouse is sent to a fixed point inside the button. A click on the button itself would wait
  // until nothing covers it, and so would not press a second time while "登录中" is shown.
  await page.mouse.click(x + 50, y + 20);
  await expect(page.getByText('登录中')).toBeVisible();
  await page.mouse.click(x + 50, y + 20);
  await expect(tab(page, '我的')).toBeVisible();
  expect((await asked(page, '/login/sso-login')).length - before).toBe(1);
});

test('a scanned code lets a browser in, whatever stands in the code', async ({ page }) => {
  await signIn(page);
  // The slash, the blank and the question mark would each change an address if they were put into
  // it as they are: "../" climbs a level and "?" begins the query.
  await go(page, 'ScanCodeLogin', { uuid: '../a b?c' });
  await expect(page.getByText('网页端登录确认')).toBeVisible();
  await press(page, '登录');
  await expect(page.getByText('登录成功')).toBeVisible();
  await expect(tab(page, '首页')).toBeVisible();
});
