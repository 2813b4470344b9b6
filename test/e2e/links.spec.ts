/*
 * Opens the app and its web pages through links, as they arrive from friends, messengers or other
 * screens. The first tests follow an invitation and an article, outside the app and in a frame
 * within it, and watch which paths the page asks for. The later ones hand screens false names,
 * sums and addresses and check that none of them is shown or used. The recording of requests has
 * to start before the page is opened, or the first ones are missing.
 */
import { expect, type Page } from '@playwright/test';
import { MyWallet } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/dataset/WoDeQianBao';
import { button, fillIn, go, loseAnswers, open, press, server, signIn, test, text, untilQuiet } from './app';

test.beforeEach(({ page }) => server(page, 'reset'));

const invitation = '/render/1000001/pelv/H5/H5YaoQingHaoYou/index.html?referrer=u3';
const article = (number: string) => `/render/1000001/pelv/H5/H5ZiXunXiangQing/index.html?id=${number}&pn=pelv/1000001`;
/**
 * The text carries tags on purpose: the tests look for it letter by letter, which fails if the
 * page turns <b> into bold type.
 */
const written = { owner: 'u1', title: '早睡的第一周', text: '第一天：<b>十点</b>', category: '睡眠', shown: true, deleted: false };

/** What the page asks the server for, by its path. */
function asked(page: Page) {
  // The array is returned empty and grows with each request, so a test reads it when it needs it.
  // Only the path is kept; parameters after "?" do not count.
  const paths: string[] = [];
  page.on('request', (request) => paths.push(new URL(request.url()).pathname));
  return paths;
}

test('a friend registers by a link, on a network that loses answers, and gets the app', async ({ page, context }) => {
  const paths = asked(page);
  // Messengers append parameters of their own.
  await page.goto(`${invitation}&from=singlemessage`);
  const phone = page.getByLabel('手机号');
  // Eleven digits, so the length is right and the refusal comes from the digits themselves. It
  // appears on leaving the field, before anything is sent.
  await phone.fill('12345678901');
  await phone.blur();
  await expect(text(page, '手机号格式不正确')).toBeVisible();
  // No data of the shop has been loaded, and no other screen lies beneath.
  expect(paths.filter((path) => /data|banner/.test(path))).toEqual([]);
  await expect(button(page, '返回')).toHaveCount(0);

  await press(page, '提交');
  await expect(text(page, '短信验证码不能为空')).toBeVisible();
  await fillIn(page, { 手机号: '19900000001' });
  await press(page, '获取验证码');
  await expect(text(page, /^\d+s/)).toBeVisible();
  const { code } = await server(page, 'sms', { phone: '19900000001' });
  await fillIn(page, { 验证码: code });
  // 提交 is pressed once. The page has to ask again by itself, and the server has to take the
  // repeated registration as the same one, or 注册成功 would not appear.
  await loseAnswers(page, /ftype=1/, 2);
  await press(page, '提交');
  await expect(text(page, '注册成功')).toBeVisible();

  await press(page, '活动规则');
  await press(page, '我知道了');
  // The new page may open during the press, so the wait for it is set up first.
  const opened = context.waitForEvent('page');
  await press(page, '立即下载');
  await expect((await opened).getByRole('link')).toBeVisible();
});

test('within the app the invitation stands below one title', async ({ page }) => {
  await open(page);
  await go(page, 'pelv/APP/GeRenZhongXin/H5YaoQingHaoYou/view/YaoQingHaoYou', { referrer: 'u3' });
  const invitation = page.frameLocator('iframe');
  await expect(invitation.getByLabel('手机号')).toBeVisible();
  await expect(text(page, 'Anvor之家')).toBeVisible();
  // The app's own bar shows the title, so the framed page must leave its own out.
  await expect(invitation.getByText('Anvor之家')).toHaveCount(0);
  await expect(button(page, '确定')).toHaveCount(0);
});

test('within the app an article that a friend has sent does not ask for the app', async ({ page, baseURL }) => {
  await server(page, 'row', { table: 'article', key: 'ZX1', values: written });
  await open(page);
  await go(page, 'WebExplorer', { uri: baseURL + article('ZX1') });
  const read = page.frameLocator('iframe');
  await expect(read.getByText(written.text)).toBeVisible();
  await expect(read.getByText('打开APP')).toHaveCount(0);
});

test('an article is read without the app, and leads there', async ({ browser, baseURL }) => {
  const userAgent = 'Mozilla/5.0 (Linux; Android 14) Chrome/130 Mobile';
  // A phone's browser outside the app needs a context of its own, which the test closes itself at
  // the end.
  const context = await browser.newContext({ baseURL, userAgent, viewport: { width: 390, height: 844 }, locale: 'zh-CN' });
  const page = await context.newPage();
  await server(page, 'row', { table: 'article', key: 'ZX1', values: written });
  const paths = asked(page);
  await page.goto(article('ZX1'));
  // Members' words are never read as HTML.
  await expect(text(page, written.text)).toBeVisible();
  await expect(text(page, '未关注')).toBeVisible();
  await expect(page).toHaveTitle(`资讯详情_${written.title}`);
  // The exact list matters: reading an article costs one query, and nothing of the shop is loaded
  // along with it.
  expect(paths.filter((path) => /data|banner/.test(path))).toEqual(['/data/query']);

  await press(page, '打开APP');
  await expect(page).toHaveURL(/YaoQingHaoYou\.func\?ftype=2/);

  await page.goto(article('none'));
  await expect(text(page, '这篇文章已经不在了')).toBeVisible();

  // On a computer's wide screen the article is read in a frame.
  const desk = await browser.newPage({ baseURL, viewport: { width: 1280, height: 800 } });
  await desk.goto(article('ZX1'));
  // The title has to reach the outer page, although the article is in the frame.
  await expect(desk).toHaveTitle(`资讯详情_${written.title}`);
  await desk.close();
  await context.close();
});

