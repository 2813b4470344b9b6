/*
 * Checks the arithmetic of a number box as plain functions: steps by plus and minus, typed texts
 * and the stored form.
 */
import { expect, test } from 'vitest';
import { acceptTyped, countOn, formatCount } from '#/framework/components/input/counting';

// From null a step starts at the bound behind it, so 1 + 1 gives 2. An empty text is not null and
// starts at 0, and the minimum of 5 is not applied on the way up. 0.2 + 0.1 is slightly more than
// 0.3 until it is rounded to one decimal.
test.each([
  ['from nothing upwards it starts at the minimum', null, 1, { minValue: 1 }, { value: 2 }],
  ['and downwards at the maximum', null, -1, { maxValue: 10 }, { value: 9 }],
  ['an empty text counts as 0', '', 1, { minValue: 5 }, { value: 1 }],
  ['decimals stay, as a text', 1.5, 1, { dataType: 'float', precision: 2 }, { value: '2.50' }],
  ['decimals do not drift', '0.20', 1, { dataType: 'double', precision: 1, intervalValue: 0.1 }, { value: '0.3' }],
  ['it stops at the maximum', 5, 1, { maxValue: 5 }, { value: 5, bound: 'max' }],
  ['and at a minimum of 0', '0', -1, { minValue: 0 }, { value: 0, bound: 'min' }],
] as const)('%s', (_name, value, direction, rule, result) => {
  // The result has a `bound` key even when it is undefined; `toEqual` ignores that, a strict
  // comparison would not.
  expect(countOn(value, direction, rule)).toEqual(result);
});

test.each([
  ['12', {}, { value: 12 }],
  ['12.9', {}, { value: 12 }],
  ['', {}, { value: null }],
  ['1.', {}, { refusal: 'illegal' }],
  ['一', {}, { refusal: 'illegal' }],
  ['1e3', {}, { refusal: 'illegal' }],
  ['-1', { minValue: 0 }, { refusal: 'less' }],
  ['6', { maxValue: 5 }, { refusal: 'greater' }],
  ['2', { dataType: 'float', precision: 2 }, { value: '2.00' }],
] as const)('typed %j under %j', (text, rule, result) => {
  expect(acceptTyped(text, rule)).toEqual(result);
});

test('a number of another type is kept as it is', () => {
  expect(formatCount('007', { dataType: 'string' })).toBe('007');
});
