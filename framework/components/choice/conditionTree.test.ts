/*
 * Follows rows from a flat list to a query: `treeOf` sorts them into groups or tabs, and
 * `conditionsOf` turns the chosen options into a `where`. Both tables compare shortened forms, ids
 * for trees and nested arrays for conditions.
 */
import { expect, test } from 'vitest';
import { conditionsOf, treeOf } from './conditionTree';

const fields = { displayField: 'name', rootField: 'id', fatherField: 'father' };
const row = (id: string, father?: unknown) => ({ id, name: id, father });

// The second a in the first case has the number -1 as father, so it is at the top too and gives
// way to the first row with that id. In the last case x is not shown, yet its unknown father is
// enough to give the tree tabs.
test.each([
  ['two levels are groups with options', [row('a'), row('b', '-1'), row('a1', 'a'), row('b1', 'b'), row('a', -1)],
    { groups: [['a', 'a1'], ['b', 'b1']] }],
  ['groups may be empty', [row('a'), row('b')], { groups: [['a'], ['b']] }],
  ['three levels have tabs', [row('a'), row('a1', 'a'), row('x', 'a1')], { tabs: ['a'], groups: [[['a1', 'x']]] }],
  ['a row that belongs nowhere is not shown', [row('a'), row('a1', 'a'), row('x', 'lost')], { tabs: ['a'], groups: [[['a1']]] }],
])('%s', (_name, rows, expected) => {
  const tree = treeOf(rows, fields);
  const names = ({ id, options }: any) => [id, ...options.map((option: any) => option.id)];
  const groups = tree.tabs ? tree.groups.map((tab) => tab.map(names)) : tree.groups.map(names);
  expect({ tabs: tree.tabs?.map(({ id }) => id), groups }).toEqual({ tabs: undefined, ...expected });
});

/**
 * `values` and `rows` match by index: 20 belongs to the row without a sign, which therefore falls
 * back to 'like' in the last case.
 */
const chosen = {
  price: { values: ['10', '20'], rows: [{ by: 'Fprice', sign: 'lteq' }, { by: 'Fprice' }] },
  taste: { values: ['甜'], rows: [{ by: 'Ftaste' }] },
  none: { values: [], rows: [] },
};

// With 'notIn' each group stays one list and all lists have to hold; with 'eq' every value becomes
// an item of its own, and one is enough.
test.each([
  [{ conditionField: 'F', conditionSign: 'notIn' }, 'and', [['F', 'notIn', ['10', '20']], ['F', 'notIn', ['甜']]]],
  [{ conditionField: 'F', conditionSign: 'eq' }, 'or', [['F', 'eq', '10'], ['F', 'eq', '20'], ['F', 'eq', '甜']]],
  [{ queryField: 'by', signField: 'sign' }, 'and', [
    ['or', [['Fprice', 'lteq', '10'], ['Fprice', 'like', '20']]], ['or', [['Ftaste', 'like', '甜']]],
  ]],
])('what is chosen becomes a query: %o', (rule, join, items) => {
  const short = (item: any): any => (item.items ? [item.join, item.items.map(short)] : [item.name, item.sign, item.value]);
  expect(short(conditionsOf(chosen, rule)!.where.toJSON())).toEqual([join, items]);
  expect(conditionsOf({ none: chosen.none }, rule)).toBeUndefined();
});
