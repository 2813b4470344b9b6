/*
 * Drives real data sets against the fixture server and checks both the packet that a save sends
 * and the state that its answer leaves in records, child rows and events. Each test starts with
 * orders A and B loaded and one stored line of DD001. A delay pushed before save() holds the
 * answer back, so that edits fall into the running save. The server is shared, and beforeEach does
 * not reset its replies, so a test that swaps one must put it back.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { hooks } from '#/framework/core/hooks';
import type { ChildCollection } from '../ChildCollection';
import type { Collection } from '../Collection';
import type { Row } from '../entity';
import { Line, Order, startDataServer } from '../server.fixture';

let server: Awaited<ReturnType<typeof startDataServer>>;
beforeAll(async () => {
  server = await startDataServer({});
});
afterAll(() => server.close());

const showMessage = vi.fn();
hooks.showMessage = showMessage;

let orders: Collection;
let lines: ChildCollection;
beforeEach(async () => {
  vi.clearAllMocks();
  server.saves.length = server.queries.length = server.delays.length = 0;
  server.tables.Order = [
    { FGUID: 'A', FNUMBER: 'DD001', Fname: 'a' },
    { FGUID: 'B', FNUMBER: 'DD002', Fname: 'b' },
  ];
  server.tables.Line = [{ FGUID: 'a1', FNUMBER: 'DD001', Fgoods: '人参' }];
  const sets = server.open().createDataSets([{ model: Line }, { model: Order, funcPath: 'F', viewItemId: 'U' }]);
  orders = sets.Order01 as Collection;
  lines = sets.Line01 as ChildCollection;
  await orders.load();
});

const packet = () => JSON.parse(server.saves.at(-1)!.__body)[0];

it('sends new, changed and removed rows as the save interface wants them', async () => {
  orders.remove(orders.data[1]);
  orders.data[0].Fname = 'A';
  // Inserting at 0 moves A to index 1, as $index shows below. The undefined Fname drops out of the
  // JSON, while the null Fstate is sent.
  const [record] = orders.add({ FGUID: 'N', Fname: undefined, Fstate: null }, { at: 0 })!;
  await orders.save({ requestParam: { fnumber: 'X' } });
  const { __body, ...keys } = server.saves[0];
  expect(keys).toEqual({ __funcpath: 'F', viewItemId: 'U', fnumber: 'X' });
  expect(Object.keys(server.saves[0])[0]).toBe('__body');
  expect(JSON.parse(__body)).toEqual([
    {
      data: [
        { FGUID: 'N', FNUMBER: 'NEW-YYMMDD-9999', Fstate: null, $index: 0, $id: record.id, $state: 'rsInsert' },
        {
          Fname: 'A', $index: 1, $id: orders.models[1].id, $state: 'rsUpdate',
          $old: { FGUID: 'A', FNUMBER: 'DD001', Fname: 'a' },
        },
        { FGUID: 'B', FNUMBER: 'DD002', Fname: 'b', $state: 'rsDelete' },
      ],
      modelFilePath: Order.modelFile,
    },
  ]);
});

it('takes over what the server made of the rows, without computing from it', async () => {
  const events: any[] = [];
  for (const event of ['dirtychange', 'aftersave']) orders.on(event, () => events.push(event));
  // With this target and default, a change of FNUMBER could recompute Fname. The number that the
  // server assigns must not set that off, so Fname stays 'new'.
  orders.fields.FNUMBER.fireTarget = ['Fname'];
  orders.fields.Fname.default = { exps: () => 'computed' };
  const [record] = orders.add({ Fname: 'new' })!;
  // These two lines belong to the order that is current now, DD002 as the stored rows show. The
  // line added after setCurRecord goes to the new order and gets its number, DD003.
  lines.add([{ Fgoods: '枸杞' }, { Fgoods: '红枣' }]);
  orders.setCurRecord(record);
  lines.add({ Fgoods: '黄芪' });
  await orders.save();
  expect(record.data).toMatchObject({ FNUMBER: 'DD003', Fname: 'new' });
  expect(lines.data[0]).toMatchObject({ FNUMBER: 'DD003', Fgoods: '黄芪' });
  const stored = server.tables.Line.map(({ FNUMBER, Fgoods }) => FNUMBER + Fgoods);
  expect(stored).toEqual(['DD001人参', 'DD002枸杞', 'DD002红枣', 'DD003黄芪']);
  expect([record.isNew, record.getDirty(), orders.getDirty(), lines.getDirty()]).toEqual([false, false, false, false]);
  // One dirtychange for becoming dirty and one for becoming clean. The latter precedes aftersave
  // because finishSave settles the records before it emits.
  expect(events).toEqual(['dirtychange', 'dirtychange', 'aftersave']);
  await expect(orders.save()).rejects.toMatchObject({ level: 'warning', result: { message: '数据未修改' } });
});

describe('while a save runs', () => {
  it('a row that is removed is deleted by the next one', async () => {
    orders.data[0].Fname = 'changed';
    server.delays.push(30);
    const save = orders.save();
    // With no uploads to wait for, save() has taken its snapshot before it returns, so this
    // removal is not among the sent ones and stays in `removed` for the next packet.
    orders.remove(orders.data[1]);
    await save;
    await orders.save();
    expect(packet().data).toMatchObject([{ FNUMBER: 'DD002', $state: 'rsDelete' }]);
  });

  it('a second one joins it, and what is typed stays for the next', async () => {
    const [record] = orders.add({ Fname: 'sent' })!;
    server.delays.push(30);
    const save = orders.save();
    expect(orders.save()).toBe(save);
    record.data.Fname = 'typed';
    const [late] = orders.add({ Fname: 'late' })!;
    await save;
    expect(server.saves).toHaveLength(1);
    expect(record.data).toMatchObject({ FNUMBER: 'DD003', Fname: 'typed' });
    expect([record.isNew, record.getDirty(), late.isNew, orders.getDirty()]).toEqual([false, true, true, true]);

    await orders.save();
    // The first save made 'sent' the saved value, so 'typed' goes out as a change against it. The
    // late row was not in that snapshot and is still an insert.
    expect(packet().data.map((row: Row) => [row.$state, row.Fname, row.$old?.Fname])).toEqual([
      ['rsUpdate', 'typed', 'sent'],
      ['rsInsert', 'late', undefined],
    ]);
    expect(orders.getDirty()).toBe(false);
  });

  it('rows removed meanwhile are deleted by the next, though they were new', async () => {
    const [record] = orders.add({ FGUID: 'N' })!;
    server.delays.push(30);
    const save = orders.save();
    orders.remove(record);
    await save;
    await orders.save();
    // The record has left the data set, but syncData still finds it among the sent inserts and
    // gives it DD003. refreshDirty then queues it for deletion.
    expect(packet().data).toEqual([expect.objectContaining({ FGUID: 'N', FNUMBER: 'DD003', $state: 'rsDelete' })]);
    expect(server.tables.Order).toHaveLength(2);
  });

  it('rows loaded meanwhile are left alone', async () => {
    orders.data[0].Fname = 'A';
    server.delays.push(30);
    const save = orders.save();
    // Loading replaces the map of records, by which markSaved and refreshDirty tell that the sent
    // rows are gone.
    await orders.load({ FNUMBER: 'DD002' });
    await save;
    expect(orders.data).toEqual([expect.objectContaining({ FNUMBER: 'DD002', Fname: 'b' })]);
    expect(orders.removed).toEqual([]);
  });
});

it.each([
  ['the request layer refuses', { success: false, status: 500, msg: '不行' }],
  ['the answer says no', { success: false, status: 200, msg: '不行' }],
  ['the answer is no success', { success: true, status: 500, msg: '不行' }],
])('fails when %s, and everything stays unsaved', async (_case, body) => {
  const working = server.replies['/data/save'];
  server.replies['/data/save'] = { body };
  const events: string[] = [];
  for (const event of ['aftersave', 'saveerror']) orders.on(event, () => events.push(event));
  const [record] = orders.add({ Fname: 'new' })!;
  await expect(orders.save()).rejects.toMatchObject({ msg: '不行', status: 500 });
  server.replies['/data/save'] = working;
  expect(events).toEqual(['saveerror']);
  expect([orders.saving, record.isNew, orders.getDirty()]).toEqual([false, true, true]);
  expect(showMessage).toHaveBeenCalledTimes(1);
});

it('is clean after a success that names no rows', async () => {
  const working = server.replies['/data/save'];
  // Without outParameter there are no rows to take over, yet the snapshot is enough to mark what
  // was sent as saved.
  server.replies['/data/save'] = { body: { success: true, status: 200 } };
  const [record] = orders.add({ Fname: 'new' })!;
  await orders.save();
  server.replies['/data/save'] = working;
  expect([record.isNew, orders.getDirty()]).toEqual([false, false]);
});

it('stops before the request when a listener or a child row objects', async () => {
  lines.fields.Fgoods.required = true;
  orders.setCurRecord(orders.data[0]);
  lines.add({});
  const failures: any[] = [];
  lines.on('validateerror', (_dataSet, error) => failures.push(error.result.message));
  await expect(orders.save()).rejects.toMatchObject({ errorType: 'cannot be empty' });
  expect(failures).toEqual(['商品不能为空']);
  // runSave clears `cancel` before it emits beforesave, so the flag has to be set inside the
  // listener. The save then throws an empty object before it validates anything.
  orders.on('beforesave', () => (orders.cancel = true));
  await expect(orders.save()).rejects.toEqual({});
  expect(server.saves).toEqual([]);
});
