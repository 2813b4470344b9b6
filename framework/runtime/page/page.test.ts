/*
 * Checks how a page's data sets, its state manager and its pushes work together, on a plain object
 * in the role of the page, so that nothing is rendered. Before each test a new container makes an
 * order and a line data set that answer from fixed rows, and both are registered with the manager
 * under their aliases. The tests then load, edit or push, and read the outcome from spies such as
 * `navigate`, `showMessage` and the fields' `setValue`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { config } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import { Line, Order } from '#/framework/data/server.fixture';
import { MbPushData } from '#/framework/runtime/navigation/MbPushData';
import { PushUtils, type PushConfig } from '#/framework/runtime/navigation/PushUtils';
import { attend } from '#/framework/runtime/overlays/Alert5';
import { DataStateManager } from '#/framework/runtime/page/DataStateManager';

/**
 * `vi.mock` is lifted above the imports, so its factory can use this spy only because `vi.hoisted`
 * lifts it as well.
 */
const alert = vi.hoisted(() => vi.fn());
vi.mock('#/platform/alert', () => ({ alert }));
// Runs the step at once, since no navigator is mounted here that could become ready.
vi.mock('#/framework/runtime/navigation/navigation', () => ({ whenReady: (step: () => void) => step() }));
// Only 'Detail' counts as a page that exists; the test with the misspelt name rests on this.
config.isPageInRoute = (name) => name === 'Detail';

/** What of a page its data and its ways out need. */
let page: any;
let container: DataSetContainer;
const rows = {
  Order: [{ FNUMBER: 'DD1', Fname: 'first' }, { FNUMBER: 'DD2', Fname: 'second' }],
  Line: [{ FNUMBER: 'DD1', Fgoods: '人参' }],
};

beforeEach(() => {
  const reply = (entity: 'Order' | 'Line') => ({ dataPack: { rows: rows[entity] }, outParameter: { pageNum: 1, pageSize: 20 } });
  // The model's file path decides which rows come back: one that contains 'Line' gets the line,
  // any other the two orders.
  const request = async ({ data }: any) => reply(/Line/.test(data.modelFilePath) ? 'Line' : 'Order');
  container = new DataSetContainer({ request });
  const { Order01: orders, Line01: lines } = container.createDataSets([{ model: Order }, { model: Line }]);
  page = {
    name: 'Orders', orders, lines, datasetConfig: { orders: {}, lines: {} }, dsContainer: container,
    // `navigate` is a new spy for each test, so `mock.calls[0]` is that test's own first push.
    hasHandler: () => false, dismissHUD() {}, redraw() {}, getRouteName: () => 'Orders', toRouteName: (name: string) => name, navigate: vi.fn(),
    _setFlowSaveExtraParam() {},
  };
  page.dataStateManager = new DataStateManager(page);
  for (const alias of ['orders', 'lines']) page.dataStateManager.registerDateset(page[alias], alias);
});

it('a step that fails later is told as well', async () => {
  attend(async () => {
    throw new TypeError('gone wrong');
  });
  // The step fails after `attend` has been called, so the message is polled for. Joining all
  // arguments of all calls leaves open which argument carries the text.
  await vi.waitFor(() => expect(alert.mock.calls.flat().join()).toContain('gone wrong'));
});

it('what a push is given wins over the current record', async () => {
  await page.orders.load();
  const push: PushConfig = { page: 'Detail', type: 'pushview', dataSource: 'orders', queryCdions: [{ source: 'FNUMBER', target: 'FNUMBER' }] };
  await PushUtils.push(page, push, { data: { FNUMBER: 'DD1' } });
  expect(page.navigate.mock.calls[0][1].push.queryCdions[0].value).toBe('DD1');
});

it('a push node finds the rows that it shows by a model without an id, too', async () => {
  const way = new MbPushData(page, 'way', { page: 'Detail', shows: [{ ...Order, id: undefined }, { FNUMBER: 'FNUMBER' }] });
  await way.onPress({ data: { FNUMBER: 'DD1' } });
  const [[, { push }]] = page.navigate.mock.calls;
  expect(PushUtils.parsePush(page, push)).toHaveProperty('Order01');
});

it('a push node that names no page says so', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The right name goes first and must stay silent: the expected list holds exactly one message,
  // the one for 'Detial'.
  for (const name of ['Detail', 'Detial']) await PushUtils.push(page, { id: 'way', page: name });
  expect(error.mock.calls).toEqual([[expect.stringContaining('[misnamed] Orders: no page Detial')]]);
  error.mockRestore();
});

it('pushed records are added once', () => {
  const push = { fromPage: 'Other', type: 'customData', targetDataSource: 'Order01', data: [{ Fname: 'pushed' }] } as const;
  // Each visit hands over a new array with the same record in it, so the second cannot be known by
  // the array itself. `toMatchObject` also compares the length, so a record added twice would
  // fail.
  for (const _visit of [1, 2]) PushUtils.parsePush(page, { ...push, data: [...push.data] });
  expect(page.orders.data).toMatchObject([{ Fname: 'pushed' }]);
});

it('rows of a parent that is no longer the current one are not shown', async () => {
  await page.orders.load();
  const [first, second] = page.orders.models;
  page.list = { addData: vi.fn() };
  page.dataStateManager.registerDataComponent('lines', 'list', page.list);
  page.orders.setCurRecord(first);
  // Keeps the lines' store that belongs to the first order, to render it after the second order
  // has become current.
  const store = page.lines.curStore;
  // The first order's lines must have arrived, otherwise their own late rendering could be mixed
  // up with the one under test.
  await vi.waitFor(() => expect(store.loading).toBe(false));
  page.orders.setCurRecord(second);
  // Forgets what was drawn while the first order was current; from here on only the explicit
  // rendering of the old store counts.
  page.list.addData.mockClear();
  page.dataStateManager.renderPageComponent('lines', store);
  expect(page.list.addData).not.toHaveBeenCalled();
});

it('a new record leaves the text that is being typed', () => {
  const field = (isFocused: boolean) => ({ isFocused: () => isFocused, setValue: vi.fn() });
  Object.assign(page, { typed: field(true), other: field(false) });
  // The ids are the names under which the two fake fields were put on the page.
  for (const id of ['typed', 'other']) page.dataStateManager.registerComponent('orders', 'Fname', id);
  page.orders.add({});
  expect(page.other.setValue).toHaveBeenCalled();
  expect(page.typed.setValue).not.toHaveBeenCalled();
  // A reset empties the focused field too, unlike a new record, which passes it over.
  page.orders.reset();
  expect(page.typed.setValue).toHaveBeenCalledWith(null);
});

it('a form that is saved before anything is entered says what is missing', async () => {
  const showMessage = vi.spyOn(hooks, 'showMessage').mockImplementation(() => {});
  // Saves, expects the refusal, and returns the arguments of the last message, so each call shows
  // what the member is told in the present state.
  const said = async () => {
    await expect(page.orders.save()).rejects.toMatchObject({ className: 'ValidateError' });
    return showMessage.mock.lastCall;
  };
  page.dataStateManager.registerComponent('orders', 'Fname', 'MbFormField_name');
  expect(await said()).toEqual(['数据未修改', 'warning']);
  page.orders.setFieldRequired('Fname', true);
  expect(await said()).toEqual(['"名称"不能为空', 'error']);

  await page.orders.load();
  // The loaded order has a name, so the required field is satisfied and only the missing change is
  // reported.
  expect(await said()).toEqual(['数据未修改', 'warning']);
});
