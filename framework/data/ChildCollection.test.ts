/*
 * Checks how a child data set shows, loads, shares and drops the rows of its parent's current
 * record. Orders are the parents and lines the children, joined by FNUMBER. Each test opens a
 * fresh container with both data sets, and a change of the current order makes the child switch to
 * that order's store. One fixture server serves all tests, so its query log is emptied before each
 * of them.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { ChildCollection } from './ChildCollection';
import type { Collection } from './Collection';
import type { DataSetConfig } from './DataSetConfig';
import type { Row } from './entity';
import type { SavePackHelper } from './SavePackHelper';
import { Line, Order, startDataServer } from './server.fixture';

let server: Awaited<ReturnType<typeof startDataServer>>;
beforeAll(async () => {
  server = await startDataServer({
    Order: [1, 2].map((number) => ({ FGUID: `O${number}`, FNUMBER: `DD${number}` })),
    Line: [1, 1, 2].map((number, index) => ({ FGUID: `L${index}`, FNUMBER: `DD${number}`, Fgoods: `goods ${index}` })),
  });
});
afterAll(() => server.close());
beforeEach(() => void (server.queries.length = 0));

function open(order: DataSetConfig = {}, line: DataSetConfig = {}) {
  const container = server.open();
  const { Order01, Line01 } = container.createDataSets([
    { model: Line, action: 'autoAction', ...line },
    { model: Order, ...order },
  ]);
  return { container, orders: Order01 as Collection, lines: Line01 as ChildCollection };
}
const goods = (lines: ChildCollection) => lines.data.map((row) => row.Fgoods);
/**
 * Has to be called before the load ends, since it hears later events only. The listener also
 * reaches stores that are made afterwards, so no store need exist yet.
 */
const loaded = (lines: ChildCollection) => new Promise<void>((resolve) => void lines.on('afterload', () => resolve()));

it('shows the rows of the current parent record, loaded once for each', async () => {
  const { orders, lines } = open();
  const shown = vi.fn();
  lines.onEmit('storechange', (store) => shown(store?.parent.data.FNUMBER));
  orders.load();
  await loaded(lines);
  // After the load the last order, DD2, is current.
  expect(goods(lines)).toEqual(['goods 2']);
  // Query 0 fetched the orders; query 1 fetches the lines, limited to the current order's number.
  expect(server.queries[1]).toMatchObject({ pageNum: -1, pageSize: -1, modelFilePath: Line.modelFile });
  expect(JSON.parse(server.queries[1].__body).queryCdions.items).toMatchObject([{ name: 'FNUMBER', value: 'DD2' }]);

  orders.setCurRecord(orders.data[0]);
  await loaded(lines);
  lines.data[0].Fgoods = 'typed';
  orders.setCurRecord(orders.data[1]);
  expect(goods(lines)).toEqual(['goods 2']);
  orders.setCurRecord(orders.data[0]);
  expect(goods(lines)).toEqual(['typed', 'goods 1']);
  // An edit in a line marks its order as changed too.
  expect([lines.getDirty(), orders.getDirty(), lines.getCount()]).toEqual([true, true, 2]);
  // One query for the orders and one for the lines of each order: going back to an order shows its
  // kept store, with the typed text still in it.
  expect(server.queries).toHaveLength(3);
  expect(shown.mock.calls.flat()).toEqual(['DD2', 'DD1', 'DD2', 'DD1']);
});

it('never asks for the rows of other parents', async () => {
  const { orders, lines } = open();
  await expect(lines.load()).resolves.toMatchObject({ status: 200 });
  expect([lines.first(), lines.getCount(), lines.total, lines.pageIndex, lines.pageSize]).toEqual([undefined, 0, 0, 1, null]);
  // While no order is current, an idle store answers the load itself with no rows.
  expect(server.queries).toEqual([]);

  await orders.load();
  await lines.load({ Fgoods: 'goods 0' });
  // "goods 0" belongs to DD1, so this condition finds nothing among the lines of DD2.
  expect(goods(lines)).toEqual([]);
  await lines.load();
  expect(goods(lines)).toEqual(['goods 2']);
});

it('takes rows that come inside their parents', async () => {
  const { orders, lines } = open({ zcQuery: true });
  orders.setData([{ FNUMBER: 'DD7', Line: [{ Fgoods: 'a' }, { Fgoods: 'b' }] }, { FNUMBER: 'DD8', Line: [] }]);
  expect(goods(lines)).toEqual([]);
  orders.setCurRecord(orders.data[0]);
  expect(goods(lines)).toEqual(['a', 'b']);
  // The store's own row list is put into the order's values, and that does not count as a
  // modification of the order.
  expect(orders.data[0].Line).toBe(lines.data);
  expect(orders.models[0].getModify()).toEqual({});
  expect(server.queries).toEqual([]);
});

