/*
 * Checks how amounts are cut, grouped and read from texts.
 */
import { expect, test } from 'vitest';
import { formatMonney } from '#/framework/core/values/formatMonney';

// Cutting goes downwards: -1.234 becomes -123.4, then -124, and reads -1.24.
test.each([
  [[19.99], '19.99'],
  [[1234567.891], '1,234,567.89'],
  [[-1234.5], '-1,234.50'],
  [[-1.234], '-1.24'],
  [[1234.9, 0], '1,234'],
  [[1234.5, 2, '', ',', '.'], '1.234,50'],
  [['1234.5 元'], '1,234.50'],
  [['abc', 0], '0.00'],
  [[NaN, 1], '0.0'],
] as [Parameters<typeof formatMonney>, string][])('the amount %j reads %s', (args, text) => {
  expect(formatMonney(...args)).toBe(text);
});
