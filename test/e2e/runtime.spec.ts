/*
 * Puts the framework beneath the pages under strain: slow, refused and lost requests, errors while
 * drawing, odd addresses, storage shared by tabs, and memory. A beforeEach resets the server; a
 * test then often prepares replies before it opens the page that will ask for them. Many tests
 * reach into the running app through the global app inside page.evaluate, so they first wait until
 * the app has started. What they check is mostly what people would see, and in some cases the
 * server's log of requests.
 */
import { expect, type Page } from '@playwright/test';
import { enter, go, open, press, server, signIn, signInKept, tab, test, text, untilQuiet } from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;
declare const cm: any;

test.beforeEach(({ page }) => server(page, 'reset'));

/** The pen beside that name: in the innermost part of the page that has both. */
const edit = (page: Page, name: string) => {
  const pen = page.getByLabel('编辑');
  // Matches come in document order, where an outer div stands before those inside it. The last one
  // that has both the name and a pen is therefore the innermost.
  return page.locator('div', { has: page.getByText(name) }).filter({ has: pen }).last().getByLabel('编辑').click();
};

/** A page that is opened through its func unit first asks the server which fields may be edited. */
const list = { func: { path: '/pelv/APP/GeRenZhongXin/DiZhiGuanLi/func/WoDeDiZhi.func' } };

test('on a slow server addresses are added, edited and deleted, and the list knows it', async ({ page }) => {
  // A member who wants to stay signed in is known when an address opens the app anew.
  await open(page, 'login');
  await page.evaluate(() => localStorage.setItem('auto_login', 'true'));
  await page.getByPlaceholder('请输入用户名').fill('13800138000');
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await press(page, '登录');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await signInKept(page);

  // Set after the sign-in, which thus runs at normal speed. From here on queries and saves take
  // 400 ms longer, so the list has to catch up with a change after the form has closed.
  for (const path of ['/data/query', '/data/save']) await server(page, 'reply', { path, times: 50, delay: 400 });
  await open(page, 'WoDeDiZhi');
  await press(page, '新增');
  await page.getByLabel('收货人').fill('李雷');
  await page.getByLabel('手机号').fill('16600000000');
  await page.getByLabel('详细地址').fill('中山北路 12 号');
  await page.getByRole('button', { name: '所在地区' }).click();
  for (const name of ['江苏省', '徐州市', '鼓楼区']) await page.getByText(name, { exact: true }).click();
  await press(page, '保存并使用');

  const row = page.getByText('李雷');
  await expect(row).toBeVisible();
  await edit(page, '李雷');
  await expect(page.getByLabel('收货人')).toHaveValue('李雷');
  await page.getByLabel('收货人').fill('韩梅梅');
  await press(page, '保存并使用');
  await expect(page.getByText('韩梅梅')).toBeVisible();
  // The old name must be gone, otherwise the edit would have added a second address instead of
  // changing the first.
  await expect(row).toHaveCount(0);

  await edit(page, '韩梅梅');
  await press(page, '删除');
  await press(page, '确定');
  // Another address has to be visible first. Without this, a list that is still empty would pass
  // for one from which the address was deleted.
  await expect(page.getByText('徐汇区')).toBeVisible();
  await expect(page.getByText('韩梅梅')).toHaveCount(0);
});

test('a page whose policy is refused can be tried again', async ({ page }) => {
  await signIn(page);
  // The failure is used up by the first attempt, so the refresh below gets a real policy.
  await server(page, 'reply', { path: '/data/policy', status: 500 });
  await go(page, 'Fields', list);
  await expect(page.getByText('创建策略数据集失败')).toBeVisible();
  // Without a policy it is unknown which fields may be edited, so none may be shown.
  await expect(page.getByText('选择封面')).toHaveCount(0);
  await press(page, '刷新');
  await expect(page.getByText('选择封面')).toBeVisible();
});

test('a page whose row is there keeps it when it cannot load anew', async ({ page }) => {
  await server(page, 'reset');
  await signIn(page, '13800138009');
  await tab(page, '我的').click();
  await press(page, '我要开店');
  await expect(text(page, '审核中')).toBeVisible();
  await go(page, 'YiJianFanKui');
  // Queries fail from here on, after the row has been loaded. Going back makes the page ask again,
  // and this failure may add a message but must not replace the row with the notice for a page
  // that has nothing.
  await page.route(/data.query/, (route) => route.abort());
  await press(page, '返回');
  await expect(text(page, '网络请求失败')).toBeVisible();
  await expect(text(page, '审核中')).toBeVisible();
  await expect(text(page, '没有加载出来，请再试一次')).toHaveCount(0);
});

