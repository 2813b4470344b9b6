/*
 * Drives the order pages in a browser while a second client, signed in with the same phone number,
 * acts as the member's other device. `order` and `pay` go straight to the server through that
 * client, so a test can start from a placed or paid order, or change one behind the page's back.
 * `expectIn` then visits the lists and checks where the order stands and with what state.
 * Cancelling with a refund depends on two clocks: the browser's, which `cancel` takes over, and
 * the server's, which is moved by a separate request.
 */
import { expect, type Page } from '@playwright/test';
import { MyOrders } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/WoDeDingDan';
import { TestClient } from '#/server/core/testClient';
import { answer, button, confirm, press, scrollTo, server, signIn, tab, test, text } from './app';

const operations = '/pelv/APP/DingDanGuanLi/WoDeDingDan/func/WoDeDingDan.func';

/** 新人 has bought nothing yet. */
const phone = '13800138009';
/**
 * Replaced before each test, so no sign-in is carried from one test to the next. `order` and `pay`
 * read it when they are called, not when they are defined.
 */
let member: TestClient;

test.beforeEach(async ({ page, baseURL }) => {
  // The reset comes first, as the rows written next have to outlast it. The ledger row gives the
  // member 50000 fen, which is 500 yuan.
  await server(page, 'reset');
  const address = { consignee: '新人', phone, street: '平江路 1 号', is_default: true };
  await server(page, 'row', { table: 'address', key: { owner: 'u9' }, values: address });
  await server(page, 'row', { table: 'ledger', key: { reason: '奖励', source: 'u9', unit: 'fen' }, values: { owner: 'u9', amount: 50000 } });
  // The client and the page hold two sessions of one account: what one does to an order, the other
  // learns from the server.
  member = await new TestClient(baseURL!).signIn(phone);
  await signIn(page, phone);
});

/** Two goods of one shop. Answers the order's number. */
async function order(goods = { SP1201: 1, SP1202: 2 }): Promise<string> {
  // Keys and values are joined in the same order, so the two strings pair up by position: the
  // default goods give Fid `SP1201,SP1202` and Famount `1,2`.
  const [Fid, Famount] = [Object.keys(goods).join(), Object.values(goods).join()];
  const cart = '/pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func?ftype=';
  // The order is made from the cart, so the goods must be added first; the second call names no
  // goods and gives back the number.
  await member.post(`${cart}1`, { dotype: 'add', Fid, Famount });
  return (await member.post(`${cart}2`)).fnumber;
}

/**
 * `way` is spread last so that it can replace the empty `payType`. With `{ payType: '0' }` the
 * callers read `payOrderJsonStr` and report the payment to `/pay/notify` themselves; with `{
 * yePayChecked: true }` they expect the order to be paid by this one call.
 */
const pay = (orderNo: string, way: object) =>
  member.post('/pelv/APP/DingDanGuanLi/GouWuChe/func/TiJiaoDingDan.func?ftype=3', { orderNo, payType: '', ...way });

/**
 * The state is part of the accessible name, so a card whose state has changed no longer matches. A
 * test can thus wait for the old card to go.
 */
const card = (page: Page, number: string, state: string) => button(page, `订单号：${number}，${state}`);

/** Expects the order in these lists with that state, or not at all. Some lists were open before, others were not. */
async function expectIn(page: Page, number: string, places: Record<string, string | undefined>) {
  // Lists are visited in the order they are written, and the last stays open. Callers build on
  // that: where 待付款 comes last, the next press lands on a card there.
  for (const [list, state] of Object.entries(places)) {
    await tab(page, list).click();
    await expect(tab(page, list)).toHaveAttribute('aria-selected', 'true');
    // `undefined` means that the number must be absent from that list. The key still has to be
    // written, as lists left out are not looked at.
    await expect(page.getByText(number).filter({ visible: true })).toHaveCount(state ? 1 : 0);
    // Waits until the list stands still: the next press would stop it halfway. While lists slide there may be two such cards:
    // `first` keeps that from being an error, which the page would take a minute to put together.
    if (!state) continue;
    // Both checks are repeated together, with 100 ms for each, so that they hold at nearly the
    // same moment. A ratio of 1 asks for the whole card inside the viewport, which a list still
    // sliding in does not give.
    await expect(async () => {
      await expect(card(page, number, state)).toHaveCount(1, { timeout: 100 });
      await expect(card(page, number, state).first()).toBeInViewport({ ratio: 1, timeout: 100 });
    }).toPass({ timeout: 10_000 });
  }
}