test('a link says what a page shows, and brings nothing that is used there', async ({ page }) => {
  // A marker that no screen shows of its own accord. Where it appears, the screen has taken it
  // from the link; 99999 does the same for sums.
  const thief = '小偷';
  const told = (customData: object) => ({ push: { customData } });
  const rows = (targetDataSource: string, row: object) => ({ push: { type: 'customData', targetDataSource, data: [row] } });
  const queryCdions = [{ target: 'FGUID', value: '1' }];
  const address = { Fconsignee: thief, Fphone: '13900000000', Fprovince: '上海市', Faddress: '东路 1 号' };
  const links: [screen: string, params: object][] = [
    ['TuiKaShenQing', rows('uG3p4KN104aa9d8', { Faccount: '62220000', FuserName: thief })],
    ['TouTiao_FaBuWenZhang', rows('wLAFYOTOabb6e62', { Ftitle: thief, FcontentHtml: thief })],
    ['LiBaoLingQu', { callback: { type: 'push', pushId: 'MbPushData_c0nt0Djy', data: address } }],
    ['JIMFriendApplication', { applyId: 1, chatId: 'u9', chatName: thief }],
    ['Policy', { title: thief }],
    ['WoDeDiZhi', { push: { type: 'pushview', targetDataSource: thief, queryCdions } }],
    ['WoDeQianBao', { push: { targetDataSource: MyWallet.id, queryCdions: [{ ...queryCdions[0], sign: 'constructor' }] } }],
    ['GouMaiLiPinKa', told({ Fid: 'LPK0001', Fmoney: thief, Fmoney1_LL: 99999, SYS_FOPERATORNAME: thief, Fwords: thief })],
    ['pelv/APP/GeRenZhongXin/LiPinKa/view/ZhiFuChengGong', told({ payMoney: 99999 })],
    ['pelv/APP/DingDanGuanLi/GouWuChe/view/ZhiFuChengGong', told({ payMoney: 99999 })],
    ['ZhangFangRiXiaoShouE', told({ startTime: thief })],
    ['ShangPinSouSuoJieGuo', told({ param: 2024 })],
    ['KaiFaPiao', told({ FCOUNT: 1, Ftype: thief, FNUMBERS: thief })],
    ['ZhuCe', told({ phone: thief, captcha: thief })],
    ['ZhuCeChengGong', told({ phone: thief })],
    ['TiJiaoChengGongDaiShenHe', told({ ftype1: thief })],
  ];
  await signIn(page, '13800138002');
  for (const [screen, params] of links) {
    await untilQuiet(page, () => open(page, screen, params));
    // innerText leaves out what stands in input fields, so their values are added. A name filled
    // into a form counts as much as one in the text.
    const words = await page.evaluate(() =>
      [document.body.innerText, ...[...document.querySelectorAll('input, textarea')].map((field) => (field as HTMLInputElement).value)].join());
    // A soft check lets the loop go on to the other screens, and the screen's name in the message
    // tells which one failed.
    expect.soft(words, screen).not.toMatch(/小偷|99999|TypeError/);
  }
});

test('in the wallet and the 3D shop the member is himself, whatever a link names', async ({ page, baseURL }) => {
  await signIn(page);
  const site = page.frameLocator('iframe');
  // The link names another member's phone and id. The frame must be signed on with those of the
  // member who is signed in, which the decoded parameters show.
  await open(page, 'QianBao', { push: { customData: { phone: '13800138002', userId: 'u2' } } });
  await expect(site.getByText(/^张三/).first()).toBeVisible();
  const [, signOn] = (await page.locator('iframe').getAttribute('src'))!.split('params=');
  expect(atob(signOn)).toMatch(/^username=13800138000&.*outUserId=u1$/);
  await open(page, 'DianPu3DYeMian', { push: { customData: { FshopId: 'DP000001&token=1' } } });
  const address = new URL((await page.locator('iframe').getAttribute('src'))!);
  // get returns the first token in the address. If the "&token=1" in the shop's id were taken as a
  // parameter and stood first, it would give "1" instead of the app's own.
  expect(address.searchParams.get('token')).toBe(await page.evaluate('app.UsUtils.lgToken'));
  const url = `${baseURL}/wallet/#/?params=${btoa('ticket=1')}`;
  await untilQuiet(page, () => open(page, 'ShangPinXiangQingSuYuanYe', { push: { customData: { url } } }));
  await expect(page.locator('iframe')).toHaveCount(0);
});
