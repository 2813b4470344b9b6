/*
 * Checks in the browser how goods are shown, priced, collected and bought, and how lists follow
 * what changes on the server. `show` opens the page of one article by its id, and `sent` reads
 * from the server which requests have reached a func unit, so the tests can compare what the app
 * displays with what it sent. Refusals, delays and failures are staged with `server` just before
 * the press that should meet them. Panels repeat the button that opened them, and the copy in the
 * panel is then the last match.
 */
import { expect, type Page } from '@playwright/test';
import { button, enter, go, open, press, server, signIn, test, text, untilQuiet } from './app';

/** The framework, as the app gives it to tests. */
declare const app: any;

test.beforeEach(({ page }) => server(page, 'reset'));

/**
 * The id travels as `customData` of the pushed page, the way one page hands data to the next.
 */
const show = (page: Page, FgoodsId: string) => open(page, 'ShangPinXiangQing', { push: { customData: { FgoodsId } } });

/**
 * These paths are compared as a whole, both when a reply is staged and when requests are filtered,
 * so they must carry no query.
 */
const cart = '/pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func';
const favourites = '/pelv/APP/GeRenZhongXin/GeRenZhongXin/func/WoDeShouCang.func';
const mall = '/pelv/APP/ShouYe/func/ShouYe.func';

/** After a refusal the app does not ask again, as it does after an error of the server. */
const refusal = { success: false, status: 500, msg: '暂时不能办理' };

/** What a func unit of the server was sent. */
async function sent(page: Page, unit: string, ftype: string) {
  const { dataPack } = await server(page, 'requests');
  // `ftype` comes from the query and is compared as a string. The bodies keep the order of the
  // server's record, on which the comparisons below rely.
  return dataPack.filter(({ path, query }: any) => path === unit && query.ftype === ftype).map(({ body }: any) => body);
}

test('goods go into the cart, and the count follows what the server has confirmed', async ({ page }) => {
  await signIn(page);
  await show(page, 'SP1102');
  // The number has no name of its own, so it is found as the element next to the cart button.
  const count = button(page, '购物车').locator('xpath=following-sibling::*');
  // An empty badge would be read as 0 by `Number`, so a digit has to be there first.
  await expect(count).toHaveText(/\d/, { useInnerText: true });
  const before = Number(await count.innerText());

  await press(page, '加入购物车');
  // Raises the amount in the panel from 1 to 2, which explains the step of 2 in the count further
  // down.
  await press(page, '加');
  await server(page, 'reply', { path: cart, body: refusal });
  await button(page, '加入购物车').last().click();
  await expect(text(page, refusal.msg)).toBeVisible();
  // The message has arrived by now, so a count that had gone up too early would still be seen
  // here.
  await expect(count).toHaveText(String(before));
  // Two presses within half a second count as one.
  await page.waitForTimeout(600);
  await button(page, '加入购物车').last().click();
  await expect(text(page, '加入购物车成功')).toBeVisible();
  await expect(count).toHaveText(String(before + 2));

  // The goods are in the cart now, so the panel changes their amount. The former panel has to be gone first, with its button.
  await expect(button(page, '加入购物车')).toHaveCount(1);
  await press(page, '加入购物车');
  await press(page, '减');
  await button(page, '加入购物车').last().click();
  // The cart held 2 of these goods and the panel now sets 1. The count falls to one above the
  // start, whereas adding would have given three.
  await expect(count).toHaveText(String(before + 1));
  const goods = { Fid: 'SP1102', FshopId: 'DP000001' };
  // The first request is the refused one and is left out. Of the other two, the addition carries a
  // mark and the update does not.
  expect((await sent(page, cart, '1')).slice(1)).toEqual([
    { dotype: 'add', ...goods, Famount: 2, mark: expect.any(String) },
    { dotype: 'update', ...goods, Famount: 1 },
  ]);
  await press(page, '返回');
  await expect(page.getByRole('tab', { name: '购物车' })).toContainText(String(before + 1));
});

