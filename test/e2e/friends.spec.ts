/*
 * Follows a member through inviting friends, following fans, paying for activities and complaining
 * about a chat. The browser shows what the member sees, while `TestClient` talks to the server
 * directly, once as the invited guest and once to read back what was stored. `row` finds an entry
 * of a list by the words in it, taking the innermost `div` that holds them all. Waits for
 * downloads and answers are set up before the press that causes them, and failures are staged just
 * as early.
 */
import { expect, type Page } from '@playwright/test';
import { ChatComplaints } from '#/pages/APP/GeRenZhongXin/LiaoTianTouSu/dataset/LiaoTianTouSu';
import { TestClient } from '#/server/core/testClient';
import {
  answer, button, enter, go, loseAnswers, open, press, provider, scrollTo, server, signIn, tab, test, text,
} from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

/** A row of a list, by what stands in it. */
const row = (page: Page, ...words: (string | RegExp)[]) =>
  words.reduce((found, hasText) => found.filter({ hasText }), page.locator('div')).last();

test('a member invites friends, and sees who has come', async ({ page, baseURL, context }) => {
  // The test reads the copied link back from the clipboard, which the browser allows only with
  // these permissions.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page);
  await tab(page, '我的').click();
  await press(page, '邀请好友');
  await expect(page.getByLabel('25人')).toBeVisible();
  await expect(page.getByLabel('11盒')).toBeVisible();

  await press(page, '立即邀请，拿奖励');
  await expect(text(page, '复制成功！')).toBeVisible();
  const link = await page.evaluate(() => navigator.clipboard.readText());
  // The link ends in the member's own id, the same `referrer` that the guest hands in below when
  // he registers.
  expect(link).toBe(`${baseURL}/render/1000001/pelv/H5/H5YaoQingHaoYou/index.html?referrer=u1`);

  await press(page, '查看我的二维码');
  await press(page, '保存二维码至相册');
  // The wait is created before the dialog is answered, since a download that starts earlier would
  // go unnoticed.
  const saved = page.waitForEvent('download');
  await answer(page, '确定');
  await saved;
  await press(page, '关闭');
  await press(page, '规则说明');
  await press(page, '我知道了');
  await expect(text(page, '我知道了')).toHaveCount(0);

  // Meanwhile somebody registers by the link.
  const guest = new TestClient(baseURL!);
  // The code has to be requested first. Only then can the test route hand out what was sent to
  // that number.
  await guest.post('/sms/captcha', { phone: '15500000009' });
  const { code: captcha } = await guest.post('/test/sms', { phone: '15500000009' });
  const unit = '/pelv/APP/GeRenZhongXin/H5YaoQingHaoYou/func/YaoQingHaoYou.func';
  // Registering with u1 as the referrer adds the guest to the records below and raises the number
  // of friends from 25 to 26.
  expect(await guest.post(`${unit}?ftype=1`, { phone: '15500000009', captcha, referrer: 'u1' })).toMatchObject({ status: 200 });
  await press(page, '查看邀请记录');
  await expect(text(page, '王五')).toBeVisible();
  await expect(text(page, '用户0009')).toBeVisible();
  // A friend who has paid for five months has earned the member a box, one who has paid for four not yet.
  await page.mouse.move(195, 500);
  // Turns the wheel and looks again until 罗成 is in view. The look gives up after 200 ms, so that a
  // miss quickly leads to the next turn.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    await expect(text(page, '罗成')).toBeInViewport({ timeout: 200 });
  }).toPass();
  // The pattern 发放 fits both states, so the row is found whichever it shows and the expectation
  // alone decides between them.
  await expect(row(page, '马良', /发放/)).toContainText('已发放');
  await expect(row(page, '罗成', /发放/)).toContainText('未发放');
  await scrollTo(page, '安宁');
  await press(page, '返回');
  await expect(page.getByLabel('26人')).toBeVisible();
});

test('a guest signs in before he invites anybody', async ({ page }) => {
  await open(page);
  await tab(page, '我的').click();
  await press(page, '邀请好友');
  await enter(page);
  // The number appears without a second press of 邀请好友, so signing in has to lead on to the page
  // that the guest had asked for.
  await expect(page.getByLabel('25人')).toBeVisible();
});

