/*
 * Checks the words that standing gives around a limit of 10, and the rounding in fillOf.
 */
import { expect, test } from 'vitest';
import { fillOf, standing, type GroupBuy } from './groupBuy';

test.each([
  ['参团人数', { FCOUNT_7X: 5, Famount_7X: 10 }, false, undefined],
  ['参团人数', { FCOUNT_7X: 5, Famount_7X: 10 }, true, '已参团'],
  ['参团人数', { FCOUNT_7X: 10 }, true, '已拼成'],
  ['商品数量', { FCOUNT_7X: 5, Famount_7X: 10 }, false, '已达上限'],
  ['商品数量', { FCOUNT_7X: 5 }, false, undefined],
])('a group buy is full by what it counts: %s %o', (Ftype, taken, Fcheck_7X, text) => {
  expect(standing({ FNUMBER: 'T1', Ftype, Flimit2: 10, Fcheck_7X, ...taken } as GroupBuy)).toBe(text);
});

// In floating point 0.29 * 100 is 28.999999999999996, so cutting off the decimals would give 28;
// rounding gives 29.
test('its share is a whole number', () => {
  expect(fillOf({ FNUMBER: 'T1', Ftype: '参团人数', sql_statec: 0.29 } as GroupBuy).percent).toBe(29);
});
