import { expect } from '@playwright/test';
import { fillIn, loseAnswers, open, press, scrollTo, server, signIn, test, text } from './app';

test('many orders get one invoice for their exact sum, and are found from it', async ({ page }) => {
  await server(page, 'reset');
  await signIn(page);
  // A slow machine may ask for the next rows early. They come when something has been chosen.
  let choose = () => {};
  const hasChosen = new Promise<void>((done) => (choose = done));
  await page.route(/data\/query/, async (route) => {
    if (route.request().postData()?.includes('"pageNum":2')) await hasChosen;
    await route.continue();
  });
  await open(page, 'KaiJuFaPiao');
  // The list of invoices is loaded before there is a new one.
  await page.getByRole('tab', { name: '已完成' }).click();
  await expect(text(page, '三人行商贸有限公司')).toBeVisible();
  await page.getByRole('tab', { name: '可开票' }).click();

  await press(page, '去开票');
  await expect(text(page, '请选择开票数据！')).toBeVisible();
  const isChosen = page.getByRole('checkbox', { checked: true });
  await page.getByRole('checkbox', { name: '全选' }).click();
  await expect(isChosen.first()).toBeVisible();
  choose();
  // When the next rows have come, nothing is chosen any more.
  await scrollTo(page, '—已到最底—');
  await expect(isChosen).toHaveCount(0);
  await page.getByRole('checkbox', { name: '全选' }).click();
  const sum = (await page.getByLabel(/^开票金额：/).getAttribute('aria-label'))!.slice('开票金额：￥'.length);
  await press(page, '去开票');

  await expect(text(page, Number(sum).toFixed(2))).toBeVisible();
  await expect(text(page, '礼品卡/商品卡明细')).toBeVisible();
  await text(page, '企业单位').click();
  const header = '一家很小的公司';
  await fillIn(page, { 发票抬头: header, 电子邮箱: '' });
  await fillIn(page, { 发票抬头: header.repeat(3), 电子邮箱: 'zhang.san' });
  await expect(text(page, '不超过16字符').first()).toBeVisible();
  await press(page, '提交');
  await expect(text(page, '邮箱格式有误')).toBeVisible();
  // The header is the former one again, and nothing is wrong with it.
  await expect(page.getByLabel('发票抬头')).toHaveValue(header);
  await expect(text(page, '不超过16字符')).toHaveCount(0);
  await fillIn(page, { 电子邮箱: 'zhang.san@example.com' });
  await press(page, '提交');
  await expect(text(page, '"税号"不能为空')).toBeVisible();
  await text(page, '个人/非企业单位').click();
  await expect(page.getByLabel('税号')).toHaveCount(0);
  await loseAnswers(page, /data.save/);
  await press(page, '提交');
  await expect(text(page, '网络请求失败')).toBeVisible();
  await press(page, '提交');
  await expect(text(page, '提交成功')).toBeVisible();
  await press(page, '确定');

  // Nothing is left to invoice.
  await expect(page.getByText('订单号：')).toHaveCount(0);
  await page.getByRole('tab', { name: '已完成' }).click();
  await expect(page.getByLabel(`￥${sum}`)).toBeVisible();
  await text(page, '一家很小的公司').click();
  await expect(page.getByLabel('等待出票', { exact: true })).toBeVisible();
  await text(page, /订单号 LPKDD/).click();
  await expect(text(page, '礼品卡无详情')).toBeVisible();
  // A second press within a moment would belong to the first.
  await text(page, /订单号 DDDH/).first().click({ delay: 300 });
  await expect(text(page, '商品信息')).toBeVisible();
});
