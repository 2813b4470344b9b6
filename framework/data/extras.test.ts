/*
 * Each case builds its own data sets through a container whose request function is a stub, so what
 * would go to the server is read from the stub's calls and what comes back is what the stub
 * answers. Results are read as short texts or partial objects, which keeps the expected values on
 * one line. The socket cases also put a fake class in place of the global `WebSocket` and play the
 * server's part by dispatching events on it. The filter cases share one data set; the others start
 * from fresh ones.
 */
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import type { Collection } from './Collection';
import type { DataSetConfig } from './DataSetConfig';
import { DataSetContainer } from './DataSetContainer';
import type { Row } from './entity';
import { rowToCol } from './pivot';
import { queryHelper } from './queryHelper';
import type { Request } from './request';
import { SavePackHelper } from './SavePackHelper';
import { Where } from './Where';

/** What few pages need: filters in memory, import, export, pivots, structured fields, saves over a socket. */
const noRequest: Request = () => expect.fail('no request expected');
/**
 * The set's id is 'D' unless the config brings its own. A test that passes no request function
 * fails as soon as its data set asks the server for something.
 */
const open = (config: DataSetConfig, request = noRequest) => {
  const container = new DataSetContainer({ request, exportPathUrl: '/path', exportUrl: '/export' });
  return container.createDataSet({ id: 'D', ...config }) as Collection;
};
/**
 * The names are joined without a separator, so 'ab' can be the rows a and b or the single row ab.
 */
const shown = (dataSet: Collection) => dataSet.data.map((row) => row.F).join('');
const rows = (names: string) => [...names].map((F) => ({ F }));

describe('a filter in memory', () => {
  // The cases below share this set, and each `localQuery` replaces the filter of the one before.
  const dataSet = open({ fields: ['F', 'N'], data: [{ F: 'a', N: 1 }, { F: 'b', N: null }, { F: 'ab', N: 3 }] });

  // Texts compare by character: 'ab' lies between 'a' and 'b', so 'gt ab' leaves only b. For 'in
  // a,b' the expected 'ab' is two rows, for 'notIn a,b' it is the one row ab. With three parts,
  // 'between' takes the first and the last as bounds.
  it.each<[string, string]>([
    ['eq a', 'a'], ['noteq a', 'bab'], ['like b', 'bab'], ['likeLeft a', 'aab'], ['likeRight b', 'bab'],
    ['in a,b', 'ab'], ['notIn a,b', 'ab'], ['between a到ab', 'aab'], ['between a到a到ab', 'aab'], ['gt ab', 'b'],
  ])('F %s shows %s', (condition, expected) => {
    const [sign, value] = condition.split(' ');
    const where = new Where();
    where.addCondition('F', value, undefined, sign);
    dataSet.localQuery(where);
    expect(shown(dataSet)).toBe(expected);
  });

  it('takes trees and functions, and lets go again', () => {
    const where = new Where({ join: 'or' });
    where.eq('F', 'a');
    where.eq('N', null);
    // Joined by 'or', the row a passes by its F and the row b by its empty N, while ab meets
    // neither condition.
    dataSet.localQuery(where);
    expect(shown(dataSet)).toBe('ab');
    expect(() => dataSet.swapIndex(0, 1)).toThrow('先释放本地过滤再进行索引交换');
    dataSet.localQuery((row) => row.N === 3);
    expect(shown(dataSet)).toBe('ab');
    // The text 'ab' is the same as under the tree before, so the count proves that now only the
    // third row is shown.
    expect(dataSet.getCount()).toBe(1);
    dataSet.localQuery();
    expect(shown(dataSet)).toBe('abab');
  });
});

describe('importing rows', () => {
  // The first flag updates rows whose key is known, the second removes rows that the import lacks.
  // The set holds a and b, the import b and c: without flags b is there twice, and with the second
  // alone b is neither inserted again nor counted as updated. `total` counts the imported rows.
  it.each<[string, boolean[], string, object]>([
    ['adds all', [], 'abbc', { total: 2, insert: 2, update: 0, remove: 0 }],
    ['updates known ones', [true], 'abc', { total: 2, insert: 1, update: 1, remove: 0 }],
    ['removes missing ones', [false, true], 'bc', { total: 2, insert: 1, update: 0, remove: 1 }],
  ])('%s', (_case, flags, expected, counts) => {
    const dataSet = open({ primary: ['F'], fields: ['F', 'N'], data: rows('ab') });
    expect(dataSet.importData([{ F: 'b', N: 1 }, { F: 'c' }], ...flags)).toEqual(counts);
    expect(shown(dataSet)).toBe(expected);
  });
});

