/*
 * Checks which typed numbers are stripped to bare digits and which only get their wide characters
 * replaced.
 */
import { expect, test } from 'vitest';
import { mobileNumber } from '#/framework/components/input/mobileNumber';

test.each([
  ['+86 138-0013 8000', '13800138000'],
  [' 138 0013', '1380013'],
  ['+8', '+8'],
  ['010-12345678', '010-12345678'],
  ['＋８６１３８ ００１３', '1380013'],
  ['０１０－１２３', '010-123'],
])('%j becomes %j', (typed, number) => {
  expect(mobileNumber(typed)).toBe(number);
});