/** Opens my orders from 我的, by the entry of that name. */
async function openMine(page: Page, entry: string | RegExp) {
  await tab(page, '我的').click();
  // `exact` makes the figure part of the test: `待支付 1` is not found while the entry shows another
  // count.
  await page.getByRole('button', { name: entry, exact: true }).filter({ visible: true }).click();
}

/** Cancels an order. From then on the page's time runs by itself, and jumps ahead where a test says so. */
async function cancel(page: Page, reason: string) {
  // The clock has to be installed before the cancellation starts, so that `runFor` can move the
  // timers set from here on.
  await page.clock.install();
  await press(page, '取消订单');
  // Submitted once without a reason, to see that the form asks for one. The function ends with a
  // reason chosen but nothing sent: the caller presses 提交.
  await press(page, '提交');
  await expect(text(page, '请选择取消原因！')).toBeVisible();
  await text(page, reason).click();
  // A press that follows too soon counts as part of the one before.
  await page.clock.runFor(300);
}

/** Lets the page's time run until the words can be seen. */
const waitFor = (page: Page, words: string) =>
  expect(async () => {
    // Each try moves the page on by one second, then gives it 200 ms of real time to show the
    // words. Ten failed tries thus add ten seconds on the page for about two spent waiting.
    await page.clock.runFor(1000);
    await expect(text(page, words)).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [0] });

test('from the checkout to the door: lists and figures agree at every step', async ({ page }) => {
  const number = await order();
  await openMine(page, '待支付 1');
  await expect(card(page, number, '等待付款')).toBeVisible();
  await expect(text(page, /^订单将于14分\d+秒后取消$/)).toBeVisible();
  await expectIn(page, number, { 全部: '等待付款', 收发货: undefined, 已完成: undefined, 待付款: '等待付款' });

  await press(page, '立即支付');
  // The list and the checkout both have a button 立即支付. Waiting for the checkout's title keeps the
  // second press from hitting the list again.
  await expect(text(page, '提交订单')).toBeVisible();
  await press(page, '立即支付');
  await confirm(page);
  await expect(text(page, /^你已成功支付/)).toBeVisible();
  await press(page, '查看订单');
  await expectIn(page, number, { 全部: '等待发货', 待付款: undefined, 收发货: '等待发货' });

  // The order is moved on the server, with no action on the page, so the lists have to fetch the
  // new state themselves.
  await server(page, 'move', { table: 'goods_order', key: number, to: 3, parcels: 2 });
  await expectIn(page, number, { 全部: '等待收货', 收发货: '等待收货' });
  await press(page, '返回');
  await press(page, '返回');
  await press(page, '待收货 1');
  await press(page, card(page, number, '等待收货'));
  await expect(text(page, '你的订单已发货，等待收货')).toBeVisible();
  await press(page, '确认收货');
  // The question is turned down once, to see that it can be asked again.
  await answer(page, '取消');
  await press(page, '确认收货');
  await confirm(page);
  await expect(text(page, '确认收货成功')).toBeVisible();
  // One finished order reads differently by list: 交易成功 among the completed ones, 已完成 among all.
  await expectIn(page, number, { 收发货: undefined, 已完成: '交易成功', 全部: '已完成' });
  await press(page, '返回');
  for (const name of ['待支付', '待发货', '待收货']) await expect(button(page, name)).toBeVisible();
});

