/*
 * Checks how a data set asks for rows, against a data server that is started once and filled with
 * 50 orders. Each test opens its own data set, loads, and then looks at the rows, the events or
 * the requests that the server has recorded. Entries in `server.delays` and `server.replies` steer
 * the answers, so that loads can overtake each other or fail. Since the tests share one server,
 * they must run one after the other.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { Collection } from '../Collection';
import type { DataSetConfig } from '../DataSetConfig';
import { Params } from '../Params';
import { Order, startDataServer } from '../server.fixture';
import { Where } from '../Where';

let server: Awaited<ReturnType<typeof startDataServer>>;
/**
 * Even numbers are 'even' and odd ones 'odd', 25 of each. At 20 rows a page, a query by state thus
 * has a full first page and 5 rows on its second.
 */
const orders = Array.from({ length: 50 }, (_, index) => ({
  FGUID: `G${index}`,
  FNUMBER: `DD${index}`,
  Fstate: index % 2 ? 'odd' : 'even',
}));

beforeAll(async () => {
  server = await startDataServer({ Order: orders });
});
afterAll(() => server.close());
// Both lists are emptied in place, so `asked(0)` is the first request of the running test. Replies
// are not reset here: a test that changes one puts it back itself.
beforeEach(() => void (server.queries.length = server.delays.length = 0));

const open = (more: DataSetConfig = {}) => server.open().createDataSet({ model: Order, ...more }) as Collection;
const numbers = (dataSet: Collection) => dataSet.data.map((row) => Number(row.FNUMBER.slice(2)));
/**
 * `from(40, 5, 2)` gives 40, 42, 44, 46, 48: the second page of the even orders.
 */
const from = (first: number, count: number, step = 1) => Array.from({ length: count }, (_, index) => first + index * step);
const asked = (index: number) => JSON.parse(server.queries[index].__body).queryCdions;
const state = (value: unknown, more = {}) => ({
  queryCdions: { join: 'and', items: [{ name: 'Fstate', sign: 'eq', value, ...more }] },
});

it('asks for the first page with the keys of the query interface', async () => {
  const dataSet = open({ funcPath: 'F', viewItemId: 'U', zcQuery: true, defaultCdions: state('even') });
  const where = new Where();
  where.eq('FNUMBER', 'DD4');
  const reply = await dataSet.load(where);
  const condition = { tablefilter: false, dataType: 'dbString', enabled: true };
  expect(server.queries).toEqual([
    {
      __body: JSON.stringify({
        queryCdions: {
          join: 'and',
          items: [
            { sign: 'eq', name: 'FNUMBER', ...pick(condition), value: 'DD4', enabled: true },
            { join: 'and', items: [{ sign: 'eq', name: 'Fstate', ...pick(condition), value: 'even', enabled: true }] },
          ],
        },
      }),
      pageNum: 1,
      pageSize: 20,
      __returnCount: false,
      modelFilePath: Order.modelFile,
      __zcQuery: true,
      __funcpath: 'F',
      viewItemId: 'U',
    },
  ]);
  expect(reply.dataPack.rows).toHaveLength(1);
  expect(dataSet).toMatchObject({ total: 9999, pageIndex: 1, pageSize: 20, loading: false });
});
/**
 * Drops `enabled`, so that the expected conditions can name it after `value`. The body is compared
 * as a string, where the order of keys counts.
 */
const pick = ({ tablefilter, dataType }: any) => ({ tablefilter, dataType });

it('announces a load in order, and makes its last row current', async () => {
  const dataSet = open();
  const events: string[] = [];
  for (const event of ['beginload', 'recordchange', 'clear', 'datachange', 'afterload', 'loaderror']) {
    dataSet.on(event, () => events.push(event));
  }
  await dataSet.load();
  // Rows are replaced only once the answer is there. `setData` first clears without a 'datachange'
  // of its own, which leaves the former current record, and then makes the last new row current.
  expect(events).toEqual(['beginload', 'recordchange', 'clear', 'recordchange', 'datachange', 'afterload']);
  expect(dataSet.curRecord.FNUMBER).toBe('DD19');

  events.length = 0;
  // The flag must be set inside the listener, because each load resets it before 'beginload'. A
  // cancelled load hands back the caller's condition and sends nothing.
  dataSet.on('beginload', () => (dataSet.cancel = true));
  expect(await dataSet.load({ FNUMBER: 'DD1' })).toEqual({ FNUMBER: 'DD1' });
  expect(events).toEqual(['beginload']);
  expect(server.queries).toHaveLength(1);
});