test('whoever leaves while goods go into the cart finds them there', async ({ page }) => {
  await signIn(page);
  await show(page, 'SP1102');
  await press(page, '加入购物车');
  // The answer takes 1.5 seconds, enough to close the panel and leave the page before it comes.
  await server(page, 'reply', { path: cart, delay: 1500 });
  await button(page, '加入购物车').last().click();
  await expect(text(page, '正在加入购物车...')).toBeVisible();
  // The way back closes the panel first, then the page.
  await page.goBack();
  await expect(button(page, '加入购物车')).toHaveCount(1);
  await page.goBack();
  const tab = page.getByRole('tab', { name: '购物车' });
  // Read while the goods are still on their way, so the answer has to raise it by one. Without
  // digits `match` gives null, which `Number` turns into 0.
  const before = Number((await tab.innerText()).match(/\d+/));
  await expect(text(page, '加入购物车成功')).toBeVisible();
  await expect(tab).toContainText(String(before + 1));
  // No dialog of the page that was left may stay open over the one the member is on now.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a favourite that the server refuses is none', async ({ page }) => {
  await signIn(page);
  await show(page, 'SP1129');
  // The delay makes the interim state visible: the app shows the favourite at once and takes it
  // back when the refusal arrives.
  await server(page, 'reply', { path: favourites, body: refusal, delay: 700 });
  await press(page, '收藏');
  await expect(button(page, '取消收藏')).toBeVisible();
  await expect(button(page, '收藏')).toBeVisible();
  await press(page, '收藏');
  await expect(button(page, '取消收藏')).toBeVisible();
  // Loading the page again shows that the second attempt is stored on the server and not merely
  // displayed.
  await page.reload();
  await expect(button(page, '取消收藏')).toBeVisible();
});

test('a guest signs in to buy, and lands back on the goods', async ({ page }) => {
  await show(page, 'SP1102');
  for (const step of ['收藏', '立即购买']) {
    await press(page, step);
    await expect(page.getByLabel('手机号:')).toBeVisible();
    // The member leaves the sign-in again.
    await page.goBack();
  }
  await press(page, '立即购买');
  await enter(page);

  await expect(text(page, '清香铁观音茶')).toBeVisible();
  // Signing in does not carry the purchase on by itself, so the member presses again.
  await press(page, '立即购买');
  await press(page, '加');
  await button(page, '立即购买').last().click();
  await expect(text(page, '提交订单')).toBeVisible();
  // A single entry proves that the guest's earlier presses have ordered nothing.
  expect(await sent(page, mall, '6')).toEqual([{ goodsId: 'SP1102', amount: 2, mark: expect.any(String) }]);
});

test('a guest who signs in sees which group buys are his', async ({ page }) => {
  await open(page, 'TuanGouLieBiao');
  // Waits for the list first, because a count of 0 would also hold on a page that is still empty.
  await expect(button(page, '我要参团').first()).toBeVisible();
  await expect(text(page, '已参团')).toHaveCount(0);
  await button(page, '我要参团').first().click();
  await enter(page);
  await expect(text(page, '已参团').first()).toBeVisible();
});

test('a guest who signs in reads what goods cost him', async ({ page }) => {
  // The blanks around the word must not keep the goods from being found.
  await open(page, 'ShangPinSouSuoJieGuo', { push: { customData: { param: ' 龙井 ' } } });
  await expect(page.getByLabel('￥168.00', { exact: true })).toBeVisible();
  await go(page, 'DengLu');
  await enter(page, '13800138002');
  // This member pays 8% less: 168.00 × 0.92 = 154.56. The results were loaded for a guest, so they
  // have to change after the sign-in.
  await expect(page.getByLabel('￥154.56', { exact: true })).toBeVisible();
});

