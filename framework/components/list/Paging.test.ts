/*
 * Drives Paging through paged loads from a data server fixture, with plain objects in place of the
 * page and the list. A test builds its set-up with open(), loads or refreshes, and compares the
 * rows and flags that result. News of a load goes through the DataStateManager to the list, which
 * hands it to loaded() or failed(). All tests share one server, so a reply that a test swaps has
 * to be put back.
 */
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { Params } from '#/framework/data/Params';
import { Order, startDataServer } from '#/framework/data/server.fixture';
import { DataStateManager } from '#/framework/runtime/page/DataStateManager';
import { Paging } from './Paging';

let server: Awaited<ReturnType<typeof startDataServer>>;
beforeAll(async () => {
  server = await startDataServer({});
});
afterAll(() => server.close());
// Emptied in place, so that pages() tells only what the running test has asked.
beforeEach(() => void (server.queries.length = 0));

/** A data set of `count` orders on a page, and what a list on that page knows. */
function open(count: number, { returnTotal = true } = {}) {
  server.tables.Order = Array.from({ length: count }, (_, index) => ({
    FGUID: `G${index}`,
    Fstate: index % 2 ? 'odd' : 'even',
  }));
  const dataSet: any = server.open().createDataSet({ model: Order, returnTotal });
  let shown = 0;
  const paging = new Paging(dataSet, () => {});
  const page: any = { hasHandler: () => false, dismissHUD() {}, redraw() {}, datasetConfig: { orders: {} } };
  const list = {
    addData(records: any[], info: any) {
      if (info.type === 'load') paging.loaded(info, records.length);
      shown = records.length;
    },
    loadError: () => paging.failed(shown),
  };
  const manager = new DataStateManager(Object.assign(page, { list }));
  manager.registerDateset(dataSet, 'orders');
  manager.registerDataComponent('orders', 'list', list);
  // more() returns no promise, so the end of its load has to be polled for.
  const settled = () => expect.poll(() => dataSet.loading).toBe(false);
  return { dataSet, paging, settled, pages: () => server.queries.map(({ pageNum }) => pageNum) };
}
const even = () => new Params({ whereData: { items: [{ name: 'Fstate', sign: 'eq', value: 'even' }] } });

it.each([
  { returnTotal: true, count: 40, pages: [1, 2] },
  { returnTotal: true, count: 45, pages: [1, 2, 3] },
  // Nobody says that the second page is the last one.
  { returnTotal: false, count: 40, pages: [1, 2, 3] },
  { returnTotal: false, count: 45, pages: [1, 2, 3] },
])('comes to the end of $count rows, total told: $returnTotal', async ({ returnTotal, count, pages: expected }) => {
  const { dataSet, paging, settled, pages } = open(count, { returnTotal });
  await dataSet.load();
  for (let turn = 0; turn < 5; turn++) {
    paging.more();
    // The second call finds the first one's load on its way and must ask nothing, or a page number
    // would appear twice.
    paging.more();
    await settled();
  }
  expect([dataSet.data.length, paging.hasMore, pages()]).toEqual([count, false, expected]);
});

// 19 of the first 20 rows remain and page 2 adds 20, which makes 39 of 60.
it('goes on after rows were removed here', async () => {
  const { dataSet, paging, settled } = open(60);
  await dataSet.load();
  dataSet.remove(dataSet.data[0]);
  paging.more();
  await settled();
  expect([dataSet.data.length, paging.hasMore]).toEqual([39, true]);
});

// With 25 new rows, page 2 brings five of them and G0 to G14, which are shown already. The list
// grows by only 5, yet the 20 rows received must count as a full page, or paging would stop there.
it.each([3, 25])('shows each row once when %i new ones push them on, and comes to the end', async (count) => {
  const { dataSet, paging, settled } = open(60, { returnTotal: false });
  await dataSet.load();
  server.tables.Order.unshift(...Array.from({ length: count }, (_, index) => ({ FGUID: `new ${index}`, Fstate: 'odd' })));
  for (let turn = 0; turn < 5; turn++) {
    paging.more();
    await settled();
  }
  const shown = dataSet.data.map((row: any) => row.FGUID);
  expect(shown).toEqual([...new Set(shown)]);
  expect([shown.at(-1), paging.hasMore]).toEqual(['G59', false]);
});

/** Until the returned function is called. */
function fail() {
  const answer = server.replies['/data/query'];
  server.replies['/data/query'] = { status: 500 };
  return () => void (server.replies['/data/query'] = answer);
}

it('keeps the rows when a page fails, and asks for that page again only on request', async () => {
  const { dataSet, paging, settled, pages } = open(45);
  await dataSet.load(even());
  const recover = fail();
  paging.more();
  await settled();
  recover();
  expect([dataSet.data.length, paging.hasFailed, paging.hasMore]).toEqual([20, true, true]);
  // more() does nothing while hasFailed is set; retry() clears the flag first. The page answered
  // with status 500 is not among the queries, so the 2 below is the retry's.
  paging.more();
  paging.retry(20);
  await settled();
  expect([dataSet.data.length, paging.hasFailed, paging.hasMore, pages()]).toEqual([23, false, false, [1, 2]]);
});

it('refreshes with the newest query, even when that has failed', async () => {
  const { dataSet, paging, settled } = open(45);
  await dataSet.load();
  paging.more();
  await settled();
  const recover = fail();
  await dataSet.load(even()).catch(() => {});
  recover();
  // The failed query was a new one and no further page, and 40 rows are still there, so failed(40)
  // leaves hasFailed false. refresh() then repeats the failed query, not the one behind these
  // rows.
  expect([dataSet.data.length, paging.hasFailed]).toEqual([40, false]);
  await paging.refresh();
  expect(dataSet.data.map((row: any) => row.Fstate)).toEqual(Array(20).fill('even'));
});

it.each([[20, undefined], [0, 'here']])('loads %i rows on the first pull where the data set stands %s: the page may know of no record', async (count, standing) => {
  const { dataSet, paging } = open(45);
  // With 'here' and nothing loaded yet, refresh() returns without asking the server.
  dataSet.standing = standing;
  await paging.refresh();
  expect(dataSet.data.length).toBe(count);
});

it('asks no more of a server that talks nonsense', async () => {
  const { dataSet, paging } = open(1);
  const answer = server.replies['/data/query'];
  const dataPack = { rows: [{ FGUID: 'G0' }] };
  // Defaults in loaded() replace undefined but not null: beside one received row, a pageSize of
  // null would compare as 0 and promise more.
  server.replies['/data/query'] = { body: { success: true, status: 200, dataPack, outParameter: { pageNum: 'x', pageSize: null } } };
  await dataSet.load();
  server.replies['/data/query'] = answer;
  expect([dataSet.data.length, paging.hasMore]).toEqual([1, false]);
});
