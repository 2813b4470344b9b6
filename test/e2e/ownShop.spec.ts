/*
 * Follows members who apply for a shop, from the first form through refusal and revision to
 * approval or withdrawal, largely on a bad network. Answers are delayed, failed or dropped, partly
 * by Playwright routes in the browser and partly by the test server's own `reply`. Verdicts are
 * not given through the member's pages: `judge` or a row written straight to the server brings
 * them about. A route stays in force until it is lifted, and the newest that matches runs first,
 * so the order in which routes are set and lifted matters.
 */
import { expect, type Page, type Route } from '@playwright/test';
import {
  button, choosePictures, confirm, fillIn, judge, loseAnswers, open, press, server, signIn, signInKept, tab, test, text,
} from './app';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
});

async function addPictures(page: Page, tile: string | RegExp, ...names: string[]) {
  await press(page, tile);
  // The click is started here and its promise handed on, so that picking the files can overlap
  // with it. Names are given without an ending: `SP1101-2` shows up on the page as
  // `SP1101-2.webp`.
  await choosePictures(page, page.getByText('打开图库').click(), ...names);
}

const picturesTile = /拍摄.上传图片/;

const openMine = async (page: Page) => {
  await open(page);
  await tab(page, '我的').click();
};

test('who has a shop is not offered one while the server is asked, and nobody sees the shops of another', async ({ page }) => {
  // Locators are looked up anew at each use, so these two serve across the restarts of the app
  // below.
  const [own, offer] = [text(page, '店铺管理'), text(page, '我要开店')];
  let answer = () => {};
  /** Starts the app, and looks at 我的 while the answer about the member is held back. */
  const begin = async () => {
    // Each start makes a promise of its own and puts its release into `answer`, so `answer()` lets
    // go the request of the latest start.
    const held = new Promise<void>((resolve) => (answer = resolve));
    // A second start adds its route on top of the first, and Playwright runs the newest first. As
    // it ends in `continue`, the older one is not reached, and its settled promise cannot let the
    // request through early.
    await page.route(/data.query/, async (route) => {
      if (route.request().postData()?.includes('BxS2EhNM')) await held;
      await route.continue();
    });
    await signInKept(page);
    await openMine(page);
  };
  await signIn(page, '13800138002');
  await tab(page, '我的').click();
  await expect(own).toBeVisible();
  await begin();
  // With the answer held, 店铺管理 can come only from what the browser kept from the visit before.
  await expect(own).toBeVisible();
  await expect(offer).toHaveCount(0);

  // Another phone has seen his last shop go.
  const join = { table: 'franchise_join', key: { owner: 'u2', enterprise: 'QY001' } };
  // The row changes while the request is held, so the server reads the new state once the request
  // goes on.
  await server(page, 'row', { ...join, values: { state: '已拒绝' } });
  answer();
  await expect(offer).toBeVisible();
  await expect(own).toHaveCount(0);
  await begin();
  await expect(offer).toBeVisible();

  await server(page, 'row', { ...join, values: { state: '已通过' } });
  answer();
  await expect(own).toBeVisible();
  await page.unroute(/data.query/);
  // Another member signs in on the same browser, and his answer is held too. Anything kept from
  // the shops of the member before him would show now.
  await signIn(page);
  await begin();
  await expect(text(page, '张三')).toBeVisible();
  await expect(offer).toBeVisible();
  await expect(own).toHaveCount(0);
});

test('who asks for a shop before the server has said who he is waits for that, and gets no second one', async ({ page }) => {
  const fail = (route: Route) =>
    route.request().postData()?.includes('BxS2EhNM') ? route.fulfill({ status: 500 }) : route.continue();
  for (const [phone, outcome] of [['13800138000', '加盟审核'], ['13800138005', '店铺管理']]) {
    await signIn(page, phone);
    await page.route(/data.query/, fail);
    await openMine(page);
    await expect(text(page, '没有加载出来，请再试一次')).toBeVisible();
    // Lifted before the press, so that the failed question can be asked again. One member is then
    // led to 加盟审核, the other to 店铺管理, and neither to a new form.
    await page.unroute(/data.query/, fail);
    await press(page, '我要开店');
    await expect(text(page, outcome)).toBeVisible();
  }
});

