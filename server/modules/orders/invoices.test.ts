/*
 * The tests apply for invoices over paid orders and check what the invoices come to, which
 * applications are refused and what cancelling an order does to its invoice. `newMember` registers
 * a member, stores paid orders and returns helpers bound to that member. The tests share one
 * server, so each uses its own phones and order numbers.
 */
import { expect, test } from 'vitest';
import { InvoiceablePayments, Invoices } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/FaPiaoShenQing';
import { InvoiceLines, WholeInvoices } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/KaiFaPiao';
import { startTestServer } from '#/server/core/startTestServer';

const guest = await startTestServer();
const { put } = guest;

async function newMember(phone: string, orders: Record<string, number>) {
  const client = await guest.register(phone);
  const owner = (await client.post('/sys/user/detail')).dataPack.fuserid;
  for (const [number, online_part] of Object.entries(orders)) {
    await put('payment', `ZF${number}`, { owner });
    // An order can be invoiced only when its state is 2 to 4 and it names a payment. The wallet
    // part of 1 adds to the online part: DDDH1 comes to 1009 + 1 = 1010 cents.
    await put('goods_order', number, { owner, state: 2, wallet_part: 1, online_part, payment: `ZF${number}` });
  }
  // The sum and state sent here are deliberately wrong, since the server has to set both itself.
  const apply = (orders: string[], more: object = {}) =>
    client.save(WholeInvoices, {
      FNUMBER: 'NEW-YYMMDD-9999', $state: 'rsInsert', Fmoney: '0.01', Fstate: '已出票',
      Fcontent: '商品卡明细', FheaderType: '个人/非企业单位', Fheader: '张三', Femail: 'a@b.cn',
      BoymeRWV: { modelFilePath: InvoiceLines.modelFile, data: orders.map((ForderNo) => ({ ForderNo, $state: 'rsInsert' })) },
      ...more,
    });
  const cancel = (orderNo: string) =>
    client.post('/pelv/APP/DingDanGuanLi/WoDeDingDan/func/WoDeDingDan.func?ftype=1', { orderNo, type: '取消订单', state: '2' });
  // Orders without an invoice carry an empty state rather than null, so `notIn` keeps them.
  const open = async () => (await client.rows(InvoiceablePayments, [['Fstate', 'notIn', '等待出票,已出票']])).map(({ FNUMBER }) => FNUMBER);
  return { client, apply, cancel, open };
}

test('an invoice covers what its member has paid, each order once', async () => {
  const { client, apply, open } = await newMember('15700000001', { DDDH1: 1009, DDDH2: 2019, DDDH3: 5 });
  const other = await newMember('15700000002', { DDDH4: 100, DDDH5: 100 });
  await put('goods_order', 'DDDH5', { state: 1 });
  expect(await open()).toEqual(['DDDH3', 'DDDH2', 'DDDH1']);
  expect(await other.open()).toEqual(['DDDH4']);

  expect(await apply(['DDDH1', 'DDDH2'])).toMatchObject({ success: true });
  // 1010 + 2020 cents make 30.30, not the 0.01 that was sent.
  expect(await client.rows(Invoices)).toMatchObject([{ Fmoney: 30.3, Ftype: '电子普通发票', Fstate: '等待出票' }]);
  expect(await open()).toEqual(['DDDH3']);

  // In turn: an order already invoiced beside a free one, another member's order, an unpaid one,
  // no order at all, the same order twice, and a company without a tax number.
  for (const [orders, more] of [
    [['DDDH3', 'DDDH1']], [['DDDH4']], [['DDDH5']], [[]], [['DDDH3', 'DDDH3']], [['DDDH3'], { FheaderType: '企业单位' }],
  ] as [string[], object?][]) {
    expect(await apply(orders, more)).toMatchObject({ success: false });
  }
  // A line cannot come without its invoice.
  expect(await client.save(InvoiceLines, { ForderNo: 'DDDH3', $state: 'rsInsert' })).toMatchObject({ success: false });
  // DDDH3 was a valid line in some of the refused requests. That it is still open shows that a
  // refused save leaves nothing behind.
  expect(await open()).toEqual(['DDDH3']);
  expect(await client.rows(Invoices)).toHaveLength(1);
});

test('an order that is given back leaves its invoice, unless that is issued', async () => {
  const { client, apply, cancel } = await newMember('15700000003', { DDDH6: 0, DDDH7: 0, DDDH8: 0 });
  for (const [order, wallet_part] of [['DDDH6', 1000], ['DDDH7', 250], ['DDDH8', 300]] as const) {
    await put('goods_order', order, { wallet_part });
  }
  await apply(['DDDH6', 'DDDH7']);
  await apply(['DDDH8']);
  // `sort()` compares numbers as text, so 12.5 comes before 3.
  const invoices = async () => (await client.rows(Invoices)).map(({ Fmoney }) => Fmoney).sort();
  expect(await invoices()).toEqual([12.5, 3]);
  await cancel('DDDH6');
  // The invoice falls from 1250 to 250 cents when the 1000 of DDDH6 are given back.
  expect(await invoices()).toEqual([2.5, 3]);
  await cancel('DDDH8');
  // DDDH8 was the only order on its invoice, so the invoice goes with it.
  expect(await invoices()).toEqual([2.5]);

  const [{ FNUMBER: key }] = await client.rows(Invoices);
  await guest.post('/test/move', { table: 'invoice', key, to: '已出票' });
  await cancel('DDDH7');
  // Once issued, the invoice keeps its sum although its order is cancelled.
  expect(await invoices()).toEqual([2.5]);
});
