/*
 * Drives the address book from the list that each test opens after a reset and a sign-in. The
 * tests cover the checks of the form, the region picker, a deletion that the server refuses, and a
 * double tap that must not reach through to the next screen.
 */
import { expect } from '@playwright/test';
import { open, press, server, signIn, test } from './app';

test.beforeEach(async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
  await open(page, 'WoDeDiZhi');
});

test('an address is added, and says at once what is wrong with it', async ({ page }) => {
  await press(page, '新增');
  await press(page, '保存并使用');
  await expect(page.getByText('"收货人"不能为空')).toBeVisible();
  const phone = page.getByLabel('手机号');
  // Eleven digits, so the length alone does not give it away. The form empties the field and puts
  // its complaint into the placeholder.
  await phone.fill('12800000000');
  await page.getByLabel('收货人').fill('李雷');
  await expect(phone).toHaveValue('');
  await expect(phone).toHaveAttribute('placeholder', '手机号格式不正确');

  await press(page, '保存并使用');
  await expect(page.getByText('"省"不能为空')).toBeVisible();
  await expect(page.getByLabel('详细地址')).toHaveAttribute('placeholder', '不能为空');

  await phone.fill('16600000000');
  await page.getByLabel('详细地址').fill('中山北路 12 号');
  await page.getByRole('button', { name: '所在地区' }).click();
  for (const name of ['江苏省', '徐州市', '鼓楼区']) await page.getByText(name, { exact: true }).click();
  await expect(page.getByText('江苏省/徐州市/鼓楼区')).toBeVisible();

  await press(page, '保存并使用');
  await expect(page.getByText('李雷')).toBeVisible();
  await expect(page.getByText('鼓楼区')).toBeVisible();
});

test('the picker opens on the present region, and a failed deletion leaves the address', async ({ page }) => {
  await page.getByLabel('编辑').first().click();
  await page.getByText('上海市/上海市/徐汇区').click();
  await expect(page.getByRole('tab', { name: '徐汇区' })).toHaveAttribute('aria-selected', 'true');
  await page.getByText('取消').click();

  const remove = async () => {
    await page.getByRole('button', { name: '删除' }).click();
    await page.getByText('确定').click();
  };
  // This reply serves one request: the first deletion is refused, and the second reaches the real
  // save.
  await server(page, 'reply', { path: '/data/save', body: { success: false, msg: '暂时不能删除' } });
  await remove();
  await expect(page.getByText('暂时不能删除')).toBeVisible();
  await expect(page.getByLabel('详细地址')).toHaveValue(/天平路/);

  await remove();
  // Another address has to show first, since a count of 0 would also hold on a list that is not
  // drawn yet.
  await expect(page.getByText('浦东新区')).toBeVisible();
  await expect(page.getByText('徐汇区')).toHaveCount(0);
});

test('the second of two quick taps is not meant for what the first has brought there', async ({ page }) => {
  const { x, y } = (await page.getByRole('button', { name: '新增', exact: true }).boundingBox())!;
  // Raw mouse events stay at one point of the screen, whatever is drawn there. A locator would
  // look for its button anew before the second tap.
  await page.mouse.move(x + 150, y + 20);
  for (const clickCount of [1, 2]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await expect(page.getByRole('button', { name: '保存并使用' })).toBeVisible();
  }
  // count() does not wait, so a complaint gets half a second to appear before none is expected.
  await page.waitForTimeout(500);
  expect(await page.getByText('不能为空').count()).toBe(0);
});
