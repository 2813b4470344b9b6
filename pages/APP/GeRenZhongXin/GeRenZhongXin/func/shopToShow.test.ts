/*
 * Checks that '审核中' wins over an earlier '不通过', and that the first of several refused shops is
 * taken.
 */
import { expect, test } from 'vitest';
import { shopToShow } from './shopToShow';

test.each([
  ['不通过', 'A', 'A'],
  ['不通过,审核中', 'A,B', 'B'],
  ['启用,不通过,不通过', 'A,B,C', 'B'],
  ['启用,关闭', 'A,B', undefined],
  [null, null, undefined],
])('shops in %s: %s', (Fstate_WF, Fid_WF, shown) => {
  expect(shopToShow({ Fid_WF, Fstate_WF })).toBe(shown);
});
