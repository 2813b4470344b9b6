/*
 * Checks DebugInspector against a small made-up page: which members a level lists, whether a
 * formatted path evaluates to the member it names, and how levels and their filters survive moving
 * about. `walk` opens one level after another by member name, and returns the inspector with a
 * `find` for the level then shown.
 */
import { expect, test, vi } from 'vitest';
import { DebugInspector, filters, valueText } from '#/framework/debug/DebugInspector';

/**
 * Each member stands for a case: 'F-1' is no identifier and needs brackets in a path, a Set has to
 * be spread before it can be indexed, and `load` sits on the prototype, where `Object.keys` does
 * not see it.
 */
class Goods {
  rows = [{ Fname: '龙井', 'F-1': null }];
  sold = 0;
  parts = new Set([{ title: 'head' }]);
  load() {}
}

const page = { MbDataSet_a: new Goods(), MbText_b: {}, MbForm_c: {}, open: () => {}, routeName: 'ShouYe' };

/** A walk along these members. */
function walk(...names: string[]) {
  const inspector = new DebugInspector(page, 'this', vi.fn());
  // The heading bears the name of the opened object, so it is passed over in favour of real
  // members. The list is read at each call, through the filter of the level shown at that moment.
  const find = (name: string) => inspector.currentObjectProps.find((entry) => entry.name === name && !entry.isCur)!;
  for (const name of names) inspector.getNextObj(find(name));
  return { inspector, find };
}

const names = (inspector: DebugInspector) => inspector.currentObjectProps.map(({ name }) => name);

test('lists what an object holds and what its class lets it do', () => {
  const { inspector } = walk('MbDataSet_a');
  expect(inspector.currentObjectProps.map((entry) => [entry.name, valueText(entry)])).toEqual([
    ['MbDataSet_a', '""'],
    ['rows', 'Array'],
    ['sold', '0'],
    ['parts', 'Set'],
    ['load', ''],
  ]);
});

test.each([
  [['MbDataSet_a', 'rows', '0'], 'Fname'],
  [['MbDataSet_a', 'rows', '0'], 'F-1'],
  [['MbDataSet_a', 'parts', '0'], 'title'],
  [['MbDataSet_a'], 'rows'],
  [[], 'MbText_b'],
])('the path through %j to %s is an expression that leads there', (way, member) => {
  const { inspector, find } = walk(...way);
  const path = inspector.formatRouteStr(find(member));
  // For the Set, the evaluated text is `return [...this.MbDataSet_a.parts][0].title`.
  expect(new Function(`return ${path}`).call(page)).toBe(find(member).value);
});

test('the path to a method calls it', () => {
  const { inspector, find } = walk('MbDataSet_a');
  expect(inspector.formatRouteStr(find('load'))).toBe('this.MbDataSet_a.load()');
});

test('each level keeps its own filter', () => {
  const { inspector, find } = walk();
  inspector.setCurTabIndex(filters.findIndex(({ title }) => title === '数据集'));
  expect(names(inspector)).toEqual(['MbDataSet_a']);

  inspector.getNextObj(find('MbDataSet_a'));
  expect(names(inspector)).toContain('sold');
  inspector.getNextObj(find('rows'));
  inspector.home();
  expect(names(inspector)).toEqual(['MbDataSet_a']);
  // Only the root is left after `home`, so this step must change nothing.
  inspector.back();
  expect(inspector.formatRouteStr()).toBe('this');
});

test('a failure shows what it says', () => {
  const inspector = new DebugInspector(new TypeError('lost'), 'this.x.y', vi.fn());
  expect(inspector.currentObjectProps.map(valueText)).toContain('lost');
});
