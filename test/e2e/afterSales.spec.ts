import { expect, type Page } from '@playwright/test';
import { button, fillIn, open, press, server, signIn, test, text } from './app';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
});

const lists = {
  reviews: 'pelv/APP/DingDanGuanLi/DingDanPingJia/view/WoDeDingDan',
  orders: 'pelv/APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan',
};

const openOrders = (page: Page, pageType: number) => open(page, lists.orders, { push: { customData: { pageType } } });

async function addPicture(page: Page) {
  await press(page, '上传凭证');
  await page.getByText('打开图库').click();
}

const confirm = (page: Page) => page.getByRole('alertdialog').getByText('确定').click();

/** The server does what it is asked, and the phone never hears of it. */
const loseAnswer = (page: Page) =>
  page.route(/data.save/, async (route) => {
    await route.fetch();
    await route.abort();
  }, { times: 1 });

async function choose(page: Page, picker: Promise<void>, ...names: string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), picker]);
  await chooser.setFiles(names.map((name) => `server/sample/pictures/goods/${name}.webp`));
}

test('an order of three lines is reviewed in one go, read again and changed', async ({ page }) => {
  await open(page, lists.reviews);
  await press(page, '评价');
  const cards = { stars: button(page, '4星'), tags: page.getByRole('checkbox', { name: '味道好' }), texts: page.getByRole('textbox') };
  await expect(cards.texts).toHaveCount(3);
  await press(page, '提交');
  await expect(text(page, '"评价类型"不能为空')).toBeVisible();

  for (const [index, words] of ['汤色红亮', '越嚼越香', '像奶油一样'].entries()) {
    await cards.stars.nth(index).click();
    await cards.tags.nth(index).click();
    await cards.texts.nth(index).fill(words);
  }
  await choose(page, page.getByLabel('打开图库').first().click(), 'SP1103-1', 'SP1103-2');
  await loseAnswer(page);
  await press(page, '提交');
  await expect(cards.texts.first()).toHaveValue('汤色红亮');
  await cards.texts.first().fill('汤色红亮，耐泡');
  await press(page, '提交');
  await expect(text(page, '评价成功')).toBeVisible();

  // The list knows it when the member comes back.
  await press(page, '返回');
  await button(page, '查看评价').first().click();
  await expect(text(page, '汤色红亮，耐泡')).toBeVisible();

  await openOrders(page, 3);
  await button(page, '我要评价').first().click();
  await expect(cards.texts.first()).toHaveValue('汤色红亮，耐泡');
  await cards.tags.first().click();
  await page.getByRole('checkbox', { name: '真材实料' }).first().click();
  await press(page, '提交');
  await press(page, '返回首页');
  await open(page, lists.reviews);
  await button(page, '查看评价').first().click();
  await expect(page.getByRole('checkbox', { name: '真材实料' }).first()).toBeChecked();
  await expect(cards.tags.first()).not.toBeChecked();
});

test('money comes back for an order that was not sent', async ({ page }) => {
  await openOrders(page, 2);
  await button(page, '申请售后').first().click();
  await press(page, '展开');
  await press(page, '提交');
  await expect(text(page, '请选择退款原因！')).toBeVisible();
  await press(page, '退款原因');
  await page.getByRole('radio').first().click();
  await expect(text(page, '不想要了')).toBeVisible();
  await page.getByRole('textbox').fill('买重了');

  // Four are too many; of three one fails, and a save waits for the last.
  const add = (...names: string[]) => choose(page, addPicture(page), ...names);
  await add('SP1101-1', 'SP1101-2', 'SP1102-1', 'SP1102-2');
  await expect(text(page, '最多上传3条凭证')).toBeVisible();
  await server(page, 'reply', { path: '/file/upload', status: 500 });
  await add('SP1101-1', 'SP1101-2', 'SP1102-1');
  await page.getByText('失败').click();
  await server(page, 'reply', { path: '/file/upload', delay: 1500 });
  await loseAnswer(page);
  await press(page, '提交');
  await expect(page.getByRole('alert')).toBeVisible();
  await press(page, '提交');
  await confirm(page);
});