test('taps that go on where a button was mean nothing else', async ({ page }) => {
  // The page itself makes the three taps: they count as one only while they follow each other quickly.
  const tap = async (name: string) => {
    // Measured once, before the first tap, since all three go to this place and not to the button.
    const { x, y, width, height } = (await button(page, name).first().boundingBox())!;
    await page.evaluate(
      async (place) => {
        for (let taps = 0; taps < 3; taps++) {
          // Looked up anew for each tap, so the later ones hit whatever has opened there in the
          // meantime.
          const target = document.elementFromPoint(place.clientX, place.clientY)!;
          for (const type of ['mousedown', 'mouseup', 'click']) {
            target.dispatchEvent(new MouseEvent(type, { ...place, bubbles: true, cancelable: true }));
          }
          // Gives the page a turn to react and draw before the next tap.
          await new Promise((done) => setTimeout(done));
        }
      },
      { clientX: x + width / 2, clientY: y + height / 2 },
    );
  };
  await signIn(page);
  await show(page, 'SP1102');
  await button(page, '立即购买').waitFor();
  await tap('立即购买');
  // A trial click only checks that the button in the panel could be pressed. The panel is open,
  // then, and none of the taps may have gone through to an order.
  await button(page, '立即购买').last().click({ trial: true });
  expect(await sent(page, mall, '6')).toEqual([]);

  await open(page, 'ErJiFenLeiLieBiaoZuJian');
  await button(page, '加入购物车').first().waitFor();
  await untilQuiet(page, () => tap('加入购物车'));
  // Three taps have to add one article once, neither three times nor with a larger amount.
  expect(await sent(page, cart, '1')).toMatchObject([{ dotype: 'add', Famount: 1 }]);
});

test('a list price below the price is not struck', async ({ page }) => {
  // Prices are stored in hundredths, so 10000 is ￥100.00 and lies below the price of ￥168.00.
  await server(page, 'row', { table: 'goods', key: 'SP1101', values: { list_price: 10000 } });
  await open(page);
  await press(page, '明前龙井茶 优选价￥168.00 康源健康生活馆');
  // The page has to be loaded before the absence of the old price means anything.
  await expect(text(page, '商品属性')).toBeVisible();
  await expect(page.getByLabel('原价￥100.00')).toHaveCount(0);
});

test('lists tell what has gone meanwhile', async ({ page }) => {
  await signIn(page);
  await open(page, 'ShangPinFenLei');
  const tea = page.getByRole('button', { name: /明前龙井茶/ });
  await tea.waitFor();
  // The list is already on the screen and still offers the cart button, so the app learns of the
  // empty stock only by pressing it.
  await server(page, 'row', { table: 'goods', key: 'SP1101', values: { quantity: 0 } });
  await tea.getByRole('button', { name: '加入购物车' }).click();
  await expect(text(page, '"明前龙井茶"已售完')).toBeVisible();
  await expect(tea.getByText('补货中')).toBeVisible();

  await text(page, '冻干柠檬片').click();
  await expect(text(page, '商品属性')).toBeVisible();
  // Taken off sale while its page is open. Going back has to refresh the list, and the rose shows
  // that the list is there before the lemon is missed.
  await server(page, 'row', { table: 'goods', key: { name: '冻干柠檬片' }, values: { state: '已下架' } });
  await page.goBack();
  await expect(text(page, '平阴重瓣玫瑰')).toBeVisible();
  await expect(text(page, '冻干柠檬片')).toHaveCount(0);
});

for (const [id, obstacle] of [['SP1109', '补货中'], ['SP1125', '已下架']]) {
  test(`${obstacle}: the goods show, and cannot be bought`, async ({ page }) => {
    await show(page, id!);
    await expect(text(page, obstacle!)).toBeVisible();
    // The attributes show that the page is complete, so the missing 立即购买 is not just one that has
    // yet to come.
    await expect(text(page, '商品属性')).toBeVisible();
    await expect(button(page, '立即购买')).toHaveCount(0);
  });
}

