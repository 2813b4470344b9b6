/*
 * Checks what a member keeps: coupons, favourites, footprints and messages. Each test begins with
 * a reset server and a signed-in member, then changes something on one screen and looks for the
 * effect on another. The coupon test carries its first figure through to the end, so its steps
 * depend on their order.
 */
import { expect, type Page } from '@playwright/test';
import { button, confirm, loseAnswers, open, press, scrollTo, server, signIn, tab, test, text } from './app';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
});


const tea = { push: { customData: { FgoodsId: 'SP1101', FshopId: 'DP000001' } } };

/** The figures behind the titles of 优惠劵. 张三 has coupons of each kind. */
const counts = async (page: Page) =>
  (await tab(page, /\(\d+\)$/).allTextContents()).map((title) => Number(/\((\d+)\)/.exec(title)![1]));

test('a claimed coupon is there at once, and moves on when an order holds it', async ({ page }) => {
  const claim = '/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeYouHui.func';
  await open(page, 'WoDeYouHuiJuan');
  await expect.poll(() => counts(page)).toEqual([expect.any(Number), 2, 2]);
  // The poll before also accepts [0, 2, 2], which may be a figure not yet loaded. The count taken
  // next is the base for all later ones and must be the real one.
  await expect.poll(async () => (await counts(page))[0]).toBeGreaterThan(0);
  const [unused] = await counts(page);
  await text(page, '去领券中心').click();

  await server(page, 'reply', { path: claim, body: { success: false, status: 200, msg: '优惠券已领完' } });
  await press(page, button(page, '立即领取').first());
  await expect(text(page, '优惠券已领完')).toBeVisible();
  await press(page, '确定');

  // The answer gets lost.
  await loseAnswers(page, /WoDeYouHui.func\?ftype/);
  await press(page, button(page, '立即领取').last());
  await expect(text(page, '领取成功！')).toBeVisible();
  await press(page, '返回');
  // The claim counts once although its answer was lost. A repeat that claimed again would give
  // unused + 2.
  await expect.poll(() => counts(page)).toEqual([unused + 1, 2, 2]);
  await tab(page, /^已过期/).click();
  await expect(button(page, '未使用').first()).toBeVisible();
  await tab(page, /^未使用/).click();
  // Waits until the lists stand still: a press would stop them halfway.
  await expect(button(page, '未使用')).toHaveCount(0);

  // "立即使用" leads to the shop.
  await press(page, button(page, '立即使用').first());
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  await open(page, 'ShangPinXiangQing', tea);
  await press(page, '立即购买');
  // The first press opens a choice with a button of the same name. The last one is that of the
  // choice.
  await press(page, button(page, '立即购买').last());
  await press(page, '优惠券');
  await press(page, button(page, '立即使用').first());
  await press(page, '立即支付');
  await confirm(page);
  await expect(page.getByRole('dialog', { name: '微信支付' })).toBeVisible();
  await open(page, 'WoDeYouHuiJuan');
  // The payment is left open, yet the order holds the coupon already: unused + 1 - 1 on the first
  // tab, 2 + 1 on the second.
  await expect.poll(() => counts(page)).toEqual([unused, 3, 2]);
});

test('a favourite comes from the goods and goes from the list', async ({ page }) => {
  await open(page, 'ShangPinXiangQing', tea);
  // isVisible answers at once without waiting, so the goods have to be there before it is asked
  // whether they are a favourite.
  await text(page, '立即购买').waitFor();
  if (await button(page, '收藏').isVisible()) await press(page, '收藏');
  await expect(button(page, '取消收藏')).toBeVisible();

  await open(page, 'WoDeShouCang');
  const row = page.getByRole('button', { name: /明前龙井茶/ }).filter({ visible: true });
  // Pressed at its corner: there other pages have the arrow back, which answers even while they are busy.
  await row.dblclick({ position: { x: 10, y: 10 } });
  await expect(text(page, '商品属性')).toBeVisible();
  await press(page, '取消收藏');
  await expect(button(page, '收藏')).toBeVisible();
  // One step back must reach the list, which shows that the double click opened the goods once.
  // The row has to be gone there without the list being opened anew.
  await page.goBack();
  await expect(row).toHaveCount(0);
  const other = page.getByRole('button', { name: /深山百花蜜/ }).filter({ visible: true });
  await press(page, other.getByRole('button', { name: '取消收藏' }));
  await confirm(page);
  await expect(other).toHaveCount(0);
  await tab(page, '店铺').click();
  await expect(text(page, '企业认证').first()).toBeVisible();
});

test('footprints scroll by day', async ({ page }) => {
  await open(page, 'WoDeZuJi');
  await expect(page.getByRole('heading', { name: '今天' })).toBeVisible();
  await scrollTo(page, '—已到最底—');
  await expect(page.getByRole('heading', { name: /月/ }).filter({ visible: true }).first()).toBeVisible();
});

test('what a message is about opens', async ({ page }) => {
  await open(page, 'WoDe_TongZhiXiaoXi1');
  await text(page, '物流消息').click();
  await text(page, /订单号/).first().click();
  await expect(text(page, '订单跟踪')).toBeVisible();
  for (const pageType of [0, 1, 2]) {
    await open(page, 'TongZhiXiaoXi', { push: { customData: { pageType } } });
    await text(page, '团购节进行中').click();
    await expect(text(page, 'Anvor之家福利券')).toBeVisible();
  }
});
