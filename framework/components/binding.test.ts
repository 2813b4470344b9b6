/*
 * Checks how a control is tied to a data set, a row or a page: which value it shows, which record
 * a press is about, and what is told of a wrong name. Before each test a new data set and a plain
 * object in the role of the page are made, and `mount` runs a control against them. The tests then
 * change the rows or the current record and read the control again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { isNewPress, isPressable, press, type PressProps } from '#/framework/components/button/press';
import { MbDataComponent, type DataProps } from '#/framework/components/MbDataComponent';
import { textOf, type TextSource } from '#/framework/components/text/textOf';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import { entity, int, text } from '#/framework/data/entity';
import { DataStateManager } from '#/framework/runtime/page/DataStateManager';

const Goods = entity('APP/Test/Goods', 'Goods', 'Biz', {
  id: 'Goods01',
  primary: ['FGUID'],
  fields: { FGUID: text('FGUID'), Fname: text('名称'), Famount: int('数量') },
});

let page: any;
let goods: any;

beforeEach(() => {
  // A request fails the test at once, so the rows must come from `add`.
  const { Goods01 } = new DataSetContainer({ request: () => expect.fail() }).createDataSets([{ model: Goods }]);
  goods = Goods01;
  page = {
    goods,
    datasetConfig: { goods: {} },
    // One handler is known. It makes `MbColumn_press001` pressable further down, and
    // `MbColumn_other` not.
    hasHandler: (name: string) => name === 'onPress_press001',
    push: vi.fn(async () => {}),
    dismissHUD() {},
  };
  // The page is its own `page`, so a control reaches it by the same path whether its context is
  // the page or a row.
  page.page = page;
  page.dataStateManager = new DataStateManager(page);
  page.dataStateManager.registerDateset(goods, 'goods');
});

/** A control as React runs it, without a screen. */
function mount<Control extends { props: any; state: any; context: any; componentDidMount?(): void }>(
  Type: new (props: any) => Control,
  props: DataProps & PressProps & Pick<TextSource, 'exps'> & { id?: string },
  holder = page,
) {
  const control: any = new Type(props);
  control.context = holder;
  // React's `setState` passes its change to the updater. This one merges it at once, so a test can
  // read the new state on its next line. It takes plain objects only, and a callback given to
  // `setState` is not run.
  control.updater = { enqueueSetState: (_control: unknown, change: object) => Object.assign(control.state, change) };
  control.componentDidMount();
  return control as Control;
}

/**
 * `model.data` and `data` are one object. The two spies record their calls, so a test can check
 * their order as well.
 */
const row = (data: object, index = 0) => ({
  page,
  model: { data },
  data,
  index,
  raise: vi.fn(),
  setCurRecord: vi.fn(),
});

test.each(['MbText_amount01', undefined])('a bound control follows the current record (id: %s)', (id) => {
  const control = mount(MbDataComponent, { id, dataset: 'goods', field: 'Famount' });
  expect(control.getShownValue()).toBe(undefined);
  // The row added last is expected to be the current one, and its 0 must be shown as a value, not
  // taken for an empty one.
  goods.add([{ FGUID: '1', Famount: 5 }, { FGUID: '2', Famount: 0 }]);
  expect(control.getShownValue()).toBe(0);
  goods.setCurRecord(goods.models[0]);
  expect(control.getShownValue()).toBe(5);
  goods.curRecord.Famount = 0;
  expect(control.getShownValue()).toBe(0);
  // A value set by hand must not cut the control off from its record: the 7 that follows is shown
  // again.
  control.setValue('');
  goods.curRecord.Famount = 7;
  expect(control.getShownValue()).toBe(7);
  goods.removeAll();
  expect(control.getShownValue()).toBe(undefined);
});

test('a bound text is silent until there are rows; then its formatter gets empty values, too', () => {
  const amount = mount(MbDataComponent, { dataset: 'goods', field: 'Famount', exps: (units) => `共${units ?? 0}件` });
  expect(textOf(amount)).toBe('');
  // The row has no `Famount`, so the formatter gets nothing and its own `?? 0` makes the 0.
  goods.add([{ FGUID: '1' }]);
  expect(textOf(amount)).toBe('共0件');
});