it('reads field values as conditions and skips empty ones', async () => {
  const dataSet = open({ fields: { Fname: { operate: 'like' } } });
  const span = [new Date(2024, 0, 1), new Date(2024, 0, 31)];
  // The 0 and the empty string count as blank and give no condition. The operator of `Fname` comes
  // from its field's configuration.
  await dataSet.load({ Fstate: 0, FGUID: '', Fname: 'A', FDATE: span, FKIND: ['a', 'b'] });
  const conditions = asked(0).items.map(({ name, sign, value }: any) => [name, sign, value]);
  expect(conditions).toEqual([
    ['Fname', 'like', 'A'],
    ['FDATE', 'between', '2024-01-01 00:00:00到2024-01-31 00:00:00'],
    ['FKIND', 'in', ['a', 'b']],
  ]);
});

describe('pages', () => {
  it('follow each other and start over with a reload', async () => {
    const dataSet = open();
    await dataSet.load({ Fstate: 'even' });
    dataSet.lastParam!.setPage(2, 20);
    await dataSet.load(dataSet.lastParam, { append: true });
    expect(numbers(dataSet)).toEqual(from(0, 25, 2));

    // The last load appended, so the reload goes back to page 1 and replaces all 25 rows. The
    // reload further down follows a plain page change and therefore stays on page 2.
    await dataSet.reload();
    expect(numbers(dataSet)).toEqual(from(0, 20, 2));
    await dataSet.nextPage();
    expect(numbers(dataSet)).toEqual(from(40, 5, 2));
    await dataSet.reload();
    expect(numbers(dataSet)).toEqual(from(40, 5, 2));
  });

  it('leave the caller\'s query and the configured size alone', async () => {
    const dataSet = open({ pageSize: 10 });
    const query = new Params();
    query.where.eq('Fstate', 'odd');
    const before = JSON.stringify(query.toStringWithKey());
    await dataSet.load(query);
    await dataSet.turnPage(2);
    expect(JSON.stringify(query.toStringWithKey())).toBe(before);
    // -1 asks for all rows at once. The page size named in such an answer is not taken over, so
    // the data set keeps its 10.
    query.where.setPage(-1, -1);
    await dataSet.load(query);
    expect(numbers(dataSet)).toHaveLength(25);
    expect(dataSet.pageSize).toBe(10);
  });
});

describe('loads that overtake each other', () => {
  it('leave the rows of the newest', async () => {
    const dataSet = open();
    server.delays.push(60, 0);
    const slow = dataSet.load({ Fstate: 'odd' });
    const quick = dataSet.load({ FNUMBER: 'DD7' });
    await quick;
    // Only the newest load switches `loading` off, so it is false here although the slower answer
    // is still due.
    expect(dataSet.loading).toBe(false);
    await slow;
    expect(numbers(dataSet)).toEqual([7]);
    expect(dataSet.lastParam!.where.getConditionByKey('FNUMBER')).toBeTruthy();
  });

  it('keep a later page with the load that it continues', async () => {
    const dataSet = open();
    server.delays.push(60, 0);
    const first = dataSet.load();
    // The blank value adds no condition, so this is page 2 of the same question. Its answer comes
    // first but waits for the load before it; otherwise rows 20 to 39 would stand ahead of 0 to
    // 19.
    const second = dataSet.load({ $: 0 }, { append: true, extParam: { pageNum: 2 } });
    await Promise.all([first, second]);
    expect(numbers(dataSet)).toEqual(from(0, 40));

    server.delays.push(60, 0);
    // This page continues the rows now shown. The next load replaces them, so the page is dropped
    // when it arrives.
    const late = dataSet.load(undefined, { append: true, extParam: { pageNum: 3 } });
    await dataSet.load({ FNUMBER: 'DD7' });
    await late;
    expect(numbers(dataSet)).toEqual([7]);
  });
});

it('says what has been asked for, and goes back to what is there when it cannot be had', async () => {
  const dataSet = open();
  const asked = () => dataSet.question?.where.getConditionByKey('Fstate')?.value;
  await dataSet.load({ Fstate: 'odd' });
  void dataSet.load({ Fstate: 'even' });
  expect(asked()).toBe('even');
  // Something has changed elsewhere: that does not bring the former rows back.
  await dataSet.refresh();
  expect(numbers(dataSet)).toEqual(from(0, 20, 2));

  const working = server.replies['/data/query'];
  server.replies['/data/query'] = { status: 500 };
  await dataSet.load({ Fstate: 'odd' }).catch(() => {});
  server.replies['/data/query'] = working;
  expect(asked()).toBe('even');
});