test('who goes back before a page is there hears no more of it', async ({ page }) => {
  await signIn(page);
  // Counts the pages of that route which are still registered. Inside this test the name hides the
  // imported open.
  const open = () => page.evaluate(() => cm.getPageRefs(app.config.findRouteName('Fields')).length);
  // Half a second leaves time to go back while the policy is still under way.
  await server(page, 'reply', { path: '/data/policy', delay: 500 });
  await go(page, 'Fields', list);
  await expect.poll(open).toBe(1);
  await page.goBack();
  await expect.poll(open).toBe(0);

  // Gives the page time for further requests, which it must not send.
  await page.waitForTimeout(1000);
  const { dataPack } = await server(page, 'requests');
  // Looks for the name anywhere in the logged request, so that requests of other pages to the same
  // path do not count.
  const about = (path: string) =>
    dataPack.filter((asked: any) => asked.path === path && /TrialReport/.test(JSON.stringify(asked)));
  // The policy was asked for once, before the page was left. Its late answer must not set off the
  // query for the rows.
  expect([about('/data/policy').length, about('/data/query').length]).toEqual([1, 0]);
  await expect(page.getByRole('alert').or(page.getByRole('alertdialog'))).toHaveCount(0);
});

test('an error while a tab is drawn stays in that tab, and it can be tried again', async ({ page }) => {
  await open(page, 'Controls');
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  await tab('操作');
  await expect(page.getByRole('button', { name: '打开表单' }).first()).toBeVisible();
  await page.evaluate(() => {
    // The throwing method is put on this one instance, and forceUpdate has it drawn at once. The
    // refresh at the end can succeed because it does not go on with the broken drawing.
    const broken = app.findPage('Actions');
    broken.__render = () => {
      throw new Error('A row came without its lines');
    };
    broken.forceUpdate();
  });
  const sentence = page.getByText('这一页暂时打不开');
  await expect(sentence).toBeVisible();
  // The neighbouring tab still works, so the error has not taken down the whole page.
  await tab('展示');
  await expect(page.getByText('当前记录')).toBeVisible();
  await tab('操作');
  await press(page, '刷新');
  await expect(page.getByRole('button', { name: '打开表单' }).first()).toBeVisible();
  await expect(sentence).toHaveCount(0);
});

test('tabs turn also beneath another page, in a window that becomes lower meanwhile', async ({ page }) => {
  await open(page, 'Lists');
  await expect(text(page, '明前龙井茶')).toBeInViewport();
  await go(page, 'GuanYuPingTai');
  await expect(text(page, '明前龙井茶')).toBeHidden();
  // Pages count from 0: the goods are page 0, the shops page 1. The turn happens while the screen
  // is covered, and the lower window follows at once, so the position has to be right on return
  // although nobody saw it move.
  await page.evaluate(() => app.findPage('Lists').MbPagerView_goodTabs.setPage(1));
  await page.setViewportSize({ width: 390, height: 700 });
  // The pages no longer look whether they have turned.
  await page.waitForTimeout(400);
  await press(page, '返回');
  await expect(text(page, '康源健康生活馆')).toBeInViewport();
});

test('an address opens what it names, and leads to no other server', async ({ page, baseURL }) => {
  // Listens before the first page opens, since requests made earlier would be missed.
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await open(page, 'WebExplorer', { uri: 'https://prizes.example/login' });
  await expect(page.locator('iframe')).toBeVisible();
  // Addresses that do not begin with http, such as data or blob, lead to no server and are left
  // out. The frame may be there, but nothing may have been fetched from the host that the address
  // names.
  expect(asked.filter((url) => url.startsWith('http') && !url.startsWith(baseURL!))).toEqual([]);

  // The JSON breaks off in the middle. The screen must open all the same, without parameters.
  await page.goto('/?open=ZhuCe&params={"push":');
  await expect(page.getByRole('heading', { name: '注册' })).toBeVisible();
  // The wait begins before the navigation, because the message may come while the page is still
  // loading.
  const told = page.waitForEvent('console', (message) => /misnamed.*Nowhere/.test(message.text()));
  await page.goto('/?open=Nowhere');
  await told;
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible();
});

test('requests that are refused together open the sign-in once', async ({ page }) => {
  await signIn(page);
  // The server forgets who is signed in.
  await server(page, 'reset');
  const opened = await page.evaluate(async () => {
    // A route gets a new key whenever it is opened. Collecting keys in a set counts openings, even
    // if one login screen had already closed again, while repeated state events for the same
    // screen add nothing.
    const keys = new Set<string>();
    const login = app.AppConfig.loginScreen.routeName;
    app.navigationRef.addListener('state', () => {
      for (const { name, key } of app.getRoutes()) if (name === login) keys.add(key);
    });
    const ask = () => app.request({ url: app.AppConfig.userDetail, method: 'POST' });
    // Both requests may be rejected, which allSettled puts up with. The 300 ms afterwards give a
    // second login screen the time to show up.
    await Promise.allSettled([ask(), ask()]);
    await new Promise((resolve) => setTimeout(resolve, 300));
    return keys.size;
  });
  expect(opened).toBe(1);
  await expect(page.getByRole('button', { name: '密码登录' })).toHaveCount(1);
});

