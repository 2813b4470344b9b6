/*
 * Follows orders after the purchase: reviews, refunds and returned goods. The member acts in the
 * browser, while decide() plays the shop and moves a case on the server, after which the list of
 * cases is opened again to show the new state. Several forms are sent through submitTwice(), where
 * the first save succeeds unheard and the second must neither fail nor leave a duplicate. The
 * steps within a test build on each other, because case numbers count up from the reset.
 */
import { expect, type Page } from '@playwright/test';
import {
  button, choosePictures, confirm, judge, loseAnswers, open, press, server, signIn, tab, test, text,
} from './app';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
});

/**
 * Two pages bear the name WoDeDingDan, and a bare name opens a page only if it is the only one. So
 * these two are given by their view paths.
 */
const lists = {
  reviews: 'pelv/APP/DingDanGuanLi/DingDanPingJia/view/WoDeDingDan',
  cases: 'ShouHouLieBiao',
  orders: 'pelv/APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan',
};

/**
 * In these tests pageType 2 leads to orders not yet sent, and 3 to those that can be reviewed or
 * returned.
 */
const openOrders = (page: Page, pageType: number) => open(page, lists.orders, { push: { customData: { pageType } } });

/**
 * Passed to choosePictures without an await: the second click opens the file chooser, and somebody
 * must already be listening for it.
 */
async function addPicture(page: Page) {
  await press(page, '上传凭证');
  await page.getByText('打开图库').click();
}

const reasons = (page: Page) => page.getByRole('button', { name: /退款原因/ });

/** The shop decides about one of today's cases: the first, or the one at that place. */
async function decide(page: Page, to: string, note = '', place = 1) {
  // Zero seconds leave the clock where it is and only read it: the number carries the server's
  // day, not that of the test machine.
  const { now } = await server(page, 'clock', { seconds: 0 });
  // A day YYYY-MM-DD becomes YYMMDD, so the second case of the day ends in 00002. The place has to
  // be a single digit, or the number grows too long.
  const key = `SHDH${now.slice(2, 10).replaceAll('-', '')}0000${place}`;
  await judge(page, 'after_sales', key, to, note);
}

const submit = (page: Page) => press(page, '提交');

/** Submits twice: the server saves the first time, but its answer gets lost. */
async function submitTwice(page: Page, meanwhile = async () => {}) {
  await loseAnswers(page, /data.save/);
  await submit(page);
  await expect(text(page, '网络请求失败')).toBeVisible();
  // Runs between the two attempts, so a test can change the form and see that the later words are
  // the ones kept.
  await meanwhile();
  await submit(page);
}

test('an order of three lines is reviewed in one go, read again and changed', async ({ page }) => {
  await open(page, lists.reviews);
  await press(page, '评价');
  const cards = { stars: button(page, '4星'), tags: page.getByRole('checkbox', { name: '味道好' }), texts: page.getByRole('textbox') };
  await expect(cards.texts).toHaveCount(3);
  await submit(page);
  await expect(text(page, '"评价类型"不能为空')).toBeVisible();

  for (const [index, words] of ['汤色红亮', '越嚼越香', '像奶油一样'].entries()) {
    await cards.stars.nth(index).click();
    await cards.tags.nth(index).click();
    await cards.texts.nth(index).fill(words);
  }
  await choosePictures(page, page.getByLabel('打开图库').first().click(), 'SP1103-1', 'SP1103-2');
  await submitTwice(page, () => cards.texts.first().fill('汤色红亮，耐泡'));
  await expect(text(page, '评价成功')).toBeVisible();

  // The list shows the review when the member comes back.
  await press(page, '返回');
  await press(page, button(page, '查看评价').first());
  await expect(text(page, '汤色红亮，耐泡')).toBeVisible();

  await openOrders(page, 3);
  await press(page, button(page, '我要评价').first());
  await expect(cards.texts.first()).toHaveValue('汤色红亮，耐泡');
  // The tag was chosen in the first review, so this click takes it away. The last two checks read
  // both changes back from the server.
  await cards.tags.first().click();
  await page.getByRole('checkbox', { name: '真材实料' }).first().click();
  await submit(page);
  await expect(text(page, '评价成功')).toBeVisible();
  // The home tab opens without a network, too.
  await page.context().setOffline(true);
  await press(page, '返回首页');
  await expect(tab(page, '首页')).toHaveAttribute('aria-selected', 'true');
  // The network has to be back before open(), which loads the whole app anew.
  await page.context().setOffline(false);
  await open(page, lists.reviews);
  await press(page, button(page, '查看评价').first());
  await expect(page.getByRole('checkbox', { name: '真材实料' }).first()).toBeChecked();
  await expect(cards.tags.first()).not.toBeChecked();
});

