/*
 * Checks how a column's type decides what typed text becomes: '12个' is 12 for dbInt but stays text
 * for dbString.
 */
import { expect, test } from 'vitest';
import { asStored } from '#/framework/form/asStored';

test.each([
  ['12个', 'dbInt', 12],
  ['个', 'dbInt', ''],
  ['1.5元', 'dbDouble', 1.5],
  ['', 'dbInt', ''],
  ['12个', 'dbString', '12个'],
  [null, 'dbInt', null],
])('%s in a field of type %s', (typed, dbtype, stored) => {
  expect(asStored(typed, dbtype)).toBe(stored);
});
