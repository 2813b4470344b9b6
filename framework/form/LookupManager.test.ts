/*
 * Runs the lookup manager against a data server with three rows, and checks how chosen rows reach
 * a data set, how rows are found and what makes a choice fail. Each test builds its own data set
 * and manager through `open`, while the server, its tables and the mocked `alert` are shared.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import { Order, startDataServer } from '#/framework/data/server.fixture';
import { LookupManager, type Lookup } from '#/framework/form/LookupManager';
import { alert } from '#/framework/runtime/overlays/Alert5';

vi.mock('#/framework/runtime/overlays/Alert5', () => ({ alert: vi.fn() }));

let server: Awaited<ReturnType<typeof startDataServer>>;
/**
 * The tests pick rows by index: 1 is `{ FGUID: 'G1', Fname: '普洱', Fstate: 'S1' }`.
 */
const source = ['龙井', '普洱', '白茶'].map((Fname, index) => ({ FGUID: `G${index}`, Fname, Fstate: `S${index}` }));
beforeAll(async () => {
  server = await startDataServer({ Order: source });
  uriconfig.queryUrl = `${server.origin}/data/query`;
});
afterAll(() => server.close());
// Calls counted in one test must not include those of the test before.
beforeEach(() => void vi.mocked(alert).mockClear());

const returnFields = { Fname: 'Fname', Fstate: 'Fstate' };

/** A field of a data set with these records, of which the last one is current. */
function open(lookup: Partial<Lookup>, records: Row[] = [], hook?: (manager: LookupManager) => void) {
  const fields = { Fname: { lookup: { returnFields, ...lookup } } };
  const store = server.open().createDataSet({ model: Order, fields }) as Collection;
  if (records.length) store.add(records);
  const events: string[] = [];
  const manager: LookupManager = new LookupManager({
    field: 'Fname',
    store,
    // A getter, because the current record changes during a choice: `write` may add the first one,
    // and clearing the data set removes others before the manager asks again.
    get record() {
      return store.getCurModel() ?? undefined;
    },
    write: (values) => (store.getCurModel() ?? store.add({})![0]).set(values),
    fire(event) {
      events.push(event);
      // The manager resets `cancel` just before this event and reads it right after, so a hook
      // must set it synchronously.
      if (event === 'lookupbeforeupdate') hook?.(manager);
    },
  });
  return { manager, events, names: () => store.data.map(({ Fname }) => Fname), states: () => store.data.map(({ Fstate }) => Fstate) };
}

// Joined values keep the order of choosing: rows 2 and 0 give '白茶,龙井'. Choosing nothing writes
// null into the fields.
it.each<[string, Partial<Lookup>, string[], number[], string[]]>([
  ['one row fills the record', {}, ['旧'], [1], ['普洱']],
  ['an empty data set gets a record', {}, [], [1], ['普洱']],
  ['several rows share the fields', { multiSelect: true }, ['旧'], [2, 0], ['白茶,龙井']],
  ['each row gives a record', { multiSelect: true, addRecord: true }, ['旧'], [0, 1], ['龙井', '普洱']],
  ['records without a current one are added', { addRecord: true }, [], [0, 1], ['龙井', '普洱']],
  ['the first record alone stays', { addRecord: true, clearDataSource: true }, ['甲', '乙', '丙'], [0, 1], ['龙井', '普洱']],
  ['nothing takes the value back', {}, ['旧'], [], [null as any]],
])('%s', async (_case, lookup, records, chosen, names) => {
  const { manager, ...field } = open(lookup, records.map((Fname) => ({ Fname })));
  expect(await manager.choose(chosen.map((index) => source[index]))).toBe(true);
  expect([field.names(), field.events]).toEqual([names, ['lookupbeforeupdate', 'lookupafterupdate']]);
});

it('begins a new choice with the rows that the record holds', async () => {
  const { manager, names, states } = open({ multiSelect: true }, [{}]);
  expect(manager.present).toEqual([]);
  await manager.choose([source[2], source[0]]);
  // Rows rebuilt from the record have only the returned fields, here without FGUID, so they are
  // compared by key and not as whole rows.
  expect(manager.present.map((row) => manager.keyOf(row))).toEqual([source[2], source[0]].map((row) => manager.keyOf(row)));
  await manager.choose([...manager.present, source[1]]);
  expect([names(), states()]).toEqual([['白茶,龙井,普洱'], ['S2,S0,S1']]);
});

// Permission is asked before records are removed, so both survive a refusal even with
// `clearDataSource`.
it.each([{}, { addRecord: true, clearDataSource: true }])('a page can refuse before anything is changed: %o', async (lookup) => {
  const { manager, names, events } = open(lookup, [{ Fname: '甲' }, { Fname: '乙' }], (asked) => (asked.cancel = true));
  expect(await manager.choose([source[0]])).toBe(false);
  expect([names(), events]).toEqual([['甲', '乙'], ['lookupbeforeupdate']]);
});

it('adds no record with values that another one has', async () => {
  const { manager, names } = open({ addRecord: true, uniqueFields: ['Fstate'] }, [{ Fname: '龙井', Fstate: 'S0' }, {}]);
  // S1 is free but S0 is taken by the first record. All rows are checked before one is written, so
  // the free one is not brought in either.
  expect(await manager.choose([source[1], source[0]])).toBe(false);
  expect([names().length, vi.mocked(alert).mock.calls]).toEqual([2, [['提示', '状态["S0"]已选择过！']]]);
  // Two equal rows clash with each other, though no record has S1 yet.
  expect(await manager.choose([source[1], source[1]])).toBe(false);
});

it('asks for the rows of the field, page by page, under its conditions', async () => {
  const where = (_store: Collection, row?: Row) => ({ FGUID: row!.FGUID });
  const { manager } = open({ where }, [{ FGUID: 'G1' }]);
  expect(await manager.query()).toEqual([source[1]]);
  expect(server.queries.at(-1)).toMatchObject({ __searchField: 'Fname', pageNum: 1, pageSize: 20, modelFilePath: Order.modelFile });
  expect(await manager.find('普洱')).toEqual([source[1]]);
  // This row exists as G0, but the record's condition asks for G1.
  expect(await manager.find('龙井')).toEqual([]);
});

it('takes names as people type them, and loses none', async () => {
  const { manager } = open({ multiSelect: true, rows: source }, [{}]);
  // The full-width comma separates names too, and spaces around them are dropped.
  expect(await manager.find(' 龙井， 白茶')).toEqual([source[0], source[2]]);
  // One missing name, 红茶, discards the match for 龙井 as well.
  expect(await manager.find('龙井,红茶')).toEqual([]);
});

it('fetches a chosen row again with its children', async () => {
  const line = { Fgoods: '茶杯', Fcount: 2 };
  server.tables.Order = [{ ...source[0], Line: [line] }];
  const children = { Line: { target: 'Lines', returnFields: { Fname: 'Fgoods' } } };
  const { manager } = open({ addRecord: true, withChildren: { keys: ['FGUID'], children } }, [{}], () => {});
  // The row carries its key alone; the rest has to come from the second fetch.
  await manager.choose([{ FGUID: 'G0' }]);
  expect(server.queries.at(-1)).toMatchObject({ __zcQuery: true, pageSize: -1 });
  // With an empty table the fetch finds nothing, which gives one alert and no choice.
  server.tables.Order = [];
  expect(await manager.choose([{ FGUID: 'G9' }])).toBe(false);
  expect(alert).toHaveBeenCalledTimes(1);
  // The table is shared, so later tests need the three rows back.
  server.tables.Order = source;
});
