/*
 * Checks how flat rows become a tree, and how a stored value leads back to the nodes above it. The
 * second test hands the tree from `buildTree` on to `chainTo`.
 */
import { expect, test } from 'vitest';
import { buildTree, chainTo } from '#/framework/form/tree';

const names = { id: 'FNUMBER', pid: 'Fpid', label: 'Fname' };
const row = (FNUMBER: string, Fpid: unknown, Fname: string) => ({ FNUMBER, Fpid, Fname });

test('rows in any order make the same tree, without those whose parents are missing or are themselves', () => {
  // '11' and '111' come before their ancestor '1'. '31' names a parent that no row has, '4' hangs
  // on itself, and '5' and '6' hang on each other, so no root leads to them.
  const rows = [
    row('11', '1', '徐州市'),
    row('111', '11', '鼓楼区'),
    row('1', '-1', '江苏省'),
    row('12', '1', '南京市'),
    row('2', '', '福建省'),
    row('31', '3', '没有省的市'),
    row('4', '4', '自己'),
    row('5', '6', '儿子'),
    row('6', '5', '父亲'),
  ];
  const node = (id: string, name: string, ...children: object[]) => ({ id, name, value: name, children });
  expect(buildTree(rows, names)).toEqual([
    node('1', '江苏省', node('11', '徐州市', node('111', '鼓楼区')), node('12', '南京市')),
    node('2', '福建省'),
  ]);
});

test.each([
  ['of the whole path', ['1', '12', '122'], '江苏省/南京市/鼓楼区'],
  ['of the node alone', ['122'], '江苏省/南京市/鼓楼区'],
  ['that ends above', ['1', '12'], '江苏省/南京市'],
  ['of another path', ['1', '11', '122'], ''],
  ['of nothing', [''], ''],
])('a node is found by the value %s', (_, values, expected) => {
  // Two districts share a name, so the key serves as value: '122' is found under '12', but not by
  // a path through '11'.
  const rows = [row('1', '', '江苏省'), row('11', '1', '徐州市'), row('111', '11', '鼓楼区'), row('12', '1', '南京市'), row('122', '12', '鼓楼区')];
  const chain = chainTo(buildTree(rows, { ...names, value: 'FNUMBER' }), values);
  expect(chain.map(({ name }) => name).join('/')).toBe(expected);
});
