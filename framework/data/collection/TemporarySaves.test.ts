/*
 * Checks that unsaved work survives the trip through a packet into a second, freshly opened
 * container, and when saveTemporary calls the store. The request stub answers with no rows, so
 * existing rows come from the `data` option.
 */
import { expect, it, vi } from 'vitest';
import type { Collection } from '../Collection';
import { DataSetContainer } from '../DataSetContainer';
import type { Row } from '../entity';
import type { SavePackHelper } from '../SavePackHelper';
import { Line, Order } from '../server.fixture';

const open = (more: Row = {}, temporary = {}) => {
  const request = async () => ({ success: true, status: 200, dataPack: { rows: [] }, outParameter: {} });
  const sets = new DataSetContainer({ request, temporary }).createDataSets([{ model: Order, ...more }, { model: Line }]);
  return { orders: sets.Order01 as Collection, lines: sets.Line01 };
};
const rows = [{ FNUMBER: 'A', Fname: 'a' }, { FNUMBER: 'B', Fname: 'b' }, { FNUMBER: 'C', Fname: 'c' }];
/**
 * Skips validation and includes unchanged rows, so the packet describes the whole data set: C,
 * untouched, goes along as rsNormal.
 */
const packOf = (dataSet: Collection) => JSON.parse((dataSet.getSavePack(true, true) as SavePackHelper).toString());

it('takes up changes, removals and child rows as they were left', () => {
  const { orders, lines } = open({ data: rows });
  // null is typeof 'object' too, and must still be restored as a changed value, not taken for
  // nested child rows.
  orders.data[0].Fname = null;
  orders.remove(orders.data[1]);
  orders.add({ Fname: 'new' });
  orders.setCurRecord(orders.last());
  lines.add({ Fgoods: '人参' });
  const pack = packOf(orders);
  expect(pack.data.map((row: Row) => row.$state)).toEqual(['rsUpdate', 'rsNormal', 'rsInsert', 'rsDelete']);

  const later = open();
  later.orders.restoreData(pack);
  expect(later.orders.data.map((row) => row.Fname)).toEqual([null, 'c', 'new']);
  expect(later.orders.getDirty()).toBe(true);
  later.orders.setCurRecord(later.orders.last());
  expect(later.lines.data).toEqual([expect.objectContaining({ Fgoods: '人参' })]);

  // restoreRow drops the sent $id and the records get new ones, so ids are removed at every depth
  // before comparing.
  const withoutIds = (value: Row) => JSON.parse(JSON.stringify(value), (key, part) => (key === '$id' ? undefined : part));
  expect(withoutIds(packOf(later.orders))).toEqual(withoutIds(pack));
  later.orders.reset();
  expect(later.orders.getDirty()).toBe(true);
});

it.each<[string, Row, (dataSet: Collection) => void, number]>([
  ['only new rows', {}, (dataSet) => dataSet.add({}), 1],
  ['not beside loaded ones', { data: rows }, (dataSet) => dataSet.add({}), 0],
  ['unless asked to', { data: rows, saveNewTemporary: false }, (dataSet) => dataSet.add({}), 1],
  ['nothing without changes', { data: rows, saveNewTemporary: false }, () => {}, 0],
])('stores %s, and only once', async (_case, config, edit, times) => {
  const save = vi.fn(async () => {});
  const { orders } = open(config, { save });
  edit(orders);
  orders.saveTemporary();
  // lastStored is set once the store's promise resolves. Without this pause the second call would
  // not see it yet and would store the same packet again.
  await Promise.resolve();
  orders.saveTemporary();
  expect(save).toHaveBeenCalledTimes(times);
});