test('what is mounted late finds the value, and a successor keeps the name', () => {
  goods.add({ FGUID: '1', Fname: '蜂蜜' });
  const given = vi.fn();
  class Field extends MbDataComponent {
    /**
     * A field of the instance hides the inherited method, so the spy receives the value that is
     * handed over on mounting.
     */
    setValue = given;
  }
  const props = { id: 'MbText_name0001', dataset: 'goods', field: 'Fname' };
  const former = mount(Field, props);
  expect(given).toHaveBeenCalledWith('蜂蜜');
  const control = mount(MbDataComponent, props);
  // The former control goes after its successor has taken the name. It must leave the name alone,
  // which is removed only when its present holder unmounts.
  former.componentWillUnmount();
  goods.curRecord.Fname = '花粉';
  expect([page.MbText_name0001, control.state.value]).toEqual([control, '花粉']);
  control.componentWillUnmount();
  expect('MbText_name0001' in page).toBe(false);
});

test('a tap on a row hands its values to what is bound', () => {
  goods.add([{ FGUID: '1', Fname: '蜂蜜' }, { FGUID: '2', Fname: '花粉' }]);
  const box = mount(MbDataComponent, { id: 'MbTextInput_name', dataset: 'goods', field: 'Fname' });
  // A list names the row by its record.
  goods.setCurRecord(goods.models[0]);
  expect(box.state.value).toBe('蜂蜜');
});

test.each([
  ['its value, whatever the data says', { value: 0, dataset: 'goods', field: 'Fname' }, 0],
  ['the value of its row', { field: 'Fname' }, '人参'],
  ['the page, from within a row', { dataset: 'goods', field: 'Fname' }, '蜂蜜'],
  ['nothing, unbound', {}, undefined],
])('a control in a row shows %s', (_what, props, shown) => {
  // The data set and the row hold different names, so the result tells which of them was asked.
  // The given value 0 must win although it is falsy.
  goods.add({ FGUID: '1', Fname: '蜂蜜' });
  expect(mount(MbDataComponent, { id: 'MbText_x', ...props }, row({ Fname: '人参' })).getShownValue()).toBe(shown);
});

test('a press in a row is about that row', () => {
  const holder = row({ Fname: '人参' }, 3);
  const control = mount(MbDataComponent, { id: 'MbColumn_press001' }, holder) as any;
  expect([isPressable(control), isPressable(mount(MbDataComponent, { id: 'MbColumn_other' }) as any)]).toEqual([true, false]);
  press(control, 'touch');
  // The row has to be current before the handler runs, or the handler would read another row's
  // record.
  expect(holder.setCurRecord).toHaveBeenCalledBefore(holder.raise);
  expect(holder.raise).toHaveBeenCalledWith('onPress', 'MbColumn_press001', 'touch');

  press(mount(MbDataComponent, { push: 'way' }, holder) as any);
  expect(page.push).toHaveBeenCalledWith('way', { data: holder.data });
});

test('a press does nothing once its page has gone', () => {
  page.isRemoved = true;
  press(mount(MbDataComponent, { push: 'way' }) as any);
  expect(page.push).not.toHaveBeenCalled();
});

test('two quick presses are one', () => {
  vi.useFakeTimers();
  const control = mount(MbDataComponent, { interval: 500 }) as any;
  // The presses come at 0, 499, 501 and 1000 ms. The one at 501 counts because it is measured from
  // the first, not from the ignored one at 499; the last comes 499 ms after that and is ignored.
  const presses = [0, 499, 2, 499].map((pause) => {
    vi.advanceTimersByTime(pause);
    return isNewPress(control);
  });
  expect(presses).toEqual([true, false, true, false]);
  vi.useRealTimers();
});

test.each([
  ['a data set', { dataset: 'godos', field: 'Fname' }, 'no data set godos'],
  ['a field', { dataset: 'goods', field: 'Fnmae' }, 'no field Fnmae'],
])('a wrong name of %s is told', (_what, props, told) => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  mount(MbDataComponent, props);
  expect(error.mock.calls.join()).toContain(told);
  error.mockRestore();
});