test('a cancelled order is paid back, and its goods are in the cart again', async ({ page }) => {
  const number = await order();
  const { payOrderJsonStr } = await pay(number, { payType: '0' });
  // `payOrderJsonStr` is JSON within JSON: the payment's number has to be parsed out of it before
  // the payment can be reported as made.
  await page.request.post('/pay/notify', { data: { number: JSON.parse(payOrderJsonStr).number, result: 'paid' } });
  await openMine(page, '待发货 1');
  await cancel(page, '不想要了');
  // Five taps in a row must have the effect of one, which the figures below check.
  await button(page, '提交').click({ clickCount: 5 });
  await expect(text(page, '退款处理中，请稍候......')).toBeVisible();
  // `runFor` moves the browser's time and leaves the server's alone, so the two are set forward
  // separately. The message must still stand after both; success is shown after the further page
  // time that `waitFor` supplies.
  await page.clock.runFor(14_000);
  await server(page, 'clock', { seconds: 10 });
  await expect(text(page, '退款处理中，请稍候......')).toBeVisible();
  await waitFor(page, '取消成功');
  await page.clock.runFor(2000);
  // 1 of SP1201 and 2 of SP1202 were ordered, so 3 pieces are back in the cart. Goods returned
  // twice would show as 6.
  await expect(button(page, '结算（3）')).toBeVisible();
  // `toMatchObject` on an array also checks its length, so a second order would fail here.
  expect(await member.rows(MyOrders)).toMatchObject([{ FNUMBER: number, Fstate: '0', FcancelNote: '不想要了' }]);

  await openMine(page, '全部订单');
  await expectIn(page, number, { 全部: '已取消', 收发货: undefined, 已取消: '交易关闭' });
});

test('a refund that fails leaves the order as it is, and it can be cancelled again', async ({ page }) => {
  const number = await order();
  const { payOrderJsonStr } = await pay(number, { payType: '0' });
  await page.request.post('/pay/notify', { data: { number: JSON.parse(payOrderJsonStr).number, result: 'paid' } });
  await openMine(page, '待发货 1');
  await cancel(page, '重复下单');
  // The box is ticked beforehand, as the test above gets its goods back without touching it. This
  // click unticks it, so the cart must be without a figure at the end.
  await page.getByRole('checkbox', { name: '提交后将本单商品放回购物车' }).click();
  await press(page, '提交');
  await expect(text(page, '退款处理中，请稍候......')).toBeVisible();
  await server(page, 'pay', { number, result: 'failed', message: '账户异常' });
  await waitFor(page, '支付异常：账户异常');

  // The form still holds the reason, so nothing is chosen again before the second try.
  await press(page, '提交');
  await expect(text(page, '退款处理中，请稍候......')).toBeVisible();
  await server(page, 'clock', { seconds: 10 });
  await waitFor(page, '取消成功');
  // The order has moved from one list to another.
  await expectIn(page, number, { 收发货: undefined, 已取消: '交易关闭' });
  await press(page, '返回');
  await expect(tab(page, '购物车')).not.toContainText(/\d/);
});

test('an unpaid order is cancelled on its own page, however late the answer', async ({ page }) => {
  const number = await order();
  await openMine(page, '待支付 1');
  await press(page, card(page, number, '等待付款'));
  await expect(text(page, /^剩14分\d+秒自动关闭$/)).toBeVisible();
  // With the answer held for 3 seconds, the page is back at the list before the outcome is known.
  // The checks follow that order: the card still reads 等待付款, then the message comes, then the card
  // goes.
  await server(page, 'reply', { path: operations, delay: 3000 });
  await press(page, '取消订单');
  await confirm(page);
  await expect(tab(page, '待付款')).toBeVisible();
  await expect(card(page, number, '等待付款')).toBeVisible();
  await expect(text(page, '订单已取消')).toBeVisible();
  await expect(card(page, number, '等待付款')).toHaveCount(0);
  await press(page, '返回');
  await expect(button(page, '待支付')).toBeVisible();
});