test('goods that do not exist say so, and a failed query can be asked again', async ({ page }) => {
  await show(page, 'SP0000');
  await expect(text(page, '暂无相关数据！~')).toBeVisible();
  // `match` limits the failure to a query that contains this text, so others on the page still get
  // their answers.
  await server(page, 'reply', { path: '/data/query', match: 'jtySe78D', status: 500 });
  await show(page, 'SP1101');
  await text(page, '刷新').click();
  await expect(text(page, '明前龙井茶')).toBeVisible();
});

test('all there is to know is a tap away', async ({ page }) => {
  await show(page, 'SP3204');
  await text(page, '好物放心买，溯源看精品').click();
  // The page on the origin is shown in an `iframe`, which ordinary locators do not look into.
  await expect(page.frameLocator('iframe').getByText('宁夏中宁')).toBeVisible();

  await show(page, 'SP1101');
  // Hidden as long as the panel is closed, so seeing it after the press proves that the panel has
  // opened.
  await expect(text(page, '特级')).toHaveCount(0);
  await text(page, '商品属性').click();
  await expect(text(page, '特级')).toBeVisible();
  // The panel has to go before the next entry beneath it can be pressed.
  await press(page, '关闭');
  await text(page, '正品保证').click();
  await expect(text(page, '未拆封的商品签收七天内可退')).toBeVisible();
  await press(page, '关闭');

  await press(page, '分享');
  const card = page.getByRole('dialog', { name: '分享到微信' });
  await expect(card).toContainText('明前龙井茶');
  await expect(card).toContainText('茶园在海拔三百米的坡');
  await expect(card.locator('img')).toHaveAttribute('src', /SP1101-1/);
});

test('another page shows goods within itself, learns their name and closes them', async ({ page }) => {
  await open(page, 'WoDe_SheZhi');
  await expect(page.getByRole('heading', { name: '设置' })).toBeVisible();
  // The framework must have started before the next step can reach into it.
  await page.waitForFunction('window.app');
  await page.evaluate(() => {
    const host = app.findPage('WoDe_SheZhi');
    // Replaces the function that receives the name of the goods by one that writes it to the
    // title, where the test can read it.
    host.table.setShareTitle = (name: string) => (document.title = name);
    // What the embedded page is told: which goods to show, who its parent is, and how to close
    // itself. Its way back dismisses the pop-up and leaves the host in place.
    const told = { FgoodsId: 'SP1101', isCompon: true, parent: host, nodeParent: host, OnPress_back: () => host.pop.dismiss(), style: { height: 600 } };
    // The theme draws a page of its own in the same way.
    const drawn = app.DefaultTheme.LoginModal.renderView();
    // Keeps the element that the theme has drawn and swaps its props, so the goods view appears in
    // place of the sign-in.
    host.showWithContent({ ...drawn, props: { viewPath: 'pelv/APP/ShouYe/view/ShangPinXiangQing_ZuJian', told } });
  });
  await expect(text(page, '立即购买')).toBeVisible();
  await expect(page).toHaveTitle('明前龙井茶');
  // The embedded page lies on top, so its button is the last of those named 返回.
  await press(page, button(page, '返回').last());
  await expect(text(page, '立即购买')).toHaveCount(0);
});

test('reviews are narrowed by their tags', async ({ page }) => {
  await show(page, 'SP1101');
  await text(page, /^评价/).click();
  const stars = page.getByLabel(/^[\d.]+星$/).filter({ visible: true });
  await expect(stars).toHaveCount(4);
  await page.getByRole('checkbox', { name: '很新鲜 2' }).click();
  await expect(stars).toHaveCount(2);
  await page.getByRole('checkbox', { name: '味道好 1' }).click();
  // Tags widen each other: two reviews with the first and one with the second make three. If both
  // were required, there could be one at most.
  await expect(stars).toHaveCount(3);
});

test("a merchant's introduction is read, and never run", async ({ page }) => {
  await show(page, 'SP1114');
  await expect(text(page, /吃完火锅来一壶/)).toBeVisible();
  // The introduction would leave this name on the window if its script ran. The text is awaited
  // first, so the check comes after it has been drawn.
  expect(await page.evaluate(() => 'introductionRan' in window)).toBe(false);
});