test('money comes back for an order that was not sent', async ({ page }) => {
  await openOrders(page, 2);
  const number = (await page.getByText('订单号：').first().textContent())!;
  await press(page, button(page, '申请售后').first());
  await press(page, '展开');
  await submit(page);
  await expect(text(page, '请选择退款原因！')).toBeVisible();
  await reasons(page).click();
  await page.getByRole('radio').first().click();
  await expect(reasons(page)).toContainText('不想要了');
  await page.getByRole('textbox').fill('买重了');

  // Four pictures are too many. Of three one fails, and a save waits for the last.
  const add = (...names: string[]) => choosePictures(page, addPicture(page), ...names);
  // The refused four must leave nothing behind: with even one of them kept, the three below would
  // make four again.
  await add('SP1101-1', 'SP1101-2', 'SP1102-1', 'SP1102-2');
  await expect(text(page, '最多上传3条凭证')).toBeVisible();
  // One prepared reply fails one upload, so 失败 appears once, and the click on it finds a single
  // match.
  await server(page, 'reply', { path: '/file/upload', status: 500 });
  await add('SP1101-1', 'SP1101-2', 'SP1102-1');
  await page.getByText('失败').click();
  await server(page, 'reply', { path: '/file/upload', delay: 1500 });
  await submitTwice(page);
  // The dialog comes after a save that was answered, which is why submitTwice() meets none between
  // its two attempts.
  await confirm(page);
  // The list has to be there before the order is missed in it: on an empty page the count would be
  // 0 as well.
  await expect(button(page, '申请售后').first()).toBeVisible();
  await expect(text(page, number)).toHaveCount(0);

  await decide(page, '退款成功');
  await server(page, 'clock', { seconds: 10 });
  await open(page, lists.cases);
  await expect(text(page, '退款成功')).toHaveCount(2);
});

test('a form without its goods says so once, and then asks again for all that it lacks', async ({ page }) => {
  await openOrders(page, 2);
  const first = button(page, '申请售后').first();
  await expect(first).toBeVisible();
  // Set only once the list is drawn, so that just the form's own queries fail. However many do,
  // one message is expected.
  await page.route(/data.query/, (route) => route.abort());
  await press(page, first);
  const failure = text(page, '没有加载出来，请再试一次');
  await expect(failure).toHaveCount(1);
  await page.unroute(/data.query/);
  await press(page, '刷新');
  await reasons(page).click();
  await expect(page.getByRole('radio', { name: '不想要了' })).toBeVisible();
  await expect(failure).toHaveCount(0);
});

test('goods go back: refused, applied for anew, sent, and paid back', async ({ page }) => {
  await openOrders(page, 3);
  await text(page, '交易成功').first().click();
  await press(page, '申请售后');
  await submit(page);
  await expect(text(page, '请选择售后类型！')).toBeVisible();
  // Serves the first application and the renewed one, as both start from a form with nothing
  // chosen.
  const apply = async () => {
    await text(page, '退货退款').click();
    await reasons(page).click();
    await page.getByRole('radio').first().click();
    await submit(page);
    await confirm(page);
  };
  await apply();
  await expect(text(page, '我的订单')).toBeVisible();

  await decide(page, '退款失败', '照片看不清');
  await open(page, lists.cases);
  await press(page, button(page, '重新申请').first());
  await apply();
  await expect(text(page, '待审核')).toHaveCount(2);

  // Applying anew made a second case beside the refused one, hence place 2 from here on.
  await decide(page, '待寄件', '', 2);
  await open(page, lists.cases);
  await press(page, button(page, '退款详情').first());
  await submit(page);
  await expect(text(page, '"快递号"不能为空')).toBeVisible();
  await page.getByRole('textbox').fill(' SF1234567890 ');
  await submitTwice(page);
  await confirm(page);
  await expect(text(page, '待收件')).toHaveCount(2);

  await decide(page, '退款成功', '', 2);
  await server(page, 'clock', { seconds: 10 });
  await open(page, lists.cases);
  await press(page, button(page, '删除记录').first());
  await expect(text(page, '记录删除成功！')).toBeVisible();
  await expect(text(page, '退款成功')).toHaveCount(1);
});