test('an order that has been paid meanwhile is neither paid nor cancelled on its old page', async ({ page }) => {
  const number = await order();
  await openMine(page, '待支付 1');
  await press(page, card(page, number, '等待付款'));
  await press(page, '立即付款');
  await expect(text(page, '提交订单')).toBeVisible();
  // Paid through the other client while the checkout is open, so the order's page has to show the
  // new state on the way back.
  await pay(number, { yePayChecked: true });
  await press(page, '返回');
  await expect(text(page, '等待发货')).toBeVisible();
  for (const name of ['取消订单', '立即付款']) await expect(button(page, name)).toHaveCount(0);
});

test('an order that has closed meanwhile can be bought again and deleted, though its page was for paying', async ({ page }) => {
  const number = await order();
  await openMine(page, '待支付 1');
  await expect(card(page, number, '等待付款')).toBeVisible();
  // The card has to be on the page before this call, or the list could load the order as cancelled
  // and leave no old card to press. `'1'` is the unpaid state, the same value that the filter
  // below looks for.
  await member.post(`${operations}?ftype=1`, { type: '取消订单', orderNo: number, state: '1' });
  await press(page, card(page, number, '等待付款'));
  await expect(text(page, '交易关闭')).toBeVisible();
  await expect(button(page, '立即付款')).toHaveCount(0);

  await press(page, '再次购买', 2);
  await expect(text(page, '提交订单')).toBeVisible();
  // Buying again must leave one unpaid order: it is taken as `next`, and a second one would turn
  // up in `others`.
  const [{ FNUMBER: next }, ...others] = (await member.rows(MyOrders)).filter(({ Fstate }) => Fstate === '1');
  expect(others).toEqual([]);
  await press(page, '返回');
  await press(page, '删除订单');
  await confirm(page);
  await expect(text(page, '订单已删除')).toBeVisible();
  await expectIn(page, number, { 待付款: undefined, 已取消: undefined });
  await expectIn(page, next, { 待付款: '等待付款' });
});

test('goods that have sold out meanwhile are not offered again', async ({ page }) => {
  const number = await order();
  await member.post(`${operations}?ftype=1`, { type: '取消订单', orderNo: number, state: '1' });
  await openMine(page, '全部订单');
  await press(page, card(page, number, '已取消'));
  await expect(button(page, '删除订单')).toBeVisible();
  // Stock falls to 0 after the order's page has been drawn with its buttons, so the page must find
  // out when 再次购买 is pressed.
  await server(page, 'row', { table: 'goods', key: 'SP1201', values: { quantity: 0 } });
  await press(page, '再次购买');
  await expect(text(page, /已售完$/)).toBeVisible();
  await expect(button(page, '再次购买')).toHaveCount(0);
});

test('what has been paid on another phone meanwhile is not cancelled, and is shown as it is', async ({ page }) => {
  const [first, second] = [await order(), await order({ SP1201: 1, SP1202: 1 })];
  const refused = () => expect(text(page, '订单状态已更新，请刷新后再试')).toBeVisible();
  await openMine(page, '待支付 2');
  await press(page, card(page, first, '等待付款'));
  // The list has a 取消订单 too, so a count of one waits until the order's own page stands alone and
  // the press below cannot go astray.
  await expect(button(page, '取消订单')).toHaveCount(1);
  await pay(first, { yePayChecked: true });
  await press(page, '取消订单');
  await confirm(page);
  await refused();
  await expect(text(page, '您的订单已进入库房，准备出库')).toBeVisible();
  await expect(button(page, '取消订单')).toHaveCount(0);

  await press(page, '返回');
  await press(page, '取消订单');
  await text(page, '不想要了').click();
  // Here the form is already open, with a reason chosen, when the payment comes, so the refusal
  // has to follow the submission.
  await pay(second, { yePayChecked: true });
  await press(page, '提交');
  await refused();
  await expect(text(page, '我的订单')).toBeVisible();
  await expect(page.getByText(second).filter({ visible: true })).toHaveCount(0);
  expect((await member.rows(MyOrders)).map(({ Fstate }) => Fstate)).toEqual(['2', '2']);
});

