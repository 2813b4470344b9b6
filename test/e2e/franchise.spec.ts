/*
 * Drives the app in a browser through the life of a franchise application: applying, being
 * refused, applying again, giving up, finding an enterprise and opening a shop. Each test works
 * from two sides: it presses and reads the page as a member would, while `server` and `judge`
 * change rows, stage replies or decide an application behind the page's back. A staged reply or a
 * changed row has to be in place before the press that is meant to meet it. `openRefusal` brings
 * two of the tests to the same starting point, a refusal that is already on the screen.
 */
import { expect, type Page } from '@playwright/test';
import {
  button, choosePictures, confirm, fillIn, judge, loseAnswers, open, press, scrollTo, server, signIn, tab, test, text,
} from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
});

test('who was refused as a franchisee applies again, and then gives up', async ({ page }) => {
  // Owner and enterprise together form the key of the application, so both refusals below hit the
  // same row.
  const mine = { owner: 'u1', enterprise: 'QY001' };
  await signIn(page);
  await tab(page, '我的').click();
  await press(page, '我要开店');
  await expect(text(page, /您申请加盟康源连锁的申请已提交成功，/)).toBeVisible();
  await press(page, '返回');

  // The office may write more than fits into the fields that members fill in.
  const note = '资料不全：请补充企业授权书，以及营业执照正反两面的清晰照片。';
  await judge(page, 'franchise_join', mine, '已拒绝', note);
  await tab(page, '我的').click();
  await press(page, '我要开店');
  await expect(text(page, `审核意见：${note}`)).toBeVisible();
  // A step that fails leaves no changes behind, which the next one would save.
  for (const step of ['重新申请', '放弃加盟']) {
    // The message carries the name of the step, so the second round cannot pass on a message left
    // over from the first.
    await server(page, 'reply', { path: '/data/save', body: { success: false, msg: `不能${step}` } });
    await press(page, step);
    if (step === '放弃加盟') await confirm(page);
    await expect(text(page, `不能${step}`)).toBeVisible();
    // The page must still stand at the refusal, because the next round and the successful attempt
    // after the loop press buttons that belong to it.
    await expect(text(page, '审核失败')).toBeVisible();
  }
  await press(page, '重新申请');
  await expect(text(page, '重新申请成功')).toBeVisible();

  // A second refusal brings back the state in which 放弃加盟 is offered, and this time the step goes
  // through.
  await judge(page, 'franchise_join', mine, '已拒绝');
  await tab(page, '我的').click();
  await press(page, '我要开店');
  await press(page, '放弃加盟');
  await confirm(page);
  await expect(text(page, '放弃加盟成功')).toBeVisible();
});

/** Opens a refused application, of a member who has no shop of his own. */
async function openRefusal(page: Page) {
  // With null for its values the row goes away. A test may call this function twice, so the
  // removal also has to work when the shop is already gone.
  await server(page, 'row', { table: 'shop', key: 'DP000009', values: null });
  await signIn(page, '13800138007');
  await tab(page, '我的').click();
  await press(page, '我要开店');
  // Waiting here makes sure that the refusal is on the screen before the caller changes the row
  // beneath it.
  await expect(text(page, '审核意见：资料不全')).toBeVisible();
}

test('a page that still shows a refusal does not undo the consent that came after it', async ({ page }) => {
  const join = { table: 'franchise_join', key: { owner: 'u7', enterprise: 'QY001' } };
  await openRefusal(page);
  // The page is not loaded again, so it still offers 重新申请 for a row that has been approved. The
  // press has to report the approval and show it, not put the application back under review.
  await server(page, 'row', { ...join, values: { state: '已通过' } });
  await press(page, '重新申请');
  await expect(text(page, '您的加盟申请已通过')).toBeVisible();
  await expect(text(page, '审核成功')).toBeVisible();

  // The row returns to its refused state so that the second case starts like the first. Then it
  // vanishes while the page still shows it.
  await server(page, 'row', { ...join, values: { state: '已拒绝' } });
  await openRefusal(page);
  await server(page, 'row', { ...join, values: null });
  await press(page, '重新申请');
  await expect(text(page, '申请不存在或已撤销')).toBeVisible();
});

test('who goes on while his application is sent stays where he is', async ({ page }) => {
  await openRefusal(page);
  // The 1.5 seconds leave time to close the page and change the tab while the save is still on its
  // way.
  await server(page, 'reply', { path: '/data/save', delay: 1500 });
  await press(page, '重新申请');
  await page.keyboard.press('Escape');
  await tab(page, '购物车').click();
  await expect(text(page, '重新申请成功')).toBeVisible();
  // The message of success turns up on the cart tab, and the selected tab shows that the late
  // answer did not pull the member back.
  await expect(tab(page, '购物车')).toHaveAttribute('aria-selected', 'true');
});

test('an enterprise is found by its legal person and joined, though the answer is lost', async ({ page }) => {
  await signIn(page);
  await open(page, 'JiaMengDianPu');
  const search = page.getByPlaceholder('企业名称、信用代码、法人');
  await search.fill('沈文华');
  await search.press('Enter');
  // Waits until the enterprise that does not match is out of the list, so that 加入 is not pressed
  // on the unfiltered one.
  await expect(text(page, '康源连锁')).toHaveCount(0);
  await loseAnswers(page, /data\/save/);
  await press(page, '加入');
  await expect(page.getByRole('alert').first()).toBeVisible();
  // The first press ended in an alert, though its save may have reached the server. The repeat has
  // to lead to the submitted application, not to a complaint about a duplicate.
  await press(page, '加入');
  await expect(text(page, /您申请加盟百草堂的申请/)).toBeVisible();
});

