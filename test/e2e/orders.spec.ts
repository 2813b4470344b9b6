import { expect, type Page } from '@playwright/test';
import { gN6ib4TS } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan';
import { TestClient } from '#/server/core/testClient';
import { button, open, press, server, signIn, test, text } from './app';

const operations = '/pelv/APP/DingDanGuanLi/WoDeDingDan/func/WoDeDingDan.func';
const myOrders = 'pelv/APP/DingDanGuanLi/WoDeDingDan/view/WoDeDingDan';

/** 新人 has bought nothing yet. */
const phone = '13800138009';
let member: TestClient;

test.beforeEach(async ({ page, baseURL }) => {
  await server(page, 'reset');
  await server(page, 'row', { table: 'activity', key: { is_popup: 1 }, values: { is_popup: 0 } });
  const address = { consignee: '新人', phone, street: '平江路 1 号', is_default: true };
  await server(page, 'row', { table: 'address', key: { owner: 'u9' }, values: address });
  await server(page, 'row', { table: 'ledger', key: { reason: '奖励', source: 'u9', unit: 'fen' }, values: { owner: 'u9', amount: 50000 } });
  member = await new TestClient(baseURL!).signIn(phone);
  await signIn(page, phone);
});

/** Two goods of one shop. Answers the order's number. */
async function order(goods = { SP1201: 1, SP1202: 2 }): Promise<string> {
  const [Fid, Famount] = [Object.keys(goods).join(), Object.values(goods).join()];
  const cart = '/pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func?ftype=';
  await member.post(`${cart}1`, { dotype: 'add', Fid, Famount });
  return (await member.post(`${cart}2`)).fnumber;
}

const pay = (orderNo: string, way: object) =>
  member.post('/pelv/APP/DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func?ftype=3', { orderNo, payType: '', ...way });

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true });
const card = (page: Page, number: string, state: string) => button(page, `订单号：${number}，${state}`);
const answer = (page: Page, words: string) => page.getByRole('alertdialog').getByText(words, { exact: true }).click();
const waiting = (page: Page, name: string) => button(page, name);
const stateOf = async (number: string) => (await member.rows(gN6ib4TS, [['FNUMBER', 'eq', number]]))[0].Fstate;

/** Where the order stands: in each list that has been looked at before, and in those that have not. */
async function expectIn(page: Page, number: string, places: Record<string, string | undefined>) {
  for (const [list, state] of Object.entries(places)) {
    await tab(page, list).click();
    await expect(tab(page, list)).toHaveAttribute('aria-selected', 'true');
    // While a list slides in, the one before can still be seen.
    if (state) await expect(card(page, number, state)).toHaveCount(1);
    else await expect(page.getByText(number).filter({ visible: true })).toHaveCount(0);
  }
}

test('from the checkout to the door: lists and figures agree at every step', async ({ page }) => {
  const number = await order();
  await tab(page, '我的').click();
  await press(page, '待支付 1');
  await expect(card(page, number, '等待付款')).toBeVisible();
  await expect(text(page, /^订单将于14分\d+秒后取消$/)).toBeVisible();
  await expectIn(page, number, { 全部: '等待付款', 收发货: undefined, 已完成: undefined, 待付款: '等待付款' });

  await press(page, '立即支付');
  await expect(text(page, '提交订单')).toBeVisible();
  await press(page, '立即支付');
  await answer(page, '确定');
  await expect(text(page, /^你已成功支付/)).toBeVisible();
  await press(page, '查看订单');
  await expectIn(page, number, { 全部: '等待发货', 待付款: undefined, 收发货: '等待发货' });

  await server(page, 'move', { table: 'goods_order', key: number, to: 3, parcels: 2 });
  await expectIn(page, number, { 全部: '等待收货', 收发货: '等待收货' });
  await press(page, '返回');
  await press(page, '返回');
  await press(page, '待收货 1');
  await card(page, number, '等待收货').click();
  await expect(text(page, '你的订单已发货，等待收货')).toBeVisible();
  await press(page, '确认收货');
  await answer(page, '取消');
  await press(page, '确认收货');
  await answer(page, '确定');
  await expect(text(page, '确认收货成功')).toBeVisible();
  await expectIn(page, number, { 收发货: undefined, 已完成: '交易成功', 全部: '已完成' });
  await press(page, '返回');
  for (const name of ['待支付', '待发货', '待收货']) await expect(waiting(page, name)).toBeVisible();
});
