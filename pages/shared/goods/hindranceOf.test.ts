/*
 * Checks the reason given for each mix of shelf state and stock.
 */
import { expect, test } from 'vitest';
import { hindranceOf } from './hindranceOf';

// Columns: state, stock, reason in lists, reason with `isStateFirst`. A null stock counts as 0, so
// the fourth row differs between the two.
test.each<[string | null | undefined, unknown, string | undefined, string | undefined]>([
  ['已上架', 5, undefined, undefined],
  ['已上架', 0, '补货中', '补货中'],
  ['已下架', '5', '已下架', '已下架'],
  ['已下架', null, '补货中', '已下架'],
  [null, 5, '已下架', '补货中'],
  [undefined, 5, undefined, undefined],
])('goods that are %s, %s of them: %s, on their own page %s', (state, stock, reason, own) => {
  expect([hindranceOf({ stock, state }), hindranceOf({ stock, state, isStateFirst: true })]).toEqual([reason, own]);
});