test('a shop is applied for on a bad network, refused, revised and opened', async ({ page }) => {
  await signIn(page, '13800138009');
  await open(page, 'WoYaoKaiDian_XuanZeLeiXing');
  await press(page, /^自营开店/);
  await press(page, '下一步');
  await expect(text(page, '企业名称必填')).toBeVisible();
  await fillIn(page, { 企业名称: '新人食品', 统一社会信用代码: '91310000MA1K0000XX', 法人姓名: '新人', 证件类型: '身份证' });
  await press(page, '下一步');
  // The hint stands in the message bar, and beside the field.
  await expect(text(page, '未上传营业执照')).toHaveCount(2);

  // One picture fails and comes at the second try; the last is still on its way when the member goes on.
  await server(page, 'reply', { path: '/file/upload', status: 500 });
  await addPictures(page, picturesTile, 'SP1101-1');
  await page.getByText('失败').click();
  await addPictures(page, '上传人像面', 'SP1101-1', 'SP1102-1');
  await expect(text(page, '已上传正面证件照')).toBeVisible();
  await addPictures(page, '上传人像面', 'SP1102-1');
  // The delay is set before the picture is chosen, so that 下一步 is pressed within its 1.5 seconds.
  await server(page, 'reply', { path: '/file/upload', delay: 1500 });
  await addPictures(page, '上传国徽面', 'SP1102-2');
  await press(page, '下一步');

  await press(page, '提交');
  await expect(text(page, '未上传店铺图标')).toBeVisible();
  await fillIn(page, { 店铺名称: '新人的铺子', 店铺规格: '标准店', 联系电话: '13800138009' });
  await addPictures(page, picturesTile, 'SP1101-2');
  await expect(button(page, 'SP1101-2.webp')).toBeVisible();
  // What has been written here outlives a look at the papers.
  await press(page, '返回');
  await press(page, '下一步');
  await press(page, '提交');
  await expect(text(page, '"营业时间开始"不能为空')).toBeVisible();
  // No hour is picked: 确定 takes the one the picker opens with, which is enough to fill both
  // fields.
  for (const field of [/^营业时间 /, '营业时间结束不能为空']) {
    await press(page, field);
    await press(page, '确定');
  }

  // Every other answer is lost, and the member presses again. All the same there is one enterprise, and one shop.
  const made: string[] = [];
  let sent = 0;
  await page.route(/data.save/, async (route) => {
    // `route.fetch` lets the server do the save before the answer is dropped, so a lost answer is
    // not a lost save. `sent++ % 2` drops the 1st and 3rd answers and delivers the 2nd and 4th.
    const response = await route.fetch();
    const rows: any = Object.values((await response.json()).outParameter)[0];
    made.push(rows[0].Fid ?? rows[0].FNUMBER);
    await (sent++ % 2 ? route.fulfill({ response }) : route.abort());
  });
  // Three presses make four saves. The first saves the enterprise and loses the answer; the second
  // saves it again, hears back and goes on to the shop, whose answer is lost; the third repeats
  // the shop and hears back. Repeats must give the same number, so `made` reads enterprise,
  // enterprise, shop, shop.
  for (let time = 0; time < 3; time++) await press(page, '提交');
  await expect(text(page, '审核中')).toBeVisible();
  await page.unroute(/data.save/);
  const shop = made[3];
  expect(made).toEqual([made[0], made[0], shop, shop]);
  await expect(text(page, /^您申请新人食品的申请已提交成功/)).toBeVisible();

  await judge(page, 'shop', shop, '不通过', '执照看不清');
  await openMine(page);
  await press(page, '我要开店');
  await expect(text(page, '审核意见：执照看不清')).toBeVisible();
  await press(page, '重新申请');

  // The only licence can be taken away, but is kept until there is another one.
  await expect(page.getByRole('button', { name: 'SP1101-1.webp' })).toBeVisible();
  await press(page, button(page, '删除').first());
  await confirm(page);
  await expect(page.getByRole('button', { name: 'SP1101-1.webp' })).toHaveCount(0);
  await fillIn(page, { 企业名称: '新人食品商行' });
  // Further taps on "下一步" send nothing, though "提交" lies under the same finger then.
  await button(page, '下一步').click({ clickCount: 5, delay: 100 });
  await expect(page.getByLabel('店铺名称').filter({ visible: true })).toHaveValue('新人的铺子');
  await fillIn(page, { 店铺名称: '新人小铺' });
  await press(page, '提交');
  await expect(text(page, /^您申请新人食品商行的申请已提交成功/)).toBeVisible();
  await press(page, '返回');
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');

  // Approval and activation are two verdicts, given in this order; 我的店铺 is expected after both.
  for (const state of ['通过', '启用']) await judge(page, 'shop', shop, state);
  await tab(page, '我的').click();
  await expect(text(page, '我的店铺')).toBeVisible();
});