it('exports the given rows by their keys', async () => {
  const request = vi.fn(async (_request: Row) => ({ success: true, dataPack: { path: 'x' } }));
  const config = { primary: ['F'], fields: ['F'], data: rows('ab'), modelFile: 'M', zcQuery: true };
  const dataSet = open(config, request as Request);
  await dataSet.exportData(dataSet.data, { bold: true }, { csv: 1, title: 'T' });
  // The first request asks for the file's place and the second makes the file. The export does not
  // wait for the second, so the test has to.
  await vi.waitFor(() => expect(request).toHaveBeenCalledTimes(2));
  expect(request.mock.calls[0][0]).toEqual({ url: '/path?csv=1', method: 'get' });
  const { url, data } = request.mock.calls[1][0];
  const { __sheetDatas, ...rest } = data;
  // The `path` from the first answer travels on among the parameters of the second request.
  expect([url, rest]).toEqual(['/export', { __isIntercept: false, csv: 1, title: 'T', path: 'x' }]);
  const [sheet] = JSON.parse(__sheetDatas);
  const style = { __sheetStyle: { bold: true }, __slaveExport: true };
  expect(sheet).toMatchObject({ pageNum: -1, pageSize: -1, modelFilePath: 'M', ...style });
  const groups = sheet.__body.queryCdions.items;
  // Each row becomes a group with its key values, and the groups are joined by 'or'. The key is
  // one field here, so the first item of a group is all of it.
  expect([sheet.__body.queryCdions.join, groups.map((group: Row) => group.items[0].value)]).toEqual(['or', ['a', 'b']]);
});

it('turns rows that hold one value each into records and back', () => {
  const colToRow = { rowField: 'id', colField: 'name', valField: 'value' };
  const pack = new SavePackHelper('M', 'F', { request: noRequest, url: '', colToRow });
  const values = [
    { id: 1, name: 'a', value: 'x' },
    { id: 1, name: 'b', value: 'y' },
    { id: 2, name: 'a', value: 'z' },
  ];
  expect(rowToCol(values, 'id', 'name', 'value')).toEqual([{ id: 1, a: 'x', b: 'y' }, { id: 2, a: 'z' }]);
  // An insert writes one row for each field, the key field included.
  expect(pack.insertOrDeletePackageColToRow({ id: 2, a: 'z', $state: 'rsInsert' })).toEqual([
    { id: 2, name: 'id', value: 2, $state: 'rsInsert' },
    { id: 2, name: 'a', value: 'z', $state: 'rsInsert' },
  ]);
  // The changed record lacks its id, so the id comes from `$old`, and only the changed field
  // yields a row.
  expect(pack.updatePackageColToRow({ a: 'new', $state: 'rsUpdate', $old: { id: 2, a: 'z' } })).toEqual([
    { value: 'new', $state: 'rsUpdate', $old: { id: 2, value: 'z', name: 'a' } },
  ]);
});

it('describes fields by rows of another entity', async () => {
  const reply = { success: true, dataPack: { rows: [{ id: 'F2', text: '二' }] } };
  const dynamic = { modelFile: 'M', nameField: 'id', labelField: 'text', data: [{ id: 'F3', text: '三' }] };
  const dataSet = open({ fields: { F1: {} }, dynamic }, async () => reply) as any;
  // F1 declares no label and shows its name; F3 comes from the rows given in `dynamic`, before
  // anything is asked.
  expect(Object.values<any>(dataSet.fields).map(({ label }) => label)).toEqual(['F1', '三']);
  await dataSet.loadDynamicConfig();
  expect(dataSet.getField('F2').label).toBe('二');
});

it('keeps a structured field in a data set of its own, and saves it inside its record', () => {
  const config = { fields: { F: {}, list: { dbtype: 'array', config: { modelFile: 'L', fields: ['x'] } } } };
  const dataSet = open({ ...config, modelFile: 'M', data: [{ F: 'a', list: [{ x: 1 }] }] });
  expect(dataSet.fieldDs.list.id).toBe('D_list');
  expect(dataSet.data[0].list).toEqual([{ x: 1 }]);
  // The write touches a row inside the field and not the record itself, yet the outer set must
  // count as dirty and save the record as an update.
  dataSet.data[0].list[0].x = 2;
  expect(dataSet.getDirty()).toBe(true);
  const [row] = (dataSet.getSavePack() as SavePackHelper).getDataPack().data;
  expect(row).toMatchObject({ $state: 'rsUpdate', list: { modelFilePath: 'L', data: [{ x: 2, $old: { x: 1 } }] } });
});

it('brings structured fields back, also those of removed and restored records', () => {
  const structure = (dbtype: string, ...fields: string[]) => ({ dbtype, config: { modelFile: 'L', fields } });
  const fields = { F: {}, list: structure('array', 'x'), one: structure('json', 'y') };
  const loaded = { F: 'a', list: [{ x: 1 }, { x: 2 }], one: { y: 1 } };
  const dataSet = open({ fields, modelFile: 'M', data: [loaded] });
  const [row] = dataSet.data;
  row.list[0].x = row.one.y = 5;
  row.list.koPop();
  // The pack is taken before the removal, so it holds the edits that the reset then undoes here.
  const pack = (dataSet.getSavePack(true) as SavePackHelper).getDataPack();
  dataSet.remove(row);
  dataSet.reset();
  expect(dataSet.data).toEqual([expect.objectContaining(loaded)]);

  const later = open({ fields, modelFile: 'M' });
  later.restoreData(pack);
  expect(later.data).toEqual([expect.objectContaining({ list: [{ x: 5 }], one: { y: 5 } })]);
  later.reset();
  // The values go back to those first loaded, but the popped second row is not among them.
  expect(later.data).toEqual([expect.objectContaining({ list: [{ x: 1 }], one: { y: 1 } })]);
});

