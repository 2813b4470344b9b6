/*
 * Pins down how coupon rates and purchase limits read, missing values included.
 */
import { expect, it } from 'vitest';
import { discountInDigits, limitText } from './couponTexts';

// 0.29 * 100 is 28.999999999999996 in floating point, so that case depends on the rounding.
it.each([
  [0.8, '8折'], [0.85, '85折'], [0.55, '55折'], [0.29, '29折'], [1, '10折'], [0.1, '1折'], [0.05, '0.5折'], [null, '折'],
])('a rate of %s reads %s', (rate, text) => expect(discountInDigits(rate)).toBe(text));

it('tells the limit in plain numbers', () => {
  expect(limitText({ Flimit: true, Fuselimit: 99.5 })).toBe('满 99.5元使用');
  // The text 'false' is truthy, so a plain truth test would fail here.
  for (const Flimit of [false, 0, '', 'false', undefined]) expect(limitText({ Flimit, Fuselimit: 99 })).toBe('无限制使用');
});