it('gives a row a parent, and follows the parent\'s values', () => {
  const { orders, lines } = open();
  const heard = vi.fn();
  lines.on('afteradd', (_rows, _dataSet, records) => heard(records[0].data.Fgoods));
  // No order is current, so an empty one is added first. Whatever number the line brings, setting
  // the order's FNUMBER later writes DD9 into it.
  lines.add({ Fgoods: 'a', FNUMBER: 'foreign' });
  expect(orders.getCount()).toBe(1);
  orders.curRecord.FNUMBER = 'DD9';
  expect(lines.data).toEqual([expect.objectContaining({ Fgoods: 'a', FNUMBER: 'DD9' })]);
  lines.curRecord.Fgoods = 'b';
  expect(goods(lines)).toEqual(['b']);
  expect(heard.mock.calls).toEqual([['a']]);
});

it('lets go of what belonged to parents that are gone', async () => {
  const { container, orders, lines } = open();
  const { size } = container._collectionMap;
  for (const _ of [1, 2, 3]) {
    orders.load();
    await loaded(lines);
  }
  // Each load replaces the order records, and the stores of the old ones are taken out of the
  // container. Only the current order's store remains on top of the starting size.
  expect(container._collectionMap.size).toBe(size + 1);
  orders.remove(orders.curRecord);
  // With DD2 removed, DD1 becomes current and gets its store at once.
  expect(Object.values(lines.childrenStore).map((store) => store.parent!.data.FNUMBER)).toEqual(['DD1']);
  orders.clear();
  expect(lines.curStore).toBeNull();
  expect(container._collectionMap.size).toBe(size);
});

it('keeps rows that all parents share until the last parent is gone', () => {
  const { orders, lines } = open({}, { relation: { ...Line.relation, type: 'VONE_MANY' } });
  orders.setData([{ FNUMBER: 'DD7' }, { FNUMBER: 'DD8' }, { FNUMBER: 'DD9', Line: [{ Fgoods: 'a' }] }]);
  lines.add({ Fgoods: 'b' });
  // DD9 is the parent of the shared store, which now passes to DD7, the first order left. Rows
  // already there keep the number DD9, while the next one added takes DD7.
  orders.remove(orders.data[2]);
  lines.add({ Fgoods: 'c' });
  expect(lines.data.map(({ Fgoods, FNUMBER }) => Fgoods + FNUMBER)).toEqual(['aDD9', 'bDD9', 'cDD7']);
  // The new owner is marked as changed because the store holds unsaved rows, so DD7 is the one
  // order sent. Row "a" came with the data and stays out of the pack.
  const [{ $old, Line: sent }] = (orders.getSavePack() as SavePackHelper).getDataPack().data;
  expect([$old.FNUMBER, sent.data.map((row: Row) => row.Fgoods)]).toEqual(['DD7', ['b', 'c']]);
  expect(lines.curStore!.standing).toBeUndefined();

  orders.removeAll();
  // With no order left to take the shared rows over, their store is dropped.
  expect([lines.curStore, lines.childrenStore]).toEqual([null, {}]);
});

it('can be made read-only while no parent is current', () => {
  const { lines } = open();
  const answers = () => [lines.isReadonly(), lines.allowAdd(), lines.fieldIsReadonly('Fgoods')];
  expect(answers()).toEqual([false, true, false]);
  lines.setFieldReadonly('Fgoods', true);
  expect(answers()).toEqual([false, true, true]);
  // The flag goes into the child's own config as well as its stores, so it holds without a current
  // order and for stores made later.
  lines.setReadonly(true);
  expect(answers()).toEqual([true, false, true]);
});

it('makes fields of all stores read-only with one notice', async () => {
  const { orders, lines } = open();
  orders.setData([{ FNUMBER: 'DD7', Line: [{}] }, { FNUMBER: 'DD8', Line: [{}] }]);
  const notices = vi.fn();
  lines.on('fieldreadonlychange', (_dataSet, fields, flag) => notices(fields.length, flag));
  lines.setFieldReadonly('Fgoods', true);
  // The stores are changed with their notices off, then the child data set gives a single one.
  expect(notices.mock.calls).toEqual([[1, true]]);
  expect(Object.values(lines.childrenStore).map((store) => store.fieldIsReadonly('Fgoods'))).toEqual([true, true]);
});
