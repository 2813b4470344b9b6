/*
 * Runs save against a fresh in-memory database and reads the result back through query, as a page
 * would. The helper invoices builds the database, the call and the plans for invoices and their
 * lines; its argument sets what a page may write to an invoice. The tests send packets, some of
 * them again with changes, and compare what is stored.
 */
import { expect, test } from 'vitest';
import { InvoiceLines, WholeInvoices } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/KaiFaPiao';
import { Call } from './call';
import { openDatabase } from './database';
import { limits } from './limits';
import { makePlans } from './plan';
import { query } from './query';
import { save } from './save';
import { view, type Writes } from './view';

/**
 * Stands for a number that only the server can give; save swaps exactly this text for the next
 * one.
 */
const FNUMBER = 'NEW-YYMMDD-9999';

/** Invoices with their lines, in tables of their own. */
function invoices(writes: Writes) {
  const database = openDatabase(':memory:', () => {});
  const call = new Call({ database, now: '2027-01-02 10:00:00', member: 'm' });
  call.insert('member', { id: 'm', owner: 'm' });
  const plans = makePlans(database, [
    view(WholeInvoices, { member: 'invoice' }, { writes }),
    view(InvoiceLines, { member: 'invoice_line' }, { writes: { insert: 'ForderNo', delete: true } }),
  ]);
  const orders = (row: any) => row.BoymeRWV.map((line: any) => line.ForderNo).sort();
  return {
    call,
    send: (...data: object[]) =>
      save(call, plans, { __body: JSON.stringify([{ data, modelFilePath: WholeInvoices.modelFile }]) }).outParameter.FUWL2DNB,
    stored: () =>
      query(call, plans.get(WholeInvoices.modelFile)!, { __zcQuery: true }).dataPack.rows
        .map((row) => [row.FNUMBER, row.Fheader, orders(row)]).sort(),
  };
}
const lines = (...data: object[]) => ({ BoymeRWV: { modelFilePath: InvoiceLines.modelFile, data } });
/**
 * Each line's $id is its order number, so a line sent twice has the same name both times.
 */
const newLines = (...orders: string[]) =>
  lines(...orders.map((ForderNo) => ({ FNUMBER, ForderNo, $id: ForderNo, $state: 'rsInsert' })));

test('a new parent gives its number to the children that come with it', () => {
  const { send, stored } = invoices({ insert: 'Fmoney Fheader', update: 'Fheader' });
  const [header] = send({
    FNUMBER, Fmoney: '19.99', Fheader: '甲', Fstate: '已出票', $id: 'h', $state: 'rsInsert',
    ...newLines('D1', 'D2'),
  });
  // The state is not the page's to write.
  expect(header).toMatchObject({ FNUMBER: 'FP27010200001', Fmoney: 19.99, Fheader: '甲', Fstate: null, $id: 'h' });
  expect(header.BoymeRWV).toMatchObject([
    { FNUMBER: 'FP27010200001', ForderNo: 'D1', $id: 'D1' },
    { FNUMBER: 'FP27010200001', ForderNo: 'D2', $id: 'D2' },
  ]);

  // The packet itself has no number: $old finds the invoice by its guid, and D3 takes the number
  // from that row.
  send({
    Fheader: '乙', $state: 'rsUpdate', $old: header,
    ...lines({ ...header.BoymeRWV[0], $state: 'rsDelete' }, { ForderNo: 'D3', $state: 'rsInsert' }),
  });
  send({ FNUMBER, Fmoney: 1, Fheader: '丙', $state: 'rsInsert' });
  expect(stored()).toEqual([['FP27010200001', '乙', ['D2', 'D3']], ['FP27010200002', '丙', []]]);
  // A required field may not be left out either.
  expect(() => send({ FNUMBER, Fmoney: 1, $state: 'rsInsert' })).toThrow('发票抬头不能为空');
});

test.each([
  ['changes', { insert: 'Fheader', update: 'Fheader' }],
  ['takes the place of', { insert: 'Fheader' }],
])('what is sent again with corrections %s the first try, lines and all', (_, writes) => {
  const { call, send, stored } = invoices(writes);
  const first = { FNUMBER, $id: 'h', $state: 'rsInsert', Fheader: '甲', ...newLines('D1', 'D2') };
  send(first);
  // The same $id with other content makes save correct the first row. Its lines are deleted before
  // the new ones are added, so D2 goes.
  send({ ...first, Fheader: '乙', ...newLines('D1', 'D3') });
  expect(stored()).toEqual([['FP27010200001', '乙', ['D1', 'D3']]]);

  // An invoice that somebody has worked on stays as it is.
  if ('update' in writes) return;
  // With edited moved away from written, the row counts as worked on.
  call.run("update invoice set state = '已出票', edited = '2027-01-03 09:00:00'");
  // The lines are already deleted when the refusal comes, so it is the transaction's rollback that
  // brings D1 and D3 back.
  expect(() => call.transaction(() => send({ ...first, Fheader: '丙' }))).toThrow('已提交');
  expect(stored()).toEqual([['FP27010200001', '乙', ['D1', 'D3']]]);
});

test('a page that still shows a deleted row cannot change the next one of its number', () => {
  const { send, stored } = invoices({ insert: 'Fheader', update: 'Fheader', delete: true });
  const [old] = send({ FNUMBER, $state: 'rsInsert', Fheader: '甲' });
  send({ $old: old, $state: 'rsDelete' });
  const [next] = send({ FNUMBER, $state: 'rsInsert', Fheader: '乙' });
  expect(next.FNUMBER).toBe(old.FNUMBER);
  // The old guid finds nothing, and for a numbered table the search stops there instead of trying
  // the number.
  expect(() => send({ $old: old, $state: 'rsUpdate', Fheader: '丙' })).toThrow('记录不存在');
  // A repeated delete that finds nothing is no error, and the new invoice has to survive it.
  send({ $old: old, $state: 'rsDelete' });
  expect(stored()).toEqual([[next.FNUMBER, '乙', []]]);
  // What is imported over it has a guid of its own.
  send({ FGUID: 'imported-row-0001', FNUMBER: next.FNUMBER, $state: 'rsOverride', Fheader: '丁' });
  expect(stored()).toEqual([[next.FNUMBER, '丁', []]]);
});

test('of many rows the latest are known when they come again, whatever has become of the others', () => {
  limits.savedNames = 3;
  const { call, send, stored } = invoices({ insert: 'Fheader', update: 'Fheader', delete: true });
  const row = ($id: string, Fheader = '甲') => ({ FNUMBER, $id, $state: 'rsInsert', Fheader });
  // Three names are kept: d pushes out a, and later e pushes out b. The names c and d stay known
  // although their invoices are deleted.
  for (const $id of ['a', 'b', 'c', 'd']) {
    const [saved] = send(row($id));
    send({ ...saved, $state: 'rsDelete' });
  }
  send(row('e'));
  // Found by its name, e is changed in place, so no second invoice appears.
  send(row('e', '乙'));
  expect(stored()).toEqual([['FP27010200001', '乙', []]]);
  expect(call.rows('select record from saved_row order by record')).toEqual([{ record: 'c' }, { record: 'd' }, { record: 'e' }]);
});