test('what stands over a list comes with it, when both had failed', async ({ page }) => {
  await signIn(page);
  // Every query fails from here on, both the one for the list and the one for what stands above
  // it. Signing in comes first because it may need queries itself.
  await page.route(/data\/query/, (route) => route.abort());
  await go(page, 'YaoQingHaoYouJiLu');
  await expect(button(page, '刷新')).toBeVisible();
  await page.unroute(/data\/query/);
  // A single press has to bring back both names, although there were two failures.
  await press(page, '刷新');
  await expect(text(page, '许诺')).toBeVisible();
  await expect(text(page, '王五')).toBeVisible();
});

test('fans are followed back and left again, and the posts say how many there are', async ({ page }) => {
  await signIn(page);
  await tab(page, '我的').click();
  await press(page, /粉丝$/);
  await expect(text(page, '邹游')).toBeVisible();
  // Found by its row and not by its own label, so the locator still holds when the label turns
  // into 互相关注, which the pattern 关注 also matches.
  const follow = row(page, '邹游', /关注/).getByRole('button');
  // The answer gets lost, the follow does not.
  await loseAnswers(page, /WoDeFenSi.func\?ftype/);
  const told = page.waitForResponse(/data\/query/);
  await press(page, follow);
  // Checked before and after the next query is answered: the label has to change in spite of the
  // lost answer, and the reloaded data must not turn it back.
  await expect(follow).toHaveText('互相关注');
  await told;
  await expect(follow).toHaveText('互相关注');
  await go(page, 'WoDeDongTai');
  // Numbers and labels run together in the text of the row: 31 fans, then 5 followed.
  await expect(row(page, '获赞与收藏', '粉丝')).toHaveText(/^31粉丝5关注/);
});

test('activities say how far they have come, and what is unpaid is paid there', async ({ page }) => {
  await signIn(page);
  await go(page, 'WoDeHuoDong');
  await expect(text(page, '进行中')).toHaveCount(2);
  await expect(text(page, '已完成')).toHaveCount(1);
  await expect(text(page, '已退还')).toHaveCount(2);
  await expect(button(page, '查看')).toHaveCount(3);

  await press(page, '去支付');
  await press(page, '确认');
  await press(page, '支付体验金');
  await page.getByRole('checkbox', { name: '微信支付' }).click();
  await press(page, '去付款');
  await provider(page, '确认支付');
  await answer(page, '确定');
  await press(page, '返回');
  // The paid activity joins the three that offered 查看 before, which makes four, and none is left
  // to pay.
  await expect(button(page, '查看')).toHaveCount(4);
  await expect(button(page, '去支付')).toHaveCount(0);

  // The row is picked by its 29次, and the same figure on the detail page shows that the right
  // activity has opened.
  await press(page, row(page, '29次', '查看').getByRole('button'));
  await expect(text(page, '活动详情')).toBeVisible();
  await expect(text(page, '29次')).toBeVisible();
});

test('a complaint is stored once, with the reason chosen last', async ({ page, baseURL }) => {
  await signIn(page);
  await go(page, 'LiaoTianTouSu');
  await press(page, '举报');
  await expect(text(page, '请选择举报原因！')).toBeVisible();
  // The server has it, and the app never hears of it.
  await loseAnswers(page, /data\/save/);
  await page.getByRole('radio', { name: '垃圾广告' }).click();
  await press(page, '举报');
  await expect(page.getByRole('alert').filter({ hasText: '网络' })).toBeVisible();
  // The server already holds a complaint with 垃圾广告 from the lost attempt, so the repeat has to
  // replace the reason and not only be recognised.
  await page.getByRole('radio', { name: '虚假信息' }).click();
  await press(page, '举报', 2);
  await expect(text(page, '投诉成功')).toHaveCount(1);
  await expect(tab(page, '我的')).toBeVisible();
  const member = await new TestClient(baseURL!).signIn('13800138000');
  // An array of one element matches only a single stored row, so a second complaint would fail
  // here just as the old reason would.
  expect(await member.rows(ChatComplaints)).toMatchObject([{ Fcontent: '虚假信息', SYS_FOPERATOR: 'u1', SYS_FOPERATORNAME: '张三' }]);
});