test('documents are written in order, and are there after a new start', async ({ page }) => {
  await open(page);
  await page.waitForFunction('window.app');
  const read = () =>
    page.evaluate(
      () =>
        new Promise((resolve) => {
          // Newest first. The limit lies above the 703 documents that are expected, so the length
          // that is returned is the true total.
          const sort = { at: -1 };
          new app.Mongodb('letters').query({}, { sort, limit: 1000 }, (_error: Error, found: any[]) =>
            resolve([...found.slice(0, 3), found.length]));
        }),
    );
  await page.evaluate(
    () =>
      new Promise((resolve) => {
        const letters = new app.Mongodb('letters');
        // More than are read at once.
        letters.insert(Array.from({ length: 700 }, (_, _id) => ({ _id, at: -_id })));
        // None of these writes is waited for. The update needs the third letter to be there and
        // the removal needs the fourth, so the outcome is right only if they are carried out in
        // the order of the calls. The find comes last, and its callback ends the wait.
        for (const at of [2, 1, 4, 3]) letters.insert({ _id: `letter ${at}`, at });
        letters.update({ _id: 'letter 3' }, { isRead: true });
        letters.remove({ at: { $gt: 3 } });
        letters.find({}, resolve, true);
      }),
  );
  // 700 documents and 4 letters make 704, and removing those above 3 takes letter 4, which leaves
  // 703. The 700 have ranks from 0 down to -699, so the three letters come first.
  const kept = [{ _id: 'letter 3', at: 3, isRead: true }, { _id: 'letter 2', at: 2 }, { _id: 'letter 1', at: 1 }, 703];
  expect(await read()).toEqual(kept);
  // A reload drops what the page held in memory, so the second reading has to come from what was
  // stored.
  await page.reload();
  await page.waitForFunction('window.app');
  expect(await read()).toEqual(kept);
});

test('two tabs lose nothing of what either of them stores', async ({ page, context }) => {
  const tabs = [page, await context.newPage()];
  const known = (tab: Page) =>
    tab.evaluate(() => new Promise<{ _id: string }[]>((resolve) =>
      new app.Mongodb('notes').find({}, (_error: Error, found: { _id: string }[]) => resolve(found))));
  // Each has read what there is before the other writes.
  for (const tab of tabs) {
    await open(tab);
    await tab.waitForFunction('window.app');
    expect(await known(tab)).toEqual([]);
  }
  // Both tabs write at the same time, while each still knows the store as empty. Within one tab an
  // insert waits for the one before, which gives its ten notes a definite order.
  await Promise.all(tabs.map((tab, number) =>
    tab.evaluate(async (number) => {
      const insert = (_id: string) => new Promise((done) => new app.Mongodb('notes').insert({ _id }, done));
      // The letters run backwards, so a result sorted by _id could not pass for the order of
      // storing.
      for (const name of 'jihgfedcba') await insert(`${name}${number}`);
    }, number)));
  await page.reload();
  await page.waitForFunction('window.app');
  const found = (await known(page)).map(({ _id }) => _id);
  // Ten letters from two tabs, from j0 to a0 and from j1 to a1, make 20.
  expect(found).toHaveLength(20);
  // Each tab's own are in the order in which it stored them.
  for (const number of ['0', '1'])
    expect(found.filter((id) => id.endsWith(number)).map(([name]) => name).join('')).toBe('jihgfedcba');
});

test('an app without a login screen asks for the sign-in over the page, and the page stays', async ({ page }) => {
  await open(page, 'WoDe_SheZhi');
  await page.waitForFunction('window.app');
  await page.evaluate(() => {
    // With both the login screen and the theme's modal gone, the app has to bring its own form.
    delete app.AppConfig.loginScreen;
    app.DefaultTheme.LoginModal = undefined;
    const ask = () => app.request({ url: app.AppConfig.userDetail, method: 'POST' }).catch(() => {});
    // Two refused requests must share one form: Playwright does not fill a field that it finds
    // twice. The void keeps evaluate from waiting for the requests.
    void Promise.all([ask(), ask()]);
  });
  const form = page.getByRole('form', { name: '登录' });
  await form.getByPlaceholder('请输入用户名').fill('13800138000');
  await form.getByPlaceholder('请输入密码').fill('abc123');
  await form.getByRole('button', { name: '登录', exact: true }).click();
  await expect(page.getByText('登录成功')).toBeVisible();
  await expect(form).toHaveCount(0);
  await expect(page.getByRole('heading', { name: '设置' })).toBeVisible();
});

