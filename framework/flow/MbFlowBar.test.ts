/*
 * Drives the flow bar without drawing it: the tests call its methods and look at the data set, the
 * page's flow and the mocked `takeStep`. The data set is a real one, and its requests go to
 * `server`, which a test replaces to fail or to act during a save. Each test begins with one new,
 * unsaved row.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import { entity, text } from '#/framework/data/entity';
import { MbFlowBar } from '#/framework/flow/MbFlowBar';
import { takeStep } from '#/framework/flow/takeStep';

vi.mock('react-native', () => ({ View: 'View', StyleSheet: { create: (styles: object) => styles } }));
vi.mock('#/framework/components/button/MbButton', () => ({ MbButton: 'MbButton' }));
vi.mock('#/framework/runtime/layout/SafeArea', () => ({}));
vi.mock('#/framework/runtime/overlays/MessageManager', () => ({}));
vi.mock('#/framework/flow/takeStep', () => ({ takeStep: vi.fn() }));
/**
 * Mocks are hoisted above the imports and their factories run while those load, so an ordinary
 * constant would not be initialised yet.
 */
const alert = vi.hoisted(() => vi.fn());
vi.mock('#/platform/alert', () => ({ alert }));
vi.stubGlobal('HTMLElement', class {});

const Wish = entity('APP/Test/Wish', 'Wish', 'Biz', {
  id: 'Wish01',
  primary: ['FGUID'],
  fields: { FGUID: text('FGUID'), FNUMBER: text('单号'), Fname: text('物品') },
});

let server: (data: any) => Promise<object>;
let wishes: any;
let page: any;
let bar: any;

/** A member writes a new order. */
beforeEach(() => {
  vi.clearAllMocks();
  // Looks up `server` at each request, so a test can swap it after the data set is made.
  const request = ({ data }: any) => server(data);
  const model = { model: Wish, element: { eleNumber: { field: 'FNUMBER' } } };
  [wishes] = Object.values(new DataSetContainer({ request }).createDataSets([model]));
  // An empty `ftaskguid` marks an order without a task yet; the first save fills it in from the
  // reply.
  const flow = { task: { first: true, ftaskguid: '' }, order: { fordernumber: '' } };
  page = {
    wishes, hasHandler: () => false, flow, safeHandler() {}, showHUD: vi.fn(), goBack() {}, pushDataCallback() {},
    whileBusy: (step: () => unknown) => step(),
  };
  page.page = page;
  bar = new MbFlowBar({ dataset: 'wishes' });
  // React has not mounted the bar, so its context and `forceUpdate` are supplied by hand, and
  // `componentDidMount` is called to start its listeners.
  Object.assign(bar, { context: page, forceUpdate() {} });
  bar.componentDidMount();
  server = async () => {
    const [{ id: $id }] = wishes.models;
    return { status: 200, outParameter: { flow: [{ forderguid: 'o1', ftaskguid: 't1' }], [wishes.entityid]: [{ $id, FNUMBER: 'CG1' }] } };
  };
  wishes.add({ FGUID: 'w1', Fname: '茶壶' });
});

const ready = () => ['save', 'flowOut'].filter((action) => bar.isReady(action));

it('passes on what it has saved, and forgets about it when that fails', async () => {
  const works = server;
  server = async () => Promise.reject({ status: 500, msg: '保存失败' });
  await expect(bar.openFunc('flowOut')).rejects.toMatchObject({ status: 500 });
  server = works;
  // A plain save after the failed step must not take that step belatedly.
  await bar.openFunc('save');
  expect(takeStep).not.toHaveBeenCalled();
  expect(page.flow).toEqual({ task: { first: true, ftaskguid: 't1', forderguid: 'o1' }, order: { fordernumber: 'CG1' } });

  wishes.curRecord.Fname = '茶具';
  await bar.openFunc('flowOut');
  expect(takeStep).toHaveBeenCalledExactlyOnceWith(page, expect.objectContaining({ ftaskguid: 't1', action: 'flowOut' }));
});

it('saves what was typed during a save', async () => {
  const works = server;
  server = async (data) => {
    // Changes the row while the request is under way, so the reply answers an older state and the
    // row must stay unsaved.
    wishes.curRecord.Fname = '两把茶壶';
    return works(data);
  };
  await bar.openFunc('save');
  // Unsaved changes do not hold back the next step, which saves them first.
  expect(ready()).toEqual(['save', 'flowOut']);
  server = works;
  await bar.openFunc('save');
  expect(ready()).toEqual(['flowOut']);
});

it('asks before the last row goes, and brings the order back when it cannot be deleted', async () => {
  // Gives the order its `forderguid`; without one the bar lets the last row go unasked.
  await bar.openFunc('save');
  wishes.curRecord.Fname = '茶具';
  wishes.remove(wishes.curRecord);
  expect(wishes.getCount()).toBe(1);
  const [, question, buttons] = alert.mock.calls[0];
  expect(question).toBe('确认删除流程？');

  let asked: any;
  server = async (data) => ((asked = data), Promise.reject({ status: 500, msg: '已有人处理' }));
  buttons[1].onPress();
  // The deletion runs on after `onPress` returns, hence the waiting. The name typed since the save
  // must return too, which leaves the order unsaved.
  await vi.waitFor(() => expect(wishes.data).toMatchObject([{ FGUID: 'w1', Fname: '茶具' }]));
  expect(asked).toMatchObject({ forderguid: 'o1', ftaskguid: 't1' });
  expect(ready()).toEqual(['save', 'flowOut']);
});