describe('a save over a socket', () => {
  class Socket extends EventTarget {
    static last: Socket;
    close = vi.fn(() => this.dispatchEvent(new Event('close')));
    constructor(readonly url: string) {
      super();
      // The code being tested opens the socket itself, so the test reaches it through this field.
      Socket.last = this;
    }
    say(message: Row) {
      this.dispatchEvent(Object.assign(new Event('message'), { data: JSON.stringify(message) }));
    }
  }
  const { WebSocket } = globalThis;
  // Without `void` the arrow would return the class, and Vitest takes a function returned from
  // `beforeAll` for a cleanup to call.
  beforeAll(() => void (globalThis.WebSocket = Socket as any));
  afterAll(() => void (globalThis.WebSocket = WebSocket));

  const start = async () => {
    // This answer carries no values, so 'server' can reach the record only through the socket.
    const request = vi.fn(async (_request: Row) => ({ success: true, status: 200 }));
    const container = new DataSetContainer({ request: request as Request, saveUrl: '/save', saveWsUrl: 'ws://host/{id}' });
    const dataSet = container.createDataSet({ id: 'D', modelFile: 'M', fields: ['F'], webSocketSave: true }) as Collection;
    const events: string[] = [];
    for (const event of ['saveprogress', 'aftersave', 'saveerror']) dataSet.on(event, () => events.push(event));
    const [record] = dataSet.add({ F: 'a' })!;
    // Saving settles before the socket has even opened; the outcome shows only in the events.
    await dataSet.save();
    Socket.last.dispatchEvent(new Event('open'));
    return { request, dataSet, record, events };
  };

  it('takes its answer from the chunks', async () => {
    const { request, dataSet, record, events } = await start();
    const wsid = Number(Socket.last.url.split('/').pop());
    const data = { wsid, showError: false };
    expect(request.mock.calls[0][0]).toMatchObject({ url: `/save?wsid=${wsid}`, ignoreError: true, data });
    const text = JSON.stringify({ success: true, status: 200, outParameter: { D: [{ $id: record.id, F: 'server' }] } });
    Socket.last.say({ dataType: 'pointStart' });
    // Cut after nine characters, the first piece is `{"success`, which cannot be parsed alone: the
    // pieces must be joined first.
    Socket.last.say({ dataPack: text.slice(0, 9) });
    Socket.last.say({ dataPack: text.slice(9) });
    Socket.last.say({ dataType: 'pointEnd' });
    Socket.last.say({ progress: 1 });
    // Lets waiting promise callbacks run before the events are read.
    await Promise.resolve();
    await Promise.resolve();
    expect(events).toEqual([...Array(5).fill('saveprogress'), 'aftersave']);
    expect([record.data.F, record.isNew, dataSet.saving]).toEqual(['server', false, false]);
  });

  it('fails when the socket closes without one', async () => {
    const { dataSet, record, events } = await start();
    // The fake close dispatches its event at once, so nothing needs awaiting. The record stays new
    // although the request itself succeeded.
    Socket.last.close();
    expect([events, record.isNew, dataSet.saving]).toEqual([['saveerror'], true, false]);
  });
});

it('reads plain values as conditions of a query', async () => {
  const request = vi.fn(async (_request: Row) => ({ success: true }));
  // The address already has a query, so `pn` must follow with '&'. The page size of 5 given here
  // wins over the `$pageSize` of 10.
  const options = { request: request as Request, url: '/query?a=1', pn: 'P', showError: false, extParam: { pageSize: 5 } };
  await queryHelper.query({ A: null, B: [1], $pageIndex: 2, $pageSize: 10 }, 'M', 'F', options);
  await queryHelper.query(undefined, 'M', 'F', options);
  const [first, second] = request.mock.calls.map(([call]) => call);
  const data = { pageNum: 2, pageSize: 5 };
  expect(first).toMatchObject({ url: '/query?a=1&pn=P', method: 'post', ignoreError: true, data });
  // Null turns into 'isnull' and a list into 'in', while the keys with '$' set the page and yield
  // no condition.
  expect(JSON.parse(first.data.__body).queryCdions.items.map(({ sign }: Row) => sign)).toEqual(['isnull', 'in']);
  expect(second.data).toMatchObject({ queryCdion: '{}', modelFilePath: 'M', __funcpath: 'F' });
});