test("without a login screen the theme's sheet asks for the sign-in, and goes with it, wherever that was done", async ({ page }) => {
  const [settings, other] = [page.getByRole('heading', { name: '设置' }), text(page, '其他号码登录')];
  // Signs out inside the running app, then sends a request that needs a member. The request is not
  // returned, so evaluate ends at once and the test can deal with the sheet.
  const askForSignIn = () =>
    page.evaluate(() => {
      delete app.AppConfig.loginScreen;
      app.UsUtils.signOut();
      app.request({ url: app.AppConfig.userDetail, method: 'POST' }).catch(() => {});
    });
  await open(page, 'WoDe_SheZhi');
  await expect(settings).toBeVisible();
  await page.waitForFunction('window.app');
  await askForSignIn();
  await other.click();
  await enter(page);
  await expect(settings).toBeVisible();
  await expect(other).toHaveCount(0);

  // For another member the app begins anew, as it does after the login screen.
  await askForSignIn();
  await expect(other).toBeVisible();
  // Signs in past the sheet, which has to notice this by itself.
  await page.evaluate(() => app.LoginFunc.login('13800138002', 'abc123'));
  await expect(tab(page, '首页')).toBeVisible();
});

test('other letters are everywhere at once: in rows, and in lines that are drawn only when they change', async ({ page }) => {
  const size = (words: string) => text(page, words).first().evaluate((element) => getComputedStyle(element).fontSize);
  await signIn(page);
  await tab(page, '购物车').click();
  await expect.poll(() => size('东北椴树蜜')).toBe('14px');
  await go(page, 'WoDeZuJi');
  await expect.poll(() => size('茉莉花茶')).toBe('14px');

  await go(page, 'FontSizeSetting');
  const slider = page.getByRole('slider', { name: '字体大小' });
  // Two pixels before the right end is the largest size, which turns 14px into 24px below.
  await slider.click({ position: { x: (await slider.boundingBox())!.width - 2, y: 10 } });
  await press(page, '完成');
  await press(page, '确定');
  await expect.poll(() => size('茉莉花茶')).toBe('24px');
  await press(page, '返回');
  // The cart lay beneath the other pages during the change and was not opened anew.
  await expect.poll(() => size('东北椴树蜜')).toBe('24px');
});

test('a picture on its way has its ground, and nothing behind it once it is there', async ({ page }) => {
  let arrive = () => {};
  // The pictures are held back until arrive is called, so the state before their arrival lasts as
  // long as the check needs.
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/sample\/goods/, async (route) => {
    await arrival;
    await route.continue();
  });
  const grounds = () =>
    page.evaluate(() => {
      // The tabs below have no size.
      const isSeen = ({ src, width, y }: HTMLImageElement) => src.includes('sample/goods') && width > 0 && y < innerHeight;
      const pictures = [...document.images].filter(isSeen);
      // The element before a picture is its ground. The set leaves one entry if the grounds agree,
      // and none while no picture is there, so the polls below cannot pass on an empty page.
      return [...new Set(pictures.map((picture) => getComputedStyle(picture.previousElementSibling!).backgroundColor))];
    });
  await open(page, 'ShangPinSouSuoJieGuo');
  await expect.poll(grounds).toEqual(['rgb(236, 232, 239)']);
  arrive();
  await expect.poll(grounds).toEqual(['rgba(0, 0, 0, 0)']);
});

test('a page that has gone leaves the memory, with its pictures', async ({ page }) => {
  const browser = await page.context().newCDPSession(page);
  const countNodes = async () => {
    // Nodes that merely wait for the garbage collector would count as leaked.
    await browser.send('HeapProfiler.collectGarbage');
    return (await browser.send('Memory.getDOMCounters')).nodes;
  };
  const visit = async () => {
    await untilQuiet(page, () => go(page, 'DianPuXiangQing', { push: { customData: { shopId: 'DP000001' } } }));
    await untilQuiet(page, () => press(page, '返回'));
  };
  await untilQuiet(page, () => open(page));
  // The first visit may load things that stay for good, so the count starts after it.
  await visit();
  const before = await countNodes();
  // If the pages stayed, five visits would leave some 2500 nodes, well above the 1000 that are
  // tolerated.
  for (let time = 0; time < 5; time++) await visit();
  // The last page may linger: each has some 500 nodes.
  await expect.poll(countNodes).toBeLessThan(before + 1000);
});