test('of two parcels the one that was asked for last is followed', async ({ page }) => {
  const number = await order();
  await pay(number, { yePayChecked: true });
  await server(page, 'move', { table: 'goods_order', key: number, to: 3, parcels: 2 });
  await openMine(page, '待收货 1');
  await press(page, '查看物流');
  const parcel = (place: number) => page.getByRole('radio', { name: `包裹${place}` });
  // A parcel's number is built from the order's, without its first 4 characters, and the parcel's
  // place: order DDDH2000010100001 would have KD20000101000012 as its second parcel.
  const followed = (place: number) => expect(text(page, `KD${number.slice(4)}${place}`)).toBeVisible();
  await expect(parcel(1)).toBeChecked();
  await followed(1);
  await parcel(2).click();
  await followed(2);
  // The answer about parcel 1 is slowed by 1.5 seconds, so it arrives after the one about parcel
  // 2, tapped later. The wait of 2 seconds lets it come in before the last check; a shorter one
  // could pass without testing anything.
  await server(page, 'reply', { path: '/data/query', match: `KD${number.slice(4)}1`, delay: 1500 });
  await parcel(1).click();
  await parcel(2).click();
  await page.waitForTimeout(2000);
  await followed(2);
  await expect(parcel(2)).toBeChecked();
});

test('sixty orders scroll to their end, each with its own time to pay', async ({ page }) => {
  // `toISOString` writes UTC, so the offset is taken off first to get local time. At UTC+8 the
  // offset is -480 minutes; subtracting it adds 8 hours, and 01:00 UTC becomes `09:00:00`.
  const time = (minutes: number) => new Date(Date.now() + minutes * 60_000 - new Date().getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ');
  for (let index = 1; index <= 60; index++) {
    const key = `DDDH2000010100${String(index).padStart(3, '0')}`;
    // Order 1 is a minute old and has 1.5 minutes left; order 60 is an hour old and has 60.5. The
    // half minute keeps the reading at `index` minutes for the first 30 seconds.
    const order = { owner: 'u9', shop: 'DP000001', state: 1, goods_money: index * 100, written: time(-index), closes_at: time(index + 0.5), hidden: false };
    await server(page, 'row', { table: 'goods_order', key, values: order });
    const line = { owner: 'u9', name: `第${index}件`, quantity: 1, unit_price: index * 100, unit_paid: index * 100 };
    await server(page, 'row', { table: 'order_line', key: { order_number: key, goods: 'SP1201' }, values: line });
  }
  await openMine(page, '待支付 60');
  const left = (index: number) => text(page, new RegExp(`^订单将于${index}分\\d+秒后取消$`));
  await expect(left(1)).toBeVisible();
  await scrollTo(page, '第60件');
  // Some 30 seconds after its row was made, order 1 falls below one minute, so this waits until
  // the countdown has visibly run on.
  await expect(left(0)).toBeVisible();
  await expect(left(59)).toBeVisible();

  // After a look at an order, the list is still at its place.
  await text(page, '第58件').click();
  await expect(text(page, /^剩\d+分\d+秒自动关闭$/)).toBeVisible();
  // The wait is set up before the press, since an answer that came in between would be missed. The
  // place is checked half a second after the answer, when a redraw could have moved the list.
  const reloaded = page.waitForResponse(/data.query/);
  await press(page, '返回');
  await reloaded;
  await page.waitForTimeout(500);
  await expect(text(page, '第58件')).toBeInViewport();
});