test('a revised shop is whole after a look at the papers, and the way back leads out of the application', async ({ page }) => {
  const hours = { opens_at: '2026-01-01 09:00:00', closes_at: '2026-01-01 10:00:00' };
  await server(page, 'row', { table: 'shop', key: 'DP000009', values: hours });
  await signIn(page, '13800138007');
  await tab(page, '我的').click();
  await press(page, '我要开店');
  await press(page, '重新申请');
  await press(page, '下一步');

  /** Set one after the other, these hours agree. The last one alone would not agree with the stored hours, 9 to 10. */
  for (const [field, hour] of [[/^营业时间/, '10时'], ['10:00', '12时'], [/^营业时间/, '11时']] as const) {
    // The hours go from 9–10 to 10–10, then 10–12, then 11–12. After the first step both ends may
    // read 10:00, and `last` picks the closing one.
    await press(page, button(page, field).last());
    await text(page, hour).first().click();
    await press(page, '确定');
  }
  await press(page, '删除');
  await confirm(page);
  // The upload takes 3 seconds and the form is left at once, so the picture arrives while the
  // member is elsewhere.
  await server(page, 'reply', { path: '/file/upload', delay: 3000 });
  await addPictures(page, picturesTile, 'SP1101-2');
  await press(page, '返回');
  // The member turns back once more before the stored shop has come.
  await server(page, 'reply', { path: '/data/query', delay: 2000 });
  for (const way of ['下一步', '返回', '下一步']) await press(page, way);

  // What the member has set must win over the stored 9 to 10, which arrives late.
  await expect(text(page, '11:00')).toBeVisible();
  await expect(text(page, '12:00')).toBeVisible();
  // Set up before the press so that the request is not missed. Looking for `Flogo` picks out the
  // save with the shop's picture, as the enterprise is saved under the same address.
  const saved = page.waitForRequest((request) => /data.save/.test(request.url()) && /Flogo/.test(request.postData() ?? ''));
  await press(page, '提交');
  expect((await saved).postData()).toContain('SP1101-2.webp');
  await expect(text(page, /的申请已提交成功/)).toBeVisible();
  // Escape stands for the way back. It has to end at 我的, where the application was begun, and not
  // at a form already sent.
  await page.keyboard.press('Escape');
  await expect(tab(page, '我的')).toHaveAttribute('aria-selected', 'true');
});

test('a refused shop is given up, though the answer is lost', async ({ page }) => {
  await signIn(page, '13800138007');
  await tab(page, '我的').click();
  await press(page, '我要开店');
  await expect(text(page, '审核失败')).toBeVisible();
  await loseAnswers(page, /data.save/);
  const giveUp = async () => {
    await press(page, '撤销申请');
    await confirm(page);
  };
  // The same two taps are made twice. After the first the page cannot know whether the server
  // acted, so it reports the failure and still shows the refusal; the second must end in success
  // either way.
  await giveUp();
  await expect(text(page, '网络请求失败')).toBeVisible();
  await expect(text(page, '审核失败')).toBeVisible();
  await giveUp();
  await expect(text(page, '撤销成功')).toBeVisible();
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
});

test('a refused shop under an enterprise has a form of its own, and stands under review again behind it', async ({ page }) => {
  await signIn(page, '13800138002');
  // Opened directly with the shop's number and 开店. 重新申请 then has to lead to 开设店铺, a single form
  // that is submitted without the step for the enterprise's papers.
  await open(page, 'TiJiaoChengGongDaiShenHe', { push: { customData: { FshopId: 'DP000008', ftype1: '开店' } } });
  await expect(text(page, '审核意见：请补充门头照片')).toBeVisible();
  await press(page, '重新申请');
  await expect(text(page, '开设店铺')).toBeVisible();
  await fillIn(page, { 店铺名称: '李四茶铺' });
  await press(page, '提交');
  await expect(text(page, /^您申请开店康源连锁的申请已提交成功/)).toBeVisible();
});