test('a list of enterprises goes on after a letter was taken back, and any word can be searched for again', async ({ page }) => {
  // Adds 30 enterprises, QY910 to QY939, which gives the list something to load while scrolling.
  // 连锁25 fits just one of them, hence the single 加入 expected later.
  for (let number = 10; number < 40; number++) {
    await server(page, 'row', { table: 'enterprise', key: `QY9${number}`, values: { name: `连锁${number}`, open_to_franchise: 1 } });
  }
  await open(page, 'JiaMengDianPu');
  const search = page.getByPlaceholder('企业名称、信用代码、法人');
  await expect(button(page, '加入').first()).toBeVisible();
  // A letter is typed and deleted without Enter. The list must still load on to its end mark
  // afterwards.
  await search.fill('a');
  await search.fill('');
  await scrollTo(page, '—已到最底—');

  // Resolves only when a request with the word really goes out, so a search that is skipped
  // because the word has not changed fails here. The wait begins before Enter, or a quick request
  // could be missed.
  const find = async () => {
    await search.fill('连锁25');
    const asked = page.waitForRequest((request) => !!request.postData()?.includes('连锁25'));
    await search.press('Enter');
    await asked;
  };
  await server(page, 'reply', { path: '/data/query', match: '连锁25', status: 500 });
  await find();
  await expect(text(page, '服务器出错了')).toBeVisible();
  await find();
  await expect(button(page, '加入')).toHaveCount(1);
  // Clears the condition through the framework and not through the box. The same word has to lead
  // to a request once more after that.
  await page.evaluate(() => app.findPage('JiaMengDianPu').MbSearchBar_f790HIp2.cleanCondition());
  await find();
});

test('a franchisee opens a shop, corrects what was refused, and hands out its card', async ({ page }) => {
  await signIn(page, '13800138006');
  await open(page, 'WoDeDianPuGuanLi');
  await press(page, '开设加盟店铺');
  await expect(text(page, '康源连锁')).toBeVisible();
  await expect(text(page, '标准店')).toBeVisible();

  // The name has nine characters, one more than allowed, and the phone number has eleven digits
  // but starts with 128.
  await fillIn(page, { 店铺名称: '山野集太湖边上的店', '推荐人手机号(注册手机号)': '12800138000', 联系电话: '13800138006' });
  await expect(text(page, '店铺名称不超过8个字')).toBeVisible();
  await expect(text(page, '请输入正确手机格式')).toBeVisible();
  await press(page, '提交');
  await expect(text(page, '店铺logo不能为空')).toBeVisible();

  await press(page, /拍摄.上传图片/);
  // The click is handed over as a promise that is already under way, so that `choosePictures` can
  // deal with the file chooser while the click opens it.
  await choosePictures(page, page.getByText('打开图库').click(), 'SP1101-1');
  await fillIn(page, { 店铺名称: '山野集太湖店', '推荐人手机号(注册手机号)': '13800138005' });
  // Both time fields carry the same placeholder as their name and lose it once they are set. The
  // first match is therefore the next unset field, and the count falls from 1 to 0.
  for (const left of [1, 0]) {
    await page.getByRole('button', { name: '请选择时间' }).first().click();
    await press(page, '确定');
    await expect(page.getByRole('button', { name: '请选择时间' })).toHaveCount(left);
  }
  await loseAnswers(page, /data\/save/);
  await press(page, '提交');
  await expect(page.getByRole('alert').first()).toBeVisible();
  // The wait starts together with the press, so the answer cannot slip by. Its `Fid` is the key by
  // which the shop is judged twice below.
  const [saved] = await Promise.all([page.waitForResponse(/data\/save/), press(page, '提交')]);
  const [{ Fid }] = (await saved.json()).outParameter.xCsGV41T;
  await expect(text(page, '店铺信息填写')).toBeVisible();
  await expect(text(page, '审核中')).toBeVisible();

  await judge(page, 'shop', Fid, '不通过', '地址不清');
  await press(page, '返回');
  // One entry proves that submitting twice, after the lost answer, has made one shop and not two.
  await expect(text(page, '山野集太湖店')).toHaveCount(1);
  await press(page, button(page, '审核查看').first());
  await expect(text(page, '审核意见：地址不清')).toBeVisible();
  await press(page, '去处理');
  // The form has to come back filled with what was sent before, so that only the address needs
  // correcting.
  await expect(page.getByLabel('店铺名称').filter({ visible: true })).toHaveValue('山野集太湖店');
  await fillIn(page, { 详细地址: '环湖路 8 号' });
  await press(page, '提交');
  await expect(text(page, '审核中')).toBeVisible();

  await judge(page, 'shop', Fid, '通过');
  await press(page, '返回');
  // Only the two earlier shops are still under review or refused.
  await expect(button(page, '审核查看')).toHaveCount(2);
  await press(page, button(page, '名片').first());
  await expect(text(page, '山野集太湖店')).toBeVisible();
  await press(page, '保存');
  await expect(text(page, '店铺名片已经保存至相册！')).toBeVisible();
});