it('leaves rows that come again their ids', async () => {
  const dataSet = open();
  await dataSet.load();
  const { id } = dataSet.models[7]!;
  await dataSet.load({ Fstate: 'odd' });
  // Only the record whose id was read has one to keep. Among the odd orders 1, 3, 5, 7, DD7 stands
  // at index 3.
  expect(dataSet.models.map((record) => record.uuid)).toEqual(from(0, 20).map((index) => (index === 3 ? id : undefined)));
  expect(dataSet.getModel(id)!.data.FNUMBER).toBe('DD7');
});

describe('default conditions', () => {
  it('are asked anew for each request, and so are listeners', async () => {
    let value: string | null = 'odd';
    const dataSet = open({ defaultCdions: state(() => value, { ignoreNull: true }) });
    dataSet.on('beginload', (query: Params) => query.where.eq('FNUMBER', value === 'odd' ? 'DD3' : 'DD4'));
    await dataSet.load();
    value = 'even';
    await dataSet.reload();
    // The remembered question holds neither the listener's condition nor the defaults. If it did,
    // DD3 and 'odd' would be sent again beside the new values.
    expect(asked(1).items.flatMap((item: any) => item.items ?? item).map((item: any) => item.value)).toEqual(['DD4', 'even']);
    value = null;
    await dataSet.reload();
    expect(asked(2).items).toHaveLength(1);
  });

  it('of the first load serve until one succeeds, and in what repeats it', async () => {
    const working = server.replies['/data/query'];
    server.replies['/data/query'] = { status: 500 };
    const dataSet = open({ action: 'autoAction', defaultCdionsTiming: 'autoAction', defaultCdions: state('odd') });
    await new Promise((resolve) => dataSet.on('loaderror', resolve));
    expect(dataSet).toMatchObject({ loading: false, lastParam: undefined });

    server.replies['/data/query'] = working;
    await dataSet.load();
    await dataSet.nextPage();
    // The next page copies the remembered question, which still calls for the defaults: 41 to 49,
    // odd only. A new question after the first success goes without them, so DD4 is found.
    expect(numbers(dataSet)).toEqual(from(41, 5, 2));
    await dataSet.load({ FNUMBER: 'DD4' });
    expect(numbers(dataSet)).toEqual([4]);
  });

  it('narrow a query whose own conditions are joined by "or"', async () => {
    const dataSet = open({ defaultCdions: state('odd') });
    const where = new Where({ join: 'or' });
    where.eq('FNUMBER', 'DD3');
    where.eq('FNUMBER', 'DD4');
    await dataSet.load(where);
    // The "or" tree becomes one group inside an "and": (DD3 or DD4) and odd leaves 3. Added to the
    // "or" itself, the default would let in every odd order.
    expect(numbers(dataSet)).toEqual([3]);
  });
});

it('does not refresh what has never been asked for', async () => {
  const dataSet = open();
  await dataSet.refresh();
  expect(dataSet.data).toEqual([]);
  await dataSet.load({ FNUMBER: 'DD7' });
  await dataSet.refresh();
  expect(numbers(dataSet)).toEqual([7]);
});

it('goes on with the next page after a refresh that failed', async () => {
  const dataSet = open();
  await dataSet.load();
  const working = server.replies['/data/query'];
  server.replies['/data/query'] = { status: 500 };
  await dataSet.reload().catch(() => {});
  server.replies['/data/query'] = working;
  dataSet.lastParam!.setPage(2, 20);
  await dataSet.load(dataSet.lastParam, { append: true });
  expect(numbers(dataSet)).toEqual(from(0, 40));
});

it('keeps rows and query when a load fails', async () => {
  const dataSet = open();
  await dataSet.load({ FNUMBER: 'DD7' });
  const { lastParam } = dataSet;
  const errors: any[] = [];
  dataSet.on('loaderror', (error) => errors.push(error));
  const working = server.replies['/data/query'];
  server.replies['/data/query'] = { body: { success: false, status: 500, msg: '查询失败' } };
  await expect(dataSet.load()).rejects.toMatchObject({ msg: '查询失败' });
  // Here an answer does arrive, but without rows. The load reports 'loaderror' yet resolves with
  // that answer, whereas the failed request above rejects.
  server.replies['/data/query'] = { body: { success: false, status: 200, msg: '没有权限' } };
  await dataSet.load();
  server.replies['/data/query'] = working;
  expect(errors.map(({ msg, message }) => msg ?? message)).toEqual(['查询失败', '没有权限']);
  expect(numbers(dataSet)).toEqual([7]);
  expect(dataSet.lastParam).toBe(lastParam);
});
