/*
 * Checks how records are gathered into sections, by a field or by a tree's parent links, and in
 * which order.
 */
import { expect, it } from 'vitest';
import { sectionsByField, sectionsOfTree } from './sections';

/**
 * Ids are the places in the list, so the expected strings below name positions.
 */
const records = (...rows: object[]) => rows.map((data, index) => ({ id: String(index), data }));
const read = (sections: ReturnType<typeof sectionsByField>) =>
  sections.map(({ key, data, index }) => [index, key, data.map(({ id }) => id).join()]);

it('gathers records under their field, in the order of the first ones', () => {
  // A missing field and a null both fall under the empty key.
  const friends = records({ initial: 'B' }, { initial: 'A' }, { initial: 'B' }, {}, { initial: null });
  expect(read(sectionsByField(friends, 'initial'))).toEqual([[0, 'B', '0,2'], [1, 'A', '1'], [2, '', '3,4']]);
});

it('puts the children of a tree under its upper rows', () => {
  const roots = [{ id: 1, up: 0, name: 'X' }, { id: 5, up: 0, name: 'Y' }];
  // The last row's parent 9 is no root, so it appears nowhere, while Y keeps an empty section.
  const tree = records(...roots, { id: 2, up: 1 }, { id: 3, up: 1 }, { id: 4, up: 9 });
  const fields = { rootVal: 0, idField: 'id', parentField: 'up', nameField: 'name' };
  expect(read(sectionsOfTree(tree, fields))).toEqual([[0, 'X', '2,3'], [1, 'Y', '']]);
});
