import { expect, test } from 'vitest';
import { buildTree } from '#/framework/form/tree';

const names = { id: 'FNUMBER', pid: 'Fpid', label: 'Fname' };
const row = (FNUMBER: string, Fpid: unknown, Fname: string) => ({ FNUMBER, Fpid, Fname });

test('rows in any order make the same tree, without those whose parents are missing or are themselves', () => {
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
  expect(buildTree(rows, names)).toEqual([
    {
      name: '江苏省',
      id: '1',
      children: [
        { name: '徐州市', id: '11', children: [{ name: '鼓楼区', id: '111', children: [] }] },
        { name: '南京市', id: '12', children: [] },
      ],
    },
    { name: '福建省', id: '2', children: [] },
  ]);
});
